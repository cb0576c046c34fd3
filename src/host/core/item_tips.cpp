/*
 * Builds the tips that describe an item and may offer an action on it. The public calls find or
 * make an Item, pick a caption and an action, and pass them to open, which fills the box with the
 * lines from describe. Tips live in the host's tips node, which is emptied before each new one. A
 * carried item gets its action from the offers table by mode, while an item known only by its sid
 * is described through a temporary Item.
 */
#include "host/core/item_tips.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/guild_warehouse.h"
#include "core/items.h"
#include "core/tables.h"
#include "engine/palette.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/role/attribute_lines.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr float margin = 20, icon = 76, textWidth = 220;

// All treasures share one item. The mode of its tip decides which treasure it describes.
constexpr int ownTreasures = 1010;
constexpr const char* treasures[10] = {"光翼", "官印", "神盾", "勋章", "血玉", "龙心", "麒麟臂"};

void addLine(TextRuns& text, const std::string& line, Colour colour = palette::Cream) {
    text.push_back({line + "\n", colour});
}

// Builds the text from the table row and the item's own values. Properties that are zero get no
// line, so a plain item has a short tip.
TextRuns describe(const Value& row, const Item& item) {
    TextRuns text;
    addLine(text, row["name"].text(), g_get_color("itemname" + row["item_color"].text()).value_or(Colour{}));
    if (item.value(ItemProp::Item_Bind)) addLine(text, "已绑定", palette::Sand);
    if (const int job = static_cast<int>(row["class"].num())) addLine(text, "职业：" + jobName(job));
    // A rebirth requirement takes the place of the level requirement; the two are not shown
    // together.
    if (row["rebornlvl"].num() > 0)
        addLine(text, format("需要：%d转", row["rebornlvl"]));
    else if (row["req_level"].num() > 0)
        addLine(text, format("需要：%d级", row["req_level"]));
    if (const std::int64_t level = item.value(ItemAttribute::Item_EnhanceLevel))
        addLine(text, format("强化：+%d", level), palette::Green);
    for (const auto& [key, line] : {std::pair<int, const char*>{ItemProp::Item_Lucky, "幸运：+%d"},
                                    {ItemProp::Item_SoulLevel, "注魂：%d级"},
                                    {ItemProp::Item_SpiritLevel, "附灵：%d级"}})
        if (item.value(key)) addLine(text, format(line, item.value(key)), palette::Green);
    // Attributes are chosen for the current role's job, and those without a name are skipped.
    for (const AttributeLine& line :
         attributeLines(row["attr"], Host::current().role.job, {.withCommon = true}))
        if (!line.name.empty()) addLine(text, line.name + "：" + line.value);
    if (const Value words = row["desc"]) addLine(text, "\n" + words.text(), palette::Sand);
    return text;
}

// Shows a tip above all screens, one at a time. Any touch closes it.
void open(const Value& row, const Item& item, const std::string& word, Callback act) {
    Node& tips = Host::current().tips;
    // The old tip goes before the row is checked, so asking for an unknown item still closes it.
    tips.removeChildren();
    if (!row) return;
    auto& behind = tips.add<Panel>(canvasSize);
    behind.setAnchor({0, 0});
    behind.onTap([&tips] { tips.removeChildren(); });

    auto text = std::make_unique<RichText>(describe(row, item), 18, textWidth);
    const float foot = word.empty() ? margin : 96;
    // The width is 76 + 220 + 3 * 20 = 356. The taller of icon and text sets the height: a text of
    // 50 with a button gives 76 + 20 + 96 = 192.
    const Size size{icon + textWidth + 3 * margin, std::max(icon, text->size().h) + margin + foot};
    auto& box = behind.add<Panel>(size);
    box.setPosition(canvasCentre);
    box.setFill(palette::Wood);
    // This relies on the row check above, because getItemIcon returns null for an item without a
    // row.
    box.addChild(CommonFunc::getItemIcon(item.sid, item.count))
        .setPosition({margin + icon / 2, size.h - margin - icon / 2});
    // Hanging the text from its top left corner keeps it level with the icon's top, however many
    // lines it has.
    text->setAnchor({0, 1});
    text->setPosition({2 * margin + icon, size.h - margin});
    box.addChild(std::move(text));
    if (word.empty()) return;
    auto& button = box.add<Button>("", word);
    button.setName("Button_Offer");
    button.setSize({180, 56});
    // The button is 56 high with its centre at 48, so it spans 20 to 76 and leaves 20 free below
    // the text.
    button.setPosition({size.w / 2, margin + 28});
    button.onTap([&tips, act] {
        // The tip closes before the action runs, so a tip that the action opens is not removed
        // again.
        tips.removeChildren();
        act();
    });
}

void takeOffStall(const Item& item) {
    const int cell = freeBagCell();
    // Cell 0 means that the bag has no room, so the player gets an error and no move is requested.
    if (!cell) return uiNotify("", "", Error::Item_Player_BagisFull);
    Networks::SendMessage(Message(Network::MsgItemMovePosition).int64(item.iid).int32(cell));
}

