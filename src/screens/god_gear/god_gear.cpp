// The worn god gear and runes, and the hub of the rune pages.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/items.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/rune.h"
#include "logic/items/wear.h"
#include "logic/role/hero_data.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/pictures.h"
#include "screens/parts/rune_wheel.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"
#include "screens/parts/wheel.h"
#include "screens/tabs/tab_screen.h"

#include <algorithm>

namespace {

// The hub: a column of tab buttons, each of which swaps in one page. The button, the two captions
// inside it and the page are all found by name.
class GoldMainPanel final : public TabScreen {
public:
    explicit GoldMainPanel(const OpenArgs& open) : TabScreen(open) {
        for (int tab = 0; tab < std::ssize(kinds); ++tab) addTab(tab, buttonOf(tab));
        // `current` is still -1 here, so the call passes the repeat check in tapped and opens the
        // first page.
        tapped(0);
    }

private:
    // Each word is part of a button's name and of a page's name: "Equip" stands for "Button_Equip"
    // and "GoldEquipPanel". Renaming one means renaming the layout's button and the registered
    // screen too.
    static constexpr const char* kinds[] = {"Equip", "Activate", "Exchange", "Recycle"};

    Button& buttonOf(int tab) { return find<Button>(std::string("Button_") + kinds[tab], &list); }

    void tapped(int tab) override {
        // exchange stores the new tab and returns the old one, so a tap on the open tab does
        // nothing.
        if (std::exchange(current, tab) == tab) return;
        light(tab);
        for (int each = 0; each < std::ssize(kinds); ++each) {
            find<Widget>("Image_Word", &buttonOf(each)).setVisible(each != tab);
            find<Widget>("Image_WordSel", &buttonOf(each)).setVisible(each == tab);
        }
        showPage(std::string("Gold") + kinds[tab] + "Panel");
    }

    ListView& list = find<ListView>("ListView_Btn");
    int current = -1;
};

// The ten gear slots around the rune wheel, of the player or of the viewed player.
class GodGearView : public Screen {
public:
    void onEvent(const Event& event) override {
        // Value 1 of the notice tells what moved: gear redraws the slots, a rune redraws the
        // wheel, and other operations are ignored.
        if (!event.is("msg_change", "MsgItemUpdPositionNotify")) return;
        if (event.value(1).num() == Opcode::Op_EquipPutOnOff) showSlots();
        if (event.value(1).num() == Opcode::Op_UseRune) showWheel();
    }

protected:
    GodGearView(const OpenArgs& open, bool own) : Screen(open), isOwn(own) {
        // The rune is looked up at the moment of the tap, so the handler stays right after runes
        // are changed.
        onSliceTap(wheel, [this](int socket) { tell(Rune::worn(socket, items).item); });
        showSlots();
        showWheel();
    }

private:
    void tell(const ItemPtr& item) const {
        if (item) CommonFunc::showItemTipsByIndex(item->idx, TipsType::TAG_Tips_XX, isOwn);
    }

    void showSlots() {
        constexpr const char* names[godGearSlots] = {"Weapon",  "Helmet", "Cloth", "Neckless", "Bangle",
                                                     "Bangle2", "Ring",   "Ring2", "Belt",     "Shoes"};
        bool wearsAny = false;
        for (int slot = 1; slot <= godGearSlots; ++slot) {
            const ItemPtr piece = items.at(godGearPosition(slot));
            showSlot(find<Widget>(std::string("Image_") + names[slot - 1]), piece);
            wearsAny = wearsAny || piece;
        }
        // The player's own slots are hidden as a whole while nothing is worn. A viewed player's
        // slots stay visible even when empty.
        find<Widget>("Panel_Slots").setVisible(wearsAny || !isOwn);
    }

