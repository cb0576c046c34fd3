// On a slow connection, the player taps a control again while its first request is still unanswered.
#include "whole/every_screen.h"

#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/user_pet.h"
#include "logic/guild/guild_data.h"
#include "logic/notices/toast.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event_observer.h"
#include "logic/runtime/requests.h"

#include <iostream>
#include <regex>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace EntityProp;

namespace {

// Controls on which a second tap is meant as a second action.
const struct {
    // Each must match the whole name, so Button_[12] stands for Button_1 but not for Button_12. A
    // control is exempt only if both expressions of one row match, and controlsOf then leaves it
    // out of the trials altogether.
    const char *control, *screen; // regular expressions
    const char* reason;
} meantTwice[] = {
    {"Button_Renew", "GuiZuPrivilegePanel", "each renewal adds its days at the price shown"},
    {"Honor_button_text[34]", "HonorPanel", "each tap adds its hours at the price shown"},
    {"Button_(rightd[12]|Buy)", "RebornPanel|ZhuanshengPanel", "a pill is bought and used with each tap"},
    {"Button_86", "SkillUpgrade", "a skill book is used with each tap, at most every half second"},
    {"Button_[12]", "inspirepanel", "each tap asks for one more inspiration"},
    {"Button_(buy|up)", "ZhanhunXilianPanel", "washing goes on until the player likes the values"},
    {"Button_get", "ercefanhuanPanel", "the ingots that the server holds can be asked for every two seconds"},
    {"Button_(BuyItem|Tower[12])", "StovePanel|TowerDefencePanel", "a shop sells a piece with each tap"},
    {"Button_use", "OffLineHookUpPanel", "a scroll is used with each tap"},
    {"Button_hook", "OffLineHookUpPanel", "the second tap stops what the first has started"},
    {"Button_XQOrGoldUp", "PetGrowPanel", "food costs the same each time"},
    {"Button_XiLian.", "PetSkillPanel", "washing goes on until the player likes the skill"},
    {"Button_grab", "PaodianRedBagPanel", "the sample opens another packet when it is reached again"},
    {"Button_get", "Mingyur.*", "an answer refills the list, and the next tap is on another reward"},
    {"Button_buy", "StallBuyNote", "the sample fills the stall with new goods when it is reached again"},
    {"btn_useitem", "QuickUsePanel", "the sample offers another item when it is reached again"},
    {"Button_buy_use", ".*", "a quick-buy list sells a piece with each tap"},
    {"btn_buy", "O._(qixichest|Denglubaoxiang|DengLu)Panel|OpenQixiAct|ShuangDanKuangHuan",
     "each key is bought after a question of its own"},
    {"Button_(33|HC|ex.|ex3_0)", "HeCheng.*|BookShopenterTips|shenqiTips",
     "each composition uses the materials shown"},
    {"Button_z?d?qh", "StrengthenPanel|(Forge|Strengthen)ButtonPanel", "strengthening goes on step by step"},
};

// What the player, the companion, the pets and the guild own, as counts by name.
using Assets = std::map<std::string, std::int64_t>;

// Two of these snapshots are compared as a whole, so a difference in any entry, up or down, counts
// as a payment or a claim.
Assets assets() {
    constexpr int properties = 27400;
    Assets all;
    const auto count = [&all](const std::string& owner, int property, std::int64_t value) {
        // A property that goes from 0 to 1 is not noticed. One that goes from 1 to 2 is, because
        // its entry then appears.
        if (value > 1 || value < 0) all[owner + " " + std::to_string(property)] = value; // others are flags
    };
    const UserHeroPtr companion = g_user_hero_get_by_num(1);
    all["companion"] = companion->lvl;
    all["companion exp"] = companion->exp;
    for (int property = 1; property < properties; ++property) {
        count("property", property, HeroData::getProp(property));
        count("companion", property, companion->exdata[property]);
    }
    // Adds up the stacks of an item, so that splitting or joining them makes no difference.
    for (const ItemPtr& item : gdUserItem.items()) all["item " + std::to_string(item->sid)] += item->count;
    for (int number = 1; number <= g_user_pet_get_count(); ++number) {
        const UserPetPtr pet = g_user_pet_get_by_num(number);
        // Named by iid instead of by position, so that a new order of the pets doesn't look like a
        // change.
        const std::string name = "pet " + std::to_string(pet->iid);
        all[name] = pet->lvl;
        all[name + " exp"] = pet->exp;
        for (int skill = 1; skill <= petSkillSlots; ++skill) count(name, skill, pet->skillLevel(skill));
    }
    all["guild money"] = GuildData::getGuildProp(GuildProp::guild_money);
    return all;
}

// judge makes a new one for each request of the second tap, so a refusal is charged to the request
// that caused it.
struct Refusals final : EventObserver {
    bool any = false;

