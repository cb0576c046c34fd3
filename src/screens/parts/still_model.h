#pragma once

#include "engine/picture_file.h"
#include "engine/widget.h"

// Shows the still picture of a model from the folder "wings", "cloth" or "weapon", or nothing without a
// model.
inline void showStill(Image& picture, const std::string& folder, const std::string& model) {
    picture.setVisible(!model.empty());
    if (model.empty()) return;
    loadSheet("data-a/animation/static/" + folder + "/" + model + ".plist");
    picture.setPicture(model + ".png");
}
