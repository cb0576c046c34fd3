#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/role/job_attack.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/text/time_text.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/attributes.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/numeral.h"
#include "screens/parts/own_role.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/still_model.h"
#include "screens/parts/usable.h"
#include "screens/parts/wing_advance.h"
#include "screens/popups/tips_panel.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int refiningLevel = 5, feather = 51008, blessingGene = 100707;

int wingLevel() { return getProp(attr_wing_level); }

std::string modelAt(int level) { return gdWingsModel[gdWings[level]["modelid"].num()]["model"].text(); }

void showStage(DigitLabel& digit, DigitLabel& below, int level) {
    showNumeral(digit, below, level);
    digit.setY(level > 10 ? 52 : 36);
}

std::string namePicture(int level) { return format("JJ_word_wingName%d.png", level - 1); }

class WingButtonPanel final : public TabScreen {
public:
    explicit WingButtonPanel(const OpenArgs& open) : TabScreen(open) {
        addTab(Advance, find<Button>("Button_jj"));
        addTab(Refine, refine);
        refine.setEnabled(false);
        tapped(open.asked(3).num() == 3 ? Refine : Advance);
        refresh();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::player_upgrade_wings || function == FuncProp::wing_refine_request)
            refresh();
    }

private:
    enum { Advance = 1, Refine };

    void tapped(int tab) override {
        showPage(tab == Advance ? "WingJJPanel" : "WingCuilianPanel");
        light(tab);
    }

    void refresh() {
        if (wingLevel() >= refiningLevel) refine.setEnabled(true);
        showRedPoint(Advance, g_function_guangyi_jihuo() || g_function_guanyi_shengji());
        showRedPoint(Refine, g_function_guangyi_cuilian());
    }

    Button& refine = find<Button>("Button_cl");
};

class WingJJPanel final : public Screen {
public:
    explicit WingJJPanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_help"), *this, 76);
        find<Button>("Button_kspy").onTap([this] { tapOnce(); });
        find<Button>("Button_zdpy").onTap([this] { tapAuto(); });
        activate.onTap([this, flags = getProp(attr_client_data_jhsj)] {
            g_send_func_msg(FuncProp::save_client_data, attr_client_data_jhsj, flags | 1);
            isActive = true;
            refresh();
        });
        refresh();
        countBlessing();
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::player_upgrade_wings) return;
        if (result != Error::Success) return endRun();
        const int level = wingLevel();
        if (runLevel == 0 && level == 1 && !(getProp(attr_os_fight_tehui_hasget2) & 1))
            openScreen("ZiWingJJPanel");
        refresh();
        if (busy && automatic && level == runLevel) return advance();
        runLevel = level;
        endRun();
    }

    void onEvent(const Event& event) override {
        if (event.name != "msg_change" || event.value(2).num() != blessingGene) return;
        if (event.source == "HandleMessagePlayerUpdGeneNotify") countBlessing();
        if (event.source != "HandleMessagePlayerRmvGeneNotify") return;
        refresh();
        busy = once = automatic = false;
        countBlessing();
    }

