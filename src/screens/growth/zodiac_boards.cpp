#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/bag_items.h"
#include "logic/items/zodiac.h"
#include "logic/role/attribute_summary.h"
#include "logic/runtime/requests.h"
#include "logic/state/shared_state.h"
#include "logic/tables/static_data.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <array>

namespace {

// Twelve medal slots with their attributes and the skill of the set, of the player or of the viewed player.
class ZodiacBoard : public Screen {
protected:
    ZodiacBoard(const OpenArgs& open, ZodiacSet shown) : Screen(open), set(shown) {
        skill.onTap([this] { addPopup(*this, "ShiErshengxiaoTips", {set.isOwn}); });
    }

    void showBoard() {
        constexpr int skillPictures[zodiacTiers + 1] = {4, 4, 5, 6, 8};
        for (int slot = 1; slot <= zodiacSlots; ++slot) showSlot(slot);
        const std::vector<AttributeLine> lines = attributeSummary(set.attributes(), set.job());
        auto& area = find<Widget>("Label_111");
        showSummary(area, lines);
        area.setVisible(!lines.empty());
        find<Widget>("Image_noProp").setVisible(lines.empty());
        skill.setPicture(format("img_shengxiaoskill%d.png", skillPictures[set.tier()]));
        skill.setGrey(set.tier() == 0);
        if (shine) shine->setVisible(set.tier() > 0);
    }

    Widget& board(int slot) { return find<Widget>(format("Image%d", slot)); }

    const ZodiacSet set;

private:
    void onClosed() override { sharedState->g_dOpenHeChengPanelTag = 0; }

    void showSlot(int slot) {
        Widget& place = board(slot);
        NodeRef<>& icon = icons[static_cast<std::size_t>(slot - 1)];
        if (icon) icon->remove();
        const ItemPtr medal = set.medal(slot);
        if (NodePtr made = CommonFunc::getItemIcon(medal->sid)) icon = placeIcon(place, std::move(made));
        const ItemPtr offered = set.isOwn && !medal ? medalToWear(slot) : ItemPtr();
        find<Widget>("Image_addsign", &place).setVisible(bool(offered));
        find<Widget>("Image_word", &place).setVisible(!medal && !offered);
        place.onTap([this, slot, offered] {
            if (const ItemPtr worn = set.medal(slot))
                CommonFunc::showItemTipsByIndex(
                    worn->idx, set.isOwn ? TipsType::TAG_Tips_STONE_RESET : TipsType::TAG_Tips, set.isOwn);
            else if (offered)
                sendOnce(itemUse(offered->iid, zodiacPosition(slot)));
        });
    }

    Image& skill = find<Image>("Image_33");
    Node* const shine = addEffect(skill, Effect::zodiacSkill);
    std::array<NodeRef<>, zodiacSlots> icons;
};

// The player's own medals, and the page that composes them.
class ShiErShengxPanel final : public ZodiacBoard {
public:
    explicit ShiErShengxPanel(const OpenArgs& open) : ZodiacBoard(open, {.isOwn = true}) {
        constexpr int helpRow = 123, keeper = 11135;
        addEffect(find<Widget>("Image_134"), Effect::groundShine);
        for (int slot = 1; slot <= zodiacSlots; ++slot)
            if (Node* glow = addEffect(find<Widget>("Image_addsign", &board(slot)), Effect::showcaseShine))
                glow->setScale(0.4f);
        find<Button>("Button_suit").onTap([this] { addPopup(*this, "ShiErShengxAttributePanel"); });
        offerHelp(find<Button>("Button_help"), *this, helpRow);
        find<Button>("Button_143").onTap([] { SceneFunc::teleportToNpc(keeper); });
        wearTab.onTap([this] { showPage(false); });
        composeTab.onTap([this] { showPage(true); });
        showPage(false);
        refresh();
        follow(
            *this, [] { return itemsAndPlaces(zodiacMedal); }, [this] { refresh(); });
    }

    void onEvent(const Event& event) override {
        const bool putsIn = event.is("ui_change", "GemStonePutIn");
        if (!putsIn && !event.is("ui_change", "GemStoneTakeout")) return;
        const ItemPtr medal = gdAllUserItem[static_cast<int>(event.value(1).num())];
        if (!medal) return;
        sendOnce(itemUse(medal->iid, putsIn ? zodiacPosition(gdItems[medal->sid]["type"].num()) : 0));
        redrawGrids();
    }

private:
    void refresh() {
        showBoard();
        find<DigitLabel>("AtlasLabel_136").setNumber(summaryCombatPower(set.attributes(), set.job()));
    }

    void showPage(bool composes) {
        if (composition) composition->close();
        for (Button* tab : {&wearTab, &composeTab}) {
            const bool isChosen = (tab == &composeTab) == composes;
            tab->setFocused(isChosen);
            tab->setTouchable(!isChosen);
        }
        find<Widget>("Panel_1").setVisible(!composes);
        auto& place = find<Widget>("Panel_Grid");
        place.setX(composes ? 742 : 862);
        showBagGrid(place, {composes ? 6 : 3, 5, ItemProp::Player_Bag_End, SortBagType::Self_Bag,
                            composes ? BagType::Bag_Type_Zodiac_HC_Bag : BagType::Bag_Type_Zodiac_Bag});
        composition = composes ? addScene(*this, "ShiErshengxHecPanel") : nullptr;
    }

    Button &wearTab = find<Button>("Button_1"), &composeTab = find<Button>("Button_100");
    NodeRef<Screen> composition;
};

// Shows the viewed player's medals without letting anything be changed.
class ShiErshengxiaoTipsPanel final : public ZodiacBoard {
public:
    explicit ShiErshengxiaoTipsPanel(const OpenArgs& open) : ZodiacBoard(open, {.isOwn = false}) {
        closeOnTouchOutside();
        for (Widget* closing : {&layout(), &find<Widget>("Button_Close")}) closeOnTap(*closing);
        showBoard();
    }

    // The player's data may arrive after the view was opened.
    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "MsgItemOperationNotify") || event.is("ui_msg", "SyncOtherPlayer"))
            showBoard();
    }
};

const ScreenOf<ShiErShengxPanel> own{"ShiErShengxPanel"};
const ScreenOf<ShiErshengxiaoTipsPanel> viewed{"ShiErshengxiaoTipsPanel"};

} // namespace
