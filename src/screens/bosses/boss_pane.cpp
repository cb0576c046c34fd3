/*
 * Lists the bosses of one kind and describes the chosen one. The `kinds` table sets which groups
 * are listed, in what order, and whether places to teleport to, an entry with its conditions, or
 * nothing stands beside the list. select() leads from a row to its details, and refreshBossInfo()
 * hands over to refreshMapInfo() or refreshConditionInfo(). Watched values repeat parts of this
 * when tickets, the player's level or the living bosses change. Rows and `bosses` share their
 * positions, so both have to be rebuilt together.
 */
#include "core/anim_element.h"
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/seconds.h"
#include "logic/activity/boss_lists.h"
#include "logic/activity/instances.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/event_counter.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/count_down.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "value/text.h"

#include <algorithm>

namespace {

enum class Side { Places, Entry, None }; // what is shown beside the list

struct BossKind {
    std::vector<int> groups{}; // of gdBossChallenge
    bool livingOnly = false;   // the player can also teleport to these
    // False keeps the order of the table. Personal bosses need that, as privilegeAt() finds the
    // privilege bosses by their position at the end.
    bool byLevel = true;
    // select() then also starts a countdown to the respawn of the chosen boss.
    bool countsDown = false;
    Side side = Side::Places;
};

const std::map<std::int64_t, BossKind> kinds = {
    {1, {.groups = {2, 4, 5, 6}, .livingOnly = true}},
    {2, {.groups = {personalBosses}, .byLevel = false, .countsDown = true, .side = Side::Entry}},
    {3, {.groups = {2}}},                     // field
    {4, {.groups = {3}}},                     // rebirth temple
    {5, {.side = Side::None}},                // elite monsters, by map
    {6, {.groups = {4}, .countsDown = true}}, // constellation pavilion
    {7, {.groups = {5}}},                     // dark palace
    {8, {.groups = {6}}},                     // tower
};

constexpr Colour plainName{132, 117, 74}, chosenName{227, 218, 187};
// `byTransfer` and `byNpc` are values of a boss's `teleporttype`, which teleport() tells apart.
constexpr int dropCells = 10, placeLines = 3, facingPlayer = 4, byTransfer = 2, byNpc = 3;
constexpr int freeEvents[] = {1170, 1171, 1172}, raisedModels[] = {4101, 4301};
// Indexed by the result of privilegeAt(), so the order has to be that of the privilege bosses in
// the list.
constexpr const char* privilegePictures[privilegeBosses] = {"Image_52", "Image_52_0", "Image_52_0_1"};
constexpr const char* coolingPicture = "Image_57";

// An unknown kind falls back to one without groups instead of failing.
BossKind kindOf(const OpenArgs& open) {
    const auto known = kinds.find(open.value(1).num());
    return known == kinds.end() ? BossKind{} : known->second;
}

std::vector<Value> getBossDataTable(const BossKind& kind) {
    std::vector<Value> bosses = bossesOf(kind.groups);
    if (kind.livingOnly) std::erase_if(bosses, [](const Value& boss) { return !isAliveAnywhere(boss); });
    // The sort is stable, so bosses of the same level keep the order of their groups.
    if (kind.byLevel) std::ranges::stable_sort(bosses, {}, bossLevel);
    return bosses;
}

// The list of personal bosses ends with the privilege bosses. Returns which of them is at a position, from 0.
std::optional<int> privilegeAt(int position) {
    // With 10 personal bosses, 3 of them privileged, position 8 gives 8 - 1 - (10 - 3) = 0 and
    // position 10 gives 2. Position 7 gives -1 and so isn't one of them.
    const int place =
        position - 1 - (static_cast<int>(gdBossChallenge[personalBosses].length()) - privilegeBosses);
    return place >= 0 && place < privilegeBosses ? std::optional(place) : std::nullopt;
}

std::string respawnText(std::int64_t seconds) { return "重生时间:" + clockText(seconds % Seconds::day); }
std::string mapName(const Value& map) { return gdMaps[map.num()]["name"].text(); }

void teleport(std::int64_t type, std::int64_t target) {
    if (type == byTransfer) SceneFunc::teleportToMap(target);
    // Types other than these two lead nowhere.
    if (type != byNpc) return;
    if (HeroData::getProp(EntityProp::attr_event_in) == 0) SceneFunc::closeAutoAttack();
    SceneFunc::teleportToNpc(target);
}

// True means that entry is refused and the player has already been told why. Bosses that need no
// privilege give false. The level is checked before the claim, so the privilege window opens only
// for players who have reached the level.
bool refusesWithoutPrivilege(int event) {
    const std::optional<int> tier = bossPrivilege(event);
    if (!tier) return false;
    if (const std::int64_t level = gdFunctionList["privilege"]["needLevel"].num();
        HeroData::getLevel() < level) {
        g_client_errorcode_notify_with_str(format("特权功能%d级开启", level));
        return true;
    }
    if (isClaimed(HeroData::getProp(EntityProp::attr_privilege_boss), *tier)) return false;
    g_client_errorcode_notify_with_str("尚未开通该特权");
    openScreen("ExtremePrivilegePanel");
    return true;
}

// What the enter button does, depending on the player's current state.
Callback entryTo(const Value& boss, std::int64_t item, bool lacksItems) {
    // `shops` and `busy` are settled when the button is set up, while the privilege is checked at
    // the tap. The button therefore has to be set up again when tickets or level change, which
    // refreshConditionInfo() does. A player who lacks items is sent to the shop only if rebirths
    // and level would already do.
    const bool shops = lacksItems && roleHasBoth(boss["req_reborn"].num(), boss["req_lvl"].num());
    const bool busy = HeroData::getProp(EntityProp::attr_event_in) > 0;
    return [=, event = bossEvent(boss)] {
        if (shops) return openShopForEntry(item);
        if (busy) return g_client_errorcode_notify_with_str("活动中，无法传送");
        if (!refusesWithoutPrivilege(event)) sendEntry(instanceRequest(event));
    };
}

// Lists the bosses of one kind and shows the chosen one beside them. Opened with the kind and the
// row to select first.
class BossInnerPanel final : public Screen {
public:
    // The base class needs the layout's name before `kind` exists, so kindOf() is called for it
    // separately.
    explicit BossInnerPanel(const OpenArgs& open)
        : Screen(open, kindOf(open).side == Side::None ? "BossInner2Panel" : "BossInnerPanel"),
          kind(kindOf(open)) {
        if (kind.side == Side::None)
            listElites();
        else
            listBosses();
        const std::int64_t first = open.value(2) ? open.value(2).num() : 1;
        // An empty list or a row beyond its end leaves nothing chosen, and `chosen` stays 0.
        if (first >= 1 && first <= std::ssize(list.items())) select(first);
        if (kind.side == Side::Entry)
            follow(
                *this, [this] { return std::pair(tickets(), roleLevelWeight()); },
                [this] {
                    // Nothing may be chosen yet, and boss() needs a choice.
                    if (chosen) refreshConditionInfo();
                });
        if (kind.livingOnly)
            follow(
                *this, [this] { return livingPlaces(); },
                // The player may also be tapping on a teleport button, which would lead to another boss.
                [this] { afterTouch(*this, [this] { listAgain(); }); }, 1);
    }

