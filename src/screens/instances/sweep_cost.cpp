/*
 * Compares what the player holds with the price of each sweep and sends the chosen one. The three
 * options come from one table, which also gives the names of their widgets. The prices are redrawn
 * whenever the scrolls, tokens or ingots change, so after a sweep the screen shows what is left.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/activity/instances.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "value/text.h"

namespace {

constexpr int tooFewIngots = 20;

struct Option {
    int multiple;
    const char* button;
    // Null for the single sweep, which shows no price in ingots and whose button doesn't glow.
    const char* ingotWidgets; // ending of their names
};
constexpr Option options[] = {
    {1, "Button_dblq", nullptr}, {2, "Button_sblq", "yb"}, {3, "Button_sanblq", "yb1"}};

// Shows the cost of a single, double and triple sweep of one material instance. It stays open after a sweep.
class CopyCost final : public Screen {
public:
    explicit CopyCost(const OpenArgs& open) : Screen(open), map(g_get_mapid_by_eventid(open.value(1).num())) {
        closeOnTouchOutside();
        closeOnTap("Button_Close");
        for (const Option& option : options) {
            Button& button = find<Button>(option.button);
            // The reference stays valid after the constructor, because `options` lives as long as
            // the program.
            button.onTap([this, &option] { sweep(option.multiple); });
            if (option.ingotWidgets) addButtonGlow(button);
        }
        showPrices();
        follow(
            *this, [] { return std::tuple(scrolls(), tokens(), ownIngots()); }, [this] { showPrices(); });
    }

private:
    static int scrolls() { return CommonFunc::getItemCount(instanceScroll); }
    static int tokens() { return CommonFunc::getItemCount(sweepToken); }

    void showPrices() {
        for (const Option& option : options) {
            // The multiple is part of the widgets' names: for the triple sweep these are
            // "Image_fb3" and "Label_fb3". The scroll and the tokens cost the same for every
            // multiple.
            showPrice(format("fb%d", option.multiple), instanceScroll, scrolls(), 1);
            showPrice(format("sd%d", option.multiple), sweepToken, tokens(), tokensOfSweep);
            if (option.ingotWidgets)
                showPrice(option.ingotWidgets, ItemProp::Things_gold, ownIngots(),
                          ingotsOfSweep(option.multiple));
        }
    }

    void showPrice(const std::string& widgets, std::int64_t item, std::int64_t held, std::int64_t price) {
        showItem(find<Image>("Image_" + widgets), {item, 1});
        showCost(find<Label>("Label_" + widgets), held, price);
    }

    void sweep(int multiple) {
        if (isPending(FuncProp::OneKeySaoDang)) return; // the pending sweep changes what the player holds
        // The checks run in this order and stop at the first thing that is missing, so the player
        // is told of one shortage at a time.
        if (scrolls() < 1) return openShopForEntry();
        if (tokens() < tokensOfSweep) return g_client_errorcode_notify_with_str("扫荡令不足！");
        if (ownIngots() < ingotsOfSweep(multiple))
            return CommonFunc::showFloatPanelWithShopErrorTip(tooFewIngots);
        g_send_func_msg(FuncProp::OneKeySaoDang, multiple, map);
    }

    const int map;
};

const ScreenOf<CopyCost> registered{"CopyCost"};

} // namespace
