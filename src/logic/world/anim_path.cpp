/*
 * Builds the path of an animation sheet from a kind, an id and a state. Two tables map the kind to
 * a function that takes folder and name from the game's data, with a fixed name where the data has
 * none. path then adds the state, swaps the name if only the base package is there, and caches the
 * result. Cached paths don't follow later changes in the data until the startup step empties them.
 * The functions for redirection and frame delay work on finished sheet names instead.
 */
#include "logic/world/anim_path.h"

#include "core/log.h"
#include "core/scene_func.h"
#include "logic/runtime/startup.h"
#include "logic/tables/static_data.h"
#include "logic/world/map_rules.h"
#include "value/run.h"

#include <map>
#include <tuple>

namespace {

struct Look {
    std::string folder, name;
};
using Resolver = Look (*)(int id, int state);
using Resolvers = std::map<int, Resolver>;

// Only a missing value leads to the fallback; the folder stays the same either way.
Look look(const char* folder, const Value& name, const char* otherwise) {
    return {folder, name.isNothing() ? otherwise : name.text()};
}

// Ids up to 20 are looks that replace the player's clothes. Higher ids are worn items.
Look body(int id, int) {
    if (id >= 1 && id <= 20) return look("cloth/", gdFashionModel[id]["model"], "d_006");
    if (id == -2) return {"cloth/", "f_ty_01"};
    // Ids of 0 and below, other than -2, skip the item lookup and get "m_ty_01".
    return look("cloth/", id > 0 ? cb_get_item_data(id)["anim"] : Value(), "m_ty_01");
}

Look weapon(int id, int) {
    if (id >= 1 && id <= 15) return look("weapon/", gdHuanwuModel[id]["model"], "w_czwq_001");
    return look("weapon/", cb_get_item_data(id)["anim"], "w_001");
}

// On some maps, monsters look like players.
Look monster(int id, int) {
    // On these maps the id is read as an item id first. If that item has no "anim", the usual
    // monster look applies.
    if (g_get_map_change_cloths_flag(SceneFunc::getCurrentMapID())) {
        const Value worn = cb_get_item_data(id)["anim"];
        if (!worn.isNothing()) return {"cloth/", worn.text()};
    }
    return look("monster/", cb_get_monster_data(id)["anim"], "g_000");
}

// The state selects which sheet of the skill to use and isn't added to the name, because
// hasOneSheet covers effects.
Look effect(int id, int state) {
    const char* part = state == 1 ? "effect_mid" : state == 2 ? "effect_tgt" : "effect_src";
    return look("effect/", cb_get_skill_data(id)[part], "e_000");
}

Look horse(int id, int state) {
    if (id == -2) return {"horse/", "zf_001"};
    const Value item = id > 0 ? cb_get_item_data(id) : Value();
    // A known item without a mount look of its own is drawn through body, from another folder. An
    // unknown item goes on to the fallback "zm_002".
    if (!item.isNothing() && item["horseanim"].isNothing()) return body(id, state);
    return look("horse/", item["horseanim"], "zm_002");
}

const Resolvers getAnimFolderAndName = {
    {Anim::Body, body},
    {Anim::Weapon, weapon},
    {Anim::Wings, [](int id, int) { return look("wings/", gdWingsModel[id]["model"], "c_003"); }},
    {Anim::Shield, [](int id, int) { return look("shield/", gdShield[id]["model"], "d_001"); }},
    {Anim::MagicWeapon,
     [](int, int) {
         return Look{"weapon/", "sj_001"};
     }},
    {Anim::Pet, [](int id, int) { return look("pet/", cb_get_pet_data(id)["anim"]["n"], "p_001"); }},
    {Anim::Npc, [](int id, int) { return look("npc/", cb_get_npc_data(id)["anim"], "npc_001"); }},
    {Anim::Monster, monster},
    {Anim::Dog,
     [](int id, int) {
         // The sheets are numbered one below the id: 3 gives "b_002".
         return Look{"cloth/", "b_00" + std::to_string(id - 1)};
     }},
    {Anim::Effect, effect},
    {Anim::Artifact, [](int id, int) { return look("shenqi/", gdArtifactData[id]["anim"], "shenqi_011"); }},
};

Value horseModel(int id) { return id > 0 ? gdHorseModel[id] : Value(); }

const Resolvers getHorseAnimFolderAndName = {
    {Anim::Horse, horse},
    {Anim::HorseBody, [](int id, int) { return look("horse/", horseModel(id)["body"], "zb_001"); }},
    {Anim::HorseHead, [](int id, int) { return look("horse/", horseModel(id)["head"], "zh_001"); }},
};

// These have one sheet for all states. All others have one for each state.
bool hasOneSheet(int kind) {
    // Horse kinds are tested here too. Their numbers 1, 5 and 6 match none of these, so their
    // names get a state; a new horse kind must not reuse one of these numbers.
    return kind == Anim::MagicWeapon || kind == Anim::Npc || kind == Anim::Effect || kind == Anim::Artifact;
}

// Caches, because the core asks for the same paths again and again while it draws.
using Found = std::map<std::tuple<int, int, int>, std::string>;
// Two caches, because the kinds overlap: 1 is Body in one table and Horse in the other.
Run<Found> foundCharacters, foundHorses;
const StartupStep emptied("script/client_data_fun", [] {
    foundCharacters->clear();
    foundHorses->clear();
});

bool hasOnlyBasePackage() { return gameconf["mini"].num() != 0; }

std::string path(const Resolvers& resolvers, Found& found, int kind, int id, int state) {
    const auto known = found.find({kind, id, state});
    if (known != found.end()) return known->second;
    const auto resolver = resolvers.find(kind);
    if (resolver == resolvers.end()) {
        // This result isn't cached, so each further request with the unknown kind logs again.
        Log::error("g_get_anim_path, unknown animType:" + std::to_string(kind));
        return "";
    }
    auto [folder, name] = resolver->second(id, state);
    // The state has to be added before the swap below, since getMiniPkgAnimName splits off the
    // last two characters. A weapon without data in state 3 ends as
    // "data-a/animation/weapon/w_001_3" if no swap applies.
    if (!hasOneSheet(kind)) name += "_" + std::to_string(state);
    if (hasOnlyBasePackage()) name = getMiniPkgAnimName(name);
    return found[{kind, id, state}] = "data-a/animation/" + folder + name;
}

} // namespace

