#pragma once

#include "value/run.h"
#include "value/value.h"

#include <functional>
#include <map>
#include <vector>

using Choice = std::function<void(bool confirmed)>;

// The generic confirm dialog, whose kinds are the rows of gdTips. An opener that goes through the router
// leaves here what the next dialog is to ask; the dialog takes it out as it is built.
struct NextFloatPanel {
    int kind = 1;
    Choice func; // none for a dialog that only informs
};
inline Run<NextFloatPanel> nextFloatPanel;

// Kinds that the player confirmed with "don't ask again", until the client restarts, with the texts that
// filled the question: another price is asked about all the same.
inline Run<std::map<int, std::vector<Value>>> floatPanelBlock;
inline bool isFloatPanelBlocked(int kind, const std::vector<Value>& texts) {
    const auto block = floatPanelBlock->find(kind);
    return block != floatPanelBlock->end() && block->second == texts;
}

// Kinds whose box "don't ask again" is remembered for this run, with the mark that their openers test.
inline const std::map<int, const char*> runMarks = {
    {116, "YaBiaoGold_data"},      {158, "YaBiaoCoupon_data"},  {145, "MoneyTreePanel_data"},
    {160, "MoneyTreeCoupon_data"}, {172, "MoneyTreeGold_data"}, {177, "MagicaRingYanShi_data"},
    {185, "chatCLJ_data"},         {186, "MS_myZjd_data"},
};
