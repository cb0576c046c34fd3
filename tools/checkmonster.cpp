// Reports images that no monster uses, and for each animation its monsters and bytes. Run it in
// data-a/animation.
#include "console.h"
#include "value/global.h"
#include "value/table_text.h"

#include <map>
#include <regex>

namespace {

// Only animations that a monster names get an entry, and weighImages relies on that to recognise
// unused images.
struct Usage {
    int used = 0;
    std::uintmax_t size = 0;
};
using Usages = std::map<std::string, Usage>; // by animation

Usages countMonsters() {
    loadGlobals("../../data/monster_data_cli.lua");
    const Value monsters = globalValue("gdMonsters");
    if (!monsters.isTable()) throw TableTextError("the module has no gdMonsters");
    Usages usage;
    // Monsters without an animation are passed over; a new entry starts at 0 before it is counted.
    for (const Key& id : monsters.keys())
        if (const std::string anim = monsters[id]["anim"].text(); !anim.empty()) ++usage[anim].used;
    return usage;
}

void weighImages(Usages& usage) {
    // The group holds the animation's name without the image number: g_12_3.png belongs to g_12.
    const std::regex image(R"((g_\d+)_\d.png)");
    for (const std::string& name : namesIn("./cloth")) {
        std::smatch match;
        if (!std::regex_search(name, match, image)) continue;
        // A lookup with brackets would add the unused animation to the report.
        const auto anim = usage.find(match.str(1));
        if (anim == usage.end()) {
            print("file not used in monster: ", name, match.str(1));
            continue;
        }
        std::error_code failure;
        // With the error code an unreadable file is only reported, and the remaining images are
        // still weighed.
        const auto size = std::filesystem::file_size("./cloth/" + name, failure);
        if (failure)
            print("./cloth/" + name, "no attrbutes");
        else
            anim->second.size += size;
    }
}

} // namespace

int main() try {
    Usages usage = countMonsters();
    weighImages(usage);
    print(std::string(42, '#'));
    for (const auto& [name, anim] : usage) print(name, anim.used, anim.size);
} catch (const TableTextError& failure) {
    print("Failed to load monsters:", failure.what());
    return 1;
}
