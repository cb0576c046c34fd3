#pragma once

#include "engine/widget.h"
#include "logic/money/vip.h"

// Shared by the screens that show the VIP progress.
TextRuns stillToRecharge(std::int64_t ingots);
TextRuns nobleLevel(int level);

// Fills "ProgressBar_vip" and "Label_progress" of a layout. At the top level, `full` is the label's text and
// the bar is full.
void showVipBar(const Node& layout, const VipProgress& progress, const std::optional<std::string>& full = {});

// Fills "Rich_recharge", and shows "Image_next" with the next level right behind its text. At the top level,
// `top` replaces both.
void showNextVipLevel(const Node& layout, const VipProgress& progress, const std::optional<TextRuns>& top);
