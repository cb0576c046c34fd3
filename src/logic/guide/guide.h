// To add a guide, write its steps as rows of gdGuide, and its triggers and skip rules as rows of the tables
// in this folder. The stand-in's panel (host/core/guide_panel.cpp) only accepts touches inside its frame, and
// passes them on to the widget there. In tests, the icon of the next gift only appears after beginGifts.
#pragma once

#include "logic/runtime/event.h"

// The tutorial guide. It has no screen of its own: it fills module "guide" of the store, and the core's panel
// draws what it finds there.
namespace vlguide {
void on_vl_event(const Event& event);
}

namespace guidehelper {
Value getGuideData(const Key& key);
void startNextMainLineTask(); // does nothing if the main line has no quest for the player
} // namespace guidehelper

void g_show_new_funcguide_start(const std::string& function); // replaces a running guide
bool g_guide_can_start_next_main_task(const std::string& function);
void showNewGift(std::int64_t item);

// The treasures that the player gets on cards, in this order. The first belongs to GuideStep_XueYu of
// EntityProp, the others to the members after it.
inline constexpr const char* cardFunctions[] = {"xueyu", "shield", "xun_zhang", "dragonsoul", "guang_yi"};

void showFirstTopPage(); // shows the first page of the buttons at the top of the main screen
void goToMainQuest();    // sends the role to the current main quest, whatever its state
