// Evolution and inheritance, which need a second pet, and the pop-up in which the player picks that pet.
#include "core/common_func.h"
#include "core/layout_func.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/row_selection.h"
#include "screens/pets/pet_page.h"
#include "value/text.h"

namespace {

// Lists the player's other pets and hands the iid of the chosen one to a callback. The opener
// calls setPetIid() to fill the list and setQDCallback() to receive the choice. Touching outside,
// tapping the layout or Button_Close closes the panel without calling back.
class SelectPetPanel final : public Screen {
public:
    explicit SelectPetPanel(const OpenArgs& open) : Screen(open) {
        CommonFunc::addCover(*this);
        closeOnTouchOutside();
        closeOnTap(layout());
        closeOnTap("Button_Close");
        find<Button>("Button_QD").onTap([this] {
            // The callback runs before the panel closes. With nothing selected, the button just
            // closes.
            if (selected) confirmed(*selected);
            close();
        });
    }

    // Walks the pets by number, from 1 to the count, and skips the main pet. Inheritance takes any
    // of the others. Evolution takes those at the top level with no more rebirths than the main
    // pet: if the main pet has 2, a top-level pet with 2 is offered and one with 3 is not.
    void setPetIid(std::int64_t mainIid, bool forInheritance) {
        const std::int64_t rebirths = g_user_pet_get_by_iid(mainIid)->rebirths();
        for (int number = 1; number <= g_user_pet_get_count(); ++number) {
            const UserPetPtr pet = g_user_pet_get_by_num(number);
            if (!pet || pet->iid == mainIid) continue;
            if (forInheritance || (pet->lvl == topPetLevel && pet->rebirths() <= rebirths)) offer(*pet);
        }
        // offer() selects the first pet it gets, so an empty selection means that none was
        // offered.
        find<Label>("Label_NoPet").setVisible(!selected);
    }

    void setQDCallback(std::function<void(std::int64_t iid)> callback) { confirmed = std::move(callback); }

private:
    void offer(const UserPet& pet) {
        Widget& row = list.addItem();
        row.setName(format("pet%d", pet.iid));
        placeIcon(find<Widget>("Image_Select", &row), LayoutFunc::getSprite("pet", "selectPetFrame"));
        auto& board = find<Widget>("Panel_Head", &row);
        placeIcon(board, LayoutFunc::getSprite("pet", "selectPetItem"));
        if (NodePtr head = LayoutFunc::getItemIcon(petHeadItem(pet))) placeIcon(board, std::move(head));
        // The iid is copied into the handler, which runs after the loop's pet pointer is gone.
        selection.offer(row, [this, iid = pet.iid] { selected = iid; });
        // The first row is preselected, so the player can confirm without tapping a row. Later
        // rows leave the selection alone.
        if (selected) return;
        selection.select(row);
        selected = pet.iid;
    }

    std::optional<std::int64_t> selected;
    Hook<std::int64_t> confirmed;
    ListView& list = find<ListView>("ListView_Pets");
    RowSelection selection;
};

// The second pet is cleared when another main pet is selected, when it is gone, and after each success for
// the shown pet.
class TwoPetPage : public PetPage {
protected:
    // The derived page names its button and says which pets the picker offers. submit() is virtual
    // but is called from the tap handler, not from here, so it reaches the derived page.
    TwoPetPage(const OpenArgs& open, const char* button, bool forInheritance)
        : PetPage(open), go(find<Button>(button)) {
        go.onTap([this] { submit(); });
        find<Button>("Button_Add").onTap([this, forInheritance] {
            auto* picker = dynamic_cast<SelectPetPanel*>(addPopup(*this, "SelectPetPanel"));
            if (!picker) return;
            picker->setPetIid(pet->iid, forInheritance);
            // main keeps the iid that the list was filtered for. If another pet is shown by the
            // time of the choice, the choice is dropped, as it might not suit that pet.
            picker->setQDCallback([this, main = pet->iid](std::int64_t iid) {
                if (pet->iid == main) pick(iid);
            });
        });
        // These three values decide the colour of the price and whether there is enough material,
        // so the page is redrawn when one changes.
        follow(
            *this, [this] { return std::tuple(ownCoins(), ownIngots(), heldMaterial()); },
            [this] { redraw(); });
    }

    int heldMaterial() const { // for the pet's next evolution
        return CommonFunc::getItemCount(nextEvolution(*pet)["reqItem"].num());
    }

    virtual bool showCosts() = 0; // false keeps the button dim
    virtual void submit() = 0;
    virtual RequestKind ownRequest() const = 0; // for the shown pet

