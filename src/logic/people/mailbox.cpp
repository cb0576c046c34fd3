/*
 * Gives access to mails in the store and unpacks an item's description into it. A Mail holds only
 * its id, so its fields and attachments are looked up again at each call.
 */
#include "logic/people/mailbox.h"

#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "value/table_text.h"

namespace {
const StartupStep loaded("script/mail_fun");
}

Value Mail::operator[](const Key& field) const {
    return gdvorlen::get_sub_data("mail", "maillist", id, field);
}

std::optional<Reward> Mail::attachment(std::int64_t position) const {
    const Value record =
        readRecord(gdvorlen::get_sub_data("mail", "mailitem", id, std::to_string(position)).text());
    if (!record) return {};
    return Reward{record["sid"].num(), record["count"].num(), record["bind"] == 1};
}

// An attachment that can't be read may still hold something, so it makes the answer false. A mail
// without attachments is empty.
bool Mail::isSurelyEmpty() const {
    for (std::int64_t position = 1; position <= attachments(); ++position)
        if (const auto held = attachment(position); !held || held->item != 0) return false;
    return true;
}

std::vector<Mail> mailsOldestFirst() {
    std::vector<Mail> mails;
    for (const Key& id : gdvorlen::get_sub_id_table("mail", "maillist")) mails.push_back({id.number()});
    return mails;
}

int g_parse_mail_item_info(std::string_view description) {
    const Value record = readRecord(description);
    if (!record) return 0;
    // Missing fields are written as 0, so that no value of the previous item remains.
    for (const char* field : {"iid", "sid", "bind", "count", "job", "gender"})
        gdvorlen::set_sub_data("mailiteminfo", "baseinfo", 1, field, record[field] ? record[field] : 0);
    gdvorlen::clear_sub_all("mailiteminfo", "exdata"); // removes those of the last item
    const Value extra = record["exdata"];
    int row = 0;
    for (const Key& key : extra.keys()) {
        // Rows count from 1, and the increment here also sets the row for the value below.
        gdvorlen::set_sub_data("mailiteminfo", "exdata", ++row, "type", key);
        gdvorlen::set_sub_data("mailiteminfo", "exdata", row, "value", extra[key]);
    }
    return 1;
}
