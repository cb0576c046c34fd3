#include "screens/events/showpieces.h"

#include "core/common_func.h"
#include "engine/picture_file.h"
#include "screens/figures/figure.h"
#include "screens/parts/motion.h"

namespace {

NodePtr posed(NodePtr piece, const Pose& pose) {
    if (!piece) return nullptr;
    piece->setPosition(pose.at);
    piece->setScale(pose.scale);
    if (pose.floats > 0) floatUpAndDown(*piece, pose.floats);
    auto stand = std::make_unique<Node>();
    stand->addChild(std::move(piece));
    return stand;
}

} // namespace

NodePtr stillFigure(const std::vector<StillLook>& looks, const Pose& pose) {
    auto figure = std::make_unique<Figure>();
    bool hasArt = false;
    for (const auto& [layer, model] : looks) {
        figure->wear(layer, model);
        hasArt = hasArt || pictureSize(model + ".png") != Size{};
    }
    // The art reaches far above its origin, which the pose allows for. Without art, there are only words,
    // which must stay readable.
    return posed(std::move(figure), hasArt ? pose : Pose{{pose.at.x, 0}, 1, pose.floats});
}

NodePtr posedEffect(int effect, const Pose& pose) {
    return posed(CommonFunc::createEffectSprite(effect), pose);
}
