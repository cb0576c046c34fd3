/*
 * Builds item icons in two steps. LayoutFunc::getItemIcon makes the bare icon from the item's
 * picture, or a plate with its name if there is none. CommonFunc::getItemIcon then adds the count
 * and the mark for bound items. Both return null for an item without a table row, so callers must
 * check before they use the icon.
 */
#include "core/common_func.h"
#include "core/layout_func.h"
#include "engine/palette.h"
#include "engine/picture_file.h"
#include "engine/widget.h"
#include "host/host.h"
#include "logic/items/item_store.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "logic/text/count_text.h"

namespace {

constexpr Size iconSize{76, 76};

// Leaves out the digits for which an icon has no room, so it never shows more than there is.
std::string inShort(std::int64_t count) {
    if (count < 10'000) return std::to_string(count);
    // Rounds down to whole thousands below a million, and to whole ten thousands from there:
    // 12,345 becomes 12,000 and 1,234,567 becomes 1,230,000.
    const std::int64_t leftOut = count % (count < 1'000'000 ? 1000 : 10'000);
    return myriadText(count - leftOut, 0);
}

// Replaces an item's missing art with its name, in the colour of its quality.
NodePtr namedPlate(const std::string& name, Colour quality) {
    auto plate = std::make_unique<Panel>(iconSize);
    plate->setFill(palette::Board);
    auto& label = plate->add<Label>(name, 16);
    // Leaves 4 free on each side of the name.
    label.setWrapWidth(iconSize.w - 8);
    label.setColour(mix(quality, {255, 255, 255}, 0.3f)); // pure purple is too dark on the board
    label.setPosition({iconSize.w / 2, iconSize.h / 2 + 4});
    return plate;
}

} // namespace

NodePtr LayoutFunc::getItemIcon(std::int64_t item, std::int64_t) {
    const Value row = gdItems[item];
    if (row.isNothing()) return nullptr;
    const std::string picture = getIconFullPath(item);
    const Colour quality = g_get_color("itemname" + row["item_color"].text()).value_or(Colour{});
    // A picture width of 0 counts as missing art.
    NodePtr icon = pictureSize(picture).w > 0 ? std::make_unique<Image>(picture)
                                              : namedPlate(row["name"].text(), quality);
    // Pictures come in various sizes, and the labels added later are placed for this one.
    icon->setSize(iconSize);
    return icon;
}

NodePtr CommonFunc::getItemIcon(std::int64_t item, std::int64_t count, bool bound) {
    NodePtr icon = LayoutFunc::getItemIcon(item);
    if (!icon) return nullptr;
    // A single item shows no number.
    if (count > 1) {
        auto& number = icon->add<Label>(inShort(count), 16);
        // Anchored at its right edge, the number grows to the left and stays inside the icon.
        number.setAnchor({1, 0});
        number.setPosition({iconSize.w - 4, 2});
    }
    if (bound) icon->add<Label>("绑", 13).setPosition({12, 12});
    return icon;
}

int CommonFunc::getItemCountSpl(std::int64_t item) { return getItemCount(item); }

NodePtr CommonFunc::getItemIconSprite(std::int64_t item, std::int64_t count) {
    return getItemIcon(item, count);
}

// The stand-in has no screen for choosing stones.
std::optional<int> CommonFunc::getStoneList(int) { return {}; }

CommonFunc::BagStone CommonFunc::getStoneItemByPos(int position) {
    constexpr std::int64_t strengtheningStone = 40005;
    const ItemPtr item = gdUserItem.at(position);
    // Another kind of item gives an empty BagStone, so callers must check for an icon.
    if (item->sid != strengtheningStone) return {};
    NodePtr icon = getItemIcon(item->sid);
    if (!icon) return {};
    Node& count = icon->addChild(std::make_unique<DigitLabel>("", Size{11, 16}), 0, BagStone::countTag);
    count.setAnchor({1, 0});
    count.setPosition({icon->size().w - 4, 4});
    // The idx and count describe the whole stack at this position.
    return {std::move(icon), item->idx, item->count};
}
