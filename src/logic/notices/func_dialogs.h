#pragma once

// Questions to the player that the core opens.
void g_func_pop_panel(int funcid); // after a server notification, a member of FuncProp, about the sky ladder
void g_reward_fuben_exit();        // before the player leaves a material instance
