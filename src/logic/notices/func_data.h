#pragma once

#include "value/value.h"

// Handles a notification from the server. It names a function, a member of FuncProp, and carries three
// numbers and a text. Most notifications open a screen. The use of an item that the client handles by itself
// also arrives here, as item_use with the item id in x.
void FuncHandler(int funcid, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0,
                 const std::string& s = "");

int showIconTips(int funcid); // whether a function has an icon tip

struct MailText {
    std::string title, issue, gift;
};
MailText translateMail(std::string_view text);

int getNowMemory(); // the phone's free memory: 0 enough, 1 low, 2 very low
