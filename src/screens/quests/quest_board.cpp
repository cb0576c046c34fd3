/*
 * Reads the current quest of one line, watches it for changes, and turns the player's choices into
 * requests that carry the line's number. Accepting sends its message directly, while handing in
 * and finishing quickly both go through end(), which holds a request back while either kind is
 * pending for the line. Nothing here changes the quest locally: a board learns the outcome by
 * reading the quest again, usually through followQuest().
 */
#include "screens/quests/quest_board.h"

#include "core/task_func.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/own_role.h"

QuestBoard::QuestBoard(const OpenArgs& open, int questLine) : Screen(open), line(questLine) {
    backdrop();
    closeOnTap("Button_Close");
}

QuestBoard::Quest QuestBoard::questOnLine() const {
    const QuestOnLine own = getFirstQuest(line);
    return {own.id, own.entry["state"].num(), own.entry["data_3"].num()};
}

// The watched values are gathered in one tuple, so a change in any of them triggers the redraw.
// Progress within a quest is not among them, and a board that shows it has to follow it
// separately.
void QuestBoard::followQuest(Callback redraw) {
    const auto look = [this] {
        const Quest own = questOnLine();
        return std::tuple(own.id, own.state, own.reward, eventCounter(questLine(line).event),
                          roleLevelWeight(), ownVipLevel());
    };
    follow(*this, look, std::move(redraw));
}

void QuestBoard::accept(std::int64_t quest) const {
    sendOnce(Message(Network::MsgQuestAcceptRequest).int16(line).int16(quest));
}

void QuestBoard::finishQuickly() const {
    end(Message(Network::MsgQuestQuickFinishRequest).int16(line), finishedQuickly);
}

void QuestBoard::handIn(int times) const {
    end(Message(Network::MsgQuestSubmitRequest).int16(line).int16(times), handedIn);
}

// Both kinds are combined, so a pending quick finish also blocks a hand-in, and the other way
// round. The line is part of each kind, which leaves requests for other lines unaffected.
RequestKind QuestBoard::endings() const {
    return RequestKind(Network::MsgQuestSubmitRequest, {line}) |
           RequestKind(Network::MsgQuestQuickFinishRequest, {line});
}

// Some cores report a refusal as "ui_notify" instead of "msg_finish".
void QuestBoard::end(const Message& request, const char* answer) const {
    sendUnlessPending(endings(), request, {Outcome::answer(), Outcome::event("ui_notify", answer)});
}

void QuestBoard::travelTo(std::int64_t quest) const {
    CommonFunc::setCurrentDoingTaskForLua(line);
    CommonFunc::setQuestDoingForLua(true);
    CommonFunc::goDoingTask(quest);
}

void QuestBoard::showCounted(Widget& cell, std::int64_t item, bool bound, const std::string& count) {
    // Clearing first lets a cell be reused without stacking icons, and leaves it empty when the
    // item is 0.
    cell.removeChildren();
    if (!item) return;
    showItem(cell, {item, 1, bound});
    // The item is shown with a count of 1 and the real count gets its own label, so it can be any
    // text. The anchor is on the label's right edge, so longer text grows to the left from 4 units
    // inside the cell.
    auto& label = cell.add<Label>(count, 20);
    label.setName("count");
    label.setOutline(Colour{0, 0, 0});
    label.setAnchor({1, 0});
    label.setPosition({cell.size().w - 4, 0});
}

void QuestBoard::refuseForLevel() { g_client_errorcode_notify_with_str("您的等级不足！"); }