std::string g_get_anim_path(int kind, int id, int state) {
    // Replaced before the cache is searched, so the cache holds NPC paths under the id that is
    // really drawn.
    if (kind == Anim::Npc && hasOnlyBasePackage()) id = g_get_npc_default_equip(id);
    if (kind == Anim::Artifact) foundCharacters->erase({kind, id, state}); // its look can change
    return path(getAnimFolderAndName, *foundCharacters, kind, id, state);
}

std::string g_get_horse_anim_path(int kind, int id, int state) {
    return path(getHorseAnimFolderAndName, *foundHorses, kind, id, state);
}

std::string g_async_file_redirection(const Value& name) {
    if (!name.isText()) return "";
    std::string sheet = name.text();
    const Value listed = AsyncFileRedirection[sheet];
    // An explicit entry in the table wins over the general rule below.
    if (!listed.isNothing()) return listed.text();
    const auto begins = [&sheet](const char* start) { return sheet.starts_with(start); };
    // "weapon/sj" is left out because the 1 at the end of "sj_001" belongs to the name and is not
    // a state.
    const bool isWorn = (begins("weapon/") && !begins("weapon/sj")) || begins("cloth/m") ||
                        begins("cloth/f") || begins("cloth/d");
    // Worn looks in state 1 use the sheet of state 2: "cloth/m_ty_01_1" becomes "cloth/m_ty_01_2".
    if (isWorn && sheet.ends_with('1')) sheet.back() = '2';
    return sheet;
}

double g_get_effect_sprite_delay(const std::string& sheet) { return EffectSpriteDelay[sheet].real(); }

std::string getMiniPkgAnimName(const std::string& name) {
    // "m_ty_01_3" is looked up as "m_ty_01", and "_3" is put back after the replacement. A name
    // shorter than two characters is looked up as an empty one.
    const std::size_t head = name.size() < 2 ? 0 : name.size() - 2; // most names end in "_" and a state
    // The first group that has the name wins; without a match the name comes back unchanged.
    for (const Key& kind : gdMiniPkgResMap.value().keys()) {
        const Value mapped = gdMiniPkgResMap[kind][name.substr(0, head)];
        if (!mapped.isNothing()) return mapped.text() + name.substr(head);
    }
    return name;
}
