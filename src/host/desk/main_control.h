#pragma once

#include <functional>

class Host;

// One of the core's own controls on the main screen, such as the chat box, from a file of its own. It adds
// its widgets to `host.interface`, anew on every map.
struct MainControl {
    explicit MainControl(std::function<void(Host&)> build);
};

void addMainControls(Host& host);
