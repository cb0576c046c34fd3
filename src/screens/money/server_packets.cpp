// The red packets of the whole server. All players can grab from one pool, and must then wait before the next
// time.
#include "core/common_func.h"
#include "core/enums.h"
#include "engine/action.h"
#include "logic/people/social.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/record_lists.h"
#include "logic/state/world_data.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/look_fetcher.h"
#include "screens/parts/pictures.h"
#include "screens/parts/player_menu.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"

namespace {

using namespace EntityProp;
using FuncProp::qmhb_grab_red_packet, WorldProp::prop_qmhb_first_person;

constexpr int help = 104, rechargeQuestion = 150;

// The cool time is a moment, not a length, so the world time is taken off: an end at 1000 seen at
// 940 leaves 60. Zero or less means that the player may grab.
std::int64_t waitLeft() { return HeroData::getProp(attr_qmhb_cool_time) - CommonFunc::getWorldTime(); }

struct RecordList {
    const char *list, *name, *amount;
};

class RecordScreen : public Screen {
protected:
    using Screen::Screen;

    // `records` is the list of the core, which changes whenever somebody sends or grabs a packet.
    void followRecords(const RecordList& in, auto& records) {
        // Kept by follow() after this call returns, so `in` is captured by copy. `records` is
        // captured by reference and has to outlive the screen, as the global lists passed here do.
        const auto show = [this, in, &records] {
            auto& list = find<ListView>(in.list);
            list.clear();
            for (const auto& [player, ingots] : *records) {
                const Widget& row = list.addItem();
                find<Label>(in.name, &row).setText(player);
                find<Label>(in.amount, &row).setText(format("%d元宝", ingots));
            }
        };
        show();
        // The getter returns a copy of the list, so that a later state can be compared with it; a
        // reference would change along with the list.
        follow(
            *this, [&records] { return *records; }, show);
    }
};

// Holds the grab button and two added scenes, the honours and the records. showWait() swaps the
// button's layout for the records while the player's cool time runs.
class GrabPanel final : public RecordScreen {
public:
    explicit GrabPanel(const OpenArgs& open) : RecordScreen(open) {
        honours = addScene(*this, "QmMoneyPanel");
        records = addScene(*this, "QmMoney1Panel");
        backdrop([this] {
            if (closesOutside) close();
        });
        // Until then a tap on the backdrop does nothing, so a quick second tap can't close the
        // window as it opens.
        after(0.2, [this] { closesOutside = true; });
        playWindowSounds();
        closeOnTap("Button_42");
        find<Button>("Button_rank").onTap([this] { toggleHonours(); });
        offerHelp(find<Button>("Button_23_0"), *this, help);
        auto& grab = find<Button>("Button_26");
        grab.onTap([] { sendOnce(qmhb_grab_red_packet); });
        addScaledEffect(grab, Effect::iconShine, 1.6f);
        // Has to come before showWait(), which turns the honours on again if the player is already
        // waiting.
        showHonours(false);
        followNumber(find<Label>("Label_27"),
                     [] { return getWorldDataX(WorldProp::prop_qmhb_red_all_money); });
        followRecords({"ListView_74_0", "Label_name1", "Label_num1"}, gdQmhbAcceptRecord);
        followRecords({"ListView_74_0_1", "Label_name2", "Label_num2"}, gdQmhbDonateRecord);
        showWait();
    }

    // The answer's result isn't read. The cool time decides, so a grab that started no wait leaves
    // the grab button up.
    void onAnswer(int function, int) override {
        if (function == qmhb_grab_red_packet) showWait();
    }

private:
    void showWait() {
        const bool waits = waitLeft() > 0;
        if (records) records->setEnabled(waits);
        // Nothing here turns the layout on again once it is off: the countdown of the wait panel
        // ends by closing the whole window.
        if (!waits) return;
        showHonours(true);
        layout().setEnabled(false);
        if (HeroData::getProp(attr_recharge_money) <= 0) suggestRecharge();
    }

