/*
 * Draws the shortcut slots on the main screen and uses the skill or item of a tapped one. A change
 * does not rebuild the bar directly: reloadShortcutBar, which the slot notice also calls, sets
 * isStale, and the bar checks that flag in each frame. Several changes in one frame therefore cost
 * one rebuild, and a tap that changes the slots does not delete its own cell while it runs.
 */
#include "host/desk/shortcut_bar.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/layout_func.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "engine/palette.h"
#include "host/desk/main_control.h"
#include "host/desk/menu_frame.h"
#include "host/desk/way.h"
#include "host/host.h"
#include "logic/enums.h"
#include "logic/runtime/event_observer.h"
#include "logic/runtime/network.h"
#include "logic/skills/shortcut_slot.h"
#include "logic/skills/skill_records.h"
#include "screens/parts/item_cell.h"
#include "value/run.h"
#include "value/text.h"

namespace {

constexpr Size cellSize{52, 52};

// Slots count from 1, so the first is centred at x = 358. The step of 56 leaves a gap of 4 between
// cells 52 wide.
Point placeOf(int slot) { return {302 + 56 * static_cast<float>(slot), 40}; }

Run<bool> isStale;

// A skill just shows a note with its name. Anything else is taken as an item: the slot holds the
// item's id, while the request needs the iid of one that the player has. An iid of 0 leads to the
// error notice.
void use(ShortcutSlot slot) {
    if (slot.kind() == ShortcutSlot::Skill)
        return vlnotification::addNote({{"施放" + gdSkills[slot.id()]["name"].text(), {}}},
                                       noteType::CENTER_TIP_NORMAL);
    const std::int64_t iid = Items::getItemIID(slot.id());
    if (iid)
        requestItemUse(iid);
    else
        uiNotify("", "", Error::NotEnoughItem);
}

// Returns null for a slot that holds neither an item nor a skill, and reload relies on this to
// recognise it.
NodePtr iconOf(ShortcutSlot slot) {
    if (slot.kind() == ShortcutSlot::Item) return LayoutFunc::getItemIcon(slot.id());
    if (slot.kind() != ShortcutSlot::Skill) return nullptr;
    auto icon = std::make_unique<Image>(skillIcon(slot.id()));
    icon->setSize(cellSize);
    return icon;
}

class ShortcutBar final : public Node, EventObserver {
public:
    ShortcutBar() {
        reload();
        every(0, [this] {
            if (*isStale) reload();
        });
    }

private:
    void observe(std::uint32_t) override {}
    void observe(const Event& event) override {
        if (event.is("ui_notify", ShortcutSlot::notice)) reloadShortcutBar();
    }

    // The flag is cleared before the rebuild, so a change announced meanwhile sets it again and
    // gets its own pass in a later frame.
    void reload() {
        *isStale = false;
        removeChildren();
        for (int number = 1; number <= ShortcutSlot::count; ++number) {
            auto& cell = add<Panel>(cellSize);
            cell.setName(format("shortcut%d", number));
            cell.setFill(palette::Ink);
            cell.setPosition(placeOf(number));
            NodePtr icon = iconOf({number});
            // The empty slot keeps its dark plate but gets no tap handler, so use is not called
            // for it.
            if (!icon) continue;
            placeIcon(cell, std::move(icon));
            // Keeps the number and makes the slot again at the tap.
            cell.onTap([number] { use({number}); });
        }
    }
};

const MainControl bar([](Host& host) {
    host.interface.add<ShortcutBar>();
    auto& settings = host.interface.add<Button>("", "快捷");
    settings.setName("shortcut_settings");
    settings.setTitleSize(18);
    settings.setSize(cellSize);
    // One place after the last slot, so the button moves along if the count changes.
    settings.setPosition(placeOf(ShortcutSlot::count + 1));
    settings.onTap([&host] { showInMenuFrame(host, loadScene("SettingFastPanel")); });
});

const Way toSettings{"SettingFastPanel", {way::tap("shortcut_settings")}};

} // namespace

void reloadShortcutBar() { *isStale = true; }
