// The sample role's magic gear and artifacts.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "host/core/payment.h"
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/sample/server.h"
#include "logic/companions/war_soul.h"
#include "logic/enums.h"
#include "logic/events/event_counter.h"
#include "logic/guild/guild_data.h"
#include "logic/items/fragment_ids.h"
#include "logic/items/rune.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int plume = 40077, iron = 40161, essence = 52702, bloodStone = 52703;
constexpr int forgeWeapon = 41, wearWeapon = 45, breakthrough = 73, questAfterStory = 1010;

// One event number with two bit sets: 'x' collects the artifacts that are ready, 'y' those already
// activated. Bits count from 0 and artifacts from 1, so the third artifact is 0b100.
Counter artifactFlags(char number) { return {static_cast<int>(gdEventAbbr["sqjh"].num()), number}; }
ItemPtr talisman() { return gdUserItem.at(ItemProp::ItemPosition_Equip_Medal); }

// The talisman and the fabao are there from the start, and the first recharge gives the magic weapon.
const RoleData firstGear([](Host&) {
    setProps({{attr_fabao_level, 1}, {attr_fabao_star, 1}, {attr_fabao_use_level, 1}});
    placeItem({ItemProp::ItemPosition_Equip_Medal, 800001});
    for (const char number : {'x', 'y'}) setCounter(artifactFlags(number), 0);
});
// Runs on a payment whatever its amount, so the level decides: only a role still at level 0 gets
// the weapon. Without the test, a later payment would throw a raised weapon back to level 1.
const OnPayment firstWeapon([](std::int64_t) {
    if (getProp(attr_huanwu_level) == 0)
        setProps({{attr_huanwu_level, 1}, {attr_huanwu_star, 1}, {attr_huanwu_use_level, 1}});
});

// The sample role's artifacts only become ready in the drawer, because each announcement takes every tap.
Run<bool> isMarkedByHand{Until::RoleReleased};

const SampleData gear([](Host&) {
    *isMarkedByHand = true;
    setProps({{attr_huanwu_level, 2},
              {attr_huanwu_star, 1},
              {attr_huanwu_use_level, 2},
              {attr_fabao_level, 2},
              {attr_fabao_star, 1},
              {attr_fabao_use_level, 2},
              {attr_special_weapon_1_has, 5},
              {attr_special_weapon_1_on, 1},
              {attr_special_weapon_1_lv, 3}});
    // Sets bit 0 in both, so the first artifact is ready and already active, and
    // `markNextArtifact` goes on with the second.
    for (const char number : {'x', 'y'}) setCounter(artifactFlags(number), 1);
});

// Not part of the sample data, because the bag has no room for them.
void giveMaterials(Host&) {
    // Refills only what has run out, because this also runs whenever the way to MagicMainPanel is
    // taken. A role with one plume left keeps just that one.
    for (const int item : {plume, iron, essence, bloodStone})
        if (CommonFunc::getItemCount(item) == 0) giveItem(item, 20);
}
void giveFragments(Host&) {
    using namespace Fragment;
    for (const int fragment : {lowArtifact, middleArtifact, highArtifact}) giveItem(fragment, 10);
}

// Wraps the rule for a message whose response contains only the result code.
Rule responding(std::uint32_t response, Rule rule) {
    // `resultOf` turns a refusal into a number, so the response goes out whether or not the rule
    // succeeded. The lambda holds its own copy of the rule, because the parameter is gone by the
    // time a request arrives.
    return [=](const Request& request) {
        const int result = resultOf(rule, request);
        Host::current().deliver(Message(response).int16(result));
    };
}

// `level` and `star` are the numbers of properties, not their values. The row is looked up on each
// call, so the result changes as soon as `rise` has run.
Value stepOf(const GameTable& steps, int level, int star) {
    return steps[getProp(level)][HeroData::getPropOr(star, 1)];
}

// A last star alone is not the top, since `rise` can still move on to the next level. Both the
// next star and the next level must be absent from the table.
bool isAtTop(const GameTable& steps, int level, int star) {
    return !steps[getProp(level)][HeroData::getPropOr(star, 1) + 1] && !steps[getProp(level) + 1];
}

// Takes a single step: the next star if this level has one, otherwise the first star of the next
// level. From level 2, star 5, it goes to star 6 if steps[2][6] exists, else to level 3, star 1.
// Payment is left to the caller.
void rise(const GameTable& steps, int level, int star) {
    require(!isAtTop(steps, level, star), Refused::TopLevel);
    const std::int64_t next = HeroData::getPropOr(star, 1) + 1;
    if (steps[getProp(level)][next]) return setProp(star, next);
    addProp(level);
    setProp(star, 1);
}

