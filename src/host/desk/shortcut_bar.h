#pragma once

void reloadShortcutBar(); // from the saved settings, with the next frame
