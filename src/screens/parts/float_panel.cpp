/*
 * Shows the confirm dialog and passes the player's yes or no to the opener's callback.
 * openFloatPanel() leaves the kind and the callback in `nextFloatPanel`, because the dialog is
 * created by its registered name, and the constructor picks them up there. The kind selects the
 * row of gdTips for title, text, boxes and buttons. A button leads to choose(), which remembers
 * ticked boxes, closes the dialog and then calls back. showFloatPanel() first asks whether the
 * question is blocked, and if so answers yes without a dialog.
 */
#include "screens/parts/questions.h"

#include "core/enums.h"
#include "core/log.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/events/event_counter.h"
#include "logic/notices/client_error.h"
#include "logic/role/ardent_ring.h"
#include "logic/runtime/router.h"
#include "logic/text/colour.h"
#include "screens/parts/close_soon.h"
#include "screens/parts/own_role.h"

#include <stdexcept>

namespace {

constexpr Colour parchment{199, 165, 109};
constexpr Point aloneAt{485, 169};

class ConfirmDialog final : public FloatPanel {
public:
    // Takes the callback out of the shared record, so that no second dialog can take it too; the
    // kind stays there until dismiss().
    explicit ConfirmDialog(const OpenArgs& open)
        : FloatPanel(open), kind(nextFloatPanel->kind), choice(std::exchange(nextFloatPanel->func, {})) {
        coverAll();
        const Value row = gdTips[kind];
        if (kind && !row) Log::error("gdTips has no dialog " + std::to_string(kind));
        find<Label>("Label_Title").setText(row["title"].text());
        showQuestion(row["content"].text());
        offerBoxes(row["select"]);
        nameButtons(row["button"]);
        // Too few ingots: answers yes at once, to open the recharge screen, unless that is already open.
        if (kind == 20 && savedForRole("RechargePanelIsOpen").num() != 1) {
            g_client_errorcode_notify_with_str("你的元宝不足");
            // Runs inside the constructor: the callback is called before openFloatPanel() returns
            // and before setStr() can set any texts.
            choose(true); // not later, because the opener may close during this tap
        }
    }

    // Starts from the table's text each time, so a second call replaces the earlier values instead
    // of formatting filled text again. The texts are kept even when there is no RichText, as for
    // kinds 71 and 72, because remember() stores them.
    void setStr(const std::vector<Value>& texts) override {
        asked = texts;
        if (!question) return;
        question->setRuns(formatRuns(richRuns(gdTips[kind]["content"].text(), "[", "]"), texts));
    }

    void setText(const TextRuns& text) override {
        if (!question) return;
        question->setDefaultColour({237, 204, 156});
        question->setRuns(text);
    }

    void setisneedcolse(bool closes) override { closesOnConfirm = closes; }

private:
    // Blocks touches on everything behind the dialog. A touch outside closes it without an answer.
    void coverAll() {
        auto& cover = add<Panel>(Size{20000, 20000});
        cover.setZOrder(-1);
        cover.onTap([this] { dismiss(); });
        layout().onTap([this] { dismiss(); });
        find<Button>("Button_Close").onTap([this] { dismiss(); });
    }

    void ask(const TextRuns& runs, Point at, float width = 370, Colour colour = parchment) {
        question = &layout().add<RichText>(runs, 20, width);
        question->setDefaultColour(colour);
        question->setPosition(at);
    }

    void showQuestion(const std::string& content) {
        auto& label = find<Label>("Label_Content");
        const auto rich = [&content] { return richRuns(content, "[", "]"); };
        label.setVisible(kind == 71 || kind == 72 || kind == 115);
        switch (kind) {
        case 71:
        case 72:
            showPlainly(label, content);
            break;
        case 115:
            label.setText(content);
            ask(nextFloorNeeds(), {540, 330}, 0);
            question->setAnchor({0.5f, 0});
            break;
        case 151:
            ask(richRuns("[k   是否消耗][k50元宝][k进行补签？\n][k(提升VIP拥有更多免费补签次数)]", "[", "]"),
                {495, 277}, 300);
            break;
        case 152:
            ask(richRuns("是否花费[o198]元宝购买多倍经验卷", "[", "]"), {500, 270}, 0);
            question->setAnchor({0.5f, 0});
            break;
        case 178:
        case 179:
            ask(withRingPrice(rich()), {495, 277}, 300, {221, 202, 170});
            break;
        default:
            ask(rich(), {500, runMarks.contains(kind) ? 300.0f : 280.0f});
        }
    }

    void showPlainly(Label& label, const std::string& content) const {
        label.setFontSize(21);
        label.setArea({360, 60});
        label.setColour(*g_get_color("l"));
        if (kind == 72) label.setAlign(Align::Left);
        label.setText(content);
    }

