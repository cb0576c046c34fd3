#include "core/tables.h"
#include "logic/runtime/screen.h"
#include "logic/tables/id_sets.h"

#include <set>

namespace {

constexpr double shownFor = 3;
// Monsters that the tables mark as bosses, but that aren't announced: statues, escort carts, the beach
// treasure.
constexpr IdSet harmless{{2132, 2136}, 2168, {2302, 2303}, 2502};

// Announces a boss when the player first meets it on a map.
class BossInform final : public Screen {
public:
    explicit BossInform(const OpenArgs& open) : Screen(open) { setVisible(false); }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageMapMeetMonsterNotify")) meet(event.value(2).num());
        if (event.is("msg_change", "HandleMessageMapSelfLeaveNotify")) met.clear();
    }

private:
    void meet(std::int64_t monster) {
        if (gdMonsters[monster]["isBoss"].num() != 1 || !met.insert(monster).second) return;
        setVisible(!harmless(monster));
        stop(hiding);
        hiding = after(shownFor, [this] { setVisible(false); });
    }

    std::set<std::int64_t> met;
    int hiding = 0;
};

const ScreenOf<BossInform> registered{"bossinform"};

} // namespace
