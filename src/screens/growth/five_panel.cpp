/*
 * Shows the five elements, lets the player activate and raise them with fragments, and lists
 * places to get more. A tap on an element either sends its activation or selects it for display,
 * and the same request serves for raising. The answer, a missing answer and a change in the
 * followed numbers all lead to redraw. It builds both halves of the panel from the current data
 * and runs often, so effects must be cleared or reused rather than added again. The shared power
 * comes from the levels of all five.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/five_element.h"
#include "logic/role/five_power.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/text/count_text.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/motion.h"
#include "screens/parts/numbered.h"
#include "screens/parts/rest.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"

#include <algorithm>

namespace {

constexpr Colour enough{0, 255, 0}, lacking{255, 0, 0};
constexpr int topLevel = 50, helpRow = 98;

// Indexed by element type, so the rows must keep the order of the types.
constexpr struct {
    const char *attribute, *word, *title, *locked;
} looks[fiveElements] = {{"生命:", "木佩", "wood_title.png", "five_activation_btn.png"},
                         {"韧性:", "水印", "water_title.png", "water_lock.png"},
                         {"攻击:", "火石", "fire_title.png", "fire_lock.png"},
                         {"防御:", "土符", "earth_title.png", "earth_lock.png"},
                         {"暴击:", "金珠", "gold_title.png", "gold_lock.png"}};

// toldLevel is only the number written in the tip. Whether a level is high enough is decided by
// gdFivePowerOpen, so the two have to be kept in agreement.
constexpr struct {
    const char* name;
    int toldLevel;
} tiers[fivePowerTiers] = {{"木之力", 5},  {"水之力", 10}, {"火之力", 20},
                           {"土之力", 30}, {"金之力", 40}, {"五行之力", 50}};

// The first part is a column of the power table, the second its caption. The tip lists them in
// this order.
constexpr std::pair<const char*, const char*> bonuses[] = {{"all", "全五行百分比加成："},
                                                           {"cdmg_per", "暴击伤害额外增加："},
                                                           {"dodge", "被攻击闪避增加："},
                                                           {"exp", "怪物经验加成："},
                                                           {"hit", "精准增加："},
                                                           {"mdmg", "对怪物的伤害加成："},
                                                           {"rcdmg_per", "受暴击伤害额外减少："}};

// Builds the tip for one power tier. There are three cases: reached, next in line with a preview,
// and further off, where it just says which tier has to come first.
std::string getFiveTipsStr(int tier) {
    const int power = CalculationFivePowerLevel();
    const bool isReached = isFivePowerOpen(tier, power);
    // Tier 0 has no tier before it, so it is always described in full.
    if (!isReached && tier > 0 && !isFivePowerOpen(tier - 1, power))
        return format("[e%s]\n[e激活][e“][e%s][e”][e后显示]\n", tiers[tier].name, tiers[tier - 1].name);

    const std::int64_t needed = gdFivePowerOpen[tier].num();
    std::string words;
    int count = 0;
    for (int type = 0; type < fiveElements; ++type) {
        const bool isThere = FiveElement{type}.level() >= needed;
        // Counts the elements that are high enough. The count is used in the line above their
        // names, so the names are collected first.
        count += isThere;
        words += format(isThere ? "[d%s] " : "[e%s] ", looks[type].word);
    }
    std::string text = format("[j%s]\n[f全部五行达到%d级:] ", tiers[tier].name, tiers[tier].toldLevel) +
                       format(isReached ? "[g%d][g/5（已激活）]\n" : "[r%d][r/5（未激活）]\n", count) + words;
    // A reached tier lists the bonuses of the present power. An unreached one previews those at
    // the needed level. Bonuses of 0 are left out.
    for (const auto& [field, caption] : bonuses)
        if (const std::int64_t bonus = gdFivePowerTypeData[tier][isReached ? power : needed][field].num();
            bonus > 0)
            text += format(isReached ? "\n[b%s%s]" : "\n[e%s%s]", caption, hundredthsText(bonus));
    return text;
}

// Picks the first element, in type order, that can be activated or raised. If there is none, the
// choice stays at `otherwise`.
int FiveSelectType(int otherwise) {
    for (int type = 0; type < fiveElements; ++type)
        if (FiveElement{type}.canActivate() || FiveElement{type}.canRaise()) return type;
    return otherwise;
}

// Previews the shared bonus as if one element were a level higher. The lowest level decides: with
// 10, 10, 10, 10 and 9, raising the last one gives 10, while raising any other still gives 9.
std::int64_t CalculationFivePowerAddEx(int raised) {
    std::int64_t lowest = FiveElement{raised}.level() + 1;
    for (int type = 0; type < fiveElements; ++type)
        if (type != raised) lowest = std::min(lowest, FiveElement{type}.level());
    return CalculationFivePowerAdd(static_cast<int>(lowest));
}

// The surface narrows towards the top and the bottom of the ball.
double surfaceWidth(double ratio) {
    // A ratio of 0.9 or 0.1 gives a width of 0.7, and 0.5 gives 1.1. Exactly 0.3 and 0.6 pass both
    // tests and give 1.
    if (ratio > 0.6) return 1 - (ratio - 0.6);
    if (ratio < 0.3) return 1 - (0.4 - ratio);
    return ratio > 0.3 && ratio < 0.6 ? 1.1 : 1;
}

// The five elements, each activated and raised with fragments of its own.
class FivePanel final : public Screen {
public:
    explicit FivePanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_exit");
        find<Button>("from1").onTap([this] { addPopup(*this, "FiveTips"); });
        for (int type = 0; type < fiveElements; ++type) {
            // The picture and the button of an element do the same.
            for (const char* name : {"pic_five%d", "Button_five%d"})
                nth<Widget>(name, type).onTap([this, type] { select(type); });
            // The effect is added once to each box. Selecting merely shows one box and hides the
            // others.
            addEffect(nth<Widget>("select_box%d", type), Effect::elementChosen);
        }
        raise.onTap([this] { ask(); });
        onMessage(Network::MsgUpdPlayerFiveResponse, [this](MessageReader& in) { answered(in.int32()); });
        offerTips();
        redraw();
        // Redraws when one of the numbers from progress changes, so fragments or levels gained
        // elsewhere show up without a reopening.
        follow(*this, progress, [this] { redraw(); });
    }

    void onNoAnswer(const Message& request) override {
        // Without an answer, `answered` never runs, so the panel is redrawn from here instead.
        if (RequestKind(Network::MsgUpdPlayerFiveRequest).covers(request)) redraw();
    }

private:
    // The numbers that the panel's locks, costs and colours depend on. If redraw comes to use
    // another value, it belongs in this list too.
    static std::vector<std::int64_t> progress() {
        std::vector<std::int64_t> numbers{HeroData::getLevel(), roleRebirths()};
        for (int type = 0; type < fiveElements; ++type)
            numbers.insert(numbers.end(), {FiveElement{type}.level(), FiveElement{type}.fragments()});
        return numbers;
    }

    // Types and tiers count from 0 but the widgets from 1: type 0 is "pic_five1".
    template <class T> T& nth(const char* name, int index) { return find<T>(format(name, index + 1)); }
    void write(const char* label, std::string text) { find<Label>(label).setText(std::move(text)); }

    void select(int type) {
        selected = {type};
        // An element ready for activation is activated by the tap itself. The redraw then follows
        // with the answer.
        if (selected.canActivate())
            ask();
        else
            redraw();
    }

    // Serves for both activating and raising; the message carries nothing but the element's type.
    // The sound is tied to sendOnce returning true.
    void ask() {
        if (sendOnce(Message(Network::MsgUpdPlayerFiveRequest).int16(selected.type),
                     {Outcome::message(Network::MsgUpdPlayerFiveResponse)}))
            AudioFunc::playSound(SoundEffect::shengjie);
    }

    void answered(int result) {
        // An error is just reported. After a success the selection moves on only if the answer
        // belongs to the selected element and that one can't go further now. The redraw follows in
        // each case.
        if (result != Error::Success)
            uiNotify("", "", result);
        else if (answersRequest({Network::MsgUpdPlayerFiveRequest, {selected.type}}) && !selected.meetsNext())
            selectNext();
        redraw();
    }

    void selectNext() {
        // The new choice is worked out from the old selection, which exchange then returns, so
        // `before` is the element that was just raised.
        const int before = std::exchange(selected, {FiveSelectType(selected.type)}).type;
        if (selected.type != before) letRest(raise, 0.5); // another tap would upgrade that one
    }

    void offerTips() {
        // Measured in bytes, not characters. In UTF-8 the bare hint about an earlier tier takes at
        // most 62, so it falls under this limit, while the full tips are longer.
        constexpr std::size_t shortTip = 63;
        auto& help = find<Button>("Button_help_0");
        help.onTap([this, &help] { showTips(helpText(helpRow), help.position() + Point{-750, -125}); });
        for (int tier = 0; tier < fivePowerTiers; ++tier) {
            auto& icon = nth<Widget>("Button_five_power%d", tier);
            icon.onTap([this, &icon, tier] {
                // Built at the moment of the tap, so it shows the present levels. A short text is
                // placed lower than a long one.
                const std::string text = getFiveTipsStr(tier);
                showTips(text, icon.position() + Point{-422, text.size() < shortTip ? -235.f : -170.f});
            });
        }
    }

    void showTips(const std::string& text, Point at) {
        if (TipsPanel* tip = showHelp(*this, text, at)) popIn(tip->layout());
    }

    void redraw() {
        reflashLeftInfo();
        reflashRightInfo();
    }

    void reflashLeftInfo() {
        // All five are drawn each time, since selecting one also has to hide the box of the last
        // one.
        for (int type = 0; type < fiveElements; ++type) showElement({type});
        const auto power = CalculationFivePowerLevel();
        // Only the icons of tiers that are open can be seen.
        for (int tier = 0; tier < fivePowerTiers; ++tier)
            nth<Widget>("Button_five_power%d", tier).setVisible(isFivePowerOpen(tier, power));
        if (isFivePowerOpen(fivePowerTiers - 1, power)) addTopShine();
        find<Image>("Image_41").setPicture(looks[selected.type].title);
        find<DigitLabel>("AtlasLabel_13_0").setNumber(selected.level());
        find<DigitLabel>("Label_power_num").setNumber(fiveElementsCombat());
    }

    void addTopShine() {
        // Redraws come often, so the shine is added once and kept. If the effect couldn't be made,
        // the next redraw tries again.
        if (topShine) return;
        topShine = addEffect(nth<Widget>("Button_five_power%d", fivePowerTiers - 1), Effect::ballGlow);
        if (!topShine) return;
        topShine->setScale(0.2f);
        topShine->setY(topShine->position().y + 3);
    }

    void showElement(FiveElement element) {
        auto& overlay = nth<Image>("Button_five%d", element.type);
        // The overlay covers an element until it reaches level 1. It shows either the activation
        // picture or, with both locks, the locked one.
        overlay.setVisible(element.level() <= 0);
        overlay.setPicture(element.canActivate() ? "five_activation_btn.png" : looks[element.type].locked);
        for (const char* lock : {"Image_1", "Image_2"})
            find<Widget>(lock, &overlay).setVisible(!element.canActivate());
        nth<Widget>("select_box%d", element.type).setVisible(element.type == selected.type);
        nth<Widget>("RedPoint_%d", element.type).setVisible(element.hasRedPoint());
    }

    void reflashRightInfo() {
        write("percentage1",
              "(" + hundredthsText(CalculationFivePowerAdd(CalculationFivePowerLevel())) + ")");
        // The bonus after raising the selected element by one level. It equals the present one
        // while another element is lower.
        write("percentage3", "(" + hundredthsText(CalculationFivePowerAddEx(selected.type)) + ")");
        setUsable(raise, selected.canRaise());
        raise.setBright(selected.canRaise());
        if (glow) glow->setVisible(selected.canRaise());
        const std::int64_t level = selected.level();
        // An active element whose level has no row leaves the texts below, the needs and the ball
        // as they were. Level 0 has no such condition.
        if (level > 0 && !selected.row(level)) return;

        const auto title = [this](std::int64_t at) {
            return format("%s·%d级", selected.row(at)["name"], at);
        };
        const char* attribute = looks[selected.type].attribute;
        write("Label_cur_level", level > 0 ? title(level) : "未激活");
        write("Label_cur_p_1", attribute + Value(selected.value(level)).text());
        // Without a next row the level is the highest, and both the title and the value read
        // "MAX".
        write("Label_next_level", selected.next() ? title(level + 1) : "MAX");
        write("Label_next_p_1_0", attribute);
        write("Label_next_p_1", selected.next() ? Value(selected.value(level + 1)).text() : "MAX");
        showNeeds();
        reflashEnergyBallEffect();
    }

    void showNeeds() {
        const char* word = looks[selected.type].word;
        const bool isActive = selected.level() > 0;
        write("Label_up", format("消耗%s碎片:", word));
        write("needLevel", format(isActive ? "%s升级限制:" : "%s激活限制:", word));
        auto &cost = find<Label>("Label_up_cost"), &gate = find<Label>("nowlevel");
        // Activation takes its needs from gdFiveOpen, raising from the row of the next level.
        const Value asks = isActive ? selected.next() : gdFiveOpen[selected.type];
        // An active element without a next row is at its highest level and needs nothing more. An
        // inactive one goes on to show its activation needs.
        if (isActive && !asks) {
            for (Label* label : {&cost, &gate}) label->setText("已满级");
            return;
        }
        cost.setText(format("%d/%d", selected.fragments(), asks["num"]));
        cost.setColour(selected.fragments() >= asks["num"].num() ? enough : lacking);
        // The two tables spell this column differently, "openlevel" for raising and "open_level"
        // for activation, so the name must follow the table chosen above.
        const std::int64_t rebirths = asks["open_reborn_level"].num(),
                           level = asks[isActive ? "openlevel" : "open_level"].num();
        gate.setText(rebirthLevelText(rebirths, level));
        // Green only if the role has both the rebirths and the level; having one of them isn't
        // enough.
        gate.setColour(roleHasBoth(rebirths, level) ? enough : lacking);
    }

    void reflashEnergyBallEffect() {
        // At the highest level there is no next row, so that level's own row supplies the number.
        const double needed = (selected.next() ? selected.next() : selected.row(topLevel))["num"].real();
        // With no amount to measure against and nothing to activate, the ball is left as it is.
        if (needed == 0 && !selected.canActivate()) return;
        auto& ball = find<Widget>("Image_17");
        // Removes the last redraw's glow, or the effects would pile up. The surface below is
        // cleared for the same reason.
        ball.removeChildren();
        addEffect(ball, Effect::ballGlow);
        if (needed == 0) return;

        // With 30 of 40 fragments the ratio is 0.75: the surface sits 33.75 above the middle at a
        // width of 0.85, and the cover hides 25 percent. Extra fragments are clamped to a full
        // ball.
        const double ratio = selected.level() >= topLevel
                                 ? 1
                                 : std::clamp(static_cast<double>(selected.fragments()) / needed, 0.0, 1.0);
        auto& surface = find<Widget>("Image_17_0");
        surface.removeChildren();
        // Close to empty or full, below 0.1 or above 0.9, no surface is drawn.
        if (Node* wave = ratio >= 0.1 && ratio <= 0.9 ? addEffect(surface, Effect::ballSurface) : nullptr) {
            wave->setPosition(wave->position() + Point{-2, static_cast<float>(135 * (ratio - 0.5))});
            wave->setScale(static_cast<float>(surfaceWidth(ratio)), 1);
        }
        auto& cover = find<ProgressBar>("ProgressBar_16"); // covers the empty part
        cover.setVisible(true);
        cover.setPercent(100 - 100 * ratio);
    }

    // The panel opens on an element that can be activated or raised, or on Wood if there is none.
    FiveElement selected{FiveSelectType(FiveElement::Wood)};
    // Must stay above `glow`, which is added to this button while the members are initialised.
    Button& raise = find<Button>("Button_up");
    Node* const glow = addEffect(raise, Effect::buttonGlow);
    Node* topShine = nullptr; // on the highest power, from the moment it is open
};

// Shows where fragments come from: three places for each element.
class FiveTips final : public Screen {
public:
    explicit FiveTips(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside();
        playWindowSounds();
        // In the order of the buttons, three for each element: the first element has buttons 1 to
        // 3, the second 4 to 6.
        constexpr Source sources[] = {Instance, Road,     CityWar, Instance, Road,     Elites, Instance, Road,
                                      Elites,   Instance, Road,    Invasion, Instance, Road,   Elites};
        // Goes up even for a button that the layout lacks, so the later ones keep their own
        // source.
        int number = 0;
        for (const Source source : sources)
            if (auto* button = numbered<Button>(layout(), "Button_%d", ++number))
                button->onTap([this, source] { go(source); });
    }

private:
    enum Source { Instance, Road, CityWar, Elites, Invasion };

    void go(Source source) {
        constexpr int invasionNpc = 12110, elitePage = 5;
        if (source == Road) {
            // While the road is locked, nothing opens. In both cases this tip and the panel behind
            // it stay open.
            if (!refusesLocked("dominate_road")) openScreen("DominateRoadPanel");
            return;
        }
        if (source == Instance || source == Invasion) {
            // Closes this tip first and then moves the player to the npc.
            close();
            return SceneFunc::teleportToNpc(source == Instance ? materialNpc : invasionNpc);
        }
        // Opens the other screen before closing this one, so that the main interface stays hidden in between.
        if (source == CityWar)
            openScreen("GuildHegemonyPanel");
        else
            openScreen("BossPanel", elitePage);
        // This screen was added as a popup, so its parent is the panel that opened it. Closing
        // that one clears the way for the new screen. If the parent is no screen, nothing is
        // closed.
        if (auto* opener = dynamic_cast<Screen*>(parent())) opener->close();
    }
};

// "FiveTips" below is also the name that the panel's button passes to addPopup, so the two strings
// must match.
const ScreenOf<FivePanel> registered{"FivePanel"};
const ScreenOf<FiveTips> sources{"FiveTips"};

} // namespace
