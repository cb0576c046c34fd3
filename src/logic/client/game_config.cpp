/*
 * Loads the client's configuration and adapts the game tables to a package with fewer looks, both
 * as startup steps. The adaptation is driven by a list of passes, each of which names a table, the
 * field to change and the set of new names in gdMiniPkgResMap. The functions at the end just read
 * what these steps have left in `gameconf` and in the global flag, so their answers depend on the
 * steps having run.
 */
#include "logic/client/game_config.h"

#include "core/tables.h"
#include "logic/client/host_address.h"
#include "logic/runtime/startup.h"
#include "value/change_table.h"

namespace {

struct Renamed {
    const GameTable& table;
    const char *field, *names; // a field of the table, and the part of gdMiniPkgResMap with its new values
    // Null means that the pass covers the whole table.
    bool (*applies)(const Key& id, const Value& row) = nullptr;
    bool icon = false; // the icon has the same name as the look, so it changes too
};

bool isEquipment(const Value& item) { return item["cate"].num() == 1 && !item["type"].isNothing(); }
bool isWeapon(const Key&, const Value& item) {
    // Type 3 lies within the range but is cloth, which has its own pass and its own names.
    return isEquipment(item) && item["type"].num() <= 10 && item["type"].num() != 3;
}
bool isCloth(const Key&, const Value& item) { return isEquipment(item) && item["type"].num() == 3; }
// Goes by the id alone, both ends included, whatever the item's category is.
bool isCompanionModel(const Key& id, const Value&) { return id.number() >= 140000 && id.number() <= 149999; }

// The base package has only one resource for several looks.
const Renamed passes[] = {
    {gdShield, "model", "shield"},
    {gdWingsModel, "model", "wings", nullptr, true},
    {gdWings, "model", "wings", nullptr, true},
    {gdItems, "anim", "weapon", isWeapon},
    {gdItems, "anim", "cloth", isCloth},
    {gdItems, "anim", "cloth", isCompanionModel},
    {gdMonsters, "anim", "monster"},
    {gdNPC, "anim", "npc"},
    {gdFashionModel, "model", "cloth"},
    {gdHuanwuModel, "model", "weapon"},
    {gdArtifactData, "anim", "artifact"},
    {gdArtifactData, "effect", "artifactEffect"},
};

// Looks up the present name of each row in the pass's set. The set is keyed by old name, so a row
// whose name isn't listed keeps its look.
void rename(const Renamed& pass) {
    const Value names = gdMiniPkgResMap[pass.names];
    for (const Key& id : pass.table.value().keys()) {
        const Value row = pass.table[id];
        if (pass.applies && !pass.applies(id, row)) continue;
        const Value name = names[row[pass.field].text()];
        if (name.isNothing()) continue;
        changeTable(row, pass.field, name);
        // The icon follows the new look: a name "a12" gives "a12.png".
        if (pass.icon) changeTable(row, "icon", name.text() + ".png");
    }
}

const StartupStep configuration("data-a/gameconf", [] {
    loadModuleFile("data-a/gameconf");
    // Comes after the load, so that the file can't overwrite the address.
    if (gameconf["zip_mini_url"].isText("")) changeTable(gameconf, "zip_mini_url", resourceAddress());
});

const StartupStep fixUp("data/reset_data_mini", [] {
    // Set by the same step that replaces the looks, so g_is_base_package tells whether that step
    // has run.
    globalValue("gdBasePackage") = true;
    for (const Renamed& pass : passes) rename(pass);
});

} // namespace

// The same address for every channel; the argument is ignored.
std::string get_ip(int) { return gameconf["ip"].text(); }
bool g_is_base_package() { return bool(globalValue("gdBasePackage")); }
int getgameversion() { return gameconf["gameVersion"].num(); }
std::pair<std::string, std::string> g_get_mini_apk_zip_url() {
    return {gameconf["zip_mini_url"].text(), gameconf["zip_mini_file"].text()};
}