    void observe(const Event& event) override { any |= isToastedRefusal(event); }
    void observe(std::uint32_t) override {}
};

// The state of one trial. Its parts run in separate processes, which share this record.
struct Trial {
    std::size_t control; // the last one tapped
    int function;        // the function that it requests; 0 for any other message
    // Set by judge when the first tap's requests change the assets. It decides whether
    // tapAfterAnotherAnswer runs.
    bool pays;
    // Set by judge, and by apart when the process of a trial doesn't end normally.
    bool isFault;
};

// Describes a control by position and name instead of by pointer, because the screen is closed and
// built again between taps and its widgets are then new ones.
struct Control {
    std::size_t index;
    std::string name;

    Widget* in(Game& game, const std::string& screen) const {
        Screen* open = game.host.screen(screen);
        if (!open) return nullptr;
        const std::vector<Widget*> all = touchables(*open);
        // The position tells apart controls of the same name, such as those in the rows of a list.
        // If another control has moved there, the first one with the right name is taken.
        if (index < all.size() && all[index]->name() == name) return all[index];
        const auto same = std::ranges::find(all, name, &Widget::name);
        return same == all.end() ? nullptr : *same;
    }
};

// Taps the control and answers any question with yes. Returns the requests that were sent.
std::vector<Message> press(Game& game, const std::string& screen, const Control& control) {
    // Time passes only after a tap that really happened, which gives a question the chance to open
    // before it is looked for.
    const auto tap = [&game](const Widget* widget) {
        const bool isTapped = widget && tapWhereItStands(game, *widget);
        if (isTapped) game.host.step(0.3);
        return isTapped;
    };
    if (!tap(control.in(game, screen))) return {};
    constexpr std::pair<const char*, const char*> questions[] = {{"FloatPanel", "Button_QD"},
                                                                 {"mysteriousshoptip", "Button_confirm"}};
    // The questions are checked in turn, so a yes to the first may lead to the second. If the
    // screen under test is itself a question, it isn't answered here, because its own control is
    // what was just tapped.
    for (const auto& [question, yes] : questions)
        if (Screen* open = game.host.screen(question); open && screen != question)
            tap(dynamic_cast<const Widget*>(open->seek(yes)));
    return game.allSent();
}

bool isMeantTwice(const std::string& screen, const Control& control) {
    return std::ranges::any_of(meantTwice, [&](const auto& row) {
        return std::regex_match(control.name, std::regex(row.control)) &&
               std::regex_match(screen, std::regex(row.screen));
    });
}

// Lets the server answer. It is a fault if a request of the second tap pays or claims again, or is refused.
void judge(const std::vector<Message>& first, const std::vector<Message>& second, Trial& trial) {
    // The order matters: the first tap's requests are served before those of the second, as they
    // would arrive at the server. If a purchase costs 100, the first lowers attr_gold from
    // 90000000 to 89999900. A second one that lowers it to 89999800 differs from the assets held
    // just before it, and is a fault.
    const Assets before = assets();
    for (const Message& request : first) serve(request);
    const Assets paid = assets();
    // Adds to what is known instead of replacing it, because a trial can be judged twice, by
    // tapAgain and by tapAfterAnotherAnswer.
    trial.pays |= paid != before;
    for (const Message& request : second) {
        Refusals refusals;
        const Assets held = assets();
        serve(request);
        // A repeated request that only asks for information changes no assets and brings no
        // refusal, so it is allowed.
        if (assets() == held && !refusals.any) continue;
        trial.isFault = true;
        std::cout << "  sent again: " << request << std::endl;
    }
}

// Taps one control after the other, until one sends something or changes what can be tapped.
std::vector<Message> tapNext(Game& game, const std::string& screen, const std::vector<Control>& controls,
                             Trial& trial) {
    // Counts on the whole stage and not only on this screen, so that a window opened by the tap is
    // noticed.
    const std::size_t shown = touchables(game.host.stage.root()).size();
    // Leaves trial.control at the last control tapped, from where the test case goes on. The list
    // must not be empty, and the start must be within it.
    for (;; ++trial.control) {
        const std::vector<Message> sent = press(game, screen, controls[trial.control]);
        const bool isLast = trial.control + 1 == controls.size();
        if (isLast || !sent.empty() || touchables(game.host.stage.root()).size() != shown) return sent;
    }
}

// The repetition is tried in two ways without any answer in between: on the same open screen, and
// after the screen has been closed and reached again. The second way finds screens that remember a
// pending request only in their own widgets.
void tapAgain(Game& game, const std::string& screen, const std::vector<Control>& controls, Trial& trial) {
    const std::vector<Message> first = tapNext(game, screen, controls, trial);
    if (first.empty()) return;
    const Control& control = controls[trial.control];
    // Only this kind of message carries a function number in its first field. For others the
    // function stays 0, and tapAfterAnotherAnswer is skipped.
    if (first[0].id == Network::MsgFuncDataOperatorRequest)
        trial.function = static_cast<int>(first[0].fields[0].value.num());
    std::vector<Message> second = press(game, screen, control);
    game.host.closeScreens();
    reach(game.host, screen);
    // Drops what opening the screen has sent, so that second holds nothing but the control's own
    // requests.
    game.allSent();
    std::ranges::copy(press(game, screen, control), std::back_inserter(second));
    judge(first, second, trial);
}

// Another page has already sent a request for the same function, and that one is answered first.
void tapAfterAnotherAnswer(Game& game, const std::string& screen, const Control& control, Trial& trial) {
    // Finds controls that are released by any answer for their function. The query is pending when
    // the control is tapped, and succeed answers it while the control's own request still waits.
    // The next tap must then still send nothing that pays.
    sendQuery(trial.function, 0x7fffffff);
    game.allSent();
    const std::vector<Message> first = press(game, screen, control);
    game.succeed(trial.function);
    judge(first, press(game, screen, control), trial);
}

// Runs in a separate process, so that the next control finds the screen unchanged.
void apart(Trial& trial, const std::function<void()>& attempt) {
    // Text that is still buffered would be copied by fork and printed by both processes.
    std::cout.flush();
    const pid_t child = fork();
    if (child == 0) {
        try {
            attempt();
        } catch (const std::exception& failure) { // the screen may no longer be reachable
            std::cerr << failure.what() << "\n";
        }
        // _exit doesn't flush the stream, so the lines about faults would be lost without this.
        std::cout.flush();
        _exit(0);
    }
    int status = 0;
    // An exception caught above ends with code 0 and is no fault. A crash by a signal or any other
    // exit code is one.
    if (child < 0 || waitpid(child, &status, 0) != child || !WIFEXITED(status) || WEXITSTATUS(status) != 0)
        trial.isFault = true;
}

std::vector<Control> controlsOf(const std::string& name, const Node& screen) {
    constexpr int ofOneName = 2; // the rows of a list have the same controls
    std::vector<Control> controls;
    std::map<std::string, int> named;
    const std::vector<Widget*> all = touchables(screen);
    // The index counts all touchable widgets, including those left out here, because Control::in
    // looks it up in the same full list. Of five rows with a Button_get, the first two are kept.
    for (std::size_t i = 0; i < all.size(); ++i)
        if (const Control control{i, all[i]->name()};
            ++named[control.name] <= ofOneName && !isMeantTwice(name, control))
            controls.push_back(control);
    return controls;
}

} // namespace

