// client [SCREEN]: shows a screen of the layer in a window.
#include "core/settings.h"
#include "engine/draw.h"
#include "engine/stage.h"
#include "logic/runtime/event.h"
#include "logic/runtime/startup.h"

#include <SDL.h>

#include <iostream>

namespace {

constexpr char font[] = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc"; // any font with Chinese characters

// The pictures and the font are set first, so that they are known to whatever the startup creates.
void startLayer() {
    setPictureFolder(Settings::gameFolder());
    setFontFile(font);
    main_initganconfig();
    main_initialize();
}

// SDL reports touches as mouse events, too, so these are enough.
void handOver(const SDL_Event& event, Stage& stage, const Canvas& canvas) {
    // The window can be resized, so its pixels are converted to the canvas coordinates that the
    // stage works with.
    const auto touch = [&](TouchPhase phase, int x, int y) {
        stage.touch(phase, canvas.fromWindow({static_cast<float>(x), static_cast<float>(y)}));
    };
    if (event.type == SDL_MOUSEBUTTONDOWN) touch(TouchPhase::Began, event.button.x, event.button.y);
    if (event.type == SDL_MOUSEMOTION) touch(TouchPhase::Moved, event.motion.x, event.motion.y);
    if (event.type == SDL_MOUSEBUTTONUP) touch(TouchPhase::Ended, event.button.x, event.button.y);
    if (event.type == SDL_TEXTINPUT) stage.type(event.text.text);
    // SDL reports Backspace as a key and not as text input, so it needs a case of its own.
    if (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_BACKSPACE) stage.erase();
}

void play(Stage& stage, SDL_Renderer* renderer) {
    Canvas canvas(renderer);
    // Text input runs only while a field has the focus; a null field means that the focus is gone.
    stage.onFocus([](const TextField* field) { field ? SDL_StartTextInput() : SDL_StopTextInput(); });
    for (Uint64 last = SDL_GetTicks64();;) {
        // Empties the queue before the frame, so that the frame already sees all input that has
        // arrived.
        for (SDL_Event event; SDL_PollEvent(&event);) {
            if (event.type == SDL_QUIT) return;
            handOver(event, stage, canvas);
        }
        const Uint64 now = SDL_GetTicks64();
        // The stage counts in seconds: 16 ms are passed as 0.016.
        stage.frame(static_cast<double>(now - last) / 1000);
        last = now;
        SDL_RenderClear(renderer);
        stage.draw(canvas);
        SDL_RenderPresent(renderer);
    }
}

} // namespace

int main(int count, char* arguments[]) {
    SDL_Init(SDL_INIT_VIDEO);
    SDL_Window* window = SDL_CreateWindow("client", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                          static_cast<int>(canvasSize.w), static_cast<int>(canvasSize.h),
                                          SDL_WINDOW_RESIZABLE);
    // With vertical sync, presenting a frame waits for the display, which paces the loop without a
    // sleep. A missing window leaves the renderer null, so one test covers both failures.
    SDL_Renderer* renderer = window ? SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC) : nullptr;
    if (!renderer) {
        std::cerr << SDL_GetError() << "\n";
        return 1;
    }
    // Has to exist before the layer starts, because the dispatcher in example/core.cpp adds opened
    // screens to Stage::current().
    Stage stage;
    startLayer();
    openScreen(count > 1 ? arguments[1] : "RenamePanel");
    if (stage.root().children().empty()) return 1; // the log says why
    play(stage, renderer);
}
