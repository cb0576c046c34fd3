#include "host/desk/window.h"

#include "engine/draw.h"
#include "engine/stage.h"

#include <SDL.h>

#include <chrono>
#include <cstdlib>
#include <thread>

namespace {

constexpr std::chrono::microseconds shortestFrame{16667}; // 60 a second

template <class T> using Owned = std::unique_ptr<T, void (*)(T*)>;

bool startDisplay() {
    // By default, SDL also starts without a display and then shows nothing.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, std::getenv("WAYLAND_DISPLAY") ? "x11,wayland" : "x11");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    return SDL_Init(SDL_INIT_VIDEO) == 0;
}

// Sends the drag to the view only, because a touch that begins on a button could buy something.
bool drag(ScrollView& view, Point from, Point to) {
    if (!view.takesDrag({TouchPhase::Moved, from, to})) return false;
    Stage& stage = Stage::current();
    stage.guarded([&] {
        stage.attempt([&] {
            for (const TouchPhase phase : {TouchPhase::Moved, TouchPhase::Ended})
                view.touch({phase, from, to});
        });
    });
    return true;
}

Point mousePlace() {
    int x = 0, y = 0;
    SDL_GetMouseState(&x, &y);
    return {static_cast<float>(x), static_cast<float>(y)};
}

// SDL also reports touches as mouse events.
void handOver(const SDL_Event& event, const Canvas& canvas) {
    Stage& stage = Stage::current();
    const auto touch = [&](TouchPhase phase, int x, int y) {
        stage.touch(phase, canvas.fromWindow({static_cast<float>(x), static_cast<float>(y)}));
    };
    const SDL_MouseButtonEvent& button = event.button;
    if (event.type == SDL_MOUSEBUTTONDOWN && button.button == SDL_BUTTON_LEFT)
        touch(TouchPhase::Began, button.x, button.y);
    else if (event.type == SDL_MOUSEBUTTONUP && button.button == SDL_BUTTON_LEFT)
        touch(TouchPhase::Ended, button.x, button.y);
    else if (event.type == SDL_MOUSEMOTION && (event.motion.state & SDL_BUTTON_LMASK))
        touch(TouchPhase::Moved, event.motion.x, event.motion.y);
    else if (event.type == SDL_MOUSEWHEEL)
        turnWheel(canvas.fromWindow(mousePlace()), event.wheel.y);
    else if (event.type == SDL_TEXTINPUT)
        stage.type(event.text.text);
    else if (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_BACKSPACE)
        stage.erase();
}

// Starts text input beside a field, or stops it. On phones, this opens and closes the keyboard.
void takeText(const TextField* field, const Canvas& canvas) {
    if (!field) return SDL_StopTextInput();
    const Point topLeft = canvas.toWindow(field->toWorld({0, field->size().h})),
                bottomRight = canvas.toWindow(field->toWorld({field->size().w, 0}));
    const SDL_Rect place{static_cast<int>(topLeft.x), static_cast<int>(topLeft.y),
                         static_cast<int>(bottomRight.x - topLeft.x),
                         static_cast<int>(bottomRight.y - topLeft.y)};
    SDL_SetTextInputRect(&place);
    SDL_StartTextInput();
}

void play(SDL_Renderer* renderer, const std::function<bool(double seconds)>& step) {
    Canvas canvas(renderer);
    Stage::current().onFocus([&](const TextField* field) { takeText(field, canvas); });
    SDL_StopTextInput(); // on a desktop, text input is on from the start
    const double ticks = static_cast<double>(SDL_GetPerformanceFrequency());
    for (Uint64 last = SDL_GetPerformanceCounter();;) {
        const auto begun = std::chrono::steady_clock::now();
        for (SDL_Event event; SDL_PollEvent(&event);) {
            if (event.type == SDL_QUIT) return;
            handOver(event, canvas);
        }
        const Uint64 now = SDL_GetPerformanceCounter();
        if (!step((now - last) / ticks)) return;
        last = now;
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
        Stage::current().draw(canvas);
        SDL_RenderPresent(renderer); // waits for the display, if vsync works
        std::this_thread::sleep_until(begun + shortestFrame);
    }
}

} // namespace

bool runWindow(const std::function<bool(double seconds)>& step) {
    const bool hasDisplay = startDisplay();
    const Owned<SDL_Window> window(
        hasDisplay ? SDL_CreateWindow("vorlen", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                      static_cast<int>(canvasSize.w), static_cast<int>(canvasSize.h),
                                      SDL_WINDOW_RESIZABLE)
                   : nullptr,
        SDL_DestroyWindow);
    const Owned<SDL_Renderer> renderer(
        window ? SDL_CreateRenderer(window.get(), -1, SDL_RENDERER_PRESENTVSYNC) : nullptr,
        SDL_DestroyRenderer);
    if (renderer) play(renderer.get(), step);
    return renderer != nullptr;
}

void turnWheel(Point at, int notches) {
    // Relative to the size of the view. A drag past a third of its width turns a page.
    const float part = 0.4f * static_cast<float>(notches);
    if (Stage::current().touched()) return; // the player is dragging something already
    for (const bool isDown : {true, false})
        for (Node* node = Stage::current().widgetAt(at); node; node = node->parent()) {
            auto* view = dynamic_cast<ScrollView*>(node);
            if (!view) continue;
            const Size by{part * view->size().w, part * view->size().h};
            if (drag(*view, at, isDown ? at - Point{0, by.h} : at + Point{by.w, 0})) return;
        }
}
