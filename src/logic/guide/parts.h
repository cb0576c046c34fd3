#pragma once

// Functions that the files of the guide share.

#include "logic/guide/guide.h"

namespace vlguide {

// machine.cpp
void put(const Key& key, const Value& value);
void hideAndReset();
void showWelcome();
void showStepPanel(const Value& mode);

// steps.cpp
void advance();

// triggers.cpp
void onGameEntered(const Event& event);
void onNpcTalk(const Event& event);
void onGuideRequested(const Event& event);
void onProgress(const Event& event);

// notices.cpp
void hideNewFunctionNotice();
void onShowNewFunctionNotice();
void mainQuestChanged(); // does nothing if the notice was already updated during this quest
void refreshGiftNotice();
void showNewSkill(std::int64_t item, std::int64_t iid);

} // namespace vlguide
