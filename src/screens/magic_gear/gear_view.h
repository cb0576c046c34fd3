#pragma once

#include "logic/runtime/screen.h"
#include "screens/parts/appearance_list.h"
#include "screens/parts/model_preview.h"

// The widgets of the layout "GearScreen": on the left a still or moving preview, on the right the attributes
// or the looks. The screen that owns it decides what a tap does.
class GearView {
public:
    struct Switches {
        std::function<void(bool on)> hidden, looks, figure;
    };

    GearView(Screen& screen, int help, const Switches& tapped);

    void showRank(const std::string& name, int star); // a new star sparkles
    void showHidden(bool on);
    void showLooks(bool on);  // in place of the attributes
    void showFigure(bool on); // replaces the picture with a new, undressed figure

    void listLooks(AppearanceList::Looks looks); // scrolled to the top
    void markInUse(int level) { list.markInUse(level); }

    int shownStar() const { return litStars; }
    bool showsLooks() const { return isOnLooks; }
    Image& picture() const { return find<Image>("Image_Equip_Icon"); }
    AnimElementPanel* figure() const { return moving.get(); } // nothing while the picture is shown

private:
    template <class T> T& find(std::string_view name) const { return screen.find<T>(name); }

    // Two buttons in the same place. Only the one that switches to the other state is shown.
    struct Switch {
        const char *turnsOn, *turnsOff;
    };
    static constexpr Switch hideSwitch{"Button_Hide", "Button_Show"},
        looksSwitch{"Button_huanhua", "Button_attr"}, figureSwitch{"Button_dongtai", "Button_jingtai"};

    void wire(Switch buttons, const std::function<void(bool on)>& tapped);
    void turn(Switch buttons, bool on);

    Screen& screen;
    TableView& table = find<TableView>("TableView_looks");
    AppearanceList list{table};
    NodeRef<AnimElementPanel> moving;
    int litStars = -1;
    bool isOnLooks = false;
};
