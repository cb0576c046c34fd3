/*
 * Lets the player choose a spot, start and stop the fighting there, and use or buy scrolls
 * meanwhile out of it. The screen moves between three states: its buttons change at once on a tap,
 * and the server's start time corrects them if a request fails or stays unanswered. Notifications
 * bring the figures from which the rewards are estimated, and a non-empty estimate makes them
 * collectable. A timer repeats the query until a stop. The list of scrolls is rebuilt separately
 * whenever items or buffs change.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/items.h"
#include "core/tables.h"
#include "logic/money/welfare.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/glide.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

// The scrolls' group has the same id as the first scroll's buff.
constexpr int firstScroll = 50125, scrollKinds = 5, scrollGroup = 100025;
constexpr int scrollShop = 1, scrollPrice = 198, buyQuestion = 152, stopQuestion = 148;
constexpr int helpRow = 103;

// Both a start and a stop; a query isn't one of them.
const RequestKind switches{FuncProp::offline_guaji, {0}}, stops{FuncProp::offline_guaji, {0, 1}};

// The role keeps fighting at a spot, even while the player is away. The server runs that. The screen polls it
// and estimates the rewards so far.
class OffLineHookUpPanel final : public Screen {
public:
    explicit OffLineHookUpPanel(const OpenArgs& open) : Screen(open) {
        backdrop([this] { leave(); });
        keepMainInterfaceHidden();
        playWindowSounds();
        find<Button>("Button_close").onTap([this] { leave(); });
        offerHelp(find<Button>("Button_help"), *this, helpRow);
        // One button serves both ways, so its action depends on the state at the moment of the
        // tap.
        hook.onTap([this] {
            if (state == State::Idle)
                start();
            else
                stopHangUp();
        });
        collect.onTap([this] { stopHangUp(); });
        // The spots must exist before showTooHard() colours their rows and enter() locks or
        // unlocks them.
        for (int number = 1; gdGuajiData[number].isTable(); ++number) addSpot(number);
        showTooHard();
        follow(*this, ownCombatPower, [this] { showTooHard(); });
        const bool scrolls = GameData::getMyRoleIsInPeaceArea() || open.eventValue(3).text() == "firstland";
        if (scrolls && HeroData::getProp(EntityProp::attr_event_in) == 0)
            after(0.1, [this] {
                // The chosen spot is read when the timer fires. Each spot after the first adds 14%
                // of the scroll range, so spot 4 scrolls to 42% of it.
                glideTo(spots, {0, spots.range().y * 0.14f * static_cast<float>(spot - 1)}, 0.1);
            });
        // The screen starts as idle, even if the role is already fighting. The query sent in
        // onOpened() brings the real state.
        enter(State::Idle);
        refreshItemData();
    }

    void onNotification(int function, const Event& notice) override {
        // Until the server has carried out a stop, its notifications may still be about the old run.
        if (function != FuncProp::offline_guaji || isPending(stops)) return;
        // The estimate uses the spot chosen here. If it comes out empty, the buttons stay as they
        // are.
        estimate = getGuajiRewards(gdGuajiData[spot], notice.value(2).num(), notice.value(3).num());
        if (!estimate.empty()) refreshData();
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::offline_guaji) return;
        // Only a failed start or stop can have left the buttons wrong. A failed query changes
        // nothing on them.
        if (result != Error::Success && answersRequest(switches)) followServer();
        refreshData();
        refreshItemData();
    }

    void onNoAnswer(const Message& request) override {
        // Without an answer it is unknown whether the server acted, so its start time decides.
        if (switches.covers(request)) followServer();
    }

    void onEvent(const Event& event) override {
        if (changesItemCount(event) ||
            isFrom(event, "msg_change",
                   {"HandleMessagePlayerUpdGeneNotify", "HandleMessagePlayerRmvGeneNotify"}))
            refreshItemData();
        if (event.is("msg_finish", "MsgItemOperationNotify")) refreshItemData();
    }

private:
    // Idle lets the player choose a spot and start. Running means started, but without an
    // estimated reward so far. Collectable means that there is one: the start button is then
    // disabled and the collect button takes over the stop.
    enum class State { Idle, Running, Collectable };

    void onOpened() override { query(); }
    static std::int64_t startTime() { return HeroData::getProp(EntityProp::attr_guaji_start_time); }
    // The first argument tells a query (1) from a switch (0), and in a switch the second tells a
    // start (0) from a stop (1). `switches` and `stops` match on these leading arguments, so all
    // three calls must keep this order.
    static void query() { g_send_func_msg(FuncProp::offline_guaji, 1); }
    static bool isTooHard(int number) { return gdGuajiData[number]["reqattack"].num() > ownCombatPower(); }

    void addSpot(int number) {
        const Value data = gdGuajiData[number];
        Widget& row = spots.addItem();
        auto& need = find<Label>("Label_need", &row);
        find<Label>("Label_name", &row).setText(data["name"].text());
        find<Label>("Label_exp", &row).setNumber(data["exp"].num());
        need.setText(format("≥%d", data["reqattack"].num()));
        selection.offer(row, [this, number] { spot = number; });
        // This must be read before showTooHard() paints any label red, or the normal colour would
        // be lost.
        reachedColour = need.colour();
        if (isTooHard(number)) return;
        // Each spot within reach replaces the previous choice, so the last one in the table wins.
        // With a power of 5000 and needs of 1000, 4000 and 9000, spot 2 is selected.
        selection.select(row);
        spot = number;
    }

    void showTooHard() {
        for (int number = 0; const NodePtr& row : spots.items())
            find<Label>("Label_need", row.get())
                .setColour(isTooHard(++number) ? Colour{255, 0, 0} : reachedColour);
    }

    void enter(State next) {
        state = next;
        // refreshData() enters Collectable whenever the estimate isn't empty, so a leftover would
        // bring the old rewards back after a stop.
        if (state == State::Idle) estimate.clear();
        hook.setTitle(state == State::Idle ? "开始挂机" : "停止挂机");
        setUsable(hook, state != State::Collectable);
        setUsable(collect, state == State::Collectable);
        find<Label>("Label_help1").setVisible(state == State::Running);
        if (effect) effect->setVisible(state != State::Idle);
        // The choice is locked during a run, because the estimate and the stop request both use
        // `spot`.
        for (const NodePtr& row : spots.items())
            static_cast<Widget&>(*row).setTouchable(state == State::Idle);
    }

    // The buttons change as soon as they are tapped. This takes it back if that was wrong.
    void followServer() {
        // A start time of 0 means that no run exists. For a run, the query then fetches the
        // figures that may lead on to Collectable.
        enter(startTime() == 0 ? State::Idle : State::Running);
        query();
        pollEvery(15);
    }

    void start() {
        // As long as the training hasn't ended, a new start would discard its rewards.
        if (isPending(stops)) return;
        // A run that the screen didn't know of is taken over instead of being started again.
        if (startTime() != 0) return followServer();
        if (isTooHard(spot)) return g_client_errorcode_notify_with_str("战斗力不足");
        g_send_func_msg(FuncProp::offline_guaji, 0, 0, spot);
        // Outside a peace area the request is sent, but the buttons don't change ahead of the
        // answer.
        if (!GameData::getMyRoleIsInPeaceArea()) return;
        enter(State::Running);
        pollEvery(150);
    }

    void stopHangUp() {
        g_send_func_msg(FuncProp::offline_guaji, 0, 1, spot);
        enter(State::Idle);
        for (int k = 1; auto* slot = numbered<Widget>(layout(), "Image_reward%d", k); ++k) slot->onTap({});
        // `poll` must be emptied along with stopping the timer. Otherwise pollEvery() would take
        // the old timer for a running one and never start another.
        stop(std::exchange(poll, {}).value_or(0));
    }

    void pollEvery(double seconds) {
        // The first interval stays until a stop. After a start that set 150 seconds, the calls
        // with 15 have no effect.
        if (!poll) poll = every(seconds, query);
    }

    void refreshData() {
        pollEvery(15);
        showItems(layout(), "Image_reward%d", estimate);
        if (!estimate.empty()) enter(State::Collectable);
    }

    void leave() {
        // When idle there is nothing to lose, so no question is asked. Otherwise the stop is sent
        // before the screen closes.
        if (state == State::Idle) return close();
        askFirst(*this, stopQuestion, [this] {
            stopHangUp();
            close();
        });
    }

    void refreshItemData() {
        // The rebuild removes the rows, so it mustn't happen while one of them is being touched.
        afterTouch(scrolls, [this] { showScrolls(); });
    }

    void showScrolls() {
        scrolls.clear();
        // Buffs and scrolls run in parallel: buff 100027 belongs to scroll 50127. Active scrolls
        // come first and keep their button without an action here.
        for (int k = 0; k < scrollKinds; ++k)
            if (HeroData::hasBuff(scrollGroup + k) &&
                gdGenes[scrollGroup + k]["groupid"].num() == scrollGroup)
                find<Label>("Label_time", &addScroll(firstScroll + k, 1)).setText(timeLeft(scrollGroup + k));
        const std::size_t active = scrolls.items().size();
        // Each active row counts as 0. With one active scroll and 50125 and 50127 in the bag,
        // `offers` becomes {0, 50125, 50127}.
        const std::vector<int> before = std::exchange(offers, std::vector<int>(active, 0));
        for (int item = firstScroll; item < firstScroll + scrollKinds; ++item)
            if (const int held = CommonFunc::getItemCount(item); held > 0) {
                offer(addScroll(item, held), "使  用", [item] { use(item); });
                offers.push_back(item);
            }
        // If the bag holds no scroll, one row offers the first kind for sale. It gets no entry in
        // `offers`.
        if (scrolls.items().size() == active)
            offer(addScroll(firstScroll, 1), "购  买", [this] { askFirst(*this, buyQuestion, buyScroll); });
        // When 50125 is used up, the row of 50127 moves into its place, and a quick second tap
        // would use the wrong scroll. Hence the pause of half a second. An empty `before`, as on
        // the first call, has nothing to compare.
        if (!before.empty() && before != offers) letRest(scrolls, 0.5); // another scroll is under the finger
    }

    static std::string timeLeft(int buff) {
        // An end in the past counts as 0, and seconds are dropped: 59 seconds show as 00 minutes,
        // and 3725 seconds as 1 hour and 02 minutes.
        const std::int64_t left = endOfBuff(buff) - CommonFunc::getWorldTime();
        const std::int64_t minutes = std::max<std::int64_t>(left, 0) / 60;
        return minutes < 60 ? format("%02d分钟", minutes)
                            : format("%2d小时%02d分钟", minutes / 60, minutes % 60);
    }

    Widget& addScroll(int item, int count) {
        Widget& row = scrolls.addItem();
        showItem(find<Widget>("Image_icon", &row), {item, count});
        return row;
    }

    void offer(Widget& row, const char* caption, Callback act) {
        auto& button = find<Button>("Button_use", &row);
        button.setEnabled(true);
        button.setTitle(caption);
        // The state is checked at the tap, since a run may start or end while the row stays in the
        // list.
        button.onTap([this, act = std::move(act)] {
            if (state == State::Idle)
                act();
            else
                g_client_errorcode_notify_with_str("您正在挂机中！");
        });
    }

    // The last scroll may have been used up while the player was tapping again.
    static void use(int item) {
        if (const std::int64_t iid = Items::getItemIID(item)) requestItemUse(iid);
    }

    static void buyScroll() {
        if (!hasIngots(scrollPrice, LowIngots::Silent)) return;
        sendRequest(Message(Network::MsgBuyItemInShopRequest).int32(scrollShop).int32(firstScroll).int32(1));
    }

    Colour reachedColour; // of the power that a spot needs
    State state = State::Idle;
    int spot = 0; // from 1
    std::vector<Reward> estimate;
    std::vector<int> offers; // the scroll that each row uses, or 0 for one that is active
    std::optional<int> poll;
    RowSelection selection;
    // These members are set up after the Screen base and before the constructor's body, which
    // already uses them.
    ListView& spots = find<ListView>("ListView_spots");
    ListView& scrolls = find<ListView>("ListView_scrolls");
    Button& hook = find<Button>("Button_hook");
    Button& collect = find<Button>("Button_collect");
    Node* effect = addEffect(find<Widget>("Panel_effect"), Effect::hangUpRunning);
};

const ScreenOf<OffLineHookUpPanel> registered{"OffLineHookUpPanel"};

} // namespace
