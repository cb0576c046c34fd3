/*
 * Fills in the label over a character's head, on creation and on each refresh.
 * getAliveGhostNameLabel sets the text from nameOf, then the colour from colourOf, then adds a
 * title, a picture or a banner, and at last decides whether the label is visible. The text has to
 * come first because the additions are centred on the label's width. Guild, team and PK data of
 * the ghost come from AliveGhostFunc and are compared with the player's own from HeroData.
 */
#include "logic/world/name_label.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/layout_func.h"
#include "core/scene_func.h"
#include "core/system_func.h"
#include "logic/companions/pet_rules.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/role/medal_grade.h"
#include "logic/runtime/startup.h"
#include "logic/state/world_data.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "logic/world/map_rules.h"
#include "value/text.h"

namespace {

// Events with rules of their own for names.
constexpr int hidesOthersPets = 21, keepsSidesApart = 117;

constexpr int siegeMap = 7, siegeBanner = 2168, cityMasterStatue = 143;

// The tags have to differ, since hang removes the node that has the same tag on the label.
constexpr int sealTag = 9999, guardTitleTag = 99, guardPictureTag = 98, bannerTag = 999;

// One colour for each medal level from 1 to 10, so level 7 takes the entry at index 6, which is p.
constexpr const char* sealColours[] = {"g", "g", "b", "b", "b", "p", "p", "p", "itemname4", "itemname4"};

// One colour for each id in isCart, by its distance from 2132. A wider range there needs more
// entries here.
constexpr const char* cartColours[] = {"itemname0", "itemname1", "itemname2", "itemname3", "itemname4"};

bool isFlag(int monster) { return monster >= 2169 && monster <= 2171; }
bool isCart(int monster) { return monster >= 2132 && monster <= 2136; }
bool isCastleGuard(int monster) { return monster >= 5401 && monster <= 5408; }

std::int64_t mine(int property) { return HeroData::getProp(property); }
// The banner may be of either type, so monsterColour has to ask this before it handles plants.
bool isBannerOfSiege(const GhostName& who) {
    const bool isMonster = who.type == GhostType::Monster || who.type == GhostType::Plant;
    return isMonster && who.staticId == siegeBanner && HeroData::isInEvent(EID::gcz);
}

// Whether both belong to the same guild, team and so on. 0 means that the player belongs to none.
bool isShared(const AliveGhost& ghost, int property) {
    return mine(property) != 0 && mine(property) == AliveGhostFunc::getExData(ghost, property);
}

std::string guildSuffix(const AliveGhost& ghost) {
    // The property is read twice: its number tells whether there is a guild, and its text goes in
    // the brackets.
    if (AliveGhostFunc::getExData(ghost, EntityProp::attr_guild_id) <= 0) return "";
    return "(" + AliveGhostFunc::getExStr(ghost, EntityProp::attr_guild_id) + ")";
}

std::string monsterName(const AliveGhost& ghost, const GhostName& who) {
    const int map = SceneFunc::getCurrentMapID();
    // On a mastered challenge floor, one name replaces those of all monsters, so this test stands
    // first. Carts then return without a level, and castle guards skip it too.
    if (g_get_map_change_cloths_flag(map) == 2) return "守关神将";
    if (isCart(who.staticId)) return who.name;
    std::string name = who.name;
    if (who.level > 0 && !isCastleGuard(who.staticId)) name += " Lv:" + std::to_string(who.level);
    if (isFlag(who.staticId) || (isBannerOfSiege(who) && map == siegeMap)) name += guildSuffix(ghost);
    return name;
}

std::string dogName(const GhostName& who) {
    return who.ownerName + getLayoutString("common", who.dogSid == 2 ? "dog2" : "dog") + "(" +
           std::to_string(who.level) + getLayoutString("common", "level") + ")";
}

std::string tombstoneName(const AliveGhost& ghost) {
    // The time left is worked out when the label is refreshed, so the countdown moves on with each
    // call. Once it is over, the label is empty.
    const std::int64_t left =
        AliveGhostFunc::getExData(ghost, EntityProp::attr_m_revive_monster_time) - storedWorldTime();
    if (left <= 0) return "";
    return SystemFunc::getString("boss_info_tombstone_name") + getAliveGhostTimeToString(left, "hms");
}

std::string cityMasterName() {
    const std::string master = getWorldDataS(1000);
    return getWorldDataS(1001) + "(" +
           (master.empty() ? SystemFunc::getString("has_no_city_master") : master) + ")";
}

std::string nameOf(const AliveGhost& ghost, const GhostName& who) {
    // Goes by the id whatever the type, so it has to precede the switch.
    if (who.staticId == cityMasterStatue) return cityMasterName();
    switch (who.type) {
    case GhostType::Monster:
        return monsterName(ghost, who);
    case GhostType::Pet:
        return who.name.empty() ? who.ownerName + getLayoutString("common", "pet") : who.name;
    case GhostType::Dog:
        return dogName(who);
    case GhostType::Tombstone:
        return tombstoneName(ghost);
    case GhostType::Companion:
        return who.ownerName + "的战魂";
    case GhostType::Npc: {
        const std::string title = gdNPC[who.staticId]["title"].text();
        return title.empty() ? who.name : title;
    }
    default:
        return who.name;
    }
}

const char* pkStateColour(const AliveGhost& ghost) {
    constexpr const char* colours[] = {"namew", "namey", "ggray", "namer"};
    const std::int64_t state = AliveGhostFunc::getExData(ghost, EntityProp::attr_pkstate);
    // State 2, for example, gives ggray. A state outside 0 to 3 gives an empty colour name instead
    // of reading past the table.
    return state >= 0 && state < std::ssize(colours) ? colours[state] : "";
}

// Players with a PK state get its colour, except in one event. Others are blue if in the same guild or team.
const char* sideColour(const AliveGhost& ghost, int property) {
    const std::int64_t state = AliveGhostFunc::getExData(ghost, EntityProp::attr_pkstate);
    if (state >= 1 && state <= 3 && !HeroData::isInEvent(keepsSidesApart)) return pkStateColour(ghost);
    return isShared(ghost, property) ? "nameb" : "namew";
}

const char* playerColour(const AliveGhost& ghost) {
    // The player's own PK mode decides how others are coloured, so the same ghost can change its
    // colour when the player switches the mode.
    const std::int64_t mode = mine(EntityProp::attr_pkmode);
    switch (mode) {
    case EntityProp::pk_Peace:
    case EntityProp::pk_Red:
    case EntityProp::pk_GuildEnemy:
    case EntityProp::pk_Any:
        return pkStateColour(ghost);
    case EntityProp::pk_Guild:
        return sideColour(ghost, EntityProp::attr_guild_id);
    case EntityProp::pk_Team:
        return sideColour(ghost, EntityProp::attr_team_id);
    case EntityProp::pk_GuildAlly: {
        // Two players without a guild count as the same guild, so they aren't enemies.
        const bool sameGuild =
            mine(EntityProp::attr_guild_id) == AliveGhostFunc::getExData(ghost, EntityProp::attr_guild_id);
        return sameGuild || isShared(ghost, EntityProp::attr_guildallyid) ? "nameb" : "namer";
    }
    case EntityProp::pk_Faction:
        return isShared(ghost, EntityProp::attr_faction_id) ? "namew" : "namer";
    default:
        return "";
    }
}

const char* monsterColour(const AliveGhost& ghost, const GhostName& who) {
    const bool inGuild = mine(EntityProp::attr_guild_id) > 0;
    const bool sameGuild = isShared(ghost, EntityProp::attr_guild_id);
    // For a player without a guild there are no sides, so banner and flags fall through to the
    // colours by type and kind. Allies count as friends for the banner but not for the flags.
    if (isBannerOfSiege(who) && inGuild)
        return sameGuild || isShared(ghost, EntityProp::attr_guildallyid) ? "nameb" : "namer";
    if (isFlag(who.staticId) && inGuild) return sameGuild ? "nameb" : "namer";
    // Cart 2134 takes index 2, itemname2.
    if (isCart(who.staticId)) return cartColours[who.staticId - 2132];
    if (who.type == GhostType::Plant) return "namey";
    if (isCastleGuard(who.staticId)) return "r";
    const int kind = g_get_monster_boss_flag(who.staticId);
    return kind == 1 ? "r" : kind == 2 ? "b" : "namey";
}

// If empty, the label keeps its colour.
std::optional<Colour> colourOf(const AliveGhost& ghost, const GhostName& who) {
    switch (who.type) {
    case GhostType::Npc:
        return g_get_color("nameg");
    case GhostType::Monster:
    case GhostType::Plant:
        return g_get_color(monsterColour(ghost, who));
    case GhostType::Dog:
        return g_get_dog_name_color(who.level);
    case GhostType::Pet:
        return get_pet_quality_color(who.level);
    case GhostType::Companion:
        return g_get_color("namew");
    case GhostType::Tombstone:
        return g_get_color("namer");
    default:
        return g_get_color(playerColour(ghost));
    }
}

// Replaces the node with this tag, so that refreshing a label doesn't add one each time.
template <class T> T& hang(Label& label, int tag, std::unique_ptr<T> node, float width, float up) {
    // The label owns the new node, so the returned reference is good until the next call with this
    // tag replaces it.
    if (Node* before = label.childByTag(tag)) before->remove();
    node->setAnchor({0.5f, 0});
    node->setPosition({width / 2, up});
    return static_cast<T&>(label.addChild(std::move(node), 0, tag));
}

void hangSeal(Label& label, const AliveGhost& ghost, int job) {
    // An empty title is hung before the medal is checked. This removes the seal of an earlier
    // refresh if the ghost no longer has a valid medal.
    Label& title = hang(label, sealTag, std::make_unique<Label>("", 20), label.size().w, 25);
    const std::int64_t level = AliveGhostFunc::getExData(ghost, EntityProp::attr_achievement_medal_level);
    const Value medal = gdAchievementMedal[job][level];
    if (level < 1 || level > 10 || medal.isNothing()) return;
    title.setText(format("★%s•%s★", medalGrade(level), medal["name"]));
    title.setColour(*g_get_color(sealColours[level - 1]));
}

void hangGuardTitle(Label& label, int guard) {
    // With the debug details shown, the width grows by 150. This moves the additions 75 to the
    // right, as hang centres them at half the width.
    const bool widened = CommonFunc::isDebugMode() && !CommonFunc::isHideNameDebugInfo();
    const float width = label.size().w + (widened ? 150 : 0);
    const char* rank = guard == 5407 ? "·副会长" : guard == 5408 ? "·会长" : "";
    auto title = std::make_unique<Label>(std::string("江山如画") + rank, 20);
    title->setColour(*g_get_color("nameg"));
    title->setOutline(Colour{0, 0, 0});
    hang(label, guardTitleTag, std::move(title), width, 25);
    // Guards 5401 to 5406 end here with the title alone; 5407 and 5408 also get a picture, 20
    // higher than the title.
    if (guard < 5407) return;
    const char* picture = guard == 5407 ? "diyifashi.png" : "longchengbazhu.png";
    hang(label, guardPictureTag, std::make_unique<Image>(std::string("data-a/ui/unplist/") + picture), width,
         45);
}

void plantBanner(Label& label) {
    // Unlike hang, this keeps a banner that is already there, so a refresh neither loads it again
    // nor moves it.
    if (label.childByTag(bannerTag)) return;
    if (auto banner = LayoutFunc::getSprite("common", "guildBannerSprite")) {
        banner->setX(label.size().w / 2);
        label.addChild(std::move(banner), 0, bannerTag);
    }
}

const StartupStep loaded("script/AliveGhost");

} // namespace

