/*
 * Plays the server's part for the mailbox. `sendMail` stores a mail in two places under one id:
 * its fields in "maillist" and its attachments, by position, in "mailitem". The rules look the
 * mail up by the id in the request, change the store and then tell the screens. The "attachment"
 * field holds the number of attachments and must agree with "mailitem", because `take` counts by
 * it.
 */
#include "host/sample/mail.h"

#include "core/common_func.h"
#include "core/items.h"
#include "core/seconds.h"
#include "host/sample/server.h"
#include "logic/people/mailbox.h"
#include "logic/runtime/store.h"
#include "value/text.h"

namespace {

// In hours, so 360. The sample mail sent 200 hours ago still has 160 left.
constexpr int hoursKept = 15 * 24;
constexpr int noSuchMail = 1402, bagIsFull = 1403, alreadyTaken = 1410;

Run<std::int64_t> lastId{9000};

void write(const Mail& mail, const char* field, const Value& value) {
    gdvorlen::set_sub_data("mail", "maillist", mail.id, field, value);
}

Mail named(const Request& request) {
    const Mail mail{request.x};
    // The title serves as proof that the mail exists; a deleted mail has lost it along with its
    // other fields.
    require(bool(mail["title"]), noSuchMail);
    return mail;
}

void take(const Mail& mail) {
    // Asks for a cell for every attachment before the first is given, so that a mail is never
    // taken in part.
    require(BagOperator::getEmptyPosition(bagCells.first, static_cast<int>(mail.attachments())), bagIsFull);
    for (std::int64_t position = 1; position <= mail.attachments(); ++position)
        if (const auto held = mail.attachment(position); held && held->item) giveReward(*held);
    // Only after the loop, which still reads the attachments. The count of 0 makes a second
    // attempt fail with `alreadyTaken`.
    gdvorlen::clear_sub_data("mail", "mailitem", mail.id);
    write(mail, "attachment", 0);
}

const ServerRule reads(Network::MsgMarkMailReadedReq,
                       [](const Request& request) { write(named(request), "readed", 1); });

const ServerRule takes(Network::MsgRcvMailItemReq, "HandleMessageRcvMailItemAck", [](const Request& request) {
    require(named(request).attachments() > 0, alreadyTaken);
    take(named(request));
    msgChange("HandleMessageRcvMailItemAck");
});

const ServerRule takesAll(Network::MsgOneKeyRcvMailItemReq, "HandleMessageOneKeyRcvMailItemAck",
                          [](const Request&) {
                              // If the bag fills up, `take` refuses and the loop ends there. The
                              // older mails stay taken.
                              for (const Mail& mail : mailsOldestFirst())
                                  if (mail.attachments() > 0) take(mail);
                              msgChange("HandleMessageOneKeyRcvMailItemAck");
                          });

const ServerRule deletes(Network::MsgDeleteMailReq, "HandleMessageDeleteMailAck", [](const Request& request) {
    const Mail mail = named(request);
    for (const char* part : {"maillist", "mailitem"}) gdvorlen::clear_sub_data("mail", part, mail.id);
    msgChange("HandleMessageMailDeleteNotify");
});

const SampleData mailbox([](Host&) {
    // The ages fall from 200 hours to 2, so the ids rise in the order of sending.
    write({sendMail("系统", "欢迎来到落霞城", "愿你在这里结识新的伙伴。", {}, 200)}, "readed", 1);
    sendMail("月老", "新婚贺礼", "愿二位永结同心。[g同心结]可以用来升级婚戒。", {{51090, 10}}, 70);
    sendMail("沧海一粟", "今晚集合", "今晚八点在行会大厅集合，一起去[g行会禁地]。", {}, 20);
    sendMail("系统", "维护补偿",
             "亲爱的玩家：\n服务器已于今晨维护完毕，感谢你的耐心等待。请收下这份[g补偿]，祝你游戏愉快！",
             {{50017, 20, true}, {51009, 2}, {60001, 1}}, 2);
});

} // namespace

std::int64_t sendMail(const std::string& sender, const std::string& title, const std::string& content,
                      const std::vector<Reward>& attachments, int hoursAgo) {
    const Mail mail{++*lastId};
    const std::int64_t sent = CommonFunc::getWorldTime() - hoursAgo * Seconds::hour;
    write(mail, "sender", sender);
    write(mail, "title", title);
    write(mail, "content", content);
    write(mail, "createtime", sent);
    write(mail, "deadline", sent + hoursKept * Seconds::hour);
    write(mail, "readed", 0);
    write(mail, "attachment", attachments.size());
    int position = 0;
    // Positions count from 1, as `take` expects. The second reward of the last sample mail becomes
    // "2" with {sid=51009,count=2,bind=0}.
    for (const Reward& each : attachments)
        gdvorlen::set_sub_data("mail", "mailitem", mail.id, std::to_string(++position),
                               format("{sid=%d,count=%d,bind=%d}", each.item, each.count, int(each.bound)));
    return mail.id;
}
