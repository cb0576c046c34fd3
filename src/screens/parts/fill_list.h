#pragma once

#include "engine/widget.h"

// A long list is built a row a frame, so that no frame stalls. Rows count from 1, and the first comes with
// the next frame. A new fill of the same list cancels the one under way. The rows' data may change meanwhile:
// let `fill` hold a copy, or look each row up.

// Empties the list, and hands over one copy of its model after the other.
void fillList(ListView& list, std::size_t rows, std::function<void(Widget& row, int number)> fill,
              Callback done = {}, double pause = 0); // seconds before each row, for a slower pace

// For pages, grids and rows of several kinds: `add` makes the row itself, and nothing is emptied.
void rowByRow(Node& list, std::size_t rows, std::function<void(int number)> add, Callback done = {},
              double pause = 0);

void stopFilling(Node& list);
