// Customer service: the form for a question, the list of the player's questions, and one of
// them with its answer.
#include "core/customer_service.h"

#include "core/clock.h"
#include "core/common_func.h"
#include "logic/role/player_text.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/time_text.h"
#include "screens/parts/combo_box.h"
#include "value/table_text.h"
#include "value/text.h"

#include <cctype>

namespace {

using namespace HttpPostFunc;

constexpr int questionTypes = 8, mostPictures = 5, forbiddenWords = 80;

// In such an event, value 1 tells which request is answered, value 2 is 0 if the reply arrived,
// and value 3 is the body.
bool isWebReply(const Event& event) { return event.is("msg_change", "MSGHttpPostFormRet"); }
bool hasArrived(const Event& reply) { return reply.value(2).num() == 0; }

// Returns nothing for a failure or an unreadable body.
Value successIn(const Event& reply) {
    const std::string body = reply.value(3).text();
    // A body that is already UTF-8 is read as it is; converting it as well would garble it.
    const Value record = readRecord(isUtf8(body) ? body : CommonFunc::atou8(body), "Response");
    // The empty Value counts as false, and its "data" isn't a table, so callers can test the
    // result without looking at the code again.
    return record["code"] == 0 ? record : Value();
}

// The first "word.letters" in the path, or else everything after its last slash.
std::string fileNameIn(const std::string& path) {
    // The cast is needed because std::isalpha is undefined for negative values, which the bytes of
    // non-ASCII characters can have.
    const auto isLetter = [&](std::size_t at) { return std::isalpha(static_cast<unsigned char>(path[at])); };
    const auto isWord = [&](std::size_t at) {
        return std::isalnum(static_cast<unsigned char>(path[at])) || path[at] == '_';
    };
    // For "/tmp/v1.2/photo_1.png", the dot in "v1.2" is passed over because no letter follows it,
    // and the next one gives "photo_1.png". The search starts at 1, since a dot at the very
    // beginning has no word before it.
    for (std::size_t dot = path.find('.', 1); dot != path.npos; dot = path.find('.', dot + 1)) {
        // `past` may reach the end of the string, where path[past] is the null character and ends
        // the loop.
        std::size_t first = dot, past = dot + 1;
        while (first > 0 && isWord(first - 1)) --first;
        while (isLetter(past)) ++past;
        if (first < dot && past > dot + 1) return path.substr(first, past - first);
    }
    // Without a slash, rfind returns npos, and npos + 1 wraps to 0, so the whole path is returned.
    return path.substr(path.rfind('/') + 1);
}

std::string stateOf(const Value& question) {
    return getLayoutString("common", format("qusetionsState%d", question["status"]));
}

std::string dayOf(const Value& time) {
    const LocalTime at = localTime(time.num());
    return format("%d-%02d-%02d", at.year, at.month, at.day);
}

std::string secondOf(const Value& time) {
    return format("%s:%02d", stampText(time.num()), localTime(time.num()).second);
}

// What the three screens share: their close button leads back to the main interface.
class ServiceScreen : public Screen {
protected:
    explicit ServiceScreen(const OpenArgs& open) : Screen(open) {
        find<Button>("Button_Close").onTap([this] { leave(); });
    }

