/*
 * Shows the road one chapter at a time and lets the player start stages, open reward boxes and
 * turn pages. showChapter() clears the layout and builds the page anew from the current progress,
 * so it serves for opening, turning, claiming and levelling up alike. The cleared stages fix the
 * highest chapter that can be turned to. Taps on stages and boxes open popups, and a claimed gift
 * comes back through onAnswer().
 */
#include "core/common_func.h"
#include "core/screen_layer.h"
#include "engine/action.h"
#include "logic/activity/instances.h"
#include "logic/activity/road_rewards.h"
#include "logic/client/user_data.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/text/colour.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/own_role.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr const char* savedPage = "tianguan_page";
constexpr int boxes = 3, stars = 3, fullStamina = 100;
// Applies to swipes to the right only.
constexpr float swipeBack = 50;
constexpr Colour beige{201, 192, 173}, lightBlue{115, 222, 253};

// The dominate road, one chapter per page: its stages, its boxes, and the stamina, tokens and ingots that the
// player can spend.
class DominateRoadPanel final : public Screen {
public:
    explicit DominateRoadPanel(const OpenArgs& open) : Screen(open, ""), chapter(firstPage(open)) {
        openAsWindow([] {});
        showChapter();
        // A change here redraws only the amounts. A new level can unlock stages, so it rebuilds
        // the page, once the touch is over.
        follow(
            *this, [] { return std::tuple(stamina(), tokens(), ownIngots()); }, [this] { showHoldings(); });
        follow(*this, roleLevelWeight, [this] { afterTouch(layout(), [this] { showChapter(); }); });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::get_zzzl_gift || result != Error::Success) return;
        // The answer doesn't name the kind of box, so each kind is compared with the request it
        // answers. Chapter and box then come from that request's fields.
        for (const RoadBox::Kind kind : {RoadBox::ForStages, RoadBox::ForStars})
            if (answersRequest({function, {kind}})) flyGift({kind, answeredValue(2), answeredValue(3)});
        showChapter();
    }

