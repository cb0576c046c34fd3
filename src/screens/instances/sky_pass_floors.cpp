/*
 * Builds a page for each floor with its entry conditions, its rewards by rating and either its
 * guardian or its boss. Empty pages are added first, and then a copy of the loaded model is put
 * into each, row by row. Two things redraw parts of the pages later: a change of the entries used
 * or of the player's level updates the entry part, and a successful claim updates the flags of the
 * rewards. Both find a page's content by its tag.
 */
#include "core/anim_element.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "logic/activity/instances.h"
#include "logic/activity/sky_pass.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/network.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/world_data.h"
#include "logic/text/colour.h"
#include "screens/parts/effect.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <set>

namespace {

constexpr int helpRow = 40, viewTag = 0;
// Less than levelsPerRebirth: here, the levels from 100 on make up for a missing rebirth.
constexpr int levelsOfRebirth = 100;

// "1时2分5秒", "1时0秒"
std::string timeText(std::int64_t seconds) {
    // Zero or less counts as no time at all.
    if (seconds <= 0) return "无";
    const std::int64_t hours = seconds / Seconds::hour, minutes = seconds % Seconds::hour / 60;
    // Hours and minutes are left out when they are 0, but the seconds always appear: 3725 gives
    // "1时2分5秒" and 3600 gives "1时0秒".
    return (hours ? format("%d时", hours) : "") + (minutes ? format("%d分", minutes) : "") +
           format("%d秒", seconds % 60);
}

// One page for each floor of the sky pass. It has no close button, because the core closes it.
class TianGuanPanel final : public Screen {
public:
    explicit TianGuanPanel(const OpenArgs& open) : Screen(open) {
        const int floors = gdTGGiftData.value().size();
        // All pages exist before the first is filled, so the arrows know the full number of pages
        // from the start.
        for (int floor = 0; floor < floors; ++floor) pages.addPage(std::make_unique<Panel>(pages.size()));
        setUpArrows();
        // If the model couldn't be loaded, no row is filled and the pages stay empty.
        rowByRow(
            pages, model ? floors : 0,
            [this](int number) {
                const int floor = number - 1;
                fillPage(pageOf(floor).addChild(model->clone(), 0, viewTag), floor);
                // Turns along while the pages fill, up to the floor that was asked for. For floor
                // 2 it turns to 0, 1 and 2 and then stays there.
                if (floor <= CommonFunc::getCurrentPanelSymbol()) pages.turnTo(floor, false);
            },
            [this] { model.reset(); });
        follow(
            *this, [] { return std::pair(entriesUsed(), roleLevelWeight()); },
            [this] {
                // A page that isn't filled yet has no child with the tag and is skipped. It gets
                // the current values when fillPage() reaches it.
                for (int floor = 0; floor < pages.pageCount(); ++floor)
                    if (Node* view = pageOf(floor).childByTag(viewTag)) showEntry(*view, floorMap(floor));
            });
        onMessage(Network::MsgFuncDataOperatorResponse, [this](MessageReader& in) {
            // Each read moves on in the message, so the function has to be read before the result.
            const std::int64_t function = in.int16(), result = in.int16();
            if (function != FuncProp::TG_getReward || result != Error::Success) return;
            // A floor gets into `claimed` only through a button on its filled page, so the child
            // with the tag exists here.
            for (const int floor : claimed) showFlags(*pageOf(floor).childByTag(viewTag), floor);
        });
    }

private:
    // Relies on the container's children being the pages in the order of the floors.
    Node& pageOf(int floor) const { return *pages.inner().children()[floor]; }

    void setUpArrows() {
        for (const auto& [arrow, step] : {std::pair{&left, -1}, {&right, 1}}) {
            if (Node* effect = addEffect(*arrow, Effect::arrow); effect && step < 0) effect->setRotation(180);
            arrow->onTap([this, step = step] {
                // A step before the first page or past the last one is ignored.
                const int next = pages.page() + step;
                if (next >= 0 && next < pages.pageCount()) pages.turnTo(next);
            });
        }
        // The first page has nothing to its left. From the first turn on, the handler below sets
        // both arrows.
        left.setVisible(false);
        pages.onTurn([this](int page) {
            left.setVisible(page > 0);
            right.setVisible(page < pages.pageCount() - 1);
        });
    }

    void fillPage(Node& view, int floor) {
        const Value map = floorMap(floor);
        showEntry(view, map);
        showRewards(view, floor);
        // The best times lie in consecutive properties, one for each floor, so floor 3 is read at
        // the start plus 3.
        find<Label>("Label_BestTime", &view)
            .setText(timeText(HeroData::getProp(EntityProp::tg_best_clearance_time_begin + floor)));
        find<Label>("Label_Tip", &view).setText(gdTGGiftData[floor]["text"].text());
        offerHelp(find<Button>("Button_Help", &view), *this, helpRow);

        const int rating = bestRating(floor);
        // The model holds both scenes, and only the one made visible here is filled: the
        // guardian's at the top rating, otherwise the boss's.
        Widget& scene = find<Widget>(rating == topRating ? "Image_Shenjiang" : "Image_Boss", &view);
        scene.setVisible(true);
        find<Label>("Label_Count", &scene).setText(format("密境%d层", floor + 1));
        if (rating == topRating)
            showGuardian(scene, floor, map);
        else
            showBoss(scene, rating, map);
    }

