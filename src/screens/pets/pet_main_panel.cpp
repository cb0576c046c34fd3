/*
 * Lists the player's pets beside a tabbed page about the selected one. Messages that can add,
 * remove or change a pet as a whole rebuild the list, while level and name changes redraw rows in
 * place. Both ways end in tell, which passes the selected pet to the open page by its current
 * number. The list, the rows map and selected must agree, so rebuild renews them together and
 * keeps the selection by instance id.
 */
#include "core/tables.h"
#include "engine/action.h"
#include "logic/client/user_data.h"
#include "logic/main/window_menu.h"
#include "logic/runtime/network.h"
#include "logic/tables/static_data.h"
#include "screens/parts/effect.h"
#include "screens/parts/row_selection.h"
#include "screens/pets/pet_page.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

// The position in this table plus one is the tab's number, which also names its button and its
// saved flag. Putting a page in the middle would shift the flags that players have already saved.
constexpr struct {
    const char* page;
    int fromLevel = 0; // level that the player's best pet needs
} petTabs[] = {{"PetInfoPanel"},
               {"PetGrowPanel"},
               {"PetSettingPanel"},
               {"PetInheritPanel"},
               {"PetBoothPanel", 13},
               {"PetSkillPanel", 20},
               {"PetEvolutionPanel", topPetLevel}};
constexpr int tabCount = std::size(petTabs), petShop = 6, petEgg = 38001;

// The player's pets, beside a page about the selected one.
class PetMainPanel final : public TabScreen {
public:
    explicit PetMainPanel(const OpenArgs& open) : TabScreen(open) {
        // The requested value counts from the first tab, so 4 opens tab 5. Zero, negative values
        // and anything from tabCount up leave the first tab.
        if (const std::int64_t asked = open.eventValue(3).num(); asked > 0 && asked < tabCount)
            tab += static_cast<int>(asked);
        pageHolder = &find<Panel>("Panel_Page");
        for (int number = 1; number <= tabCount; ++number) addTab(number, tabButton(number));
        find<Button>("Button_GoShop").onTap([] {
            openScreen("ShopPanel", petShop, petEgg, 0, 0, "FuncHandler");
            closeMainPanel();
        });
        // The row model has to be set before rebuild adds the first row.
        list.setModel(loadWidget("PetItem"));
        listen();
        unlockTabs();
        rebuild();
    }

    void onAnswer(int function, int result) override {
        const bool changesSkills =
            function == FuncProp::petSkillXiLian || function == FuncProp::petSkillUpgrade;
        // The pet is the same, so the page redraws and keeps the skill that the player chose.
        if (changesSkills && result == Error::Success) tell(page());
    }

private:
    void listen() {
        onMessage(Network::MsgUpdPetInfoBaseNotify, [this](MessageReader&) { rebuild(); });
        onMessage(Network::MsgImprisonPetResponse, [this](MessageReader& in) {
            in.int32();
            if (in.int16() == Error::Success) rebuild();
        });
        onMessage(Network::MsgpetRebornResponse, [this](MessageReader& in) {
            if (readEvolutionResult(in) == Error::Success) rebuild();
        });
        onMessage(Network::MsgPetRenameResponse, [this](MessageReader& in) {
            if (in.int16() != Error::Success) return;
            // Read in a statement of its own, because C++ does not fix the order in which
            // arguments are evaluated, and the id comes before the name in the message.
            const std::int64_t iid = in.int32();
            rename(g_user_pet_get_by_iid(iid), in.string());
        });
        onMessage(Network::MsgUpdPetLvlExpNotify, [this](MessageReader&) {
            // A new level may reach the bound of a locked tab. The rows stay where they are, so no
            // rebuild is needed.
            unlockTabs();
            for (const auto& [iid, row] : rows) drawRow(*g_user_pet_get_by_iid(iid));
            tell(page());
        });
    }

    void tapped(int number) override {
        // rebuild also calls this with the current tab. An open page is then left as it is, and a
        // closed one is loaded again.
        if (!selected || (number == tab && page())) return;
        // The tab is stored and the page closed before the pet is looked up. If the pet is gone,
        // rebuild selects another and comes back here, and with no page open it loads the tab that
        // was tapped.
        tab = number;
        light(tab);
        closePage();
        // The pet is gone, but the answer that said so was unreadable.
        if (!g_user_pet_get_by_iid(selected->iid)) return rebuild();
        ScreenPtr loaded = loadScene(petTabs[tab - 1].page);
        tell(loaded.get());
        showLoadedPage(std::move(loaded));
    }

