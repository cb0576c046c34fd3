#include "core/cpp_ui.h"
#include "core/enums.h"
#include "core/tables.h"
#include "host/host.h"
#include "logic/items/fashion_order.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/screen.h"
#include "screens/parts/still_model.h"
#include "screens/tabs/tab_screen.h"

namespace {

const ScreenInfo tabInfo{"MagiChangeTab"};

// The core's tab for special looks: the tapped look on the left, one of two layer screens on the right.
class MagiChangeTab final : public TabScreen {
public:
    MagiChangeTab() : TabScreen({tabInfo}) {
        g_fashion_model_data_clear_and_order();
        addTab(Looks, find<Button>("Button_looks"));
        addTab(Breakthrough, find<Button>("Button_breakthrough"));
        find<Button>("Button_totals").onTap([this] { addPopup(*this, "MagicShowAllAttributeCp"); });
        show(g_fashion_model_id_by_oldtag(HeroData::getProp(EntityProp::attr_special_weapon_1_on),
                                          HeroData::getGender()));
        tapped(Looks);
    }

    void onEvent(const Event& event) override {
        if (event.is("lua_change", "update_hero_model_lua")) show(event.value(1).num());
    }

private:
    enum { Looks = 1, Breakthrough };

    void tapped(int tab) override {
        light(tab);
        showPage(tab == Looks ? "MagiChangeRightSzList" : "MagiChangeRightUp");
    }

    // The breakthrough screen has a close button, which leads back to the looks.
    void onScreenLeft() override {
        after(0, [this] {
            if (!page()) tapped(Looks);
        });
    }

    void show(std::int64_t item) {
        find<Label>("Label_look").setText(gdItems[item]["name"].text());
        showStill(find<Image>("Image_model"), "cloth", gdItems[item]["anim"].text());
    }
};

} // namespace

NodePtr CppUI::createMagiChange() {
    if (!Host::current().makesWidgets) return nullptr;
    return std::make_unique<MagiChangeTab>();
}