    // The floor's row is chosen by the counter's `y`. With req_reborn 2 and req_lvl 80 the runs
    // read 下层进入条件:2转80级; the first has no colour of its own, so the question's default applies to
    // it.
    static TextRuns nextFloorNeeds() {
        const Value floor = gdYCTTData[eventCounter(EID::yctt).y];
        const auto red = g_get_color("r");
        return {{"下层进入条件:", {}},
                {std::to_string(floor["req_reborn"].num()), red},
                {"转", red},
                {std::to_string(floor["req_lvl"].num()), red},
                {"级", red}};
    }

    TextRuns withRingPrice(const TextRuns& runs) const {
        const bool revives = kind == 178 && ArdentRing::hasExpired();
        // At level 3 this reads row 4, the price of the next level, but row 1 when kind 178 asks
        // about an expired ring. Without a price the text stays unformatted.
        const Value price = gdArdentRing[revives ? 1 : ArdentRing::level() + 1]["reqgold"];
        return price.isNothing() ? runs : formatRuns(runs, {price});
    }

    void offerBoxes(const Value& select) {
        again.setTouchable(runMarks.contains(kind));
        again.setVisible(runMarks.contains(kind));
        for (int i = 1; i <= 2; ++i) {
            auto& box = find<CheckBox>("CheckBox_Block" + std::to_string(i));
            const bool offered = select[i].isTable();
            box.setVisible(offered && kind != 185);
            if (!offered) continue;
            find<Label>("Label_BlockTitle", &box).setText(select[i]["str"].text());
            // Only the first box is read by remember(). When it isn't offered, `block` stays null
            // and the box has no say.
            if (i == 1) block = &box;
        }
    }

    void nameButtons(const Value& names) {
        auto& yes = find<Button>("Button_QD");
        auto& no = find<Button>("Button_QX");
        yes.onTap([this] { choose(true); });
        no.onTap([this] { choose(false); });
        if (names.length() >= 1) yes.setTitle(names[1]["name"].text());
        // The last name goes to the no button: with three names that is the third.
        if (names.length() >= 2) no.setTitle(names[names.length()]["name"].text());
        // Needs at least two names in the table, because with fewer the next step would enable yes
        // again and disable no.
        if (kind == 118) { // the special warehouse without its privilege: there is nothing to confirm
            yes.setEnabled(false);
            no.setPosition(aloneAt);
        }
        if (names.length() <= 1) {
            yes.setEnabled(true);
            yes.setPosition(aloneAt);
            no.setEnabled(false);
        }
    }

    // The order matters: the ticks are stored first, then the dialog closes, and the callback
    // comes last. dismiss() empties `nextFloatPanel`, so a question that the callback opens must
    // be recorded after that. A dialog that is already closing ignores further taps, and with
    // `closesOnConfirm` off each confirm calls back again.
    void choose(bool confirmed) {
        if (isClosing(*this)) return;
        if (confirmed) remember();
        const Choice call = choice; // a copy, because the opener may remove the dialog
        if (!confirmed || closesOnConfirm) dismiss();
        if (call) call(confirmed);
    }

    // "Don't ask again" counts only when the player confirms.
    void remember() {
        // Confirming with the box unticked erases an earlier answer, so that the question is no
        // longer blocked by it.
        if (block && block->isTicked())
            (*floatPanelBlock)[kind] = asked;
        else if (block)
            floatPanelBlock->erase(kind);
        if (!again.isTicked() || !runMarks.contains(kind)) return;
        g_Temp_Userdata_add(runMarks.at(kind));
        (*floatPanelBlock)[kind] = asked;
    }

    void dismiss() {
        if (isClosing(*this)) return;
        *nextFloatPanel = {};
        screenHasLeft(*this); // the next question may open before this one is gone
        closeSoon(*this, [] { uiMessage("to_close_parentPanel"); });
    }

    const int kind;
    const Choice choice;
    std::vector<Value> asked;
    bool closesOnConfirm = true;
    RichText* question = nullptr;
    CheckBox* block = nullptr;
    CheckBox& again = find<CheckBox>("CheckBox_gouxuan");
};

const ScreenOf<ConfirmDialog> registered{"FloatPanel"};

} // namespace

FloatPanel& openFloatPanel(Node& parent, int kind, Choice choice, const std::vector<Value>& texts) {
    *nextFloatPanel = {kind, std::move(choice)};
    // The name must be the one that `registered` uses, since the static_cast doesn't check the
    // type.
    auto* dialog = static_cast<FloatPanel*>(addPopup(parent, "FloatPanel"));
    if (!dialog) throw std::runtime_error("the confirm dialog could not be built");
    if (!texts.empty()) dialog->setStr(texts);
    return *dialog;
}

void showFloatPanel(Node& parent, int kind, Choice choice, const std::vector<Value>& texts) {
    if (!isFloatPanelBlocked(kind, texts)) {
        openFloatPanel(parent, kind, std::move(choice), texts);
    } else if (choice) {
        choice(true);
    }
}
