#include "logic/items/composition_master.h"

#include "core/scene_func.h"
#include "logic/state/shared_state.h"

void Composition::goToMaster(Tab tab) {
    sharedState->g_dTeleportToNpcData = tab; // must be set first, as the call may already open the window
    SceneFunc::teleportToNpc(master);
}

void Composition::goToMaster(Section section, int entry) {
    sharedState->g_dOpenHeChengPanelTag = section;
    sharedState->g_dOpenHeChengPanelTagSelect = entry;
    goToMaster(Goods);
}
