/*
 * Opens item tips for offers through the common tip functions. The functions that show a tip first
 * record their call with the host.
 */
#include "core/offer_tips.h"

#include "core/common_func.h"
#include "core/other_players.h"
#include "host/host.h"
#include "value/text.h"

// key and value appear only in the record and have no influence on the tip.
void CommonFunc::showItemTipsAndSetProps(std::int64_t item, bool bound, int mode, int key, int value) {
    Host::current().called(format("showItemTipsAndSetProps %d %d %d", item, key, value));
    showItemTips(item, bound, mode);
}

void CommonFunc::JieSuanShowItemTips(std::int64_t item, bool bound, int mode) {
    Host::current().called(format("JieSuanShowItemTips %d", item));
    showItemTips(item, bound, mode);
}

// Number boards are children of the same node, so this closes them too.
void CommonFunc::closeItemTips() { Host::current().tips.removeChildren(); }

void CommonFunc::showItemCompareTips(int idx, int mode) {
    Host::current().called(format("showItemCompareTips %d", idx));
    showItemTipsByIndex(idx, mode, false);
}

// No binding is passed in, so the item is shown as not bound.
void CommonFunc::showBaowuCompareTips(std::int64_t item, int mode) {
    Host::current().called(format("showBaowuCompareTips %d %d", item, mode));
    showItemTips(item, false, mode);
}
