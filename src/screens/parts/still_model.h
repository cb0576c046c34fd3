#pragma once

#include "engine/picture_file.h"
#include "engine/widget.h"

// The still picture of a model of "wings", "cloth" or "weapon". Without a model nothing is seen.
inline void showStill(Image& picture, const std::string& folder, const std::string& model) {
    picture.setVisible(!model.empty());
    if (model.empty()) return;
    loadSheet("data-a/animation/static/" + folder + "/" + model + ".plist");
    picture.setPicture(model + ".png");
}
