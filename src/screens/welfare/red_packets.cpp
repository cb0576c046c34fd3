// The red-packet events: their hub, and the pages on which the player claims and copies codes.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/client/web_form.h"
#include "logic/events/event_counter.h"
#include "logic/events/event_marks.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/count_down.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace WorldProp;

constexpr WebForm codeService{4105, "VORLEN_CODE_CLAIM_URL"};
// A sync of any of these can change which tabs deserve a red point.
constexpr int counters[] = {EID::wechatlxdl, EID::wechatschb, EID::wechatpttq, EID::wechatzlhb};

// The codes themselves arrive in a notify message, which each page reads in its own format; the
// answer to this request then makes the page redraw.
void askForCodes() { g_send_func_msg(FuncProp::get_wechat_code); }
void openRecharge() { openScreen("RechargePanel"); }

// What the packets depend on besides the counters of their events.
std::pair<std::int64_t, std::int64_t> strength() { return {roleLevelWeight(), ownCombatPower()}; }

void copyCode(const std::string& code) {
    // A code that has not arrived yet is empty. The clipboard then keeps its content and no notice
    // appears.
    if (code.empty()) return;
    CommonFunc::copyToClipboard(code);
    g_client_errorcode_notify_with_str("复制剪切板成功");
}

// Has a tab for each event that is running when it opens. A tab's number is its row in the table.
class RedPacketHub final : public TabScreen {
public:
    explicit RedPacketHub(const OpenArgs& open) : TabScreen(open) {
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_close");
        // Row numbers run from 1 without gaps, since the first missing row ends the loop. Events
        // that are not running are passed over, so the tabs may carry numbers such as 1 and 3.
        for (int number = 1; gdweChatAct_kfsj[number].isTable(); ++number) {
            if (!checkWeChatRedBagActBegin(number)) continue;
            const Value row = gdweChatAct_kfsj[number];
            running.push_back(number);
            addTab(number, find<ListView>("ListView_btn").addItem(), row["btnNorImage"].text() + ".png",
                   row["btnSelImage"].text() + ".png");
        }
        // With no event running there is no tab to select, and the hub stays without a page.
        if (!running.empty()) tapped(running.front());
        refreshRedPoints();
        follow(*this, strength, [this] { refreshRedPoints(); });
        sharedState->g_b_isOpenWeChatPanel = true;
    }

    void onEvent(const Event& event) override {
        if (std::ranges::any_of(counters, [&](int counter) { return isSyncOf(event, counter); }))
            refreshRedPoints();
    }

private:
    void tapped(int number) override {
        light(number);
        // Tabs go by row number, but the page and the red point go by the row's id. CodePage reads
        // this id back as its event id and uses it to pick its own codes from the list.
        showPage(gdweChatAct_kfsj[number]["panelName"].text(), {gdweChatAct_kfsj[number]["id"]},
                 windowPlace + Point{298, 15});
    }

    void refreshRedPoints() {
        for (const int number : running)
            showRedPoint(number,
                         weChatMarks.isMarked(static_cast<int>(gdweChatAct_kfsj[number]["id"].num())));
    }

    std::vector<int> running;
};

// What a row offers. Each one but the last has a button of its own.
enum class Offer { Copy, Claim, Recharge, Growth, NotYet };
// The two ids of a code, in the claim form and in the server's list.
using CodeId = std::pair<std::int64_t, std::int64_t>;

// The id must equal the pair under which the server lists the code, or a claimed row finds no code
// to copy. Without a number, the goal text takes over the space of the digits.
struct CodeRow {
    CodeId id;
    Offer offer;
    TextRuns goal;
    std::optional<std::int64_t> number = {}; // shown in large digits
};

TextRun goalText(std::string text, bool isMet) { return {std::move(text), metColour(isMet)}; }

