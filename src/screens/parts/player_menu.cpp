/*
 * Wires a menu's buttons from its row of data. A tap reads the target at that moment, so the
 * player may be set after construction, as showPlayerMenu() does once the popup is open.
 */
#include "screens/parts/player_menu.h"

#include "core/common_func.h"

PlayerMenu::PlayerMenu(const OpenArgs& open, const Kind& kind) : Screen(open) {
    if (kind.isCover) CommonFunc::addCover(*this);
    closeOnTouchOutside();
    closeOnTap(layout());
    if (auto* button = dynamic_cast<Button*>(seek("Button_Close"))) closeOnTap(*button);
    for (const Action& action : kind.actions)
        find<Widget>(action.button).onTap([this, &action, &kind] {
            if (target.pid == 0) return;
            action.act(target);
            // Closing comes last because the action still uses the target, which belongs to the
            // menu.
            if (!kind.staysOpen) close();
        });
}

void PlayerMenu::setTipsType(std::int64_t pid, std::string name) {
    setSelectPid(pid);
    target.name = std::move(name);
    if (auto* label = dynamic_cast<Label*>(seek("Label_Player"))) label->setText(target.name);
}

PlayerMenu* showPlayerMenu(Node& opener, const std::string& file, std::int64_t pid, std::string name) {
    auto* menu = dynamic_cast<PlayerMenu*>(addPopup(opener, file));
    if (menu) menu->setTipsType(pid, std::move(name));
    return menu;
}
