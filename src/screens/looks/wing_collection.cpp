/*
 * Shows a grid of wing looks next to a figure that tries them on, with a button to put the chosen
 * look on or take it off. The grid and the figure are separate screens that share no object: a
 * tapped cell sends "WingChangeMsg", and the figure's screen takes the look from that event. The
 * same value given on opening, 1 for the player, is handed on to the grid, which stays empty for
 * the companion hero. What is chosen and what is worn are kept apart, and the button's caption
 * follows from comparing the two.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/log.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "logic/companions/user_hero.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/tables/layout_fun.h"
#include "screens/figures/figure.h"
#include "screens/parts/pictures.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using namespace HeroModelType;
using HeroData::getProp;

constexpr int ofPlayer = 1, lookBase = 300; // "WingChangeMsg" carries the look plus lookBase

// Without a wing item in the dress slot the result is 0, even if the model property still holds a
// look.
int wornWings() { return CommonFunc::getDressId(Type_Wing) ? getProp(attr_wing_model) : 0; }
// Picks the look to start with: a worn look 4 gives 4, nothing worn gives 1 if the player has
// wings of at least level 1, and otherwise 0, which matches no cell.
int firstChoice(int worn) { return worn <= 0 && getProp(attr_wing_level) > 0 ? 1 : worn; }

class WingPagePanel final : public Screen {
public:
    explicit WingPagePanel(const OpenArgs& open) : Screen(open) {
        if (open.value(1).num() != ofPlayer) return;
        auto& grid = find<ScrollView>("ScrollView");
        grid.setInnerSize({443, 900});
        for (int place = 1; place <= g_WingsMaxOpenLv; ++place) addLook(grid, place);
    }

private:
    void addLook(Node& grid, int place) {
        auto made = loadWidget("WingItem");
        if (!made) return;
        Widget& cell = *made;
        grid.addChild(std::move(made));
        // The table is read in two ways: by place in the grid to find the look's id, then by that
        // id for its name and icon.
        const int look = gdWingsModel[place]["id"].num();
        const bool isOwned = place <= getProp(attr_wing_level);
        cell.setName(format("look%d", look));
        // Three cells to a row, filled from the top: place 5 is the second cell of the second row,
        // at x 74 + 147 = 221 and y 810 - 180 = 630.
        cell.setPosition({74.f + (place - 1) % 3 * 147, 810.f - (place - 1) / 3 * 180});
        find<Image>("Image_state", &cell).setPicture(isOwned ? "wing_bt_sel.png" : "wing_bt_nor.png");
        find<Label>("Label_Type", &cell)
            .setText(getLayoutString("common", isOwned ? "JiHuo_state0" : "JiHuo_state1"));
        auto& name = find<Label>("Label_name", &cell);
        name.setText(gdWingsModel[look]["name"].text());
        name.setColour(isOwned ? Colour{226, 210, 176} : Colour{128, 128, 128});
        find<Image>("Image_icon", &cell).setPicture(loosePicture(gdWingsModel[look]["icon"].text()));
        const auto tell = [look] { g_dispatcherEvent("ui_msg", "WingChangeMsg", "", {lookBase + look}); };
        // A look whose place lies above the wing level is drawn grey and is not offered for
        // selection, so a tap on it announces nothing.
        if (isOwned) selection.offer(cell, tell);
        if (place != firstChoice(wornWings())) return;
        selection.select(cell);
        // Announces the preselected look in the same way as a tap on its cell.
        tell();
    }

    RowSelection selection{"model_select"};
};

// The wing looks of the player, or of the companion hero.
class WingTJPanel final : public Screen {
public:
    explicit WingTJPanel(const OpenArgs& open) : Screen(open), isPlayers(open.value(1).num() == ofPlayer) {
        figure.setName("figure");
        figure.setPosition({280, 290});
        wear.onTap([this] { request(); });
        addScene(*this, "WingPagePanel", {open.value(1)});
        if (isPlayers) find<Label>("Label_15").setText(GameData::getRoleName(true));
        if (isPlayers)
            drawPlayer();
        else
            drawCompanion();
        refreshButton();
    }

    void onEvent(const Event& event) override {
        if (!event.is("ui_msg", "WingChangeMsg") && !event.is("ui_msg", "WingChangeHeroMsg")) return;
        // Undoes the offset added by the grid: 303 stands for look 3.
        chosen = event.value(1).num() - lookBase;
        figure.wear(Type_Wing, gdWingsModel[chosen]["model"].text());
        refreshButton();
        // Must follow refreshButton(), which hides wings that are not the worn ones. Here they are
        // being tried on and have to be seen.
        if (Node* wings = figure.childByTag(Type_Wing)) wings->setVisible(true);
    }

    void onAnswer(int function, int) override {
        const bool dressed = function == FuncProp::PutOnModel;
        if (dressed && !isPlayers) return;
        // Draws what the player now wears, which also replaces a look that was only being tried
        // on.
        if (dressed) drawPlayer();
        if (dressed || function == FuncProp::player_select_wings || function == FuncProp::hero_select_wings)
            refreshButton();
    }

private:
    void drawPlayer() {
        for (const int layer : {Type_Cloth, Type_Wing}) figure.wear(layer, modelOfPlayer(layer));
    }

    void drawCompanion() {
        const UserHeroPtr hero = g_user_hero_get_by_num(1);
        if (!hero) return Log::error("the wing collection has no companion hero to show");
        const std::int64_t cloth = hero->exdata[attr_player_cloth];
        // A companion without a cloth item is drawn with the default cloth for its gender.
        figure.wear(Type_Cloth,
                    cloth > 0 ? gdItems[cloth]["anim"].text() : modelOfHero(Type_Cloth, -1, hero->gender));
        figure.wear(Type_Wing, gdWingsModel[worn()]["model"].text());
    }

    int worn() const { return isPlayers ? wornWings() : g_user_hero_get_by_num(1)->exdata[attr_wing_model]; }

    void refreshButton() {
        Node* wings = figure.childByTag(Type_Wing);
        // After an answer the wings stay visible only if the chosen look is the worn one, so
        // taking them off leaves the figure bare.
        if (wings) wings->setVisible(chosen == worn());
        wear.setTitle(wings && chosen == worn() ? "卸 下" : "佩 戴");
    }

    void request() {
        if (!isPlayers) return g_send_func_msg(FuncProp::hero_select_wings, chosen);
        if (!isClaimed(getProp(attr_wing_model_lib), chosen + 1))
            return vlnotification::addNote({{"光翼功能未激活"}}, 1);
        // The first argument is true if the chosen look is already worn, so the same button takes
        // it off. Look 0 means that nothing is chosen, and nothing is sent.
        if (chosen > 0) g_send_func_msg(FuncProp::PutOnModel, getProp(attr_wing_model) == chosen, 1, chosen);
        refreshButton();
    }

    // Must stay declared before chosen, whose initial value calls worn(), and worn() reads this
    // member.
    const bool isPlayers;
    int chosen = firstChoice(worn());
    Button& wear = find<Button>("Button_pdgy");
    Figure& figure = add<Figure>();
};

const ScreenOf<WingPagePanel> page{"WingPagePanel"};
const ScreenOf<WingTJPanel> collection{"WingTJPanel"};

} // namespace
