// Combines four fragments of an artifact into one of the next grade.
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/items/fragment_ids.h"
#include "logic/runtime/requests.h"
#include "screens/parts/news.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "screens/parts/ways_to_get.h"

namespace {

constexpr int help = 112;

// A recipe's kind is the number that opens the tip and goes out with the request, while source is
// the item whose count limits composing.
struct Recipe {
    int kind, source;
    const char *title, *text;
};
constexpr Recipe middle{1, Fragment::lowArtifact, "合成中级神器碎片", "低级神器碎片x4=中级神器碎片"},
    high{2, Fragment::middleArtifact, "合成高级神器碎片", "中级神器碎片x4=高级神器碎片"};

class FragmentPanel final : public Screen {
public:
    explicit FragmentPanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        find<Button>("Button_exchange1_0").onTap(openOver(*this, "shenqiTips", {middle.kind}));
        find<Button>("Button_exchange2_0").onTap(openOver(*this, "shenqiTips", {high.kind}));
        offerHelp(find<Button>("Button_tips_0"), *this, help);
        closeOnTap("Button_close_0");
    }
};

class CompositionTip final : public Screen {
public:
    // Any number other than 2, including a missing one that doesn't compare equal, ends in the
    // middle recipe.
    explicit CompositionTip(const OpenArgs& open)
        : Screen(open), recipe(open.value(1) == high.kind ? high : middle) {
        backdrop();
        find<Label>("Label_23_1_0").setText(recipe.title);
        find<Label>("Label_descr3_0").setText(recipe.text);
        closeOnTap("Button_close_0");
        compose.onTap([this] { composeOne(); });
        refresh();
    }

    void onEvent(const Event& event) override {
        if (changesItemCount(event)) refresh();
    }

    // The result isn't looked at, so the button is also brought up to date after a failure.
    void onAnswer(int function, int) override {
        if (function == FuncProp::artifact_fragment_compose) refresh();
    }

private:
    // Each tap composes one more, as long as the pending ones leave enough fragments for it.
    void composeOne() {
        // Fragments of pending requests still count as owned, so they are set aside here. With 9
        // fragments and one request pending, 8 are needed and the tap sends; with two pending, 12
        // are needed and it does nothing.
        const auto pending =
            static_cast<int>(countPending({FuncProp::artifact_fragment_compose, {recipe.kind}}));
        if (CommonFunc::getItemCount(recipe.source) >= Fragment::forNextGrade * (pending + 1))
            g_send_func_msg(FuncProp::artifact_fragment_compose, recipe.kind);
    }

    // Pending requests don't count here, so the button can look usable while composeOne still
    // holds a tap back.
    void refresh() { setUsable(compose, CommonFunc::getItemCount(recipe.source) >= Fragment::forNextGrade); }

    const Recipe& recipe;
    Button& compose = find<Button>("Button_ex3_0");
};

const ScreenOf<FragmentPanel> window{"shenqisuipianPanel"};
// This name must stay equal to the one that FragmentPanel passes to openOver.
const ScreenOf<CompositionTip> tip{"shenqiTips"};

} // namespace
