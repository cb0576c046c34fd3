// An escort from the first refresh to its end, and the core's functions for it.
#include "core/escort.h"
#include "core/common_func.h"
#include "core/gd_game.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "host/sample/walking.h"
#include "logic/activity/escort.h"
#include "value/run.h"

using namespace Escort;
using namespace EntityProp;

namespace {

constexpr int escortSeconds = 1800, notEscorting = 1021, alreadyEscorting = 1022, atTopQuality = 18065;
constexpr char display[] = "YaBiaoExtPLGTipPanel";
// Pairs a skill with its full cooldown in milliseconds, the unit that setSkillCD takes.
constexpr std::pair<int, int> cooldowns[] = {{shieldSkill, 58770}, {guildSkill, 28841}};

struct Cart {
    // Timers of watch() remember this number, and a changed one tells them that their escort is
    // over.
    int number = 0; // counts the escorts that have ended
    bool isInsured = false, isRobbed = false;
};
Run<Cart> cart{Until::RoleReleased};

bool isEscorting() { return HeroData::isInEvent(EID::mnhs); }

// Refreshes 2, 5, 8 and so on leave the cart as it is.
void refresh(const Request& request) {
    // Counts the refreshes before this one, so the second refresh sees 1 and the fifth sees 4.
    const std::int64_t used = eventCounter(EID::mnhs).x;
    require(!isEscorting(), alreadyEscorting);
    require(cartQuality() < topQuality, atTopQuality);
    if (used >= freeRefreshes) {
        // Beyond the free refreshes, the request must agree to pay with an x of 1. Coupons are
        // used if there are enough for the whole price, otherwise ingots; the two are not mixed.
        require(request.x == 1, Refused::NoTimesLeft);
        if (HeroData::getProp(attr_coupon) >= refreshCoupons)
            pay(coupons, refreshCoupons);
        else
            pay(ingots, refreshIngots);
    }
    addCounter({EID::mnhs});
    if (used % 3 != 1) addProp(attr_meinvhusong_mid);
}

// Shared by delivery, failure and giving up. Raising the number also resets the insurance and
// robbery marks, and leaves the pending timer of watch() without effect.
void end() {
    *cart = {cart->number + 1};
    // If the role is already in another event, its mark has to stay.
    if (isEscorting()) setProp(attr_event_in, 0);
    setProp(attr_meinvhusong_mid, 0);
    setCounter({EID::mnhs, 'u'}, 0);
    for (const auto& [skill, cooldown] : cooldowns) HeroData::clearSkill(skill);
    standStill();
    closeScreen(display);
}

void reward(Outcome outcome, int quality, std::int64_t percent) {
    const auto share = [&](const char* field) { return gdMnhsGift[quality][field].num() * percent / 100; };
    giveReward({expItem, share("exp")});
    giveReward({moneyItem, share("money"), true});
    giveReward({exploitItem, share("exploit")});
    openScreen("YaBiaoTipsPanel", static_cast<int>(outcome), share("exp"), share("money"), share("exploit"));
}

void handIn() {
    // Read before end(), which clears the cart and the quality property. A robbed cart without
    // insurance pays 70 percent, or 140 while escorts are doubled; an insured one pays 100 or 200.
    const int quality = cartQuality(), percent = cart->isRobbed && !cart->isInsured ? 70 : 100;
    end();
    addProp(attr_qrmb_yabiao_data);
    reward(Delivered, quality, isEscortDoubled() ? 2 * percent : percent);
}

// An escort fails if the role leaves the map or the time runs out.
void watch() {
    // Looks once a second and schedules itself again until the escort ends. Delivery needs no
    // request: standing on the goal's cell at a tick is enough.
    Host::current().later(1, [number = cart->number, before = CommonFunc::getWorldTime()] {
        // Without this check, a timer left over from an ended escort would go on watching the next
        // one beside its own timer.
        if (cart->number != number) return;
        // The u counter holds the world time at which the escort runs out, set by begin().
        if (!isEscorting() || CommonFunc::getWorldTime() >= eventCounter(EID::mnhs).u) {
            end();
            return notifyFunction(FuncProp::ya_biao_failed);
        }
        // Uses the world time that has really passed, so the cooldowns stay right if a tick comes
        // late. They are read in seconds and written in milliseconds, hence the factor of 1000,
        // and don't fall below 0.
        const std::int64_t passed = CommonFunc::getWorldTime() - before;
        for (const auto& [skill, cooldown] : cooldowns)
            HeroData::setSkillCD(skill,
                                 std::max<std::int64_t>(0, HeroData::getSkillCD(skill) - passed) * 1000);
        const std::optional<Host::Cell> goal = cellOfNpc(goalNpc);
        const Host::Cell at = Host::current().role.cell;
        // The goal has no cell if its NPC can't be found. Watching then goes on until the time
        // runs out.
        if (goal && goal->x == at.x && goal->y == at.y)
            handIn();
        else
            watch();
    });
}

void begin(bool insured) {
    cart->isInsured = insured;
    addCounter({EID::mnhs, 'y'});
    // The deadline is an absolute time, so watch() needs no count of its ticks.
    setCounter({EID::mnhs, 'u'}, CommonFunc::getWorldTime() + escortSeconds);
    setProp(attr_event_in, EID::mnhs);
    for (const auto& [skill, cooldown] : cooldowns) HeroData::setSkillExp(skill, 0);
    watch();
}

void useSkill(const Request& request) {
    // Evaluated once before the cooldown is set, so that the answer below still tells whether the
    // skill was ready. A ready skill that isn't in the table succeeds without starting a cooldown
    // here.
    const bool isReady = HeroData::hasSkill(request.y) && HeroData::getSkillCD(request.y) == 0;
    for (const auto& [skill, cooldown] : cooldowns)
        if (isReady && skill == request.y) HeroData::setSkillCD(skill, cooldown);
    finish("HandleMessagePlayerUseSkillResponse", isReady ? Error::Success : Refused::NoTimesLeft, request.y);
}

const ServerRule refreshes{Network::MsgMeiNvHuSongRefreshRequest, "HandleMessageMeiNvHuSongRefreshResponse",
                           refresh},
    skills{{Network::MsgPlayerUseSkillonEntityRequest, display}, useSkill};

const FunctionRule starts(startFunction, [](const Request& request) {
    require(!isEscorting(), alreadyEscorting);
    require(escortsLeft() > 0, Refused::NoTimesLeft);
    // Insurance is paid after both checks, so a refused start costs nothing. Any x other than 0
    // asks for it.
    if (request.x) pay(ingots, insuranceIngots);
    begin(request.x);
    Host::current().later(0, [] { openScreen(display); });
});
const FunctionRule finds(FuncProp::bc_position, [](const Request&) { require(isEscorting(), notEscorting); });
const FunctionRule givesUp(FuncProp::give_up_yb, [](const Request&) {
    require(isEscorting(), notEscorting);
    end();
});

// Starts an uninsured escort without using the limits of the start request, unless one is already
// running, and then takes the given step.
Step escorting(Callback then) {
    return [then](Host&) {
        if (!isEscorting()) begin(false);
        then();
    };
}

void beRobbed() {
    // Has its effect in handIn(), where it lowers the reward if the cart isn't insured.
    cart->isRobbed = true;
    notifyFunction(FuncProp::rob_goods, cart->isInsured, 0, 0, Host::current().viewed.name);
}

void robAnother(Host&) {
    addCounter({EID::jb});
    // Pays 30 percent of the row for quality 3, whatever the role's own cart is like.
    reward(RobbedAnother, 3, 30);
}

const DrawerRow rows[] = {{"押镖", "查看镖车", escorting([] { openScreen(display); })},
                          {"押镖", "镖车送达", escorting(handIn), "YaBiaoTipsPanel"},
                          {"押镖", "镖车被劫", escorting(beRobbed), "DugDartsTips"},
                          {"押镖", "劫镖成功", robAnother},
                          {"押镖", "押镖提醒", way::open("JiaobiaoPanel"), "JiaobiaoPanel"}};
const Way ways[] = {{"YaBiaoPanel", {way::npc(26), way::tap("Button_YB")}},
                    {display, {way::drawer("查看镖车"), way::wait(1)}}};

} // namespace

int gdGame::girlSubmitNPC() { return goalNpc; }
void GameData::isgoDistanecCanYB() { Host::current().called("isgoDistanecCanYB"); }
void GameData::setBuffIconHide() { Host::current().called("setBuffIconHide"); }
void GameData::setRoleAutoType() {
    Host::current().called("setRoleAutoType");
    if (const auto goal = cellOfNpc(goalNpc)) walkTo(*goal);
}
