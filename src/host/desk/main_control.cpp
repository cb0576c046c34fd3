/*
 * Collects the build functions of MainControl objects and runs them in order of registration each
 * time addMainControls is called.
 */
#include "host/desk/main_control.h"

#include "host/host.h"

#include <vector>

namespace {

std::vector<std::function<void(Host&)>>& controls() {
    static std::vector<std::function<void(Host&)>> all;
    return all;
}

} // namespace

MainControl::MainControl(std::function<void(Host&)> build) { controls().push_back(std::move(build)); }

void addOpener(Host& host, const char* word, Point at, const char* screen) {
    auto& button = host.interface.add<Button>("", word);
    button.setName(std::string("open_") + screen);
    button.setTitleSize(16);
    button.setSize({92, 34});
    button.setPosition(at);
    // The lambda keeps the pointer and not a copy of the text, so `screen` must outlive the
    // button, as a string literal does.
    button.onTap([screen] { openScreen(screen); });
}

void addMainControls(Host& host) {
    for (const auto& build : controls()) build(host);
}
