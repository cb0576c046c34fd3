/*
 * Builds an overlay of buttons, grouped by area, each of which runs a step on the host. The
 * DrawerRow constructor files each step under its area and caption in one static map, and pullOut
 * turns that map into fresh widgets whenever the drawer opens. The widgets live in host.tips, so
 * clearing that node closes the drawer. The step from way::drawer takes the same path as a user:
 * it opens the drawer and taps a button by its name.
 */
#include "host/desk/drawer.h"

#include "engine/palette.h"
#include "host/desk/main_control.h"
#include "host/host.h"

namespace {

constexpr int columns = 5;
constexpr float margin = 20, areaWidth = 110;
constexpr Size cell{176, 46}, listSize{areaWidth + columns * cell.w, 520};

using Rows = std::map<std::string, Step>; // by caption

// The map is a static inside the function, so it exists even if a DrawerRow in another source file
// registers before this file's own statics are built.
std::map<std::string, Rows>& areas() {
    static std::map<std::string, Rows> all;
    return all;
}

NodePtr makeArea(Host& host, const std::string& name, const Rows& rows) {
    // Rounds up: 6 rows give (6 + 4) / 5 = 2 lines.
    const std::size_t lines = (rows.size() + columns - 1) / columns;
    auto area = std::make_unique<Panel>(Size{listSize.w, cell.h * static_cast<float>(lines)});
    // The centre of the first line, with y growing upwards. Two lines make the area 92 high, so
    // the first line is at 69 and the second at 23.
    const float top = area->size().h - cell.h / 2;
    auto& title = area->add<Label>(name, 20);
    title.setColour(palette::Gold);
    title.setPosition({areaWidth / 2, top});
    int index = 0;
    for (const auto& [word, act] : rows) {
        auto& button = area->add<Button>("", word);
        button.setName(name + "/" + word);
        button.setTitleSize(17);
        button.setSize({cell.w - 8, cell.h - 6});
        button.setPosition({areaWidth + cell.w * (static_cast<float>(index % columns) + 0.5f),
                            top - cell.h * static_cast<float>(index / columns)});
        button.onTap([&host, act = act] {
            // The drawer closes before the step runs, so that whatever the step puts into
            // host.tips is not cleared with it.
            host.tips.removeChildren();
            act(host);
        });
        ++index;
    }
    return area;
}

void pullOut(Host& host) {
    host.tips.removeChildren();
    auto& behind = host.tips.add<Panel>(canvasSize);
    behind.setAnchor({0, 0});
    behind.setFill(Colour{0, 0, 0}, 120);
    behind.onTap([&host] { host.tips.removeChildren(); });
    auto& box = behind.add<Panel>(Size{listSize.w + 2 * margin, listSize.h + 2 * margin});
    box.setPosition(canvasCentre);
    box.setFill(palette::Wood);
    auto& list = box.add<ListView>(listSize);
    list.setPosition({box.size().w / 2, box.size().h / 2});
    list.setGap(14);
    for (const auto& [name, rows] : areas()) list.addItem(makeArea(host, name, rows));
}

const MainControl handle([](Host& host) {
    auto& button = host.interface.add<Button>("", "抽屉");
    button.setName("drawer");
    button.setTitleSize(16);
    button.setSize({56, 30});
    button.setPosition({32, 19});
    button.onTap([&host] { pullOut(host); });
});

} // namespace

DrawerRow::DrawerRow(const char* area, const char* word, Step act, const char* screens) {
    // emplace keeps the existing row and reports false for a repeated caption, which becomes an
    // exception. Two areas may share a caption, because each has its own map.
    if (!areas()[area].emplace(word, std::move(act)).second)
        throw std::logic_error(std::string("two rows of the drawer are called ") + word);
    // Uses the full name that makeArea gives the button, so a caption shared by two areas still
    // leads to the right row.
    if (screens) Way(screens, {way::drawer(std::string(area) + "/" + word)});
}

Step way::drawer(std::string word) {
    return [=](Host& host) {
        pullOut(host);
        tap(word)(host);
    };
}

Step way::toggle(std::string screen, std::vector<Value> values) {
    return [=](Host& host) {
        // The screen is looked up when the step runs, so one step can open it and the next run can
        // close it.
        if (Screen* shown = host.screen(screen)) return shown->close();
        host.attach(loadScene(screen, values));
    };
}
