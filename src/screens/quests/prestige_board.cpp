/*
 * Shows the quests on offer in one line together with the one under way, the details of the
 * selected quest, and a row of reward boxes. showAll() rebuilds `quests` first and then draws
 * rows, details and boxes, and that order matters because the drawing methods index into the fresh
 * list. A tap on a row changes `selected` and redraws the details. Taps on the buttons and boxes
 * send requests without drawing a result. The screen catches up through the watchers set in the
 * constructor, which call the redraw methods when the watched values change.
 */
#include "core/gd_game.h"
#include "logic/events/event_counter.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/runtime/requests.h"
#include "screens/parts/follow.h"
#include "screens/quests/quest_board.h"
#include "value/text.h"

#include <algorithm>
#include <span>

using namespace QuestProp;

namespace {

constexpr std::size_t rowCount = 4;
constexpr int boxCount = 4;
constexpr int cityWar = 117, questInCity = 2300;
constexpr int belowLevel60 = 16001, notDuringWar = 994;

bool isGuide(std::int64_t quest) { return bool(gdQuests[quest]["isguide"]); }
// A finished quest that has not been handed in still counts as under way, so it keeps its place on
// the board until it is submitted.
bool isUnderWay(std::int64_t state) { return state != state_Available && state != state_Submited; }

// While this is true, only the guide's quests are offered. Otherwise they are left out.
bool isBeingIntroduced() {
    // The introduction stops as soon as the main quest is finished, even before it is handed in.
    const QuestOnLine main = getFirstQuest(line_Main);
    const std::int64_t state = main.entry["state"].num();
    return main.id == questIntoPrestige && state != state_Finished && state != state_Submited;
}

// A type that is missing from the reward row reads as 0 from the map, and of two parts with the
// same type the later one wins. The division drops the remainder: 259999 experience and 30
// prestige give "25万经验  30威望".
std::string rewardText() {
    constexpr int experience = 1, prestige = 5;
    std::map<std::int64_t, std::int64_t> counts;
    for (const Value& part : findRow(gdReward, {{"type", line_Weiwang}}).row["basereward"].list())
        counts[part["type"].num()] = part["count"].num();
    return format("%d万经验  %d威望", counts[experience] / 10000, counts[prestige]);
}

void openHonours() {
    constexpr int prestigeTab = 3;
    if (!gdGame::getFunctionIsOpen("mingjiu_wei_ming")) return uiNotify("", "", belowLevel60);
    openScreen("MingyurPanel", prestigeTab);
}

// Prestige quests. Each can be done once a day and unlocks a box.
class PrestigeBoard final : public QuestBoard {
public:
    explicit PrestigeBoard(const OpenArgs& open) : QuestBoard(open, line_Weiwang) {
        find<Button>("Button_GoWM").onTap(openHonours);
        find<Button>("Button_Task").onTap([this] { taskTapped(); });
        find<Button>("Button_OneKey").onTap([this] {
            // The request names the line and not a quest, so it concerns the quest under way
            // whichever row is selected.
            if (!quests.empty()) finishQuickly();
        });
        // The box number counts from 1 and is copied into the handler, since the loop variable is
        // gone by the time of a tap.
        for (int i = 1; i <= boxCount; ++i) box(i).onTap([i] { sendOnce(FuncProp::get_Weiwang_Reward, i); });
        showAll();
        followQuest([this] { showAll(); });
        // This depends on the main line, which followQuest() does not watch. Without it the list
        // would keep the wrong kind of quests when the introduction begins or ends.
        follow(*this, isBeingIntroduced, [this] { showAll(); });
        // Progress appears in the details alone, so a change of it redraws those and leaves rows
        // and boxes as they are.
        follow(
            *this, [] { return getFirstQuest(line_Weiwang).entry["data_2"].num(); },
            [this] { showSelected(); });
    }

private:
    Widget& row(std::size_t index) { return find<Widget>(format("Image_Item%d", index + 1)); }
    Widget& box(int number) { return find<Widget>(format("Button_GetExReward%d", number)); }

    void showAll() {
        readQuests();
        showRows();
        showSelected();
        showBoxes();
    }

    void readQuests() {
        std::vector<std::int64_t> offered = prestigeQuests();
        isOutOfReach = offered.empty();
        // With nothing on offer, these four quests are listed as a preview, and the flag set above
        // makes taskTapped() refuse to accept them.
        if (isOutOfReach) offered = {2300, 2301, 2302, 2303};
        const Quest own = questOnLine();
        const bool runs = isUnderWay(own.state), introduces = isBeingIntroduced();
        quests.clear();
        if (runs) quests.push_back(own); // always, because the player can't accept another one before it ends
        // The quest under way is skipped here because it was added above with its real state. If
        // 2301 runs and 2300 to 2303 are offered outside the introduction, with no guide quest
        // among them, the list becomes 2301, 2300, 2302, 2303 before sorting.
        for (const std::int64_t id : offered)
            if (!(runs && id == own.id) && isGuide(id) == introduces)
                quests.push_back({id, isPrestigeQuestDone(id) ? state_Submited : state_Available});
        // Sorting puts the quest under way back among its neighbours, so rows keep their places
        // when a quest is accepted or handed in.
        std::ranges::sort(quests, {}, &Quest::id);
    }

