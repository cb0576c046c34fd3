#pragma once

#include "engine/widget.h"
#include "logic/money/vip.h"

// What the screens with a VIP progress share.
TextRuns stillToRecharge(std::int64_t ingots);
TextRuns nobleLevel(int level);

// "ProgressBar_vip" and "Label_progress" of a layout. `full` stands for the text where the bar is full for
// good.
void showVipBar(const Node& layout, const VipProgress& progress, const std::optional<std::string>& full = {});

// "Rich_recharge", and right behind its words "Image_next" with the next level. `top` stands for both.
void showNextVipLevel(const Node& layout, const VipProgress& progress, const std::optional<TextRuns>& top);
