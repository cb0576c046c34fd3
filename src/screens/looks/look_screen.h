#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/state/record_lists.h"
#include "screens/figures/figure.h"
#include "screens/tabs/tab_screen.h"

enum LookTab { WingLooks = 1, TitleLooks, ClothesLooks, WeaponLooks };

// The server's kinds of looks, indexed by tab. The last one is the wing skin, which has no tab.
inline constexpr int FashionType[] = {0,
                                      FashionAttrType::attr_magic_wing,
                                      FashionAttrType::attr_magic_title,
                                      FashionAttrType::attr_fashionable_dress,
                                      FashionAttrType::attr_magic_weapon,
                                      FashionAttrType::attr_magic_wingskin};

// The look that was tapped last in the fashion collection.
inline Run<int> FashionSelectItemTab, FashionSelectItemIndex;

struct LookCollection {
    const char* word;
    const GameTable& models;
    int layer;       // of the figure
    int worn, owned; // properties
};
const LookCollection& collectionOf(int tab);
const LookGrowth* growthOf(int tab, int id); // null for a look that the player lacks
Value levelsOf(int tab, int id);             // of clothes and weapons
std::string lookIcon(int tab, int id);

// Shows four collections of looks, a figure that previews the tapped look, and a button to wear it.
class LookScreen : public TabScreen {
public:
    void onAnswer(int function, int result) override;

protected:
    struct Look {
        int tab = 0, id = 0;
    };

    explicit LookScreen(const OpenArgs& open);

    Screen* choose(Look look, bool isOwned); // returns the tip that it opens
    void dress(Look look);                   // id 0 shows what the player wears in that place
    Node& showTitle(NodePtr title, Point at);

    virtual bool isWorn(Look look) const;
    virtual int kindOf(Look look) const = 0; // the kind of look in the request to the server
    virtual void showCaption() = 0;
    virtual void preview(Look look) = 0;
    virtual void answered() {}

    Look toWear; // the owned look that was tapped last
    Button& wear = find<Button>("Button_pdgy");
    Widget& stand = find<Widget>("Panel_model");
    Node& titlePlace = stand.add<Node>();

private:
    Figure& figure = stand.add<Figure>();
};
