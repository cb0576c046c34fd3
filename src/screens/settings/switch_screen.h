#pragma once

#include "logic/runtime/screen.h"

#include <deque>

// An on/off setting, and the check box that shows it. A value above 0 means on.
struct SwitchRow {
    enum Kept { ForRole, OnDevice, OnServer };
    enum Turn {
        Flips,     // sets the opposite of the stored value; a value below 0 stays
        TakesState // takes the state of the box
    };

    Key key; // of a saved setting, or the player property that the server keeps
    std::string box;
    std::vector<std::string> labels{}; // a tap on one of them flips the row
    Kept kept = ForRole;
    Turn turn = Flips;
    bool writesFile = true;           // with every change; otherwise only when the screen closes
    int skillType = 0;                // without this skill the box stays clear
    std::function<bool()> decides{};  // returns the new state, if the core decides it
    std::function<void()> followed{}; // called once the new value is stored
};

// A screen of settings. It writes their file when it closes.
class SwitchScreen : public Screen {
public:
    void onAnswer(int function, int result) override;
    void onNoAnswer(const Message& request) override;

protected:
    using Screen::Screen;

    CheckBox& addSwitch(SwitchRow row);

    // The role's settings. Storing a value also updates the boxes of its key.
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
    void showServerSettings();
    void flip(const Shown& shown);
    void change(const Shown& shown, bool on);

    static std::int64_t playerId();
    const std::int64_t role = playerId();
    std::deque<Shown> rows;
};
