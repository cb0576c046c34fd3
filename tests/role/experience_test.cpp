/*
 * Checks how experience turns into levels, and levels and worn items into strength. Rewards and
 * level changes go through the sample host, after which the tests read the role's level,
 * experience, attributes and combat power. Strength is compared as a whole, so that going up and
 * back, or on and off, must leave no remainder.
 */
#include "play.h"

#include "core/game_data.h"
#include "core/items.h"
#include "core/tables.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "host/sample/strength.h"
#include "logic/role/hero_data.h"
#include "value/text.h"

using namespace EntityProp;
using HeroData::getLevel;
using HeroData::getProp;

namespace {

std::int64_t gained() { return GameData::getRoleCurExp().gained; }

// Notes left from earlier steps are dropped first, so the result holds just what this reward
// caused.
Texts told(Game& game, std::int64_t exp) {
    game.takeNotes();
    giveReward({experience, exp});
    return game.takeNotes();
}

struct Fighter {
    Strength attributes;
    std::int64_t combatPower;
    bool operator==(const Fighter&) const = default;
};
Fighter own(Game& game) { return {game.role.combat, getProp(attr_combat_data_num)}; }

} // namespace

TEST_CASE("experience raises the level, and the top level only fills up") {
    Game game;
    const std::int64_t first = gdlevelupexp[10].num(), second = gdlevelupexp[11].num();
    const int top = static_cast<int>(gdlevelupexp.value().length());
    const std::int64_t all = gdlevelupexp[top].num();
    // The amounts come from the level table, whose length is the top level. In the third case 5 +
    // first + second pays for levels 10 and 11 and leaves 5 at level 12. In the last one only 3 of
    // the 10 points fit, and the note names those 3.
    const struct {
        int level;
        std::int64_t before, reward;
        int newLevel;
        std::int64_t after, counted;
    } cases[] = {{10, 0, first - 1, 10, first - 1, first - 1},
                 {10, first - 1, 1, 11, 0, 1},
                 {10, 5, first + second, 12, 5, first + second},
                 {top, all - 3, 10, top, all, 3}};
    for (const auto& is : cases) {
        CAPTURE(is.reward);
        setLevel(is.level, is.before);
        CHECK(told(game, is.reward) == Texts{format("获得 经验%d", is.counted)});
        CHECK(getLevel() == is.newLevel);
        CHECK(gained() == is.after);
    }
    // Relies on the last case, which left the role at the top level with full experience: nothing
    // fits any more, so no note appears.
    CHECK(told(game, 10).empty());
}

TEST_CASE("a role grows as strong in ten single levels as in ten at once, up to the sample role's strength") {
    Game game;
    const std::int64_t life = 9200, combatPower = getProp(attr_combat_data_num);
    REQUIRE(game.role.combat[Combat::prop_HPMax] == life);
    way::in(Situation::NewRole)(game.host);
    const Fighter newcomer = own(game);
    CHECK(game.role.combat[Combat::prop_HP] == 160);
    for (int level = 2; level <= 11; ++level) setLevel(level);
    const Fighter grown = own(game);
    // Back to level 1, then ten levels in one step, to compare with the ten single steps above.
    setLevel(1);
    setLevel(11);
    CHECK(own(game) == grown);
    setLevel(80);
    CHECK(game.role.combat[Combat::prop_HP] == life);
    CHECK(getProp(attr_combat_data_num) == combatPower);
    setLevel(1);
    CHECK(own(game) == newcomer);
}

TEST_CASE("equipment and runes add to the role's strength only while they are worn") {
    for (const std::int64_t item : {101080, 42001}) {
        CAPTURE(item);
        Game game;
        game.host.answers = true;
        setProp(attr_reborn, 3);
        const ItemPtr piece = gdUserItem.byIid(Items::getItemIID(item));
        const auto use = [&] { // puts it on, or takes it off again
            requestItemUse(piece->iid);
            game.wait(0.5);
            return own(game);
        };
        use();
        // The first use above is discarded: it puts the piece on, and may replace another one in
        // that slot. Taking it off then gives a baseline without either. The two declarations run
        // from left to right, so the second use puts the piece on again.
        const Fighter without = use(), with = use();
        CHECK(with.combatPower > without.combatPower);
        CHECK(with.attributes != without.attributes);
        CHECK(use() == without);
    }
}
