#pragma once

#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"

// A menu of actions on one player. Each menu is a row of data: `const ScreensOf<PlayerMenu> menus{kinds};` A
// button acts and closes the menu. Until a player is set, the buttons do nothing.
class PlayerMenu : public Screen {
public:
    struct Target {
        std::int64_t pid = 0;
        std::string name;
    };
    struct Action {
        const char* button;
        void (*act)(const Target&);
    };
    struct Kind {
        ScreenInfo screen;
        std::vector<Action> actions;
        bool isCover = false;   // the core's cover blocks touches on what is behind the menu
        bool staysOpen = false; // after an action
    };

    // An action that sends a request with only the player's id.
    template <std::uint32_t request> static void sendAbout(const Target& player) {
        sendOnce(Message(request).int64(player.pid));
    }

    PlayerMenu(const OpenArgs& open, const Kind& kind);

    // Also shows the name in "Label_Player", if the layout has one.
    void setTipsType(std::int64_t pid, std::string name);
    void setSelectPid(std::int64_t pid) { target.pid = pid; }

private:
    Target target;
};

PlayerMenu* showPlayerMenu(Node& opener, const std::string& file, std::int64_t pid, std::string name = "");
