#pragma once

#include "logic/runtime/screen.h"

#include <deque>

// An on/off setting, and the check box that shows it. Above 0 is on.
struct SwitchRow {
    enum Kept { ForRole, OnDevice, OnServer };
    enum Turn {
        Flips,     // to the opposite of what is kept; a value below 0 stays
        TakesState // of the box
    };

    Key key; // of a saved setting, or the player's property that the server keeps
    std::string box;
    std::vector<std::string> labels{}; // a tap on one of them flips the row
    Kept kept = ForRole;
    Turn turn = Flips;
    bool writesFile = true;           // with every change; else only as the screen leaves
    int skillType = 0;                // without this skill the box stays clear
    std::function<bool()> decides{};  // the new state, where that is the core's to say
    std::function<void()> followed{}; // by this, once the new value is kept
};

// A screen of settings. It writes their file as it leaves.
class SwitchScreen : public Screen {
public:
    void onAnswer(int function, int result) override;

protected:
    using Screen::Screen;

    CheckBox& addSwitch(SwitchRow row);

    // The role's settings. The box of a row follows what is stored under its key.
    std::int64_t stored(const Key& key) const;
    bool isOn(const Key& key) const { return stored(key) > 0; }
    void store(const Key& key, std::int64_t value);

    void onClosed() override;

private:
    struct Shown {
        SwitchRow row;
        CheckBox& box;
    };
    std::int64_t valueOf(const SwitchRow& row) const;
    void flip(const Shown& shown);
    void change(const Shown& shown, bool on);

    static std::int64_t playerId();
    const std::int64_t role = playerId();
    std::deque<Shown> rows;
};
