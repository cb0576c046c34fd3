// The sample companion: its data and equipment, its death and its revival.
#include "host/sample/companion.h"

#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/desk/situation.h"
#include "host/sample/server.h"
#include "logic/companions/war_soul.h"

namespace {

using namespace EntityProp;

// Builds the sample companion and carries it through death, merging, rest and revival. create
// fills the slot, both for the sample data and for a companion that the role selects later. Death
// and merging both set the life to 0, but only death records a time and starts a timer, while a
// merge ends when the role parts from the companion. All the ways back to life meet in revive.
// Data is written first and the message that announces it is sent afterwards.
constexpr int slot = 1, tooManyHeroes = 144, wentToFight = 171, restSeconds = 30;
constexpr std::int64_t jobCard = 50191, talentBook = 50264;
constexpr const char* head = "HeroHeadUIPanel";

// The slot is created first and the companion is added last, when its fields and combat values are
// complete. It always starts at level 1, and the sample data raises it afterwards.
void create(int job) {
    g_all_user_hero_create(slot);
    g_set_user_hero_id(slot, 700001);
    g_set_user_hero_name(slot, "青鸾");
    g_set_user_hero_lvl(slot, 1);
    g_set_user_hero_job(slot, job);
    g_set_user_hero_gender(slot, 2);
    constexpr int combat[][2] = {
        {Combat::prop_HP, 6200},      {Combat::prop_HPMax, 7400},   {Combat::prop_PATK_Min, 35},
        {Combat::prop_PATK_Max, 60},  {Combat::prop_MATK_Min, 210}, {Combat::prop_MATK_Max, 480},
        {Combat::prop_PDEF_Min, 90},  {Combat::prop_PDEF_Max, 170}, {Combat::prop_MDEF_Min, 120},
        {Combat::prop_TATK_Min, 180}, {Combat::prop_TATK_Max, 420}, {Combat::prop_MDEF_Max, 230},
        {Combat::prop_HPR, 45},       {Combat::prop_Hit, 38},       {Combat::prop_MP, 900},
        {Combat::prop_MPMax, 1500}};
    for (const auto& [key, value] : combat) g_set_user_hero_cbtdata(slot, key, value);
    g_user_hero_add(slot);
}

const SampleData grown([](Host&) {
    create(2);
    g_set_user_hero_lvl(slot, 2);
    g_set_user_hero_exp(slot, 200);
    // The mask 0b111 belongs to the first talent page, which savesTalents finds at
    // attr_genius_point_start + 1 - 1. The two talents fill the first two slots, so the next
    // talent goes to attr_hero_tslot_beg + 2.
    constexpr int extra[][2] = {{attr_combat_data_num, 18640},
                                {attr_reborn, 1},
                                {attr_xiuwei_value, 3200},
                                {attr_jingmai_level, 14},
                                {attr_soul_level, 6},
                                {attr_wing_level, 3},
                                {attr_wing_exp, 120},
                                {attr_wing_model, 1},
                                {attr_player_weapon, 101180},
                                {attr_genius_level, 2},
                                {attr_genius_point_start, 0b111},
                                {attr_hero_apt_lvl, 2},
                                {attr_hero_aptitude, 350},
                                {attr_hero_tslot_beg, 6101},
                                {attr_hero_tslot_beg + 1, 6102}};
    for (const auto& [key, value] : extra) g_set_user_hero_exdata(slot, key, value);
    // These amounts belong to the role and not to the companion. The growth rules spend them
    // through the role's properties.
    setProps(
        {{attr_zhenqi, 2600}, {attr_blessing, 64000}, {attr_soul_power_cnt, 900}, {attr_magic_power, 260}});

    using namespace ItemPosition;
    constexpr int worn[][2] = {{ItemPosition_Equip_Weapon, 101180},
                               {ItemPosition_Equip_Helmet, 102070},
                               {ItemPosition_Equip_Neckless, 104070},
                               {ItemPosition_Equip_Ring, 106060},
                               {ItemPosition_Equip_Shoes, 108070}};
    // The companion's equipment lies at Hero_Equip_pos_null plus the place, and
    // strengthenCompanion reads it back with the same offset.
    for (const auto& [place, item] : worn) placeItem({ItemProp::Hero_Equip_pos_null + place, item});
});

// Does nothing without a companion or when the head is already open, so it can be called on every
// map and again after a selection.
void showHead(Host& host) {
    if (companion() && !host.screen(head)) openScreen(head);
}
const LivesOnMainScreen onMainScreen{head};
const MainControl headOnEveryMap(showHead);

// Clearing the data leaves the head on the screen, so it is closed here as well.
const InSituation noCompanion(Situation::NoCompanion, [](Host& host) {
    g_user_hero_clear();
    if (Screen* shown = host.screen(head)) shown->close();
});

void setLife(std::int64_t life) {
    g_set_user_hero_cbtdata(slot, Combat::prop_HP, life);
    msgChange("HandleMessageHeroHpChangeNotify");
}

// Needs a companion, whose greatest life it reads. Setting the time of death to 0 also disarms a
// timer that die has left waiting, because that timer no longer finds its own time.
void revive() {
    setProp(attr_hero_dead_time, 0);
    setLife(companion()->cbtdata[Combat::prop_HPMax]);
    finish("HandleMessageCommonResponse", wentToFight);
}

void die(Host& host) {
    // A second death would overwrite the time of the first and start another timer.
    if (isWarSoulDead()) return;
    const std::int64_t now = CommonFunc::getWorldTime();
    setProp(attr_hero_dead_time, now);
    setLife(0);
    openScreen("WarSoulConfirmPanel");
    // The captured time identifies this death. If the companion dies at 1000, is revived at 1050
    // and dies again at 1100, the first timer fires at 1180, finds 1100 instead of 1000 and leaves
    // the second death alone.
    host.later(180, [now] {
        if (HeroData::getProp(attr_hero_dead_time) == now) revive();
    });
}

void merge(Host&) {
    if (isWarSoulDead()) return;
    // No time of death is set here, so no timer ends the merge. The buff stays until
    // ws_cancel_merge removes it and calls revive.
    HeroData::updateBuff(mergeBuff, 0, CommonFunc::getWorldTime());
    setLife(0);
}

void giveMaterials(Host&) {
    giveItem(aptitudePill, 30);
    giveItem(washingPill, 5);
    giveItem(talentBook);
    giveItem(jobCard);
}

// A plain FunctionRule, because a CompanionRule would refuse exactly the case that is wanted here,
// a role without a companion.
const FunctionRule activates(FuncProp::Hero_Select, [](const Request& request) {
    require(!companion(), tooManyHeroes);
    create(static_cast<int>(request.x));
    // Shows the head at once instead of at the next change of map.
    showHead(Host::current());
});

// There is no combat here.
const FunctionRule switchesMode(FuncProp::Hero_Model_Change, [](const Request&) {});

const CompanionRule changesJob(FuncProp::change_hero_job, [](const Request& request) {
    pay(jobCard);
    g_set_user_hero_job(slot, static_cast<int>(request.x));
});

const CompanionRule revives(FuncProp::palyer_hero_revive, [](const Request&) {
    const auto prices = static_cast<std::int64_t>(gdWSNevive.value().length());
    // The price rises with each revival and stays at the last row. With three rows, the first
    // revival reads row 1, and the sixth reads min(6, 3) = 3. The cast above gives std::min two
    // arguments of one type.
    const Value price = gdWSNevive[std::min(companion()->exdata[attr_hero_revive] + 1, prices)];
    pay(price["kind"].num() == 1 ? coins : ingots, price["cnt"].num());
    // Counted after the payment, so this revival is charged at its own price and the next one at
    // the following row.
    addCompanionProp(attr_hero_revive);
    revive();
});

const FunctionRule parts(FuncProp::ws_cancel_merge, [](const Request&) {
    HeroData::removeBuff(mergeBuff);
    revive();
});

const FunctionRule rests(FuncProp::ws_fight_sleep, [](const Request& request) {
    constexpr int stillResting = 1504;
    const std::int64_t now = CommonFunc::getWorldTime();
    // Going to rest is allowed at any time, but waking must wait. A rest that begins at 1000 sets
    // the time to 1030, so a request with x = 0 is refused at 1010 and accepted at 1030, which
    // sets the time back to 0.
    require(request.x || HeroData::getProp(attr_hero_sleep_cd) <= now, stillResting);
    setCompanionProp(attr_hero_sleep, request.x);
    setProp(attr_hero_sleep_cd, request.x ? now + restSeconds : 0);
});

// Changes only the level. attr_jingmai_level keeps its value, and raiseLevel works the level out
// from that again at the next star.
void reachTopStage(Host&) {
    g_set_user_hero_lvl(slot, 11);
    msgChange("HandleMessageUpdHeroLvlExpNotify");
}

const DrawerRow rows[] = {{"战魂", "战魂被击杀", die, "WarSoulConfirmPanel"},
                          {"战魂", "战魂合体", merge},
                          {"战魂", "十一阶战魂", reachTopStage},
                          {"战魂", "获得战魂的丹药和卡", giveMaterials},
                          {"战魂", "属性洗炼", way::open("ZhanhunXilianPanel"), "ZhanhunXilianPanel"},
                          {"战魂", "合击技能详情", way::open("zhanhundetail"), "zhanhundetail"}};

using way::tap;
using way::to;

// Ways build on each other: WarSoulXLBuyPanel goes through ZhanhunTips, ZhanhunXLPanel and
// ZhanhunMainPanel, so a changed button in one of them affects all that follow. A step can also be
// a function that takes the host, such as giveMaterials.
const Way ways[] = {
    {head, {way::wait(1)}},
    {"HeroMainPanel", {tap("function11")}},
    {"SelectHeroPanel", {way::in(Situation::NoCompanion), tap("function11")}},
    {"HeroloadingPanel", {to("SelectHeroPanel"), tap("Button_se"), way::wait(0.5)}},
    {"HeroTransferPanel", {way::use(jobCard)}},
    {"HeroTransferTips", {to("HeroTransferPanel"), tap("Button_ch")}},
    {"YingxiongAttrPanel", {to("YingxiongPanel")}},
    {"SoulPanel", {to("YingxiongPanel"), tap("Button_Linghunkeyin")}},
    {"JinmaiTipsPanel", {to("JingmaiPanel"), tap("Image_jmstar5")}},
    {"Jinmaibuy", {to("JingmaiPanel"), tap("Button_getzhenqi")}},
    {"HeroWingJJPanel", {to("GuangyiPanel")}},
    {"SkillItemTips", {to("GuangyiPanel"), tap("Image_skill")}},
    {"TianfuAttrTip", {to("TianfuPanel"), tap("Button_TotalAttr")}},
    {"ZhanhunMainPanel ZhanhunTrainPanel", {tap("function20")}},
    {"ZhanhunXLPanel", {to("ZhanhunMainPanel"), giveMaterials, way::wait(6), tap("Button_left2")}},
    {"ZhanhunAttributePanel", {to("ZhanhunTrainPanel"), tap("Button_72")}},
    {"WarSoulBuyPanel", {to("ZhanhunTrainPanel"), tap("Button_buy")}},
    {"ZhanhunTips", {to("ZhanhunXLPanel"), tap("Button_79")}},
    {"WarSoulXLBuyPanel", {to("ZhanhunTips"), tap("Button_4")}},
    {"ZhanhuntianfuPanel", {to("ZhanhunXLPanel"), tap("Button_30")}},
    {"ZhanhunjinengPanel", {to("ZhanhunXLPanel"), tap("Image_skill1")}},
    {"ZHjinengPanel", {to("ZhanhunXLPanel"), tap("Button_73")}}};
const PagesOf pages{"HeroMainPanel", "YingxiongPanel JingmaiPanel GuangyiPanel ZhuanshengPanel TianfuPanel"};

} // namespace

