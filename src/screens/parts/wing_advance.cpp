/*
 * Puts the current wings and the next ones into two holders of a layout, and plays an advance when
 * the current wings change. showWings remembers the stage of each side, empties that side's holder
 * and hands over to place, either at once or, after an advance, through a timer kept in
 * `arriving`. place finds the model in the tables and adds its picture and effects. The remaining
 * methods fill the names, attribute lines and progress bar of the same layout.
 */
#include "screens/parts/wing_advance.h"

#include "core/audio_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "engine/picture_file.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/middle.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"

namespace {

constexpr double burstSeconds = 1;

Image& addInMiddle(Node& stand, const std::string& picture) {
    auto& image = stand.add<Image>(picture);
    if (!findPicture(picture)) image.setSize({200, 60});
    image.setPosition(middleOf(stand));
    return image;
}

} // namespace

WingAdvance::WingAdvance(Widget& layout, const std::string& ground, int burst)
    : layout(layout), burst(burst) {
    // A holder that isn't an Image keeps its look, but a missing one makes wingHolder throw, so an
    // unsuitable layout fails on construction.
    for (const Side side : {Current, Next})
        if (auto* picture = dynamic_cast<Image*>(&wingHolder(side))) picture->setPicture(ground);
}

Node& WingAdvance::wingHolder(Side side) const {
    const char* name = side == Current ? "Image_big_left" : "Image_big_right";
    if (Node* found = layout.seek(name)) return *found;
    throw std::runtime_error(std::string("the layout lacks ") + name);
}

void WingAdvance::showLines(Side side, const std::vector<AttributeLine>& lines) {
    showAttributes(layout,
                   {.name = "Label_attr_name%d",
                    .value = "Image_attr_bg%d/Label_num",
                    .first = side == Current ? 1 : 21,
                    .shownWith = {"Image_attr_bg%d"}},
                   lines);
}

void WingAdvance::showName(Side side, const std::string& picture) {
    // The value of `side` is the number in the path: Current gives Image_title_bg1, Next gives
    // Image_title_bg2.
    if (auto* name = numbered<Image>(layout, "Image_title_bg%d/Image_name", side)) name->setPicture(picture);
}

void WingAdvance::showWings(Side side, std::int64_t stage) {
    if (stages.contains(side) && stages[side] == stage) return;
    // The very first wings count as an advance, too, unless the page opens with them.
    const bool advanced = side == Current && (stages.contains(Current) || (stage == 1 && !stages.empty()));
    // Stored after `advanced` is worked out, which depends on whether Current has an entry yet. If
    // the page shows Next first and then Current at stage 1, that counts as an advance; if Current
    // comes first, `stages` is empty and the wings are placed at once.
    stages[side] = stage;
    wingHolder(side).removeChildren();
    if (!advanced) return place(side, stage);
    addEffect(layout, Effect::wingAdvance, true);
    AudioFunc::playSound(SoundEffect::shengji);
    if (burst) addEffect(layout, burst, true);
    // Two quick advances would otherwise both place their wings in the same holder.
    layout.stop(arriving);
    arriving = layout.after(burstSeconds, [this, stage] { place(Current, stage); });
}

void WingAdvance::place(Side side, std::int64_t stage) {
    // The current side passes a row of gdWings, which leads to the model; the next side passes the
    // key of gdWingsModel itself.
    const std::int64_t look = side == Current ? gdWings[stage]["modelid"].num() : stage;
    const std::string model = gdWingsModel[look]["model"].text();
    if (model.empty()) return;
    loadSheet("data-a/animation/static/wings/" + model + ".plist");
    floatUpAndDown(addInMiddle(wingHolder(side), model + ".png"));
    addScaledEffect(wingHolder(side), Effect::wingStand, 2, 1);
}

void WingAdvance::showTop(const std::string& picture) {
    wingHolder(Next).removeChildren();
    addInMiddle(wingHolder(Next), picture);
}

void WingAdvance::showBar(std::int64_t collected, std::int64_t needed) {
    if (auto* bar = dynamic_cast<ProgressBar*>(layout.seek("ProgressBar_color")))
        showProgress(*bar, collected, needed);
    if (auto* number = dynamic_cast<Label*>(layout.seek("Label_198"))) number->setNumber(collected);
}