private:
    void advance() { g_send_func_msg(FuncProp::player_upgrade_wings, buys.isTicked()); }

    void tapOnce() {
        if (!busy && once) return;
        busy = once = !busy;
        if (busy) advance();
    }

    void tapAuto() {
        if (locked || (!busy && automatic)) return;
        locked = true;
        after(0.6, [this] { locked = false; });
        busy = automatic = !busy;
        caption.setText(busy ? "停 止" : "自动进阶");
        if (busy) advance();
    }

    void endRun() {
        busy = once = automatic = false;
        caption.setText("自动进阶");
    }

    void refresh() {
        const int level = wingLevel();
        const bool isTop = level >= g_WingsMaxOpenLv;
        activate.setEnabled(!isActive);
        for (const char* name : {"Panel_Right", "CheckBox_value", "Label_56"})
            find<Widget>(name).setEnabled(isActive && !isTop);
        showSide(WingAdvance::Current, level);
        if (isActive && !isTop) showSide(WingAdvance::Next, level + 1);
        if (isTop) showTop();
        find<Widget>("Image_arrow").setVisible(level > 0 && !isTop && isActive);
        find<Widget>("Image_OpenCL").setVisible(level >= 1 && level < refiningLevel);
        const Value next = gdWings[level + 1];
        const std::int64_t blessing = eventCounter(EID::wjgyjy).x;
        view.showBar(blessing, next["exp"].num());
        showNeed(find<Label>("Label_feather_num"), CommonFunc::getItemCount(feather), next["itemcnt"].num());
        showCost(find<Label>("Label_gold_num"), getProp(attr_money), next["gold"].num());
        find<Label>("Label_ts").setVisible(level >= 6 && blessing == 0);
    }

    void showSide(WingAdvance::Side side, int level) {
        for (const char* part : {"Image_bg_level%d", "Image_title_bg%d"})
            find<Widget>(format(part, side)).setVisible(level > 0);
        showLines(side, wingLevel() > 0 ? linesAt(level) : std::vector<AttributeLine>{});
        if (level < 1) return;
        const std::string digit = side == WingAdvance::Current ? "AtlasLabel_14" : "AtlasLabel_15";
        showStage(find<DigitLabel>(digit), find<DigitLabel>(digit + "_Sub"), level);
        view.showName(side, namePicture(level));
        view.showWings(side, level);
    }

    // One that gives nothing leaves a gap, so that both columns keep an attribute in the same row.
    void showLines(WingAdvance::Side side, const std::vector<AttributeLine>& lines) {
        view.showLines(side, lines);
        int row = side == WingAdvance::Current ? 1 : 21;
        for (const AttributeLine& line : lines) {
            for (const char* part : {"Label_attr_name%d", "Image_attr_bg%d"})
                if (Node* shown = numbered(layout(), part, row))
                    shown->setVisible(line.value != "0-0" && line.value != "0");
            ++row;
        }
    }

    static std::vector<AttributeLine> linesAt(int level) {
        const int job = HeroData::getJob();
        auto lines = attributeLines(gdWings[level]["attrs"], job, {.shortNames = true, .asStored = true});
        for (AttributeLine& line : lines)
            if (line.type >= 5 && line.type <= 10) line.name = attackOf(job).shortName;
        return lines;
    }

    void showTop() {
        auto& stamp = find<Image>("Image_top");
        if (stamp.isVisible()) return;
        stamp.setVisible(true);
        constexpr float toMiddle = 216;
        for (const char* part : {"Label_attr_name%d", "Image_attr_bg%d"})
            for (int i = 1; Node* row = numbered(layout(), part, i); ++i)
                row->setX(row->position().x + toMiddle);
    }

    void countBlessing() {
        const std::int64_t end = endOfBuff(blessingGene);
        auto& time = find<Label>("Label_time");
        auto& both = find<Widget>("Panel_time");
        stopCountDown(time);
        both.setVisible(HeroData::hasBuff(blessingGene) && end >= CommonFunc::getWorldTime());
        if (both.isVisible()) countDown(time, until(end), clockText, [&both] { both.setVisible(false); });
    }

    WingAdvance view{layout(), loosePicture("JJ_bg.jpg"), Effect::stageBurst};
    Button& activate = find<Button>("Button_Jihuo");
    CheckBox& buys = find<CheckBox>("CheckBox_value");
    Label& caption = find<Label>("Label_9");
    bool isActive = getProp(attr_client_data_jhsj) > 0;
    bool busy = false, once = false, automatic = false, locked = false;
    int runLevel = wingLevel(); // a run ends when the wings leave it
};

struct Track {
    int property;
    const GameTable& steps;
    const char *cap, *caption;
    int effect, opensAt;
    std::vector<int> thresholds; // each one passed takes a slice off the tile's cover
};

const Track tracks[] = {{attr_zhuhun_lvl,
                         gdWingRefineZhuhun,
                         "zhuhunMaxLvl",
                         "注 魂",
                         Effect::wingInfusion,
                         0,
                         {0, 15, 30, 45, 60, 80, 100, 125, 150}},
                        {attr_juhun_lvl,
                         gdWingRefineJuhun,
                         "juhunMaxLvl",
                         "聚 魂",
                         Effect::ballGlow,
                         7,
                         {0, 15, 30, 45, 60, 80, 100}},
                        {attr_ninghun_lvl,
                         gdWingRefineNinghun,
                         "ninghunMaxLvl",
                         "凝 魂",
                         Effect::gearGlow,
                         9,
                         {0, 10, 20, 35, 50}}};

class WingCuilianPanel final : public Screen {
public:
    explicit WingCuilianPanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_help"), *this, 107);
        refine.onTap([this] { g_send_func_msg(FuncProp::wing_refine_request, chosen); });
        for (int number = 0; number < std::ssize(tracks); ++number) setUpTile(number);
        choose(0);
        showWings();
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::wing_refine_request || result != Error::Success) return;
        refresh();
        if (Node* burst = addEffect(layout(), Effect::wingRefined, true)) burst->setPosition({440, 360});
        AudioFunc::playSound(SoundEffect::shengjie);
    }

