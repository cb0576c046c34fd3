#pragma once

#include "engine/geometry.h"

#include <functional>

class Host;

// Registers one of the core's own controls on the main screen, such as the chat box. `build` adds its widgets
// to `host.interface` and runs again on every map.
struct MainControl {
    explicit MainControl(std::function<void(Host&)> build);
};

// Adds a button that opens this screen.
void addOpener(Host& host, const char* word, Point at, const char* screen);

void addMainControls(Host& host);
