/*
 * Builds table rows for the guild's screens and supplies some of their texts. A caller gets a row
 * from addGuildRow and then hangs cells, text buttons or a selection frame on it. These pieces
 * pass through adopt, which names them so that they can be found again, and which puts a plain
 * widget where a style yields none.
 */
#include "screens/guild/guild_rows.h"

#include "core/enums.h"
#include "core/layout_func.h"
#include "core/system_func.h"
#include "engine/palette.h"
#include "logic/guild/city_war.h"
#include "logic/role/job.h"
#include "screens/parts/new_day.h"

#include <algorithm>

namespace {

// The result is a valid reference even if `made` is null, so callers needn't check whether the
// style exists. The cast relies on addChild returning the very widget it was given.
template <class T> T& adopt(Widget& row, std::unique_ptr<T> made, const std::string& name) {
    auto& widget = made ? static_cast<T&>(row.addChild(std::move(made))) : row.add<T>();
    widget.setName(name);
    return widget;
}

} // namespace

Widget& addGuildRow(ListView& table, float height) {
    // The rows are counted before the new one is added: the first sees 0 and gets listBoard, the
    // second sees 1 and gets listBoard_guild.
    const char* board = table.items().size() % 2 == 0 ? "listBoard" : "listBoard_guild";
    Widget& row = table.addItem(std::make_unique<Panel>(Size{table.size().w, height}));
    adopt(row, LayoutFunc::getScale9Sprite("guild", board), board);
    return row;
}

void addFrame(Widget& row, const char* sprite) {
    Image& frame = adopt(row, LayoutFunc::getScale9Sprite("guild", sprite), "Image_Select");
    frame.setVisible(false);
    auto& glow = frame.add<Panel>(frame.size());
    glow.setAnchor({0, 0});
    glow.setFill(palette::Gold, 50);
}

Label& addCell(Widget& row, const std::string& style, const std::string& text) {
    Label& cell = adopt(row, SystemFunc::getLabelTTF(style), style);
    cell.setText(text);
    return cell;
}

Button& addTextItem(Widget& row, const std::string& style) {
    Button& item = adopt(row, SystemFunc::getMenuItemFont(style), style);
    item.setSize({100, 40});
    return item;
}

void showNextSiege(Label& label) {
    const auto write = [&label] { label.setText(nextSiegeText()); };
    write();
    onNewDay(label, write, nextSiegeText);
}

std::string guildText(const char* key) { return LayoutFunc::getString("guild", key); }

std::string jobText(std::int64_t job) {
    constexpr const char* keys[] = {"ui.rolepanel.job.zs", "ui.rolepanel.job.fs", "ui.rolepanel.job.ds"};
    // Jobs count from 1, so job 1 reads keys[0]. isJob guards the index and must not accept more
    // jobs than there are keys.
    return isJob(job) ? SystemFunc::getString(keys[job - 1]) : "";
}
