#pragma once

#include "engine/geometry.h"

#include <functional>

class Host;

// One of the core's own controls on the main screen, such as the chat box, from a file of its own. It adds
// its widgets to `host.interface`, anew on every map.
struct MainControl {
    explicit MainControl(std::function<void(Host&)> build);
};

void addOpener(Host& host, const char* word, Point at, const char* screen); // a button, named as its screen

void addMainControls(Host& host);
