#pragma once

#include "value/run.h"

// 1 once the player has opened the hub of an entry of the main screen. Until then the entry shines.
inline Run<int> g_b_isOpenopenserverpale;
inline Run<int> g_b_isOpenQMKHPanel;
inline Run<int> g_b_isOpenMRTHPanel;
inline Run<int> g_b_isOpenYYLBPanel;
inline Run<int> g_b_isOpenPoolingServerPanel;
