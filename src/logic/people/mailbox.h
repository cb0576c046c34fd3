#pragma once

#include "logic/items/reward.h"

#include <optional>

// A mail. The core keeps its data in the store, and each access reads them there.
struct Mail {
    std::int64_t id;

    // The fields are "title", "sender", "content", "createtime", "deadline" and "readed".
    Value operator[](const Key& field) const;
    std::int64_t attachments() const { return (*this)["attachment"].num(); }
    // The position counts from 1. The item is 0 once the player has taken it. Returns nothing if the
    // description is missing or unreadable.
    std::optional<Reward> attachment(std::int64_t position) const;
    bool isSurelyEmpty() const;
};
std::vector<Mail> mailsOldestFirst();

// Called by the core. Puts the values of an item's description into the store's module "mailiteminfo" and
// returns 1, or returns 0 if the description is unreadable.
int g_parse_mail_item_info(std::string_view description);
