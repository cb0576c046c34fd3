// Sells goods for the points of the treasure hunt.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/treasure_hunt.h"
#include "logic/companions/user_hero.h"
#include "logic/events/server_days.h"
#include "logic/items/item_rules.h"
#include "logic/items/quality.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

using EntityProp::attr_reborn, SystemFunc::getString;

// The numbers have several uses: tab - 1 finds the box in tabBoxes, the values below Looks index
// gdTreasureIntegralExchange, and addGear() sends them to the server. Reordering them changes
// requests as well as the screen.
enum Tab { OwnGear = 1, OwnClothes, HeroGear, HeroClothes, Looks, Legends };
constexpr const char* tabBoxes[] = {"Button_17",   "Button_17_0", "Button_17_1",
                                    "Button_17_2", "Button_17_3", "Button_18"};

// Goes out as the last argument of a get_treasurefashion request. Each table numbers its rows from
// 1, so the row number alone would not tell which table is meant.
enum EeuipType { Fashion = 1, Weapon, Dominate };
// Compared with the type field of a row, so the values must stay 0, 1 and 2.
enum Owner { Either, Player, Hero };

struct Wearer {
    int job, gender;
    std::int64_t rebirths;

    // The list also has equipment for the next rebirth and, at the odd rebirths 3 to 9, for
    // the one after that.
    bool isNear(const Value& item) const {
        // At 3 rebirths the limit is 5, at 4 it is also 5, and at 11 it is 12. There is no lower
        // limit, so equipment of earlier rebirths stays listed.
        const bool skips = rebirths >= 3 && rebirths <= 9 && rebirths % 2;
        return item["rebornlvl"].num() <= rebirths + (skips ? 2 : 1);
    }
};

bool isListed(const Value& row, int tab) {
    const Value item = gdItems[row["sid"].num()];
    const std::int64_t owner = row["type"].num(), job = row["job"].num(), gender = item["gender"].num();
    const UserHeroPtr companion = g_user_hero_get_by_num(1);
    const Wearer player{HeroData::getJob(), HeroData::getGender(), roleRebirths()};
    const Wearer hero{companion->job, companion->gender, companion->exdata[attr_reborn]};
    const auto suits = [&](const Wearer& wearer, int gearTab, int clothesTab) {
        return job == wearer.job && wearer.isNear(item) &&
               (tab == gearTab || (tab == clothesTab && gender == wearer.gender));
    };
    if (owner == Player) return suits(player, OwnGear, OwnClothes);
    if (owner == Hero) return companion && suits(hero, HeroGear, HeroClothes);
    if (owner != Either) return false;
    // For a row open to either owner, the first wearer with the same job and gender decides, hero
    // before player, and the other's rebirths are not asked. A row that fits neither is listed if
    // its job is 0, whatever its rebirth level.
    if (companion && job == hero.job && gender == hero.gender) return hero.isNear(item);
    if (job == player.job && gender == player.gender) return player.isNear(item);
    return job == 0;
}

bool areLooksOnSale() {
    const Value window = gdOpenServerTime["activitytime"][15];
    // window[1] is the start, counted from the server's opening, and window[2] is the length. With
    // 100 and 50 the sale runs from 100 to 150 after the opening, both ends included.
    const std::int64_t running = CommonFunc::getWorldTime() - serverOpenedAt() - window[1].num();
    return running >= 0 && running <= window[2].num();
}

std::int64_t points() { return HeroData::getProp(EntityProp::attr_treasure_integral); }

// Item 0 means that nothing is required, so it is never missing. Otherwise a piece found by any
// one of the lookups counts as owned.
bool isMissing(std::int64_t item) {
    return item && !CommonFunc::getItemCount(item) && !CommonFunc::getEquipItemBySid(item) &&
           !g_check_same_equip_by_sid(item);
}

TextRuns priceOf(const Value& row, bool lacksItem, bool lacksPoints) {
    const auto run = [](std::string text, bool lacks) { return TextRun{std::move(text), metColour(!lacks)}; };
    const std::string piece = gdItems[row["req1"].num()]["name"].text();
    TextRuns price;
    // The plus sign gets the colour of a lack only when both halves are lacking, so one unmet half
    // does not tint it.
    if (row["job"] != Value(0) && !piece.empty())
        price = {run(piece, lacksItem), run(" + ", lacksItem && lacksPoints)};
    price.push_back(run(getString("ui_integration") + row["req"].text(), lacksPoints));
    return price;
}

