#include "host/desk/main_control.h"

#include <vector>

namespace {

std::vector<std::function<void(Host&)>>& controls() {
    static std::vector<std::function<void(Host&)>> all;
    return all;
}

} // namespace

MainControl::MainControl(std::function<void(Host&)> build) { controls().push_back(std::move(build)); }

void addMainControls(Host& host) {
    for (const auto& build : controls()) build(host);
}