    void suggestRecharge() {
        const auto answered = onYes([] { openScreen("RechargePanel"); });
        openFloatPanel(*this, rechargeQuestion, answered)
            .setText(formatRuns(richRuns(getLayoutString("common", "QMHBDescription")),
                                {HeroData::getProp(attr_qmhb_last_gold)}));
    }

    void showHonours(bool on) {
        showsHonours = on;
        if (honours) honours->setEnabled(on);
    }

    void toggleHonours() {
        if (!honours) return;
        showHonours(!showsHonours);
        // The old move is stopped first and the target is counted from `home`, so quick taps can't
        // add up: a home x of 300 gives 449 with the honours and 300 without.
        layout().stopActions();
        layout().run(moveTo(0.2, home + Point{showsHonours ? 149.0f : 0, 0}));
    }

    const Point home = layout().position();
    NodeRef<Screen> honours, records;
    bool closesOutside = false, showsHonours = false;
};

// Replaces the grab panel while the player has to wait.
class WaitPanel final : public RecordScreen {
public:
    explicit WaitPanel(const OpenArgs& open) : RecordScreen(open) {
        addModalLayers(1);
        keepMainInterfaceHidden();
        find<Button>("Button_42_0").onTap([this] { closeWindow(); });
        offerHelp(find<Button>("Button_23_0_1"), *this, help);
        find<Label>("Label_66").setNumber(HeroData::getProp(attr_qmhb_last_gold));
        followRecords({"ListView_74", "Label_name", "Label_gold"}, gdQmhbAcceptRecord);
        // GrabPanel adds this scene even when no wait runs, and the end of the countdown closes
        // the window, so it mustn't start with no time left.
        if (waitLeft() > 0) startCountDown();

        const std::int64_t first = getWorldDataX(prop_qmhb_first_person);
        const std::string called = getWorldDataS(prop_qmhb_first_person);
        find<Label>("Label_69").setText(called);
        showPortrait();
        if (first)
            find<Widget>("Image_18").onTap([=, this] {
                showPlayerMenu(*this, "hongbaoOperatePanel", first, called);
            });
    }

    // Comes with a grab when the panel is already built. The amount is taken from the event, while
    // the constructor reads it from the player's property.
    void onNotification(int function, const Event& event) override {
        if (function != qmhb_grab_red_packet) return;
        const std::int64_t won = event.value(2).num();
        showPortrait();
        startCountDown();
        find<Label>("Label_66").setNumber(won);
    }

private:
    void startCountDown() {
        countDown(find<Label>("Label_68"), waitLeft, clockText, [this] { closeWindow(); });
    }

    void showPortrait() {
        const std::string head =
            headPicture(getWorldDataY(prop_qmhb_first_person), getWorldDataZ(prop_qmhb_first_person));
        if (!head.empty()) find<Image>("Image_27").setPicture(head);
    }

    // Inside GrabPanel, closing this scene alone would leave the grab window behind with its
    // layout switched off, so the parent closes instead.
    void closeWindow() {
        auto* const window = dynamic_cast<GrabPanel*>(parent());
        if (window)
            window->close();
        else
            close();
    }
};

using Target = PlayerMenu::Target;
const PlayerMenu::Kind menus[] = {
    {.screen = "hongbaoOperatePanel",
     .actions = {{"Image_tou1",
                  [](const Target& first) { requestPlayerData(first.pid, GetPlayerDataReason_MainUI); }},
                 {"Image_tou2", [](const Target& first) { g_request_add_friend(first.pid, first.name); }}},
     .staysOpen = true}};

const ScreenOf<GrabPanel> grabbing{"QmMoney2Panel"};
const ScreenOf<WaitPanel> waiting{"QmMoney1Panel"};
const ScreensOf<PlayerMenu> firstPerson{menus};

} // namespace
