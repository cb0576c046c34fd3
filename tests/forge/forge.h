#pragma once

#include "core/common_func.h"
#include "game.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "play.h"

// The first cell of a screen's bag grid that shows this word, such as an item's name.
inline Node* cellWith(Node& node, const std::string& word) {
    if (auto* label = dynamic_cast<Label*>(&node); label && label->text() == word)
        return node.parent()->parent();
    for (const NodePtr& child : node.children())
        if (Node* found = cellWith(*child, word)) return found;
    return nullptr;
}
inline Node* gridCell(Game& game, const char* screen, const std::string& word) {
    return cellWith(game.widget<Widget>(screen, "Panel_Grid"), word);
}
inline void pick(Game& game, const char* screen, const std::string& word) {
    Node* cell = gridCell(game, screen, word);
    REQUIRE_MESSAGE(cell, word << " is not in the grid");
    game.tap(*cell);
}
// The same as the grid does for a certain copy.
inline void throwIn(const ItemPtr& piece) { g_dispatcherEvent("ui_change", "ItemThrow", "", {piece->idx}); }
inline std::vector<ItemPtr> copiesOf(std::int64_t item) { // the sample server uses up the last ones first
    std::vector<ItemPtr> copies = gdUserItem.items();
    std::erase_if(copies, [item](const ItemPtr& copy) { return copy->sid != item; });
    std::ranges::sort(copies, {}, [](const ItemPtr& copy) { return copy->position; });
    return copies;
}
inline void acceptTip(Game& game, const char* offer = "Button_Offer") {
    Node* button = game.host.tips.seek(offer);
    REQUIRE(button);
    game.tap(*button);
}

// Replaces all item records by equal ones, as the core does when the server lists the items again.
inline void relistItems() {
    constexpr int endOfKeys = 1000;
    for (const ItemPtr& listed : gdUserItem.items()) {
        const Item old = *listed;
        g_all_user_item_create(old.idx);
        g_set_user_item_iid(old.idx, old.iid);
        g_set_user_item_sid(old.idx, old.sid);
        g_set_user_item_position(old.idx, old.position);
        g_set_user_item_count(old.idx, old.count);
        for (int key = 0; key < endOfKeys; ++key)
            if (old.data.contains(key)) g_set_user_item_data(old.idx, key, old.value(key));
    }
}
