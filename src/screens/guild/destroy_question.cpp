// Asks before equipment in the guild's warehouse is destroyed. The warehouse listens for a yes and
// sends the request.
#include "core/guild_warehouse.h"
#include "logic/items/useritem_fun.h"
#include "logic/text/colour.h"
#include "screens/guild/warehouse.h"

namespace {

// A screen that opens it passes a tier. The router passes the index of an item.
class DestroyQuestion final : public Screen {
public:
    explicit DestroyQuestion(const OpenArgs& open)
        : Screen(open), isTier(!open.value(1).isNothing()),
          value(static_cast<int>((isTier ? open.value(1) : open.eventValue(2)).num())), named(heldItem()) {
        if (value < 1 || (isTier ? value > std::ssize(destroyTiers) : named <= 0)) {
            close();
            return;
        }
        const std::string name = isTier ? destroyTiers[value - 1].text + std::string("的装备")
                                        : g_get_user_item_name(value).text();
        find<RichText>("Text_Question")
            .setRuns({{"是否确认摧毁装备【", {}}, {name, g_get_color("r")}, {"】", {}}});
        find<Button>("Button_QD").onTap([this] { confirm(); });
        for (const char* button : {"Button_QX", "Button_Close"}) closeOnTap(button);
    }

private:
    std::int64_t heldItem() const { return isTier ? 0 : CommonFunc::getItemIidByIdx(value); }

    void confirm() {
        // Another item may have taken the slot in the meantime.
        if (heldItem() == named)
            g_dispatcherEvent("ui_change", "GuildWavehouseDestory", "", {value, isTier ? 1 : 0});
        close();
    }

    const bool isTier;
    const int value;
    const std::int64_t named;
};

const ScreenOf<DestroyQuestion> registered{"guilddestroyconfirm"};

} // namespace