private:
    // Call only after answersRequest() has matched, as it reads the answered request without a
    // test.
    static int answeredValue(int field) {
        return static_cast<int>(answeredRequest()->fields[field].value.num());
    }

    void flyGift(RoadBox box) {
        flyItems(*this, itemsOfRoadGift(giftOfRoadBox(box)), {.from = {436, 400}, .to = {850, 70}});
    }

    int firstPage(const OpenArgs& open) const {
        // Reading the flag also clears it, so it sends just one opening to the highest chapter.
        if (std::exchange(sharedState->g_isOpenZX_DominateRoadPanel, false)) return highest;
        // With 1 as the first value, the event holds an NPC instead of a stage.
        const bool hosted = open.value(1).num() == 1;
        if (const auto asked = RoadStage::ofEvent(open.eventValue(2).num()); !hosted && asked.exists())
            return asked.chapter;
        const std::int64_t saved = savedForRole(savedPage).num();
        // A page never saved or out of range falls back to the highest chapter.
        return saved >= 1 && saved <= roadChapters ? static_cast<int>(saved) : highest;
    }

    void onClosed() override { saveForRole(savedPage, chapter); }

    void leave() {
        close();
        CommonFunc::hideAllPanels();
    }

    void turn(int by) {
        // Stops at chapter 1 going back and at the highest reached chapter going forward.
        if (by < 0 ? chapter == 1 : chapter >= highest) return;
        chapter += by;
        showChapter();
    }

    void showChapter() {
        // Drops the old page with its arrows and handlers, so everything below has to be set up
        // again. Widgets found before this point must not be used after it.
        layout().removeChildren();
        // Layout names run one behind: chapter 1 uses DominateItem, chapter 3 uses DominateItem_2.
        auto page = loadWidget(chapter == 1 ? "DominateItem" : format("DominateItem_%d", chapter - 1));
        if (page) layout().addChild(std::move(page));
        find<Button>("Button_165").onTap([this] { leave(); });
        find<Image>("Label_JJ_0").setPicture(format("artifacts_nub_%d.png", chapter));
        find<Image>("Label_JJ").setVisible(false);
        find<Image>("Image_11").setPicture(format("data-a/ui/unplist/tianguan_mian_map%d.jpg", chapter));
        // The chapter's first stage stands for the whole chapter: its rebirth and level decide
        // whether the cover shows.
        const Value needs = gdEventData[RoadStage{chapter, 1}.event()];
        find<Widget>("Image_100").setVisible(!roleHasBoth(needs["reborn"].num(), needs["requirelvl"].num()));
        for (int stage = 1; stage <= stagesOfChapter; ++stage) showStage({chapter, stage});
        for (int box = 1; box <= boxes; ++box) {
            showBox({RoadBox::ForStages, chapter, box});
            showBox({RoadBox::ForStars, chapter, box});
            showStarProgress(box);
        }
        showHoldings();
        showGuide();
        offerPaging();
    }

    void showStage(RoadStage stage) {
        auto& cell = find<Image>(format("boss%d", stage.stage));
        const bool tooLow = HeroData::getLevel() < gdZZZLData[chapter]["reqlevel"].num();
        // Counts from the next stage to play. With 4 cleared, stage 5 gives 0 and is playable,
        // stage 6 gives 1 and shows as locked, and stage 7 gives 2 and is hidden.
        const std::int64_t ahead = stage.number() - (clearedStages() + 1), best = bestStars(stage);
        const bool playable = !tooLow && ahead <= 0;
        // Below the chapter's level only its first stage shows, and a tap on it says why.
        cell.setVisible(tooLow ? stage.stage == 1 : ahead <= 1);
        for (int k = 1; k <= stars; ++k) {
            auto& star = find<Widget>(format("star%d", k), &cell);
            star.setGrey(k > best);
            star.setVisible(playable || k <= best);
        }
        if (tooLow) cell.onTap([] { g_client_errorcode_notify_with_str("您的等级不足！"); });
        if (!playable) return cell.setPicture("dominate_icon2.png");
        // Stages are shown in rising order, so the arrow ends up at the last playable one.
        pointAt(cell, 90);
        cell.onTap([this, stage] {
            addPopup(*this, "DominateRoadBarrier",
                     {stage.event(), stage.chapter, stage.stage, bestStars(stage)});
        });
    }

    void showBox(RoadBox box) {
        const bool forStages = box.kind == RoadBox::ForStages;
        const RoadBox::State state = box.state();
        auto& button = find<Button>(format(forStages ? "Button_box%d" : "Star_box%d", box.box));
        button.setGrey(state == RoadBox::Locked);
        button.setFocused(state == RoadBox::Claimed);
        // A claimed stage box can't be opened again, but a claimed star box still shows its
        // contents.
        button.setEnabled(!forStages || state != RoadBox::Claimed);
        if (state == RoadBox::Claimable) addEffect(button, Effect::roadBoxGlow);
        button.onTap([=, this] {
            addPopup(*this, "DominateTipsOne",
                     {giftOfRoadBox(box), state, box.box, forStages ? box.box : 0, box.chapter, box.kind});
        });
    }

    void showStarProgress(int box) {
        // The three boxes need 10, 20 and 30 stars. With 14, the first is lit and the second reads
        // 14/20 in grey.
        const std::int64_t total = starsOfChapter(chapter), needed = 10 * box;
        const bool claimed = RoadBox{RoadBox::ForStars, chapter, box}.state() == RoadBox::Claimed;
        auto& item = find<Widget>(format("star%d", box), &find<Widget>("Image_73"));
        item.setGrey(total < needed);
        find<Label>("Label_num", &item)
            .setText(claimed && total >= needed ? "已领取" : format("%d/%d", total, needed));
    }

    static std::int64_t stamina() { return HeroData::getProp(EntityProp::attr_physical_power); }
    static int tokens() { return CommonFunc::getItemCount(sweepToken); }

    void showHoldings() {
        const auto show = [this](const char* name, std::int64_t amount, Colour colour) {
            find<Label>(name).setNumber(amount);
            find<Label>(name).setColour(colour);
        };
        show("cost1", stamina(), stamina() > fullStamina ? lightBlue : beige);
        // No tokens left shows as a red 0.
        show("cost", tokens(), tokens() ? beige : *g_get_color("r"));
        find<Label>("cost2").setText(format("/%d", fullStamina));
        find<Label>("Label_53_1").setNumber(ownIngots());
    }

    // Moves the arrow from the stage to play next to a box that can be claimed, if there is one.
    void showGuide() {
        bool unclaimed = false;
        // Counts down, so that with several claimable boxes the arrow ends at the one with the
        // lowest number.
        for (int box = boxes; box >= 1; --box) {
            const RoadBox::State state = RoadBox{RoadBox::ForStages, chapter, box}.state();
            unclaimed |= state != RoadBox::Claimed;
            if (state == RoadBox::Claimable) pointAt(find<Button>(format("Button_box%d", box)), 60);
        }
        auto& holder = find<Widget>("Image_33");
        // Once all stage boxes are claimed the arrow disappears, except in the highest reached
        // chapter while there are more to come.
        holder.setVisible(unclaimed || (chapter >= highest && chapter < roadChapters));
        // Only the picture bobs, inside its holder, so it doesn't disturb the place set by
        // pointAt().
        holder.add<Image>("tianguan_arrow.png")
            .run(forever(sequence({moveBy(0.8, {0, 10}), moveBy(0.8, {0, -10})})));
    }

    void pointAt(const Node& target, float above) {
        find<Widget>("Image_33").setPosition(target.position() + Point{0, above});
    }

    void offerPaging() {
        addArrow("Button_Left", 40, -1).setEnabled(chapter > 1);
        Button& next = addArrow("Button_Right", canvasSize.w - 40, 1);
        // On the last chapter there is no next arrow. On the highest reached one it shows but
        // can't be used.
        next.setEnabled(chapter < roadChapters);
        setUsable(next, chapter < highest);
        find<Widget>("Panel_1").onTouch([this](const Touch& touch) {
            const float dx = touch.at.x - touch.start.x;
            // Any drag to the left turns forward, but one to the right needs 50: -5 goes on, 30
            // does nothing, 60 goes back. A tap without movement gives 0 and does nothing.
            if (touch.phase == TouchPhase::Ended && (dx < 0 || dx >= swipeBack)) turn(dx < 0 ? 1 : -1);
        });
    }

    Button& addArrow(const char* name, float x, int by) {
        auto& arrow = layout().add<Button>("img_greenarrow.png");
        arrow.setName(name);
        arrow.setSize({56, 72});
        arrow.setPosition({x, canvasSize.h / 2});
        // The direction doubles as the scale, so -1 mirrors the picture for the left arrow.
        arrow.setScale(static_cast<float>(by), 1);
        arrow.onTap([this, by] { turn(by); });
        return arrow;
    }

    // Must stay declared before chapter, because firstPage() reads it while chapter is being
    // initialised. The cap keeps it valid when every stage is cleared.
    const int highest = std::min(RoadStage::ofNumber(clearedStages() + 1).chapter, roadChapters);
    int chapter;
};

const ScreenOf<DominateRoadPanel> registered{"DominateRoadPanel"};

} // namespace
