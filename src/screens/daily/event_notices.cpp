/*
 * Two notices that tell the player about an activity and take them to it. Their common base keeps
 * the activity id from the first open value, fills in the labels and passes taps on the teleport
 * button to go(). Each notice has its own go(): one opens the guild screen for guild events,
 * travels and closes, while the other checks several special cases first and stays open.
 */
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/activity/timed_events.h"
#include "logic/guild/guild_data.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/screen.h"
#include "logic/state/world_data.h"
#include "screens/parts/effect.h"
#include "screens/parts/pictures.h"

namespace {

// Announces the activity whose id it is opened with: its name, its time and a button that leads there.
class EventNotice : public Screen {
protected:
    explicit EventNotice(const OpenArgs& open) : Screen(open), event(open.value(1).num()) {
        find<Label>("Label_Name").setText(gdEventData[event]["name"].text());
        find<Label>("Label_Time").setText(currentSlotText(event));
        // Runs at a tap, after construction, so the call reaches the subclass's go() although it
        // is pure virtual here.
        teleport.onTap([this] { go(); });
    }

    virtual void go() = 0;

    const int event;
    Button& teleport = find<Button>("Button_cs");
};

class ActivityOpenDescPanel final : public EventNotice {
public:
    explicit ActivityOpenDescPanel(const OpenArgs& open) : EventNotice(open) {
        find<Image>("Image_Icon").setPicture(loosePicture(gdEventData[event]["icon"].text() + ".png"));
        closeOnTap("Button_Close");
    }

private:
    void go() override {
        constexpr int activityTab = 4;
        // Without a guild the panel opens at tab 0 instead of 4. Travel follows in either case.
        if (isGuildEvent(event)) openScreen("GuildPanel", GuildData::hasGuild() ? activityTab : 0);
        travelToEvent(event);
        close();
    }
};

// Stays open, even after a teleport, until the player moves to the cross-server.
class HdOpenTips final : public EventNotice {
public:
    explicit HdOpenTips(const OpenArgs& open) : EventNotice(open) {
        addEffect(teleport, Effect::teleportGlow);
    }

    void onEvent(const Event& heard) override {
        if (heard.is("msg_finish", "SetCrossServerTypeFinish") && isOnCrossServer()) close();
    }

private:
    static constexpr int fieldBattleNpc = 12126, firstTab = 1;

    void go() override {
        // An id of 0 or less and EID::mnhs skip this test and go on to the cases below.
        if (event > 0 && event != EID::mnhs && HeroData::isInEvent(event))
            return g_client_errorcode_notify_with_str("您已在该场景");
        if (event == EID::yzlxc) {
            SceneFunc::closeAutoAttack();
            return SceneFunc::teleportToNpc(fieldBattleNpc);
        }
        if (isGuildEvent(event)) return openScreen("GuildHegemonyPanel", firstTab);
        if (wayToEvent(event) == EventWay::ToNpc) {
            // The escort test comes first, so a refused tap leaves auto attack as it was.
            if (blockedByEscort()) return;
            SceneFunc::closeAutoAttack();
        }
        travelToEvent(event);
    }
};

const ScreenOf<ActivityOpenDescPanel> description{"ActivityOpenDescPanel"};
const ScreenOf<HdOpenTips> opening{"HdOpenTips"};

} // namespace
