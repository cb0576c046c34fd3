#pragma once

#include "value/value.h"

#include <functional>
#include <string>
#include <vector>

class Host;
class Screen;

// How a player gets to a screen. Pictures and tests take the same way. A screen needs no entry here if an NPC
// of the sample world offers it, or if the router opens it without values. All others have an entry beside
// the sample data of their area:
//
//     const Way halo{"TargetGuangHuanTip", {way::to("TargetRolePanel"), way::tap("Button_GuangHuan")}};
//     const PagesOf forge{"ForgeButtonPanel", "StrengthenPanel GemstonePanel"};
using Step = std::function<void(Host&)>; // any code; the sample server answers before the next step

struct Way {
    Way(const char* screens, std::vector<Step> steps); // file names, separated by spaces
};

// Pages behind the tabs of a TabScreen. The steps in `before` create the situation in which it lists them.
struct PagesOf {
    PagesOf(const char* hub, const char* pages, std::vector<Step> before = {});
};

namespace way {
Step to(std::string screen); // takes the way to that screen
Step open(std::string screen, Value value2 = 0, Value value3 = 0, Value value4 = 0, Value value5 = 0);
Step tap(std::string widget); // by its name or caption; taps the first one that a touch can reach
Step npc(int npc);
Step menu(int tag);          // a window of the window menu
Step use(std::int64_t item); // gives the role the item, which then uses it in the bag
Step wait(double seconds);
// For a screen that nothing opens: builds it with these values, in the screen `over` or as a window.
Step sample(std::string screen, std::vector<Value> values = {}, std::string over = "");
} // namespace way

// Takes the way to a screen. Throws if a step fails or if the screen is not open at the end.
Screen& reach(Host& host, const std::string& screen);
// For use in a step: throws if the screen is not open.
Screen& requireOpen(Host& host, const std::string& screen);

// Whether a text, picture or button of the screen is visible. A cover alone is not enough.
bool isDrawn(Screen& screen);
std::vector<std::string> screensLike(const std::string& pattern); // a regular expression; "" for all
