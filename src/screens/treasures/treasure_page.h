#pragma once

#include "logic/role/attribute_lines.h"
#include "logic/role/treasures.h"
#include "logic/runtime/screen.h"
#include "screens/parts/stars.h"
#include "screens/parts/ways_to_get.h"

struct TreasureProfile {
    ScreenInfo screen;
    const char* ending; // ending of the names of its outer widgets
    const RankedTreasure& treasure;
    bool (*canUpgrade)() = nullptr; // any condition besides the essence
    const char* essence;
    int shortageToast = 0; // code of the toast when the essence doesn't suffice
    int help;              // a row of gddescription
    void (*showLook)(Widget& showcase, std::int64_t rank);
    std::vector<WayToGet> (*ways)(Screen& page) = nullptr;
    int tipKind = 0; // the treasure's number in ItemTips

    AttributeStyle style = {};
    const char* colon = ":";
    std::size_t lines = 4;
    const char* valueAtTop = nullptr; // shown instead of a bright "MAX"

    StarPictures stars = {};
    std::int64_t starlessLevel = 150;
    std::vector<int> celebrated = {FuncProp::treasure_upgrade}; // functions whose success is celebrated
    bool celebratesOnlyWithStar = false;                        // no celebration without a star
    bool hasEffects = true;                                     // shows glows, and flashes on its stars
    bool activatesHere = false;                                 // otherwise the guide gives it to the player
    bool listsRanks = true;
};

// Shows a treasure's rank and stars, its essence, its attributes now and next, and the button that raises it.
class TreasurePage : public Screen {
public:
    TreasurePage(const OpenArgs& open, const TreasureProfile& profile);

    void onAnswer(int function, int result) override;

protected:
    template <class T = Widget> T& own(const std::string& name) { return find<T>(name + profile.ending); }
    Value row() const { return profile.treasure.levels[level]; }
    bool isAtTop() const { return !profile.treasure.levels[level + 1]; }

    virtual void redraw();
    virtual void showRank(std::int64_t rank);
    virtual void showAttributeLines();
    virtual void fillRankCell(Widget& cell, const Value& last, int position); // `last`: the rank's tenth star
    virtual void showShortage() { uiNotify("", "", profile.shortageToast); }

    std::vector<AttributeLine> linesAt(std::int64_t ofLevel) const;
    void showColumns(std::vector<AttributeLine> now, std::vector<AttributeLine> next, int firstLabel = 1);

    const TreasureProfile& profile;
    std::int64_t level = 0, needed = 0;

private:
    void onOpened() override { redraw(); }
    std::int64_t essence() const;
    void showState();
    void showEssence();
    void lightStars();
    void flash(std::int64_t star);
    void fillPreview();
    void raise();
    void celebrate();

    std::int64_t lastStar; // changes by single steps only, and each new star flashes once
    std::vector<Node*> glows;
};

// The look of a rank, for the treasures' pages and the tip of a rank.
Image& showRankPicture(Widget& showcase, const std::string& folder, const std::string& name,
                       std::int64_t rank);
int kilinEffect(std::int64_t rank);
