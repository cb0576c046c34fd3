// Eight golden eggs that are smashed for prizes, the chests that their score opens, and their two pop-ups.
#include "core/common_func.h"
#include "core/tables.h"
#include "engine/action.h"
#include "logic/events/event_counter.h"
#include "logic/events/event_marks.h"
#include "logic/main/window_menu.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/effect.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/pictures.h"
#include "value/random.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace FuncProp;
using namespace WorldProp;

// drawPreviews() lists one pool for each of the eggCount eggs, and brokenEggs() keeps that many
// bits, so the three change together. Eggs 1 to backRow have their own paths and times in
// handOver() and dropEggs(). revealSeconds times both the drop of the new eggs and the count-down
// of NextRoundNotice.
constexpr int eggCount = 8, backRow = 3, revealSeconds = 5;
constexpr int smashQuestion = 186, nothingSmashed = 19160;

struct Eggs {
    ScreenInfo screen;
    const char* background;
    int window; // 0: no count-down
    // Checked with hasIngots() and shown in the question. The request carries only the egg's
    // number, so the price isn't sent.
    std::int64_t gold = 998;
    bool jobFirst = true; // an item for the player's job takes precedence over a chest's item for all
    // Name of the field that the reward readers look up for the bound flag. The rows of `members`
    // spell it in two ways.
    const char* bound = "isbind";
    // Added to the position that the layout already has.
    Point offset = {};
    std::optional<Point> questionAt = {}; // on the page; by default, where windows are placed
};

const std::vector<PageButton> buttons = {
    explaining("Button_169", 125), {"Button_64", [](Screen& page) { addPopup(page, "MS_myZadanTips"); }}};

// Neither request may be sent while the other is pending, because a new round changes what the eggs hold.
const RequestKind turns = RequestKind(smash_golden_egg) | reset_golden_egg;

// Keeps the lowest eight bits, one for each egg: a counter value of 261 (256 + 5) gives 5. Because
// higher bits are dropped, zero means that no egg is smashed, which askForRound() relies on.
std::int64_t brokenEggs() { return eventCounter(EID::zjd).y & ((1 << eggCount) - 1); }

// Draws random prizes to reveal in the eggs that were left whole. They are only for show, and the server
// doesn't know them.
std::vector<Reward> drawPreviews() {
    std::vector<Reward> prizes;
    // One prize per entry: one from pool 1, two from pool 2 and five from pool 3, which makes the
    // eight that reveal() indexes.
    for (const int pool : {1, 2, 2, 3, 3, 3, 3, 3}) {
        const Value rows = gdGoldenEggData["ShowData"][pool];
        // Rows count from 1. For an empty pool, std::max keeps the range at 1 to 1 instead of
        // turning it round.
        const Value row = rows[randomBetween(1, std::max(1, static_cast<int>(rows.length())))];
        // Inserting at a random place mixes the pools, so an egg's number doesn't tell which pool
        // its prize is from.
        prizes.insert(prizes.begin() + randomBetween(0, static_cast<int>(prizes.size())),
                      rewardOf(row, {.bound = "bind"}));
    }
    return prizes;
}

// The eggs shake one after another, two seconds apart.
Action shaking(int egg) {
    const auto swing = [](float to) { return ease(Ease::ExponentialOut, rotateTo(0.08, to)); };
    // The two delays add up to 20 seconds for any egg, so the eggs stay in step however long this
    // repeats. Egg 1 waits 3 seconds before and 17 after its shake, egg 8 waits 17 and 3. The
    // shake takes 5 × 2 × 0.08 = 0.8 seconds and is over before the next egg begins. From a tenth
    // egg on, the second delay would be negative.
    return forever(sequence({delay(1 + 2 * egg), repeat(5, sequence({swing(-5), swing(5)})),
                             rotateTo(0.01, 0), delay(19 - 2 * egg)}));
}

// Turns back by the same angle, so blows can follow one another without the hammer drifting. It
// takes twice `seconds`.
Action blow(double seconds, float degrees) {
    return sequence({rotateBy(seconds, degrees), rotateBy(seconds, -degrees)});
}

