/*
 * Decides whether a question needs to be asked, and handles a lack of ingots. askFirst() runs the
 * action directly for a silenced question and otherwise passes it to the dialog as the answer to a
 * yes. The ingot tests return true when the price is covered; on false they have already opened a
 * dialog or the recharge screen, so the caller just stops.
 */
#include "screens/parts/questions.h"

#include "core/enums.h"
#include "logic/client/user_data.h"
#include "logic/notices/client_error.h"
#include "screens/parts/own_role.h"

namespace {

constexpr int tooLittleGold = 20;

void openRecharge() { openScreen("RechargePanel"); }

} // namespace

bool isSilenced(int kind, const std::vector<Value>& texts) {
    // Kinds in floatPanelBlock are judged together with their texts; for the others a mark for the
    // kind is enough.
    if (floatPanelBlock->contains(kind)) return isFloatPanelBlocked(kind, texts);
    return runMarks.contains(kind) && g_Temp_Userdata_isexist(runMarks.at(kind));
}

void askFirst(Node& opener, int kind, Callback act, const std::vector<Value>& texts,
              std::optional<Point> onOpener) {
    if (isSilenced(kind, texts)) return act();
    Screen& question = openFloatPanel(opener, kind, onYes(std::move(act)), texts);
    // `onOpener` is in the opener's coordinates and is converted to world coordinates for the
    // dialog.
    if (onOpener) question.setPosition(opener.toWorld(*onOpener));
}

void offerRecharge(Node& opener) { openFloatPanel(opener, tooLittleGold, onYes(openRecharge)); }

Node& askThenOpenRecharge(Node& opener) {
    return openFloatPanel(opener, tooLittleGold, [](bool) { openRecharge(); });
}

bool canPayIngots(Node& opener, std::int64_t price) {
    if (ownIngots() >= price) return true;
    offerRecharge(opener);
    return false;
}

bool hasIngots(std::int64_t price, LowIngots notice) {
    if (ownIngots() >= price) return true;
    if (notice == LowIngots::Toast) g_client_errorcode_notify_with_str("你的元宝不足");
    openRecharge();
    return false;
}
