/*
 * Shows the looks of one tab as pages of cells and previews the chosen one on the figure. A tap on
 * a tab clears the pages, asks for the ids that belong to it and builds the cells anew. A tap on a
 * cell goes through the selection to choose(), inherited from LookScreen, which also keeps the
 * look to be worn. The overrides at the end supply what differs here: how a worn title is
 * recognised, which caption is shown and how a preview is drawn.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/looks/look_screen.h"
#include "screens/parts/pictures.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

#include <numeric>

namespace {

using namespace EntityProp;
using HeroData::getProp;

// Six cells fill a page either as two columns of three or as three columns of two.
constexpr int perPage = 6;

bool hasBit(int property, int bit) { return isClaimed(getProp(property), bit + 1); }

// Clothes offer one look, picked by gender. The other tabs number their models from 1.
std::vector<int> looksOf(int tab) {
    if (tab == ClothesLooks) return {HeroData::getGender() == 1 ? 1 : 2};
    std::vector<int> ids(collectionOf(tab).models.value().size());
    std::iota(ids.begin(), ids.end(), 1);
    if (tab != WingLooks) return ids;
    constexpr int wings[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 17, 18, 19};
    // Cut by position to the number of models: with five models the ids are 1 to 5. The list
    // itself skips 10 to 16.
    return {wings, wings + std::min(ids.size(), std::size(wings))};
}

// The first three titles come with a privilege, which lasts to the end of a day.
std::int64_t daysOfTitle(int title) {
    // In reverse order: title 1 belongs to privilege 3 and title 3 to privilege 1. Only titles 1
    // to 3 may be passed.
    constexpr int lastDays[] = {attr_privilege_3_expire_time, attr_privilege_2_expire_time,
                                attr_privilege_1_expire_time};
    const std::int64_t today = localMidnight(CommonFunc::getWorldTime()) / Seconds::day;
    // The last day itself counts. If it is day 105 and today is 103, three days are left; from day
    // 106 on the result is 0.
    return std::max<std::int64_t>(0, getProp(lastDays[title - 1]) - today + 1);
}

// The older of the two screens of looks. Owned looks and worn titles are bits of the player's properties.
class DressUpPanel final : public LookScreen {
public:
    explicit DressUpPanel(const OpenArgs& open) : LookScreen(open) {
        darkCover();
        find<Button>("Button_close").onTap([this] {
            showMainInterface();
            close();
        });
        // Turning a page by hand has to move the highlighted point too.
        pages.onTurn([this](int) { showPoints(); });
        // Starts with no look chosen, before the first tab is built.
        preview({});
        tapped(WingLooks);
    }

private:
    // Rebuilds the whole left side for the tab.
    void tapped(int tab) override {
        // Indexed by the tab's number less one, so the order must match that of the tabs.
        constexpr const char* words[] = {"wing", "title", "equip", "weapon"};
        light(tab);
        for (int other = WingLooks; other <= WeaponLooks; ++other)
            find<Image>("Image_name", seek(format("Button_right%d", other)))
                .setPicture(
                    loosePicture(format("word_right%s%s.png", words[other - 1], other == tab ? "_sel" : "")));
        // Nothing is chosen in the new tab yet, so there is nothing to wear.
        wear.setEnabled(false);
        pages.removeChildren();
        Node* sheet = nullptr;
        int place = 0;
        for (const int id : looksOf(tab)) {
            // Places 0, 6, 12 and so on open a new page. The place counts cells, not ids, which
            // may have gaps.
            if (place % perPage == 0) sheet = &pages.addPage(std::make_unique<Panel>(pages.size()));
            addLook(*sheet, {tab, id}, place++);
        }
        pages.turnTo(0, false);
        // The points depend on the number of pages, so they are drawn after the last page is
        // added.
        showPoints();
    }

    void addLook(Node& sheet, Look look, int place) {
        const bool isTitle = look.tab == TitleLooks, isOwned = hasBit(collectionOf(look.tab).owned, look.id);
        auto made = loadWidget(isTitle ? "TitleItem" : "WingItem");
        if (!made) return;
        // The reference stays valid after the move below, as only the ownership of the widget
        // passes to the sheet.
        Widget& cell = *made;
        sheet.addChild(std::move(made));
        const int columns = isTitle ? 2 : 3, onPage = place % perPage;
        const Size room = pages.size();
        cell.setName(format("look%d", look.id));
        // Centres the cell in its share of the page, counting rows from the top while y grows
        // upwards. With three columns, cell 4 is in the second column of the second row: half the
        // width and a quarter of the height.
        cell.setPosition({room.w * (onPage % columns + 0.5f) / columns,
                          room.h * (1 - (onPage / columns + 0.5f) * columns / perPage)});
        find<Image>("Image_state", &cell).setPicture(isOwned ? "img_yijihuo.png" : "img_weijihuo.png");
        find<Image>("Image_icon", &cell).setPicture(lookIcon(look.tab, look.id));
        selection.offer(cell, [this, look] {
            // Ownership is read again at the tap, since it may have changed after the cell was
            // drawn.
            if (Screen* tip = choose(look, hasBit(collectionOf(look.tab).owned, look.id)))
                tip->setPosition({300, -50});
        });
        // An owned title from a privilege shows its remaining days in place of the word for its
        // state.
        if (isTitle && isOwned && look.id <= 3)
            return find<Label>("Label_days", &cell)
                .setText(format(SystemFunc::getString("privilege_last_time"), daysOfTitle(look.id)));
        if (isTitle)
            return find<Image>("Image_word", &cell)
                .setPicture(isOwned ? "word_yijihuo2.png" : "word_weijihuo2.png");
        auto& name = find<Label>("Label_name", &cell);
        name.setText(collectionOf(look.tab).models[look.id]["name"].text());
        name.setColour(place < getProp(attr_wing_level) ? *g_get_color("b") : Colour{128, 128, 128});
    }

    void showPoints() {
        auto& strip = find<Widget>("Panel_points");
        strip.removeChildren();
        for (int i = 0; i < pages.pageCount(); ++i) {
            auto& point =
                strip.add<Image>(i == pages.page() ? "label_dian_huangse.png" : "label_dian_huise.png");
            point.setSize({20, 20});
            // Spreads the points evenly around 0: three pages give -50, 0 and 50, two give -25 and
            // 25.
            point.setX(50 * (i - (pages.pageCount() - 1) / 2.f));
        }
    }

    // Titles have their own property of worn bits; the other tabs use the test of the base class.
    bool isWorn(Look look) const override {
        return look.tab == TitleLooks ? hasBit(attr_open_headtitle, look.id) : LookScreen::isWorn(look);
    }

    int kindOf(Look look) const override { return look.tab; }

    void showCaption() override {
        auto& word = find<Image>("Image_pdgy");
        // If the chosen look is already worn, the button's word offers to take it off.
        if (isWorn(toWear)) return word.setPicture(loosePicture("word_canceldress.png"));
        word.setPicture(toWear.tab == WingLooks ? "word_pdgy.png"
                                                : loosePicture(format("word_dressup%d.png", toWear.tab)));
    }

    void preview(Look look) override {
        // The tabs that were not chosen are passed id 0, so a look previewed earlier from another
        // tab does not linger.
        for (const int tab : {WingLooks, ClothesLooks, WeaponLooks})
            dress({tab, tab == look.tab ? look.id : 0});
        titlePlace.removeChildren();
        // The row is looked up by id alone, so the tab must be checked too: wing 2 would otherwise
        // show the picture of title 2.
        if (const Value title = gdTitleModel[look.id]["model"]; title && look.tab == TitleLooks)
            showTitle(std::make_unique<Image>(loosePicture(title.text())), {0, 320});
    }

    PageView& pages = find<PageView>("PageView_left");
    RowSelection selection{"model_select"};
};

const ScreenOf<DressUpPanel> registered{"DressUpPanel"};

} // namespace
