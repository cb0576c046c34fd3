#pragma once

namespace CommonFunc {
void hideAllPanels(); // closes the open screens, except those that the router keeps
} // namespace CommonFunc
