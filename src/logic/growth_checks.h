#pragma once

// Whether the player can do something for their growth now.

// The open-server rewards for growing: 1 shield, 2 blood jade, 3 dragon heart, 4 achievement medal, 5 wings.
bool g_function_tjhk_lingqu_OsActivity(int track);
bool g_function_tjhk_lingqu_OsActivity_all(); // of 1 to 4, while the event runs
