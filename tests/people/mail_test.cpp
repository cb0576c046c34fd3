/*
 * Drives the mail panel through a simulated game: sendMail puts mails into the gdvorlen store,
 * buttons and rows are tapped, and the visible texts and outgoing requests are checked. Server
 * answers can come from the host, once host.answers is set, or be played by hand: the test edits
 * the store, then calls msgChange for a notification or finish for an acknowledgement. Many tests
 * clear the mail module first, so that the list holds just their own mails; the first one relies
 * on mails present from the start.
 */
#include "core/common_func.h"
#include "host/sample/mail.h"
#include "logic/people/mailbox.h"
#include "logic/runtime/store.h"
#include "people.h"

namespace {

constexpr char mail[] = "MailPanel";

Texts titles(Game& game) { return columnOf(game, mail, "ListView", "Label_1"); }
// Comparing with this checks the mail's id as well as the message type, so a request for the wrong
// mail fails the test.
Message deletion(std::int64_t id) { return Message(Network::MsgDeleteMailReq).int64(id); }

// Waits for the rows to fill, then drains the requests sent so far, so that later checks see those
// the test itself causes.
void openMailbox(Game& game) {
    game.open(mail);
    game.wait(0.3);
    game.allSent();
}

} // namespace

TEST_CASE("the newest mail opens first, and delete-all keeps mails with attachments") {
    Game game;
    const int before = CommonFunc::getItemCount(51009);
    game.reach(mail);
    game.host.answers = true;
    CHECK(game.text(mail, "Label_3") == "维护补偿");
    CHECK(columnOf(game, mail, "ListView", "Label_2") == Texts{"(已读)", "(未读)", "(未读)", "(已读)"});
    CHECK(columnOf(game, mail, "ListView", "Label_6").front() == "14天");
    // Two taps in a row must take the items once: the count below is compared with the stock read
    // before the panel opened, and rises by 2.
    game.tap(mail, "Button_dl");
    game.tap(mail, "Button_dl");
    CHECK(game.sent().id == Network::MsgRcvMailItemReq);
    game.wait(1);
    CHECK(CommonFunc::getItemCount(51009) == before + 2);
    CHECK(game.text(mail, "Button_dl") == "删 除");

    game.tap(mail, "Button_qbsc");
    CHECK(wasTold(game, "邮件有附件，请尽快提取！"));
    // Comes too soon after delete-all and is turned away with a message; the wait of 0.5 below is
    // enough for the next press to count.
    game.tap(mail, "Button_dl");
    CHECK(wasTold(game, "邮件操作过快！！"));
    game.wait(0.5);
    CHECK(titles(game) == Texts{"新婚贺礼"});

    // The order matters: Button_dl takes items while a mail still has them and deletes it only
    // afterwards, so everything is collected first.
    for (const char* button : {"Button_yjlq", "Button_dl"}) press(game, mail, button);
    CHECK(titles(game).empty());
    CHECK(!game.isShown(mail, "Button_dl"));
}

TEST_CASE("a mail's items are not asked for while those of all mails are on their way") {
    Game game;
    game.reach(mail);
    game.tap(mail, "Button_yjlq");
    game.tap(mail, "Button_dl");
    CHECK(game.sent().id == Network::MsgOneKeyRcvMailItemReq);
    CHECK_FALSE(game.widget<Button>(mail, "Button_dl").isBright());
    // The code 1402 ends the pending request as a refusal. The items are still in the mails then,
    // so Button_dl must ask for them again.
    finish("HandleMessageOneKeyRcvMailItemAck", 1402);
    game.tap(mail, "Button_dl");
    CHECK(game.sent().id == Network::MsgRcvMailItemReq);
}

TEST_CASE("delete-all deletes only mails that are known to be empty") {
    Game game;
    gdvorlen::clear_module("mail");
    // An item of {0, 0} is a slot already emptied. This mail still holds 50017 in its second slot,
    // so looking at the first slot alone would lose an item.
    sendMail("a", "partly taken", "", {{0, 0}, {50017, 1}});
    const std::int64_t taken = sendMail("a", "taken", "", {{0, 0}, {0, 0}});
    // sendMail runs first, as an argument, and stores a valid item that is then overwritten with
    // text that can't be parsed. The next line removes the item entry altogether. Neither mail may
    // count as empty.
    gdvorlen::set_sub_data("mail", "mailitem", sendMail("a", "unreadable", "", {{0, 0}}), "1", "{sid=");
    gdvorlen::clear_sub_data("mail", "mailitem", sendMail("a", "missing", "", {{0, 0}}));
    openMailbox(game);
    game.tap(mail, "Button_qbsc");
    CHECK(game.sent() == deletion(taken));
}

