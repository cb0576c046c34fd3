#pragma once

#include "value/run.h"

#include <map>
#include <string>

// Short lists that the core fills from the server's messages, mostly before it opens the screen that shows
// them. The oldest entry comes first. Lists with a maximum length drop it when they are full.

struct StallSale {
    std::int64_t marketid, SellItemsid, SellItemcnt;
    int RecvDatatype; // 3 for ingots, otherwise coins
    std::int64_t RecvDatacnt, BuyerPid;
    std::string BuyerName;
    std::int64_t RecordsTime;
};
inline Run<std::vector<StallSale>> gdStallSellRecord;
void g_stall_sell_record_clear();
void g_stall_sell_record_add(std::int64_t marketid, std::int64_t SellItemsid, std::int64_t SellItemcnt,
                             int RecvDatatype, std::int64_t RecvDatacnt, std::int64_t BuyerPid,
                             const std::string& BuyerName, std::int64_t RecordsTime);

// The pool of red packets that the whole server shares: the ingots that players put in and took out.
struct Donation {
    std::string playername;
    std::int64_t donatenum;
    bool operator==(const Donation&) const = default;
};
struct AcceptRecord {
    std::string playername;
    std::int64_t acceptnum;
    bool operator==(const AcceptRecord&) const = default;
};
inline Run<std::vector<Donation>> gdQmhbDonateRecord;
inline Run<std::vector<AcceptRecord>> gdQmhbAcceptRecord;
void g_qmgb_donate_record_clear();
void g_qmgb_accept_record_clear();
void g_qmgb_donate_record_add(const std::string& playername, std::int64_t donatenum);
void g_qmgb_accept_record_add(const std::string& playername, std::int64_t acceptnum);

struct HotSpringPlayer {
    std::int64_t pid;
    std::string name;
    int job, gender, reborn, lvl;
    std::int64_t score;
};
inline Run<std::vector<HotSpringPlayer>> gdWQPDDList;
void g_wqpd_list_clear();
void g_wqpd_list_add(std::int64_t pid, const std::string& name, int job, int gender, int reborn, int lvl,
                     std::int64_t score);

// Winners at the lucky wheel, who win items, and at the yuanbao wheel, who win ingots. If the server's text
// lacks the prize, all texts stay empty.
struct WheelWinner {
    std::int64_t pid;
    int nType; // 0 lucky wheel, 1 yuanbao wheel
    std::int64_t nTime;
    std::string name{}, sid{}, cnt{}, AcerCount{};
};
inline Run<std::vector<WheelWinner>> gdXYZPList, gdYBZPList;
void g_xyzp_list_clear();
void g_ybzp_list_clear();
void g_xyzp_list_add(std::int64_t pid, int nType, const std::string& strData, std::int64_t nTime);

// The looks that the player owns, by type, and the levels that looks have reached by devouring others, by
// type and id.
struct OwnedLook {
    int fashiontype, fashionid;
    std::int64_t deadline; // world time; 0 for a look that never expires
};
struct LookGrowth {
    int type, id, level;
    std::int64_t exp;
    int active;
};
inline Run<std::map<int, std::vector<OwnedLook>>> gdFashList;
inline Run<std::map<int, std::map<int, LookGrowth>>> gdSZTSData;
void g_SomeData_CLear(); // clears both
void g_Fast_list_All(int fashiontype, int fashionid, std::int64_t deadline);
void g_fashionDevour_data(int type, int id, int level, std::int64_t exp, int active);

struct BowlWinner {
    std::string name;
    std::int64_t pid, reqgold, getgold; // ingots paid and won
};
inline Run<std::vector<BowlWinner>> gdJbpData;
void g_jbp_DataClear();
void g_jbp_Data(const std::string& name, std::int64_t pid, std::int64_t reqgold, std::int64_t getgold);
