/*
 * Runs the screen that goes with a moving cart: its rewards, its clock, two skills and the choice
 * to give up. The panel passes each event and each unanswered request to both skill buttons, and a
 * button reacts only to those of its own skill. Cart details come from the escort state and a gift
 * table, and are drawn again when the doubling of rewards changes.
 */
#include "core/common_func.h"
#include "core/escort.h"
#include "core/scene_func.h"
#include "logic/activity/escort.h"
#include "logic/guild/guild_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/middle.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"

using namespace Escort;

namespace {

constexpr int giveUpQuestion = 141;
constexpr char skillUsed[] = "HandleMessagePlayerUseSkillResponse";

// A skill button. After a tap it ignores touches until the skill has cooled down or turns out to
// have no cooldown.
class SkillButton {
public:
    SkillButton(Button& shown, int skillId, double fullMilliseconds)
        : button(shown), skill(skillId), cooldown(fullMilliseconds) {
        overlay.setName("cooldown");
        overlay.setSize(button.size());
        overlay.setPosition(middleOf(button));
        // The negative scale mirrors the overlay, so the radial fill turns in the opposite
        // direction.
        overlay.setScale(-1, 1);
        overlay.setPercent(0);
        // The screen may open in the middle of a cooldown, and the overlay then picks it up from
        // the remaining time.
        if (HeroData::getSkillCD(skill) > 0) coolDown();
    }

    void use() {
        sendOnce(Message(Network::MsgPlayerUseSkillonEntityRequest).int32(0).int16(skill));
        // The lock is lifted in one of three places: handleEvent() on a refusal or a skill without
        // cooldown, handleNoAnswer() when no reply comes, or the timer in coolDown().
        button.setTouchable(false);
    }

    void handleEvent(const Event& event) {
        if (!event.is("msg_finish", skillUsed) || event.value(2).num() != skill) return;
        // The guild skill counts as cooling without asking for its cooldown. If none is running
        // after all, the first tick of the timer unlocks the button.
        const bool cools = skill == guildSkill || HeroData::getSkillCD(skill) > 0;
        if (cools && hasSucceeded(event)) return coolDown();
        button.setTouchable(true);
    }

    void handleNoAnswer(const Message& request) {
        // The fields must match what use() writes, 0 and then the skill. That way a lost request
        // of one button doesn't unlock the other.
        if (RequestKind(Network::MsgPlayerUseSkillonEntityRequest, {0, skill}).covers(request))
            button.setTouchable(true);
    }

private:
    void coolDown() {
        overlay.setPercent(100);
        // Stops a timer that may still run from an earlier use, so at most one updates the
        // overlay. Before the first use the id is -1.
        overlay.stop(timer);
        timer = overlay.every(1, [this] {
            const std::int64_t seconds = HeroData::getSkillCD(skill);
            // The remaining time is in seconds and the full cooldown in milliseconds, hence the
            // factor 1000. With 30 seconds left of 58770, the overlay covers about 51 percent.
            overlay.setPercent(100.0 * static_cast<double>(seconds) * 1000 / cooldown);
            if (seconds > 0) return;
            button.setTouchable(true);
            overlay.stop(timer);
        });
    }

    Button& button;
    // Created as a child of the button, so it must stay declared after button.
    ProgressBar& overlay = button.add<ProgressBar>("data-a/ui/unplist/skill_CD.png", Fill::Radial);
    const int skill;
    const double cooldown;
    int timer = -1;
};

// What the player sees and can do while the cart is on its way.
class YaBiaoExtPLGTipPanel final : public Screen {
public:
    explicit YaBiaoExtPLGTipPanel(const OpenArgs& open) : Screen(open) {
        closeOnTap(layout());
        showCart();
        follow(*this, isEscortDoubled, [this] { showCart(); });
        runClock();
        find<Button>("bt_buff_0").onTap([this] {
            shield.use();
            GameData::setBuffIconHide();
        });
        // Without a guild no request is sent, so the button isn't locked and the player only sees
        // the error.
        find<Button>("bt_guild").onTap([this] {
            if (GuildData::hasGuild())
                help.use();
            else
                uiNotify("", "", Error::err_guild_noguild);
        });
        find<Button>("Button_79").onTap([] {
            SceneFunc::closeAutoAttack();
            SceneFunc::ClearRoleAim();
            g_send_func_msg(FuncProp::bc_position, 1, 1, 1);
        });
        find<Button>("Button_79_0").onTap([this] {
            // While a request to give up is waiting for its answer, another tap doesn't even ask
            // the question again.
            if (isPending({FuncProp::give_up_yb})) return;
            askFirst(*this, giveUpQuestion, [] { sendOnce(FuncProp::give_up_yb, 1); });
        });
    }

    void onEvent(const Event& event) override {
        shield.handleEvent(event);
        help.handleEvent(event);
    }

    void onNoAnswer(const Message& request) override {
        shield.handleNoAnswer(request);
        help.handleNoAnswer(request);
    }

    // Completes the position request sent by Button_79. Answers to other functions and failed ones
    // change nothing.
    void onAnswer(int function, int result) override {
        if (function != FuncProp::bc_position || result != Error::Success) return;
        GameData::isgoDistanecCanYB();
        GameData::setRoleAutoType();
    }

private:
    void showCart() {
        auto& insurance = find<Label>("yb_by");
        insurance.setText(isEscortInsured() ? "(购买了保险)" : "(未购买保险)");
        if (!isEscortInsured()) insurance.setColour(*g_get_color("r"));
        find<Label>("yb_chaLv").setText(cartName(cartQuality()));
        const Value gift = gdMnhsGift[cartQuality()];
        // Doubling applies to all three rewards alike: a gift of 1000 money is shown as 2000.
        const int times = isEscortDoubled() ? 2 : 1;
        showItem(find<Image>("Image_3"), {moneyItem, gift["money"].num() * times});
        showItem(find<Image>("Image_4"), {expItem, gift["exp"].num() * times});
        showItem(find<Image>("Image_5"), {exploitItem, gift["exploit"].num() * times});
    }

    // The deadline may arrive after the display has opened. The first one received is kept.
    void runClock() {
        // The deadline is kept inside the callback itself, which is why the lambda is mutable.
        // While it is 0 or less, each tick reads the counter again.
        every(1, [this, deadline = eventCounter(EID::mnhs).u]() mutable {
            if (deadline <= 0) deadline = eventCounter(EID::mnhs).u;
            find<Label>("bz_time").setText("00:" + minutesText(deadline - CommonFunc::getWorldTime()));
        });
    }

    // The last argument is the full cooldown in milliseconds, against which the overlay measures
    // its percentage.
    SkillButton shield{find<Button>("bt_buff_0"), shieldSkill, 58770};
    SkillButton help{find<Button>("bt_guild"), guildSkill, 28841};
};

const ScreenOf<YaBiaoExtPLGTipPanel> registered{{"YaBiaoExtPLGTipPanel", nullptr, "YaBiaoExtPLGTip"}};

} // namespace
