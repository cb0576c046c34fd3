/*
 * Serves two layouts with one class, where a table row supplies the widget names, the multipliers
 * and whether prices are told. The constructor resolves the item from the open event into its
 * kind, fills in the texts and ticks the first row. After that, the offers are redrawn when the
 * VIP level, the ingots or the free claim change. The ticked row decides the multiplier that the
 * claim button sends. Leaving by a button or the backdrop restores the main interface, whereas an
 * item the screen doesn't serve closes it at once.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/storage_items.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/follow.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

namespace {

struct Claim {
    ScreenInfo screen;
    // One row of the screen for each, in order. The position is also the index into the prices.
    std::vector<int> multipliers;
    const char *title, *icon, *fill, *box, *line, *claim, *close; // widgets; boxes and lines are numbered
    // If set, the lines are rich text with a price. Otherwise they are plain numbers, and a
    // separate label tells about the free claim.
    bool tellsPrices;
};

const Claim claims[] = {
    {.screen = "TipsUseitemPanel",
     .multipliers = {1, 2},
     .title = "Label_title",
     .icon = "Image_icon",
     .fill = "Label_iconname",
     .box = "CheckBox_left%d",
     .line = "Label_prop%d",
     .claim = "Button_get1",
     .close = "Button_close",
     .tellsPrices = false},
    {.screen = "TipsUseitemPanel1",
     .multipliers = {1, 2, 4, 8},
     .title = "Label_title01",
     .icon = "Image_icon_0",
     .fill = "Label_iconname_0",
     .box = "CheckBox_left0%d",
     .line = "Label_prop0%d",
     .claim = "Button_get01",
     .close = "Button_close01",
     .tellsPrices = true},
};

// The screen with prices serves only the two jades. The other one treats everything except the
// player's jade as a pill.
std::optional<StorageItem> servedAs(const Claim& claim, std::int64_t sid) {
    if (sid == expJade || (claim.tellsPrices && sid == companionJade)) return *storageItem(sid);
    if (claim.tellsPrices) return {};
    if (storageItem(sid) && sid != companionJade) return *storageItem(sid);
    // An item without an entry borrows the settings of the first power pill. Its picture is
    // cleared so that describe() keeps the one in the layout.
    StorageItem unknown = *storageItem(firstPowerPill);
    unknown.picture = nullptr;
    return unknown;
}

// The first row is free, and the second is free as long as a VIP claim is left. Any other case
// costs the price at the row's index, in red if the player has too few ingots. The list needs an
// entry for every row that can get here, because at() throws beyond its end.
std::string priceOf(const StorageItem& kind, std::size_t row) {
    if (row == 0) return "[g免费领取]";
    if (row == 1 && hasFreeClaim(kind.freeClaims)) return format("[gVIP%d免费领取]", ownVipLevel());
    const int price = kind.prices.at(row);
    return format("[%s需要%d元宝]", ownIngots() < price ? "r" : "g", price);
}

// Claims what a full storage item holds, once or multiplied. The server charges the player or refuses.
class StorageClaim final : public Screen {
public:
    StorageClaim(const OpenArgs& open, const Claim& is)
        : Screen(open), member(is), sid(open.eventValue(2).num()) {
        const std::optional<StorageItem> kind = servedAs(member, sid);
        if (!kind) {
            close();
            return;
        }
        backdrop([this] { leave(); });
        describe(*kind, *gdAllUserItem[static_cast<int>(open.eventValue(4).num())]);
        for (std::size_t row = 0; row < member.multipliers.size(); ++row)
            box(row).onChange([this, row](bool) { choose(row); });
        choose(0);
        showOffers(*kind);
        follow(
            *this,
            [counter = kind->freeClaims] {
                // These are the values that the texts of the offers depend on. A new text that
                // uses another value needs it added here.
                return std::tuple(ownVipLevel(), ownIngots(), hasFreeClaim(counter));
            },
            [this, kind = *kind] { showOffers(kind); });
        // The handlers below copy the function and the ids, since the local `kind` ends with the
        // constructor.
        find<Button>(member.close).onTap([this] { leave(); });
        find<Button>(member.claim).onTap([this, function = kind->function, iid = open.eventValue(3).num()] {
            // The pending entry is made of function and item, without the multiplier, so claims
            // for the same item with different multipliers share one entry.
            sendUnlessPending({function, {iid}}, functionRequest(function, iid, member.multipliers[chosen]));
            leave();
        });
    }

private:
    // Rows count from 0 and widgets from 1: row 0 is "CheckBox_left1" in one layout and
    // "CheckBox_left01" in the other.
    CheckBox& box(std::size_t row) { return find<CheckBox>(format(member.box, row + 1)); }

    void describe(const StorageItem& kind, const Item& item) {
        find<Label>(member.title).setText(gdItems[sid]["name"].text());
        if (kind.picture) find<Image>(member.icon).setPicture(loosePicture(kind.picture));
        find<Label>(member.fill)
            .setText(format("%s%d/%d", kind.caption, item.value(kind.stored), capacityOf(sid)));
    }

    void showOffers(const StorageItem& kind) {
        for (std::size_t row = 0; row < member.multipliers.size(); ++row) showLine(kind, row);
        if (member.tellsPrices) return;
        const bool isFree = hasFreeClaim(kind.freeClaims);
        // Without a free claim the label gets back the text it had in the layout.
        find<Label>("Label_expl2").setText(isFree ? format("经验，VIP%d免费领取", ownVipLevel()) : notFree);
    }

    void showLine(const StorageItem& kind, std::size_t row) {
        const int times = member.multipliers[row];
        const std::string name = format(member.line, row + 1);
        if (!member.tellsPrices) return find<Label>(name).setNumber(capacityOf(sid) * times);
        find<RichText>(name).setRuns(richRuns(
            format("[m%d倍领取][y%d][m经验，]", times, capacityOf(sid) * times) + priceOf(kind, row)));
    }

    void choose(std::size_t row) {
        chosen = row;
        // Sets all the boxes, so a tap on the ticked one can't leave the screen without a choice.
        for (std::size_t each = 0; each < member.multipliers.size(); ++each) box(each).setTicked(each == row);
    }

    void leave() {
        showMainInterface();
        close();
    }

    const Claim& member;
    const std::int64_t sid;
    // Read before the constructor's body runs, because showOffers() overwrites the label. It
    // relies on `member` being declared earlier. The layout with prices is not asked for this
    // label.
    const std::string notFree = member.tellsPrices ? "" : find<Label>("Label_expl2").text();
    std::size_t chosen = 0;
};

const ScreensOf<StorageClaim> registered{claims};

} // namespace