    void leave() {
        showMainInterface();
        close();
    }
};

// Collects the fields and the chosen pictures and submits them together. The result comes later as
// a web reply: success leads on to the list of questions, while a failure leaves the form open
// with what has been typed.
class CustomerServicePanel final : public ServiceScreen {
public:
    explicit CustomerServicePanel(const OpenArgs& open) : ServiceScreen(open) {
        offerTypes();
        // There may be no checker, so each use tests the reference first. It runs from a
        // submission until the next web reply.
        if (NodePtr made = Checker::create()) checker = addChild(std::move(made));
        const LocalTime today = localTime(static_cast<std::int64_t>(Clock::device()));
        find<TextField>("TextField_Time").setText(format("%d-%d-%d", today.year, today.month, today.day));
        find<Button>("Button_Submit").onTap([this] { submit(); });
        // The chosen path isn't returned here; it comes back as the `pickedPicture` event, which
        // onEvent passes to addPicture.
        find<Button>("Button_SendPicture").onTap(sendPicture);
        find<Button>("Button_MyQuestion").onTap([this] { leaveForList(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("lgc_platform", pickedPicture)) addPicture(event.target);
        if (!isWebReply(event)) return;
        // Comes before the checks below, so that the checker also stops when the reply reports a
        // failure.
        if (checker) Checker::stop(*checker);
        if (!hasArrived(event) || event.value(1) != Submission) return;
        if (!successIn(event)) return uiNotify("submitFailed", "", 0);
        uiNotify("submitSuccess", "", 0);
        leaveForList();
    }

private:
    void offerTypes() {
        auto& types = find<Widget>("Panel_Type").add<SelfComboBox>();
        for (int number = 1; number <= questionTypes; ++number)
            types.addItem(getLayoutString("common", format("CSQuestionType%d", number)));
        types.setShowLabelIndex(1);
        // The box counts its items from 1, the request counts types from 0: item 8 is sent as 7.
        // The box starts on item 1, which matches the initial 0 of `type`.
        types.setItemCallBack([this](int number) { type = number - 1; });
    }

    void submit() {
        // The order is type, title, time, mail, content. Type 2 with the title "a|b" begins with
        // "2|a｜b|", so a separator typed by the player can't shift the fields after it.
        std::string text = std::to_string(type);
        for (const char* field : {"TextField_Title", "TextField_Time", "TextField_Mail", "TextField_Content"})
            text += "|" + replaceAll(find<TextField>(field).text(), "|", "｜"); // "|" separates the fields
        // The filter sees all fields at once, and a forbidden word in one of them keeps the whole
        // question from being sent.
        if (!g_get_string_permit(text).permitted) return uiNotify("", "", forbiddenWords);
        CSSubmitQuestion(text, files);
        if (checker) Checker::start(*checker);
    }

    void addPicture(const std::string& path) {
        // A sixth picture is refused before anything changes, so the count, the paths and the
        // shown names stay in step.
        if (pictures == mostPictures) return uiNotify("sendMorePicture", "", 0);
        ++pictures;
        // The first path must not get a separator in front: "a.png" and then "b.png" give
        // "a.png|b.png". Until a picture is chosen, `files` has no value at all.
        files = files ? *files + "|" + path : path;
        fileNames += fileNameIn(path) + ";";
        find<Label>("Label_ImgAddress").setText(fileNames);
    }

    void leaveForList() {
        openScreen("MyQuestionPanel");
        leave();
    }

    NodeRef<> checker;
    int type = 0, pictures = 0;
    std::optional<std::string> files; // paths, separated by "|"
    std::string fileNames;            // as the player sees them
};

// Requests the list on opening and fills it when the reply arrives. The button of a row requests
// that question's details, and their reply opens them as a pop-up over the list.
class MyQuestionPanel final : public ServiceScreen {
public:
    explicit MyQuestionPanel(const OpenArgs& open) : ServiceScreen(open) {
        list.setModel(loadWidget("MyQuestionItem"));
        CSGetMyQusetion();
    }

    void onEvent(const Event& event) override {
        if (!isWebReply(event)) return;
        // Comes before the checks for failure, so that the player can ask for the same question
        // again after a failed reply.
        if (event.value(1) == OneQuestion) asked.reset();
        if (!hasArrived(event)) return;
        const Value data = successIn(event)["data"];
        // This also covers a reply that reports a failure, and leaves the present list as it is.
        if (!data.isTable()) return;
        if (event.value(1) == OneQuestion) addPopup(*this, "QuestionDetailPanel", {data});
        if (event.value(1) != MyQuestions) return;
        list.clear();
        for (const Value& question : data.list()) fill(list.addItem(), question);
    }

private:
    void fill(Widget& row, const Value& question) {
        find<Label>("Label_Id", &row).setText(question["qid"].text());
        find<Label>("Label_Title", &row).setText(question["title"].text());
        find<Label>("Label_Time", &row).setText(secondOf(question["createtime"]));
        find<Label>("Label_State", &row).setText(stateOf(question));
        find<Button>("Button_Check", &row).onTap([this, id = question["qid"].num()] { ask(id); });
    }

    void ask(std::int64_t question) {
        constexpr double longestWait = 10; // seconds
        // Repeated taps on one question send a single request while it is pending; a tap on
        // another question goes through and takes its place.
        if (asked == question) return;
        asked = question;
        getQuestionDetail(question);
        // The timer of an earlier question would clear `asked` too soon. With one question asked
        // at 0 seconds and another at 6, it would fire at 10, not at 16.
        stop(silence);
        silence = after(longestWait, [this] { asked.reset(); });
    }

    std::optional<std::int64_t> asked; // the question whose details are on their way
    int silence = 0;                   // the timer that gives up waiting for them
    ListView& list = find<ListView>("ListView_Questions");
};

// Opened with the question's record.
class QuestionDetailPanel final : public ServiceScreen {
public:
    explicit QuestionDetailPanel(const OpenArgs& open) : ServiceScreen(open) {
        const Value question = open.value(1), answered = question["answertime"], answer = question["answer"];
        setPosition(windowPlace);
        find<Button>("Button_QD").onTap([this] { leave(); });
        auto &title = find<Label>("Label_Title"), &state = find<Label>("Label_State");
        title.setText(question["title"].text());
        state.setText("(" + stateOf(question) + ")");
        // The state stands right behind the title, so the title's text must be set before its
        // width is read.
        state.setX(title.position().x + title.size().w);
        find<Label>("Label_SubmitTime").setText(dayOf(question["createtime"]));
        // A question without an answer time gets an empty label instead of a date counted from 0.
        find<Label>("Label_DealTime").setText(answered.num() > 0 ? dayOf(answered) : "");
        find<Label>("Label_Content").setText(question["content"].text());
        find<Label>("Label_Reply").setText(answer.isText("null") ? "" : answer.text());
    }
};

const ScreenOf<CustomerServicePanel> form{"CustomerServicePanel"};
const ScreenOf<MyQuestionPanel> questions{"MyQuestionPanel"};
const ScreenOf<QuestionDetailPanel> detail{"QuestionDetailPanel"};

} // namespace
