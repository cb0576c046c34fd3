/*
 * Lets the player wash for a new talent and put it into one of the war soul's slots, and shows the
 * details of talents in tips. The waiting talent lives in pending: opening values or a washing
 * answer set it, and a successful placing clears it. replace() and wash() check their conditions
 * first, ask a question if something good could be lost, and then send a request; the screen
 * changes only when onAnswer() reports success. The tips share one base class that draws a talent
 * into given widgets.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/quality.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/questions.h"
#include "screens/parts/tip.h"

namespace {

constexpr int worseTalentQuestion = 157, washAwayQuestion = 162, leaveQuestion = 168;
constexpr int noSlotOpen = 2010, purple = 3;

// Ranks talents: replace() compares two of them, and wash() compares the waiting one with purple.
std::int64_t gradeOf(std::int64_t talent) { return gdGenes[talent]["data"]["y"].num(); }

// A new talent from washing or from a book waits here until the player puts it into a slot.
class ZhanhuntianfuPanel final : public CompanionPage {
public:
    explicit ZhanhuntianfuPanel(const OpenArgs& open)
        : CompanionPage(open), pending(open.eventValue(2).num()), book(open.eventValue(3).num()) {
        setPosition(windowPlace);
        find<Button>("Button_confrim_0").onTap([this] { replace(); });
        find<Button>("Button_confrim_0_0").onTap([this] { wash(); });
        for (const char* button : {"Button_confrim_0_1", "Button_close"})
            find<Button>(button).onTap([this] { leave(); });
        // Reads pending at the moment of the tap, so one handler serves each later talent.
        waiting.onTap([this] { describe(pending); });
        addEffect(waiting, Effect::waitingGlow);
        auto& pill = find<Image>("Image_33");
        pill.setPicture(iconOf(gdItems[washingPill]));
        pill.onTap([] { CommonFunc::showItemTips(washingPill, false, TipsType::TAG_Tips); });
        find<Label>("Label_37_2_3").setText(gdItems[washingPill]["name"].text());
        refresh();
        // Only the pill count is followed, as the slots are redrawn by onAnswer().
        follow(*this, heldPills, [this] { showPills(); });
    }

    void onAnswer(int function, int result) override {
        const bool washed = function == FuncProp::hero_clear;
        const bool placed = function == FuncProp::hero_clear_ok || function == FuncProp::ws_select_slot;
        // A failed request leaves pending and book as they were, so the player can try again.
        if (result != Error::Success || !(washed || placed)) return;
        // Washing takes the new talent from the companion's saved data, while placing leaves none
        // waiting.
        pending = washed ? companion()->exdata[EntityProp::attr_hero_save_talent] : 0;
        // Cleared after washing too, so that replace() sends the washed talent and not the earlier
        // book.
        book = 0;
        refresh();
    }

private:
    static int heldPills() { return CommonFunc::getItemCount(washingPill); }
    void showPills() { showNeed(find<Label>("Label_38_0_2_4"), heldPills(), 1); }

    void refresh() {
        for (int slot = 1; slot <= talentSlots; ++slot) showSlot(slot);
        waiting.setEnabled(pending != 0);
        // Stays true once set, even after the talent has been placed.
        hadPending |= pending != 0;
        // With nothing pending the last picture remains, but the image is disabled.
        if (pending) waiting.setPicture(iconOf(gdGenes[pending]));
        showPills();
    }

    void showSlot(int slot) {
        const std::int64_t talent = talentIn(slot);
        // The frame marks the selected slot only while it holds a talent.
        find<Widget>("Image_kuang", &nth<Widget>("Image_box", slot)).setVisible(talent && slot == selected);
        auto& icon = nth<Image>("Image_", slot);
        icon.setPicture(talent ? iconOf(gdGenes[talent]) : "zhanhun_lock.png");
        // An empty slot gets no handler here, so a tap cannot select it.
        if (!talent) return;
        icon.onTap([this, slot, talent] {
            selected = slot;
            // Redraws all slots, so that the frame also disappears from the slot selected before.
            for (int each = 1; each <= talentSlots; ++each) showSlot(each);
            describe(talent);
        });
    }

    void describe(std::int64_t talent) { addPopup(*this, "ZhanhunjinengPanel", {talent}); }

    // Runs act only on a yes. The texts fill the question, and the question about leaving sits a
    // little lower or higher than the others by its own y value.
    FloatPanel& ask(int question, Callback act, const std::vector<Value>& texts = {}) {
        FloatPanel& dialog = openFloatPanel(*this, question, onYes(std::move(act)), texts);
        dialog.setPosition({130, question == leaveQuestion ? 95.0f : 105.0f});
        return dialog;
    }

    void replace() {
        // changes covers washing and both ways of placing, so a tap during any of these requests
        // does nothing.
        if (!hadPending || isPending(changes)) return;
        if (const std::string why = whyNoWashing(); !why.empty()) return g_client_errorcode_notify(why);
        if (filledTalentSlots() == 0) return uiNotify("", "", noSlotOpen);
        // After a successful placing hadPending is still true but nothing waits, so the method
        // must stop here.
        if (!pending) return;
        const auto place = [this] {
            // Tests for a pending request again, because the question can stay open between the
            // tap and this call.
            sendUnlessPending(changes,
                              functionRequest(book ? FuncProp::ws_select_slot : FuncProp::hero_clear_ok,
                                              selected - 1, book ? book : pending));
        };
        // An equal or better grade is placed at once. Grade 2 over grade 4 asks first.
        if (gradeOf(pending) >= gradeOf(talentIn(selected))) return place();
        ask(worseTalentQuestion, place);
    }

    void wash() {
        if (isPending(changes)) return;
        if (const std::string why = whyNoWashing(); !why.empty()) return g_client_errorcode_notify(why);
        if (heldPills() < 1) return g_client_errorcode_notify("error_warsoul_talent_notenough");
        const auto send = [this] { sendUnlessPending(changes, functionRequest(FuncProp::hero_clear)); };
        // A waiting talent below purple is given up without a question. Grade 3 is named "紫色" in
        // the question and a higher one "橙色".
        if (gradeOf(pending) < purple) return send();
        ask(washAwayQuestion, send, {gradeOf(pending) == purple ? "紫色" : "橙色"});
    }

    void leave() {
        // pending changes only with the answer, so a washing request still on its way must be
        // tested separately.
        if (!pending && !isPending(FuncProp::hero_clear)) return close(); // washing brings a new talent
        ask(leaveQuestion, [this] { close(); }).setisneedcolse(false);
    }

    std::int64_t pending, book; // 0 for none
    int selected = 1;
    bool hadPending = false; // before that, the replace button does nothing
    // All requests that change the waiting talent.
    const RequestKind changes =
        RequestKind(FuncProp::hero_clear) | FuncProp::hero_clear_ok | FuncProp::ws_select_slot;
    Image& waiting = find<Image>("Image_0");
};

// A class without a colour gives the default Colour.
Colour colourOf(const Value& listed) { return colourOfClass(listed["color"]).value_or(Colour{}); }

class TalentTip : public Tip {
protected:
    struct Widgets {
        const char *icon, *name, *text;
    };

    explicit TalentTip(const OpenArgs& open) : Tip(open) { setPosition(windowPlace); }

    // Lookups stay inside the given node, so the rows of a list can use the same widget names.
    // Without a gene the icon is left alone, but name and text are still set.
    void show(const Node& in, Widgets widgets, std::int64_t talent, Colour colour) {
        const Value gene = gdGenes[talent];
        if (gene) find<Image>(widgets.icon, &in).setPicture(iconOf(gene));
        auto& name = find<Label>(widgets.name, &in);
        name.setText(gene["name"].text());
        name.setColour(colour);
        find<RichText>(widgets.text, &in).setRuns(richRuns(gene["desc"].text()));
    }
};

class ZhanhunjinengPanel final : public TalentTip {
public:
    explicit ZhanhunjinengPanel(const OpenArgs& open) : TalentTip(open) {
        // Supplies only the colour; name and text come from gdGenes. If no row names the talent,
        // this stays empty and the default colour is used.
        Value listed; // the last row that names it
        for (const Value& row : gdWSTalentViewList.value().list())
            if (row["gene_id"] == open.value(1)) listed = row;
        show(layout(), {"Image_74", "Label_41", "Label_43"}, open.value(1).num(), colourOf(listed));
    }
};

// Lists all talents.
class ZHjinengPanel final : public TalentTip {
public:
    explicit ZHjinengPanel(const OpenArgs& open) : TalentTip(open) {
        auto& list = find<ListView>("ListView_9");
        for (const Value& listed : gdWSTalentViewList.value().list()) {
            Widget& row = list.addItem();
            // Each row gets its own closing tap, so a row added elsewhere would need one too.
            closeOnTap(row);
            show(row, {"Image_10", "Label_5", "Label_7"}, listed["gene_id"].num(), colourOf(listed));
        }
    }
};

// The pop-ups are opened by these names, here and from the aptitude page, so a changed name must
// be changed in those calls as well.
const ScreenOf<ZhanhuntianfuPanel> slots{"ZhanhuntianfuPanel"};
const ScreenOf<ZhanhunjinengPanel> detail{"ZhanhunjinengPanel"};
const ScreenOf<ZHjinengPanel> catalogue{"ZHjinengPanel"};

} // namespace
