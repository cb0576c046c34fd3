#pragma once

#include "engine/widget.h"

// Long lists are filled one row per frame, so that no frame stalls. Rows are numbered from 1, and the first
// one appears in the next frame. Filling a list again cancels the previous filling. The data may change
// before the last row is filled, so let `fill` hold a copy or look each row up.

// Empties the list, then passes `fill` one new row after another, each a copy of the list's model. `pause` is
// an optional delay before each row, in seconds.
void fillList(ListView& list, std::size_t rows, std::function<void(Widget& row, int number)> fill,
              Callback done = {}, double pause = 0);

// For pages, grids and mixed rows: `add` creates the row itself, and the list isn't emptied first.
void rowByRow(Node& list, std::size_t rows, std::function<void(int number)> add, Callback done = {},
              double pause = 0);

void stopFilling(Node& list);