// A page that moves between the values of State. A confirmed smash goes from Waiting to SmashSent;
// the notification brings the prize, and smash() and handOver() play it before showEggs() returns
// to Waiting. A new round goes through RoundSent; its successful answer starts reveal(), and
// dropEggs() ends in Waiting. Refused or unanswered requests also end in showEggs(), which redraws
// from the server's counter.
class EggPage final : public EventPageScreen {
public:
    EggPage(const OpenArgs& open, const Eggs& eggs) : EventPageScreen(open), member(eggs) {
        layout().setPosition(layout().position() + member.offset);
        find<Image>("Image").setPicture(loosePicture(member.background));
        bind(buttons);
        find<Button>("Button_101").onTap([this] { askForRound(); });
        for (int egg = 1; egg <= eggCount; ++egg) whole(egg).onTap([this, egg] { askToSmash(egg); });
        showEggs();
        showScore();
        find<Widget>("Panel_Time").setVisible(member.window);
        if (member.window) showTime({.days = whileWithin(member.window), .countDown = "Label_36_0"});
    }

    // A successful answer to a smash changes nothing here, because the prize comes with the
    // notification. The state is checked so that a late refusal doesn't cut off an animation. A
    // successful new round that finds the page already Waiting, for example after onNoAnswer(),
    // only redraws the eggs.
    void onAnswer(int function, int result) override {
        const bool isDone = result == Error::Success;
        if (function == get_egg_score_reward) showScore();
        if (function == smash_golden_egg && !isDone && state == State::SmashSent) showEggs();
        if (function != reset_golden_egg) return;
        if (isDone && state == State::RoundSent)
            reveal();
        else if (state == State::RoundSent || state == State::Waiting)
            showEggs();
    }

    // Values 3 and 4 are the item and count of the prize. If the page has already gone back to
    // Waiting, the egg is redrawn as broken without the hammer.
    void onNotification(int function, const Event& event) override {
        if (function != smash_golden_egg) return;
        if (state == State::SmashSent)
            smash({event.value(3).num(), event.value(4).num()});
        else if (state == State::Waiting)
            showEggs();
        showScore();
    }

    void onEvent(const Event& event) override {
        if (changesProperty(event, EntityProp::attr_golden_egg_score)) showScore();
    }

    void onNoAnswer(const Message& request) override {
        // Nothing is sent again. showEggs() redraws what the counter says and also accepts taps
        // again, since it enters Waiting.
        if (turns.covers(request)) showEggs();
    }

private:
    // Eggs and the new-round button react to taps only in Waiting. SmashSent and RoundSent tell
    // which request the page is waiting for. During Playing, answers and notifications leave the
    // eggs alone.
    enum class State { Waiting, SmashSent, RoundSent, Playing };

    Widget& whole(int egg) { return find<Widget>(format("zhengdan_%d", egg)); }
    Widget& broken(int egg) { return find<Widget>(format("sandan_%d", egg)); }
    Widget& prize(int egg) { return find<Widget>(format("zbk_%d", egg)); }

    // Sets the state and lets the eggs shake only while they wait for a tap. An egg stopped in
    // mid-swing would stay tilted by up to 5 degrees, so its rotation is reset.
    void enter(State next) {
        state = next;
        for (int egg = 1; egg <= eggCount; ++egg) {
            // Stopping by tag spares other actions of the egg: dropEggs() starts the falls just
            // before it enters Waiting, and they must go on.
            constexpr int shakeTag = 1;
            whole(egg).stopActions(shakeTag);
            whole(egg).setRotation(0);
            if (state == State::Waiting) whole(egg).run(shaking(egg), shakeTag);
        }
    }

    // Also hides the prize, so showPrize() has to come after it.
    void showEgg(int egg, bool isBroken) {
        whole(egg).setVisible(!isBroken);
        broken(egg).setVisible(isBroken);
        prize(egg).setVisible(false);
    }

    void showEggs() {
        for (int egg = 1; egg <= eggCount; ++egg) showEgg(egg, isClaimed(brokenEggs(), egg));
        enter(State::Waiting);
    }

    void showPrize(int egg, const Reward& item) {
        // The prize widgets are used again for later prizes, so the earlier icon and its tap
        // handler go first.
        prize(egg).removeChildren();
        prize(egg).onTap({});
        showItem(prize(egg), item);
        prize(egg).setVisible(true);
    }

    void askToSmash(int egg) {
        if (state != State::Waiting || isPending(turns)) return;
        // Runs when the question is confirmed. The state and the egg are checked again, because
        // both may have changed while the question was open.
        const auto send = [this, egg] {
            if (state != State::Waiting || isClaimed(brokenEggs(), egg)) return;
            if (!hasIngots(member.gold)) return closeMainPanel();
            if (!sendUnlessPending(turns, functionRequest(smash_golden_egg, egg),
                                   {Outcome::notification(smash_golden_egg)}))
                return;
            // Set only once the request is sent; smash() and handOver() take the egg from here,
            // not from the notification.
            current = egg;
            enter(State::SmashSent);
        };
        askFirst(*this, smashQuestion, send, {member.gold}, member.questionAt);
    }