// The request names the property itself in x and its new value in y. The keys of the rules below
// list the properties that can be set this way.
void setNamed(const Request& request) { setProp(request.x, request.y); }
const FunctionRule hides[] = {{{FuncProp::player_setting, attr_hideWings}, setNamed},
                              {{FuncProp::player_setting, attr_hideHuanWu}, setNamed},
                              {{FuncProp::player_setting, attr_hideFabao}, setNamed}};

const ItemRule feeds(bloodStone, [](const Item& stone, const Request& request) {
    // Comes before the stones are used up: without a talisman they would be lost, and there would
    // be no item to write to.
    require(bool(talisman()), Error::NotEnoughItem);
    useUp(stone, request);
    // Each stone is worth 10 experience, so z = 3 adds 30. The talisman doesn't rise by itself
    // here; that takes the request handled by `raisesTalisman`.
    setItemValue(*talisman(), ItemProp::Item_MedalExpBar,
                 talisman()->value(ItemProp::Item_MedalExpBar) + 10 * request.z);
});

const ServerRule raisesTalisman(Network::MsgMedalUpgradeRequest,
                                responding(Network::MsgMedalUpgradeResponse, [](const Request&) {
                                    // The cost's row is the item id without its 800000, so 800001
                                    // reads row 1. This is worked out before the item changes,
                                    // because afterwards the id would lead to the next row. With
                                    // 120 experience and a cost of 100, `left` is 20.
                                    const std::int64_t left =
                                        talisman()->value(ItemProp::Item_MedalExpBar) -
                                        gdMedalUpgrade[talisman()->sid % 800000]["upgradeexp"].num();
                                    // One refusal covers two cases: too little experience, and no
                                    // item with the next id, which means that the talisman is the
                                    // last of its line.
                                    require(left >= 0 && gdItems[talisman()->sid + 1], Refused::NotEnoughExp);
                                    turnItemInto(*talisman(), talisman()->sid + 1, 0);
                                    // Written after the change, so that the new talisman starts
                                    // with just what the step left over.
                                    setItemValue(*talisman(), ItemProp::Item_MedalExpBar, left);
                                }));

// A request spends x plumes at once and may climb several steps. If y is set, ingots replace the
// plumes that the bag lacks: with x = 10 and 7 in the bag, it takes 7 plumes, 15 ingots and ten
// times the step's coins, and adds 50 experience.
const ServerRule raisesWings(
    Network::MsgItemOperationRequestWingUpgrade,
    responding(Network::MsgItemOperationResponseWingUpgrade, [](const Request& request) {
        // A lambda rather than a value, because the loop below moves the wings and must then see
        // the costs of the new step.
        const auto step = [] { return stepOf(gdWingUpgrade, attr_wing_level, attr_wing_star); };
        const auto isDone = [] { return isAtTop(gdWingUpgrade, attr_wing_level, attr_wing_star); };
        const std::int64_t bought =
            request.y ? std::max<std::int64_t>(0, request.x - CommonFunc::getItemCount(plume)) : 0;
        require(!isDone(), Refused::TopLevel);
        pay({{plume, request.x - bought}, {ingots, 5 * bought}, {coins, request.x * step()["money"].num()}});
        addProp(attr_wing_exp, 5 * request.x);
        // The experience of a step is taken off before `rise`, since afterwards `step` would give
        // the cost of the following one. What doesn't fill a step stays for the next request, and
        // at the top the rest is kept too.
        while (!isDone() && getProp(attr_wing_exp) >= step()["exp"].num()) {
            addProp(attr_wing_exp, -step()["exp"].num());
            rise(gdWingUpgrade, attr_wing_level, attr_wing_star);
        }
    }));

const ServerRule wearsWings(Network::MsgItemOperationRequestSetWing,
                            responding(Network::MsgItemOperationResponseSetWing, [](const Request& request) {
                                // The wings are recorded twice, in the role's looks and in a
                                // property, and both must change together.
                                Host::current().role.looks[HeroModelType::Type_Wing] = request.x;
                                setProp(attr_player_wings, request.x);
                            }));

const ServerRule
    wearsSpecial(Network::MsgItemOperationRequestSetSpecialWeapon,
                 responding(Network::MsgItemOperationResponseSetSpecialWeapon,
                            [](const Request& request) { setProp(attr_special_weapon_1_on, request.y); }));