private:
    Widget& tile(int number) { return find<Widget>(format("Image_track%d", number)); }
    int capOf(const Track& track) const { return gdWingRefineMaxLimit[wings][track.cap].num(); }

    void setUpTile(int number) {
        const bool isOpen = wings >= tracks[number].opensAt;
        if (Node* effect = addEffect(find<Widget>("Panel_effect", &tile(number)), tracks[number].effect))
            effect->setScale(0.65f);
        if (isOpen) tile(number).onTap([this, number] { choose(number); });
        if (number > 0) find<Widget>(format("Image_LvOpen%d", number)).setVisible(!isOpen);
        showTile(number);
    }

    void showTile(int number) {
        const Track& track = tracks[number];
        const int level = getProp(track.property);
        const double passed = std::ranges::count_if(track.thresholds, [level](int at) { return at < level; });
        find<Label>("Label_level", &tile(number)).setText(format("%d/%d", level, capOf(track)));
        find<Widget>("Image_unlit", &tile(number)).setVisible(level <= 0);
        find<Widget>("Panel_effect", &tile(number)).setVisible(level > 0);
        find<ProgressBar>("ProgressBar_cover", &tile(number))
            .setPercent(level > 0 ? 100 * (1 - passed / (track.thresholds.size() - 1)) : 0);
    }

    void showWings() {
        find<Widget>("Panel_wings").setVisible(wings > 0);
        if (wings <= 0) return;
        find<Image>("Image_name").setPicture(namePicture(wings));
        showStage(find<DigitLabel>("AtlasLabel_14"), find<DigitLabel>("AtlasLabel_14_sub"), wings);
        auto& picture = find<Image>("Image_wing");
        picture.setY(wings == 9 ? 347 : wings == 5 ? 387 : 317);
        showStill(picture, "wings", modelAt(wings));
        floatUpAndDown(picture);
    }

    void choose(int number) {
        chosen = number;
        selection.select(tile(number));
        refresh();
    }

    void refresh() {
        const Track& track = tracks[chosen];
        const int level = getProp(track.property);
        const bool isTop = level >= gdWingRefineMaxLimit[g_WingsMaxOpenLv][track.cap].num();
        const Value next = track.steps[isTop ? level : level + 1];
        showTile(chosen);
        auto now = linesOf(level > 0 ? track.steps[level] : next);
        if (level <= 0)
            for (AttributeLine& line : now) line.value = "0";
        showColumn("Panel_now", now);
        showColumn("Panel_next", isTop ? atMax(linesOf(next)) : linesOf(next));
        find<Widget>("Image_max").setVisible(isTop && level > 0);

        const std::int64_t item = next["itemid"].num(), held = CommonFunc::getItemCount(item);
        showItem(find<Widget>("Image__ClIcon"), {item, 1}, {.tip = TipsType::TAG_Tips});
        showNeed(count, held, next["itemcnt"].num());
        count.setVisible(!isTop);
        const bool can = !isTop && level < capOf(track) && held >= next["itemcnt"].num();
        setUsable(refine, can);
        if (glow) glow->setVisible(can);
        find<Label>("Label_8").setText(track.caption);
    }

    static std::vector<AttributeLine> linesOf(const Value& step) {
        std::vector<AttributeLine> lines;
        for (const Value& entry : step["attrs"].list()) {
            if (entry["job"].num() != HeroData::getJob()) continue;
            const RangeIf range = entry["min"] ? RangeIf::Always : RangeIf::NoData;
            lines.push_back(attributeLine(entry, {.shortNames = true, .asStored = true, .range = range}));
            if (entry["min"] && entry["min"] == entry["max"]) lines.back().value = entry["min"].text();
        }
        return lines;
    }

    void showColumn(const char* name, const std::vector<AttributeLine>& lines) {
        showAttributes(find<Widget>(name), {.name = "Label_Type%d", .value = "Label_Value%d", .colon = ":"},
                       lines);
    }

    const int wings = wingLevel();
    Button& refine = find<Button>("Button_hunF");
    Label& count = find<Label>("Label_CL");
    Node* const glow = addButtonGlow(refine);
    RowSelection selection;
    int chosen = 0;
};

// After the first wings: the offer of the purple ones.
class ZiWingJJPanel final : public Screen {
public:
    explicit ZiWingJJPanel(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside();
        closeOnTap(layout());
        closeOnTap("Button_Close_0_0");
        auto& go = find<Button>("btn_mssj");
        addButtonGlow(go, 1.25f, 1.05f);
        go.onTap([this] { goToOffer(); });
        showStill(find<Image>("Image_50"), "wings", modelAt(3));
        if (const int job = HeroData::getJob(); job >= 1 && job <= 3)
            find<DigitLabel>("AtlasLabel_53").setNumber(job == 1 ? 2205 : 2193);
    }

private:
    void goToOffer() {
        sharedState->g_is_need_turn_to_tehui_shengyu = true;
        const Value pages = gdOpenServerTime["panelstr"];
        Value tab = 0;
        for (const Key& key : pages.keys())
            if (pages[key].isText("OS_tehuiPanel")) tab = key;
        openScreen("OS_meiriPanel", 0, tab);
        close();
    }
};

const ScreenOf<WingButtonPanel> hub{"WingButtonPanel"};
const ScreenOf<WingJJPanel> advancing{"WingJJPanel"};
const ScreenOf<WingCuilianPanel> refining{"WingCuilianPanel"};
const ScreenOf<ZiWingJJPanel> offer{"ZiWingJJPanel"};

} // namespace
