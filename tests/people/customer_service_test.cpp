/*
 * Drives the customer-service form, the question list and the detail panel in a simulated game,
 * then checks labels, list columns, notes and recorded calls. With host.answers on, a posted
 * request is answered while game.wait() runs. With it off, nothing comes back until a test calls
 * reply(), which lets it time errors, silence and odd bodies exactly. In these tests 4097 delivers
 * the list, 4098 the result of a submission and 4099 a single question.
 */
#include "core/customer_service.h"
#include "people.h"

namespace {

constexpr char form[] = "CustomerServicePanel", list[] = "MyQuestionPanel", detail[] = "QuestionDetailPanel";

void reply(int request, const char* body, int error = 0) {
    msgChange("MSGHttpPostFormRet", request, error, body);
}
Texts titles(Game& game) { return columnOf(game, list, "ListView_Questions", "Label_Title"); }

} // namespace

TEST_CASE("a submitted question appears in the list, and an older one shows its answer") {
    Game game;
    game.reach(form);
    game.host.answers = true;
    game.widget<TextField>(form, "TextField_Title").type("甲|乙");
    game.widget<TextField>(form, "TextField_Content").type("C");
    game.tap(form, "Button_Submit");
    // The typed | has become the full-width ｜, because the plain one separates the fields of the
    // call.
    CHECK(game.called("CSSubmitQuestion 0|甲｜乙|2026-12-27||C"));
    game.wait(0.5);
    CHECK(wasTold(game, "提交成功!"));
    CHECK(!game.isOpen(form));
    CHECK(titles(game) == Texts{"充值没有到账", "甲｜乙"});
    for (const int row : {1, 2}) {
        game.tap(*rowOf(game, list, "ListView_Questions", row).seek("Button_Check"));
        game.wait(0.3);
        CHECK(game.text(detail, "Label_Reply").empty() == (row == 2));
        CHECK(game.text(detail, "Label_DealTime") == (row == 1 ? "2026-12-26" : ""));
        game.tap(detail, "Button_QD");
    }
    reply(4097, "Response = { code = 0, data = { { qid = 1, title = 'a', status = 0 } } }");
    CHECK(titles(game) == Texts{"a"});
}

TEST_CASE("a question is fetched once, and again after a failure or silence") {
    Game game;
    game.reach(list);
    Node& check = *rowOf(game, list, "ListView_Questions", 1).seek("Button_Check");
    game.tap(check);
    reply(4099, "", 7);
    game.tap(check);
    // The error freed the question at once, but this second request gets no answer, so it has to
    // count as lost after ten seconds before the next tap can ask again.
    game.wait(10.5);
    game.host.answers = true;
    for (int tap = 0; tap < 2; ++tap) game.tap(check);
    game.wait(0.5);
    game.tap(detail, "Button_QD");
    CHECK_FALSE(game.isOpen(detail));

    game.host.answers = false;
    game.tap(check);
    game.wait(9.95);
    // This failure ends the first request at 9.95 seconds. The next tap starts a second one, and
    // 0.1 seconds later (10.05 in total) the first one's time limit must not release it.
    reply(4099, "", 7);
    game.host.answers = true;
    game.tap(check);
    game.wait(0.1); // the first request would now have waited for ten seconds
    game.tap(check);
    game.wait(0.5);
    game.tap(detail, "Button_QD");
    CHECK_FALSE(game.isOpen(detail));
}

TEST_CASE("a question with an impossible date is still listed") {
    Game game;
    game.reach(list);
    reply(4097, "Response = { code = 0, data = { { qid = 1, status = 0, createtime = 1e300 } } }");
    CHECK(columnOf(game, list, "ListView_Questions", "Label_Time") == Texts{"9999-12-31 23:59:59"});
}

TEST_CASE("the form accepts five pictures and no forbidden words, and stays open after a failure") {
    Game game;
    game.reach(form);
    // The label shows what follows the last slash, while the call carries whole paths. The sixth
    // picture, g.jpg, is refused.
    for (const char* path : {"/a.1/b_1.png", "c.jpg", "d.jpg", "e.jpg", "/图片", "g.jpg"})
        g_dispatcherEvent("lgc_platform", HttpPostFunc::pickedPicture, path);
    CHECK(game.text(form, "Label_ImgAddress") == "b_1.png;c.jpg;d.jpg;e.jpg;图片;");
    CHECK(wasTold(game, "上传图片不能超过5张!"));
    game.tap(form, "Button_Submit");
    CHECK(game.called("CSSubmitQuestion 0||2026-12-27|| /a.1/b_1.png|c.jpg|d.jpg|e.jpg|/图片"));
    CHECK(game.isShown(form, "checker"));
    reply(100, "");
    CHECK(!game.isShown(form, "checker"));
    reply(4098, "Response = { code = 0 }", 7);
    CHECK(game.takeNotes() == Texts{"连接失败!"});
    // A refusal, a missing code, a missing Response table and a body that isn't a table at all
    // must end alike.
    for (const char* body : {"Response = { code = 1 }", "Response = {}", "Other = { code = 0 }", "<html>"}) {
        reply(4098, body);
        CHECK(game.takeNotes() == Texts{"提交失败!"});
    }
    game.widget<TextField>(form, "TextField_Content").type("出售外挂");
    game.tap(form, "Button_Submit");
    CHECK(wasTold(game, "文字中含有敏感词！"));
    CHECK(!game.isShown(form, "checker"));
}
