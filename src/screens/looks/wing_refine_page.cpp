// The three tracks on which the player's wings are refined.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "screens/looks/own_wings.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/still_model.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using HeroData::getProp;

// All that differs between the tracks is held here, so the panel has no code for a single track.
// cap names the column of gdWingRefineMaxLimit with the highest level allowed, and opensAt is the
// wing level from which the track can be chosen.
struct Track {
    int property;
    const GameTable& steps;
    const char *cap, *caption;
    int effect, opensAt;
    std::vector<int> thresholds; // levels above which the tile's cover shrinks by one step
};

// The order matters: a track's index is part of its tile's widget name, Image_track0 to
// Image_track2, and is also the number sent in the refine request.
const Track tracks[] = {
    {.property = attr_zhuhun_lvl,
     .steps = gdWingRefineZhuhun,
     .cap = "zhuhunMaxLvl",
     .caption = "注 魂",
     .effect = Effect::wingInfusion,
     .opensAt = 0,
     .thresholds = {0, 15, 30, 45, 60, 80, 100, 125, 150}},
    {.property = attr_juhun_lvl,
     .steps = gdWingRefineJuhun,
     .cap = "juhunMaxLvl",
     .caption = "聚 魂",
     .effect = Effect::ballGlow,
     .opensAt = 7,
     .thresholds = {0, 15, 30, 45, 60, 80, 100}},
    {.property = attr_ninghun_lvl,
     .steps = gdWingRefineNinghun,
     .cap = "ninghunMaxLvl",
     .caption = "凝 魂",
     .effect = Effect::gearGlow,
     .opensAt = 9,
     .thresholds = {0, 10, 20, 35, 50}},
};

// The page draws from the player's properties and the tables and keeps only the chosen track
// itself. Changes arrive through the two follow() calls, one for the wing level and one for the
// material and the three track levels.
class WingCuilianPanel final : public Screen {
public:
    explicit WingCuilianPanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_help"), *this, 107);
        refine.onTap([this] { sendOnce(FuncProp::wing_refine_request, chosen); });
        for (int number = 0; number < std::ssize(tracks); ++number)
            if (Node* effect = addEffect(find<Widget>("Panel_effect", &tile(number)), tracks[number].effect))
                effect->setScale(0.65f);
        choose(0);
        showWings();
        follow(*this, OwnWings::level, [this] {
            showWings();
            refresh();
        });
        follow(
            *this,
            [this] {
                // heldMaterial() depends on the chosen track and its next step, so this value can
                // also change when another track is chosen or the next step needs a different
                // item.
                return std::tuple(heldMaterial(), getProp(attr_zhuhun_lvl), getProp(attr_juhun_lvl),
                                  getProp(attr_ninghun_lvl));
            },
            [this] { refresh(); });
    }

    // Only plays the effect and the sound of a success. The numbers are redrawn by the follow()
    // calls in the constructor once the properties have changed.
    void onAnswer(int function, int result) override {
        if (function != FuncProp::wing_refine_request || result != Error::Success) return;
        if (Node* burst = addEffect(layout(), Effect::wingRefined, true)) burst->setPosition({440, 360});
        AudioFunc::playSound(SoundEffect::shengjie);
    }

