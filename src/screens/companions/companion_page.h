#pragma once

#include "logic/companions/war_soul.h"
#include "logic/runtime/screen.h"
#include "screens/parts/needs.h"
#include "screens/parts/pictures.h"
#include "screens/parts/usable.h"

// The windows of the companion hero and their pages.
//
// "HeroMainPanel" and "ZhanhunMainPanel" raise the same companion record, but two requests mean different
// things in them: `jingmai_upgrade_onekey` costs true qi and coins on the meridian page and experience on the
// training page, and `hero_clear` washes attributes or a talent. On purpose, each red point has its own rule,
// even where its page counts differently.
class CompanionPage : public Screen {
protected:
    using Screen::Screen;

    // Reads the record again, because the core may have replaced it. Logs an error if there is none.
    bool hasHero();
    std::int64_t heroValue(int property) const { return companion()->exdata[property]; }

    void setPicture(std::string_view image, const std::string& file); // `file` is a loose picture
    void offerHelp(std::string_view button, int row);                 // a row of gddescription
    // The widget "Label_left3" is `nth<Label>("Label_left", 3)`.
    template <class T> T& nth(const std::string& name, std::int64_t number) {
        return find<T>(name + std::to_string(number));
    }

    UserHeroPtr hero = companion();
};

// A page of the war soul's window. The router can also open it on its own.
class WarSoulPage : public CompanionPage {
protected:
    explicit WarSoulPage(const OpenArgs& open);

    void closeWindow();
    void showModel(); // the model of the current stage; only stages 1 to 11 have one
    void showStageName();
    void showStarPoints();
    void showJointSkill();
    void followCombatPower();
};

std::string skillPicture(std::int64_t skill); // "" if the skill's icon is "0"
