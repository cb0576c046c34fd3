// Lists the applicants to the player's guild. The server checks who may decide.
#include "core/layout_func.h"
#include "logic/guild/guild_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/guild/guild_rows.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/rest.h"
#include "screens/parts/row_selection.h"

namespace {

using namespace GuildData;

// The choice is remembered as the applicant's id, not as a row, because refresh throws all rows
// away and builds new ones.
class GuildAppListPanel final : public Screen {
public:
    explicit GuildAppListPanel(const OpenArgs& open) : Screen(open) {
        closeOnTap(layout());
        closeOnTap("Button_Close");
        find<Button>("Button_Agree").onTap([this] { decide(Accept); });
        find<Button>("Button_Disagree").onTap([this] { decide(Refuse); });
        refresh();
    }

    // A refresh destroys the rows, so it goes through afterTouch and doesn't pull them from under
    // a finger on the table.
    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageApplicationResultNotify") ||
            isFrom(event, "msg_finish",
                   {"HandleMessageGuildApplicationChangeNotify", "HandleMessageApplicationResultResponse"}))
            afterTouch(table, [this] { refresh(); });
    }

private:
    // The value is sent to the server as it stands, 0 to accept and 1 to refuse, so the order
    // matters.
    enum Decision { Accept, Refuse };

    // Keeps the selected applicant, or else selects the first.
    void refresh() {
        table.clear();
        const Number before = selected;
        // With no applicants the loop leaves selected as it was; decide therefore asks for a
        // selected row first.
        for (int k = 1; hasGuild() && k <= getGuildApplicationCnt(); ++k) {
            Widget& row = addRow(k);
            const Number applicant = getGuildApplicationPID(k);
            // The first row is selected as a fallback and gives way if the earlier applicant turns
            // up further down. With 9 selected and the list 7, 9, 12, the first pass picks 7, the
            // second 9, and the third is skipped.
            if (k > 1 && applicant != before) continue;
            selection.select(row);
            selected = applicant;
        }
        // Nothing was selected before on the first fill, so there is no habit of tapping to guard
        // against.
        if (!before || selected == before) return;
        // Another tap would decide about the next applicant.
        for (const char* button : {"Button_Agree", "Button_Disagree"}) letRest(find<Button>(button), 0.3);
    }

    Widget& addRow(int k) {
        Widget& row = table.addItem(std::make_unique<Panel>(Size{542, 45}));
        const auto cell = [&row](const char* style, const Text& text) {
            // A style that yields no label just leaves its cell out of the row.
            std::unique_ptr<Label> label = LayoutFunc::getLabelTTF("guild", style);
            if (!label) return;
            label->setText(text);
            row.addChild(std::move(label)).setName(style);
        };
        const Number reborn = getGuildApplicationreborn(k), level = getGuildApplicationLevel(k);
        addFrame(row, "checkBoxApplist");
        cell("appListName", getGuildApplicationName(k));
        cell("appListLvl", rebirthLevelText(reborn, level));
        cell("appListCombat", jobText(getGuildApplicationjob(k)));
        // The id is captured now, since number k may belong to someone else by the time of the
        // tap.
        selection.offer(row, [this, pid = getGuildApplicationPID(k)] { selected = pid; });
        return row;
    }

    void decide(Decision decision) const {
        if (!selection.hasRow()) return;
        // The key holds the applicant but not the decision: a pending answer blocks a second one
        // about the same person, not one about the next.
        sendUnlessPending({Network::MsgApplicationResultRequest, {selected}},
                          Message(Network::MsgApplicationResultRequest).int64(selected).int16(decision));
    }

    ListView& table = find<ListView>("ListView_Applicants");
    RowSelection selection;
    Number selected = 0;
};

const ScreenOf<GuildAppListPanel> registered{"GuildAppListPanel"};

} // namespace
