/*
 * Fills a pop-up with the reward cells of the current quest on a line and sends the hand-in when
 * the button is tapped. After the tap the screen waits for an answer or a notice and then closes.
 * Closing it brings back the main interface.
 */
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/numbered.h"

namespace {

constexpr int questByJob = 10001; // lists the rewards of all jobs
constexpr char answer[] = "HandleMessageQuestSubmitResponse";

// Shows the rewards of a finished branch quest and hands it in.
class BranchQuestTips final : public Screen {
public:
    explicit BranchQuestTips(const OpenArgs& open) : Screen(open) {
        // The opener may pass a line as an event value; without a positive one the branch line is
        // used.
        const std::int64_t line =
            open.eventValue(2).num() > 0 ? open.eventValue(2).num() : QuestProp::line_Branch;
        handsIn = isPending({Network::MsgQuestSubmitRequest, {line}}); // it was closed and opened again
        closeOnTap(layout());
        closeOnTap("Button_Close");
        find<Button>("Button_GetReward").onTap([this, line] {
            handsIn = true;
            sendOnce(Message(Network::MsgQuestSubmitRequest).int16(line).int16(0),
                     {Outcome::answer(), Outcome::event("ui_notify", answer)});
        });
        showRewards(g_get_questid_by_line(line));
    }

    // A late answer to an earlier hand-in must not close this screen.
    void onEvent(const Event& event) override {
        const bool isAnswer = event.is("msg_finish", answer) || event.is("ui_notify", answer);
        if (isAnswer && (handsIn || !answeredRequest())) close();
    }

private:
    void onClosed() override { showMainInterface(); }

    void showRewards(std::int64_t quest) {
        int number = 0;
        for (const Value& entry : gdQuests[quest]["reward"].list()) {
            const bool isSet = entry["type"].num() == 0;
            const Value job = entry["profession"];
            // Only quest 10001 is filtered by job, since its list holds the rewards of all jobs.
            // Entries of type 0 and entries without a profession pass even there.
            if (!isSet && quest == questByJob && job && job.num() != HeroData::getJob()) continue;
            Reward reward = questReward(entry);
            if (isSet) reward.bound = false;
            // number rises only for entries that pass the filter, so the cells fill without gaps.
            if (auto* cell = numbered<Widget>(layout(), "Image_IconBkg%d", ++number))
                showItem(*cell, reward, {.tip = TipsType::TAG_Tips});
        }
    }

    bool handsIn = false;
};

const ScreenOf<BranchQuestTips> registered{"BranchQuestTips"};

} // namespace
