#pragma once

#include "engine/widget.h"

// How a player recognizes a widget: by its place on the canvas and by what it shows.
Rect areaOf(const Widget& widget);
std::string
contentOf(const Node& node); // the names, texts and pictures of the node and all that is visible in it
