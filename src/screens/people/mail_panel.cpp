/*
 * Lists the player's mails with the text and attachments of the selected one, and lets the player
 * take attachments or delete mails. build reads the mailbox into `listed` and fills the rows from
 * it, and select shows a mail and reports it as read. Requests leave through the buttons, and
 * their outcomes return through onEvent or onNoAnswer, which refresh the action button, the marks
 * or the whole list. `shown` and `takes` connect these paths, as they decide what the action
 * button does and whether it is dimmed.
 */
#include "core/seconds.h"
#include "logic/events/server_days.h"
#include "logic/people/mailbox.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/rest.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

#include <algorithm>
#include <cmath>

namespace {

enum Notice { TooFast = 18029, AttachmentsLeft = 18030 };

constexpr Colour readInk{122, 112, 109}, unreadInk{27, 159, 15}, bodyInk{254, 236, 180};
constexpr int bodyLetters = 20;
constexpr float bodyWidth = 520;
constexpr Size cellSize{83, 73};
constexpr std::int64_t cellsInSight = 5, mostCells = 100; // a broken server may claim any number

// The names of these files are the wrong way round: "sel" is the plain row.
constexpr const char *plainRow = "data-a/ui/unplist/mail_tips_sel.jpg",
                     *selectedRow = "data-a/ui/unplist/mail_tips.jpg";

class MailPanel final : public Screen {
public:
    explicit MailPanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_exit");
        purge.onTap([this] { deleteAll(); });
        find<Button>("Button_yjlq").onTap([this] {
            if (wasComplete) sendOnce(Message(Network::MsgOneKeyRcvMailItemReq), signs(allTaken));
            showActionState();
        });
        action.onTap([this] { takeOrDelete(); });
        list.setModel(loadWidget("MailListItem"));
        body.setModel(loadWidget("RichTextItem"));
        strip.setModel(loadWidget("MailAttachmentItem"));
        build();
    }

    void onEvent(const Event& event) override {
        // A deletion can end in a change, a refusal or silence. All three reach deletionAnswered,
        // which would otherwise wait for the end of "delete all" in vain.
        if (event.is("msg_change", deleted)) deletionAnswered(true);
        if (isRefusal(event, "HandleMessageDeleteMailAck")) deletionAnswered(false);
        for (const char* taking : {taken, allTaken})
            if (event.is("msg_change", taking) || isRefusal(event, taking)) takingAnswered();
    }

    void onNoAnswer(const Message& request) override {
        if (request.id == Network::MsgDeleteMailReq) deletionAnswered(false);
        if (request.id == Network::MsgRcvMailItemReq || request.id == Network::MsgOneKeyRcvMailItemReq)
            showActionState();
    }

private:
    static constexpr char deleted[] = "HandleMessageMailDeleteNotify",
                          taken[] = "HandleMessageRcvMailItemAck",
                          allTaken[] = "HandleMessageOneKeyRcvMailItemAck";

    struct Row {
        Widget* widget;
        Mail mail;
    };

    // A success arrives as a change, a refusal as the answer.
    static Outcomes signs(const char* change) {
        return {Outcome::event("msg_change", change), Outcome::answer()};
    }
    static void requestDeletion(const Mail& mail) {
        sendOnce(Message(Network::MsgDeleteMailReq).int64(mail.id), signs(deleted));
    }

    void build() {
        listed = mailsOldestFirst();
        // The rows hold pointers to widgets of the list, so they are dropped before it is filled
        // anew.
        rows.clear();
        // Without a shown mail, the first row to be added is selected below.
        if (shown && !isListed(*shown)) shown.reset();
        action.setVisible(!listed.empty());
        if (listed.empty()) return showNoMail();
        // Set before the call, because the callback for the last row clears it.
        isFilling = true;
        if (!shown) list.scrollTo({}); // to the first mail, which is selected
        fillList(list, listed.size(), [this](Widget& row, int number) {
            // The numbers start at 1 and the newest mail comes first: of three mails, number 1 is
            // listed[2] and number 3 is listed[0].
            const Row& added = rows.emplace_back(Row{&row, listed[listed.size() - number]});
            fill(added);
            if (!shown)
                select(added);
            else if (isShown(added))
                markShown(added);
            if (rows.size() < listed.size()) return;
            isFilling = false;
            wasComplete = true;
        });
    }

    bool isListed(const Mail& mail) const { return std::ranges::count(listed, mail.id, &Mail::id) > 0; }

