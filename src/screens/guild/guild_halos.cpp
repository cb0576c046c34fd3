// Five bonuses that a member can raise with contribution, as far as the level of the guild's hall allows.
#include "logic/guild/guild_halos.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/guild_posts.h"
#include "logic/runtime/requests.h"
#include "screens/guild/guild_rows.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/tip.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <array>

namespace {

// Builds the window of the guild's halos and the tip that explains one of them. The window lays
// the halos out as cells in a scroll view and fills them from the Halo objects, then refills them
// when the followed numbers change or a raise request ends. Filling a cell also records in
// isOffered whether its button is lit, and a later tap on that button reads this record before
// anything is sent. A tap on the cell itself opens the tip, which gets the halo's number as its
// argument.
constexpr int helpText = 37, tooLittleContribution = 15001;
constexpr Colour red{255, 0, 0}, plain{230, 221, 195};

// Indexed by the halo's number minus 1, so the order of the rows must follow the numbers. The last
// column is where the tip puts its Image_Bkg for that halo.
constexpr struct {
    const char *icon, *bonus;
    Point tipAt;
} looks[Halo::count] = {{"shixue", "zengjiagongji", {500, 400}},
                        {"shengdun", "zengjiawulifangyu", {900, 400}},
                        {"shenci", "zengjiamofafangyu", {500, 300}},
                        {"yongheng", "zengjiashengmingzhishangxian", {900, 300}},
                        {"mifa", "zengjiamofazhishangxian", {500, 200}}};

std::string levelText(const char* word, std::int64_t level) {
    return guildText(word) + std::to_string(level) + guildText("ji");
}

std::string hallText(const Halo& halo) {
    return guildText("hanghuidadian") + std::to_string(halo.hallNeeded()) + guildText("jikaiqi");
}

// A halo at its top counts as affordable, so that tapping it brings no message about contribution.
// Below the top, a cost of 0 or less counts as not affordable. A cost of 300 is met by a
// contribution of exactly 300.
bool isAffordable(const Halo& halo) {
    return halo.isAtTop() || (halo.cost() > 0 && halo.cost() <= ownContribution());
}

class GuildBuildingGuangHuan final : public Screen {
public:
    explicit GuildBuildingGuangHuan(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        darkCover();
        closeOnTap("Button_Close");
        offerHelp(find<Button>("Button_Tip"), *this, helpText);
        // Every cell is filled by addCell as it is made. The redraw that follows is still needed
        // for the contribution label, which belongs to no cell.
        rowByRow(area, Halo::count, [this](int k) { addCell({k}); });
        redraw();
        follow(*this, state, [this] { redraw(); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::HHGH_UpLevel) redraw(); // a refusal changes no property
    }
    // raise has dimmed the button on sending. Without an answer no followed number changes, so
    // nothing else would light it again.
    void onNoAnswer(const Message& request) override {
        if (RequestKind(FuncProp::HHGH_UpLevel).covers(request)) redraw();
    }

private:
    // The numbers whose change calls for a redraw: the contribution, the hall's level, then the
    // level of each halo in order of number.
    static std::vector<std::int64_t> state() {
        std::vector state{ownContribution(), GuildData::getGuildProp(Halo::hallLevel)};
        for (int number = 1; number <= Halo::count; ++number) state.push_back(Halo{number}.level());
        return state;
    }

    void addCell(Halo halo) {
        std::unique_ptr<Widget> made = loadWidget("GuildBuildingGuangHuanItem");
        if (!made) return;
        // The number counts from 1 and the place from 0. The number must lie between 1 and
        // Halo::count, because the place indexes looks.
        const int place = halo.number - 1;
        const Size size = made->size();
        Node& cell = area.addChild(std::move(made));
        // Two columns, filled from left to right and from the top down; the half puts the position
        // at the middle of the cell. With cells of 200 by 100 in an area 400 high, halo 4 has
        // place 3, so x is 200 * 1.5 = 300 and y is 400 - 100 * 1.5 = 250.
        cell.setPosition(
            {size.w * (float(place % 2) + 0.5f), area.size().h - size.h * (float(place / 2) + 0.5f)});
        find<Image>("Image_Item", &cell)
            .setPicture(format("data-a/ui/unplist/bg_hanghui_%sguanghuan.png", looks[place].icon));
        // The halo is captured by value, since the parameter is gone when the tap comes. While a
        // tip is open, a further tap opens no second one.
        find<Widget>("Button_ItemBkg", &cell).onTap([this, halo] {
            if (!tip) tip = addPopup(*this, "GuildBuildingGuangHuanTips", {halo.number});
        });
        find<Button>("Button_SJ", &cell).onTap([this, &cell, halo] { raise(cell, halo); });
        show(cell, halo);
    }

    // An unlit button explains itself just when contribution is lacking. If it is unlit for
    // another reason, such as the hall's level, a halo at its top or a request under way, the tap
    // does nothing. A lit button is checked against the contribution again before sending.
    void raise(const Node& cell, const Halo& halo) {
        const bool isLit = isOffered[halo.number];
        if (!isLit && !isAffordable(halo)) uiNotify("", "", tooLittleContribution);
        if (!isLit || !isAffordable(halo)) return;
        // The button goes dark as soon as the request is sent, and show keeps it dark while the
        // request is pending.
        if (sendOnce(FuncProp::HHGH_UpLevel, halo.number)) offer(cell, halo, false);
    }

    void offer(const Node& cell, const Halo& halo, bool on) {
        isOffered[halo.number] = on;
        find<Button>("Button_SJ", &cell).setBright(on);
    }

    void redraw() {
        find<Label>("Label_contribution").setNumber(ownContribution());
        // Cells carry no number of their own. They are matched to the halos by their order in the
        // area, so nothing else may be added to it.
        for (int number = 1; const NodePtr& cell : area.inner().children()) show(*cell, {number++});
    }

    void show(const Node& cell, const Halo& halo) {
        const bool hasCondition = halo.hallNeeded() > 0, isShort = halo.cost() > ownContribution();
        find<Label>("Label_Name", &cell).setText(halo.name());
        find<Label>("Label_lvl", &cell).setText(levelText("jinengdengji", halo.level()));
        find<Label>("Label_Button", &cell).setText(halo.isAtTop() ? "MAX" : guildText("shengji"));
        const bool isAsked = isPending({FuncProp::HHGH_UpLevel, {halo.number}});
        // Lit when the halo has a hall condition, the hall meets it, the contribution covers the
        // cost and no request for this halo is pending. With a cost of 300, a contribution of 299
        // leaves it dark.
        offer(cell, halo, hasCondition && !halo.waitsForHall() && !isShort && !isAsked);
        auto& condition = find<Label>("Label_ReqContribute", &cell);
        condition.setColour(halo.waitsForHall() || isShort ? red : plain);
        // The hall's level takes precedence over the cost: a halo that lacks both shows just the
        // hall level it needs, in red. The dashes stand for a cost of 0 or less.
        condition.setText(!hasCondition         ? ""
                          : halo.waitsForHall() ? hallText(halo)
                          : halo.cost() > 0 ? guildText("shengjixuyaogongxian") + std::to_string(halo.cost())
                                            : "---");
    }

    ScrollView& area = find<ScrollView>("ScrollView_Item");
    NodeRef<Screen> tip;
    std::array<bool, Halo::count + 1> isOffered{}; // whether the halo's button is lit
};

class GuildBuildingGuangHuanTips final : public Tip {
public:
    explicit GuildBuildingGuangHuanTips(const OpenArgs& open) : Tip(open) {
        // The clamp keeps the index into looks valid: an argument of 0 becomes 1, and one above
        // Halo::count becomes Halo::count.
        setTipsType(std::clamp(static_cast<int>(open.value(1).num()), 1, Halo::count));
    }

private:
    void setTipsType(int k) {
        const Halo halo{k};
        // Used for both the present and the next level, so the two lines differ in their number
        // alone.
        const auto bonus = [&](std::int64_t level) {
            return guildText(looks[k - 1].bonus) + std::to_string(halo.bonus(level));
        };
        find<Label>("Label_Title").setText(halo.name());
        find<Label>("Label_Lvl").setText(levelText("jinengdengji", halo.level()));
        find<Label>("Label_Condition").setText(halo.waitsForHall() ? hallText(halo) : "");
        find<Label>("Label_Plus").setText(bonus(halo.level()));
        // At level 3 this names level 4, and the line below gives the bonus of level 4. At the top
        // there is no next level, so a fixed text replaces the first and the second stays empty.
        find<Label>("Label_Nextlvl")
            .setText(halo.isAtTop() ? guildText("yidadaozuidaji") : levelText("xiayiji", halo.level() + 1));
        find<Label>("Label_NextPlus").setText(halo.isAtTop() ? "" : bonus(halo.level() + 1));
        find<Widget>("Image_Bkg").setPosition(looks[k - 1].tipAt);
    }
};

const ScreenOf<GuildBuildingGuangHuan> window{"GuildBuildingGuangHuan"};
const ScreenOf<GuildBuildingGuangHuanTips> tips{"GuildBuildingGuangHuanTips"};

} // namespace