    // If the answer is about another pet, the player has chosen both pets since the request.
    void succeeded() {
        if (mayAnswer(ownRequest())) second = 0;
        redraw();
    }

    void petChanged() final {
        second = 0;
        redraw();
    }

    void redraw() final {
        find<Image>("Image_HeadIcon").setPicture(petHeadPicture(*pet));
        // Must come before pick(), which reads hasMaterial to set the button.
        hasMaterial = showCosts();
        pick(second);
    }

    void showPrice(int currency, std::int64_t amount, const std::string& unit = "") {
        price.setText(std::to_string(amount) + unit);
        price.setColour(needColour(HeroData::getProp(currency), amount, plain));
    }

    std::int64_t second = 0;

private:
    void pick(std::int64_t iid) {
        const UserPetPtr other = g_user_pet_get_by_iid(iid); // may be gone by now
        second = other->iid;
        auto& head = find<Image>("Image_AssistantHeadIcon");
        head.setOpacity(second ? 255 : 0);
        if (other) head.setPicture(petHeadPicture(*other));
        // A lack of coins or ingots shows only in the colour of the price. The button needs just a
        // second pet and a true result of showCosts().
        setUsableWithPicture(go, second && hasMaterial);
    }

    bool hasMaterial = false;
    Button& go;
    Label& price = find<Label>("Label_Gold");
    // Read while the page is built, before showPrice() changes the colour. It is declared after
    // price because members are initialised in that order.
    const Colour plain = price.colour();
};

class PetEvolutionPanel final : public TwoPetPage {
public:
    explicit PetEvolutionPanel(const OpenArgs& open) : TwoPetPage(open, "Button_Evolution", false) {
        showItem(find<Image>("Image_ItemBkg"), {gdPetReborn[1]["reqItem"].num(), 1});
        find<Label>("Label_Desc").setText(petText("petEvolutionExpalinText"));
        onMessage(Network::MsgpetRebornResponse, [this](MessageReader& in) {
            if (readEvolutionResult(in) == Error::Success) succeeded();
        });
    }

private:
    // With 2 items held and 3 needed this returns false, and the button stays dim even if a second
    // pet is chosen. The money is shown but is not part of the result.
    bool showCosts() override {
        const Value step = nextEvolution(*pet);
        const std::int64_t held = heldMaterial(), needed = step["reqCount"].num();
        showNeed(find<Label>("Label_Count"), held, needed);
        find<Label>("Label_Text")
            .setText(format(petText("petEvolutionText2"), step["gobbleuppercent"].num()));
        showPrice(EntityProp::attr_money, step["needmoney"].num());
        return held >= needed;
    }

    void submit() override {
        if (pet->lvl < gdPetReborn["rebornlv"].num()) return uiNotify("", "", Error::MainPetLevelNotEnough);
        // The request kind holds only the main pet. While it is pending, a tap sends nothing, even
        // with a different second pet, but another main pet can still evolve.
        sendUnlessPending(ownRequest(), Message(Network::MsgpetRebornRequest).int32(pet->iid).int32(second),
                          {Outcome::message(Network::MsgpetRebornResponse)});
    }

    RequestKind ownRequest() const override { return {Network::MsgpetRebornRequest, {pet->iid}}; }
};

class PetInheritPanel final : public TwoPetPage {
public:
    explicit PetInheritPanel(const OpenArgs& open) : TwoPetPage(open, "Button_Inherit", true) {
        find<Label>("Label_Text").setText(petText("petInheritExpalinText1"));
        find<Label>("Label_Desc").setText(petText("petInheritExpalinText2"));
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::petInherit && result == Error::Success) succeeded();
    }

private:
    // Inheritance needs no material, so the button depends on the second pet alone.
    bool showCosts() override {
        showPrice(EntityProp::attr_gold, gdPetReborn["inheritgold"].num(), getLayoutString("common", "gold"));
        return true;
    }

    void submit() override {
        if (!isResting(pet) || !isResting(g_user_pet_get_by_iid(second)))
            return uiNotify("", "", Error::PetnotSleep);
        sendUnlessPending(ownRequest(), functionRequest(FuncProp::petInherit, pet->iid, second));
    }

    RequestKind ownRequest() const override { return {FuncProp::petInherit, {pet->iid}}; }
};

const ScreenOf<SelectPetPanel> picker{"SelectPetPanel"};
const ScreenOf<PetEvolutionPanel> evolution{"PetEvolutionPanel"};
const ScreenOf<PetInheritPanel> inheritance{"PetInheritPanel"};

} // namespace
