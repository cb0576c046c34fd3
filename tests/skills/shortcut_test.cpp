/*
 * Drives the skill and quick settings windows with simulated taps and drags, then checks which ids
 * end up in the shortcut slots. A case usually prepares the hero's skills or fills slots directly,
 * opens a window with reach, touches widgets by name and compares slots() with an expected list.
 * slots() reads the stored ids while filledOnBar looks at the widgets of the main interface, so
 * the data and its display are checked separately. Skills are also learned or lost while a window
 * is open, to see that its cells follow.
 */
#include "game.h"

#include "host/desk/way.h"
#include "logic/role/hero_data.h"
#include "logic/skills/shortcut_slot.h"

namespace {

using Ids = std::vector<std::int64_t>;

// Slots are numbered from 1, so element 0 of the result belongs to slot 1. An empty slot yields 0.
Ids slots() {
    Ids ids;
    for (int slot = 1; slot <= ShortcutSlot::count; ++slot) ids.push_back(ShortcutSlot{slot}.id());
    return ids;
}

// Steps the host first so that the bar can take over changed slots. The digits of the filled slots
// are joined, so "15" means slots 1 and 5; this stays unambiguous only while there are fewer than
// ten slots.
std::string filledOnBar(Host& host) {
    host.step(0.1);
    std::string filled;
    for (int slot = 1; slot <= ShortcutSlot::count; ++slot)
        if (!host.interface.seek("shortcut" + std::to_string(slot))->children().empty())
            filled += std::to_string(slot);
    return filled;
}

// Sends a whole touch from the middle of one widget to the middle of another. The callback runs
// after the move and before the release, which lets a test change the game while the finger is
// still down.
void drag(
    Game& game, const char* from, const char* to, const Callback& meanwhile = [] {}) {
    const auto middle = [&game](const char* name) {
        const Widget& widget = game.widget<Widget>("SkillPanelSet", name);
        return widget.toWorld({widget.size().w / 2, widget.size().h / 2});
    };
    game.host.stage.touch(TouchPhase::Began, middle(from));
    game.host.stage.touch(TouchPhase::Moved, middle(to));
    meanwhile();
    game.host.stage.touch(TouchPhase::Ended, middle(to));
}

} // namespace

TEST_CASE("a dragged skill and a tapped item are placed on the shortcut bar, even after a restart") {
    {
        Game game;
        // Skill 181 is passive. It has to be learned before the window opens, so that the drag
        // from the fourth button has something to refuse.
        HeroData::setSkillExp(181, 1);
        game.reach("SkillPanelSet");
        drag(game, "skill_btn2", "Button_3");
        drag(game, "skill_btn2", "Button_5"); // moves it away from the third slot
        drag(game, "skill_btn4", "Button_6"); // a passive skill can't be used
        drag(game, "itemicon2", "Button_86"); // outside all slots
        // Both taps go to the marked slot, the first one, so the item replaces the skill there and
        // the expected list starts with 50278.
        game.tap("SkillPanelSet", "skill_btn1");
        game.tap("SkillPanelSet", "itemicon1"); // the marker hasn't moved
        CHECK(slots() == Ids{50278, 0, 0, 0, 141, 0, 0, 0});
        CHECK(ShortcutSlot{1}.kind() == ShortcutSlot::Item);
        CHECK(filledOnBar(game.host) == "15");
    }
    // The block has destroyed the first game, so a fresh host has to show the same two slots as
    // filled.
    Host restarted;
    CHECK(filledOnBar(restarted) == "15");
}

TEST_CASE("a tap empties and selects a shortcut slot, and one button empties them all") {
    Game game;
    // Each slot gets its own number as the id, which makes every changed slot stand out in the
    // list below.
    for (int slot = 1; slot <= ShortcutSlot::count; ++slot)
        ShortcutSlot{slot}.fill(ShortcutSlot::Skill, slot);
    game.reach("SkillPanelSet");
    // The item goes to slot 1. The next two taps empty slots 4 and 7, and the skill then lands in
    // slot 7, the one emptied last.
    game.tap("SkillPanelSet", "itemicon2");
    game.tap("SkillPanelSet", "Button_4");
    game.tap("SkillPanelSet", "Button_7");
    game.tap("SkillPanelSet", "skill_btn1");
    CHECK(slots() == Ids{50158, 2, 3, 0, 5, 6, 111, 8});
    game.tap("SkillPanelSet", "Button_86");
    // Round brackets matter here: Ids(8) is eight zeros, while Ids{8} would be a single 8.
    CHECK(slots() == Ids(8));
}

TEST_CASE("a skill that has gained a level moves from its old slot, which still has the old level's id") {
    Game game;
    ShortcutSlot{5}.fill(ShortcutSlot::Skill, 142);
    ShortcutSlot{6}.fill(ShortcutSlot::Item, 143); // an item whose id looks like the skill's
    game.reach("SkillPanelSet");
    // Skill 141 goes to slot 1 and slot 5 is emptied, because its 142 counts as the same skill.
    // Slot 6 keeps 143, since it holds an item.
    game.tap("SkillPanelSet", "skill_btn2");
    CHECK(slots() == Ids{141, 0, 0, 0, 0, 143, 0, 0});
}