    void smash(const Reward& won) {
        enter(State::Playing);
        Node& plate = *whole(current).parent();
        // A copy of the page's hammer is added to the egg's parent, so its position is relative to
        // that parent. It removes itself after the last blow.
        Node& hammer = plate.addChild(find<Widget>("Image_40").clone());
        hammer.setName("Hammer");
        hammer.setVisible(true);
        hammer.setPosition({108, 54});
        const auto crack = [this, &plate] {
            whole(current).setVisible(false);
            if (Node* burst = addEffect(plate, Effect::eggBreaks, true))
                burst->setPosition(broken(current).position() + Point{2.3f, 28.5f});
        };
        // The blows take 0.4 + 0.4 + 0.6 = 1.4 seconds, then the egg cracks. handOver() follows at
        // 2.4, which leaves the burst one second.
        hammer.run(sequence({blow(0.2, 15), blow(0.2, 15), blow(0.3, 40), call(crack), removeSelf()}));
        after(2.4, [this, won] { handOver(won); });
    }

    void handOver(const Reward& won) {
        showEgg(current, true);
        showPrize(current, won);
        Widget& frame = prize(current);
        // The flight moves and shrinks a widget that later prizes use again, so its place is noted
        // beforehand and restored on landing. showEggs() then hides it and allows the next tap.
        const auto landed = [this, &frame, rest = frame.position()] {
            frame.setPosition(rest);
            frame.setScale(1);
            showEggs();
        };
        // The target moves 100 to the left per egg: eggs 1 to 3 fly to x = 350, 250 and 150, eggs
        // 4 to 8 to x = 300 down to -100.
        const float along = 100 * static_cast<float>(current);
        const Point to = current <= backRow ? Point{450 - along, -400} : Point{700 - along, -300};
        const double seconds = current <= backRow ? 1.2 : 1;
        frame.run(
            sequence({delay(2), parallel({moveTo(seconds, to), scaleTo(seconds, 0.2f)}), call(landed)}));
    }

    void askForRound() {
        if (state != State::Waiting) return;
        // Noted before the request, because once the answer comes the counter may already describe
        // the new round.
        smashed = brokenEggs();
        if (!smashed) return uiNotify("", "", nothingSmashed);
        // The state is set directly and not through enter(), so the eggs go on shaking until the
        // answer comes.
        if (sendUnlessPending(turns, functionRequest(reset_golden_egg))) state = State::RoundSent;
    }

    void reveal() {
        enter(State::Playing);
        addScene(*this, "MS_myZjdTipsPanel");
        const std::vector<Reward> previews = drawPreviews();
        for (int egg = 1; egg <= eggCount; ++egg) {
            showEgg(egg, true);
            // Eggs that the player smashed are shown broken without a prize; the others get a
            // preview. One is drawn for each egg, so egg - 1 is a valid index.
            if (!isClaimed(smashed, egg)) showPrize(egg, previews[egg - 1]);
        }
        after(revealSeconds, [this] { dropEggs(); });
    }

    void dropEggs() {
        for (int egg = 1; egg <= eggCount; ++egg) {
            // Shown whole without asking the counter, because a new round starts with no smashed
            // egg.
            showEgg(egg, false);
            const Point rest = broken(egg).position();
            // Lifts the egg to a starting height for its row, from where it moves to the place of
            // its broken twin.
            whole(egg).setY(egg <= backRow ? 93 : 228);
            whole(egg).run(moveTo(egg <= backRow ? 0.3 : 0.5, rest));
        }
        enter(State::Waiting);
    }

    // A cell without `sid` is read by job. One that has `sid` is read by job only if jobFirst is
    // set and `z`, `f` and `d` are all there; if one of them is missing, `sid` counts.
    Reward itemOf(const Value& cell) const {
        const bool byClass =
            cell["sid"].isNothing() || (member.jobFirst && cell["z"] && cell["f"] && cell["d"]);
        return byClass ? rewardForJob(cell, member.bound) : rewardOf(cell, {.bound = member.bound});
    }

