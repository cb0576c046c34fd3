// The button that sends the role to the nearest fishing point, and the progress bar of a catch.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/cross_server.h"
#include "core/game_data.h"
#include "core/scene_func.h"
#include "logic/activity/island.h"
#include "logic/enums.h"
#include "logic/items/item_store.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "screens/activity/gathering_bar.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/news.h"
#include "value/run.h"

namespace {

// A cell of the map, and the direction that goFishing() hands over with it.
struct FishPoint {
    int x, y, dir;
};
constexpr FishPoint CangQiongFishPoint[] = {
    {96, 28, 2},  {97, 35, 2},  {96, 47, 2},  {97, 56, 2},  {98, 65, 2},  {101, 97, 3}, {98, 102, 3},
    {95, 105, 3}, {87, 116, 3}, {81, 122, 3}, {40, 126, 5}, {36, 122, 5}, {33, 119, 5}, {30, 116, 5},
    {18, 107, 5}, {15, 104, 5}, {11, 100, 5}, {22, 9, 0},   {28, 9, 0},   {60, 6, 0},   {66, 7, 0}};

// Shared by the two screens: the progress bar sets it while it is open, and the button reads it to
// refuse a second trip and to ignore changes of equipment.
Run<bool> g_current_isfishing;
Run<std::int64_t> coveringLook; // a special look that covers the weapon, or 0

bool isFishing() { return HeroData::getProp(EntityProp::attr_in_fishing) > 0; }

std::int64_t wornWeapon() { return gdUserItem.at(ItemPosition::ItemPosition_Equip_Weapon)->sid; }

// Stores 0 if the weapon on show is the one that is worn. putRodAway() then looks up the worn
// weapon afresh instead of bringing back an outdated look.
void rememberLook() {
    const std::int64_t look = CommonFunc::getDressId(HeroModelType::Type_Weapon);
    *coveringLook = look == wornWeapon() ? 0 : look;
}

// The player may have put on another weapon during the catch.
void putRodAway() {
    CommonFunc::setDress(HeroModelType::Type_Weapon, *coveringLook ? *coveringLook : wornWeapon());
}

// Compares squared distances, which have the same order as the real ones and need no root. From
// (96, 40) the point (97, 35) wins with 1 + 25 = 26 against 49 for (96, 47). On a tie the earlier
// point in the table stays. The result is null if no square is below 999999.
const FishPoint* nearestPoint() {
    const GameData::Cell at = GameData::getRolePosition();
    const FishPoint* nearest = nullptr;
    int least = 999999;
    for (const FishPoint& point : CangQiongFishPoint) {
        const int distance = (point.x - at.x) * (point.x - at.x) + (point.y - at.y) * (point.y - at.y);
        if (distance >= least) continue;
        least = distance;
        nearest = &point;
    }
    return nearest;
}

class CangqiongFishPanel final : public Screen {
public:
    explicit CangqiongFishPanel(const OpenArgs& open) : Screen(open) {
        hideWithMainInterface();
        *g_current_isfishing = false;
        rememberLook();
        find<Button>("Button_fish").onTap([this] { goFishing(); });
    }

    void onEvent(const Event& event) override {
        // During a catch the look in the weapon's place may be the rod. Remembering it then would
        // make putRodAway() put the rod back in the hand.
        const bool holdsRod = *g_current_isfishing || isFishing();
        if (event.is("msg_change", "HandleMessageEntityEquipChangeNotify") && !holdsRod) rememberLook();
    }

private:
    void onClosed() override {
        AudioFunc::playSound(SoundEffect::uiclose);
        showMainInterface();
    }

    void goFishing() const {
        if (*g_current_isfishing) return;
        if (CommonFunc::getItemCount(Island::bait) < 1)
            return g_client_errorcode_notify("error_CrossServerMaterialNotEnough");
        const FishPoint* point = nearestPoint();
        if (!point) return;
        SceneFunc::closeAutoAttack();
        SceneFunc::AutoMoveToMapPos(map, point->x, point->y, 0);
        CommonFunc::setRoleAutoMoveToFishState(true, point->dir);
    }

    // The points carry no map of their own, so the walk goes to the map the role was on when this
    // screen opened.
    const int map = SceneFunc::getCurrentMapID();
};

class CangqiongdaoFishProgressbar final : public GatheringBar {
public:
    explicit CangqiongdaoFishProgressbar(const OpenArgs& open) : GatheringBar(open) {
        start({.start = 0, .step = 0.1, .effect = Effect::fishing});
        // Looks at the property itself once a second, so the bar also closes if no change event
        // announces the end of the catch.
        every(1, [this] {
            if (!isFishing()) close();
        });
    }

private:
    // A change of the player ends the bar only if it concerns the fishing property and that is no
    // longer set. Other changes of the player are answered with false here and don't reach the
    // base class.
    bool isEndedBy(const Event& event) const override {
        if (event.is("msg_change", playerChanged))
            return event.value(2).num() == EntityProp::attr_in_fishing && !isFishing();
        return GatheringBar::isEndedBy(event);
    }
    bool isEndedByLoss(std::int64_t life) const override { return life <= 0; } // unlike the other bars
    void onStopped() override { close(); }
    void onOpened() override { *g_current_isfishing = true; }

    // The look is restored on closing, so it comes back whichever way the bar ended.
    void onClosed() override {
        *g_current_isfishing = false;
        putRodAway();
        GatheringBar::onClosed();
    }
};

const ScreenOf<CangqiongFishPanel> button{"CangqiongFishPanel"};
const ScreenOf<CangqiongdaoFishProgressbar> bar{"CangqiongdaoFishProgressbar"};

} // namespace
