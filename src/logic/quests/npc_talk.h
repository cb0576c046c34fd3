#pragma once

#include "value/value.h"

// The core draws the dialog of an NPC and calls these functions for its contents. An entry that opens a
// further dialog also has a row in gdNPC, whose id is the NPC's id with more digits appended.

void on_npc_click(std::int64_t npc);
void get_npc_requestwiddata(std::int64_t npc); // asks the core for the data that the dialog will show
void npc_talk_handler(std::int64_t npc, const Value& data = {}); // called when a function button is tapped
bool get_npc_panelcolse(std::int64_t npc, int button);           // whether that tap closes the dialog

// These replace the placeholders X1, X2 and so on by current values.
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
