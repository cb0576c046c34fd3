// The sample role's skill books, and the server's rules for them.
#include "core/common_func.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "logic/role/rebirth_level.h"
#include "logic/skills/skill_records.h"
#include "value/random.h"

namespace {

// Decides what happens when the player uses a skill book, and how items and books are converted
// into others. A read book either teaches the first level, adds experience, or completes a level
// through raiseSkill. The other rules draw a random book, merge ingredients and swap low books.
// They check what they can before they take anything, so that a refusal leaves the bag as it was.
constexpr int expOfBook = 3000, Learned = 230, Raised = 231;

const SampleData books([](Host&) {
    placeItem({43, 50043, 7});
    placeItem({44, 50053});
});

void teach(std::int64_t skill, int operation) {
    HeroData::setSkillExp(skill, 0);
    msgChange("HandleMessageAddSkillNotify", operation, skill);
}

// The book that completes a level raises the skill and also uses up the second material.
void raiseSkill(std::int64_t skill, const Item& book) {
    // Each level of a skill has its own id, and the next level is the id plus one. The conditions
    // come from the next level's row, but the second material and its count come from the current
    // one.
    const Value row = gdSkills[skill], next = gdSkills[skill + 1];
    require(HeroData::getLevel() >= next["reqlvl"].num() && roleRebirths() >= next["reborn"].num(),
            Error::NotEnoughLevel);
    if (const std::int64_t count = row["skillbook2_cnt"].num()) pay(row["skillbook2"].num(), count);
    takeFrom(book, 1);
    // The old level's id has to go, because teach stores the new level as a separate skill.
    HeroData::clearSkill(skill);
    teach(skill + 1, Raised);
}

void readBook(const Item& book, const Request&) {
    // The result serves as the id of the level that the role has, or 0 if it hasn't learned the
    // skill. The last digit is the level.
    const std::int64_t first = gdItems[book.sid]["datax"].num(), learned = CommonFunc::isSkillLearned(first);
    require(learned % 10 < topSkillLevel, Refused::TopLevel);
    requireGrownFor(gdItems[book.sid]);
    // An unlearned skill is looked up at level 1 of its family: 1234 / 10 * 10 + 1 is 1231.
    require(gdItems[book.sid]["class"].num() == HeroData::getJob() &&
                gdSkills[learned ? learned : first / 10 * 10 + 1]["skillbook"].num() == book.sid,
            Error::NotEnoughItem);
    if (learned && isInBreakthrough(learned)) return raiseSkill(learned, book);
    takeFrom(book, 1);
    if (!learned) return teach(first, Learned);
    HeroData::setSkillExp(learned, HeroData::getSkillExp(learned) + expOfBook);
    msgChange("HandleMessageUpdSkillExpNotify", 0, learned);
}
const ItemRule reads[] = {{30501, readBook}, {50043, 50048, readBook}, {50051, 50061, readBook}};

std::vector<std::int64_t> skillBooks() {
    std::vector<std::int64_t> books;
    for (const Key& key : gdItems.value().keys())
        if (gdItems[key]["script"] == "skillBook") books.push_back(key.number());
    return books;
}

// Turns into a random skill book for the job that it names.
constexpr int warriorsBook = 50040;
const ItemRule randomBook(warriorsBook, warriorsBook + 2, [](const Item& item, const Request& request) {
    std::vector<std::int64_t> books = skillBooks();
    // Items and jobs run in parallel: 50041 - 50040 + 1 keeps the books of job 2.
    std::erase_if(books, [job = item.sid - warriorsBook + 1](std::int64_t book) {
        return gdItems[book]["class"] != job;
    });
    require(!books.empty(), Refused::NotUsable);
    useUp(item, request);
    // Each draw is independent, so the same book can come up more than once.
    for (std::int64_t i = 0; i < request.z; ++i) giveReward({randomOf(books), 1});
});

const ServerRule merges(Network::MsgItemOperationRequestMerge, [](const Request& request) {
    const std::vector<Value> ingredients = gdItemMerge[request.x].list();
    require(!ingredients.empty(), Error::NotEnoughItem);
    // All ingredients are checked before the first is paid for.
    for (const Value& one : ingredients)
        require(CommonFunc::getItemCount(one["id"].num()) >= one["cnt"].num(), Error::NotEnoughItem);
    for (const Value& one : ingredients) pay(one["id"].num(), one["cnt"].num());
    giveReward({request.x, 1});
});

// Exchanges any three low-grade books for another one.
const FunctionRule exchanges(FuncProp::BookMerge, [](const Request& request) {
    constexpr std::size_t price = 3;
    constexpr int topLowLevel = 3;
    std::vector<std::int64_t> low;
    // The list has one entry for each copy owned, so two of one book and one of another make up
    // the price. The wanted book can't pay for itself.
    for (const std::int64_t book : skillBooks())
        if (book != request.x && gdSkills[gdItems[book]["datax"].num()]["lvl"].num() <= topLowLevel)
            low.insert(low.end(), CommonFunc::getItemCount(book), book);
    require(low.size() >= price, Error::NotEnoughItem);
    for (std::size_t i = 0; i < price; ++i) takeItem(low[i]);
    giveReward({request.x, 1});
});

const PagesOf tab{"MainPanel", "SkillPanel"};
const Way ways[] = {{"SkillDetail", {way::to("SkillPanel")}},
                    {"SkillUpgrade", {way::to("SkillPanel"), way::tap("Button_86")}},
                    {"SkillBookGet", {way::to("SkillUpgrade"), way::tap("Button_86_0")}},
                    {"SkillPanelSet", {way::to("SkillPanel"), way::tap("Button_87")}},
                    {"BookShopenterTips", {way::to("TipsBookShopPanel"), way::tap("Button_exchange2")}}};

} // namespace