    // The number is looked up each time, since it can shift as pets come and go. A null screen,
    // another type of screen or the number 0 leaves nothing to do.
    void tell(Screen* screen) {
        auto* about = dynamic_cast<PetPage*>(screen);
        const int number = g_user_pet_get_num_by_iid(selected->iid);
        if (about && number) about->setPetIdx(number);
    }

    // A tab that was unlocked once stays unlocked, whatever happens to the pet.
    void unlockTabs() {
        for (int number = 1; number <= tabCount; ++number) {
            const int level = petTabs[number - 1].fromLevel;
            const std::string flag = format("show_pet_panel_%d", number);
            const bool wasOpen = level == 0 || savedForRole(flag).num() > 0;
            // With a best pet of level 13, tab 5 opens now, grows in and is saved, while tab 6
            // waits for level 20. At the next call the flag makes wasOpen true, so the animation
            // is not repeated.
            const bool opens = !wasOpen && g_user_pet_get_max_lv()->lvl >= level;
            tabButton(number).setVisible(wasOpen || opens);
            if (!opens) continue;
            growIn(tabButton(number));
            saveForRole(flag, 1);
        }
    }

    static void growIn(Button& button) {
        if (Node* glow = addEffect(button, Effect::petUnlocked, true)) glow->setScale(1.6f);
        // Starts from nothing, so that the action has something to grow to full size.
        button.setScale(0);
        button.run(scaleTo(1, 1));
    }

    void rebuild() {
        list.clear();
        // The map points to widgets of the list, so it must be emptied whenever the list is.
        rows.clear();
        UserPetPtr kept = g_user_pet_get_by_iid(selected->iid);
        if (!kept) list.scrollTo({}); // to the first pet, which is selected then
        for (int number = 1; number <= g_user_pet_get_count(); ++number) {
            const UserPetPtr pet = g_user_pet_get_by_num(number);
            // A number without a pet is skipped but still counted, so a row's tag is the pet's
            // number and not the row's position.
            if (!pet) continue;
            addRow(*pet, number);
            if (!kept) kept = pet;
        }
        find<Panel>("Panel_NoPet").setVisible(!kept);
        if (kept) {
            // Comes after the loop, because select ignores a pet that has no row yet.
            select(kept);
            return tapped(tab);
        }
        // Without pets no tab is lit, but the tab number is kept, so the next pet brings the same
        // page back.
        selected = {};
        closePage();
        light(0);
    }

    void addRow(const UserPet& pet, int number) {
        Widget& row = list.addItem();
        rows[pet.iid] = &row;
        auto& button = find<Button>("Button_PetItem", &row);
        button.setTag(number);
        // The handler keeps the instance id and looks the pet up at the tap, so it gets the
        // current record.
        button.onTap([this, iid = pet.iid] { select(g_user_pet_get_by_iid(iid)); });
        drawRow(pet);
    }

    void drawRow(const UserPet& pet) {
        // Without this check the lookup by [] would insert a null row for an unknown pet.
        if (!rows.contains(pet.iid)) return;
        const Widget* row = rows[pet.iid];
        auto &name = find<Label>("Label_Name", row), &quality = find<Label>("Label_Quality", row);
        name.setText(petName(pet));
        quality.setText(petText(format("petQuality%d", petQuality(pet.lvl))));
        for (Label* label : {&name, &quality}) label->setColour(get_pet_quality_color(pet.lvl));
        find<Label>("Label_Level", row).setText(g_get_pet_star(static_cast<int>(pet.rebirths()), pet.lvl));
        find<Image>("Image_HeadIcon", row).setPicture(petHeadPicture(pet));
    }

    void select(const UserPetPtr& pet) {
        if (!pet || !rows.contains(pet->iid)) return;
        frames.select(*rows[pet->iid]);
        // Must be set before tell, which reads it.
        selected = pet;
        tell(page());
    }

    // The core leaves it to this window to store the new name.
    void rename(const UserPetPtr& pet, const std::string& name) {
        if (!pet) return;
        // An empty name puts back the default name from the pet table. The row and the page are
        // redrawn afterwards, so that they read the stored name.
        g_set_user_pet_name(g_user_pet_get_idx_by_iid(pet->iid),
                            name.empty() ? gdPets[pet->sid]["name"].text() : name);
        drawRow(*pet);
        tell(page());
    }

    Button& tabButton(int number) { return find<Button>(format("Button_Top%d", number)); }

    int tab = 1;
    UserPetPtr selected;
    // The list owns the widgets; these pointers last only until it is cleared.
    std::map<std::int64_t, Widget*> rows; // by instance id
    RowSelection frames{"Image_SelectFrame"};
    ListView& list = find<ListView>("ListView_PetList");
};

const ScreenOf<PetMainPanel> registered{"PetMainPanel"};

} // namespace
