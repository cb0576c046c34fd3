#pragma once

#include "engine/widget.h"

// Layouts lie at game/data-a/ui_lua/<name>.csb as text, one widget a line, nested by indentation:
//
//   panel Panel_Root 496,290 620x420 fill=wood
//     label Label_Title 310,390 size=26 colour=gold "复活"
//     button Button_QD 200,60 150x54 "确定"
//
// A place is the widget's centre in its parent, whose bottom left corner is 0,0. docs/layouts.md lists the
// kinds and their settings.

struct LayoutText {
    std::string file, text;
};
using FindLayout = std::function<std::optional<LayoutText>(std::string_view name)>; // for "include"

// Both throw std::runtime_error "file:line: what is wrong" when it is broken.
NodePtr readLayout(std::string_view text, const std::string& file, const FindLayout& find = {});
std::unique_ptr<Widget> loadLayout(const std::string& folder, std::string_view name); // nothing when missing