// The unnamed parameter is there only to fit the rows pointer of CodeEvent, as this event has no
// tiers to choose from. The second id is 0 for each row.
std::vector<CodeRow> loginRows(int) {
    std::vector<CodeRow> rows;
    const std::int64_t days = eventCounter(EID::wechatlxdl).x;
    // A claimed packet is offered for copying even if its goal no longer counts as reached. The
    // level line is coloured as met unless tier.has is negative, and the login line compares days:
    // 3 of 5 reads 3/5 and is unmet.
    for (const RewardRow& tier : loginPackets.rows())
        rows.push_back({{tier.number, 0},
                        tier.isClaimed     ? Offer::Copy
                        : tier.isReached() ? Offer::Claim
                                           : Offer::NotYet,
                        {goalText(format("等级%d\n", tier.data["level"].num()), tier.has >= 0),
                         goalText(format("登录%d/%d", days, tier.needs), days >= tier.needs)},
                        tier.needs});
    return rows;
}

std::vector<CodeRow> firstRechargeRows(int) {
    const std::int64_t claimed = eventCounter(EID::wechatschb).z;
    const auto row = [claimed](int number, Offer otherwise, const char* goal) {
        // Claimed comes before earned, so that a claimed packet offers its code and not a second
        // claim. Only if neither holds does the row fall back on its own offer: a way to recharge
        // for the first, an unusable button for the second.
        const Offer offer = isClaimed(claimed, number)       ? Offer::Copy
                            : isRechargePacketEarned(number) ? Offer::Claim
                                                             : otherwise;
        return CodeRow{{number, 0}, offer, {{goal, {}}}};
    };
    return {row(1, Offer::Recharge, "活动期间完成一次6元以上的充值"),
            row(2, Offer::NotYet, "完成上面的目标，并在活动内累计登录5天")};
}

std::vector<CodeRow> combatRows(int tier) {
    const std::int64_t power = ownCombatPower();
    std::vector<CodeRow> rows;
    for (const CombatPacket& packet : combatPackets()) {
        // Must come before the row is added, because the second id is the place among the rows of
        // this tier alone. The third packet of tier 2 gets {2, 3}, whatever other tiers stand
        // between.
        if (packet.tier != tier) continue;
        const bool isReached = power >= packet.power;
        // The tier's purchase is checked first, so a tier that was not bought leads to the
        // recharge screen even if the combat power suffices. In a bought tier, a packet out of
        // reach leads to the growth hints.
        rows.push_back({{tier, std::ssize(rows) + 1},
                        !packet.isTierBought ? Offer::Recharge
                        : packet.isClaimed   ? Offer::Copy
                        : isReached          ? Offer::Claim
                                             : Offer::Growth,
                        {goalText(format("%d/%d", power, packet.power), isReached)},
                        packet.power});
    }
    return rows;
}

// Everything in which the code pages differ, so that one class can serve them all. Where
// tierButtons is empty, the page stays at tier 1 and its row function ignores the number.
struct CodeEvent {
    ScreenInfo screen;
    int counter, window, helpRow;
    std::vector<CodeRow> (*rows)(int tier);
    std::vector<const char*> tierButtons = {};
};

// Each open page keeps a reference to its entry here, so the entries must stay in place for as
// long as pages can exist.
const CodeEvent codeEvents[] = {
    {"WeixinGiftDLPanel", EID::wechatlxdl, prop_world_wechat_ljdl, 130, loginRows},
    {"WeixinGiftSCPanel", EID::wechatschb, prop_world_wechat_schb, 131, firstRechargeRows},
    {"WeixinGiftZLPanel",
     EID::wechatzlhb,
     prop_world_wechat_zlhb,
     132,
     combatRows,
     {"gift_page_98", "gift_page_198", "gift_page_328", "gift_page_648"}},
};

// A code is claimed from the web service, and then listed by the game server.
class CodePage final : public Screen {
public:
    CodePage(const OpenArgs& open, const CodeEvent& member)
        : Screen(open), kind(member), eventId(open.value(1).num()) {
        // Registered in the constructor, so that it is in place before onOpened asks for the
        // codes.
        onMessage(Network::MsgPlayerWeChatInfoListNotify, [this](MessageReader& in) { readCodes(in); });
        offerHelp(find<Button>("Button_help"), *this, kind.helpRow);
        countDown(find<Label>("Label_time"),
                  whileOpen(getWorldDataX(kind.window), getWorldDataY(kind.window)));
        rebuild();
        follow(*this, strength, [this] { refresh(); });
    }

