#pragma once

#include "value/value.h"

// The server tells the client of something that concerns the player: a function, a member of FuncProp, with
// three numbers and a text. Most open a screen. Items that the client uses by itself come this way too, as
// item_use with the item in x.
void FuncHandler(int funcid, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0,
                 const std::string& s = "");

int showIconTips(int funcid); // whether a function shows its icon tip

struct MailText {
    std::string title, issue, gift;
};
MailText translateMail(std::string_view text);

int getNowMemory(); // how short the phone is of memory: 0 not, 1 low, 2 bad