class PointsExchange final : public Screen {
public:
    explicit PointsExchange(const OpenArgs& open) : Screen(open) {
        closeOnTap("Button_close");
        find<RichText>("Label_sm").setRuns(richRuns(getString("ui_integration_equip_panel")));
        find<ListView>("ListView_sm").layOut();
        list.setModel(loadWidget("EquipInfoItem"));
        for (int number = OwnGear; number <= Legends; ++number)
            find<CheckBox>(tabBoxes[number - 1]).onChange([this, number](bool) { choose(number); });
        // Decided once, on opening: the tab does not change when the sale starts or ends while the
        // screen is open.
        for (const char* part : {tabBoxes[Looks - 1], "Image_35"})
            find<Widget>(part).setEnabled(areLooksOnSale());
        choose(std::max<int>(static_cast<int>(open.value(1).num()), OwnGear));
        follow(
            *this, [] { return std::pair(points(), roleRebirths()); }, [this] { refresh(); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::XBJF || function == FuncProp::get_treasurefashion) refresh();
    }

private:
    void refresh() {
        afterTouch(list, [this] { choose(tab); });
    }

    void choose(int number) {
        // A rebuild of the same tab keeps the scroll position. As tab starts at 0, the first call
        // counts as a change. The exchange must come first, because the code below and addRow()
        // read tab.
        if (std::exchange(tab, number) != number) list.scrollTo({});
        for (int each = OwnGear; each <= Legends; ++each) {
            auto& box = find<CheckBox>(tabBoxes[each - 1]);
            box.setTicked(each == tab);
            find<Label>("Label", &box).setColour(each == tab ? Colour{255, 191, 36} : Colour{196, 183, 164});
        }
        find<Label>("Label_cur_num").setNumber(points());
        list.clear();
        if (tab < Looks) addGear();
        if (tab == Looks) addSpecial(gdFashionableExchange, Fashion);
        if (tab == Looks) addSpecial(gdWeaponableExchange, Weapon);
        if (tab == Legends) addSpecial(gdLegendExchange, Dominate);
    }

    void addGear() {
        // Rows that are not listed still use up a number, because the server is sent the row's
        // place in the table: with row 2 hidden, the second visible row sends 3. The first missing
        // row ends the table.
        for (int number = 1; const Value row = gdTreasureIntegralExchange[tab][number]; ++number)
            if (isListed(row, tab)) addRow(row, [this, number] { sendOnce(FuncProp::XBJF, tab, number); });
    }

    void addSpecial(const GameTable& table, EeuipType kind) {
        for (int number = 1; const Value row = table[number]; ++number)
            if (kind != Fashion || row["gender"].num() == HeroData::getGender())
                addRow(row, [=] { sendOnce(FuncProp::get_treasurefashion, number, row["req"].num(), kind); });
    }

    void addRow(const Value& row, Callback trade) {
        Widget& cell = list.addItem();
        const Reward goods{row["sid"].num(), row["cnt"].num(), row["isBind"] == Value(true)};
        if (row["isBind"].isBool())
            showItem(find<Widget>("Image_icon", &cell), goods, {.tip = TipsType::TAG_Tips});
        auto& called = find<Label>("Label_name", &cell);
        called.setText(row["itemname"].text());
        called.setColour(qualityColour(goods.item));
        called.onTap([goods] { CommonFunc::showItemTips(goods.item, goods.bound, TipsType::TAG_Tips); });
        if (const Value days = row["deadline"]; tab == Looks)
            find<Label>("Label_limitedtime", &cell)
                .setText(days ? format(getString("longzuxunbao_jifenduihuan_shizhuang_xianshi"), days)
                              : "永久");

        const std::int64_t piece = row["req1"].num();
        // The constructor's watch covers points and rebirths, so gaining or losing the required
        // piece is watched here and rebuilds the whole list.
        if (piece)
            follow(
                cell, [piece] { return isMissing(piece); }, [this] { refresh(); }, 0.5);
        const bool lacksItem = isMissing(piece), lacksPoints = row["req"].num() > points();
        find<RichText>("Label_desc", &cell).setRuns(priceOf(row, lacksItem, lacksPoints));
        auto& button = find<Button>("Button", &cell);
        // The trade is attached only when nothing is lacking. Otherwise the button explains the
        // lack, naming the equipment first when the points are short as well.
        if (!lacksItem && !lacksPoints) return button.onTap(std::move(trade));
        setUsableWithPicture(button, false);
        find<Label>("Label_name", &button)
            .setText(
                getString(lacksItem ? "ui_integration_not_enough_equip" : "ui_integration_not_enough_int"));
    }

    int tab = 0;
    ListView& list = find<ListView>("ListView_item");
};

const ScreenOf<PointsExchange> registered{"IntegrationEquipPanel"};

} // namespace
