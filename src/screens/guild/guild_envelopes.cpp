// Lets the player hand out ingots to the guild in a red envelope, or grab a share of one.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/layout_func.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/red_envelopes.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pager.h"
#include "screens/parts/tips_panel.h"

namespace {

std::string envelopeText(const char* key) { return LayoutFunc::getString("red_envelop", key); }

// One of the two numbers the player picks on the number board. The tag comes back with the board's
// answer and tells whose it is. The limit is a function because it can change while the panel is
// open. A chosen value of 0 means that nothing has been picked.
struct Amount {
    int tag;
    const char *button, *label, *title, *prompt;
    std::int64_t (*most)();
    std::int64_t chosen = 0;
};

// Hands out envelopes and grabs shares of them. Both actions just send a request; the lists change
// when the server's notices arrive and refresh reads the guild's data again.
class GuildRedbagPanel final : public Screen {
public:
    explicit GuildRedbagPanel(const OpenArgs& open) : Screen(open) {
        // The pointers captured below lead to members of the panel, so they stay valid after this
        // loop.
        for (const Amount* amount : {&gold, &shares})
            find<Button>(amount->button).onTap([amount] {
                CommonFunc::showNumberBoard(amount->most(), amount->tag, 1, envelopeText(amount->title));
            });
        find<Button>("Button_46").onTap([this] { handOut(); });
        find<Button>("Button_grab").onTap([this] { grab(); });
        find<Button>("Button_Tips_0").onTap([this] {
            // The popup may fail to open or be of another type, and then there is nothing to set.
            if (auto* tips = dynamic_cast<TipsPanel*>(addPopup(*this, "TipsPanel")))
                tips->setTipsTypeShortRedBag();
        });
        refresh();
    }

    void onEvent(const Event& event) override {
        for (Amount* amount : {&gold, &shares})
            if (event.is("ui_msg", "NumberBoard") && event.value(2) == amount->tag)
                choose(*amount, event.value(1).num());
        // A failed request keeps the amounts, so the player can try again without entering them
        // anew.
        if (event.is("msg_finish", "HandleMessageHandoutHongBaoResponse") && hasSucceeded(event))
            resetAmounts();
        // A share that somebody else got first is reported as an error, yet it means that the list
        // shown is out of date, so it refreshes as a success does.
        const bool ofShare = event.is("msg_change", "HandleMessageUpdateSubHongBaoNotify");
        if ((ofShare || event.is("msg_change", "HandleMessageUpdateHongBaoNotify")) &&
            (hasSucceeded(event) || (ofShare && event.value(1) == Error::err_SubHongBaoIsGetOut)))
            refresh();
    }

private:
    void choose(Amount& amount, std::int64_t number) {
        amount.chosen = number;
        auto& label = find<Label>(amount.label);
        label.setNumber(number);
        label.setColour({255, 255, 0});
    }

    // With the amounts cleared, another tap can't hand out the same ingots twice.
    void resetAmounts() {
        for (Amount* amount : {&gold, &shares}) {
            amount->chosen = 0;
            find<Label>(amount->label).setText(amount->prompt);
            find<Label>(amount->label).setColour(*g_get_color("l"));
        }
    }

    void handOut() {
        // The key is the message alone, so while one is pending a second is held back even if the
        // amounts differ.
        sendUnlessPending(Network::MsgHandoutHongBaoRequest, Message(Network::MsgHandoutHongBaoRequest)
                                                                 .int32(gold.chosen)
                                                                 .int32(shares.chosen)
                                                                 .string("")
                                                                 .int16(0));
    }

    void grab() const {
        // Takes the first envelope on the list; the next becomes the first when a refresh has
        // dropped this one.
        if (!grabbable.empty()) sendOnce(Message(Network::MsgGrabHongBaoRequest).int64(grabbable[0]));
    }

    void refresh() {
        records = grabbedShares();
        grabbable = grabbableEnvelopes();
        find<Label>("Label_60").setNumber(std::ssize(grabbable));
        find<Widget>("Image_25").setVisible(grabbable.empty());
        resetAmounts();
        // The pager has to know the new number of rows before showPage asks it for the current
        // page.
        pager.setRows(records.size());
        showPage();
    }

    void showPage() {
        // number counts from 1 within the page. On the second page, with 10 rows to a page, number
        // 3 is the thirteenth record.
        fillList(list, pager.onPage(records).size(), [this](Widget& row, int number) {
            const GrabbedShare& share = pager.onPage(records)[number - 1];
            // Odd rows get a different board, and even rows keep the one from the layout.
            if (number % 2) find<Image>("Image_Board", &row).setPicture("weileftboard_guild.png");
            find<RichText>("Text_Line", &row)
                .setRuns(formatRuns(richRuns(envelopeText("myget_str")), {share.receiver, share.gold}));
        });
    }

    Amount gold{6301, "Button_GoldNum", "Label_total", "sendEnvelopGoldCnt", "请输入元宝数", ownIngots};
    // An envelope can be split into at most as many shares as the guild has members.
    Amount shares{6302,           "Button_RedNum",
                  "Label_number", "sendEnvelopCnt",
                  "请输入红包数", []() -> std::int64_t { return GuildData::getGuildMemberCnt(); }};
    ListView& list = find<ListView>("ListView_14");
    std::vector<std::int64_t> grabbable;
    std::vector<GrabbedShare> records;
    // Declared after the list and the records, which its callback uses.
    Pager pager{find<Widget>("Button_pageup"), find<Widget>("Button_pagedown"), find<Label>("Label_page"), 10,
                [this] {
                    // Back to the top, or the new page would open as far down as the old one was
                    // scrolled.
                    list.scrollTo({});
                    showPage();
                }};
};

const ScreenOf<GuildRedbagPanel> registered{"GuildRedbagPanel"};

} // namespace