    void onEvent(const Event& event) override {
        // Harmless for the other kinds: their `elites` is empty, so the loop has no rows to
        // update.
        if (event.is("msg_change", "refreshTimeLabel")) showEliteTimes();
    }

private:
    // Valid only while `chosen` is at least 1. Positions count from 1 and the vector from 0, so
    // position 1 reads bosses[0].
    const Value& boss() const { return bosses[chosen - 1]; }
    // A boss that names no item of its own takes the common instance scroll.
    std::int64_t ticket() const {
        const Value item = boss()["reqitemsid"];
        return item ? item.num() : instanceScroll;
    }
    // Also called by the watcher before anything is chosen, hence the 0.
    std::int64_t tickets() const { return chosen ? CommonFunc::getItemCount(ticket()) : 0; }
    Button& rowAt(int position) const { return static_cast<Button&>(*list.items()[position - 1]); }
    void show(const char* widget, bool shown) { find<Widget>(widget).setVisible(shown); }

    Button& setListItem(const Value& name) {
        list.addItem();
        // Read after adding, so the first row gets position 1.
        const int position = list.items().size();
        Button& row = rowAt(position);
        row.onTap([this, position] { select(position); });
        find<Label>("Label_46", &row).setText(name.text());
        return row;
    }

    void listBosses() {
        showInterval(kind.side == Side::Entry);
        for (const Value& listed : bosses) {
            Button& row = setListItem(listed["bossname"]);
            Label& name = find<Label>("Label_46", &row);
            name.setColour(plainName);
            if (kind.side != Side::Entry) continue;
            name.setX(name.position().x + 20); // makes room for the mark
            const bool privileged = bossPrivilege(bossEvent(listed)).has_value();
            Image& mark = find<Image>("Image_8", &row);
            // An ordinary boss is marked when it is ready to be fought, a privilege boss at any
            // time and with a picture of its own.
            mark.setVisible(privileged || bossReadyAt(listed) <= CommonFunc::getWorldTime());
            if (privileged) mark.setPicture("ic_tequanboss.png");
        }
    }