TEST_CASE("delete-all keeps a mail that has arrived since the list was drawn, even after a double tap") {
    Game game;
    gdvorlen::clear_module("mail");
    sendMail("a", "old", "");
    openMailbox(game);
    // Sent without reopening the panel, so the drawn list doesn't know this mail when the first
    // tap lands. The second tap must not delete it either, though it is listed by then.
    sendMail("a", "new", "");
    doubleTap(game, mail, "Button_qbsc");
    CHECK(titles(game) == Texts{"new"});
    game.wait(0.5);
    press(game, mail, "Button_qbsc");
    CHECK(titles(game).empty());
}

TEST_CASE("a mail whose attachments are all taken has no mark, and can be deleted on its own") {
    Game game;
    gdvorlen::clear_module("mail");
    sendMail("a", "partly taken", "", {{0, 0}, {50017, 1}});
    const std::int64_t taken = sendMail("a", "taken", "", {{0, 0}, {0, 0}});
    openMailbox(game);
    // Looks the row up anew on every call, so the result is current after a tap. Rows count from 1
    // with the newest mail on top: row 1 is "taken", row 2 "partly taken".
    const auto isMarked = [&](int row) {
        return rowOf(game, mail, "ListView", row).seek("Image_70")->isVisible();
    };
    CHECK_FALSE(isMarked(1));
    CHECK(isMarked(2));
    CHECK(game.text(mail, "Button_dl") == "删 除");
    game.tap(mail, "Button_dl");
    CHECK(game.sent() == deletion(taken));
    game.tap(rowOf(game, mail, "ListView", 2));
    CHECK(isMarked(2));
    CHECK(game.text(mail, "Button_dl") == "提 取");
}