    void showSlot(Widget& slot, const ItemPtr& piece) {
        constexpr int iconTag = 1;
        // The icon is found again by its tag and removed first; otherwise each redraw would lay
        // another icon over the last.
        if (Node* before = slot.childByTag(iconTag)) before->remove();
        find<Widget>("Image_Word", &slot).setVisible(!piece);
        slot.setTouchable(bool(piece));
        if (!piece) return;
        // The player's own pieces get the core's item icon. A viewed player's piece gets a plain
        // picture from the item table, which is then stretched to the slot.
        NodePtr icon = isOwn ? CommonFunc::getItemIcon(piece->sid)
                             : std::make_unique<Image>(iconOf(gdItems[piece->sid]));
        if (icon && !isOwn) icon->setSize(slot.size());
        if (icon) placeIcon(slot, std::move(icon)).setTag(iconTag);
        // Keeps the instance id and looks the piece up when touched. If it is gone by then, tell
        // does nothing.
        const auto showTip = [this, iid = piece->iid] { tell(items.byIid(iid)); };
        if (!isOwn) return slot.onTap(showTip);
        // On the player's own gear the tip is requested in each touch phase except Ended, so it
        // doesn't wait for the finger to lift.
        slot.onTouch([showTip](const Touch& touch) {
            if (touch.phase != TouchPhase::Ended) showTip();
        });
    }

    void showWheel() {
        WheelRunes runes{};
        bool isOneSet = true;
        for (int socket = 1; socket <= runeSockets; ++socket) {
            const Rune rune = Rune::worn(socket, items);
            runes[socket - 1] = rune.item->sid;
            // Each rune is compared with the one in socket 1. One empty socket is enough to make
            // the result false, and it can't become true again.
            isOneSet = isOneSet && rune.item && rune.set() == Rune::worn(1, items).set();
        }
        showRuneSlices(wheel, runes);
        // The old glow goes before a new one is considered, so glows don't pile up, and breaking
        // the set removes it.
        if (glow) glow->remove();
        Node* effect = isOwn && isOneSet ? addEffect(wheel, Effect::runeSetGlow) : nullptr;
        if (!effect) return;
        effect->setX(effect->position().x + 2);
        glow = *effect;
    }

    // Must stay declared above `items`, whose initialiser reads it; members are initialised in the
    // order of declaration.
    const bool isOwn;
    const ItemSet& items = isOwn ? gdUserItem : gdOtherUserItem;
    Widget& wheel = find<Widget>("Image_44");
    NodeRef<> glow;
};

class GoldEquipPanel final : public GodGearView {
public:
    explicit GoldEquipPanel(const OpenArgs& open) : GodGearView(open, true) {
        showBagGrid(find<Widget>("Panel_Grid"),
                    {5, 5, 50, SortBagType::Self_Bag, BagType::Bag_Type_GoldEquip});
        onItemUse([](std::int64_t iid) {
            // Ids that aren't among the player's own items are ignored.
            if (gdUserItem.byIid(iid)) wearOrTakeOff(iid);
        });
        offerHelp(find<Button>("Button_Tips"), *this, 46);
        find<Button>("Button_Sort").onTap([] { BagOperator::sortBag(SortBagType::Self_Bag); });
        find<Button>("Button_RuneAdd").onTap(openOver(*this, "GoldRuneSuitAddPanel"));
        find<Button>("Button_SkillAdd").onTap(openOver(*this, "GoldSkillAddPanel"));
        followNumber(find<Label>("Label_JingHua"),
                     [] { return HeroData::getProp(EntityProp::attr_fuwen_value); });
    }
};

// Shown in the right pane of the rankings.
class GoldLeftEquipPanel final : public GodGearView {
public:
    // Passing false makes the base class read gdOtherUserItem and leave out the set glow.
    explicit GoldLeftEquipPanel(const OpenArgs& open) : GodGearView(open, false) {
        find<Label>("Label_Name").setText(GameData::getRoleName(false));
        find<Button>("Button_zhan").onTap([] {
            g_dispatcherEvent("ui_msg", "openrankzhanzhuangpanel", "", {0, 0, 0, 0, 0});
        });
    }
};

// The hub builds these names from its tab words, so the strings have to match exactly.
const ScreenOf<GoldMainPanel> hub{"GoldMainPanel"};
const ScreenOf<GoldEquipPanel> ownGear{"GoldEquipPanel"};
const ScreenOf<GoldLeftEquipPanel> viewedGear{"GoldLeftEquipPanel"};

} // namespace
