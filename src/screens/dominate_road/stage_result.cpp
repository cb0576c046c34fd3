/*
 * Presents the outcome of a road stage and leads on to the next stage or, after a defeat, to other
 * screens. A shared flag, which also tells the stage display that a result is open, is claimed
 * while the first panel is constructed and released when that panel closes. Victory fills in the
 * rewards and reveals the stars one by one; failure starts a countdown that closes the panel.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/offer_tips.h"
#include "core/scene_func.h"
#include "engine/action.h"
#include "logic/activity/dominate_road.h"
#include "logic/activity/instances.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/window_tags.h"
#include "logic/state/shared_state.h"
#include "logic/text/count_text.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "value/text.h"

namespace {

constexpr int stars = 3, itemCells = 2;

// Returns a reference, so the constructor can test and set the shared flag in one step with
// std::exchange.
bool& isOpenResult() { return sharedState->g_is_DominateData.isOpenResult; }

void offerTip(Widget& cell, std::int64_t item, bool bound = false) {
    cell.onTap([=] { CommonFunc::JieSuanShowItemTips(item, bound); });
}

// Shows whether the player has won a stage of the dominate road, and the rewards. If the result is reported
// again while this panel is open, the second panel stays empty.
class DominateRoadResultPanel final : public Screen {
public:
    // The order matters: the base class is initialised first and picks the layout while the flag
    // still has its old value, and only then does isFirst raise it. If the flag were raised
    // earlier, even the first panel would take itself for a repeat.
    explicit DominateRoadResultPanel(const OpenArgs& open)
        : Screen(open, isOpenResult() ? "" : "DominateRoadResult"),
          isFirst(!std::exchange(isOpenResult(), true)) {
        if (!isFirst) return;
        CommonFunc::addCover(*this);
        // A second event value of 0 means the stage was won. The third is then the number of stars
        // earned.
        if (open.eventValue(2) == Value(0))
            showVictory(open.eventValue(3).num());
        else
            showFailure();
        closeOnTap("Button_30_1");
        auto& next = find<Button>("Button_30_2");
        // Stages that follow each other have consecutive map ids. After the last stage map + 1 has
        // no stage, so there is nothing to go on to.
        next.setEnabled(RoadStage::ofEvent(map).exists() && RoadStage::ofEvent(map + 1).exists());
        next.onTap([this] {
            sharedState->g_is_DominateData_goNextInstance = true;
            close();
            SceneFunc::backToNormalMap();
            sendEntry(instanceRequest(map + 1));
        });
    }

private:
    void onClosed() override {
        showMainInterface();
        // Only the panel that raised the flag lowers it. Otherwise closing a repeated panel would
        // release the flag while the first is still open.
        if (isFirst) isOpenResult() = false;
    }

    void showBanner(const char* name, int effect, int sound) {
        auto& banner = find<Widget>(name);
        banner.setVisible(true);
        // The effect may be missing, in which case only the fade is skipped and the sound still
        // plays.
        if (Node* shine = addEffect(banner, effect, true)) shine->run(fadeOut(1.5));
        AudioFunc::playSound(sound);
    }

    void show(std::initializer_list<const char*> names) {
        for (const char* name : names) find<Widget>(name).setVisible(true);
    }

    void showVictory(std::int64_t earned) {
        showBanner("victory", Effect::victory, SoundEffect::wing);
        show({"pic3", "pic4", "Label_25", "Label_26"});
        const Value rewards = RoadStage::ofEvent(map).row()["rewards"];
        find<Label>("Label_25").setText(myriadText(rewards["exp"].num()));
        find<Label>("Label_26").setText(myriadText(rewards["money"].num()));
        offerTip(find<Widget>("Image_Experience"), 1);
        offerTip(find<Widget>("Image_Gold"), 2);
        const std::vector<Reward> items = rewardsIn(rewards["items"]);
        // Shows at most two items, so a third or later reward gets no cell. With a single item
        // only pic1 appears, and with none the loop doesn't run.
        for (int k = 0; k < std::min<int>(itemCells, std::ssize(items)); ++k) {
            auto& cell = find<Widget>(format("pic%d", k + 1));
            cell.setVisible(true);
            showItem(cell, items[k]);
            offerTip(cell, items[k].item, items[k].bound);
        }
        centreSlots(layout(), "pic%d");
        // The stars follow at 0.5, 0.8 and 1.1 seconds. With 2 earned, the third is revealed in
        // its unearned picture and without the effect. k and earned are copied because the
        // callbacks run after this method has returned.
        for (int k = 1; k <= stars; ++k) after(0.2 + 0.3 * k, [=, this] { reveal(k, k <= earned); });
    }

    void reveal(int number, bool earned) {
        auto& star = find<Image>(format("star%d", number));
        star.setVisible(true);
        if (!earned) return star.setPicture("tianguan_star_sel.png");
        addEffect(star, Effect::resultStar, true);
    }

    void showFailure() {
        showBanner("failure", Effect::failure, SoundEffect::lose);
        show({"Label_28", "Image_26", "Image_27", "Image_19", "Button_28", "Image_20", "Button_29"});
        find<Button>("Button_28").onTap([this] { leaveFor("SmallAssistant", 3); });
        find<Button>("Button_29").onTap([this] { leaveFor("ShopPanel", 2); });
        // The count drops before it is shown, so the first tick reads 9s and the tenth 0s. The
        // eleventh makes it negative and closes the panel.
        every(1, [this] {
            if (--secondsLeft < 0)
                close();
            else
                find<Label>("Label_28").setText(format("%ds", secondsLeft));
        });
    }

    void leaveFor(const char* screen, int tab) {
        g_dispatcherEvent("ui_close", "", "GameUI", {TAG_DOMINATE_PANEL, 0, 0, 0, 0});
        openScreen(screen, tab);
        close();
    }

    const bool isFirst;
    // Read once on opening, so map + 1 still means the following stage after the player has been
    // sent back to the normal map.
    const int map = SceneFunc::getCurrentMapID();
    int secondsLeft = 10;
};

const ScreenOf<DominateRoadResultPanel> registered{"DominateRoadResultPanel"};

} // namespace