// Wraps the rule in a check that runs before it, so the body may use companion() without testing
// it and nothing is paid when there is none.
CompanionRule::CompanionRule(Topic function, Rule rule)
    : FunctionRule(std::move(function), [rule = std::move(rule)](const Request& request) {
          require(bool(companion()), Refused::NoCompanion);
          rule(request);
      }) {}

void strengthenCompanion(const Strength& gains) {
    for (const auto& [attribute, gain] : gains) {
        // Each gain counts twice, once in its own attribute and once in the combat number, so 30
        // more life also adds 30 there.
        g_set_user_hero_cbtdata(slot, attribute, companion()->cbtdata[attribute] + gain);
        addCompanionProp(attr_combat_data_num, gain);
    }
    // Reads the item that now lies in the slot, so the equipment must already be changed when
    // strengthenCompanion is called.
    const auto worn = [](int own) { return gdUserItem.at(ItemProp::Hero_Equip_pos_null + own)->sid; };
    setCompanionProp(attr_player_weapon, worn(ItemPosition::ItemPosition_Equip_Weapon));
    setCompanionProp(attr_player_cloth, worn(ItemPosition::ItemPosition_Equip_Cloth));
    // Both messages come last, when the values and the looks are already written.
    msgChange("HandleMessageEntityEquipChangeNotify");
    msgChange("HandleMessageUpdHeroCombatNotify");
}
