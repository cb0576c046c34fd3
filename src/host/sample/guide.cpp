// Stories, new functions and their gifts in the sample world.
#include "host/sample/guide.h"

#include "core/guide_func.h"
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/desk/situation.h"
#include "host/sample/maps.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/client/user_data.h"
#include "logic/guide/guide.h"
#include "value/run.h"

using namespace EntityProp;
using guidehelper::getGuideData;

namespace {

constexpr int oldBattlefield = 1371, newBook = 50059;

const LivesOnMainScreen residents[] = {LivesOnMainScreen("StoryPanel"),
                                       LivesOnMainScreen("NewFunctionNoticePanel"),
                                       LivesOnMainScreen("NewFunctionGetPanel")};

const MainControl stories([](Host& host) {
    if (host.screen("StoryPanel")) return;
    if (Screen* panel = host.open("StoryPanel")) panel->setZOrder(1);
});

Run<bool> areGiftsOffered;
void showGifts(Host& host) {
    if (*areGiftsOffered && !host.screen("NewFunctionGetPanel")) openScreen("NewFunctionGetPanel");
}
const MainControl giftsOnEveryMap(showGifts);

// The card that the guide announced last. The core keeps it here, because the store is cleared at the end of
// every guide.
Run<Value> card{Until::RoleReleased};

void readCard() {
    const auto gift = getGuideData("notice_idx")
                          ? gdGame::getNewFunctionNoticeDataByIdx(getGuideData("notice_idx").num())
                          : std::nullopt;
    if (!gift) return;
    *card = Value::table();
    card->set(1, gift->idx);
    card->set(2, gift->needLevel); // in the store, the notice of a function may have overwritten this level
    card->set(3, getGuideData("notice_icon"));
    card->set(4, getGuideData("notice_iconname"));
}

const MainControl cardNotice([](Host& host) {
    auto& button = host.interface.add<Button>("", "领取宝物");
    button.setName("card_notice");
    button.setTitleSize(16);
    button.setSize({80, 34});
    button.setPosition({872, 96});
    button.setVisible(false);
    button.every(0.2, [&button] {
        readCard();
        // Its window leads on to the main quest, which would end an activity.
        button.setVisible(!isInInstance() && (*card)[1] == HeroData::getProp(attr_guide_step));
    });
    button.onTap([&host] {
        host.attach(loadScene("NewFunctionDescPanel", {HeroData::getLevel() >= (*card)[2].num(), *card}));
    });
});

// The cards and the gift icon count the same steps. So each step gives what its card and its gift promise,
// whichever of them the player claims.
struct GuideStep {
    std::vector<int> activated; // properties that become 1 if they are still 0
    std::int64_t coins = 0;
};
const GuideStep steps[] = {
    {{attr_treasure_lv_bloodjade}, 50000},
    {{attr_treasure_lv_shield}, 50000},
    {{attr_achievement_medal_level, attr_achievement_medal_star, attr_treasure_lv_dragonsoul}},
    {{attr_treasure_lv_dragonsoul}}}; // the player activates the wings on their own page

const FunctionRule counts(FuncProp::save_guide_step, [](const Request&) {
    const std::int64_t claimed = HeroData::getProp(attr_guide_step);
    if (claimed < std::ssize(steps)) {
        for (const int property : steps[claimed].activated)
            if (HeroData::getProp(property) == 0) setProp(property, 1);
        if (steps[claimed].coins) giveReward({coins, steps[claimed].coins, true});
    }
    addProp(attr_guide_step);
});

// The reward comes with the step, which the gift's window saves next.
const FunctionRule grants(FuncProp::function_get, [](const Request& request) {
    require(request.x == HeroData::getProp(attr_guide_step) + 1, Refused::AlreadyClaimed);
});

const FunctionRule weapon(FuncProp::get_lvl62_gift, [](const Request&) {
    giveReward({weaponOfJob(HeroData::getJob()), 1, true});
});

void announceCard(Host&) {
    addProp(attr_guide_step, 0);
    msgChange("HandleMessageUpdPlayerLvlChangeNotify");
}

const DrawerRow rows[] = {
    {"引导", "新角色的开场", startAsNewRole},
    {"引导", "有故事的地图", [](Host& host) { host.enterMap(oldBattlefield); }, "StoryPanel"},
    {"引导", "新功能的引导", [](Host&) { g_show_new_funcguide_start("duan_zao"); }, "NewFunctionPrePanel"},
    {"引导", "获得技能书", [](Host&) { giveItem(newBook); }, "NewSkillPanel"},
    {"引导", "可领取的宝物", announceCard},
    {"引导", "升五级", [](Host&) { setLevel(HeroData::getLevel() + 5); }}};

Step tapIcon(const char* screen) {
    return [screen](Host& host) {
        const Node& icon = *requireOpen(host, screen).seek("Image_Icon");
        host.stage.tap(icon.toWorld({icon.size().w / 2, icon.size().h / 2}));
    };
}

const Way ways[] = {
    {"GameStoryCover", {way::drawer("新角色的开场"), way::wait(2)}},
    {"NewFunctionOpenPanel", {tapIcon("NewFunctionNoticePanel")}},
    {"NewFunctionGetPanel", {beginGifts, way::wait(0.5)}},
    {"NewFunctionDescExPanel", {way::to("NewFunctionGetPanel"), tapIcon("NewFunctionGetPanel")}},
    {"NewFunctionDescPanel", {way::drawer("可领取的宝物"), way::tap("card_notice")}},
    {"SmallAssistant", {way::to("MainPanel"), way::tap("Button_GetStrong")}}};

} // namespace

void beginGifts(Host& host) {
    *areGiftsOffered = true;
    showGifts(host);
}

void startAsNewRole(Host& host) {
    way::in(Situation::NewRole)(host);
    UserData::setSubData(host.role.id, "already_enter_game", 0); // the welcome follows the story
    openScreen("GameStoryCover");
}
