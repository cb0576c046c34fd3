#pragma once

#include "core/tables.h"
#include "logic/runtime/screen.h"
#include "screens/magic_gear/gear_view.h"

// Gear that rises by levels and stars, with a look for each level, and whose requests are answered by the
// notices of its properties alone. The layouts include "GearScreen".
class GearScreen : public Screen {
protected:
    struct Gear {
        const GameTable& steps;        // by level and star
        int level, star, look, hidden; // properties
        int unset;                     // what the star and the look read as until the server has told them
        int help;
        int lockedItems = 0; // with a level added: the item whose tip a locked look offers
    };

    GearScreen(const OpenArgs& open, const Gear& gear);

    int level() const;
    int star() const;
    Value step() const { return gear.steps[level()][star()]; }
    Value nextStep() const; // nothing at the top

    void refresh();                                       // all that follows from level and star
    void followProperties(std::optional<int> bonus = {}); // a further one, on which the attributes depend

    virtual void showAttributes() = 0;
    virtual void dress(AnimElement& figure, int level) = 0;
    virtual void wear(int level) = 0;
    virtual void pose(Image&, const std::string& /*model*/) {} // places the still picture

private:
    int topLevel() const { return static_cast<int>(gear.steps["maxlv"].num()); }
    int inUse() const;
    std::string nameOf(int level) const { return gear.steps[level][1]["name"].text(); }

    void showHidden();
    void showPicture(int level);
    void preview(int level); // on the figure too, when it shows
    void showFigure(bool on);
    void showLooks(bool on);
    void listLooks();
    void tapLook(int level);

    const Gear gear;
    GearView view;
    int shownLevel = -1;
    int tappedLook = 0; // since the looks were opened
};