void getAliveGhostNameLabel(Label* label, const AliveGhost& ghost, const GhostName& who) {
    if (!label) return;
    const int map = SceneFunc::getCurrentMapID();
    const bool isPlayer = who.type == GhostType::OtherPlayer || who.type == GhostType::Self;

    if (who.staticId == cityMasterStatue) label->setFontSize(24);
    label->setText(nameOf(ghost, who));
    if (const auto colour = colourOf(ghost, who)) label->setColour(*colour);

    if (isPlayer) hangSeal(*label, ghost, who.nJob);
    if (who.type == GhostType::Monster && map == MapID::lzsc && isCastleGuard(who.staticId))
        hangGuardTitle(*label, who.staticId);
    if (isBannerOfSiege(who) && map == siegeMap) plantBanner(*label);

    // The player's own pets stay visible in that event. Visibility is set on each call, so a
    // hidden label comes back at the first refresh after the event.
    const bool isOthers =
        (who.type == GhostType::Pet || who.type == GhostType::Dog) && who.ownerPid != HeroData::getPID();
    label->setVisible(!(isOthers && HeroData::isInEvent(hidesOthersPets)));
}

void setLabelColorByGhostPkState(Label& label, const AliveGhost& ghost) {
    // Goes by the PK state alone, without the mode and the shared guild or team that playerColour
    // considers.
    if (const auto colour = g_get_color(pkStateColour(ghost))) label.setColour(*colour);
}

std::string getAliveGhostTimeToString(std::int64_t reliveTime, std::string_view timeType) {
    if (timeType != "hms") return "";
    return clockText(reliveTime);
}