// For costs whose fields are called itemid and itemcnt. `breaksThrough` reads a table that says
// itemcount, so it pays by itself.
void payFor(const Value& cost, std::int64_t money = 0) {
    pay({{cost["itemid"].num(), cost["itemcnt"].num()}, {coins, money}});
}

const FunctionRule forges(forgeWeapon, [](const Request&) {
    // The cost belongs to the step on which the weapon stands now, so it is read before `rise`
    // moves on.
    payFor(stepOf(gdHuanWuUpgradeEx, attr_huanwu_level, attr_huanwu_star)["items"][1]);
    rise(gdHuanWuUpgradeEx, attr_huanwu_level, attr_huanwu_star);
});
const FunctionRule wearsWeapon(wearWeapon,
                               [](const Request& request) { setProp(attr_huanwu_use_level, request.x); });
const FunctionRule wearsFabao(FuncProp::FabaoHuanHua,
                              [](const Request& request) { setProp(attr_fabao_use_level, request.x); });

const FunctionRule raisesFabao(FuncProp::FabaoUpgrade, [](const Request&) {
    const Value step = stepOf(gdFaBao, attr_fabao_level, attr_fabao_star);
    payFor(step["items"][1], step["money"].num());
    rise(gdFaBao, attr_fabao_level, attr_fabao_star);
});

const FunctionRule advancesFabao(FuncProp::FabaoAdvance, [](const Request& request) {
    // "upitems" offers alternatives, and x picks the one that the role pays with.
    payFor(stepOf(gdFaBao, attr_fabao_level, attr_fabao_star)["upitems"][request.x]);
    // Remembers the choice in two bits for each level: choice 2 at level 3 adds 2 << 4, which is
    // 32. It has to come before `rise`, which may change the level and with it the place of the
    // bits.
    addProp(attr_fabao_upgrade_lib, (request.x & 3) << 2 * (getProp(attr_fabao_level) - 1));
    rise(gdFaBao, attr_fabao_level, attr_fabao_star);
});

const FunctionRule breaksThrough(breakthrough, [](const Request&) {
    // The row describes the breakthrough to come, so it lies one above the current level. Its
    // first cost is an item; of the second only the count is used, as coins.
    const Value next = gdSpecialWeaponTupo[getProp(attr_fashion_tupo_lv) + 1], costs = next["items"];
    require(bool(next), Refused::TopLevel);
    require(getProp(attr_special_weapon_1_lv) >= next["needlv"].num(), Error::NotEnoughLevel);
    pay({{costs[1]["itemid"].num(), costs[1]["itemcount"].num()}, {coins, costs[2]["itemcount"].num()}});
    addProp(attr_fashion_tupo_lv);
});

const FunctionRule activates({FuncProp::artifact_operate, 1}, [](const Request& request) {
    // Checked before any payment, so that an artifact that is already active costs nothing. Ingots
    // are charged only if z is set.
    require(!isClaimed(eventCounter(artifactFlags('y').event).y, request.y), Refused::AlreadyClaimed);
    if (request.z) pay(ingots, request.y == 5 ? 8888 : request.y == 6 ? 18888 : 38888);
    claimTier(artifactFlags('y'), request.y);
});

const FunctionRule advances({FuncProp::artifact_operate, 2}, [](const Request& request) {
    // The artifacts' levels lie in consecutive properties: artifact 3 uses
    // attr_artifact_level_start + 2.
    const int property = attr_artifact_level_start + request.y - 1;
    // A property still at 0 counts as star 1, so the first advance leads to star 2 and pays for
    // that row.
    const std::int64_t star = std::max<std::int64_t>(1, getProp(property)) + 1;
    const Value next = gdArtifactData[request.y][star];
    require(bool(next), Refused::TopLevel);
    require(HeroData::getLevel() >= next["reqlvl"].num(), Error::NotEnoughLevel);
    pay(next["reqitemsid"].num(), next["reqitemcnt"].num());
    setProp(property, star);
});

const FunctionRule wears({FuncProp::artifact_operate, 3},
                         [](const Request& request) { setProp(attr_artifact_id, request.y); });

bool hasAllGodGear() {
    // Slots count from 1, so the last one is included.
    for (int slot = 1; slot <= godGearSlots; ++slot)
        if (!gdUserItem.at(godGearPosition(slot))) return false;
    return true;
}

