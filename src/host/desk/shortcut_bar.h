#pragma once

void reloadShortcutBar(); // from the saved settings, in the next frame
