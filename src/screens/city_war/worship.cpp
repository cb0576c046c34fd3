// Every player may worship or scorn the lord of the city, ten times a day. A vote counts with a multiple that
// the player can raise.
#include "core/system_func.h"
#include "logic/events/event_counter.h"
#include "logic/guild/city_war.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/world_data.h"
#include "screens/city_war/lord_figure.h"
#include "screens/parts/follow.h"
#include "screens/parts/look_fetcher.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace WorldProp;

constexpr char voteAnswer[] = "HandleMsgMobaiBishiResponse",
               multipleAnswer[] = "HandleMessageRefreshMobaiPerResponse";
// The number of steps follows the table of multiples. Up to step 2, a vote asks for confirmation
// first.
constexpr int stages = std::ssize(worshipMultiples), highestStageThatAsks = 2;
constexpr int lowVoteQuestion = 125, raiseQuestion = 126, help = 86;

// Neither request may be sent while the other is pending, because a vote counts with the current multiple.
const RequestKind requests = RequestKind(Network::MsgMobaiBishiRequest) | Network::MsgRefreshMobaiPerRequest;

// The event's counter holds the votes used today, so what is left falls as it grows.
std::int64_t votesLeft() { return worshipVotesADay - eventCounter(EID::czmb).y; }

// Those of the whole server, then what the player has left today.
std::array<std::int64_t, 3> votes() {
    return {getWorldDataX(mobai_bishi_count), getWorldDataY(mobai_bishi_count), votesLeft()};
}

// The step of the player's multiple, from 1, or 0 once the day's votes are used up.
int ownStage() {
    if (votesLeft() <= 0) return 0;
    // The property counts from 0, so 2 means step 3. The clamp keeps a value outside the table
    // from becoming a wrong index.
    return std::clamp(static_cast<int>(HeroData::getProp(EntityProp::attr_mobai_multiple)) + 1, 1, stages);
}

// The event must be on, votes must be left and the player must have the level. One failing
// condition disables the four buttons together.
bool canVote() { return eventState(EID::czmb) && votesLeft() > 0 && HeroData::getLevel() >= worshipLevel; }

class CityWorshipPanel final : public Screen {
public:
    explicit CityWorshipPanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        closeOnTap("Button_Close");
        offerHelp(find<Button>("Button_tips"), *this, help);
        offer("Button_left", [this] { vote(true); });
        offer("Button_right", [this] { vote(false); });
        // Step minus one is a valid index here, because offer() doesn't run the action without
        // votes left, and step 0 occurs in that case alone.
        offer("Button_refresh", [this] { changeMultiple(false, worshipMultiples[ownStage() - 1]); });
        // Asks for the highest multiple right away instead of one refresh, so the player has to
        // confirm it.
        offer("Button_one_to_ten",
              [this] { ask(raiseQuestion, [this] { changeMultiple(true, worshipMultiples[stages - 1]); }); });
        // A vacant post has no player to request.
        if (const std::int64_t lord = getWorldDataX(prop_gcz_job_master); lord > 0)
            requestPlayerData(lord, 0);
        // Draws the window once up front. The follow() calls below then redraw just the part whose
        // values have changed.
        showWhoRules();
        showStage(ownStage());
        showVotes();
        updateButtons();
        follow(*this, ownStage, [this] { showStage(ownStage()); });
        follow(*this, votes, [this] { showVotes(); });
        follow(*this, canVote, [this] { updateButtons(); });
        follow(
            *this, [] { return std::pair(holdingGuildId(), getWorldDataS(prop_gcz_job_master)); },
            [this] { showWhoRules(); }, 1);
    }

    void onEvent(const Event& event) override {
        // A successful vote puts the display at step 1 at once, without waiting for the property.
        // A failed one shows the player's own step again.
        if (event.is("msg_finish", voteAnswer)) showStage(hasSucceeded(event) ? 1 : ownStage());
        // It may be the same as before the vote, which follow() wouldn't notice.
        if (event.is("msg_finish", multipleAnswer)) showStage(ownStage());
    }