// What makes each artifact ready, as its text in the artifacts' window says. The fifth is only for sale.
constexpr bool (*conditions[])() = {[] { return getMainLineQuest().id >= questAfterStory; },
                                    [] { return getProp(attr_recharge_money) > 0; },
                                    [] { return bool(companion()); },
                                    [] { return roleRebirths() > 0; },
                                    [] { return false; },
                                    [] { return getProp(attr_login_days) >= 30; },
                                    GuildData::hasGuild,
                                    hasAllGodGear,
                                    [] { return getProp(attr_login_days) >= 50; },
                                    [] {
                                        // Nine bits for the artifacts 1 to 9. Once the tenth is
                                        // active too, the comparison fails, but that does no harm,
                                        // because `markArtifacts` only adds bits and never takes
                                        // one away.
                                        constexpr std::int64_t allOthers = 0b1'1111'1111;
                                        return eventCounter(artifactFlags('y').event).y == allOthers;
                                    }};

// Adds the bit of each condition that holds: 30 login days satisfy conditions[5], which is bit 32
// and the sixth artifact. A condition that stops holding, such as membership of a guild, leaves
// its bit set.
void markArtifacts() {
    if (*isMarkedByHand) return;
    const std::int64_t before = eventCounter(artifactFlags('x').event).x;
    std::int64_t ready = before;
    for (std::size_t k = 0; k < std::size(conditions); ++k)
        if (conditions[k]()) ready |= std::int64_t{1} << k;
    // The timer calls this again and again, so the counter is written only if a bit is new.
    if (ready != before) setCounter(artifactFlags('x'), ready);
}
// The timer runs for the sample role as well, but does nothing while `gear` has set
// `isMarkedByHand`.
const SampleData marksArtifacts([](Host& host) { host.stage.root().every(1, markArtifacts); });

void markNextArtifact(Host&) {
    const std::int64_t ready = eventCounter(artifactFlags('x').event).x;
    // Adding 1 carries into the lowest bit that is not set, and the OR keeps the others: 0b0101 |
    // 0b0110 is 0b0111. So gaps are filled first.
    setCounter(artifactFlags('x'), ready | (ready + 1));
}

// The widget is above all windows and on every map. Its announcement takes every tap, so it must be visible.
const MainControl announcer([](Host& host) {
    // A widget that is already there stays, so that running this again doesn't put a second one on
    // the root.
    if (host.screen("ArtifactTopAct")) return;
    if (Screen* widget = host.open("ArtifactTopAct")) widget->setParent(host.stage.root());
});

// The announcement closes after three seconds and asks the server to activate the artifact. If that is
// refused, the widget offers it again.
void refuseActivation(Host& host) {
    // The way to ArtifactTopAct has switched the answers off, so they are switched on again before
    // the refusal is sent.
    host.answers = true;
    host.answer(FuncProp::artifact_operate, Refused::AtLimit);
}

using namespace way;

const DrawerRow rows[] = {{"神兵", "神兵材料", giveMaterials},
                          {"神兵", "神器碎片", giveFragments},
                          {"神兵", "神器就绪", markNextArtifact}};

const PagesOf pages{"MagicMainPanel", "BloodTalismanPanel WingPanel MagicWeaponPanel FaBaoPanel"};
// The steps of a way run in order, and `to` builds on another way: MagiChangeRightUp goes through
// MagiChangeRightSzList and MagicMainPanel. For ArtifactTopAct the answers go off first, so that
// `activates` can't grant the artifact; 3.1 seconds then outlast the announcement, and the refusal
// follows its request.
const Way ways[] = {{"MagicMainPanel", {giveMaterials, menu(TAGPanel::TAG_MagicWeapon_Panel)}},
                    {"FaBaoTipsPanel", {to("FaBaoPanel"), tap("Button_Skill")}},
                    {"MagiChangeRightSzList", {to("MagicMainPanel"), tap("Button_Top4"), wait(0.5)}},
                    {"MagiChangeRightUp", {to("MagiChangeRightSzList"), tap("Button_breakthrough")}},
                    {"MagicShowAllAttributeCp", {to("MagiChangeRightSzList"), tap("Button_totals")}},
                    {"MagicShowAttributePanel", {to("MagiChangeRightSzList"), tap("look3"), tap("查看属性")}},
                    {"MagiChange", {sample("MagiChange")}},
                    {"ArtifactPanel", {giveFragments, open("ArtifactPanel")}},
                    {"ArtifactTopDetail", {markNextArtifact, wait(1.5)}},
                    {"ArtifactTopAct",
                     {to("ArtifactTopDetail"), [](Host& host) { host.answers = false; }, wait(3.1),
                      refuseActivation, wait(1.5)}}};

} // namespace
