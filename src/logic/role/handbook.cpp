/*
 * Builds lists of handbook cards from the static tables: by counting up ids, from a chapter's
 * list, or from the chapters of a tab.
 */
#include "logic/role/handbook.h"

std::vector<HandbookCard> allCards() {
    std::vector<HandbookCard> cards;
    // Stops at the first id without a row, so a gap in the ids would hide the cards behind it.
    for (int id = 1; gdArchive[id]; ++id) cards.push_back({id});
    return cards;
}

std::vector<HandbookCard> cardsOfChapter(std::int64_t chapter) {
    std::vector<HandbookCard> cards;
    for (const Value& id : gdArchiveReverse[chapter].list()) cards.push_back({static_cast<int>(id.num())});
    return cards;
}

std::vector<HandbookCard> cardsOfTab(int tab) {
    std::vector<HandbookCard> cards;
    for (const Value& chapter : gdArchiveTab[tab]["chapter"].list())
        for (const HandbookCard card : cardsOfChapter(chapter.num())) cards.push_back(card);
    return cards;
}
