/*
 * Builds the small menu that opens on another player: the name on top and a button for each action
 * below it. The buttons and the backdrop both end by removing the holder, so the menu closes with
 * whatever it was opened in.
 */
#include "core/social_func.h"
#include "core/system_func.h"
#include "engine/palette.h"

void SystemFunc::createPlayerOperationPanel(Node& holder, Point at, const std::string& name,
                                            std::int64_t pid) {
    constexpr float width = 180, step = 52;
    const std::pair<const char*, Callback> actions[] = {{"查看装备", [=] { CommonFunc::checkequip(pid, 2); }},
                                                        {"私聊", [=] { CommonFunc::privatechat(pid, name); }},
                                                        {"邀请组队", [=] { CommonFunc::inviteteam(pid); }}};
    // A tap on this large panel beside the menu closes it without an action.
    holder.add<Panel>(Size{20000, 20000}).onTap([&holder] { holder.remove(); });
    auto& menu = holder.add<Panel>(Size{width, step * (std::size(actions) + 1)});
    menu.setName("player_operations");
    menu.setFill(palette::Ink);
    menu.setPosition(holder.fromWorld(at));
    // Rows are placed from the top down by their centres. Three actions give a height of 208, so
    // the name sits at 182 and the buttons at 130, 78 and 26.
    float y = menu.size().h - step / 2;
    menu.add<Label>(name).setPosition({width / 2, y});
    for (const auto& [word, act] : actions) {
        auto& button = menu.add<Button>("", word);
        button.setSize({width - 20, step - 8});
        button.setPosition({width / 2, y -= step});
        // The action is captured by value because the array ends with this function, long before a
        // tap.
        button.onTap([&holder, act] {
            holder.remove();
            act();
        });
    }
}
