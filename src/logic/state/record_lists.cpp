/*
 * Fills and clears the shared lists. Packets and winners go through append, which limits their
 * length; sales, hot spring players and bowl winners are added without a limit and grow until they
 * are cleared. The looks are kept in maps by type, where a repeated id updates its entry instead
 * of adding one. The text of a wheel winner is split into its fields here.
 */
#include "logic/state/record_lists.h"

#include <algorithm>

namespace {

// Makes room before adding: with 20 packets held, the next one removes the first and the length
// stays 20. The maximum must be at least 1, because erasing from an empty vector is undefined.
template <class Entry> void append(Run<std::vector<Entry>>& log, std::size_t most, Entry entry) {
    if (log->size() >= most) log->erase(log->begin());
    log->push_back(std::move(entry));
}
constexpr std::size_t mostPackets = 20, mostWinners = 100;

// Returns the text after the last blank and shortens the line to what comes before that blank. The
// line must contain one: without it rfind gives npos, and resizing to that length throws.
std::string cutLastWord(std::string& line) {
    const std::size_t blank = line.rfind(' ');
    std::string word = line.substr(blank + 1);
    line.resize(blank);
    return word;
}

} // namespace

void g_stall_sell_record_clear() { gdStallSellRecord->clear(); }
void g_stall_sell_record_add(std::int64_t marketid, std::int64_t SellItemsid, std::int64_t SellItemcnt,
                             int RecvDatatype, std::int64_t RecvDatacnt, std::int64_t BuyerPid,
                             const std::string& BuyerName, std::int64_t RecordsTime) {
    gdStallSellRecord->push_back(
        {marketid, SellItemsid, SellItemcnt, RecvDatatype, RecvDatacnt, BuyerPid, BuyerName, RecordsTime});
}

void g_qmgb_donate_record_clear() { gdQmhbDonateRecord->clear(); }
void g_qmgb_accept_record_clear() { gdQmhbAcceptRecord->clear(); }
void g_qmgb_donate_record_add(const std::string& playername, std::int64_t donatenum) {
    append(gdQmhbDonateRecord, mostPackets, {playername, donatenum});
}
void g_qmgb_accept_record_add(const std::string& playername, std::int64_t acceptnum) {
    append(gdQmhbAcceptRecord, mostPackets, {playername, acceptnum});
}

void g_wqpd_list_clear() { gdWQPDDList->clear(); }
void g_wqpd_list_add(std::int64_t pid, const std::string& name, int job, int gender, int reborn, int lvl,
                     std::int64_t score) {
    gdWQPDDList->push_back({pid, name, job, gender, reborn, lvl, score});
}

void g_xyzp_list_clear() { gdXYZPList->clear(); }
void g_ybzp_list_clear() { gdYBZPList->clear(); }
void g_xyzp_list_add(std::int64_t pid, int nType, const std::string& strData, std::int64_t nTime) {
    // Each of the two types has its own list, and other types are ignored.
    if (nType != 0 && nType != 1) return;
    const bool winsItems = nType == 0;
    WheelWinner winner{pid, nType, nTime};
    // A name can contain spaces, so the prize is read from the end.
    if (std::ranges::count(strData, ' ') >= (winsItems ? 2 : 1)) {
        // "Red Fox 501 3" from the lucky wheel gives cnt "3", then sid "501", and leaves the name
        // "Red Fox". The yuanbao wheel needs one cut only. Counting the blanks first guarantees
        // one for each cut.
        winner.name = strData;
        (winsItems ? winner.cnt : winner.AcerCount) = cutLastWord(winner.name);
        // This cut must come second, because the sid is the last word only once the count is gone.
        if (winsItems) winner.sid = cutLastWord(winner.name);
    }
    append(winsItems ? gdXYZPList : gdYBZPList, mostWinners, std::move(winner));
}

void g_SomeData_CLear() {
    gdFashList->clear();
    gdSZTSData->clear();
}
void g_Fast_list_All(int fashiontype, int fashionid, std::int64_t deadline) {
    // The index creates an empty list the first time a type appears.
    std::vector<OwnedLook>& looks = (*gdFashList)[fashiontype];
    const auto known = std::ranges::find(looks, fashionid, &OwnedLook::fashionid);
    // A known look only gets the new deadline and keeps its place, so an id appears once in its
    // type.
    if (known != looks.end())
        known->deadline = deadline;
    else
        looks.push_back({fashiontype, fashionid, deadline});
}
void g_fashionDevour_data(int type, int id, int level, std::int64_t exp, int active) {
    std::map<int, LookGrowth>& looks = (*gdSZTSData)[type];
    // Any level but 0 replaces the whole record. Level 0 removes it, which does nothing if the id
    // is unknown.
    if (level)
        looks[id] = {type, id, level, exp, active};
    else
        looks.erase(id);
}

void g_jbp_DataClear() { gdJbpData->clear(); }
// Nothing is merged by pid, so a player can appear several times.
void g_jbp_Data(const std::string& name, std::int64_t pid, std::int64_t reqgold, std::int64_t getgold) {
    gdJbpData->push_back({name, pid, reqgold, getgold});
}
