/*
 * Turns entries of the layout tables into labels, images and buttons. Each maker in the unnamed
 * namespace creates one kind of widget, applies the fields that belong to this kind and passes it
 * to place() for the shared ones. The two public namespaces differ in how they find an entry:
 * SystemFunc takes a single key, LayoutFunc a module and a key. The caller receives ownership of a
 * widget that has no parent yet.
 */
#include "core/layout_func.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/tables/layout_fun.h"

namespace {

template <class T> std::unique_ptr<T> place(std::unique_ptr<T> widget, const LayoutEntry& entry) {
    widget->setAnchor(entry.anchor);
    widget->setPosition(entry.position);
    // A zero box means that the entry gives no size, so the widget keeps the one from its
    // constructor.
    if (entry.box != Size{}) widget->setSize(entry.box);
    return widget;
}

std::unique_ptr<Label> makeLabel(const LayoutEntry& entry) {
    auto label = std::make_unique<Label>(entry.text, entry.size);
    label->setColour(entry.colour);
    // Any value of align other than 0 centres the text.
    label->setAlign(entry.align ? Align::Centre : Align::Left);
    if (entry.stroke) label->setOutline(Colour{0, 0, 0});
    return place(std::move(label), entry);
}

std::unique_ptr<Image> makeImage(const LayoutEntry& entry) {
    return place(std::make_unique<Image>(entry.path), entry);
}

std::unique_ptr<Button> makeButton(const LayoutEntry& entry) {
    auto button = std::make_unique<Button>(entry.norm, entry.text);
    button->setPictures(entry.norm, entry.sel, entry.dis);
    button->setTitleSize(entry.size);
    button->setTitleColour(entry.colour);
    return place(std::move(button), entry);
}

} // namespace

namespace SystemFunc {

std::string getString(std::string_view key) { return layout[key].text(); }
std::int64_t getLayoutValue(std::string_view key) { return layout[key].num(); }
Point getLayoutPoint(std::string_view key) { return layoutEntry(key).position; }
std::unique_ptr<Label> getLabelTTF(std::string_view key) { return makeLabel(layoutEntry(key)); }
std::unique_ptr<Button> getMenuItemFont(std::string_view key) { return makeButton(layoutEntry(key)); }

std::unique_ptr<Image> getSprite(std::string_view key) {
    // A local copy, so that the fallback path set below does not end up in the table.
    LayoutEntry entry = layoutEntry(key);
    if (entry.path.empty()) entry.path = key; // callers may also name the picture itself
    return makeImage(entry);
}

} // namespace SystemFunc

namespace LayoutFunc {

std::string getString(std::string_view module, std::string_view key) {
    return get_layout_string(module, key);
}

std::unique_ptr<Label> getLabelTTF(std::string_view module, std::string_view key) {
    return makeLabel(get_layout_label(module, key));
}

std::unique_ptr<Image> getSprite(std::string_view module, std::string_view key) {
    return makeImage(get_layout_sprite(module, key));
}

std::unique_ptr<Image> getScale9Sprite(std::string_view module, std::string_view key) {
    auto image = makeImage(get_layout_scale_sprite(module, key));
    // place() has already applied the entry's box. Slicing keeps the corners of the picture
    // undistorted when it fills that box.
    image->setNineSlice(true);
    return image;
}

std::unique_ptr<Button> getMenuItemImg(std::string_view module, std::string_view key) {
    return makeButton(get_layout_menu_item_img(module, key));
}

} // namespace LayoutFunc
