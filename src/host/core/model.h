#pragma once

#include "core/anim_element.h"

// What a model of the stand-in shows, for the tests.
std::int64_t lookOf(const AnimElement& model, AnimElement::Layer layer);
AnimElement::Act actOf(const AnimElement& model);