TEST_CASE("a mail that claims a billion attachments shows those that it has") {
    Game game;
    const std::int64_t id = sendMail("a", "broken", "", {{50017, 1}, {50091, 1}});
    gdvorlen::set_sub_data("mail", "maillist", id, "attachment", 1'000'000'000);
    openMailbox(game);
    const auto& cells = game.widget<ListView>(mail, "ListView_attach").items();
    // Counts visible cells instead of the list's size, so hidden spare cells don't matter.
    CHECK(std::ranges::count_if(cells, &Node::isVisible) == 2);
}

TEST_CASE("a refusal or silence leaves the mailbox usable") {
    Game game;
    gdvorlen::clear_module("mail");
    const std::int64_t older = sendMail("a", "older", ""), newer = sendMail("a", "newer", "");
    openMailbox(game);
    game.tap(mail, "Button_dl");
    finish("HandleMessageDeleteMailAck", 1402);
    game.tap(mail, "Button_dl");
    // No answer is played here: after 10.5 seconds of silence the button must be usable again.
    game.wait(10.5);
    CHECK(game.widget<Button>(mail, "Button_dl").isBright());
    CHECK(game.allSent() == std::vector{deletion(newer), deletion(newer)});

    // Sends one deletion for each of the two mails. The first is played as a success, with the
    // store changed before the notification, and the second as a refusal; the list is redrawn only
    // after both answers.
    game.tap(mail, "Button_qbsc");
    gdvorlen::clear_sub_data("mail", "maillist", older);
    msgChange("HandleMessageMailDeleteNotify");
    finish("HandleMessageDeleteMailAck");
    CHECK(titles(game).size() == 2); // one answer is still missing
    finish("HandleMessageDeleteMailAck", 1402);
    game.wait(0.3);
    CHECK(titles(game) == Texts{"newer"});
}

TEST_CASE("a double tap deletes only one mail, although the next one opens at once") {
    Game game;
    gdvorlen::clear_module("mail");
    for (const char* title : {"oldest", "older", "newest"}) sendMail("a", title, "");
    openMailbox(game);
    // The next mail opens under the same button, so without a guard the second tap would delete
    // "older" as well.
    doubleTap(game, mail, "Button_dl");
    CHECK(titles(game) == Texts{"older", "oldest"});
    game.wait(0.5);
    game.tap(mail, "Button_dl");
    game.wait(0.3);
    CHECK(titles(game) == Texts{"oldest"});
}

TEST_CASE("a second tap that was meant to take a mail's items doesn't delete it") {
    Game game;
    gdvorlen::clear_module("mail");
    sendMail("a", "gift", "", {{50017, 1}});
    openMailbox(game);
    // Taking the only item turns the button from taking into deleting, so the second tap lands on
    // a delete button. The mail must survive it, and a later press must still work.
    tapTimes(2, 0.6, game, mail, "Button_dl");
    CHECK(titles(game) == Texts{"gift"});
    press(game, mail, "Button_dl");
    CHECK(titles(game).empty());
}

TEST_CASE("a mail that is deleted while the list is being filled leaves it, too") {
    Game game;
    gdvorlen::clear_module("mail");
    std::vector<std::int64_t> ids;
    for (const char* title : {"oldest", "older", "newest"}) ids.push_back(sendMail("a", title, ""));
    openMailbox(game);
    game.tap(mail, "Button_dl");
    game.tap(rowOf(game, mail, "ListView", 2));
    game.tap(mail, "Button_dl");
    // ids is in sending order, so ids[2] is the top row and ids[1] the second. Nothing waits
    // between the two notifications, so the second arrives while the list is still being refilled.
    for (const std::int64_t deleted : {ids[2], ids[1]}) {
        gdvorlen::clear_sub_data("mail", "maillist", deleted);
        msgChange("HandleMessageMailDeleteNotify");
    }
    game.wait(0.3);
    CHECK(titles(game) == Texts{"oldest"});
}

TEST_CASE("a mail that was picked before the deletion of another one is answered stays open") {
    Game game;
    gdvorlen::clear_module("mail");
    const std::int64_t oldest = sendMail("a", "oldest", ""), older = sendMail("a", "older", "");
    const std::int64_t deleted = sendMail("a", "deleted", "");
    openMailbox(game);
    game.tap(mail, "Button_dl");
    game.tap(rowOf(game, mail, "ListView", 2));
    // A newest mail would normally open first; here it must stay unread because the player has
    // already picked "older".
    sendMail("a", "new", "");
    gdvorlen::clear_sub_data("mail", "maillist", deleted);
    msgChange("HandleMessageMailDeleteNotify");
    game.wait(0.3);
    CHECK(titles(game) == Texts{"new", "older", "oldest"});
    CHECK(columnOf(game, mail, "ListView", "Label_2") == Texts{"(未读)", "(已读)", "(未读)"});
    game.allSent();
    game.tap(mail, "Button_dl");
    CHECK(game.sent() == deletion(older));

    gdvorlen::clear_sub_data("mail", "maillist", older);
    msgChange("HandleMessageMailDeleteNotify");
    game.wait(0.05);
    // The list is now "new", "oldest", so row 2 is "oldest". The pick must outlast the rest of the
    // filling, as the deletion below shows.
    game.tap(rowOf(game, mail, "ListView", 2)); // while the list fills
    game.wait(0.5);
    game.allSent();
    game.tap(mail, "Button_dl");
    CHECK(game.sent() == deletion(oldest));
}

TEST_CASE("an invalid attachment description is rejected, and a valid one replaces all of the last one") {
    Game game;
    const auto stored = [](const char* part, const char* key) {
        return gdvorlen::get_sub_data("mailiteminfo", part, 1, key);
    };
    // Covers what the parser accepts: both separators, a trailing comma, a repeated key whose last
    // value wins (sid becomes 7), numeric and named keys, an exponent (-1.5e1 is -15), an escaped
    // character and an empty nested table.
    CHECK(g_parse_mail_item_info("{ sid=1; sid=7, bind=1, exdata={ [3]=-1.5e1, a='\\65', b={} }, }") == 1);
    CHECK(gdvorlen::get_sub_size("mailiteminfo", "exdata") == 3);
    CHECK(stored("exdata", "type") == 3);
    CHECK(stored("exdata", "value") == -15);
    for (const char* unreadable : {"", "5", "{sid=1", "{sid=1} x", "{sid=nil}", "{sid=0x10}", "{sid=1 --\n}",
                                   "{exdata=init_table_safely(gdItems)}", "{[1.0]=2}", "a={}"})
        CHECK_MESSAGE(g_parse_mail_item_info(unreadable) == 0, std::string(unreadable));
    // The rejected texts above, some of which begin with a valid sid=1, must leave the last good
    // result untouched.
    CHECK(stored("baseinfo", "sid") == 7);
    CHECK(g_parse_mail_item_info("{sid=8}") == 1);
    // Fields that the new text doesn't mention fall back to 0 or vanish instead of keeping the
    // values of the previous parse.
    CHECK(stored("baseinfo", "bind") == 0);
    CHECK(gdvorlen::get_sub_size("mailiteminfo", "exdata") == 0);
}

TEST_CASE("a mail with the earliest possible deadline is shown as expired") {
    Game game;
    const std::int64_t id = sendMail("系统", "旧信", "", {});
    // Subtracting a positive current time from INT64_MIN doesn't fit into 64 bits; a wrapped
    // result would be positive and show the mail as valid for ages.
    gdvorlen::set_sub_data("mail", "maillist", id, "deadline", INT64_MIN);
    openMailbox(game);
    CHECK(columnOf(game, mail, "ListView", "Label_6").front().starts_with('-'));
}
