/*
 * Lists the titles of one category at a time and lets the player put them on or take them off.
 * Choosing a tab rebuilds the vector of ids and fills the list from it, so a row's index is also
 * its title's index. After that the panel follows the owned, worn and pending state of the listed
 * titles, and a change redraws just the buttons. A tap sends a request, and the button's look then
 * depends on the state read back.
 */
#include "core/common_func.h"
#include "core/game_data.h"
#include "core/marriage.h"
#include "core/system_func.h"
#include "logic/role/head_titles.h"
#include "logic/role/marriage_looks.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/time_text.h"
#include "screens/parts/count_down.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

namespace {

constexpr int categories = 4, spouseTitle = 17, notOwnedNotice = 177;

// Covers putting on and taking off the same title, so a wait for either one counts as a change in
// progress.
RequestKind changesOf(int title) {
    return RequestKind(Network::MsgOpenHeadTitleRequest, {title}) |
           RequestKind(Network::MsgCloseHeadTitleRequest, {title});
}

struct TitleState {
    bool isOwned, isWorn, isChanging;
    // Equality lets two readings of the state be compared as a whole.
    bool operator==(const TitleState&) const = default;
};

TitleState stateOf(int title) {
    return {GameData::getHeadNameIsOwned(title), GameData::getHeadNameIsWorn(title),
            isPending(changesOf(title))};
}

std::vector<TitleState> statesOf(const std::vector<int>& titles) {
    std::vector<TitleState> states;
    for (const int title : titles) states.push_back(stateOf(title));
    return states;
}

// The titles over the player's head, by category.
class DesignationPanel final : public Screen {
public:
    explicit DesignationPanel(const OpenArgs& open) : Screen(open) {
        closeOnTap("Button_Close");
        offerHelp(find<Button>("Button_Tip"), *this, 36);
        // The model must be set before showCategory(), which fills the list with rows made from
        // it.
        list.setModel(loadWidget("DesignationItem"));
        for (int category = 1; category <= categories; ++category)
            tab(category).onTap([this, category] {
                // Tapping the open tab again does nothing, so the list keeps its scroll position.
                if (category != shown) showCategory(category);
            });
        // Fills titles before follow() is given a function that reads them.
        showCategory(1);
        follow(
            *this, [this] { return statesOf(titles); }, [this] { refreshButtons(); });
    }

private:
    Button& tab(int category) { return find<Button>(format("Button_%d", category)); }

    void showCategory(int category) {
        shown = category;
        for (int other = 1; other <= categories; ++other) tab(other).setBright(other != category);
        titles.clear();
        // Ids run from 1 to the count inclusive, so the rows come out in order of id.
        for (int id = 1; id <= g_get_head_names_count(); ++id)
            if (g_get_head_names_int_data(id, "type") == category) titles.push_back(id);
        // Row numbers start at 1 and the vector at 0.
        fillList(list, titles.size(), [this](Widget& row, int number) { fill(row, titles[number - 1]); });
        list.scrollTo({});
    }

    void fill(Widget& row, int id) {
        std::string title = g_get_head_names_show_title(id);
        // This title's text depends on the marriage: an unmarried player sees a fixed text
        // instead.
        if (id == spouseTitle) title = CommonFunc::isMarried() ? g_get_my_marry_title(title) : "无配偶";
        // A title is either text or a picture. A picture title with an empty name leaves the row's
        // image as it was.
        if (g_get_head_names_int_data(id, "ispicture") != 1)
            find<Label>("Label_Title", &row).setText(title);
        else if (!title.empty())
            find<Image>("Image_ItemIcon", &row).setPicture(loosePicture(g_get_head_names_show_title(id)));
        // Ends at the first number for which the row has no label, so the row's design sets how
        // many attributes are shown.
        for (int i = 1; auto* label = numbered<Label>(row, "Label_7_%d", i); ++i)
            label->setText(g_get_head_names_attrstring(id, i));
        find<Label>("Label_8", &row).setText(g_get_head_names_str_data(id, "desc"));
        showTime(find<Label>("Label_Time", &row), id);
        refreshButton(row, id);
    }

    void showTime(Label& label, int id) {
        const std::int64_t gene = g_get_head_names_int_data(id, "durationgene");
        const std::int64_t end = endOfBuff(gene);
        // The label stays as it was loaded if the title has no time limit, the time has run out or
        // the player does not own the title.
        if (gene <= 0 || end <= CommonFunc::getWorldTime() || !GameData::getHeadNameIsOwned(id)) return;
        label.setVisible(true);
        const auto text = [](std::int64_t left) {
            return SystemFunc::getString("designation_time_label1") + daysLeft(left);
        };
        // When the time is up the label goes and the buttons are read afresh, as the title may no
        // longer be owned.
        countDown(label, until(end), text, [this, &label] {
            label.setVisible(false);
            refreshButtons();
        });
    }

    // Relies on the list and titles having the same order and length. Texts and running countdowns
    // are left alone.
    void refreshButtons() {
        for (std::size_t i = 0; i < list.items().size(); ++i) refreshButton(*list.items()[i], titles[i]);
    }

    void refreshButton(const Node& row, int id) {
        const TitleState now = stateOf(id);
        auto& button = find<Button>("Button_Click", &row);
        auto& caption = find<Label>("Label_Btn", &row);
        // An owned title is dimmed as well while its request is pending, though its caption keeps
        // the last known state.
        button.setBright(now.isOwned && !now.isChanging);
        caption.setColour(now.isOwned ? Colour{225, 195, 76} : Colour{166, 166, 166});
        caption.setText(SystemFunc::getString(!now.isOwned ? "ui_btn_label_weihuode"
                                              : now.isWorn ? "ui_btn_label_peidai_cancel"
                                                           : "ui_btn_label_peidai"));
        // The handler keeps a copy of the state, which decides between the two messages. It has to
        // be set again whenever the state changes.
        button.onTap([id, now] {
            if (!now.isOwned) return uiNotify("", "", notOwnedNotice);
            const auto request =
                now.isWorn ? Network::MsgCloseHeadTitleRequest : Network::MsgOpenHeadTitleRequest;
            // The check spans both kinds of request, so a second tap before the answer cannot send
            // the opposite one.
            sendUnlessPending(changesOf(id), Message(request).int16(id),
                              {Outcome::message(Network::MsgHeadTitleOperationResponse)});
        });
    }

    ListView& list = find<ListView>("ListView_titles");
    int shown = 0;           // category
    std::vector<int> titles; // ids, by row
};

const ScreenOf<DesignationPanel> registered{"DesignationPanel"};

} // namespace
