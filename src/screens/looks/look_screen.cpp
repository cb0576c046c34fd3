/*
 * Holds what the look screens have in common: tables that map a tab to its models, levels and
 * properties, the wear button with its request, and the tip with a look's attributes. A tapped
 * look goes through choose(), which remembers it if owned, previews it and opens the tip. The wear
 * button then sends the remembered look, and onAnswer() lets the derived screen update its caption
 * and figure. Tabs count from 1 throughout, and id 0 means no look.
 */
#include "screens/looks/look_screen.h"

#include "core/enums.h"
#include "core/log.h"
#include "core/tables.h"
#include "logic/notices/notification.h"
#include "logic/role/attribute_lines.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tip.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

#include <algorithm>

const LookCollection& collectionOf(int tab) {
    using namespace EntityProp;
    using namespace HeroModelType;
    // The order must follow LookTab, because the tab minus 1 is the index.
    static const LookCollection collections[] = {
        {"光翼", gdWingsModel, Type_Wing, attr_wing_model, attr_wing_model_lib},
        {"称号", gdTitleModel, Type_Title, attr_open_headtitle, attr_has_headtitle},
        {"时装", gdFashionModel, Type_Cloth, attr_fashion_model, attr_fashion_model_lib},
        {"武器", gdHuanwuModel, Type_Weapon, attr_huanwu_model, attr_huanwu_model_lib}};
    // The clamp keeps the index inside the array: tab 0 gives the wings and tab 9 the weapons.
    return collections[std::clamp<int>(tab, WingLooks, WeaponLooks) - 1];
}

// Null also covers a tab out of range and a kind without records, so callers need no checks of
// their own. The pointer leads into the shared records; copy the growth to keep it.
const LookGrowth* growthOf(int tab, int id) {
    if (tab < WingLooks || tab > WeaponLooks) return nullptr;
    const auto kind = gdSZTSData->find(FashionType[tab]);
    if (kind == gdSZTSData->end()) return nullptr;
    const auto look = kind->second.find(id);
    return look == kind->second.end() ? nullptr : &look->second;
}

// The result is indexed by level, from 1. Wings and titles get an empty Value, which callers use
// as the sign that a look has no levels.
Value levelsOf(int tab, int id) {
    return tab == ClothesLooks  ? gdFashionAttribute[id]
           : tab == WeaponLooks ? gdHuanwuAttribute[id]
                                : Value();
}

std::string lookIcon(int tab, int id) {
    const std::string icon = collectionOf(tab).models[id]["icon"].text();
    // Without this check a missing icon would give the bare folder as a path.
    if (icon.empty()) return "";
    return tab == TitleLooks ? loosePicture(icon) : "data-a/icon/" + icon;
}

LookScreen::LookScreen(const OpenArgs& open) : TabScreen(open) {
    figure.setY(170);
    for (int tab = WingLooks; tab <= WeaponLooks; ++tab)
        addTab(tab, find<Button>(format("Button_right%d", tab)));
    wear.onTap([this] {
        // The request says whether the look is worn now, so one button both puts on and takes off.
        // Id 0 means that no owned look has been tapped, and nothing is sent.
        if (toWear.id) g_send_func_msg(FuncProp::PutOnModel, isWorn(toWear), kindOf(toWear), toWear.id);
    });
}

// The result is not read: the caption and the preview follow the worn property instead.
void LookScreen::onAnswer(int function, int) {
    if (function != FuncProp::PutOnModel || !toWear.id) return;
    showCaption();
    answered();
}

bool LookScreen::isWorn(Look look) const { return HeroData::getProp(collectionOf(look.tab).worn) == look.id; }

// A look that is not owned is still previewed and gets its tip, but toWear keeps the last owned
// one while the button is disabled.
Screen* LookScreen::choose(Look look, bool isOwned) {
    wear.setEnabled(isOwned);
    if (isOwned) {
        toWear = look;
        showCaption();
    }
    preview(look);
    return addPopup(*this, "DressupTipsPanel", {look.tab, look.id});
}

// Changes one layer of the figure and leaves the others, so looks from several tabs can be seen
// together.
void LookScreen::dress(Look look) {
    const LookCollection& collection = collectionOf(look.tab);
    figure.wear(collection.layer,
                look.id > 0 ? collection.models[look.id]["model"].text() : modelOfPlayer(collection.layer));
}

