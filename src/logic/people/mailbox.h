#pragma once

#include "logic/items/reward.h"

#include <optional>

// A mail as the core keeps it in the store, read anew each time.
struct Mail {
    std::int64_t id;

    Value
    operator[](const Key& field) const; // "title", "sender", "content", "createtime", "deadline", "readed"
    std::int64_t attachments() const { return (*this)["attachment"].num(); }
    // From 1. Its item is 0 once it is taken; none when its description is missing or unreadable.
    std::optional<Reward> attachment(std::int64_t position) const;
    bool isSurelyEmpty() const;
};
std::vector<Mail> mailsOldestFirst();

// For the core: 1, and the description's values stand in the module "mailiteminfo"; 0 when it is unreadable.
int g_parse_mail_item_info(std::string_view description);
