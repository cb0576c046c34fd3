/*
 * Asks whether to pay for reviving the war soul, and counts down the time since its death. The
 * constructor starts the countdown, picks the price from the number of revives so far and fills
 * the dialog from a gdTips row. Confirming sends the request and closes the screen without waiting
 * for an answer; a certain common response also closes it.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/close_soon.h"
#include "screens/parts/count_down.h"

#include <algorithm>

namespace {

constexpr std::int64_t reviveSeconds = 180;
constexpr int wentToFight = 171;

// The core opens this screen when the war soul has died. Each further revive has its own price.
class WarSoulConfirmPanel final : public CompanionPage {
public:
    explicit WarSoulConfirmPanel(const OpenArgs& open) : CompanionPage(open) {
        setPosition(windowPlace);
        const auto leave = [this] { closeSoon(*this); };
        closeOnTouchOutside(leave);
        for (const char* name : {"Panel_Root", "Button_Close", "Button_QX"}) find<Widget>(name).onTap(leave);
        find<Button>("Button_QD").onTap([this] {
            sendOnce(FuncProp::palyer_hero_revive);
            closeSoon(*this);
        });
        countDown();
        const auto prices = static_cast<std::int64_t>(gdWSNevive.value().length());
        // Rows count from 1 and the last price holds for all later revives. In a table of 5 rows,
        // 2 earlier revives lead to row 3, and 7 lead to row 5 instead of the missing row 8.
        const Value price = gdWSNevive[std::min(heroValue(EntityProp::attr_hero_revive) + 1, prices)];
        ask(gdTips[price["kind"].num() == 1 ? 175 : 176], price["cnt"]);
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageCommonResponse") && event.value(1).num() == wentToFight)
            closeSoon(*this);
    }

private:
    void countDown() {
        const std::int64_t died = HeroData::getProp(EntityProp::attr_hero_dead_time);
        // Without a time of death there is nothing to count, so the digits stay as they are.
        if (died == 0) return;
        // A time of death ahead of the world clock is cut to the present, so no more than 180
        // seconds are shown. At 1000, a death at 940 ends at 1120 and leaves 120 seconds; one at
        // 1010 ends at 1180, not 1190.
        const std::int64_t end = std::min(died, CommonFunc::getWorldTime()) + reviveSeconds;
        const auto show = [left = until(end), &digits = find<DigitLabel>("AtlasLabel_36")] {
            // Stays at 0 once the time is over; the countdown itself does not close the screen.
            digits.setNumber(std::max<std::int64_t>(left(), 0));
        };
        show();
        every(1, show);
    }

    void ask(const Value& dialog, const Value& price) {
        find<Label>("Label_Title").setText(dialog["title"].text());
        find<RichText>("Text_Content")
            .setRuns(formatRuns(richRuns(dialog["content"].text()), {price.text()}));
        for (const int i : {1, 2}) {
            auto& box = nth<CheckBox>("CheckBox_Block", i);
            box.setVisible(dialog["select"][i].isTable());
            find<Label>("Label_BlockTitle", &box).setText(dialog["select"][i]["str"].text());
        }
        const std::vector<Value> names = dialog["button"].list();
        auto &yes = find<Button>("Button_QD"), &no = find<Button>("Button_QX");
        if (!names.empty()) yes.setTitle(names.front()["name"].text());
        // With two or more names the last one goes to the refusing button, and the method ends
        // here.
        if (names.size() > 1) return no.setTitle(names.back()["name"].text());
        no.setEnabled(false);
        // With at most one name the confirming button moves to the middle: from 100, with the
        // other at 300, it goes to 200.
        yes.setX((yes.position().x + no.position().x) / 2);
    }
};

const ScreenOf<WarSoulConfirmPanel> registered{"WarSoulConfirmPanel"};

} // namespace
