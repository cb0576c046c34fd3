/*
 * Sells gift packs that each come in tiers, with a strip of entries to choose from and one area
 * for the details. The selected pack drives the page: a tap on an entry changes it, and the
 * refresh then draws the current tier of that pack. A purchase checks this tier, asks the player
 * and sends the request, and the answer to it draws the page again. Which pack is shown first
 * depends on two flags in the shared state.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/money/offers.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/shared_state.h"
#include "screens/events/event_parts.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/questions.h"
#include "screens/parts/scroll_hints.h"
#include "value/text.h"

#include <utility>

namespace {

constexpr int packsKind = 1;
constexpr int masterPack = 1, wingPack = 2, equipmentPack = 4;
constexpr PurchaseQuestion question{.goldTest = std::nullopt, .at = overPage};

struct Pack {
    const char* title;
    const char* picture; // the part of the file names that the strip and the icon share
};
// The position plus one is the pack number in the requests and in gdOpenServerData, so the order
// of the rows matters.
constexpr Pack packs[packCount] = {{"主宰礼包", "zhuzai"},  {"光翼礼包", "shengyu"},
                                   {"强化礼包", "zhizun"},  {"神装礼包", "shenzhuang"},
                                   {"战魂礼包", "zhanhun"}, {"火石礼包", "huoshi"}};

std::string iconOf(int pack) {
    const int job = HeroData::getJob();
    // Only the master pack has an icon for each job: job 1 takes ic_zhuzai.png and job 3 takes
    // ic_zhuzai2.png.
    const std::string ofJob = pack == masterPack && job > 1 ? std::to_string(job - 1) : "";
    return format("data-a/ui/unplist/ic_%s%s.png", packs[pack - 1].picture, ofJob);
}

int takeAskedPack() {
    // Both flags are cleared even though one pack is chosen, so neither is left to decide the next
    // opening. If both are set, the wings win.
    const bool equipment = std::exchange(sharedState->g_is_need_turn_to_tehui_equip, false);
    const bool wings = std::exchange(sharedState->g_is_need_turn_to_tehui_shengyu, false);
    return wings ? wingPack : equipment ? equipmentPack : masterPack;
}

// Six packs in a strip. The request doesn't name a tier: the server sells the first one that the player
// hasn't bought.
class PacksPage final : public Screen {
public:
    explicit PacksPage(const OpenArgs& open) : Screen(open) {
        // The entries come first, because the scrolling below and the refresh both rely on a
        // filled strip.
        for (int pack = 1; pack <= packCount; ++pack) addEntry(pack);
        const Callback follow = showScrollHints(strip, find<Widget>("Image_36"), find<Widget>("Image_36_0"));
        // The equipment pack is the fourth, so the strip goes to its end to bring it into view.
        // The hints are updated after that to match the new position.
        if (selected == equipmentPack) strip.scrollTo(strip.range());
        follow();
        addEffect(buy, Effect::effect_begin_trip);
        buy.onTap([this] { ask(); });
        refresh();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::OpenServerActivityNew) refresh();
    }

private:
    void addEntry(int pack) {
        Widget& entry = strip.addItem();
        entry.setName(format("Image_pack%d", pack));
        find<Image>("Image_35", &entry)
            .setPicture(format("data-a/ui/unplist/tehui_%s.jpg", packs[pack - 1].picture));
        entry.onTap([this, pack] {
            // A tap on the pack that is already shown changes nothing and draws nothing.
            if (std::exchange(selected, pack) != pack) refresh();
        });
    }

    void refresh() {
        const PackTier tier = currentPackTier(selected);
        find<Label>("Label_31").setText(packs[selected - 1].title);
        find<Image>("Image_c5").setPicture(iconOf(selected));
        find<DigitLabel>("AtlasLabel_32").setNumber(tier.data["gold"].num());
        find<Label>("Label_description4").setText(gdOpenServerData["tehui"][selected]["name"].text());
        for (int pack = 1; pack <= packCount; ++pack)
            find<Widget>("Image_34", strip.items()[pack - 1].get()).setVisible(pack == selected);
        showItems(layout(), "Image_item%d", g_gift_pack_table(tier.data["sid"].num()));
        buy.setEnabled(!tier.isBought);
        find<Widget>("Image_bought").setVisible(tier.isBought);
    }

    void ask() {
        // The request keeps the pack that is selected now. A later change of the selection doesn't
        // alter what this question buys.
        const Message purchase = functionRequest(FuncProp::OpenServerActivityNew, packsKind, selected);
        const PackTier tier = currentPackTier(selected);
        if (tier.isBought || isPending(RequestKind(purchase))) return;
        // As the request names no tier, the tier number and its state are compared again. If tier
        // 1 was bought in the meantime, the same request would buy tier 2 on terms the player
        // never saw.
        const auto terms = [pack = selected] {
            const PackTier now = currentPackTier(pack);
            return std::pair(now.number, now.isBought);
        };
        const auto buy = [purchase] { sendOnce(purchase); };
        askToBuy(*this, tier.data["gold"], ifUnchanged(terms, buy, [this] { ask(); }), question);
    }

    int selected = takeAskedPack();
    ListView& strip = find<ListView>("ListView_23");
    Button& buy = find<Button>("Button_buy");
};

const ScreenOf<PacksPage> registered{"OS_tehuiPanel"};

} // namespace
