/*
 * Checks which items a screen's grid lets through. A view number stands for the screen, and
 * shows() passes it with the item's idx and the kind of bag to the filter. The first case runs a
 * table of item rows and views against shared game tables. The other two change the server's age,
 * the recycling list or the player's ticked boxes between calls, so their steps build on each
 * other.
 */
#include "game.h"
#include "logic/client/user_data.h"
#include "logic/enums.h"
#include "logic/items/bag_filter.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"

namespace {

using namespace TAGType;
using Data = std::map<int, std::int64_t>;

constexpr int mine = SortBagType::Self_Bag;

bool shows(const ItemPtr& item, int view, int items = mine) {
    return g_bag_item_methodof_commonfunction(item->idx, view, items);
}

} // namespace

TEST_CASE("each screen's grid shows the items that it works on") {
    using namespace ItemAttribute;
    // The type 5 item with this attribute belongs in view Type_special + 5 and not in + 6, so the
    // offset has to match the item's type.
    const Data special{{Item_SpecialIdx, 3}, {Item_SpecialData, 9}};
    // Stars count from 0 here, so star 2 is the third and last row of gdBestEvaluateChange. A
    // value of 20 on star 0 can still go on to the next star, while 20 on star 2 is the end.
    const auto refined = [](int star, int data) {
        return Data{{Item_SpecialIdx, 3}, {Item_SpecialData, data}, {Item_SpecialIdxLvl, star}};
    };
    // All rows describe item 7. The same item can pass in one bag and fail in another, as with
    // Type_rubbish, and the unknown view 99999 hides nothing. Type_EquipCom needs three pieces: a
    // stack of 3 passes and one of 2 doesn't.
    const struct {
        const char* row; // in gdItems
        int view;
        bool shown;
        Data data = {};
        int items = mine;
        int count = 1;
    } cases[] = {
        {"cate = 3", Type_Chart, true},
        {"cate = 3", Type_Chart, false, {}, SortBagType::Role_Bag},
        {"cate = 3", Type_rubbish, true, {}, SortBagType::Sell_Bag},
        {"cate = 3", Type_rubbish, false},
        {"cate = 3", 99999, true},

        // The ninth and last row of gdEquipEnhance leads to the top level.
        {"cate = 1, type = 2, req_level = 40", TYPE_ZBQH, true, {{Item_EnhanceLevel, 9}}},
        {"cate = 1, type = 2, req_level = 40", TYPE_ZBQH, false, {{Item_EnhanceLevel, 10}}},

        // A special attribute can be refined until it has the best value of its last star.
        {"cate = 1, type = 2, req_level = 80, rebornlvl = 2", TYPE_JPXL, true, refined(0, 20)},
        {"cate = 1, type = 2, req_level = 80, rebornlvl = 2", TYPE_JPXL, true, refined(2, 19)},
        {"cate = 1, type = 2, req_level = 80, rebornlvl = 2", TYPE_JPXL, false, refined(2, 20)},
        {"cate = 1, type = 2, req_level = 70, rebornlvl = 2", TYPE_JPXL, false, refined(0, 20)},

        // Views for one type of items
        {"cate = 1, type = 5", Type_special + 5, true, special},
        {"cate = 1, type = 5", Type_special + 6, false, special},
        {"cate = 1", Type_enhance + 5, true, {{Item_EnhanceLevel, 1}}},
        {"cate = 1, req_level = 20", Type_wing + 5, false, {{Item_EnhanceLevel, 1}}},
        {"cate = 1, req_level = 20",
         Type_wing + 5,
         true,
         {{Item_DataCombo, 1}, {Item_DataX, 1}, {Item_DataY, 1}, {Item_DataZ, 1}}},

        // Compositions
        {"cate = 4", TYPE_HC + 8, true},
        {"cate = 3", TYPE_HC + 8, false},
        {"cate = 3", TYPE_QiangHuaShi, true},
        {"cate = 3", TYPE_QiangHuaShi + 1, false},
        {"cate = 1, req_level = 80", Type_EquipCom, true, {}, mine, 3},
        {"cate = 1, req_level = 80", Type_EquipCom, false, {}, mine, 2},
    };
    const Game game;
    // The key of the merge list is the view's distance from TYPE_HC, less one. Deriving it keeps
    // the row matched to the view if the enum's values move.
    const std::string merges = std::to_string(TYPE_QiangHuaShi - TYPE_HC - 1);
    const Rows junk("gdRubishEquipResList", "[7] = { }"),
        stones("gdItemStoneTransform", "[7] = { reqGold = 5 }"),
        sources("gdsrcItemMergeType", "[" + merges + "] = { { sid = 7 } }"),
        levels("gdBestEvaluateChangeLvl", "['2-80'] = { maxlvl = 2 }"),
        stars("gdBestEvaluateChange", "[3] = { { min = 1, max = 20 }, { min = 1, max = 20 }, { max = 20 } }"),
        upgrades("gdEquipUpgrade", "[7] = { sid = 8 }");
    for (const auto& is : cases) {
        CAPTURE(is.row);
        CAPTURE(is.view);
        const Rows items("gdItems", std::string("[7] = { ") + is.row + " }");
        // Cell 1 and id 7 are used again in each round, so the item of the round before has to go
        // first.
        g_user_item_clear();
        CHECK(shows(placeItem({1, 7, is.count, is.data}), is.view, is.items) == is.shown);
    }
}

