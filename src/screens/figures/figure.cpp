/*
 * Turns look ids into model names and stacks one picture per layer into a still figure. The
 * modelOf functions read the tables, and Figure::wear() loads the sheet for a name and swaps the
 * layer's picture. A registered sketch is shared by all figures and stands in for missing
 * pictures; wear() consults it only at the moment of a change, so it should be registered before
 * figures are dressed.
 */
#include "screens/figures/figure.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "engine/picture_file.h"
#include "logic/role/hero_data.h"
#include "screens/figures/figure_sketch.h"
#include "screens/figures/treasure_slots.h"

#include <algorithm>

namespace {

using namespace HeroModelType;

// The sketch constructed last. It is not owned, so it must stay alive as long as figures are
// drawn.
const FigureSketch* sketch = nullptr;

const char* folderOf(int layer) {
    switch (layer) {
    case Type_Wing:
        return "static/wings/";
    case Type_Cloth:
        return "static/cloth/";
    case Type_Weapon:
        return "static/weapon/";
    default:
        return "shield/";
    }
}

std::string body(int gender) { return gender == 2 ? "f_ty_01" : "m_ty_01"; }
std::string modelOfItem(std::int64_t item) { return gdItems[item]["anim"].text(); }

} // namespace

FigureSketch::FigureSketch(Draw* draw, PlaceOfWords* placeOfWords) : draw(draw), placeOfWords(placeOfWords) {
    sketch = this;
}

void Figure::wear(int layer, const std::string& model) {
    std::string& now = worn[layer];
    if (now == model) return;
    now = model;
    // The layer number doubles as the child's tag, which is how the old picture is found.
    if (Node* before = childByTag(layer)) before->remove();
    if (model.empty()) return;
    loadSheet("data-a/animation/" + (folderOf(layer) + model) + ".plist");
    // Depth comes from the place in layers, wing 0 to shield 3, so the order of the calls to
    // wear() does not matter.
    const auto order = std::ranges::find(layers, layer) - std::begin(layers);
    auto& picture = add<Image>(model + ".png");
    picture.setZOrder(static_cast<int>(order));
    picture.setTag(layer);
    if (sketch && pictureSize(picture.picture()) == Size{}) picture.setPosition(sketch->placeOfWords(layer));
}

void Figure::draw(Canvas& canvas) const {
    if (!sketch) return;
    for (const int layer : layers) {
        const auto model = worn.find(layer);
        if (model != worn.end() && !model->second.empty() && !findPicture(model->second + ".png"))
            sketch->draw(canvas, layer);
    }
}

void Figure::wearViewed() {
    for (const int layer : layers) wear(layer, modelOfViewed(layer));
}

std::string modelOfRole(int layer, std::int64_t look, int gender) {
    if (layer == Type_Wing) return gdWingsModel[look]["model"].text();
    if (layer == Type_Shield) return gdShield[look]["model"].text();
    // Only cloth and weapon get this far: 99 is looked up as a collected look, 100 as an item.
    if (look >= 100) return modelOfItem(look);
    if (layer == Type_Weapon) return gdHuanwuModel[look]["model"].text();
    return look < 0 ? body(gender) : gdFashionModel[look]["model"].text();
}

std::string modelOfHero(int layer, std::int64_t look, int gender) {
    if (layer == Type_Wing) return gdWingsModel[look]["model"].text();
    if (look < 0) return body(gender);
    return look > 0 && look <= 10 ? gdHuanWuUpgradeEx[look][1]["model"].text() : modelOfItem(look);
}

std::string modelOfPlayer(int layer) {
    const std::int64_t look = CommonFunc::getDressId(layer);
    if (layer == Type_Shield || look == 0) return "";
    // For wings the dress id only tells that some are worn; the model comes from its own property.
    return modelOfRole(layer, layer == Type_Wing ? HeroData::getProp(EntityProp::attr_wing_model) : look,
                       HeroData::getGender());
}

std::string modelOfViewed(int layer) {
    const std::int64_t look = CommonFunc::getDressId(layer, false);
    if (look == 0 && layer != Type_Cloth) return "";
    if (layer == Type_Shield) return modelOfRole(layer, viewedTreasure("otherrole_shield"), 0);
    // A viewed player without an outfit gets -1, the bare body, while modelOfPlayer gives no model
    // for 0.
    return modelOfRole(layer, look == 0 ? -1 : look, GameData::getRoleGender(false));
}