    std::vector<std::int64_t> livingPlaces() const {
        std::vector<std::int64_t> events;
        // Reads the groups afresh, because `bosses` holds only those that lived at the last
        // listing and would miss a new arrival. A boss that lives in two places adds two events,
        // so a change in one of them is noticed as well.
        for (const Value& listed : bossesOf(kind.groups))
            for (const Value& event : listed["eventid"].list())
                if (bossState(event) > 0) events.push_back(event.num());
        return events;
    }

    // The chosen boss stays chosen for as long as it lives somewhere.
    void listAgain() {
        // Has to be read before `bosses` is replaced. The event identifies the boss, as its
        // position may shift when others die or appear.
        const int last = chosen ? bossEvent(boss()) : 0;
        bosses = getBossDataTable(kind);
        list.clear();
        listBosses();
        // The old rows are gone. With the old number left in, select() would dim an unrelated row,
        // or ignore a choice at the same position.
        chosen = 0;
        const auto same = std::ranges::find(bosses, last, bossEvent);
        if (same != bosses.end()) {
            // Turns the index back into a position: index 2 becomes 3.
            chosen = static_cast<int>(same - bosses.begin()) + 1;
            // Lights the row directly instead of calling select(), which would play the sound and
            // rebuild the model although the boss is the same. Only its places may have changed.
            light(rowAt(chosen), true);
            refreshMapInfo();
        } else if (!bosses.empty()) {
            select(1);
        } else {
            // No boss is alive, so everything beside the list goes, including the model, which
            // isn't part of either panel.
            for (const char* panel : {"Panel_Details", "Panel_RefreshMap"}) show(panel, false);
            if (model) model->remove();
        }
    }

    void listElites() {
        elites = eliteMaps();
        for (const EliteMap& map : elites) {
            Button& row = setListItem(map.row["name"]);
            // Alternates the background, starting with the first picture for row 1.
            row.setPictures(list.items().size() % 2 ? "rank_long_bg1.png" : "rank_long_bg2.png");
            find<Label>("Label_Map", &row).setText(mapName(map.row["mapid"]));
            find<Button>("Boss_Go", &row).onTap([to = map.row["transferID"].num()] {
                SceneFunc::teleportToMap(to);
            });
        }
        showEliteTimes();
    }

    void showEliteTimes() {
        for (std::size_t i = 0; i < elites.size(); ++i) {
            const std::int64_t wait = elites[i].wait();
            // The vector counts from 0 and the rows from 1.
            Label& time = find<Label>("map_type", &rowAt(i + 1));
            time.setText(wait > 0 ? clockText(wait) : "可消灭");
            time.setColour(metColour(wait <= 0));
        }
    }

    void select(int position) {
        // Tapping the chosen row again neither reloads the details nor plays the sound.
        if (position == chosen) return;
        if (chosen) light(rowAt(chosen), false);
        chosen = position;
        light(rowAt(chosen), true);
        // Elites use another layout and fill no `bosses`, so the details must not be touched for
        // them.
        if (kind.side != Side::None) refreshBossInfo();
        // Has to come after refreshBossInfo(), which resets the cooling picture and, for personal
        // bosses, the labels that the countdown shows or hides.
        if (kind.countsDown) refreshBOSSCurTime();
        AudioFunc::playSound(SoundEffect::book);
    }

    void light(Button& row, bool lit) {
        row.setFocused(lit);
        find<Label>("Label_46", &row).setColour(lit ? chosenName : plainName);
    }

    void refreshBossInfo() {
        const bool personal = kind.side == Side::Entry;
        show("Panel_Details", true);
        find<DigitLabel>("AtlasLabel_14").setNumber(bossLevel(boss()));
        showModel(boss()["bossid"].num());
        showDrops(bossDrops(boss()["bossid"].num()));
        show("Panel_Condition", personal);
        show("Panel_RefreshMap", !personal);
        // Clears what the previous choice may have left, as at most one of these pictures is shown
        // again below.
        for (const char* picture : privilegePictures) show(picture, false);
        show(coolingPicture, false);
        if (!personal) return refreshMapInfo();

        refreshConditionInfo();
        // `cooltime` is in seconds: 1800 gives 30 minutes.
        find<Label>("Label_bossT").setText(format("%d分钟", boss()["cooltime"].num() / 60));
        const std::optional<int> privilege = privilegeAt(chosen);
        // Privilege bosses show their picture in place of the interval.
        showInterval(!privilege);
        if (privilege) show(privilegePictures[*privilege], true);
    }

    void showInterval(bool shown) {
        // "Label_bossT_0" also carries the countdown, so refreshBOSSCurTime() may change its
        // visibility afterwards.
        for (const char* label : {"Label_40", "Label_bossT", "Label_bossT_0"}) show(label, shown);
    }