// Maps a tip's mode to its button. Actions that talk to the server pass the item's iid, while
// events and screens pass its idx.
const std::map<int, ItemOffer> offers = {
    {TipsType::TAG_Tips_XJQX, {"下架", takeOffStall}},
    {TipsType::TAG_Tips_XX, {"卸下", [](const Item& item) { requestItemUse(item.iid, 1); }}},
    {TipsType::TAG_Tips_TBXX, {"卸下", [](const Item& item) { requestItemUse(item.iid, 1); }}},
    {CommonFunc::OffersDonation, {"捐献", raises("GuildWavehousePutIn")}},
    {CommonFunc::OffersExchange, {"兑换", raises("GuildWavehouseExchange")}},
    {CommonFunc::OffersDestruction,
     {"摧毁", [](const Item& item) { openScreen("guilddestroyconfirm", item.idx); }}},
    {TipsType::TAG_Tips_WPXX, {"取出", raises("ItemDown")}},
    {TipsType::TAG_Tips_QCQX3, {"取出", raises("ItemTakeFromRecovery")}},
    {TipsType::TAG_Tips_STONE_RESET, {"取出", raises("GemStoneTakeout")}},
    {TipsType::TAG_Tips_HC_STONE_RESET, {"取出", raises("GemStoneHCTakeout")}},
    {TipsType::TAG_Tips_ZBSJ_RESET, {"取出", raises("ResetZBSJ")}},
    {TipsType::TAG_Tips_ZBZH_RESET, {"取出", raises("ZhuHunEquipTakeout")}},
};

} // namespace

std::function<void(const Item&)> raises(const char* change) {
    return [change](const Item& item) { g_dispatcherEvent("ui_change", change, "", {item.idx, 0, 0, 0, 0}); };
}

void showTip(const ItemPtr& item, const ItemOffer& offer, const ItemOffer& second) {
    // The action keeps the ItemPtr, because it runs on a later tap and needs the item then.
    open(gdItems[item->sid], *item, offer.word, [item, act = offer.act] { act(*item); });
    Node& tips = Host::current().tips;
    Node* first = tips.seek("Button_Offer");
    // There is no first button if the item has no row or the first caption is empty, and then the
    // second offer is dropped too.
    if (!first || !second.act) return;
    auto& other = static_cast<Button&>(first->parent()->addChild(first->clone()));
    other.setName("Button_SecondOffer");
    other.setTitle(second.word);
    other.onTap([&tips, item, act = second.act] {
        tips.removeChildren();
        act(*item);
    });
    for (Node* button : {first, static_cast<Node*>(&other)}) {
        button->setSize({150, button->size().h});
        // The clone starts at the same place, so the two move apart. Centres 164 apart and widths
        // of 150 leave a gap of 14, and both fit in the box of 356.
        button->setX(button->position().x + (button == first ? -82 : 82));
    }
}

void CommonFunc::showItemTipsBySidSoul(std::int64_t sid, int, bool, const CarriedLevels& levels) {
    Host::current().called(format("showItemTipsBySidSoul %d %d %d %d %d", sid, levels.soul, levels.spirit,
                                  levels.luck, levels.spiritSource));
    // A temporary Item is enough, as open reads it at once and no action refers to it later.
    Item item{};
    item.sid = sid;
    item.data.set(ItemProp::Item_SoulLevel, levels.soul);
    item.data.set(ItemProp::Item_SpiritLevel, levels.spirit);
    item.data.set(ItemProp::Item_Lucky, levels.luck);
    open(gdItems[sid], item, "", {});
}

void CommonFunc::showItemTipsByIndexSoul(int idx, int, bool, std::int64_t soul) {
    // Works on a copy, so the soul level shown in the tip does not change the carried item.
    Item item = *gdAllUserItem[idx];
    item.data.set(ItemProp::Item_SoulLevel, soul);
    open(gdItems[item.sid], item, "", {});
}

void CommonFunc::showItemTips(std::int64_t sid, bool bound, int mode) {
    Host::current().called("showItemTips " + std::to_string(sid) + (bound ? " bound" : "") +
                           (mode ? " " + std::to_string(mode) : ""));
    Item item{};
    item.sid = sid;
    item.data.set(ItemProp::Item_Bind, bound);
    Value row = gdItems[sid];
    if (mode > ownTreasures) {
        // The name is set on a copy, so the row in gdItems keeps its own.
        row = row.copy();
        // Mode 1011 gives index 0, 光翼, and 1017 gives index 6, 麒麟臂.
        row.set("name", treasures[(mode - ownTreasures - 1) % 10]);
    }
    if (mode == TipsType::TAG_Tips_GM)
        return open(row, item, "购买", [] { msgChange("openNumberKeyBoard"); });
    if (mode == TipsType::TAG_Tips_HG)
        return open(row, item, "回购", [] { msgChange("BuyBackNpcShopItem"); });
    open(row, item, "", {});
}

void CommonFunc::showItemTipsByIndex(int idx, int mode, bool own) {
    // A mode without an entry leads to an empty caption, and so to a tip without a button.
    const auto offer = offers.find(own ? mode : TipsType::TAG_Tips);
    showTip(gdAllUserItem[idx], offer == offers.end() ? ItemOffer{"", {}} : offer->second);
}
