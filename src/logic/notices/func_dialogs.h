#pragma once

// Questions that the core puts to the player.
void g_func_pop_panel(int funcid); // on a notice of the server, a member of FuncProp: how the ladder went
void g_reward_fuben_exit();        // before the player leaves a material instance
