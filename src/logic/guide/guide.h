// The steps of a guide are rows of gdGuide, its triggers and skip rules rows in this folder. The stand-in's
// panel (host/core/guide_panel.cpp) takes only the touch in its frame and passes it on to what lies there. It
// gives tests the gift icon only after beginGifts.
#pragma once

#include "logic/runtime/event.h"

// The tutorial guide. It owns no screen: it fills store module "guide", and the core's panel draws from that.
namespace vlguide {
void on_vl_event(const Event& event);
}

namespace guidehelper {
Value getGuideData(const Key& key);
void startNextMainLineTask(); // unless the main line has nothing to offer
} // namespace guidehelper

void g_show_new_funcguide_start(const std::string& function); // replaces a guide that runs
bool g_guide_can_start_next_main_task(const std::string& function);
void showNewGift(std::int64_t item);

// The treasures that are handed out on cards, in their order: by members of EntityProp from GuideStep_XueYu
// on.
inline constexpr const char* cardFunctions[] = {"xueyu", "shield", "xun_zhang", "dragonsoul", "guang_yi"};

void showFirstTopPage();  // of the buttons at the top of the main screen
void setOutOnMainQuest(); // whatever its state
