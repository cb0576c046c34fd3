#pragma once

#include "engine/widget.h"

// A layout is a text file, game/data-a/ui_lua/<name>.csb, with one widget per line, nested by indentation:
//
//   panel Panel_Root 496,290 620x420 fill=wood
//     label Label_Title 310,390 size=26 colour=gold "复活"
//     button Button_QD 200,60 150x54 "确定"
//
// The position is the widget's centre in its parent, whose bottom left corner is 0,0. docs/layouts.md lists
// the kinds of widget and their settings.

struct LayoutText {
    std::string file, text;
};
using FindLayout = std::function<std::optional<LayoutText>(std::string_view name)>; // for "include"

// If the layout is broken, both throw a std::runtime_error that says "file:line: what is wrong".
NodePtr readLayout(std::string_view text, const std::string& file, const FindLayout& find = {});
// Null if there is no such layout.
std::unique_ptr<Widget> loadLayout(const std::string& folder, std::string_view name);
