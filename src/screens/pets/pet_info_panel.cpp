// The first page about a pet, and its two pop-ups.
#include "core/common_func.h"
#include "core/login_func.h"
#include "core/pets.h"
#include "core/tables.h"
#include "logic/runtime/requests.h"
#include "screens/parts/close_soon.h"
#include "screens/parts/effect.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/pets/pet_page.h"
#include "value/text.h"

namespace {

constexpr int sealQuestion = 24, previewLevel = 61;

// Draws the selected pet's model, attributes, skills and state, and sends the requests that wake,
// rest or seal it. Renaming and previewing are left to pop-ups, which get only an id and hold no
// pointer to the pet.
class PetInfoPanel final : public PetPage {
public:
    explicit PetInfoPanel(const OpenArgs& open) : PetPage(open) {
        explainOnTap("petInfoExplainText");
        // The state is read at the tap, not taken from the title: a resting pet is activated, any
        // other is sent to sleep.
        fight.onTap([this] {
            sendRequest(
                Message(isResting(pet) ? Network::MsgActivePetStateRequest : Network::MsgSleepPetStateRequest)
                    .int32(pet->iid)
                    .int16(0));
        });
        find<Button>("Button_Release").onTap([this] { seal(pet); });
        find<Button>("Button_ChangeName").onTap([this] { addPopup(*this, "ChangeNamePanel", {pet->iid}); });
        find<Button>("Button_Preview").onTap([this] { addPopup(*this, "PreviewPetPanel", {pet->sid}); });
        for (const auto answer : {Network::MsgActivePetStateResponse, Network::MsgSleepPetStateResponse})
            onMessage(answer, [this](MessageReader& in) {
                // Both answers have the same layout. The first two fields are read only to reach
                // the result behind them.
                in.int32();
                in.int16();
                if (in.int16() == Error::Success) showState();
            });
        if (Node* arrow = addEffect(hint, Effect::arrow)) {
            arrow->setRotation(90);
            arrow->setScale(0.5f, 0.8f);
        }
        // The hint disappears at the end of the list: at offset 80 of 120 it is visible, at 120 it
        // is hidden.
        skills.onScroll([this] { hint.setVisible(skills.offset().y < skills.range().y); });
    }

private:
    // Only another pet sends the list back to the top; a redraw of the same pet leaves the
    // player's scroll position alone.
    void petChanged() override {
        skills.scrollTo({});
        hint.setVisible(true);
        redraw();
    }

    void redraw() override {
        auto& model = find<Panel>("Panel_PetNode");
        // The model is added as a child at every redraw, so without this the old ones would pile
        // up in the panel.
        model.removeChildren();
        CppUI::addPetStaticModel(model, pet->sid, pet->lvl);
        // The table holds a pause, which is turned into a rate: a pause of 500 shows 1000 / 500 =
        // 2. A missing or zero pause shows 0 instead of dividing by it.
        const double pause = gdPetSelf[pet->lvl]["speed"].real();
        find<Label>("Label_Speed").setText(format(petText("petInfoSpeed"), pause > 0 ? 1000 / pause : 0.0));
        const auto attributes = petAttributes(*pet);
        // Relies on the order of petAttributes: the first value counts twice, the second once.
        // Values of 300 and 500 give 1100.
        find<DigitLabel>("AtlasLabel_CombatNum").setNumber(attributes[0].now * 2 + attributes[1].now);
        showAttributes("");
        find<Image>("Image_MaxLevel").setVisible(pet->lvl >= topPetLevel);
        showSkills();
        showState();
    }

    // Lists the skills first, regardless of their slots, and fills the rest with locks.
    void showSkills() {
        // With skills in slots 2 and 5, these go to places 1 and 2, and locks fill the places from
        // 3 on.
        int place = 0;
        for (int slot = 1; slot <= petSkillSlots; ++slot)
            if (pet->skill(slot) > 0) showSkill(++place, slot);
        while (place < petSkillSlots) showSkill(++place, 0);
    }

    // The place picks the widget and the slot picks the pet's skill; slot 0 stands for a lock.
    void showSkill(int place, int slot) {
        auto& button = find<Button>(format("Button_Skill%d", place));
        auto& icon = find<Image>("Image_Icon", &button);
        // Filled places carry their slot and locked ones a negative place, such as -3, so the two
        // can't be confused.
        button.setTag(slot ? slot : -place);
        find<Image>("Image_Lock", &button).setVisible(!slot);
        icon.setVisible(slot);
        // The button may have shown a skill before this redraw, so its old handler has to go.
        if (!slot) return button.onTap({});
        icon.setPicture("data-a/icon/" + gdPetSkill[pet->skill(slot)][1]["icon2"].text());
        button.onTap([this, slot] { CppUI::showPetSkillTipsPanel(pet->skill(slot), pet->skillLevel(slot)); });
    }