    void showNoMail() {
        // Rows from an earlier build may still be on their way and would appear in the emptied
        // list.
        stopFilling(list);
        for (ListView* each : {&list, &body, &strip}) each->clear();
        for (Label* each : {&sender, &sentAt, &title}) each->setText("");
    }

    void fill(const Row& row) {
        const Mail& mail = row.mail;
        // Rounds down, so that 2.5 days show as 2. A deadline that passed an hour ago gives -1,
        // where a mere cast would give 0.
        const double daysLeft =
            std::floor((double(mail["deadline"].num()) - double(storedWorldTime())) / Seconds::day);
        label(row, 1).setText(mail["title"].text());
        label(row, 2).setText("(未读)");
        label(row, 2).setColour(unreadInk);
        label(row, 4).setText(mail["sender"].text());
        label(row, 6).setText(format("%d天", static_cast<std::int64_t>(daysLeft)));
        showMark(row, !mail.isSurelyEmpty());
        if (mail["readed"] == 1) showRead(row);
        // The row is captured as a copy, because a reference into `rows` would dangle when the
        // vector grows or is cleared.
        row.widget->onTap([this, row] { select(row); });
    }

    Label& label(const Row& row, int number) { return find<Label>(format("Label_%d", number), row.widget); }
    void showMark(const Row& row, bool on) { find<Widget>("Image_70", row.widget).setVisible(on); }

    void showRead(const Row& row) {
        label(row, 2).setText("(已读)");
        for (int number = 1; number <= 6; ++number) label(row, number).setColour(readInk);
    }

    void showFocus(const Row& row, bool on) {
        find<Image>("Image_bg", row.widget).setPicture(on ? selectedRow : plainRow);
        row.widget->setFocused(on);
    }

    // Compares ids, since `shown` and the rows each hold a Mail of their own.
    bool isShown(const Row& row) const { return shown && shown->id == row.mail.id; }

    // Enough on its own when the list is filled again and the shown mail is still there: its text
    // and attachments are already on display, and just the new row needs its marks.
    void markShown(const Row& row) {
        showFocus(row, true);
        selection.select(*row.widget);
        showRead(row);
    }

    void select(const Row& row) {
        if (isShown(row)) return;
        // Must run before `shown` changes, because isShown finds the earlier row through it.
        for (const Row& before : rows)
            if (isShown(before)) showFocus(before, false);
        shown = row.mail;
        sendRequest(Message(Network::MsgMarkMailReadedReq).int64(row.mail.id));
        markShown(row);
        sender.setText(row.mail["sender"].text());
        sentAt.setText(stampText(row.mail["createtime"].num()));
        title.setText(row.mail["title"].text());
        for (ListView* each : {&body, &strip}) each->scrollTo({});
        showBody(row.mail["content"].text());
        showAttachments();
        // Uses `takes`, which showAttachments has just set for this mail.
        showMark(row, takes);
    }

    void showBody(const std::string& words) {
        // The row needs its height before the rich text is added, so a plain label measures the
        // words first. The extra quarter leaves room: 80 becomes 100.
        measure.setText(words);
        const float height = measure.size().h * 1.25f;
        body.clear();
        Widget& row = body.addItem();
        row.setSize({bodyWidth, height});
        auto& text = row.add<RichText>(richRuns(words), bodyLetters, bodyWidth);
        text.setName("body");
        text.setDefaultColour(bodyInk);
        // With its top left corner as the anchor, the text hangs from the upper edge of the row,
        // whatever its own height is.
        text.setAnchor({0, 1});
        text.setPosition({0, height});
        body.layOut();
    }

    void showAttachments() {
        const std::int64_t count = shown->attachments();
        takes = !shown->isSurelyEmpty();
        action.setTitle(takes ? "提 取" : "删 除");
        showActionState();
        strip.clear();
        // The strip is as wide as its cells, up to five: three attachments give 249, eight give
        // 415 and have to be scrolled. A negative count gives a width of 0.
        strip.setSize({cellSize.w * float(std::clamp<std::int64_t>(count, 0, cellsInSight)), cellSize.h});
        for (std::int64_t position = 1; position <= std::min(count, mostCells); ++position) {
            // A position that holds nothing still gets its cell, though hidden, so the other
            // attachments keep their places.
            const Reward held = shown->attachment(position).value_or(Reward{});
            Widget& cell = strip.addItem();
            cell.setVisible(held.item != 0);
            if (held.item) showItem(find<Widget>("Image_icon", &cell), held);
        }
    }