// The place takes ownership of the title. The returned node lets the caller attach an effect to
// it. Earlier titles are not removed here.
Node& LookScreen::showTitle(NodePtr title, Point at) {
    titlePlace.setPosition(at);
    return titlePlace.addChild(std::move(title));
}

namespace {

// The tip of a look: its type, how to get it, and its attributes.
class DressupTipsPanel final : public Tip {
public:
    explicit DressupTipsPanel(const OpenArgs& open) : Tip(open) {
        closeOnTap("Button_Close_0");
        const int tab = open.value(1).num(), id = open.value(2).num();
        const Value model = collectionOf(tab).models[id];
        // Clothes and weapons are checked in their level table, wings and titles in the model
        // table, as those rows hold the attributes. With no row the tip keeps its layout texts.
        if ((tab >= ClothesLooks ? levelsOf(tab, id) : model).isNothing()) {
            Log::info("找不到该数据...");
            return;
        }
        find<Label>("Label_type").setText(collectionOf(tab).word);
        find<Label>("Label_num5").setText(model["approach"].text());
        if (tab == TitleLooks) {
            showTitle(model);
            return;
        }
        const LookGrowth* growth = growthOf(tab, id);
        // A look that the player lacks shows its first level, an owned one its present level.
        // Wings have a single row.
        const Value row = tab == WingLooks ? model : levelsOf(tab, id)[growth ? growth->level : 1];
        icon.setPicture(iconOf(row));
        if (tab == WingLooks)
            showWings(row["attrs"]);
        else
            showGrown(row["attrs"]);
    }

private:
    static bool isOwn(const Value& entry) { return entry["job"].num() == HeroData::getJob(); }
    static std::string range(const Value& entry) {
        return format("%d-%d", entry["min"].num(), entry["max"].num());
    }

    void showLine(int line, const Value& entry, const std::string& value, bool isShown = true) {
        auto& name = find<Label>(format("Label_prop%d", line));
        auto& number = find<Label>(format("Label_num%d", line));
        name.setText(attr_type_to_name[entry["type"].num()].text());
        number.setText(value);
        name.setVisible(isShown);
        number.setVisible(isShown);
    }

    void showWings(const Value& entries) {
        constexpr int lines = 4;
        int line = 0;
        for (const Value& entry : entries.list())
            if (line < lines && isOwn(entry) && (entry["data"].num() > 0 || entry["max"].num() > 0))
                showLine(++line, entry, isAttributeRange(entry) ? range(entry) : entry["data"].text());
        while (line < lines) showLine(++line, {}, "", false);
    }

    void showTitle(const Value& title) {
        find<Widget>("Image_board").setVisible(false);
        icon.setSize({170, 50});
        icon.setX(icon.position().x + title["offx"].num());
        if (title["HasEffect"].num() == 1)
            addEffect(icon, title["EffectID"].num());
        else
            icon.setPicture(loosePicture(title["icon"].text()));
        for (const Value& entry : title["attrs"].list()) {
            const int type = entry["type"].num();
            if (type == 1 && isOwn(entry)) showLine(1, entry, entry["data"].text());
            if (type == 5 || type == 7 || type == 9) showLine((type - 1) / 2, entry, range(entry));
        }
    }

    void showGrown(const Value& entries) {
        for (const Value& entry : entries.list()) {
            const int type = entry["type"].num();
            // A line that gives nothing is filled but hidden.
            const bool gives = entry["min"].num() > 0 || entry["max"].num() > 0;
            if (type == 1 && isOwn(entry)) showLine(1, entry, entry["data"].text());
            if (type == 11 || type == 13) showLine(type == 11 ? 3 : 4, entry, range(entry), gives);
            if (!isOwn(entry) || (type != 5 && type != 7 && type != 9)) continue;
            showLine(2, entry, range(entry), gives);
            // Has to follow showLine(), which writes the general name into the same label.
            find<Label>("Label_prop2").setText(attackOf(HeroData::getJob()).name);
        }
    }

    Image& icon = find<Image>("Image_icon");
};

const ScreenOf<DressupTipsPanel> tip{{"DressupTipsPanel", nullptr, "FashionItem"}};

} // namespace
