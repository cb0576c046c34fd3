#pragma once

#include "value/run.h"
#include "value/value.h"

#include <functional>
#include <map>
#include <vector>

using Choice = std::function<void(bool confirmed)>;

// The generic confirm dialog. Its kinds are the rows of gdTips. Code that opens the dialog through the router
// stores its kind and callback here, and the dialog takes them out when it is created.
struct NextFloatPanel {
    int kind = 1;
    Choice func; // empty for a dialog that only informs
};
inline Run<NextFloatPanel> nextFloatPanel;

// The kinds that the player has confirmed with "don't ask again", together with the texts that were filled
// into the question. The player is asked again if the texts have changed, for example the price. Lasts until
// the client restarts.
inline Run<std::map<int, std::vector<Value>>> floatPanelBlock;
inline bool isFloatPanelBlocked(int kind, const std::vector<Value>& texts) {
    const auto block = floatPanelBlock->find(kind);
    return block != floatPanelBlock->end() && block->second == texts;
}

// The kinds that remember "don't ask again" until the client restarts, with the key that their openers check.
inline const std::map<int, const char*> runMarks = {
    {116, "YaBiaoGold_data"},      {158, "YaBiaoCoupon_data"},  {145, "MoneyTreePanel_data"},
    {160, "MoneyTreeCoupon_data"}, {172, "MoneyTreeGold_data"}, {177, "MagicaRingYanShi_data"},
    {185, "chatCLJ_data"},         {186, "MS_myZjd_data"},
};
