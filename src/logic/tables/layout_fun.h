#pragma once

#include "engine/geometry.h"

#include <string>

// An entry of a layout table, which describes a widget. Fields that the entry leaves out have these values.
struct LayoutEntry {
    std::string path;                 // the picture of a sprite
    std::string norm, sel, dis, flag; // pictures of a button or box by state, and of its tick or arrow
    std::string text, font;
    int size = 12;
    Colour colour; // r, g, b
    bool stroke = false;
    int align = 1;
    int lenmax = 0; // maximum number of characters in an input field
    Size box;       // w, h
    Point frame;    // fx, fy
    Point anchor{0.5f, 0.5f};
    Point position;
};

using LayoutName = std::string_view;

// Reads an entry of the flat table `layout`. There, the text or picture is under "key" and the other fields
// are under "key.x", "key.size" and so on.
LayoutEntry layoutEntry(LayoutName key);

// Reads an entry of a module's table. Each kind of entry has its own function below: for example,
// get_layout_sprite("common", "red_point") reads from layout_common.
struct LayoutKind {
    const char* name;
    LayoutEntry operator()(LayoutName module, LayoutName key) const;
};
inline constexpr LayoutKind get_layout_point{"point"};
inline constexpr LayoutKind get_layout_size{"size"};
inline constexpr LayoutKind get_layout_color{"color"};
inline constexpr LayoutKind get_layout_rect{"rect"};
inline constexpr LayoutKind get_layout_sprite{"sprite"};
inline constexpr LayoutKind get_layout_scale_sprite{"scaleSprite"};
inline constexpr LayoutKind get_layout_label{"label"};
inline constexpr LayoutKind get_layout_edit_box{"editBox"};
inline constexpr LayoutKind get_layout_check_box{"checkBox"};
inline constexpr LayoutKind get_layout_combo_box{"comboBox"};
inline constexpr LayoutKind get_layout_menu_item_img{"menuItemImg"};
inline constexpr LayoutKind get_layout_menu_item_font{"menuItemFont"};
inline constexpr LayoutKind get_layout_menu_item_label_image{"menuItemLabelImg"};

std::int64_t get_layout_int(LayoutName module, LayoutName key);
double get_layout_float(LayoutName module, LayoutName key);
std::string get_layout_string(LayoutName module, LayoutName key); // for the core
inline std::string getLayoutString(LayoutName module, LayoutName key) {
    return get_layout_string(module, key);
}
