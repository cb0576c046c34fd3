/*
 * Keeps a list of changes for each situation. The step from way::in applies them in order of
 * registration and then rebuilds the main interface, so that it shows the changed data.
 */
#include "host/desk/situation.h"

#include "host/desk/drawer.h"
#include "host/desk/main_interface.h"
#include "host/desk/moves.h"

namespace {

std::map<Situation, std::vector<Step>>& changes() {
    static std::map<Situation, std::vector<Step>> all;
    return all;
}

// These rows may be built before any change is registered, because the step holds the situation
// alone and looks up its changes when it runs.
const DrawerRow rows[] = {{"情境", "合服", way::in(Situation::MergedServer)},
                          {"情境", "新角色", way::in(Situation::NewRole)},
                          {"情境", "没有行会", way::in(Situation::NoGuild)},
                          {"情境", "没有英雄", way::in(Situation::NoCompanion)},
                          {"情境", "没有光翼", way::in(Situation::NoWings)}};

} // namespace

InSituation::InSituation(Situation situation, Step change) {
    changes()[situation].push_back(std::move(change));
}

Step way::in(Situation situation) {
    return [=](Host& host) {
        // A situation without changes gets an empty list here, and just the rebuild follows. Each
        // change passes through runStep as a move of its own.
        for (const Step& change : changes()[situation]) runStep([&] { change(host); });
        buildMainInterface(host);
    };
}