    void takeOrDelete() {
        if (!shown) return;
        // Deletion has to wait until the list is complete and "delete all" is over; taking
        // attachments doesn't.
        if (!takes && (isFilling || deletesAll)) return uiNotify("", "", TooFast);
        if (takes)
            sendUnlessPending(takings(), Message(Network::MsgRcvMailItemReq).int64(shown->id), signs(taken));
        else
            requestDeletion(*shown);
        showActionState();
    }

    // The requests that take the attachments of the shown mail.
    RequestKind takings() const {
        // Matches a request for this very mail as well as one for all mails, so the same
        // attachments aren't requested twice.
        return RequestKind(Network::MsgRcvMailItemReq, {shown->id}) | Network::MsgOneKeyRcvMailItemReq;
    }

    // Dims the button while a request for the shown mail is pending.
    void showActionState() {
        // A pending deletion dims the button in either role, a pending taking just while the
        // button takes attachments.
        const bool isAsked =
            shown && (isPending({Network::MsgDeleteMailReq, {shown->id}}) || (takes && isPending(takings())));
        action.setBright(!isAsked);
    }

    void deleteAll() {
        std::vector<Mail> mails = mailsOldestFirst();
        std::erase_if(mails, [this](const Mail& mail) { return !isListed(mail); }); // has just arrived
        const auto empty = std::ranges::count_if(mails, &Mail::isSurelyEmpty);
        // Mails with attachments are kept, and the notice says so, but the others are still
        // deleted: of five mails, two with attachments, three go.
        if (empty < std::ssize(mails)) uiNotify("", "", AttachmentsLeft);
        if (empty == 0) return;
        for (const Mail& mail : mails)
            if (mail.isSurelyEmpty()) requestDeletion(mail);
        deletesAll = true;
    }

    // During "delete all", the list is rebuilt once, at the end. With three deletions, the first
    // two answers merely refresh the button, and the third finds none pending and builds. It does
    // so even if that last one was refused, since the others may have succeeded. A single refused
    // deletion changes no rows, so nothing is rebuilt.
    void deletionAnswered(bool isGone) {
        showActionState();
        const bool endsDeleteAll = deletesAll && !isPending(Network::MsgDeleteMailReq);
        if (endsDeleteAll) deletesAll = false;
        if (deletesAll || !(isGone || endsDeleteAll)) return;
        build();
        // Another tap would delete the next mail, or those that are only listed now, unread.
        if (!shown) letRest(action, 0.3);
        letRest(purge, 0.5);
    }

    void takingAnswered() {
        // showAttachments overwrites `takes`, so the role that the player last saw on the button
        // is kept for the comparison.
        const bool tookBefore = takes;
        showActionState();
        if (shown) showAttachments();
        if (tookBefore && !takes) letRest(action, 0.5); // another tap would delete the mail
        // Covers all rows, because taking everything also empties mails that aren't shown.
        for (const Row& row : rows) showMark(row, !row.mail.isSurelyEmpty());
    }

    // Looked up before any rows exist, because the labels of the rows have the same names.
    Label &sender = find<Label>("Label_1"), &sentAt = find<Label>("Label_2"), &title = find<Label>("Label_3"),
          &measure = find<Label>("Label_4");
    ListView &list = find<ListView>("ListView"), &body = find<ListView>("ListView_content"),
             &strip = find<ListView>("ListView_attach");
    Button &action = find<Button>("Button_dl"), &purge = find<Button>("Button_qbsc");
    RowSelection selection{"Image_select"};

    std::vector<Mail> listed; // oldest first; their rows are added one by one
    // The rows added so far; each widget belongs to `list` and is valid until that is filled again
    // or cleared.
    std::vector<Row> rows;
    std::optional<Mail> shown; // stays when the list is filled again, unless it is gone
    bool takes = false;        // whether the action button, as drawn, takes attachments; otherwise it deletes
    bool isFilling = false;    // the list
    // Stays set once the list has been filled for the first time, so that later refills, unlike
    // the first, don't hold up taking everything.
    bool wasComplete = false;
    // From the requests of deleteAll until none of them is pending; meanwhile the list isn't
    // rebuilt.
    bool deletesAll = false;
};

const ScreenOf<MailPanel> registered{"MailPanel"};

} // namespace