private:
    void offer(const char* name, Callback act) {
        // Keeps the button for updateButtons() and wraps its action. The checks run at the tap, so
        // a button that still looks usable does nothing once the votes are gone or a request is
        // pending.
        buttons.emplace_back(&find<Button>(name))->onTap([act] {
            if (votesLeft() > 0 && !isPending(requests)) act();
        });
    }

    void ask(int question, Callback act) {
        openFloatPanel(*this, question, onYes(act), {ownStage() == 2 ? 3 : ownStage()});
    }

    void vote(bool worships) {
        // Captures the choice by value, because the question may run this after vote() has
        // returned. A request may have started since the tap, so the sending checks for pending
        // ones again.
        const auto send = [worships] {
            sendUnlessPending(requests, Message(Network::MsgMobaiBishiRequest).int16(worships));
        };
        // Steps 1 and 2 ask whether to vote with so low a multiple; from step 3 the vote goes out
        // directly.
        if (ownStage() <= highestStageThatAsks)
            ask(lowVoteQuestion, send);
        else
            send();
    }

    // Both multiple buttons end here. The flag tells the jump to the highest from a plain refresh,
    // and the pending check also covers votes.
    void changeMultiple(bool toHighest, int multiple) {
        sendUnlessPending(requests,
                          Message(Network::MsgRefreshMobaiPerRequest).int32(toHighest).int16(multiple));
    }

    void showWhoRules() {
        // The guild's id decides whether there is a lord; the name is read after that.
        const bool hasLord = holdingGuildId() != 0;
        find<Label>("Label_city_name").setText(hasLord ? getWorldDataS(prop_gcz_job_master) : "无");
        find<Image>("Image_Title1_0").setVisible(hasLord);
        find<Image>("Image_NoLord").setVisible(!hasLord);
        auto& place = find<Widget>("Image_80");
        // Removes the previous figure even if the city has no lord now, so that a former one
        // doesn't remain.
        place.removeChildren();
        if (hasLord) showLord(place, getWorldDataZ(city_master_player));
    }

    void showStage(int shown) {
        // One word for each step, in the order of the multiples. A longer table of multiples needs
        // more words here, and pictures to match.
        constexpr const char* words[] = {"one", "two", "six", "ten"};
        // The bar spans the gaps between steps: with four steps, step 3 gives 100 * 2 / 3, about
        // 66.7. Steps 0 and 1 both leave it empty.
        find<ProgressBar>("ProgressBar").setPercent(100.0 * std::max(shown - 1, 0) / (stages - 1));
        for (int k = 1; k <= stages; ++k) {
            // Boards up to the shown step are lit. At step 2 the second gets
            // word_two_times_sel.png and the third word_six_times.png; step 0 lights none.
            const char* ending = k <= shown ? "_sel.png" : ".png";
            auto& board = find<Image>(format("Image_times_bg%d", k));
            board.setPicture(format("word_mobai_bg%s", ending));
            find<Image>("Image_times", &board).setPicture(format("word_%s_times%s", words[k - 1], ending));
        }
    }

    void showVotes() {
        const auto [worship, scorn, ownLeft] = votes();
        const std::int64_t all = worship + scorn;
        // Rounds down: 2 for and 1 against give 200 / 3 = 66. The check for zero avoids a division
        // by zero before the first vote.
        const std::int64_t share = all ? std::clamp<std::int64_t>(worship * 100 / all, 0, 100) : 0;
        const std::string percent = SystemFunc::getString("ui_city_worship_s");
        find<Label>("Label_support2").setText(format(percent, share));
        // Takes the rest instead of dividing again, so the two shares add up to 100: here 34.
        // Without votes both show 0.
        find<Label>("Label_support1").setText(format(percent, all ? 100 - share : 0));
        auto& left = find<Label>("Label_surplus_times");
        left.setText(format("%d/%d", ownLeft, worshipVotesADay));
        left.setColour(metColour(ownLeft > 0));
    }

    void updateButtons() {
        for (Button* button : buttons) {
            setUsable(*button, canVote());
            button->setFocused(!canVote());
        }
    }

    // Filled by offer(), and the buttons belong to the layout. The close and help buttons aren't
    // in it, so they stay usable when voting isn't possible.
    std::vector<Button*> buttons;
};

const ScreenOf<CityWorshipPanel> registered{"CityWorshipPanel"};

} // namespace
