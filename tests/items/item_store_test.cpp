/*
 * Checks how items live in numbered slots and in the sets that refer to them. An item is created
 * in a slot, gets its fields through setters, and belongs to the player or to another player once
 * it is added to that set. Removing it from a set, clearing a set and deleting the item are
 * different steps, and the cases check what survives each. The last case goes through the game's
 * own giving and taking instead.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/items.h"
#include "logic/items/clear_picks.h"
#include "logic/items/useritem_fun.h"
#include "logic/runtime/startup.h"

using namespace ItemPosition;

namespace {

// Creates the item before setting its fields and adds it to no set. The caller must do that, which
// lets a case look at an item that has no owner yet.
void fill(int idx, std::int64_t iid, std::int64_t sid, int position) {
    g_all_user_item_create(idx);
    g_set_user_item_iid(idx, iid);
    g_set_user_item_sid(idx, sid);
    g_set_user_item_position(idx, position);
    g_set_user_item_count(idx, 1);
}

} // namespace

TEST_CASE("a screen can keep an item that the core has cleared, and its slot's next item is a new one") {
    Game game;
    g_user_item_clear();
    fill(7, 900, 51009, 1);
    g_user_item_add(7);
    const ItemPtr held = gdUserItem.at(1);
    // A change made through the slot's setter is visible through a pointer taken earlier, as both
    // refer to one item.
    g_set_user_item_count(7, 5);
    CHECK(held->count == 5);

    g_user_item_clear();
    CHECK(held->count == 5);
    CHECK_FALSE(gdAllUserItem[7]);
    fill(7, 901, 50017, 1);
    CHECK_FALSE(gdUserItem.at(1)); // belongs to nobody yet
    g_user_item_add(7);
    CHECK(gdUserItem.at(1) != held);
    CHECK_FALSE(gdUserItem.byIid(900));
    // The reload must keep the item and its place in the player's set.
    reload_client_data();
    CHECK(gdUserItem.byIid(901)->sid == 50017);
}

TEST_CASE("another player's item is never treated as the player's own") {
    Game game;
    g_user_item_clear();
    fill(3, 900, 51009, ItemPosition_Equip_Weapon);
    g_user_item_add(3);
    // The same slot is added to the other player's set while it is in the player's own. The later
    // add wins, and clearing the player's set then leaves the item alone.
    g_other_user_item_add(3);
    CHECK_FALSE(g_user_item_get_item_by_position(ItemPosition_Equip_Weapon));
    CHECK(g_other_user_item_get_idx_by_iid(900) == 3);
    g_user_item_clear();
    CHECK(g_get_user_item_sid(3) == 51009);
    // This removes it from the set. The core deletes the item itself later.
    g_other_user_item_rmv_by_iid(900);
    CHECK_FALSE(gdOtherUserItem.byIid(900));
    CHECK(g_get_user_item_sid(3) == 51009);
    g_all_user_item_delete(3);
    CHECK(g_get_user_item_sid(3) == 0);
}

TEST_CASE("looking up a position finds the item that is there now, however the core has moved it") {
    Game game;
    g_user_item_clear();
    // The higher idx goes in first, so the second pass shows that the lower one wins although it
    // came later.
    for (const int idx : {4, 3}) {
        fill(idx, 900 + idx, 51009, 1);
        g_user_item_add(idx);
        // In the middle of a swap two items have the same position. The one with the lower idx counts.
        CHECK(gdUserItem.at(1)->idx == idx);
    }
    // Slot 3 moves away by a plain setter, with no call to tell the set. The lookup must notice
    // and fall back to slot 4.
    g_set_user_item_position(3, 2);
    CHECK(gdUserItem.at(1)->idx == 4);
    g_user_item_rmv_by_iid(904);
    CHECK_FALSE(gdUserItem.at(1));
    // Creating slot 3 again puts its position back from 2 to 0, but the slot stays in the player's
    // set, so it is found at 0.
    g_all_user_item_create(3);
    CHECK_FALSE(gdUserItem.at(2));
    CHECK(gdUserItem.at(0));
    g_all_user_item_delete(3);
    CHECK_FALSE(gdUserItem.at(0));
}

TEST_CASE("a value that an item doesn't have reads as nothing, and any value of a missing item as 0") {
    Game game;
    fill(3, 900, 99999, 1);
    g_set_user_item_data(3, ItemProp::Item_Lucky, 6);
    CHECK(g_get_user_item_data(3, ItemProp::Item_Lucky) == Value(6));
    // Nothing and 0 are different answers: here the item exists and lacks the value, while slot
    // 9999 below has no item.
    CHECK(g_get_user_item_data(3, ItemProp::Item_Bind).isNothing());
    CHECK(g_get_user_item_data(9999, ItemProp::Item_Bind) == Value(0));
    CHECK(g_get_user_item_name(3) == Value(0)); // no such item in the game's data
}

TEST_CASE("soul stones are found by their piece and their socket") {
    Game game;
    g_other_user_item_clear();
    const int first = ItemPosition_stone_begin - 1;
    // Positions count downwards: the first piece starts at begin - 1 and the second
    // ItemStone_MaxPerEquip lower. The first and last entries lie just outside the range and must
    // be left out, so three of the five remain.
    const int positions[] = {first + 1, first, first + 1 - ItemStone_MaxPerEquip,
                             first - ItemStone_MaxPerEquip, ItemPosition_stone_end};
    int idx = 5000;
    for (const int position : positions) {
        // All five get iid 1, so the checks tell them apart by idx.
        fill(++idx, 1, 1, position);
        g_other_user_item_add(idx);
    }
    g_update_stone_array(2);
    // The array must keep its stones after the set they came from is emptied.
    g_other_user_item_clear();
    StoneArray& stones = *gdOtherRoleStoneArray;
    CHECK(stones[1][1]->idx == 5002);
    CHECK(stones[1][ItemStone_MaxPerEquip]->idx == 5003);
    CHECK(stones[2][1]->idx == 5004);
    CHECK(stones[1].size() + stones[2].size() == 3);
}

TEST_CASE("an item picked in the guild warehouse isn't replaced by the next item in its slot") {
    Game game;
    for (int idx = 5001; idx <= 5003; ++idx) {
        fill(idx, idx - 5000, 1, 2001);
        g_equip_clear_data_add(idx);
        // Picking the same item twice must leave one entry, or the size of 1 at the end would be
        // wrong.
        g_equip_clear_data_add(idx);
    }
    // Slot 5002 now holds iid 77, while the pick was made for iid 2, so it doesn't count as
    // picked.
    fill(5002, 77, 1, 2001);
    CHECK_FALSE(g_equip_clear_data_isexist(5002));
    g_equip_clear_data_remove(5001);
    // Entries are counted from 1 and give the iid. The pick of iid 2 stays in the list until it is
    // removed through its slot.
    CHECK(g_equip_clear_data_get(1) == 2);
    g_equip_clear_data_remove(5002); // its item no longer exists
    CHECK(g_equip_clear_data_size() == 1);
    CHECK(g_equip_clear_data_get(1) == 3);
}

TEST_CASE("items that the server gives and takes change the counts in the bag") {
    Game game;
    constexpr int sword = 101080, potion = 50017;
    // The sample bag may already hold some of each, so the checks compare with these counts.
    const int swords = CommonFunc::getItemCount(sword), potions = CommonFunc::getItemCount(potion);
    game.give(potion, 5);
    const ItemPtr second = game.give(sword);
    CHECK(CommonFunc::getItemCount(sword) == swords + 1);
    CHECK(CommonFunc::getItemCount(potion) == potions + 5);
    game.take(sword, swords + 1); // taken from several cells
    game.take(potion, potions);
    CHECK(Items::getItemIID(sword) == 0);
    // The pointer held from before still works and shows that nothing is left of the stack.
    CHECK(second->count == 0);
    CHECK(CommonFunc::getItemCount(potion) == 5);

    while (BagOperator::getEmptyPosition(ItemProp::Player_Bag_Start, 2)) game.give(sword);
    // One free cell is left after the loop. This sword fills it, and the next is refused with an
    // empty result instead of going beyond the open cells.
    CHECK(game.give(sword)->position <= openBagCells());
    CHECK_FALSE(game.give(sword));
    CHECK(g_user_item_get_item_cnt() == openBagCells());
}
