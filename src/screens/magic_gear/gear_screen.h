#pragma once

#include "core/tables.h"
#include "logic/runtime/screen.h"
#include "screens/parts/appearance_list.h"
#include "screens/parts/model_preview.h"

// Gear that rises by levels and stars, with a look for each level: at the left its still or moving preview,
// at the right its attributes or its looks. The layouts include "GearScreen".
class GearScreen : public Screen {
protected:
    struct Gear {
        const GameTable& steps;        // by level and star
        const char* topLevel;          // its key in them
        int level, star, look, hidden; // properties
        int unset;                     // what the star and the look read as until the server has told them
        const char* folder;            // of its still pictures
        int help, lockedItems;
    };

    GearScreen(const OpenArgs& open, const Gear& gear);

    virtual int level() const;
    int star() const;
    Value step() const { return gear.steps[level()][star()]; }
    virtual Value nextStep() const; // nothing at the top
    bool showsLooks() const { return looksPane.isEnabled(); }
    bool showsFigure() const { return bool(figure); }

    void refresh();          // all that follows from level and star
    void followProperties(); // for gear whose requests are answered by their notices alone
    void preview(int level); // on the figure too, when it shows
    void showHidden(bool hidden);
    void showFigure(bool on);

    virtual void showAttributes() = 0;
    virtual void dress(AnimElementPanel& on, int level) = 0;
    virtual void wear(int level) = 0;
    virtual int inUse() const;
    virtual int untapped() const { return inUse(); } // what the looks preview until one is tapped
    virtual void lookTapped(int level);
    virtual void hide(bool hidden);
    virtual void showPicture(int level);
    virtual void showPane(bool looks);
    virtual std::string nameOf(int level) const { return gear.steps[level][1]["name"].text(); }

    const Gear gear;
    Image& picture = find<Image>("Image_Equip_Icon");
    AppearanceList list{find<TableView>("TableView_looks")};
    int tappedLevel = 0;

private:
    void showPair(const char* first, const char* second, bool offersFirst);

    Widget& looksPane = find<Widget>("Panel_looks");
    NodeRef<AnimElementPanel> figure;
    int shownLevel = -1, shownStar = -1;
};
