// The sample role's quests, and the server's rules for them.
#include "host/sample/quests.h"

#include "core/scene_func.h"
#include "core/task_func.h"
#include "host/desk/drawer.h"
#include "host/sample/progress.h"
#include "host/sample/server.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/quests/quest_rules.h"
#include "logic/runtime/store.h"

using namespace QuestProp;

namespace {

constexpr int questAccepted = 601; // an operation, like those in Opcode
constexpr int noSuchQuest = 503, starsFull = 505, wrongState = 506, prestigeRuns = 513, noQuestsLeft = 514,
              prestigeDone = 515;

// The stars belong to the quest's id and not to its line.
void setStars(std::int64_t quest, int stars) {
    gdvorlen::set_sub_data("task_exdata", "task_exdata", quest, "star_num", stars);
}

// The values are id, state, count and reward; the last is the key under which rewardBoardQuest
// looks in gdReward. complete replaces the first of these quests with the second once the role has
// the level.
constexpr QuestState firstMerit{2001, state_Available, 0, 2}, usualMerit{2003, state_Available, 0, 3};

bool isGrownFor(std::int64_t quest) { return meetsLevel(static_cast<int>(gdQuests[quest]["req_lvl"].num())); }

// The main quest starts out finished, so it can be handed in at once; the others must be accepted
// first.
const RoleData first([](Host&) {
    setQuest(line_Main, {10, state_Finished});
    setQuest(line_Gongxun, firstMerit);
    setQuest(line_Jingying, {2101, state_Available, 0, 101});
    setQuest(line_Weiwang, {2300, state_Available});
    setQuest(line_Chumo, {4002, state_Available, 0, 305});
});

const SampleData quests([](Host&) {
    setQuest(line_Main, {1010, state_Finished, 30});
    setQuest(line_Gongxun, usualMerit);
    setQuest(line_Chumo, {4002, state_NotFinished, 35, 305});
    setQuest(line_Branch, {6001, state_Finished, 1});
    setStars(usualMerit.id, 3);
});

// Reads the fields back in the order in which QuestState holds them: data_2 is the count and
// data_3 the reward.
QuestState questOn(std::int64_t line) {
    const auto [id, entry] = getFirstQuest(line);
    return {id, static_cast<int>(entry["state"].num()), entry["data_2"].num(), entry["data_3"].num()};
}

void reachGoal(int line) {
    const QuestState quest = questOn(line);
    const Value row = gdQuests[quest.id];
    const std::int64_t type = row["type"].num(), goal = row["target_datay"].num();
    // The reward must be passed on, because complete reads it from the stored quest when a board
    // quest is handed in.
    setQuest(line, {quest.id, state_Finished, goal, quest.reward}, Opcode::Op_Quest_Finish);
    // The comparison relies on the kill types being neighbours in their enum. Just the missing
    // kills are added: with a goal of 50 and a count of 35, that is 15. The count comes from the
    // copy read before setQuest overwrote it.
    if (type >= type_MonsterKill && type <= type_CommonMonsterKillInMap)
        countKills(line == line_Jingying ? Prey::Elite : Prey::Monster, goal - quest.count);
}

void accept(const Request& request) {
    const QuestState quest = questOn(request.x);
    require(isGrownFor(request.y), Error::NotEnoughLevel);
    // On this line the player may choose any quest in gdQuestWeiwangIdx, whereas the other lines
    // accept only their current quest.
    if (request.x == line_Weiwang) {
        require(gdQuestWeiwangIdx[request.y].isNumber(), noSuchQuest);
        // complete leaves this line submitted and doesn't offer a next quest, so that state must
        // allow a new one too.
        require(quest.state == state_Available || quest.state == state_Submited, prestigeRuns);
        require(!isPrestigeQuestDone(request.y), prestigeDone);
    } else {
        require(quest.id == request.y, noSuchQuest);
        require(quest.state == state_Available, wrongState);
        // Lines without an event have no daily number of quests to use up.
        require(!questLine(request.x).event || questCounts(request.x).left() > 0, noQuestsLeft);
    }
    setQuest(static_cast<int>(request.x), {request.y, state_NotFinished, 0, quest.reward}, questAccepted);
}

// The day's last free quest also gives an extra reward. Only the demon-slaying board doesn't offer it.
void rewardBoardQuest(int line, const QuestState& quest, std::int64_t times) {
    const Value row = gdReward[quest.reward];
    // Only the base reward is multiplied, by both the payment and the stars; the fraction is cut
    // off after the multiplication. The sets in the loop after it are given once.
    const double factor = static_cast<double>(times) * rewardByStars[meritStars(quest.id) - 1];
    for (const Value& part : row["basereward"].list())
        giveReward({part["type"].num(), static_cast<std::int64_t>(part["count"].real() * factor)});
    for (const Value& set : row["reward"].list()) giveReward(questReward(set));
    const QuestCounts counts = questCounts(line);
    // complete raises the counter only after this call, so the current quest is added by hand.
    // With 10 free quests, the extra reward comes when 9 are used.
    if (line == line_Chumo || counts.used + 1 != counts.free) return;
    const char* item = line == line_Gongxun ? "name" : "type";
    for (const Value& extra : row["finalReward"].list())
        giveReward({extra[item].num(), extra["count"].num(), line != line_Jingying});
}

// The player gets each title as soon as the prestige is high enough for it.
void raiseTitle() {
    using namespace EntityProp;
    const Value titles = gdPrestigeData[HeroData::getJob()];
    std::int64_t level = HeroData::getProp(attr_prestige_level);
    // One call can pass several titles: at level 2, with enough prestige for 3 and 4 but not for
    // 5, it ends at 4. A missing row ends the loop at the highest title.
    while (titles[level + 1] && HeroData::getProp(attr_prestige_value) >= titles[level + 1]["prestige"].num())
        ++level;
    setProp(attr_prestige_level, level);
}

// Starts a quest of the main line, or lets it wait until the role has the level for it.
void beginMainQuest(std::int64_t quest) {
    const Value row = gdQuests[quest];
    if (!row) return;
    // questIntoPrestige is left out because a prestige quest finishes it, in complete, and not a
    // visit.
    const bool isVisit = !row["type"] && quest != questIntoPrestige; // finished by visiting the NPC
    setQuest(line_Main,
             {quest, !isGrownFor(quest) ? state_Available
                     : isVisit          ? state_Finished
                                        : state_NotFinished},
             0);
}

// A main quest that has waited for the role's level starts with a visit to its NPC.
void clickNpc(const Request& request) {
    // beginMainQuest checks the level again, so a click that comes too early leaves the quest
    // waiting.
    const QuestState main = questOn(line_Main);
    if (main.state == state_Available && gdQuests[main.id]["npc_src"] == request.x) beginMainQuest(main.id);
}

void openFunctions(std::int64_t quest) {
    std::erase_if(Host::current().role.closed, [quest](const std::string& function) {
        return gdFunctionList[function]["needQuest"] == quest;
    });
}

// Completes a quest and gives its rewards. The main line goes on with its next quest, and a quest board
// offers the same quest again. The merit board offers a harder one once the role has the level for it.
void complete(int line, std::int64_t times) {
    // This copy is needed further down: the next line stores the quest without its count and
    // reward.
    const QuestState quest = questOn(line);
    setQuest(line, {quest.id, state_Submited}, Opcode::Op_Quest_Submit);
    for (const Value& entry : gdQuests[quest.id]["reward"].list()) giveReward(questReward(entry));
    if (line == line_Main) {
        openFunctions(quest.id);
        beginMainQuest(gdQuests[quest.id]["next"].num());
    } else if (line == line_Weiwang) {
        claimTier(Counter{EID::qsweiwang}, gdQuestWeiwangIdx[quest.id].num());
        // Comes after the rewards above, so prestige gained from them already counts for the
        // title.
        raiseTitle();
        if (g_get_quest_state(questIntoPrestige) == state_NotFinished) reachGoal(line_Main);
    } else if (line < line_Max && questLine(line).event) {
        rewardBoardQuest(line, quest, times);
        addCounter({questLine(line).event});
        setStars(quest.id, 1);
        // Without promotion, the same quest returns with its reward and a count of 0.
        const bool isPromoted = line == line_Gongxun && isGrownFor(usualMerit.id);
        setQuest(line, isPromoted ? usualMerit : QuestState{quest.id, state_Available, 0, quest.reward}, 0);
    }
}

void handIn(const Request& request) {
    require(questOn(request.x).state == state_Finished, wrongState);
    // Payment comes first, so that a refusal leaves the quest finished and its reward unclaimed.
    if (request.y == 2) pay(coins, 50000);
    if (request.y == 3) pay(ingots, 20);
    // A plain hand-in may send 0, which would otherwise multiply the base reward of a board quest
    // by 0.
    complete(static_cast<int>(request.x), std::max<std::int64_t>(request.y, 1));
}

void finishQuickly(const Request& request) {
    // Skips reachGoal, so the kills that the quest lacks are not counted for tasks or
    // achievements.
    require(questOn(request.x).state == state_NotFinished, wrongState);
    pay(ingots, 50);
    complete(static_cast<int>(request.x), 3);
}

void buyCount(const Request& request) {
    require(questCounts(request.x).bought < questBuyLimit(), Refused::AtLimit);
    pay(ingots, 98);
    // Bought quests are kept in z, apart from the completed ones that complete counts under the
    // same event.
    addCounter({questLine(request.x).event, 'z'});
}

// The stars go up and down, but always reach the tenth in the end.
void refreshStars(const Request& request) {
    constexpr char response[] = "HandleMessageDailyQuestRefreshStarResponse";
    // The index is the current number of stars less 1. From one star the path is 2, 3, 5, 4, 7, 6,
    // 8, 9, 10, so it takes nine refreshes. A changed entry must not lead back to an earlier
    // number, or the path would never end.
    constexpr int next[topMeritStars - 1] = {2, 3, 5, 7, 4, 8, 6, 9, topMeritStars};
    try {
        require(meritStars(request.y) < topMeritStars, starsFull);
        pay(coins, 10000);
    } catch (const Refusal& refusal) {
        // This rule is registered without the name of a response, so the function reports refusals
        // itself. Throwing again still lets the caller see the refusal.
        msgChange(response, refusal.code);
        throw;
    }
    setStars(request.y, next[meritStars(request.y) - 1]);
    msgChange(response, Error::Success);
}

// Boxes are opened in order, regardless of which one was tapped.
void openBox(const Request&) {
    // y is the number of boxes opened so far: with two unlocked and one opened, the second is
    // opened, and a further request is refused.
    require(eventCounter(EID::qsweiwang).y < unlockedPrestigeBoxes(), Refused::NothingToClaim);
    addCounter({EID::qsweiwang, 'y'});
    giveReward({coins, 20000, true});
}

const ServerRule clicks{Network::MsgClickNPCRequest, "HandleMessageClickNPCResponse", clickNpc},
    accepts{Network::MsgQuestAcceptRequest, "HandleMessageQuestAcceptResponse", accept},
    handsIn{Network::MsgQuestSubmitRequest, "HandleMessageQuestSubmitResponse", handIn},
    finishes{Network::MsgQuestQuickFinishRequest, "HandleMessageQuestQuickFinishResponse", finishQuickly},
    sells{Network::MsgQuestBuyCountRequest, "HandleMessageQuestBuyCountResponse", buyCount},
    refreshes{Network::MsgDailyQuestRefreshStarRequest, refreshStars};
const FunctionRule boxes(FuncProp::get_Weiwang_Reward, openBox);

// The returned step runs later, so it holds its own copy of the quest's id.
Step waitForLevel(int quest) {
    return [quest](Host&) {
        setQuest(line_Main, {quest, state_Available}, 0);
        openScreen("MainLineExpApproachTip");
    };
}

void describeQuest(Host& host) {
    if (Screen* open = host.screen("TaskDescPanel")) return open->close();
    host.attach(loadScene("TaskDescPanel", {g_get_questid_by_line(line_Chumo)}));
}

const DrawerRow rows[] = {{"任务", "主线等级不足(一)", waitForLevel(760), "MainLineExpApproachTip"},
                          {"任务", "主线等级不足(二)", waitForLevel(790)},
                          {"任务", "任务说明 开/关", describeQuest, "TaskDescPanel"}};

const Way ways[] = {{"NpcMainPanel NpcPanel", {way::npc(2000)}},
                    {"BranchQuestTips", {way::tap("quest16")}},
                    {"CangqiongQuestPanel",
                     {[](Host&) {
                          // The quest is put on the line before the visit to the NPC.
                          setQuest(line_CangQiong, {2471, state_Available, 0, 305}, 0);
                      },
                      way::npc(15001)}}};

} // namespace

void travelForQuest(std::int64_t quest) {
    const QuestProgress own = g_get_quest_data_ex(quest);
    const Value row = gdQuests[quest];
    // A finished quest leads to the NPC that takes it; in the remaining states, the way goes to
    // the one that gives it.
    if (own.state != state_NotFinished)
        return Host::current().goToNpc(
            static_cast<int>(row[own.state == state_Finished ? "npc_tgt" : "npc_src"].num()));
    if (row["type"] == type_MonsterKillInMap)
        Host::current().enterMap(static_cast<int>(row["target_datax"].num()));
    // Types other than a kill in a map are completed where the role stands.
    reachGoal(static_cast<int>(own.line));
}

void followQuestLine(int line) {
    const std::int64_t quest = g_get_questid_by_line(line);
    if (line < line_Max) {
        // The quest is dealt with here only if g_is_task_do_something returned false.
        if (!g_is_task_do_something(quest)) CommonFunc::dealwithQuest(g_get_special_quest_change_id(quest));
    } else if (const int npc = g_get_special_quest_npcid(line)) {
        SceneFunc::teleportToNpc(npc);
    } else {
        g_special_quest_handle(line);
    }
}