private:
    Widget& tile(int number) { return find<Widget>(format("Image_track%d", number)); }
    // The limit at the present wing level, which rises as the wings advance. isAtTop() instead
    // uses the limit at the highest wing level.
    static int capOf(const Track& track) { return gdWingRefineMaxLimit[OwnWings::level()][track.cap].num(); }

    void showTile(int number) {
        const Track& track = tracks[number];
        const bool isOpen = OwnWings::level() >= track.opensAt;
        // A track that is still closed gets an empty callback, so its tile cannot be chosen.
        // Setting it on each redraw opens the tile as soon as the wings reach the level.
        tile(number).onTap(isOpen ? Callback([this, number] { choose(number); }) : Callback());
        // The first track is open from level 0 and has no such picture, so its number is left out.
        if (number > 0) find<Widget>(format("Image_LvOpen%d", number)).setVisible(!isOpen);
        const int level = getProp(track.property);
        // Kept as a double so that the division below is not cut to a whole number. For the first
        // track at level 20 the thresholds 0 and 15 are passed, 2 of 8 steps, and the cover stands
        // at 75 percent; at level 150 it is 0.
        const double passed = std::ranges::count_if(track.thresholds, [level](int at) { return at < level; });
        find<Label>("Label_level", &tile(number)).setText(format("%d/%d", level, capOf(track)));
        find<Widget>("Image_unlit", &tile(number)).setVisible(level <= 0);
        find<Widget>("Panel_effect", &tile(number)).setVisible(level > 0);
        find<ProgressBar>("ProgressBar_cover", &tile(number))
            .setPercent(level > 0 ? 100 * (1 - passed / (track.thresholds.size() - 1)) : 0);
    }

    void showWings() {
        const int wings = OwnWings::level();
        find<Widget>("Panel_wings").setVisible(wings > 0);
        if (wings <= 0) return;
        find<Image>("Image_name").setPicture(OwnWings::namePicture(wings));
        OwnWings::showStage(find<DigitLabel>("AtlasLabel_14"), find<DigitLabel>("AtlasLabel_14_sub"), wings);
        auto& picture = find<Image>("Image_wing");
        picture.stopActions(); // they would keep it at the height of the last wings
        // Wings of levels 9 and 5 have heights of their own; the others share one. The height must
        // be set before floatUpAndDown() starts, as that moves the picture.
        picture.setY(wings == 9 ? 347 : wings == 5 ? 387 : 317);
        showStill(picture, "wings", OwnWings::modelAt(wings));
        floatUpAndDown(picture);
    }

    void choose(int number) {
        chosen = number;
        selection.select(tile(number));
        refresh();
    }

    // Tells whether the track is finished for good, not merely held back by the present wing
    // level.
    static bool isAtTop(const Track& track) {
        return getProp(track.property) >= gdWingRefineMaxLimit[g_WingsMaxOpenLv][track.cap].num();
    }

    Value nextStep() const { // the last one if there is no next one
        const Track& track = tracks[chosen];
        // The negated test counts as 1 or 0: at level 12 of an unfinished track this is row 13,
        // and at the top it is the row of the level itself.
        return track.steps[getProp(track.property) + !isAtTop(track)];
    }

    int heldMaterial() const { return CommonFunc::getItemCount(nextStep()["itemid"].num()); }

    void refresh() {
        const Track& track = tracks[chosen];
        const int level = getProp(track.property);
        const bool isTop = isAtTop(track);
        const Value next = nextStep();
        for (int number = 0; number < std::ssize(tracks); ++number) showTile(number);
        // At level 0 the next step's lines are taken and their values set to 0, so that both
        // columns list the same attributes.
        auto now = linesOf(level > 0 ? track.steps[level] : next);
        if (level <= 0)
            for (AttributeLine& line : now) line.value = "0";
        showColumn("Panel_now", now);
        showColumn("Panel_next", isTop ? atMax(linesOf(next)) : linesOf(next));
        find<Widget>("Image_max").setVisible(isTop && level > 0);

        const int held = heldMaterial();
        showItem(find<Widget>("Image__ClIcon"), {next["itemid"].num(), 1}, {.tip = TipsType::TAG_Tips});
        showNeed(count, held, next["itemcnt"].num());
        count.setVisible(!isTop);
        // The present limit is checked besides the top: a track that has reached capOf() has to
        // wait until the wings advance, even if there is enough material.
        const bool can = !isTop && level < capOf(track) && held >= next["itemcnt"].num();
        setUsable(refine, can);
        if (glow) glow->setVisible(can);
        find<Label>("Label_8").setText(track.caption);
    }

    static std::vector<AttributeLine> linesOf(const Value& step) {
        std::vector<AttributeLine> lines;
        for (const Value& entry : step["attrs"].list()) {
            // A step lists the attributes of several jobs together; only those of the player's own
            // job are shown.
            if (entry["job"].num() != HeroData::getJob()) continue;
            const RangeIf range = entry["min"] ? RangeIf::Always : RangeIf::NoData;
            lines.push_back(attributeLine(entry, {.shortNames = true, .asStored = true, .range = range}));
            // A range with equal ends is shown as one number: 50 to 50 becomes 50. The first test
            // keeps entries without a minimum out of this.
            if (entry["min"] && entry["min"] == entry["max"]) lines.back().value = entry["min"].text();
        }
        return lines;
    }

    void showColumn(const char* name, const std::vector<AttributeLine>& lines) {
        showAttributes(find<Widget>(name), {.name = "Label_Type%d", .value = "Label_Value%d", .colon = ":"},
                       lines);
    }

    Button& refine = find<Button>("Button_hunF");
    Label& count = find<Label>("Label_CL");
    // May be null, hence the test in refresh(). It is built from refine, so it has to stay
    // declared after that member.
    Node* const glow = addButtonGlow(refine);
    RowSelection selection;
    int chosen = 0;
};

const ScreenOf<WingCuilianPanel> registered{"WingCuilianPanel"};

} // namespace
