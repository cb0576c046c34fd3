#pragma once

#include "logic/companions/war_soul.h"
#include "logic/runtime/screen.h"
#include "screens/parts/needs.h"
#include "screens/parts/pictures.h"
#include "screens/parts/usable.h"

// The windows of the companion hero and their pages.
//
// "HeroMainPanel" and "ZhanhunMainPanel" raise the same record. They read two requests in different ways, and
// the server answers each: `jingmai_upgrade_onekey` costs true qi and coins on the meridians and experience
// in the training; `hero_clear` washes attributes or a talent. Each red point keeps its own rule, also where
// its page counts otherwise.
class CompanionPage : public Screen {
protected:
    using Screen::Screen;

    bool hasHero(); // takes the record anew, for the core may have replaced it; the log tells of none
    std::int64_t heroValue(int property) const { return hero->exdata[property]; }

    void setPicture(std::string_view image, const std::string& file); // one of the loose pictures
    void offerHelp(std::string_view button, int row);                 // of gddescription
    // The widget "Label_left3" is `nth<Label>("Label_left", 3)`.
    template <class T> T& nth(const std::string& name, std::int64_t number) {
        return find<T>(name + std::to_string(number));
    }

    UserHeroPtr hero = companion();
};

// A page of the war soul's window, which the router also opens by itself.
class WarSoulPage : public CompanionPage {
protected:
    explicit WarSoulPage(const OpenArgs& open);

    void closeWindow();
    void showModel(); // of its stage, in place of the last; one outside 1 to 11 has none
    void showStageName();
    void showStarPoints();
    void showJointSkill();
    void showCombatPower();
};

std::string skillPicture(std::int64_t skill); // "" for a skill that says it has none

bool isBagNotice(const Event& event); // a count has changed, or an item has gone
