#pragma once

#include "value/value.h"

#include <functional>
#include <string>
#include <vector>

class Host;
class Screen;

// How a player comes to a screen. Pictures and tests go that way. A screen needs no line when an NPC of the
// sample world offers it, or else when the router opens it without values. The others get one beside the
// sample data of their area:
//
//     const Way halo{"TargetGuangHuanTip", {way::to("TargetRolePanel"), way::tap("Button_halo")}};
//     const PagesOf forge{"ForgeButtonPanel", "EnhancePanel GemPanel"};
using Step = std::function<void(Host&)>; // any code will do; the sample server answers before the next one

struct Way {
    Way(const char* screens, std::vector<Step> steps); // file names, with spaces between them
};

// Pages behind the tabs of a TabScreen. The steps make the situation in which it lists them.
struct PagesOf {
    PagesOf(const char* hub, const char* pages, std::vector<Step> before = {});
};

namespace way {
Step to(std::string screen); // by that one's own way
Step open(std::string screen, Value value2 = 0, Value value3 = 0, Value value4 = 0, Value value5 = 0);
Step tap(std::string widget); // by its name or its caption: the first that a finger can reach
Step npc(int npc);
Step menu(int tag);          // a window of the window menu
Step use(std::int64_t item); // the role gets one, and uses it in the bag
Step wait(double seconds);
// Where nothing opens a screen: built from these values, in the screen `over` or else where windows stand.
Step sample(std::string screen, std::vector<Value> values = {}, std::string over = "");
} // namespace way

// Goes the way. Throws when a step cannot be taken, or when the screen is not open at its end.
Screen& reach(Host& host, const std::string& screen);
Screen& standing(Host& host, const std::string& screen); // for a step: throws when it is not open

bool isDrawn(Screen& screen); // a text, picture or button of it can be seen; a cover alone is not enough
std::vector<std::string> screensLike(const std::string& pattern); // a regular expression; "" for all
