#include "engine/draw.h"

void Canvas::push(const Node&) {}
void Canvas::pop() {}
