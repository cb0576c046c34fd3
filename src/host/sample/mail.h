#pragma once

#include "logic/items/reward.h"

// Adds a mail to the sample role's mailbox as the newest one, and returns its id.
std::int64_t sendMail(const std::string& sender, const std::string& title, const std::string& content,
                      const std::vector<Reward>& attachments = {}, int hoursAgo = 0);
