// The dice board game. The sample server throws the numbers in a fixed order.
#include "host/core/payment.h"
#include "host/sample/item_list.h"
#include "host/sample/server.h"
#include "logic/events/open_server_events.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;

// Holds the rewards of the cells reached since the last collection, one entry for each throw.
Run<std::vector<Reward>> landedOn{Until::RoleReleased};

const OnPayment bonusThrows([](std::int64_t amount) {
    addCounter({EID::richcz}, amount * ingotsForOne);
    const std::int64_t recharged = eventCounter(EID::richcz).x;
    const auto earns = [recharged](std::int64_t throws) {
        const std::int64_t needed = rechargeForThrows(throws);
        return needed > 0 && needed <= recharged;
    };
    // The total is worked out afresh and stored, not added to, so a second payment doesn't grant
    // earlier throws again. The count stops at the first throw without a positive, reached
    // threshold.
    std::int64_t throws = 0;
    while (earns(throws + 1)) ++throws;
    setCounter({EID::richcz, 'y'}, throws);
});

void throwOnce() {
    const bool isFree = eventCounter(EID::richtz).x < gdEventData[EID::richtz]["datax"].num();
    addCounter(isFree ? Counter{EID::richtz} : Counter{EID::richcz, 'z'});
    // Derives each throw from the last one: after 0 come 4, 3, 2, 1, 5 and then 4 again.
    const std::int64_t points = (HeroData::getProp(attr_rich_man_dice_cnt) + 3) % 5 + 1;
    const Value board = gdRichMan[eventCounter(EID::richjf).y + 1]["reward"];
    const auto round = static_cast<std::int64_t>(board.length());
    std::int64_t cell = eventCounter(EID::richbs).x + points;
    // Cells count from 1, so landing exactly on the last one starts no new round. With 20 cells,
    // 18 + 5 = 23 leads to cell 3.
    if (cell > round) {
        cell -= round;
        setCounter({EID::richjf, 'y'}, 1 - eventCounter(EID::richjf).y); // there are two boards
    }
    setCounter({EID::richbs}, cell);
    addCounter({EID::richjf}, points);
    setProps({{attr_rich_man_dice_cnt, points}, {attr_rich_man_reward_state, 0}});
    landedOn->push_back(rewardOf(board[cell], {.bound = "isBind"}));
}

void throwDice(const Request& request) {
    // Checks the whole batch before the first throw, so a refusal leaves no throws half done.
    require(diceThrowsLeft() >= request.x, Refused::NoTimesLeft);
    for (int i = 0; i < request.x; ++i) throwOnce();
}

void collectCells(const Request&) {
    require(!landedOn->empty(), Refused::NothingToClaim);
    // Empties the list before giving anything, so a repeated request finds nothing to claim.
    const std::vector<Reward> items = std::exchange(*landedOn, {});
    for (const Reward& item : items) giveReward(item);
    setProp(attr_rich_man_reward_state, 1);
    sendItemList(items, ItemListType::RICHMAN);
}

const FunctionRule rules[] = {
    {rich_man_dice, throwDice},
    {rich_man_get_dice_reward, collectCells},
    {rich_man_get_score_reward,
     [](const Request& request) {
         claimRow(diceScores, request.x, Counter{EID::richjf, 'z'});
     }},
};

} // namespace
