#pragma once

#include "core/scene_func.h"
#include "logic/runtime/event.h"
#include "screens/parts/row_selection.h"

// Bosses of the current map that the player can tap. The role then hunts the tapped boss with auto-fight on,
// even if the boss is dead at the moment.
class BossHunt {
public:
    // `mark`, if there is one, is visible while this boss is hunted, also if its row is filled again.
    void offer(Widget& boss, Node* mark, std::int64_t monster) {
        if (mark) mark->setVisible(false);
        if (mark && monster == target) hunted.showFrame(*mark);
        boss.onTap([=, this, map = SceneFunc::getCurrentMapID()] {
            target = monster;
            if (mark)
                hunted.showFrame(*mark);
            else
                hunted.clear();
            SceneFunc::openAutoAttack();
            SceneFunc::gotoMapKillMonster(map, monster);
        });
    }

    void onEvent(const Event& event) {
        if (!event.is("ui_notify", "Tipsdixia2panelSelectboxVisble")) return;
        target = 0;
        hunted.clear();
    }

private:
    std::int64_t target = 0;
    RowSelection hunted;
};
