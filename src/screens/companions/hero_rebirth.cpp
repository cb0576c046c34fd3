/*
 * Shows the companion's rebirth on the left and the ways to gain cultivation on the right: an
 * exchange of experience and two pills. Taps only send requests and remember what the answer will
 * need, which is the flight of the stars and the experience spent. onAnswer then plays the sounds
 * and stars. The numbers are redrawn from the companion's record, either by the answer, by an
 * event, or by the watch on experience and cultivation.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "engine/action.h"
#include "logic/enums.h"
#include "logic/events/event_counter.h"
#include "logic/items/quality.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/rebirth_rows.h"
#include "value/random.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;

constexpr int exchangeOpensAt = 81;

struct StarFlight {
    Point from, to;
};
constexpr StarFlight fromExchange{{760, 320}, {340, 80}};

struct Pill {
    std::int64_t item;
    StarFlight flight;
};
// The tap handlers made in offer keep references to these entries, so they must outlive the page,
// as this static array does. Their order decides which cell each pill gets.
constexpr Pill pills[] = {{50145, {{900, 160}, {340, 80}}}, {50146, {{900, 60}, {340, 60}}}};

float drawn(int least, int most) { return static_cast<float>(randomBetween(least, most)); }

// The companion's rebirth, and three ways to gain the cultivation that it requires.
class ZhuanshengPanel final : public CompanionPage {
public:
    explicit ZhuanshengPanel(const OpenArgs& open) : CompanionPage(open) {
        if (!hasHero()) return;
        refreshLeft();
        refreshRight();
        for (int i = 1; i <= std::ssize(pills); ++i) offer(pills[i - 1], nth<Widget>("Image_XWD", i));
        rebirth.onTap([] { sendOnce(FuncProp::hero_reborn); });
        exchange.onTap([this] {
            if (!sendOnce(FuncProp::hero_exchange_xiuwei)) return;
            // The price is stored when the request goes out, because the row depends on the
            // companion's level and that may differ once the answer arrives. If nothing was sent,
            // the values of the earlier request stay.
            spent = gdHeroXWExchange[hero->lvl]["needExp"].num();
            flight = fromExchange;
        });
        offerHelp("Button_Tips", 79);
        // showRequirement reads the experience and refreshXW the cultivation, so a change of
        // either redraws the left side.
        follow(
            *this, [this] { return std::pair(companion()->exp, heroValue(attr_xiuwei_value)); },
            [this] {
                if (hasHero()) refreshLeft();
            });
    }

    void onEvent(const Event& event) override {
        const bool newLevel = event.is("msg_change", companionLevelChanged);
        // A new level moves the exchange to another price row, and a new counter changes the
        // exchanges left, so both sides are drawn again.
        if (!(newLevel || isSyncOf(event, EID::hdhxw)) || !hasHero()) return;
        refreshLeft();
        refreshRight();
    }

    void onAnswer(int function, int result) override {
        if (!hero || result != Error::Success || !hasHero()) return;
        if (function == FuncProp::hero_reborn) {
            refreshLeft();
            AudioFunc::playSound(SoundEffect::shengji);
        } else if (function == FuncProp::hero_exchange_xiuwei) {
            flyStars();
            refreshRight();
            vlnotification::addNote({{format("消耗%d经验", spent), {}}}, noteType::NORMAL);
        } else if (function == FuncProp::buy_and_use_xiuweidan) {
            // No redraw is needed here: the gained cultivation changes the watched pair, and that
            // refreshes the left side.
            flyStars();
            AudioFunc::playSound(SoundEffect::huodejinbi);
        }
    }

private:
    std::int64_t rebirths() const { return heroValue(attr_reborn); }

    void offer(const Pill& pill, Widget& cell) {
        const Value row = gdItems[pill.item];
        showItem(find<Widget>("Image_Icon", &cell), {pill.item, 1}, {.tip = TipsType::TAG_Tips});
        auto& name = find<Label>("Label_ItemName", &cell);
        name.setText(row["name"].text());
        name.setColour(colourOfClass(row["item_color"]).value_or(Colour{}));
        find<Label>("Label_Price", &cell).setNumber(row["shopprice"].num());
        find<Button>("Button_Buy", &cell).onTap([this, &pill] {
            g_send_func_msg(FuncProp::buy_and_use_xiuweidan, pill.item);
            // flyStars reads the flight only when the answer comes, so the last tap decides where
            // the stars start.
            flight = pill.flight;
        });
    }

    void refreshLeft() {
        const bool isOver = rebirths() >= gdHeroRebornData["maxReborn"].num();
        find<Label>("Label_RebornLv").setText(format("%d转", rebirths()));
        find<Label>("Label_NextRebornLv").setText(isOver ? "无" : format("%d转", rebirths() + 1));
        const Value rows = gdHeroRebornData[hero->job];
        showRebirthAttributes(layout(), "Label_CurValue%d", rows[rebirths()], "无");
        showRebirthAttributes(layout(), "Label_NextValue%d", rows[rebirths() + 1], "无");
        showRequirement(isOver);
        refreshXW();
    }

    // On purpose, this reads the player's table with the companion's job.
    void showRequirement(bool isOver) {
        const Value now = gdRoleReborn[hero->job][rebirths()], next = gdRoleReborn[hero->job][rebirths() + 1];
        // The level shown is never below the companion's own. With a required level of 80 and a
        // companion at 85 it shows 85, and the level test below passes; at 75 it shows 80, and the
        // test fails.
        const std::int64_t level = std::max<std::int64_t>(now["req_lvl"].num(), hero->lvl);
        auto& needed = find<Label>("Label_CurReborn");
        needed.setText(format("%d转%d级", now["reborn"], level));
        needed.setColour(metColour(rebirths() >= now["reborn"].num() && hero->lvl >= level));
        // Only the part of the required experience that the companion does not hold is passed on:
        // with 500 required and 200 held, that is 300.
        const std::int64_t left =
            levelAfterPaying(level, now["req_exp"].num() - hero->exp, gdHeroLvExp.value());
        find<Label>("Label_NextReborn").setText(isOver ? "无" : format("%d转%d级", next["reborn"], left));
    }

    void refreshXW() {
        const std::int64_t held = heroValue(attr_xiuwei_value);
        const std::int64_t needed = gdHeroRebornData[hero->job][rebirths()]["reqxw"].num();
        showProgress(find<ProgressBar>("ProgressBar_Xiuwei"), held, needed);
        find<Label>("Label_XWValue").setText(format("%d/%d", held, needed));
        setUsable(rebirth, held >= needed);
    }

    void refreshRight() {
        int line = 0;
        for (const char* field : {"needExp", "needMoney", "getPower"})
            nth<Label>("Label_ReqValue", ++line).setNumber(gdHeroXWExchange[hero->lvl][field].num());
        // The counter holds the exchanges already made: with 5 allowed and 2 made, 3 are left.
        const std::int64_t left = gdHeroXWExchange["exchangeCnt"].num() - eventCounter(EID::hdhxw).x;
        showHeld(find<Label>("Label_Times"), left);
        setUsable(exchange, hero->lvl >= exchangeOpensAt && left > 0);
    }

    // Adds one star on each of the first 19 ticks and clears them all on tick 61. The count lives
    // in the timer's own function, so each run starts from 0. A new run stops the timer of the
    // former one, whose stars then stay until the new run clears the sky.
    void flyStars() {
        constexpr int stars = 19, lastTick = 61;
        AudioFunc::playSound(SoundEffect::duihuan);
        stop(starTimer);
        starTimer = every(0.01, [this, tick = 0]() mutable {
            if (++tick <= stars) addStar();
            if (tick < lastTick) return;
            sky.removeChildren();
            stop(starTimer);
        });
    }

    void addStar() {
        auto& star = sky.add<Image>(loosePicture("effect_xingxing.png"));
        // Random offsets keep the stars from flying in one line. From the exchange they start at x
        // 770 to 810 and end at x 350 to 390, y 100 to 140.
        star.setPosition(flight.from + Point{drawn(10, 50), 0});
        star.run(moveTo(1, flight.to + Point{drawn(10, 50), drawn(20, 60)}));
    }

    Button& rebirth = find<Button>("Button_Reborn");
    Button& exchange = find<Button>("Button_Exchange");
    // Holds nothing but stars, so flyStars can remove all its children at once.
    Node& sky = layout().add<Node>();
    std::int64_t spent = 0; // the experience that the last exchange cost
    StarFlight flight = fromExchange;
    int starTimer = 0;
};

const ScreenOf<ZhuanshengPanel> registered{"ZhuanshengPanel"};

} // namespace
