/*
 * Plays a map's story page by page over the main screen. A message about entering a map looks up a
 * story that the player hasn't seen; a tap turns the page, and the last page, the skip picture,
 * the timer or a closeStoryPanel event ends it. While it runs the main interface is held hidden
 * and the player stands still. Every ending goes through endStory(), which undoes this and sets
 * the player going again.
 */
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/guide/guide.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/world/hud_rules.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Time for one page; when it runs out the whole story ends, not just the page.
constexpr double pageSeconds = 30;
constexpr IdSet foughtThrough{{1040, 1099}};
constexpr int companionsMap = 1138;

std::string ownPortrait() {
    return format("story_%s%d.png", jobInPictures(HeroData::getJob()), HeroData::getGender());
}

void standStill() {
    SceneFunc::stopAutoMoving();
    SceneFunc::closeAutoAttack();
}

// Stays hidden on the main screen, and shows a map's story when the player first enters the map.
class StoryPanel final : public Screen {
public:
    explicit StoryPanel(const OpenArgs& open) : Screen(open) {
        layout().onTap([this] { turnPage(); });
        // Puts the panel into its hidden state, and like any ending also starts auto attack or the
        // next task.
        endStory();
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageMapSelfEnterNotify")) {
            const int map = static_cast<int>(gdvorlen::get_data("scene", "scene_id").num());
            checkStoryByScene(map);
            if (map == companionsMap && g_user_hero_get_count() < 1) openScreen("HeroloadingPanel");
        }
        // The scene's response can come with a story already open, so the player is stopped once
        // more.
        if (event.is("msg_finish", "HandleMessageEnterSceneResponse") && page != 0) standStill();
        if (event.is("ui_notify", "closeStoryPanel")) endStory();
    }

private:
    void onClosed() override { coverMainInterface(false); }

    // While a story is shown, other screens that close don't bring the main interface back.
    void coverMainInterface(bool covers) {
        // Acts only on a change, so repeated calls, as from endStory() and then onClosed(), don't
        // release the hold twice.
        if (std::exchange(isCovering, covers) != covers) holdMainInterfaceHidden(covers);
    }

    void checkStoryByScene(int map) {
        const std::int64_t story = unseenStory(map);
        if (!story) return;
        pages = gdStory[story]["step"];
        // turnPage() counts up before it reads, so this makes it show page 1.
        page = 0;
        layout().setEnabled(true);
        coverMainInterface(true);
        standStill();
        sharedState->g_show_story_panel = true;
        turnPage();
        markStorySeen(story);
    }

    // Reading past the last page gives an empty value, which ends the story; one without pages
    // ends at once.
    void turnPage() {
        const Value shown = pages[++page];
        if (!shown) return endStory();
        left.setEnabled(shown["pic_dir"] == 0);
        const bool isOnRight = shown["pic_dir"] == 1;
        right.setEnabled(isOnRight);
        const Panel* side = isOnRight ? &right : &left;
        find<Image>("Image_Entity", side)
            .setPicture(loosePicture(shown["is_role"] == 1 ? ownPortrait() : shown["pic"].text()));
        find<Label>("Label_Text", side).setText(shown["text"].text());
        auto& skip = find<Image>("Image_Skip", side);
        skip.onTap([this] { endStory(); });
        skip.setEnabled(shown["skip"] == 1);
        // Each page gets its full time, so the timer of the page before must go first.
        stop(timer);
        timer = after(pageSeconds, [this] { endStory(); });
    }

    // Also runs when no story is open. The hold is released before the main interface is shown.
    void endStory() {
        layout().setEnabled(false);
        page = 0;
        stop(timer);
        coverMainInterface(false);
        showMainInterface(); // even if no story was shown
        sharedState->g_show_story_panel = false;
        // On these maps the fight goes on, and elsewhere the main quest does.
        if (foughtThrough(SceneFunc::getCurrentMapID())) return SceneFunc::openAutoAttack();
        guidehelper::startNextMainLineTask();
    }

    Panel& left = find<Panel>("Panel_Left");
    Panel& right = find<Panel>("Panel_Right");
    Value pages;
    int page = 0; // from 1 while a story is shown
    int timer = 0;
    bool isCovering = false;
};

const ScreenOf<StoryPanel> registered{"StoryPanel"};

} // namespace