    void showRows() {
        for (std::size_t i = 0; i < rowCount; ++i) {
            row(i).setVisible(i < quests.size());
            // Rows past the end of the list are hidden, and skipping them here keeps the lines
            // below from reading outside `quests`.
            if (i >= quests.size()) continue;
            find<Label>("Label_TaskTitle", &row(i)).setText(gdQuests[quests[i].id]["des"].text());
            showState(row(i), quests[i].state);
            // The handler holds the id and not the index, because the list may be rebuilt between
            // drawing and tapping.
            row(i).onTap([this, quest = quests[i].id] {
                selected = quest;
                showSelected();
            });
        }
    }

    void showState(Widget& row, std::int64_t state) {
        auto& mark = find<Image>("Image_State", &row);
        mark.setVisible(state != state_Available);
        mark.setPicture(state == state_Submited ? "word_yiwancheng.png" : "word_jingxingzhong.png");
        row.setGrey(state == state_Submited);
    }

    // At first, and when the selected quest is no longer listed, this is the one that is under way.
    std::size_t selectedRow() const {
        // The search is limited to the quests that have a row, so the result can be used for row()
        // as well as for `quests`. An empty list also gives 0, so callers check for that first.
        const std::span rows(quests.data(), std::min(quests.size(), rowCount));
        auto quest = std::ranges::find(rows, selected, &Quest::id);
        if (quest == rows.end()) quest = std::ranges::find_if(rows, isUnderWay, &Quest::state);
        return quest == rows.end() ? 0 : quest - rows.begin();
    }

    void showSelected() {
        if (quests.empty()) return;
        const std::size_t index = selectedRow();
        const auto [id, state, reward] = quests[index];
        // Storing the id makes a fallback choice stick: a later redraw finds the same quest again
        // even if its index has changed.
        selected = id;
        find<Widget>("Image_SelectedFrame").setY(row(index).position().y);
        for (const char* name : {"Label_TaskName1", "Label_TaskName2"})
            find<Label>(name).setText(gdQuests[id]["target_content"].text());
        const std::int64_t goal = gdQuests[id]["target_datay"].num();
        // Progress is looked up just for a quest under way. With a goal of 20, a submitted quest
        // shows 20/20, an available one 0/20, and a running one its own count, such as 7/20.
        const std::int64_t done = state == state_Submited ? goal
                                  : isUnderWay(state)     ? g_get_quest_data_ex(id).y
                                                          : 0;
        find<Label>("Label_TaskTarget").setText(format("%d/%d", done, goal));
        find<Label>("Label_Reward").setText(rewardText());
        find<Label>("Label_Consume").setVisible(state == state_NotFinished);
        find<Button>("Button_OneKey").setEnabled(state == state_NotFinished);
        // The button stays enabled for a finished quest, since the same button hands it in.
        find<Button>("Button_Task").setEnabled(state != state_Submited);
        find<Image>("Image_Word")
            .setPicture(state == state_NotFinished ? "word_qianwangrenwu.png"
                        : state == state_Finished  ? "word_wanchengrenwu.png"
                                                   : "word_jieshourenwu.png");
    }

    void showBoxes() {
        // Both numbers are upper limits counted from box 1. With 3 unlocked and 1 claimed, box 1
        // is marked as taken, boxes 2 and 3 can be claimed, and box 4 keeps its locked picture.
        const std::int64_t unlocked = unlockedPrestigeBoxes(), claimed = eventCounter(EID::qsweiwang).y;
        for (int i = 1; i <= boxCount; ++i) {
            Widget& own = box(i);
            const bool isClaimable = i > claimed && i <= unlocked;
            own.setTouchable(isClaimable);
            find<Label>("Label_CanGet", &own).setVisible(isClaimable);
            find<Image>("Image_Wei", &own).setPicture(i <= unlocked ? "img_wmicon.png" : lockedBox);
            find<Image>("Image_HasGet", &own).setVisible(i <= claimed);
        }
    }

    // One button does three jobs depending on the state. Finished and available quests return
    // early, so the travel part at the end is for a quest that still has to be done.
    void taskTapped() {
        if (quests.empty()) return;
        const Quest quest = quests[selectedRow()];
        if (quest.state == state_Finished) return handIn(1);
        if (quest.state == state_Available)
            return isOutOfReach ? uiNotify("", "", Error::NotEnoughLevel) : accept(quest.id);
        // The quest in the city can't be travelled to while the event is in state 1, so the player
        // gets a notice instead.
        if (quest.id == questInCity && eventState(cityWar) == 1) return uiNotify("", "", notDuringWar);
        travelTo(quest.id);
    }

    // Read from the layout before showBoxes() can replace the picture: member initialisers run
    // before the constructor's body, which makes the first call to showAll().
    const std::string lockedBox = find<Image>("Image_Wei", &box(1)).picture();
    std::vector<Quest> quests;
    std::int64_t selected = 0; // the id of a quest
    bool isOutOfReach = false; // the board only shows quests that the player can't accept yet
};

const ScreenOf<PrestigeBoard> registered{"WeiWangPanel"};

} // namespace
