/*
 * Keeps the current tips in a map and mirrors them as a row of buttons on the main screen. Events
 * and the two public functions change just the map. In each frame the bar compares the map's kinds
 * with those it drew last, and rebuilds its buttons if they differ. The map is separate from the
 * bar, so a newly built bar draws the existing tips again.
 */
#include "host/desk/icon_tips.h"

#include "host/desk/main_control.h"
#include "host/host.h"
#include "logic/enums.h"
#include "logic/items/storage_items.h"
#include "logic/main/window_menu.h"
#include "logic/runtime/event_observer.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr Point firstPlace{794, 94};
constexpr Size iconSize{72, 32};

// Captions for the kinds that a TipChange adds. They are read with at(), which throws for an
// absent kind, so a new kind of this sort needs an entry here.
const std::map<int, const char*> storageWords = {{IconTips::T_ExpJade, "经验玉"},
                                                 {IconTips::T_InternalDan, "内功丹"},
                                                 {IconTips::T_HeroExpJade, "战魂玉"}};

struct IconTip {
    std::string word;
    Callback tapped;
};
Run<std::map<int, IconTip>> iconTips{Until::RoleReleased};

class IconTipBar final : public Node, EventObserver {
public:
    IconTipBar() {
        every(0, [this] { follow(); });
    }

private:
    void observe(std::uint32_t) override {}
    void observe(const Event& event) override {
        if (event.is("ui_change", "bagfullchangetrue"))
            addIconTip(IconTips::T_bagfull, "背包满", [] { openScreen("BagMainPanel"); });
        if (event.is("ui_change", "bagfullchangefalse")) removeIconTip(IconTips::T_bagfull);
        const TipChange change = g_icon_tip_panel_onvlevent(event.name, event.source);
        if (change.how == TipChange::Remove) removeIconTip(change.tip);
        if (change.how == TipChange::Add)
            addIconTip(change.tip, storageWords.at(change.tip),
                       [tip = change.tip] { g_icon_tip_panel_showpanel(tip); });
    }

    void follow() {
        std::vector<int> kinds;
        for (const auto& tip : *iconTips) kinds.push_back(tip.first);
        // Both lists come from a sorted map, so equal sets of kinds compare equal. A new callback
        // for a kind already shown needs no rebuild, because the tap looks it up.
        if (kinds == drawn) return;
        removeChildren();
        for (const auto& [kind, tip] : *iconTips) addIcon(kind, tip.word);
        drawn = kinds;
    }

    void addIcon(int kind, const std::string& word) {
        // Counted before the button is added, so the first icon is at x = 794 and the second at
        // 794 - 78 = 716.
        const auto place = static_cast<float>(children().size());
        auto& icon = add<Button>("", word);
        icon.setName(format("icon_tip%d", kind));
        icon.setSize(iconSize);
        icon.setTitleSize(17);
        icon.setFocused(true);
        icon.setPosition(firstPlace - Point{(iconSize.w + 6) * place, 0});
        icon.onTap([kind] {
            // The button can outlast its map entry until the next frame, hence the check. The
            // callback is copied because erasing the entry would otherwise destroy it while it
            // runs.
            if (iconTips->contains(kind)) Callback(iconTips->at(kind).tapped)(); // it may remove its own icon
        });
        // During a rebuild `drawn` still holds the previous kinds, since follow updates it after
        // the loop. Going from {1} to {1, 4} asks for the image of 4 alone.
        if (!std::ranges::count(drawn, kind)) getIconTipItemImage(icon, kind);
    }

    std::vector<int> drawn;
};

const MainControl bar([](Host& host) { host.interface.add<IconTipBar>(); });

} // namespace

void addIconTip(int kind, std::string word, Callback tapped) {
    (*iconTips)[kind] = {std::move(word), std::move(tapped)};
}
void removeIconTip(int kind) { iconTips->erase(kind); }