    void onEvent(const Event& event) override {
        if (isSyncOf(event, kind.counter)) refresh();
        const auto reply = codeService.reply(event);
        // The web service only reports whether the claim worked, and a first value of 1 means it
        // did. The code is then fetched from the game server, whose answer redraws the rows.
        if (reply && !reply->empty() && Value(reply->front()).num() == 1) askForCodes();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::get_wechat_code) refresh();
    }

private:
    void onOpened() override { askForCodes(); }

    void readCodes(MessageReader& in) {
        // Entries of other events are read in full too, because skipping their fields would leave
        // the reader at the wrong place for the next entry. Codes are merged into the map, a later
        // one replacing an earlier one with the same ids. Nothing is redrawn here.
        for (std::int64_t count = in.int16(); count > 0; --count) {
            const std::int64_t event = in.int32(), first = in.int32(), second = in.int32();
            const std::string code = in.string();
            if (event == eventId) codes[{first, second}] = code;
        }
    }

    void refresh() {
        // The rebuild clears the whole list, so it is put off while a touch is in progress.
        afterTouch(list, [this] { rebuild(); });
    }

    void rebuild() {
        int number = 0;
        // Tiers are numbered by their place in tierButtons, from 1: gift_page_328 is tier 3.
        for (const char* name : kind.tierButtons) showTier(find<Button>(name), ++number);
        list.clear();
        for (const CodeRow& row : kind.rows(tier)) showRow(list.addItem(), row);
    }

    void showTier(Button& button, int number) {
        button.setFocused(number == tier);
        // Works out the rows of each tier, not just the one shown, so that a packet waiting in
        // another tier is visible from here.
        find<Widget>("red_point", &button)
            .setVisible(std::ranges::count(kind.rows(number), Offer::Claim, &CodeRow::offer) > 0);
        button.onTap([this, number] {
            tier = number;
            // Only a change of tier scrolls back to the start; a refresh does not ask for it.
            list.scrollTo({});
            rebuild();
        });
    }

    void showRow(Widget& widget, const CodeRow& row) {
        // The code may be missing for a row already marked as claimed, as the counter and the list
        // of codes arrive separately.
        const std::string code = codes.contains(row.id) ? codes.at(row.id) : "";
        auto& goal = find<RichText>("Rich_goal", &widget);
        goal.setRuns(row.goal);
        auto& digits = find<DigitLabel>("AtlasLabel_number", &widget);
        digits.setNumber(row.number.value_or(0));
        digits.setVisible(row.number.has_value());
        if (!row.number) { // the goal also takes the room of the digits
            goal.setWrapWidth(280);
            goal.setAnchor({0, 0.5f});
            goal.setX(16);
        }
        auto& cell = find<Label>("Label_code", &widget);
        // Unclaimed rows show a general description in place of a code. A claimed row whose code
        // has not arrived keeps the text of the layout.
        if (row.offer != Offer::Copy) cell.setText("微信红包兑换码(0-100)元");
        if (row.offer == Offer::Copy && !code.empty()) cell.setText(code);
        showButton(widget, row, code);
    }

    void showButton(Widget& widget, const CodeRow& row, const std::string& code) {
        // Switches on the one button that fits the offer. No other has to be switched off, because
        // rebuild makes the rows anew each time.
        const auto offer = [&](const char* name, Callback tap) {
            auto& button = find<Button>(name, &widget);
            button.setEnabled(true);
            setUsable(button, row.offer != Offer::NotYet);
            button.onTap(std::move(tap));
        };
        switch (row.offer) {
        case Offer::Copy:
            return offer("Button_copy", [code] { copyCode(code); });
        case Offer::Recharge:
            return offer("Button_recharge", openRecharge);
        case Offer::Growth:
            return offer("Button_growth", [] { openScreen("SmallAssistant"); });
        // Claim and NotYet share the get button. For NotYet, setUsable above has made it unusable.
        default:
            return offer("Button_get", [this, id = row.id] { claim(id); });
        }
    }

    void claim(const CodeId& id) const {
        // Without an account id from the login data the claim is dropped silently, and nothing is
        // posted.
        const std::int64_t account = gdvorlen::get_data("login", "aid").num();
        if (!account) return;
        // The three ids name the event and the code within it; the last two are the same pair that
        // readCodes uses as its key.
        codeService.post({{"id1", eventId},
                          {"id2", id.first},
                          {"id3", id.second},
                          {"aid", account},
                          {"pid", HeroData::getPID()},
                          {"channelId", CommonFunc::getChannelID()},
                          {"serverId", CommonFunc::getServerId()},
                          {"time", CommonFunc::getWorldTime()}});
    }

    const CodeEvent& kind;
    const std::int64_t eventId;
    int tier = 1;
    // Kept apart from the rows, so that codes survive each rebuild and each change of tier.
    std::map<CodeId, std::string> codes;
    ListView& list = find<ListView>("ListView_rows");
};

