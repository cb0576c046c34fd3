/*
 * Runs two boards from one class, each described by a row in chains. refresh() is called once on
 * opening and again on quest changes; it reads the counts and the quest, may put a preview in
 * place of the quest's id, and then sets the rewards, the buttons and the remaining count. The
 * buttons act on the stored quest: accept or travel, or claim once it is finished.
 */
#include "core/audio_func.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "logic/text/count_text.h"
#include "screens/parts/usable.h"
#include "screens/quests/quest_board.h"

using namespace QuestProp;

namespace {

// Below level 70 the board shows only the preview quest. Reward row 305 is used when the quest
// names no reward.
constexpr int leastLevel = 70, usualReward = 305;
constexpr int chainLength = 5; // on purpose not the number in the event's row

struct Chain {
    ScreenInfo screen;
    int line;
    int preview; // the quest that is shown if the player can't get one
    const char* story;
    const char* lastReward = nullptr; // the cell for the extra reward of the day's last quest
    bool previewsWhenSpent = false, hidesHintAsItCloses = false;
};

const Chain chains[] = {
    {.screen = "ChuMoPanel",
     .line = line_Chumo,
     .preview = 2401,
     .story = "Label_18",
     .hidesHintAsItCloses = true},
    {.screen = "CangqiongQuestPanel",
     .line = line_CangQiong,
     .preview = 2471,
     .story = "Label_18_1",
     .lastReward = "Image_Icon3",
     .previewsWhenSpent = true},
};

std::string countOf(const Value& reward) { return myriadText(reward["count"].num(), 1000); }

void hideHint() { uiMessage("hideChumoWeakGuid"); }
bool isTooLow() { return HeroData::getLevel() < leastLevel; }

// A board with one chain of quests per day. The player can't buy more.
class ChainBoard final : public QuestBoard {
public:
    ChainBoard(const OpenArgs& open, const Chain& member) : QuestBoard(open, member.line), chain(member) {
        claim.onTap([this] { handIn(1); });
        refresh();
        followQuest([this] { refresh(); });
    }

private:
    void onClosed() override {
        if (chain.hidesHintAsItCloses) hideHint();
    }

    void refresh() {
        const QuestCounts counts = questCounts(line);
        const std::int64_t left = counts.free - counts.used;
        const bool tooLow = isTooLow();
        quest = questOnLine();
        // Only the id is replaced; the state and the reward row stay those of the player's own
        // quest.
        if (tooLow || (left == 0 && chain.previewsWhenSpent)) quest.id = chain.preview;
        showRewards(gdReward[quest.reward ? quest.reward : usualReward], left == 1);
        setUsable(go, counts.used != chainLength);
        // A player below the level is shown the accept button, whose tap leads to the refusal in
        // acceptTapped().
        showButtons(tooLow ? state_Available : quest.state);
        remaining.setNumber(left);
        remaining.setColour(left == 0 ? *g_get_color("r") : plain);
        find<Label>(chain.story).setText(gdQuests[quest.id]["des"].text());
    }

    void showRewards(const Value& row, bool isLast) {
        const int own = byJobAndGender(HeroData::getJob(), HeroData::getGender());
        // Two lookups: the name of the first reward is the key in gdRewardEx, and job and gender
        // pick the entry there.
        const Value premium = gdRewardEx[row["reward"][1]["name"].text()]["reward"][own];
        showCounted(find<Widget>("Image_Icon1"), premium["type"].num(), true, premium["count"].text());
        // These lists count from 1, so the length is the index of the last entry.
        const Value base = row["basereward"][row["basereward"].length()];
        showCounted(find<Widget>("Image_Icon2"), base["type"].num(), false, countOf(base));
        if (!chain.lastReward) return;
        const Value last = row["finalReward"][1];
        auto& cell = find<Widget>(chain.lastReward);
        cell.setEnabled(isLast && last);
        showCounted(cell, last["type"].num(), true, countOf(last));
    }

    void showButtons(std::int64_t state) {
        if (state == state_Submited) return;
        go.setEnabled(state != state_Finished);
        claim.setEnabled(state == state_Finished);
        if (state == state_Finished) return claim.setTitle("领取奖励");
        go.setTitle(state == state_Available ? "接受任务" : "前往任务");
        // state is the one of this refresh; the next refresh sets a handler that matches its own
        // state.
        go.onTap([this, state] {
            if (state == state_Available)
                acceptTapped();
            else
                travel();
        });
    }

    void acceptTapped() {
        // Without this check a player below the level would send the id of the preview quest.
        if (isTooLow()) return refuseForLevel();
        hideHint();
        accept(quest.id);
    }

    void travel() {
        travelTo(quest.id);
        AudioFunc::playSound(SoundEffect::transmit);
    }

    const Chain& chain;
    Button& go = find<Button>("Button_Teleport");
    Button& claim = find<Button>("Button_56");
    Label& remaining = find<Label>("Label_RemainCnt");
    // Taken before the constructor's refresh() can colour the label red.
    const Colour plain = remaining.colour();
    Quest quest;
};

const ScreensOf<ChainBoard> registered{chains};

} // namespace