TEST_CASE("the recycling grid hides reborn equipment on a young server, and items already in the list") {
    const Game game;
    const Rows items("gdItems", "[7] = { cate = 1, recycle_exp = 5, rebornlvl = 1 }");
    const ItemPtr piece = placeItem({1, 7});
    const auto serverAge = [](int seconds) {
        gdvorlen::set_data("activity", "world_begin_time", 1000);
        gdvorlen::set_data("activity", "world_time", 1000 + seconds);
    };
    // Exactly two days, 172800 seconds, still counts as young, and one second more doesn't. The
    // _ex variant shows the piece even on the young server.
    serverAge(2 * 86400);
    CHECK_FALSE(shows(piece, TYPE_Recovery));
    CHECK(g_bag_item_methodof_commonfunction_ex(piece->idx, TYPE_Recovery));
    serverAge(2 * 86400 + 1);
    CHECK(shows(piece, TYPE_Recovery));
    // The list holds the iid, whereas the filter is called with the idx.
    sharedState->gVarRecycleIdx = {piece->iid};
    CHECK_FALSE(shows(piece, TYPE_Recovery));
}

TEST_CASE("the guild's exchange can be limited to what the player can afford and to the player's job") {
    const Game game;
    const Rows items("gdItems", "[7] = { cate = 1, guild_con = 50, class = 1 },"
                                "[8] = { cate = 1, guild_con = 50, class = 2 }");
    const ItemPtr own = placeItem({1, 7}), other = placeItem({2, 8}),
                  bound = placeItem({3, 7, 1, {{ItemProp::Item_Bind, 1}}});
    // The boxes are stored under the player's id, and a tick stays set for the checks that follow.
    const auto tick = [](const char* box) { UserData::setSubData(HeroData::getPID(), box, 1); };
    HeroData::setJob(1);
    HeroData::setProp(EntityProp::attr_guild_contribution, 49);
    CHECK(shows(other, Type_EquipExchange));
    CHECK_FALSE(shows(bound, Type_EquipExchange));
    // This box limits the grid to the player's job. The piece of class 1 stays although 49
    // contribution can't pay its 50. The second box, ticked below, removes it too.
    tick("guild_bag_check2");
    CHECK(shows(own, Type_EquipExchange));
    CHECK_FALSE(shows(other, Type_EquipExchange));
    tick("guild_bag_check1");
    CHECK_FALSE(shows(own, Type_EquipExchange));
}