    static std::int64_t entriesUsed() { return eventCounter(EID::ctg).x; }

    void showEntry(Node& view, const Value& map) {
        const std::int64_t limit = gdEventData[EID::ctg]["datax"].num(), left = limit - entriesUsed();
        Label& entries = find<Label>("Label_Num", &view);
        entries.setText(format("%d/%d", left, limit));
        entries.setColour(left ? plain : *g_get_color("r"));

        const std::int64_t rebirths = map["reborn"].num(), level = map["lvl"].num();
        find<Label>("Label_LvReq", &view).setText(rebirthLevelText(rebirths, level));
        Button& go = find<Button>("Button_Go", &view);
        // Rebirths and level become one number. If a floor needs 2 rebirths and level 80, that is
        // 280, so a player with 1 rebirth gets in from level 180 on.
        setUsableWithPicture(go, roleRebirths() * levelsOfRebirth + HeroData::getLevel() >=
                                     rebirths * levelsOfRebirth + level);
        go.onTap([id = map["id"].num()] { sendEntry(instanceRequest(EID::ctg, id)); });
    }

    Widget& rewardButton(const Node& view, int tier) {
        return find<Widget>(format("Button_Reward%d", tier), &view);
    }

    void showRewards(Node& view, int floor) {
        for (int tier = 1; tier <= topRating; ++tier)
            rewardButton(view, tier).onTap([item = floorGift(floor, tier)] {
                CommonFunc::showItemTips(item);
            });
        showFlags(view, floor);
        find<Button>("Button_Get", &view).onTap([this, floor] {
            // Noted before sending, so that the floor is known when the answer comes. The set
            // keeps a second tap from adding the floor again.
            claimed.insert(floor);
            sendOnce(FuncProp::TG_getReward, floor);
        });
    }

    void showFlags(const Node& view, int floor) {
        // A rating also covers the tiers below it: 2 flags tiers 2 and 1, and 0 flags none. Higher
        // tiers keep the look of the model.
        for (int tier = bestRating(floor); tier >= 1; --tier) {
            Image& flag = find<Image>("Image_Flag", &rewardButton(view, tier));
            flag.setVisible(true);
            flag.setPicture(
                loosePicture(claimBit(floor, tier).isSet() ? "word_yilingqu.png" : "word_kelingqu.png"));
        }
    }

    void showGuardian(Widget& scene, int floor, const Value& map) {
        const int record = WorldProp::tg_best_clearance_playerinfo_begin + floor;
        // Without a name the label keeps the text of the model.
        if (const std::string name = getWorldDataS(record); !name.empty())
            find<Label>("Label_Name", &scene).setText(name);
        Label& line = find<Label>("Label_Record", &scene);
        // The record holder sees how long the floor has been held up to now, so the time grows
        // with each opening. Others see the recorded time, if there is one.
        if (getWorldDataX(record) == HeroData::getPID())
            line.setText("守关时长:" + timeText(CommonFunc::getWorldTime() - getWorldDataY(record)));
        else if (getWorldDataZ(record) > 0)
            line.setText("挑战记录:" + timeText(getWorldDataZ(record)));

        const Outfit worn = g_get_best_clearance_player_equip(map["id"].num());
        auto guardian = createAnimElement();
        guardian->setCloth(worn.body);
        guardian->setWeapon(worn.weapon);
        guardian->setWing(worn.wings);
        find<Image>("Image_Animation", &scene).addChild(std::move(guardian));
    }

    void showBoss(Widget& scene, int rating, const Value& map) {
        Image& mark = find<Image>("Image_Evalution", &scene);
        mark.setVisible(rating > 0);
        // Only ratings below the top one get here, because fillPage() sends that one to
        // showGuardian().
        if (rating > 0) mark.setPicture(loosePicture(rating == 1 ? "word_S.png" : "word_SS.png"));
        const int monster = map["monsters"][1]["id"].num();
        auto boss = createAnimElementEx(monster, AnimElement::Monster);
        // Without an animation the scene still shows the floor and the mark.
        if (!boss) return;
        boss->setCloth(monster);
        boss->setScale(activity_get_boss_scale(monster));
        find<Image>("Image_Animation", &scene).addChild(std::move(boss));
    }

    PageView& pages = find<PageView>("PageView_Items");
    Widget& left = find<Widget>("Button_Left");
    Widget& right = find<Widget>("Button_Right");
    NodePtr model = loadWidget("TianGuanItem");
    // Members are initialised in the order of their declaration, so this has to stay below
    // `model`. It keeps the label's colour from before showEntry() can turn it red.
    const Colour plain = model ? find<Label>("Label_Num", model.get()).colour() : Colour{};
    // An answer doesn't name its floor, so it redraws all floors that were asked for.
    std::set<int> claimed;
};

const ScreenOf<TianGuanPanel> registered{"TianGuanPanel"};

} // namespace
