// The sample role's properties, skills and buffs, and how the server revives, heals and renames it.
#include "core/common_func.h"
#include "core/game_data.h"
#include "host/desk/way.h"
#include "host/sample/guild.h"
#include "logic/guild/city_war.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"
#include "screens/parts/own_role.h"

namespace {

// The role has enough feathers, skill books and experience to raise its wings, a skill and the blood jade. It
// cannot raise its inner power, because the character window would then open on that page.
const SampleData growth([](Host&) {
    using namespace EntityProp;
    constexpr int own[][2] = {{attr_money, 680000},
                              {attr_neigong_lvl, 2},
                              {attr_neigong_exp, 260},
                              {attr_xiuwei_value, 320},
                              {attr_treasure_lv_shield, 1},
                              {attr_treasure_exp_shield, 75},
                              {attr_treasure_lv_bloodjade, 1},
                              {attr_treasure_exp_bloodjade, 130}};
    for (const auto& [property, value] : own) setProp(property, value);
    constexpr int skills[][2] = {{111, 5200}, {141, 1800}, {161, 300}};
    for (const auto& [skill, exp] : skills) HeroData::setSkillExp(skill, exp);
});

// This runs every second. A buff whose end is the present second ends too, and hasBuff is asked
// again for each key, because ending one buff may have changed the others.
void endExpiredBuffs() {
    const std::int64_t now = CommonFunc::getWorldTime();
    for (const Key& key : HeroData::getBuffs()) {
        const std::int64_t buff = key.number();
        if (HeroData::hasBuff(buff) && endOfBuff(buff) <= now) endBuff(buff);
    }
}
const SampleData buffsEnd([](Host& host) { host.stage.root().every(1, endExpiredBuffs); });

const SampleData buffs([](Host& host) {
    struct Buff {
        int gene, seconds, x, y, z;
    };
    constexpr Buff own[] = {{12, 600, 0, 30, 5},
                            {4001, 5400, 2, 0, 0},
                            {4002, 900, 15, 0, 0},
                            {4004, 0, 0, 0, 0},
                            {4009, 0, 0, 0, 0}};
    for (const Buff& buff : own) {
        HeroData::updateBuff(buff.gene, buff.seconds, static_cast<std::int64_t>(host.worldTime));
        // updateBuff takes only the duration and the present time, so the three data values are
        // written straight into the buff's row.
        gdvorlen::set_sub_data("hero", "buff_list", buff.gene, "buff_datax", buff.x);
        gdvorlen::set_sub_data("hero", "buff_list", buff.gene, "buff_datay", buff.y);
        gdvorlen::set_sub_data("hero", "buff_list", buff.gene, "buff_dataz", buff.z);
    }
});
// These buffs go to a store of their own under the key 900001, and their field is called datax,
// not buff_datax as in the role's own list.
const RoleData buffsOfOthers([](Host&) {
    for (const int gene : {5001, 5002}) gdvorlen::set_sub_data("GhostBuffList", "900001", gene, "datax", 0);
});

// VIPs have some free revives a day. After those, each one takes an item.
void payRevive() {
    constexpr int reviveItem = 51009;
    const std::int64_t vip = HeroData::getProp(EntityProp::attr_vip_level);
    // The level is tested first, so row 0 is not read. With two free revives in the row, the
    // counter values 0 and 1 are free and the third revive takes the item.
    if (vip > 0 && eventCounter(EID::freerevive).x < gdVIP[vip]["revive"].num())
        addCounter({EID::freerevive});
    else
        pay(reviveItem);
}

const ServerRule revives(Network::MsgReviveEntityRequest, "HandleMessageReviveEntityResponse",
                         [](const Request& request) {
                             constexpr int onTheSpot = 1;
                             // Only a revive on the spot costs anything. The payment comes before
                             // revive(), so a Refusal thrown by it leaves the role as it was.
                             if (request.y == onTheSpot) payRevive();
                             Host::current().revive();
                         });

bool lacks(int attribute, int most) {
    return GameData::getCombatData(attribute) < GameData::getCombatData(most);
}

const FunctionRule heals(FuncProp::Restore, [](const Request& request) {
    constexpr int fullyRestored = 11001;
    // A role with full health and mana is refused here, before it is charged. It is enough if one
    // of the two is below its maximum.
    require(lacks(Combat::prop_HP, Combat::prop_HPMax) || lacks(Combat::prop_MP, Combat::prop_MPMax),
            fullyRestored);
    if (request.x == 1)
        pay(coins, 1000);
    else
        pay(coupons, 10);
    Host::current().heal();
});

// The guild, the city posts and the city's master each keep their own copy of the name, so all of
// them must be changed along with the role. The posts are recognised by the role's id, not by the
// old name. The loop goes on after a match, because one role may hold several posts. A new place
// that stores the name has to be added here.
void rename(const std::string& name) {
    Host::Role& role = Host::current().role;
    role.name = name;
    renameInGuild(name);
    for (int post = 1; post <= cityPosts; ++post)
        if (getWorldDataX(cityPostProperty(post)) == role.id) setWorldText(cityPostProperty(post), name);
    if (getWorldDataX(WorldProp::city_master_player) == role.id)
        setWorldText(WorldProp::city_master_player, name);
}

const ServerRule renames(Network::MsgReNameRequest, "HandleMessageReNameResponse",
                         [](const Request& request) {
                             constexpr int card = 50242;
                             // The card is paid for before the name is read and changed. A refused
                             // payment reaches the client as the code of the response, through the
                             // ServerRule that has a response name.
                             pay(card);
                             rename(request.field(2).text());
                         });

// The steps of a way run in order, and a later way can build on an earlier one. Both tips first go
// to TargetRolePanel, because their buttons are on it. RoleAttributeChangePanel opens by using an
// item that the step has just given, since the request needs the iid of an owned item.
const Way ways[] = {{"RolePanel CharacterPanel AttributePanel", {way::to("MainPanel")}},
                    {"CharacterFivePanel", {way::to("MainPanel"), way::tap("Button_Hunshi")}},
                    {"RenamePanel", {way::use(50242)}},
                    {"RoleAttributeChangePanel", {[](Host&) { requestItemUse(giveItem(101080)->iid); }}},
                    {"TargetRolePanel", {[](Host& host) { host.attach(loadScene("TargetRolePanel")); }}},
                    {"TargetGuangHuanTip", {way::to("TargetRolePanel"), way::tap("Button_GuangHuan")}},
                    {"TargetRingAttrTip", {way::to("TargetRolePanel"), way::tap("Button_Ring")}},
                    {"CharacterRightPanel", {way::sample("CharacterRightPanel")}}};

} // namespace