    void showState() { fight.setTitle(petText(isResting(pet) ? "petInfoBattle" : "petInfoSleep")); }

    // The price rises with the pet, which may gain a level while the question is open.
    void seal(const UserPetPtr& asked) {
        const Message request = Message(Network::MsgImprisonPetRequest).int32(asked->iid);
        if (isPending(RequestKind(request))) return;
        // Looks the pet up again at each call to see its current level. If the pet is gone, the
        // record held since the tap gives the price.
        const auto price = [asked] {
            const UserPetPtr now = g_user_pet_get_by_iid(asked->iid);
            return sealingPrice(now ? *now : *asked);
        };
        // A price that changed while the question was open leads back to seal, which asks again
        // with the new one.
        askFirst(*this, sealQuestion,
                 ifUnchanged(
                     price, [request] { sendOnce(request); }, [this, asked] { seal(asked); }),
                 {std::to_string(price())});
    }

    Button& fight = find<Button>("Button_BattleAndRest");
    ScrollView& skills = find<ScrollView>("ScrollView_Skill");
    Panel& hint = find<Panel>("Panel_ScrollHint");
};

// Base of both pop-ups: a tap outside or on the layout itself closes them. The callback is a
// member, initialised before the constructor's body uses it, and derived classes give it to their
// own buttons.
class PetPopup : public Screen {
public:
    explicit PetPopup(const OpenArgs& open) : Screen(open) {
        darkCover();
        closeOnTouchOutside(leave);
        layout().onTap(leave);
    }

protected:
    const Callback leave = [this] { closeSoon(*this); };
};

class ChangeNamePanel final : public PetPopup {
public:
    explicit ChangeNamePanel(const OpenArgs& open) : PetPopup(open) {
        // Value 1 is the first argument of addPopup, here the pet's instance id.
        setPetIid(open.value(1).num());
        find<Button>("Button_Close").onTap(leave);
        find<Button>("Button_QX").onTap(leave);
        // The pop-up closes even if rename sent nothing, so after a shortage the player has to
        // open it again.
        find<Button>("Button_QD").onTap([this] {
            rename();
            leave();
        });
        auto& note = find<Label>("Label_Price");
        // The label's own text is the pattern for the price. It is overwritten by the result, so
        // this can be done only once.
        note.setText(format(note.text(), price));
        useIngots.onChange([this](bool ticked) { find<Panel>("Panel_Text").setVisible(ticked); });
    }

    void setPetIid(std::int64_t pet) { iid = pet; }

private:
    // The check box only chooses what is checked here. The server decides what the player pays with.
    void rename() {
        // With the box ticked the ingots must cover the price; without it one rename card is
        // enough.
        if (useIngots.isTicked() && ownIngots() < price) return uiNotify("", "", Error::NotEnoughGold);
        if (!useIngots.isTicked() && CommonFunc::getItemCount(petRenameCard) < 1)
            return uiNotify("", "", Error::NotEnoughItem);
        const std::string name = find<TextField>("TextField_NewName").text();
        // A name that fails the test is not sent.
        if (LoginFunc::testCreateName(name))
            sendOnce(Message(Network::MsgPetRenameRequest).int32(iid).string(name));
    }

    std::int64_t iid = 0;
    const std::int64_t price = gdItems[petRenameCard]["price"].num();
    CheckBox& useIngots = find<CheckBox>("CheckBox_UseGold");
};

class PreviewPetPanel final : public PetPopup {
public:
    explicit PreviewPetPanel(const OpenArgs& open) : PetPopup(open) { setPetSid(open.value(1).num()); }

    // Takes the kind of pet only and draws it at previewLevel, whatever level the player's own pet
    // has.
    void setPetSid(std::int64_t sid) {
        auto& model = find<Panel>("Panel_PetNode");
        model.removeChildren();
        CppUI::addPetStaticModel(model, sid, previewLevel);
    }
};

const ScreenOf<PetInfoPanel> page{"PetInfoPanel"};
const ScreenOf<ChangeNamePanel> renaming{"ChangeNamePanel"};
const ScreenOf<PreviewPetPanel> preview{"PreviewPetPanel"};

} // namespace
