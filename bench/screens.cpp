/*
 * Measures generated shop screens: sending one event past 60 of them, opening and closing one, and
 * drawing one in software. Each Shop reads the same generated layout text and is registered under
 * a numbered name. The measurements share one Host, so their order matters: the 60 screens are
 * closed before one is measured alone, and one is left open for the drawing.
 */
#include "bench.h"

#include "engine/draw.h"
#include "engine/layout.h"
#include "host/host.h"
#include "value/text.h"

#include <SDL.h>

#include <stdexcept>

namespace {

constexpr int openScreens = 60, goods = 9;

// 50 widgets: a window and its four widgets, and nine items for sale with five widgets each.
std::string shopLayout() {
    std::string text = "panel Panel_Root 496,290 620x540 fill=wood\n"
                       "  label Label_Title 310,515 size=24 colour=gold \"商店\"\n"
                       "  label Label_Gold 100,515 align=left \"元宝：5000\"\n"
                       "  bar Bar_Level 480,515 160x20 percent=40\n"
                       "  button Button_Close 590,515 50x40 \"X\"\n";
    // Rows are 48 high and 52 apart, from 52 for the first to 468 for the ninth, so they stay
    // within the window's height of 540.
    for (int i = 1; i <= goods; ++i)
        text += format("  panel Panel_%d 310,%d 600x48 fill=board\n"
                       "    image Image_%d 30,24 40x40 picture=data-a/icon/%d.png\n"
                       "    label Label_Name%d 70,24 align=left size=20 colour=gold \"屠龙战刀%d\"\n"
                       "    label Label_Price%d 400,24 size=18 \"%d元宝\"\n"
                       "    button Button_%d 530,24 100x40 \"购买\"\n",
                       i, i * 52, i, i, i, i, i, i * 100, i);
    return text;
}

int heard = 0;

class Shop final : public Screen {
public:
    explicit Shop(const OpenArgs& open) : Screen(open) {
        // Static, so that the time for opening a screen does not include generating its text each
        // time.
        static const std::string text = shopLayout();
        layout().addChild(readLayout(text, "bench"));
        backdrop();
        for (int i = 1; i <= goods; ++i) closeOnTap("Button_" + std::to_string(i));
        every(1, [&gold = find<Label>("Label_Gold")] { gold.setText("元宝：5001"); });
    }
    void onEvent(const Event& event) override { heard += event.is("msg_change", "Bench"); }
};

void measure(const std::string& what, const std::function<void()>& run) {
    printRow(what, milliseconds(each(run)));
}

} // namespace

double benchScreens() {
    const auto name = [](int screen) { return "BenchShop" + std::to_string(screen); };
    for (int i = 0; i < openScreens; ++i)
        registerScreen({name(i).c_str(), nullptr, ""},
                       [](const OpenArgs& open) { return std::make_unique<Shop>(open); });
    Host host;
    const auto open = [&](int screen) { return host.attach(loadScene(name(screen))); };

    for (int i = 0; i < openScreens; ++i) open(i);
    measure("one event past 60 open screens", [] {
        g_dispatcherEvent("msg_change", "Bench", "", {1, 2, 3, 4, 5});
    });
    // each() sends 400 events, so 60 screens hear 24,000. If one screen were deaf, 23,600 would
    // remain, which 60 does not divide.
    if (heard == 0 || heard % openScreens != 0) throw std::runtime_error("a screen heard nothing");
    host.closeScreens();

    measure("a screen with 50 widgets: open and close", [&] { open(0)->close(); });

    open(0);
    const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> picture(
        SDL_CreateRGBSurfaceWithFormat(0, canvasSize.w, canvasSize.h, 32, SDL_PIXELFORMAT_RGB888),
        SDL_FreeSurface);
    // Declared after the picture, so that it is destroyed before the surface that it draws on.
    const std::unique_ptr<SDL_Renderer, void (*)(SDL_Renderer*)> renderer(
        SDL_CreateSoftwareRenderer(picture.get()), SDL_DestroyRenderer);
    Canvas canvas(renderer.get());
    const double frame = each([&] {
        host.stage.draw(canvas);
        // SDL may queue the drawing commands. Flushing them here makes their execution part of the
        // measured time.
        SDL_RenderFlush(renderer.get());
    });
    printRow("  draw a frame, without a GPU", milliseconds(frame));
    if (!host.errors.empty()) throw std::runtime_error(host.errors[0]);
    return frame;
}
