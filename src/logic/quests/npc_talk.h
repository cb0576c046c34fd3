#pragma once

#include "value/value.h"

// The layer's side of the dialog that the core draws for an NPC. An entry of a dialog that leads further is a
// row of gdNPC too, whose id extends that of its NPC.

void on_npc_click(std::int64_t npc);
void get_npc_requestwiddata(std::int64_t npc); // asks the core for what the dialog is about to show
void npc_talk_handler(std::int64_t npc, const Value& data = {}); // a function button was tapped
bool get_npc_panelcolse(std::int64_t npc, int button);           // and the dialog closes then

// With live values for X1, X2 and so on. A value is never searched for further ones.
std::string get_npc_talkcontent(std::int64_t npc = 0);
std::string get_npc_talkcontent_sub(std::int64_t npc, const std::string& text);
std::string get_npc_talkfuncname_sub(std::int64_t npc, const std::string& title);
std::string get_npc_talk_ext_text(std::int64_t npc);
std::string getInstanceTimesString(int event); // "2/6"

std::int64_t itemdurablemoney(std::int64_t item, std::int64_t durability);

struct NpcTaskProgress {
    bool isLast;
    std::string colour, text;
    bool operator==(const NpcTaskProgress&) const = default;
};
NpcTaskProgress get_npc_task_progress(std::int64_t line);
