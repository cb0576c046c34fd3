/*
 * Builds the page of the official seal on top of TreasurePage, which reads the constant profile
 * for texts, pictures and rules and does the drawing and upgrading. The class adds three travel
 * buttons and a purchase button, and replaces the way a rank and the cells of the rank list are
 * shown. A redraw always starts in the base class, because the additions here depend on the level
 * it stores.
 */
#include "core/system_func.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "screens/parts/quick_buy.h"
#include "screens/treasures/treasure_page.h"
#include "value/text.h"

namespace {

// With no celebrated functions, the base class never calls celebrate for this page, and without
// effects no star flashes. The sound from lightStars remains.
const TreasureProfile officialSeal{
    .screen = "GuanZhiPanel",
    .ending = "",
    .treasure = Treasures::officialSeal,
    .essence = "功勋",
    .shortageToast = 18044,
    .help = 59,
    .showLook = [](Widget& showcase,
                   std::int64_t rank) { showRankPicture(showcase, "guanzhi", "guanyin", rank); },
    .colon = " : ",
    .valueAtTop = "--",
    .stars = {"label_xingxing.png", "label_xingxing_00.png"},
    .starlessLevel = 0,
    .celebrated = {},
    .hasEffects = false,
    .activatesHere = true};

class GuanZhiPanel final : public TreasurePage {
public:
    explicit GuanZhiPanel(const OpenArgs& open) : TreasurePage(open, officialSeal) {
        own("Button_trans1").onTap(goToNpc(26));
        own("Button_trans2").onTap(goToNpc(51));
        own("Button_trans3").onTap([this] { openCityWar(); });
        // The purchase window reads the kind as its first value and the item list as its second.
        own("Button_buy")
            .onTap(
                openOver(*this, "BaoWuoBuyPanel", {profile.treasure.kind, itemList({50115, 50116, 50117})}));
    }

private:
    void redraw() override {
        // This must come first: it updates level and sets the visibility of some of the same
        // widgets, which the lines below then override. The help button thus shows even at level
        // 0.
        TreasurePage::redraw();
        find<Label>("Label_name", &own("Image_name_bg")).setText(row()["name"].text());
        own("Button_help").setVisible(true);
        for (const char* name : {"Image_name_bg", "Label_shengji_m", "Button_trans1", "Button_trans2",
                                 "Button_trans3", "Button_buy"})
            own(name).setVisible(level > 0);
    }

    void showRank(std::int64_t rank) override {
        // The rank is a picture here instead of the base class's digits, so rank 3 takes
        // word_wing_stage3.png.
        own<Image>("Image_rank").setPicture(format("word_wing_stage%d.png", rank));
        profile.showLook(own("Image_baowu"), rank);
    }

    // A tap on a cell opens nothing, because the tip for ranks doesn't cover the official seal.
    void fillRankCell(Widget& cell, const Value& last, int) override {
        find<Widget>("Panel_numeral", &cell).setVisible(false);
        find<Label>("Label_info", &cell)
            .setText(format(SystemFunc::getString("openactivity.cell.label.dengjidesc3"),
                            numeralText(last["rank"].num()), numeralText(last["star"].num())));
    }

    void openCityWar() {
        constexpr int opensAt = 51;
        // Level 51 itself is enough; 50 only brings the notice.
        if (HeroData::getLevel() < opensAt) return uiNotify("", "", notOpenYet);
        addPopup(*this, "GuildHegemonyPanel");
    }
};

const ScreenOf<GuanZhiPanel> registered{officialSeal.screen};

} // namespace
