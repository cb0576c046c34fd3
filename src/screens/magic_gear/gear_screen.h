#pragma once

#include "core/tables.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/magic_gear/gear_view.h"

// A screen for gear with levels and stars, and a look for each level. The layouts include "GearScreen".
class GearScreen : public Screen {
public:
    void onEvent(const Event& event) override;

protected:
    struct Gear {
        const GameTable& steps;        // by level and star
        int level, star, look, hidden; // properties
        int unset;                     // value of the star and the look until the server has sent them
        int help;
        int lockedItems = 0; // plus the level: the item whose tip a locked look offers
    };

    GearScreen(const OpenArgs& open, const Gear& gear);

    // For an upgrade: the new value of this property may be the only answer.
    static Outcomes answerOrChange(int property);

    int level() const;
    int star() const;
    Value step() const { return gear.steps[level()][star()]; }
    Value nextStep() const; // nothing at the top

    void refresh(); // redraws all that depends on level and star
    // `bonus` is a further property that affects the attributes.
    void followProperties(std::optional<int> bonus = {});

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
    void preview(int level); // also on the figure, if it is shown
    void showFigure(bool on);
    void showLooks(bool on);
    void listLooks();
    void tapLook(int level);

    const Gear gear;
    GearView view;
    int shownLevel = -1;
    int tappedLook = 0; // the last one since the looks were opened, or 0
};
