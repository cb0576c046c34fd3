#include "core/audio_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/role/cultivation.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/rebirth_rows.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"

namespace {

using namespace EntityProp;
using HeroData::getLevel;
using HeroData::getProp;

constexpr int topRebirth = 15, helpRow = 78;

constexpr struct {
    std::int64_t item;
    const char *icon, *price, *buy;
} pills[] = {{50142, "Image_righticon1", "Label_87", "Button_rightd1"},
             {50143, "Image_righticon2", "Label_87_0", "Button_rightd2"}};

bool isAtTop() { return roleRebirths() == topRebirth; }
Value rowOf(std::int64_t rebirth) { return gdRoleReborn[HeroData::getJob()][rebirth]; }

// Lets the player be reborn, and get the cultivation that this needs from pills or in exchange
// for experience.
class RebornPanel final : public Screen {
public:
    explicit RebornPanel(const OpenArgs& open) : Screen(open) {
        for (const auto& pill : pills) {
            showItem(find<Widget>(pill.icon), {pill.item, 1}, {.tip = TipsType::TAG_Tips});
            find<Label>(pill.price).setNumber(cultivationPrice(pill.item));
            auto& buy = find<Button>(pill.buy);
            buy.onTap([&pill] { g_send_func_msg(FuncProp::purchase_and_use, pill.item, 1); });
        }
        exchange.onTap([this] {
            if (sendOnce(FuncProp::exchange_xiuwei)) spent = gdRoleXWExchange[getLevel()]["needExp"].num();
        });
        rebirth.onTap([] { sendOnce(FuncProp::role_reborn); });
        offerHelp(find<Button>("Button_Tips"), *this, helpRow);
        for (const char* caption : {"Label_14_0", "Label_14_0_1"})
            write(caption, attackOf(HeroData::getJob(), MageWord::Spell).shortName + "：");
        refresh();
        follow(
            *this,
            [] {
                return std::tuple(getLevel(), roleRebirths(), getProp(attr_xiuwei_value), ownCoins(),
                                  exchangesLeft());
            },
            [this] { refresh(); });
        follow(
            *this, [] { return GameData::getRoleCurExp().gained; }, [this] { showLevelAfterRebirth(); });
    }

    void onAnswer(int function, int result) override {
        using namespace FuncProp;
        if (function != role_reborn && function != exchange_xiuwei && function != purchase_and_use) return;
        refresh();
        if (result != Error::Success) return;
        if (function == exchange_xiuwei)
            vlnotification::addNote({{format("消耗%d经验", spent), {}}}, noteType::NORMAL_RED);
        if (function == role_reborn)
            addEffect(layout(), Effect::reborn, true);
        else
            AudioFunc::playSound(SoundEffect::duihuan);
    }

private:
    void write(const char* label, std::string text) { find<Label>(label).setText(std::move(text)); }

    void refresh() {
        const Value now = rowOf(roleRebirths()), next = rowOf(roleRebirths() + 1);
        showRebirthAttributes(layout(), "Label_leftnum%d", roleRebirths() > 0 ? now : Value(), "0");
        showRebirthAttributes(layout(), "Label_leftmidnum%d", isAtTop() ? Value() : next ? next : now, "MAX");
        write("Label_curreborn", format("%d转", roleRebirths()));
        write("Label_nextreborn", format("%d转", roleRebirths() + 1));
        const bool isFull = showCultivation(next ? now["req_xiuwei"].num() : 0);

        const bool isMet = roleHasBoth(now["reborn"].num(), now["req_lvl"].num());
        auto& needed = find<Label>("Label_rolelevel");
        needed.setText(format("%d转%d级", now["reborn"], isMet ? getLevel() : now["req_lvl"].num()));
        needed.setColour(metColour(isMet));
        showLevelAfterRebirth();
        setUsable(rebirth, isMet && isFull);
        for (const auto& pill : pills) setUsable(find<Button>(pill.buy), !isAtTop());
        showExchange();
        if (isAtTop()) showTop();
    }

    void showLevelAfterRebirth() {
        const Value next = rowOf(roleRebirths() + 1);
        write("Label_nextrolelevel", next ? format("%d转%d级", next["reborn"], levelAfterRebirth()) : "");
    }

    bool showCultivation(std::int64_t needed) {
        const std::int64_t held = getProp(attr_xiuwei_value), percent = needed > 0 ? held * 100 / needed : 0;
        bar.setPercent(static_cast<double>(percent));
        if (glow) glow->setVisible(percent >= 100);
        write("Label_expnum", format("%d/%d", held, needed));
        find<Label>("Label_expnum").setVisible(needed > 0);
        return percent >= 100;
    }

    void showExchange() {
        showHeld(find<Label>("Label_surplusnum"), exchangesLeft());
        const Value rate = exchangeRate();
        int line = 0;
        for (const char* field : {"needExp", "needMoney", "getPower"})
            find<Label>(format("Label_rightexp%d", ++line))
                .setText(isAtTop() ? "MAX" : format("%d", rate[field]));
        const bool canPay = ownCoins() >= rate["needMoney"].num();
        coins.setColour(canPay || isAtTop() ? plain : Colour{255, 0, 0});
        for (const int i : {1, 2})
            find<DigitLabel>("AtlasLabel_level", &find<Widget>(format("Image_level%d", i)))
                .setNumber(getLevel() + 1 - i);
        setUsable(exchange, rate && canPay && exchangesLeft() > 0 && !isAtTop());
    }

    void showTop() {
        write("Label_107", "已达到最大转生等级，无可兑换次数");
        for (const char* label : {"Label_nextreborn", "Label_14_6_7_8_9"}) write(label, "已达到最大转生等级");
        for (const char* gone : {"Label_surplusnum", "Image_bar_bg_0", "Label_rolelevel", "Label_14_6_7_8"})
            find<Widget>(gone).setVisible(false);
        rebirth.setEnabled(false);
        find<Widget>("Image_yszzgj").setVisible(true);
    }

    ProgressBar& bar = find<ProgressBar>("ProgressBar_color");
    Node* const glow = addEffect(bar, Effect::barGlow);
    Button& rebirth = find<Button>("Button_reborn");
    Button& exchange = find<Button>("Button_exchangexiuwei");
    Label& coins = find<Label>("Label_rightexp2");
    const Colour plain = coins.colour();
    std::int64_t spent = 0; // the experience that the last exchange cost
};

const ScreenOf<RebornPanel> registered{"RebornPanel"};

} // namespace
