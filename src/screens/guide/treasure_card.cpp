/*
 * Presents a new treasure or weapon on a card, which can either be claimed or merely tells the
 * level that goes with it. The constructor fills in the pictures and then sets up one of these two
 * forms. Claiming records the guide step, starts the claim that fits the index and closes the
 * card. For a treasure, a copy of the icon flies over the stage to a button, and the guide hears
 * of the function when the flight is over.
 */
#include "engine/action.h"
#include "engine/stage.h"
#include "logic/guide/guide.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/motion.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"

namespace {

// A card raises this on opening and closes on hearing it, so an open card gives way to the next
// one.
constexpr char guideStarts[] = "guide:showNewFuncGuideStart";
constexpr Point buttonOfCard[] = {{979, 682}, {979, 682}, {1051, 611}, {979, 682}, {759, 682}};
// One index serves both arrays, and it is checked against the size of cardFunctions alone.
static_assert(std::size(buttonOfCard) == std::size(cardFunctions));

void tellGuide(std::string_view function) {
    raiseWithZeros("msg_change", "NewFunctionDescGetResponse", function);
}

// Offers the player a treasure. Opened with whether it can be claimed, and a list of its index, its level,
// its icon and the picture of its name.
class TreasureCard final : public Screen {
public:
    explicit TreasureCard(const OpenArgs& open) : Screen(open), index(open.value(2)[1].num()) {
        raiseWithZeros("ui_guide", guideStarts);
        raiseWithZeros("ui_change", "better_equip_panel_button_up");
        popIn(layout());
        const Value card = open.value(2);
        find<Image>("Image_Bkg").setPicture(loosePicture("new_func_lingqu_bkg.png"));
        find<Image>("Image_TopIconBkg").setPicture(loosePicture("new_func_lingqu_topicon.png"));
        icon.setPicture(loosePicture(card[3].text()));
        find<Image>("Image_Name").setPicture(card[4].text());
        find<Label>("Label_Desc").setText(getLayoutString("common", "newfunctipstr" + card[1].text()));
        if (open.value(1))
            offer();
        else
            tellLevel(card[2].text());
    }

    void onEvent(const Event& event) override {
        // The card may have been claimed, and opened again before the answer.
        const bool isRecorded = changesProperty(event, EntityProp::attr_guide_step);
        if (isRecorded || event.is("ui_guide", guideStarts)) close();
    }

private:
    // Undoes the button_up that the constructor raised, whichever way the card is closed.
    void onClosed() override {
        raiseWithZeros("ui_change", "better_equip_panel_button_down");
        raiseWithZeros("ui_msg", "Hide_New_Func_Desc_Panel_Sign");
    }

    void offer() {
        find<Button>("Button_Close").setEnabled(false);
        find<Button>("Button_Get").onTap([this] {
            sendOnce(FuncProp::save_guide_step);
            // The five entries take indexes 0 to 4; an index outside them, such as -1 or 5, stands
            // for a weapon.
            if (index >= 0 && index < std::ssize(cardFunctions))
                claimTreasure();
            else
                claimWeapon();
            close();
        });
    }

    // The card can't be claimed yet, so closing it sends the player on to the main quest instead.
    void tellLevel(const std::string& level) {
        find<Button>("Button_Get").setEnabled(false);
        find<Label>("Label_Level").setText(level);
        find<Label>("Label_LevelWord").setText(getLayoutString("common", "text11"));
        find<Button>("Button_Close").onTap([this] {
            goToMainQuest();
            close();
        });
    }

    void claimTreasure() {
        raiseWithZeros("ui_msg", "PressMiniMapOpen");
        showFirstTopPage();
        Node& copy = Stage::current().root().addChild(icon.clone(), 1); // it outlives the card
        copy.setName("flying_treasure");
        // The icon's position is relative to its parent, while the copy hangs on the stage's root.
        copy.setPosition(icon.parent()->toWorld(icon.position()));
        copy.setScale(0);
        // The copy grows to double size in 0.2 seconds, then moves for 0.7 while shrinking for a
        // full second, so it reaches the button still visible and vanishes there. The guide is
        // told after 1.2 seconds. By then the card is closed, which is why the last call captures
        // the function itself and not this.
        copy.run(sequence({ease(Ease::BackOut, scaleTo(0.2, 2)),
                           parallel({moveTo(0.7, buttonOfCard[index]), scaleTo(1, 0)}),
                           call([function = cardFunctions[index]] { tellGuide(function); }), removeSelf()}));
    }

    static void claimWeapon() {
        sendOnce(FuncProp::get_lvl62_gift);
        tellGuide("");
        goToMainQuest();
    }

    const std::int64_t index;
    Image& icon = find<Image>("Image_Icon");
};

const ScreenOf<TreasureCard> registered{"NewFunctionDescPanel"};

} // namespace
