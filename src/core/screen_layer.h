#pragma once

namespace CommonFunc {
void hideAllPanels(); // closes the open screens, but those that the router keeps
} // namespace CommonFunc
