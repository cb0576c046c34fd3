#include "core/common_func.h"
#include "host/core/item_tips.h"
#include "host/host.h"

namespace {

std::string written(std::int64_t number) { return " " + std::to_string(number); }

} // namespace

void CommonFunc::showNumberKeyBoard(int shop, int least, std::int64_t price, std::int64_t item) {
    Host::current().called("showNumberKeyBoard" + written(shop) + written(least) + written(price) +
                           written(item));
    if (Host::current().answers) showPurchase(item, least, price * least);
}