    void showModel(int monster) {
        // Removed before the new one is made, so if that fails no model is left from the previous
        // boss.
        if (model) model->remove();
        auto made = createAnimElementEx(monster, AnimElement::Monster);
        if (!made) return;
        made->setDirection(facingPlayer);
        made->setCloth(monster);
        made->setScale(activity_get_boss_scale(monster));
        // The models in `raisedModels` stand 30 higher than the rest.
        made->setPosition({660, std::ranges::count(raisedModels, monster) ? 325.f : 295.f});
        model = layout().addChild(std::move(made));
    }

    void showDrops(const std::vector<std::int64_t>& items) {
        // Goes through all ten cells even for fewer drops, to empty those that the previous boss
        // had filled. Drops beyond the tenth aren't shown.
        for (std::size_t i = 1; i <= dropCells; ++i) {
            Widget& cell = find<Widget>(format("Image_Item%d", i));
            cell.removeChildren();
            cell.onTap({});
            if (i <= items.size()) showItem(cell, {items[i - 1], 1});
        }
    }

    void refreshMapInfo() {
        std::vector<int> places;
        for (std::size_t i = 1; i <= boss()["eventid"].length(); ++i)
            if (boss()["maporigin"][i].num() != 0 &&
                (!kind.livingOnly || bossState(boss()["eventid"][i]) == 1))
                places.push_back(i);
        for (std::size_t line = 1; line <= placeLines; ++line) {
            Label& name = find<Label>(format("Label_Map%d", line));
            Button& go = find<Button>(format("Button_Teleport%d", line));
            const bool isUsed = line <= places.size();
            name.setVisible(isUsed);
            // Only kinds that list living bosses offer the teleport. The others just name the
            // maps.
            go.setEnabled(isUsed && kind.livingOnly);
            if (!isUsed) continue;
            const int place = places[line - 1];
            name.setText(mapName(boss()["maporigin"][place]));
            // Reads boss() at the tap, so `place` has to belong to the boss chosen then. Each new
            // choice sets the used lines again and disables the others.
            go.onTap([this, place] {
                teleport(boss()["teleporttype"][place].num(), boss()["mapteleport"][place].num());
            });
        }
    }

    void refreshConditionInfo() {
        showRequirement(boss()["req_reborn"].num(), boss()["req_lvl"].num());
        const std::int64_t needed = boss()["reqitemcnt"].num(), carried = tickets();
        RichText& scrolls = find<RichText>("Rich_Scrolls");
        // Colours only the carried number, by whether it is enough: with 2 needed and 1 carried,
        // the 1 gets the style "r", and from 2 on "g".
        scrolls.setRuns(richRuns(
            format("[w需要副本卷轴:%d(拥有:][%s%d][w)]", needed, needed <= carried ? "g" : "r", carried)));
        scrolls.setVisible(needed != 0 && !std::ranges::count(freeEvents, bossEvent(boss())));
        Button& enter = find<Button>("Button_TeleportMap");
        // Stays disabled during the cooldown. The end of the countdown comes back here through
        // refreshBossInfo() and enables it.
        enter.setEnabled(CommonFunc::getWorldTime() >= bossReadyAt(boss()));
        enter.onTap(entryTo(boss(), ticket(), carried < needed));
    }

    void showRequirement(std::int64_t rebirths, std::int64_t level) {
        Label& label = find<Label>("Label_ReqLvl");
        // Shows a requirement only if exactly one of the two is set: (0, 50) gives the level, (2,
        // 0) the rebirths, while (0, 0) and (2, 50) leave the label empty.
        if ((rebirths == 0) == (level == 0)) return label.setText("");
        label.setText(level ? format("%d级", level) : format("%d转", rebirths));
        label.setColour(level ? needColour(HeroData::getLevel(), level)
                              : needColour(roleRebirths(), rebirths));
    }

    void refreshBOSSCurTime() {
        Label& label = find<Label>("Label_bossT_0");
        // The label may still be counting for the boss chosen before, and its callback would then
        // act on the new one.
        stopCountDown(label);
        if (bossReadyAt(boss()) < CommonFunc::getWorldTime()) {
            label.setVisible(false);
            return show(coolingPicture, false);
        }
        countDown(label, until(bossReadyAt(boss())), respawnText, [this, &label] {
            // Refreshing enables the enter button and hides the cooling picture. For personal
            // bosses it can also show this label again, so the label is hidden after it and not
            // before.
            refreshBossInfo();
            label.setVisible(false);
        });
        if (privilegeAt(chosen))
            show(coolingPicture, true);
        else
            label.setVisible(true);
    }

    const BossKind kind;
    // Initialised from `kind`, which therefore has to be declared first.
    std::vector<Value> bosses = getBossDataTable(kind);
    // Filled only for the kind without a side, and in the same order as the rows.
    std::vector<EliteMap> elites;
    ListView& list = find<ListView>("ListView_Button");
    NodeRef<> model;
    int chosen = 0; // a position, from 1
};

const ScreenOf<BossInnerPanel> registered{"BossInnerPanel"};

} // namespace