TEST_CASE("while an answer is on its way, a second tap pays and claims nothing, and isn't refused") {
    // Shared memory, because the trials run in forked processes: what they write into an ordinary
    // variable would be lost when they end.
    auto& trial = *static_cast<Trial*>(
        mmap(nullptr, sizeof(Trial), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    const std::vector<std::string> screens = chosenScreens();
    int payments = 0;
    for (const std::string& screen : screens) {
        Game game;
        dropRedPointsOfMenu(game);
        // Set before the screen opens, with enough of everything that purchases aren't refused for
        // lack of money.
        setProps(
            {{attr_gold, 90000000}, {attr_coupon, 90000000}, {attr_money, 900000000}, {attr_vip_level, 12}});
        Screen& opened = game.reach(screen);
        const std::vector<Control> controls = controlsOf(screen, opened);
        // One trial can go through several controls. If it starts at 3 and only 5 sends something,
        // the next one starts at 6. This also holds after a crash, because the position is in the
        // shared record.
        for (std::size_t next = 0; next < controls.size(); next = trial.control + 1) {
            // Also resets function, pays and isFault, which would otherwise carry over from the
            // control before.
            trial = {.control = next};
            apart(trial, [&] { tapAgain(game, screen, controls, trial); });
            const Control& control = controls[trial.control];
            if (trial.pays && trial.function && !trial.isFault)
                apart(trial, [&] { tapAfterAnotherAnswer(game, screen, control, trial); });
            // Adds at most one for each trial of tapAgain, even if the second process has paid as
            // well.
            payments += trial.pays;
            CHECK_MESSAGE(!trial.isFault, control.name << " of " << screen
                                                       << " sends again what is paid, claimed or refused");
        }
    }
    std::cout << "Tried " << payments << " payments and claims" << std::endl;
    // Guards against a test that passes because its taps no longer reach anything that pays. A
    // short list of chosen screens is exempt.
    if (screens.size() >= 50) CHECK(payments >= 20);
    munmap(&trial, sizeof(Trial));
}
