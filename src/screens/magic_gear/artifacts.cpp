/*
 * Lets the player look at, buy, advance and wear ten artifacts, and activates those that have
 * become due. The screens share one event counter, in which x marks the artifacts that may be
 * activated and y the active ones. A widget on the main screen watches events and, a second later,
 * opens an announcement or offers a button for it; the announcement sends the free activation when
 * it ends. Answers to these requests reach onAnswer(), where window and widget bring themselves up
 * to date.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/gd_game.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/items/composition_master.h"
#include "logic/main/window_menu.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/text/colour.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "screens/parts/ways_to_get.h"
#include "value/text.h"

#include <climits>

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int artifacts = 10, topStar = 10, onlyBought = 5, goldQuestion = 134;
enum Operation { Activate = 1, Advance, Wear };

struct Price {
    int gold, untilDay; // free from this login day on; 0: never
};
// Keyed by artifact id; an id that isn't here can't be bought. Artifact 6 sells for 18888 up to
// login day 29 and is off sale from day 30, while artifact 5 has no such limit.
const std::map<int, Price> prices = {{onlyBought, {8888, 0}}, {6, {18888, 30}}, {9, {38888, 50}}};

// True while the announcement is open. The announcement sets and clears it, and ArtifactTopAct
// reads it so as not to open a second one by itself.
Run<bool> g_isOpenArtifactTopDetail;

int flagsEvent() { return gdEventAbbr["sqjh"].num(); }

// Returns the first artifact that waits to be activated, or 0 for none. It is also 0 until the server has
// sent which ones are active.
int waitingArtifact() {
    if (gdvorlen::get_sub_data("activity", "ex_data_list", flagsEvent(), "ex_data_y").isNothing()) return 0;
    const EventCounter flags = eventCounter(flagsEvent());
    // The lowest id wins: with 2 and 3 marked in x and only 2 in y, the result is 3. Further ones
    // come up in later calls, once y has the earlier one.
    for (int id = 1; id <= artifacts; ++id)
        if (id != onlyBought && isClaimed(flags.x, id) && !isClaimed(flags.y, id)) return id;
    return 0;
}

void showModel(Node& stand, int id, float scale) {
    stand.removeChildren();
    std::vector effects{Effect::firstArtifact + id - 1};
    // The table names the aura as text from e_1037 to e_1046, and the distance from 1037 picks the
    // effect: e_1040 adds firstArtifactAura + 3. With another text the model has no aura.
    for (int i = 0; i < artifacts; ++i)
        if (gdArtifactData[id]["effect"].isText(format("e_%d", 1037 + i)))
            effects.push_back(Effect::firstArtifactAura + i);
    for (const int effect : effects) addScaledEffect(stand, effect, scale);
}

// The gold flag is left out, so a free and a paid activation of one artifact count as the same
// kind, and one holds back the other while it waits for its answer.
RequestKind activationOf(int id) { return {FuncProp::artifact_operate, {Activate, id}}; }

void activate(int id, bool withGold) {
    const Message request = functionRequest(FuncProp::artifact_operate, Activate, id, withGold);
    if (sendUnlessPending(activationOf(id), request)) AudioFunc::playSound(SoundEffect::shengjie);
}

class ArtifactPanel final : public Screen {
public:
    explicit ArtifactPanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_close");
        offerHelp(find<Button>("Button_69"), *this, 142);
        offerFragments(find<Button>("Button_68"));
        addButtonGlow(buy);
        buy.onTap([this] { askToBuy(); });
        advance.onTap([this] { sendOnce(FuncProp::artifact_operate, Advance, chosen); });
        wear.onTap([this] { g_send_func_msg(FuncProp::artifact_operate, Wear, chosen); });
        floatUpAndDown(find<Widget>("Image_micon"));
        for (int id = 1; id <= static_cast<int>(gdArtifactData.value().length()); ++id) addRow(id);
        refresh();
    }

    void onAnswer(int function, int result) override {
        if (result != Error::Success) return;
        AudioFunc::playSound(SoundEffect::shengjie);
        if (function != FuncProp::artifact_operate) return;
        refresh();
        if (answersRequest({FuncProp::artifact_operate, {Advance}}))
            addEffect(layout(), Effect::stageBurst, true);
    }

    void onEvent(const Event& event) override {
        // Items and level change only the requirements, so model and power are left as they are.
        if (changesItemCount(event) || event.is("msg_change", levelChanged)) showNeeds();
        if (changesProperty(event, attr_login_days)) buy.setEnabled(isForSale());
    }

private:
    bool isActive() const { return isClaimed(eventCounter(flagsEvent()).y, chosen); }
    // The levels lie in consecutive properties, so artifact 3 is read at attr_artifact_level_start
    // + 2. A stored 0 counts as star 1, which keeps the table lookups from asking for row 0.
    int star() const { return std::max<int>(1, getProp(attr_artifact_level_start + chosen - 1)); }

    void addRow(int id) {
        Widget& row = find<ListView>("ListView_left").addItem();
        const Value artifact = gdArtifactData[id];
        row.setName(format("artifact%d", id));
        find<Image>("Artifact_pic", &row)
            .setPicture("data-a/icon/" + (artifact["pic"] ? artifact["pic"].text() : "sq_01") + ".png");
        find<Image>("Image_rowName", &row).setPicture(format("artifacts_name%d.png", id));
        selection.offer(row, [this, id] {
            // An id past the ten falls back to 1, so `chosen` stays within the range that the
            // flags, properties and pictures use.
            chosen = id <= artifacts ? id : 1;
            refresh();
        });
        if (id == chosen) selection.select(row);
    }

    void offerFragments(Button& button) {
        const auto road = [this] {
            if (refusesLocked("dominate_road")) return;
            openScreen("DominateRoadPanel");
            close();
        };
        const auto compose = [] { Composition::goToMaster(Composition::Fragments); };
        g_AdjustSelecteImageToPress(button, "shenqi_huoqu.png");
        std::vector<WayToGet> ways{{"全民劫镖", 70, goToNpc(12101)},
                                   {"主宰之路", 0, road},
                                   bossWay(),
                                   eliteWay(),
                                   {"神器合成", 30, compose},
                                   {"材料副本", 69, goToNpc(materialNpc)},
                                   mysteriousShopWay()};
        // A way that the player's level doesn't reach gets INT_MAX, so levelling up while the
        // window stays open doesn't unlock it. At level 60 the way for 70 is shut and the one for
        // 30 keeps its number.
        for (WayToGet& way : ways) // uses the level at the time of opening
            if (HeroData::getLevel() < way.level) way.level = INT_MAX;
        offerWays(button, *this, ways);
    }

    void askToBuy() {
        if (isPending(activationOf(chosen))) return;
        // at() needs an entry in `prices`; the button is enabled only when isForSale() has found
        // one.
        const int gold = prices.at(chosen).gold;
        const auto pay = [this, gold] {
            // The question may stay open for a while. By its end the login day may have closed the
            // sale, or the artifact may be active, so the check is repeated before paying.
            if (!isForSale()) return refresh();
            if (hasIngots(gold)) return activate(chosen, true);
            closeMainPanel();
        };
        askFirst(*this, goldQuestion, pay, {gold});
    }

    bool isForSale() const {
        const auto price = prices.find(chosen);
        return price != prices.end() && !isActive() &&
               (!price->second.untilDay || getProp(attr_login_days) < price->second.untilDay);
    }

    void refresh() {
        buy.setEnabled(isForSale());
        showModel(find<Widget>("Image_micon"), chosen, 1);
        find<Image>("Image_63").setPicture(format("artifacts_name%d.png", chosen));
        find<Image>("Image_62").setPicture(format("artifacts_word%d.png", chosen));
        std::string effect = gdArtifactData[chosen]["desc"].text();
        // Only the last artifact has one text per job, joined by semicolons: job 2 takes the
        // second part. A job of 0 or beyond the parts keeps the whole text.
        if (const auto byJob = split(effect, ';');
            chosen == artifacts && HeroData::getJob() >= 1 && HeroData::getJob() <= std::ssize(byJob))
            effect = byJob[HeroData::getJob() - 1];
        find<Label>("Artifact_effect").setText(effect);
        find<Label>("Artifact_story").setText(gdArtifactData[chosen]["story"].text());
        showPower();
        showNeeds();
    }

    // Lists the bonuses of the current star for the player's job and adds up their combat power.
    // Empty entries and those of other jobs are skipped without ending the loop, so gaps in the
    // table are allowed.
    void showPower() {
        std::vector<AttributeLine> lines;
        double power = 0;
        for (int i = 1; i <= 15; ++i) {
            const Value entry = gdArtifactData[chosen][star()]["attr"][i];
            const int type = entry["type"].num(), job = HeroData::getJob();
            if (entry.isNothing() || entry["job"].num() != job) continue;
            std::string value;
            // The odd types 5, 7, 9, 11 and 13 are ranges whose upper end counts as the next type.
            // Type 7 from 10 to 20 shows 10-20 and adds the power of 10 at type 7 and of 20 at
            // type 8.
            if (type >= 5 && type <= 13 && type % 2) {
                if (entry["min"] && entry["max"]) value = format("%d-%d", entry["min"], entry["max"]);
                power += g_combat_type_num(type, entry["min"].real(), job) +
                         g_combat_type_num(type + 1, entry["max"].real(), job);
            } else {
                if (entry["data"]) value = "+" + entry["data"].text();
                power += g_combat_type_num(type, entry["data"].real(), job);
            }
            lines.push_back({type, SystemFunc::getString(format("artifactStr%d", type)), value});
        }
        showAttributes(layout(), {.name = "Label_jobdes%d", .value = "Label_curnum%d", .colon = ""}, lines);
        find<DigitLabel>("AtlasLabel_60").setNumber(static_cast<std::int64_t>(power));
    }

    void showNeeds() {
        const bool rises = isActive() && star() < topStar;
        const Value next = gdArtifactData[chosen][star() + 1];
        find<DigitLabel>("AtlasLabel_61").setNumber(star() - 1);
        find<Widget>("Image_80").setVisible(isActive());
        find<Widget>("Image_88").setVisible(star() < topStar);
        find<RichText>("Text_condition")
            .setRuns(isActive() ? TextRuns{}
                                : richRuns(SystemFunc::getString(format("str_artifact%d", chosen))));
        const bool needsItem = rises && next["reqitemsid"].num() != 0;
        find<Widget>("micon_img").setEnabled(needsItem);
        // Stays enabled when items or level fall short; only the glow tells that the requirements
        // are met.
        advance.setEnabled(rises);
        // The order matters: when no item is needed, showNextStar() isn't called and `isMet` is
        // false.
        const bool isMet = needsItem && showNextStar(next);
        if (glow) glow->setVisible(isMet);
        const bool isWorn = getProp(attr_artifact_id) == chosen;
        wear.setTitle(isWorn ? "已佩戴" : isActive() ? "佩戴" : "未激活");
        setUsable(wear, isWorn || isActive());
    }

    // Returns whether the player meets all its requirements.
    bool showNextStar(const Value& next) {
        const std::int64_t item = next["reqitemsid"].num(), held = CommonFunc::getItemCount(item),
                           count = next["reqitemcnt"].num(), level = next["reqlvl"].num(),
                           reborn = next["reqreborn"].num();
        const Colour plain = *g_get_color("k");
        showItem(find<Widget>("Image_fragment"), {item, 1}, {.tip = TipsType::TAG_Tips});
        TextRuns runs{{std::to_string(held), needColour(held, count)},
                      {format("/%d   等级需求:", count), plain}};
        if (reborn > 0) runs.push_back({format("%d转", reborn), needColour(roleRebirths(), reborn, plain)});
        runs.push_back({format("%d级", level), needColour(HeroData::getLevel(), level, plain)});
        find<RichText>("Text_needs").setRuns(runs);
        return held >= count && roleHasBoth(reborn, level);
    }

    Button& buy = find<Button>("Button_Jihuo");
    Button& advance = find<Button>("Button_up");
    Button& wear = find<Button>("Button_wear");
    // Members are initialised in the order of their declaration, so this has to stay below
    // `advance`. It may be null, which showNeeds() checks.
    Node* const glow = addButtonGlow(advance);
    RowSelection selection{"artifacts_sel"};
    int chosen = 1;
};

// Announces an artifact, and activates it on any tap or after three seconds.
class ArtifactTopDetail final : public Screen {
public:
    explicit ArtifactTopDetail(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside([this] { finish(); });
        auto& cover = find<Panel>("commonLayer");
        cover.setFill(Colour{0, 0, 0}, 150);
        CommonFunc::addCover(cover);
        for (Widget* widget : {&layout(), &find<Widget>("Button_4"), &find<Widget>("Image_2")})
            widget->onTap([this] { finish(); });
    }

    // Has to be called once the popup exists, as announce() does; until then `id` is 0 and
    // finish() closes without sending an activation.
    void InitIndexUI() {
        id = waitingArtifact();
        // The artifact may have been activated since the button was offered. The message makes
        // ArtifactTopAct take its button away.
        if (!id) {
            uiMessage("isCloseTipDeTail");
            return finish();
        }
        showModel(find<Widget>("Image_5"), id, 0.4f);
        find<Image>("Image_3").setPicture(format("word_shenqiji%d.png", id));
        after(3, [this] { finish(); });
    }

private:
    void onOpened() override {
        *g_isOpenArtifactTopDetail = true;
        uiMessage("IsHideReRecharge");
        uiChange("CloseWelfarePanel");
    }

    void onClosed() override { *g_isOpenArtifactTopDetail = false; }

    void finish() {
        // Taps and the timer both end here. The id is swapped for 0 as it is taken, so whichever
        // comes second sends no further activation.
        if (id) activate(std::exchange(id, 0), false);
        close();
        showMainInterface();
    }

    int id = 0;
};

// Lives on the main screen. It opens the announcement by itself when it can, and otherwise
// offers a button for it.
class ArtifactTopAct final : public Screen {
public:
    explicit ArtifactTopAct(const OpenArgs& open) : Screen(open) {
        *g_isOpenArtifactTopDetail = false;
        addEffect(layout(), Effect::giftGlow);
        find<Button>("Button_3").onTap([this] { announce(); });
        offer(false);
        check();
    }

    void onEvent(const Event& event) override {
        if (event.name == "ui_msg") return hearMessage(event);
        if (!hasSucceeded(event)) return;
        if (event.is("ui_open", "MiniMapLayer")) isMinimapOpen = true;
        if (event.is("ui_close", "MiniMapLayer")) isMinimapOpen = false;
        // decide() holds back while the role is dead, so a revival calls for a new check.
        if (event.is("msg_finish", "HandleMessageReviveEntityResponse")) check();
        if (isSyncOf(event, flagsEvent())) check();
    }

    void onAnswer(int function, int result) override {
        // A start time of 0 means that hangsUp() no longer stands in the way.
        if (function == FuncProp::offline_guaji && getProp(attr_guaji_start_time) == 0) check();
        if (function != FuncProp::artifact_operate) return;
        // Only a refused activation counts, not a refused advance or wearing. The flags are kept
        // as they stood, and as long as they stay the same the button takes the place of the
        // automatic announcement.
        if (result != Error::Success && mayAnswer(activationOf(waitingArtifact()))) refusedAt = flags();
        offer(false);
        check();
    }

private:
    using Flags = std::pair<std::int64_t, std::int64_t>;
    static Flags flags() { return {eventCounter(flagsEvent()).x, eventCounter(flagsEvent()).y}; }

    static bool hangsUp() {
        const std::int64_t since = getProp(attr_guaji_start_time);
        // With a start at 1000 this can become true from world time 1300 on; a start of 0 makes it
        // false.
        return since && CommonFunc::getWorldTime() - since >= 300 && gdGame::getFunctionIsOpen("lixianguaji");
    }

    void hearMessage(const Event& event) {
        if (event.source == "isCloseTipDeTail") offer(false);
        if (event.source == "IsCloseDeadPanel") check();
        const bool hides = hidesMainInterface(event);
        if (!sharedState->g_b_ishideOrshowForBaowu || (!hides && !showsMainInterface(event))) return;
        isHeldBack = hides;
        layout().setVisible(!isHeldBack);
        if (refusedAt && !isHeldBack) check(); // behind the window, its button was not offered
    }

    // Gathers a burst of events into one decision: while a check is scheduled, further calls
    // return early. The comparison comes before that, so even these calls lift a refusal once the
    // flags have changed.
    void check() {
        if (refusedAt != flags()) refusedAt.reset();
        if (std::exchange(isChecking, true)) return;
        after(1, [this] { decide(); });
    }

    // Reads the current flags, because changes that arrive during the delay don't start a check of their own.
    void decide() {
        // Cleared first, so that an event set off by the lines below can schedule the next check.
        isChecking = false;
        if (!waitingArtifact() || GameData::isRoleDead() || hangsUp()) return offer(false);
        if (!*g_isOpenArtifactTopDetail && !refusedAt) {
            offer(false);
            return announce();
        }
        const bool isCrowded =
            isMinimapOpen && !sharedState->g_b_isOpenShowActivityAct && HeroData::getLevel() >= 60;
        offer(!isCrowded && sharedState->g_b_ishideOrshowForBaowu && !isHeldBack);
    }

    void offer(bool on) {
        layout().setEnabled(on);
        layout().setVisible(on);
        layout().setX(sharedState->g_b_isOpenShowActivityAct ? 351 : 435);
    }

    void announce() {
        auto* detail = dynamic_cast<ArtifactTopDetail*>(addPopup(*this, "ArtifactTopDetail"));
        if (!detail) return;
        detail->InitIndexUI();
    }

    bool isMinimapOpen = true, isHeldBack = false, isChecking = false;
    std::optional<Flags> refusedAt; // keeps a refused activation from being sent forever
};

const ScreenOf<ArtifactPanel> window{"ArtifactPanel"};
// announce() asks for this name and casts the result to ArtifactTopDetail, so name and class have
// to stay together.
const ScreenOf<ArtifactTopDetail> announcement{{"ArtifactTopDetail", nullptr, "shenqijihuoPanel"}};
const ScreenOf<ArtifactTopAct> widget{{"ArtifactTopAct", nullptr, "shenqijihuoPanel1"}};

} // namespace