TEST_CASE("a skill beyond the eighth cell can be placed with a tap") {
    Game game;
    game.load("gdPlayerSkill = { { { 111 }, { 111 }, { 111 }, { 111 }, { 111 }, { 111 }, { 111 }, { 111 }, { "
              "141 } } }");
    game.reach("SkillPanelSet");
    game.tap("SkillPanelSet", "skill_btn9");
    CHECK(ShortcutSlot{1}.id() == 141);
}

TEST_CASE("a skill that is learned meanwhile can be placed at once, in both windows") {
    // The first pair is spelled out so that the type of the list can be deduced; the second can
    // then be plain braces.
    for (const auto& [screen, learned] :
         {std::pair("SkillPanelSet", "skill_btn4"), {"SettingFastPanel", "Skill_151"}}) {
        Game game;
        game.reach(screen);
        // There is no wait between learning and tapping, so the new cell must accept a touch right
        // away.
        HeroData::setSkillExp(151, 0);
        game.tap(screen, learned);
        CHECK(ShortcutSlot{1}.id() == 151);
    }
}

TEST_CASE("a passive skill that takes the place of another one in the list can't be placed") {
    Game game;
    game.reach("SkillPanelSet");
    // A reqlvl of 0 moves skill 181 to the head of the list, into the cell that showed a usable
    // skill when the window opened.
    Rows first("gdSkills", "[181] = { name = '剑心', icon = '18', type = 2, reqlvl = 0 }");
    HeroData::setSkillExp(181, 0);
    game.wait(0.1);
    // If the first cell still showed the old skill, the refused drag below would prove nothing.
    REQUIRE(game.text("SkillPanelSet", "Label_1") == "剑心");
    drag(game, "skill_btn1", "Button_3");
    CHECK(slots() == Ids(8));
}

TEST_CASE("the place of a skill that the role has lost takes no touch until the skill is back") {
    Game game;
    game.reach("SkillPanelSet");
    // The skills vanish while the finger is down, so even a drag that began on a valid skill must
    // place nothing when it ends. The second drag then starts on the abandoned cell.
    drag(game, "skill_btn1", "Button_3", HeroData::clearAllSkill);
    game.wait(0.1);
    drag(game, "skill_btn1", "Button_3");
    CHECK(slots() == Ids(8));
    HeroData::setSkillExp(141, 0);
    game.wait(0.1);
    drag(game, "skill_btn1", "Button_3");
    CHECK(slots() == Ids{0, 0, 141, 0, 0, 0, 0, 0});
}

TEST_CASE("the quick settings keep the player's place in the list when a skill is learned") {
    Game game;
    for (int skill = 112; skill <= 118; ++skill) HeroData::setSkillExp(skill, 0); // too many for one page
    game.reach("SettingFastPanel");
    // The list is looked up on each call, so that a list rebuilt after learning is measured
    // instead of an outdated reference.
    const auto list = [&game]() -> ScrollView& {
        const auto& holder = game.widget<Panel>("SettingFastPanel", "Panel_Content");
        return dynamic_cast<ScrollView&>(*holder.children().front());
    };
    list().scrollTo(list().range());
    const Point seen = list().offset();
    // At offset 0 the comparison below would also hold for a list that had jumped back to its top.
    REQUIRE(seen.y > 0);
    HeroData::setSkillExp(151, 0);
    CHECK(list().offset() == seen);
    CHECK(game.isShown("SettingFastPanel", "Skill_151"));
}

TEST_CASE("both ways out of the shortcut settings bring the skill list back") {
    for (const char* button : {"Button_87_0", "Button_close"}) {
        Game game;
        game.reach("SkillPanelSet");
        CHECK_FALSE(game.isShown("SkillPanel", "ListView_64"));
        game.tap("SkillPanelSet", button);
        CHECK_FALSE(game.isOpen("SkillPanelSet"));
        CHECK(game.isShown("SkillPanel", "ListView_64"));
    }
}

TEST_CASE("the quick settings accept skills and items from the core's lists, duplicates included") {
    Game game;
    const char* screen = "SettingFastPanel";
    ShortcutSlot{1}.fill(ShortcutSlot::Skill, 141);
    game.reach(screen);
    // Slot 1 is taken, so the skill goes to slot 2 and also stays in slot 1. The other window
    // would have moved it instead.
    game.tap(screen, "Skill_141");
    CHECK_FALSE(game.isShown(screen, "Label_ItemLabel2"));
    game.tap(screen, "Button_ItemBg4");
    game.tap(screen, "Button_Bag");
    const Widget& bag = game.widget<Widget>(screen, "Panel_Content");
    game.host.stage.tap(bag.toWorld({78, 450})); // the first cell of the bag
    CHECK(slots() == Ids{141, 141, 0, 50017, 0, 0, 0, 0});
    CHECK(filledOnBar(game.host) == "124");
    // A tap on a filled slot empties it, which brings back the label that was hidden while the
    // slot was in use.
    game.tap(screen, "Button_ItemBg2");
    CHECK(filledOnBar(game.host) == "14");
    CHECK(game.isShown(screen, "Label_ItemLabel2"));
}