// One reward for a high recharge, and the codes of the players who made one.
class TopRechargePage final : public Screen {
public:
    explicit TopRechargePage(const OpenArgs& open) : Screen(open) {
        onMessage(Network::MsgPlayerWeChatPTTQListNotify, [this](MessageReader& in) { readEntries(in); });
        std::vector<Reward> rewards;
        for (const Value& cell : gdweChat_pttq.value().list()) rewards.push_back(rewardOf(cell));
        showItems(layout(), "itemframe_%d", rewards);
        claim.onTap([] { sendOnce(FuncProp::get_pttq_reward); });
        recharge.onTap(openRecharge);
        find<Button>("Button_look").onTap([this] { showCodes(); });
        // A tap on the panel itself closes it just as its button does.
        for (const char* name : {"Panel_codes", "Button_closeCodes"})
            find<Widget>(name).onTap([this] { codePanel.setEnabled(false); });
        rebuild();
    }

    void onEvent(const Event& event) override {
        if (isSyncOf(event, EID::wechatpttq)) rebuild();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::get_wechat_code || function == FuncProp::get_pttq_reward) rebuild();
    }

private:
    struct Entry {
        std::int64_t player;
        std::string name, code;
    };

    void onOpened() override { askForCodes(); }

    void readEntries(MessageReader& in) {
        // The message replaces the whole list, unlike the merging in CodePage, so players who
        // dropped out disappear.
        entries.clear();
        // The braces fix the order of the reads from left to right: player, name, code. The same
        // calls as arguments in round brackets would have no fixed order.
        for (std::int64_t count = in.int16(); count > 0; --count)
            entries.push_back({in.int64(), in.string(), in.string()});
    }

    void rebuild() {
        const bool wasClaimed = eventCounter(EID::wechatpttq).z > 0;
        // Its rows were filled from the entries at the time it was opened, so a redraw closes it
        // and does not leave old codes on show.
        codePanel.setEnabled(false);
        const bool isClaimable = hasHighRechargePacket();
        claim.setEnabled(isClaimable);
        // At most one of the two buttons is offered: claiming if a packet is waiting, recharging
        // if there is none and none was claimed. After the claim both give way to the mark.
        recharge.setEnabled(!wasClaimed && !isClaimable);
        find<Widget>("Image_hasget").setVisible(wasClaimed);
        auto& names = find<ListView>("ListView_names");
        names.clear();
        for (const Entry& entry : entries) find<Label>("Label_name", &names.addItem()).setText(entry.name);
    }

    void showCodes() {
        codePanel.setEnabled(true);
        auto& list = find<ListView>("ListView_codes");
        list.clear();
        for (const Entry& entry : entries) {
            Widget& row = list.addItem();
            find<Label>("Label_name", &row).setText(entry.name);
            find<Label>("Label_code", &row).setText(entry.code);
            // Captures a copy, because the entries are replaced when the next message arrives.
            find<Button>("Button_copy", &row).onTap([code = entry.code] { copyCode(code); });
        }
    }

    std::vector<Entry> entries;
    Widget& codePanel = find<Widget>("Panel_codes");
    Button& claim = find<Button>("Button_get");
    Button& recharge = find<Button>("Button_recharge");
};

const ScreenOf<RedPacketHub> hub{{"WeChatRedBagMainPanel", "WeixinGiftPanel", "WeixinGiftPanel"}};
// Registers a CodePage for each entry of codeEvents. It must stay below that table, since objects
// of one file are initialised from top to bottom.
const ScreensOf<CodePage> codePages{codeEvents};
const ScreenOf<TopRechargePage> topRecharge{"WeixinGiftPTPanel"};

} // namespace
