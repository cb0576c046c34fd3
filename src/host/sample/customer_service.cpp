// Plays the customer service. Nothing leaves the machine.
#include "core/customer_service.h"

#include "core/common_func.h"
#include "core/seconds.h"
#include "host/core/text.h"
#include "host/desk/drawer.h"
#include "host/host.h"
#include "value/run.h"
#include "value/table_text.h"
#include "value/text.h"

namespace {

// Keeps the questions in memory and answers the customer service calls from there. Each call ends
// in reply, which wraps the data in a record with code 0, writes it as table text and sends it
// later as the message of a finished HTTP request. When the host gives no answers, reply stays
// silent, and the waiting label disappears only through its own timeout. Picked pictures take
// another path and arrive as a platform event.
constexpr std::int64_t firstId = 20481;
constexpr double answerTimeout = 10;

Run<std::vector<Value>> questions;
Run<int> picturesPicked;

Value ask(const std::string& title, const std::string& content, std::int64_t time) {
    Value question = readRecord("{ status = 0, answertime = 0, answer = 'null' }");
    // The id is worked out before the question is added, so the first gets 20481 and the second
    // 20482. getQuestionDetail turns an id back into an index, which works only while questions
    // are neither removed nor reordered.
    question.set("qid", firstId + std::ssize(*questions));
    question.set("title", title);
    question.set("content", content);
    question.set("createtime", time);
    return questions->emplace_back(question);
}

void reply(int request, const Value& data) {
    Host& host = Host::current();
    if (!host.answers) return;
    Value record = Value::table();
    record.set("code", 0);
    record.set("data", data);
    const std::string text = writeTableText("Response", record);
    // A response lacks the first line that a saved table begins with.
    const std::string body = CommonFunc::u8toa(text.substr(text.find('\n') + 1));
    // Sent after a short delay, so the caller has returned before its answer arrives. The values
    // are captured by copy because the locals are gone by then.
    host.later(0.15, [=] { msgChange("MSGHttpPostFormRet", request, 0, body); });
}

const SampleData older([](Host&) {
    const std::int64_t now = CommonFunc::getWorldTime();
    Value question =
        ask("充值没有到账", "昨晚充值了30元，元宝一直没有到账，请帮忙查一下。", now - 2 * Seconds::day);
    question.set("status", 2);
    question.set("answertime", now - Seconds::day);
    question.set("answer", "您好，元宝已经补发到您的角色，请查收。给您带来不便，非常抱歉。");
});

const DrawerRow form{"社交", "客服", way::open("CustomerServicePanel"), "CustomerServicePanel"};
const Way list{"MyQuestionPanel", {way::to("CustomerServicePanel"), way::tap("Button_MyQuestion")}};
const Way detail{"QuestionDetailPanel", {way::to("MyQuestionPanel"), way::tap("Button_Check")}};

} // namespace

void HttpPostFunc::CSSubmitQuestion(const std::string& text, const std::optional<std::string>& files) {
    Host::current().called("CSSubmitQuestion " + text + (files ? " " + *files : ""));
    std::vector<std::string> fields = split(text, '|');
    // Makes sure that fields 1 and 4 exist even when the text has fewer separators; the added ones
    // are empty.
    fields.resize(5);
    if (Host::current().answers) ask(fields[1], fields[4], CommonFunc::getWorldTime());
    reply(Submission, {});
}

void HttpPostFunc::CSGetMyQusetion() {
    Value all = Value::table();
    // The keys count from 1, as in a Lua list.
    for (const Value& question : *questions) all.set(all.size() + 1, question);
    reply(MyQuestions, all);
}

void HttpPostFunc::getQuestionDetail(std::int64_t question) {
    // An id below firstId becomes a huge unsigned number, so the one comparison below catches both
    // ends: 20480 gives -1 and fails, and 20482 gives index 1.
    const auto index = static_cast<std::size_t>(question - firstId);
    reply(OneQuestion, index < questions->size() ? (*questions)[index] : Value());
}

void HttpPostFunc::sendPicture() {
    // Raised before use, so the first picture is IMG_0001.jpg and each pick has a new name.
    const std::string path = format("/sdcard/DCIM/IMG_%04d.jpg", ++*picturesPicked);
    Host::current().later(0.15, [path] { g_dispatcherEvent("lgc_platform", pickedPicture, path); });
}

// Returns null when the host makes no widgets. Otherwise the label starts hidden, and start shows
// it.
NodePtr Checker::create() {
    if (!Host::current().makesWidgets) return nullptr;
    auto words = std::make_unique<Label>("正在提交，请稍候…", 24);
    words->setName("checker");
    words->setOutline(Colour{0, 0, 0});
    words->setPosition(canvasCentre);
    words->setVisible(false);
    return words;
}

void Checker::start(Node& checker) {
    checker.setVisible(true);
    // The timer is set on the label itself and refers to it, and hides it after 10 seconds even if
    // no answer comes.
    checker.after(answerTimeout, [&checker] { stop(checker); });
}

void Checker::stop(Node& checker) { checker.setVisible(false); }