    void showScore() {
        const std::vector<RewardRow> chests = goldenEggScores.rows();
        if (chests.empty()) return;
        const std::int64_t score = HeroData::getProp(EntityProp::attr_golden_egg_score);
        // The bar is full at the last row's need, so the rows have to be in rising order.
        showProgress(find<ProgressBar>("ProgressBar"), score, chests.back().needs);
        find<DigitLabel>("AtlasLabel_53").setNumber(score);
        for (const RewardRow& row : chests) {
            // A page may have fewer chests than the table has rows; the first missing widget ends
            // the loop.
            const auto* chest = numbered<Widget>(*this, "Image_baoxiang%d", row.number);
            if (!chest) break;
            find<Label>(format("Label_%d", row.number)).setText(format("%d积分", row.needs));
            auto& slot = find<Widget>("Image_icon", chest);
            // Only the first reward of a row is shown.
            showChest(slot, find<Widget>("Image_ylq", chest), itemOf(row.data["rewards"][1]), row,
                      [number = row.number] { sendOnce(get_egg_score_reward, number); });
            // A chest that needs no score glows even without a score, although it can't be claimed then.
            if (!score && row.needs <= 0 && !row.isClaimed) addEffect(slot, Effect::waitingGlow);
        }
    }

    // A reference into `members`, which lives as long as the program.
    const Eggs& member;
    State state = State::Waiting;
    // Egg being smashed, from 1; 0 until the first smash is sent.
    int current = 0;
    std::int64_t smashed = 0; // bits of the eggs smashed in the round that is ending
};

class BestPrizes final : public Screen {
public:
    explicit BestPrizes(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace); // the router doesn't position it
        backdrop();
        closeOnTap("Button_Close");
        std::vector<Reward> prizes;
        for (const Value& row : gdGoldenEggData["ShowBestData"].list())
            prizes.push_back({row["sid"].num(), row["cnt"].num(), row["isBind"] != Value(false)});
        showItems(*this, "Image_0%d", prizes);
    }
};

// Opened by reveal(). It starts from the same number of seconds as the wait before dropEggs(), so
// it closes about when the new eggs fall.
class NextRoundNotice final : public Screen {
public:
    explicit NextRoundNotice(const OpenArgs& open) : Screen(open) {
        auto& slot = find<Widget>("Image_Icon");
        if (NodePtr icon =
                CommonFunc::getItemIcon(open.value(1).num(), open.value(2).num(), bool(open.value(3))))
            placeIcon(slot, std::move(icon));
        seconds.setNumber(left);
        every(1, [this] {
            seconds.setNumber(--left);
            if (left == 0) close();
        });
    }

private:
    DigitLabel& seconds = find<DigitLabel>("AtlasLabel_3");
    int left = revealSeconds;
};

ScreenInfo page(const char* file) { return {file, nullptr, "EggPage"}; }

// Rows that give only three values keep the defaults: 998 ingots, job items first, "isbind" and no
// offset.
const Eggs members[] = {
    {.screen = page("OY_zajindan"),
     .background = "OY_zajindan.jpg",
     .window = prop_world_happynewyear_kickegg,
     .offset = {-5, 5},
     .questionAt = Point{-105, 66}},
    {page("OD_ZanJinDanPanel"), "bg_chongyang_zajindan.jpg", prop_world_dninthday_kickegg},
    {page("OE_ZaJinDanPanel"), "OX_zajindan.jpg", prop_world_doubleeleven_kickegg},
    {page("OG_ZaJinDanPanel"), "OT_zajindan.jpg", prop_world_thanksgiving_kickegg},
    {page("OH_ZanJinDanPanel"), "bg_Halloween_zajindan.jpg", prop_world_halloween_kickegg},
    {page("OK_ZaJinDanPanel"), "OK_ZaJinDan.jpg", prop_world_doubledenier_kickegg},
    {page("ON_ZanJinDanPanel"), "bg_guoqing_zajindan.jpg", prop_world_nationalday_kickegg},
    {page("Com_zjdPanel"), "bg_term_egg.jpg", prop_world_teacherday},
    {.screen = page("OR_SummerZjdPanel"),
     .background = "bg_summerzjd.png",
     .window = prop_world_golden_egg,
     .gold = 200,
     .jobFirst = false,
     .bound = "isBind",
     .offset = {-73, -37},
     .questionAt = Point{-25, 66}},
    {.screen = page("MS_myZjdPanel"),
     .background = "bg_zajindan.jpg",
     .window = 0,
     .gold = 200,
     .jobFirst = false,
     .bound = "isBind"},
};

const ScreensOf<EggPage> registered{members};
// The name has to match the one that Button_64 passes to addPopup().
const ScreenOf<BestPrizes> bestPrizes{"MS_myZadanTips"};
const ScreenOf<NextRoundNotice> nextRound{"MS_myZjdTipsPanel"};

} // namespace
