/*
 * Compares loading and reading large tables with lua5.4. benchTables() writes the data and a Lua
 * script, then starts this program and Lua in turn as child processes, and each child prints plain
 * numbers in the order of the array of measurements. The parent reads them by position, keeps the
 * best of each, and prints the rows and the limits. The data files have to exist before the first
 * child starts, and a new measurement has to be added to the array, to the script and to
 * measureTables().
 */
#include "bench.h"

#include "core/common_func.h"
#include "core/settings.h"
#include "core/tables.h"
#include "logic/runtime/store.h"
#include "value/global.h"
#include "value/table_text.h"
#include "value/text.h"

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iostream>
#include <random>

namespace {

constexpr int items = 60000, block = 5000;
// Odd and far above 2^53, so a double would round it to 720575940379279360 and miss the row. Both
// sides have to keep it as an integer.
constexpr std::int64_t role = 720575940379279361;

std::string folder() { return Settings::writableFolder(); }

// Ids come in blocks with gaps between them, as designers assign them.
int idOf(int item) { return 10000 + item / block * 2 * block + item % block; }

// Resembles the game's own table: short fields, some of which are missing in some rows, and repeated names
// and words.
void writeItems() {
    const std::vector<std::string> names =
        split("屠龙 裁决 骨玉 龙牙 嗜魂 怒斩 逍遥 圣战 法神 天尊 祖玛 赤月", ' ');
    const std::vector<std::string> kinds = split("战刀 法杖 道剑 战甲 头盔 项链 手镯 戒指 腰带 战靴", ' ');
    // The fixed seed gives the same sequence in each run, so that results of different runs can be
    // compared.
    std::mt19937 random(1);
    const auto below = [&](std::size_t limit) { return random() % limit; };
    std::ofstream file(folder() + "items.lua");
    file << "gdItems = init_table_safely(gdItems)\ngdItems = {\n";
    for (int item = 0; item < items; ++item) {
        // Item 4999 gets the id 14999 and item 5000 the id 20000, so 15000 to 19999 stay unused.
        const int id = idOf(item);
        const std::size_t kind = below(kinds.size()), level = below(150);
        // Three items in a row share an icon, as item / 3 is the same for them.
        file << format("\t[%d] = { id = %d, name = \"%s%s\", icon = \"item_%d.png\", ", id, id,
                       names[below(names.size())], kinds[kind], 1000 + item / 3);
        file << format("cate = %d, type = %d, quality = %d, item_color = \"%s\", ", 1 + below(12), kind + 1,
                       below(7), std::string(1, "wgbpor"[below(6)]));
        file << format("req_level = %d, price = %d, overlap = %d, ", level, below(100000), 1 + below(99));
        // About a quarter of the rows have this field.
        if (below(4) == 0) file << format("rebornlvl = %d, ", 1 + below(12));
        // Only the first four kinds get a nested table, so the rows differ in shape as well as in
        // length.
        if (kind < 4)
            file << format("anim = \"c_%d\", attr = { { id = %d, num = %d }, }, ", below(200), kind,
                           level * 7);
        file << format("desc = \"%d级可用，由%s在第%d天打造\" },\n", level, names[below(names.size())], item);
    }
    file << "}\n";
}

void writeStore() {
    // The temporary stream is closed at the end of the statement, so the file is complete when the
    // function returns.
    std::ofstream(folder() + "store.lua")
        << "gdvorlen = { hero = { level = 80, job = 1, money = 5 }, userData = { "
           "music = 1, data_depend_pid = { ["
        << role << "] = { hide_wing = 1, hide_pet = 0, auto_attack_on = 1 } } } }\n";
}

// Looks up a line such as "VmRSS:   2048 kB", which gives 2. std::stod skips the blanks before the
// number and stops at the unit. Without such a line the result is 0.
double megabytes(const std::string& name) {
    std::ifstream status("/proc/self/status");
    for (std::string line; std::getline(status, line);)
        if (line.starts_with(name + ":")) return std::stod(line.substr(name.size() + 1)) / 1024;
    return 0;
}

// What both programs measure, in the order of their output.
struct Measured {
    const char* what;
    // The printf format for the value, with its unit.
    const char* pattern;
    bool less; // whether less is better
};
// The position is the only link between a printed number and its row. The first three are also
// used by index for the limits in benchTables().
constexpr Measured measured[] = {
    {"60,000 items, 15 MB of table text: load", "%.0f ms", true},
    {"  memory that they then take", "%.1f MB", true},
    {"  and the most while loading", "%.1f MB", true},
    {"reads a second: an item's field, all in turn", "%.1f M", false},
    {"  of 100 items in use", "%.1f M", false},
    {"  of a store module", "%.1f M", false},
    {"  of a store sub-module's row", "%.1f M", false},
};

// Does the same work as measureTables(), with the same ids and the same 20 runs for each kind of
// read. The garbage is collected before the memory is taken, so that leftovers of loading do not
// count as part of the table. The globals are copied to locals, which Lua reads faster.
const char* const luaSide = R"lua(
local folder, items, block, role = arg[1], tonumber(arg[2]), tonumber(arg[3]), math.tointeger(arg[4])
function init_table_safely(value) return type(value) == "table" and value or {} end

local function megabytes(name)
    for line in io.lines("/proc/self/status") do
        local size = line:match("^" .. name .. ":%s+(%d+)")
        if size then return size / 1024 end
    end
end

local before, start = megabytes("VmRSS"), os.clock()
dofile(folder .. "/items.lua")
print(1000 * (os.clock() - start))
collectgarbage()
print(megabytes("VmRSS") - before)
print(megabytes("VmHWM") - before)

dofile(folder .. "/store.lua")
local gdItems, gdvorlen, ids = gdItems, gdvorlen, {}
for i = 0, items - 1 do
    local item = i * 7919 % items
    ids[i + 1] = 10000 + item // block * 2 * block + item % block
end
local function reads(read)
    local best = math.huge
    for run = 1, 20 do
        local start = os.clock()
        assert(read() == items)
        best = math.min(best, os.clock() - start)
    end
    print(items / best / 1e6)
end
reads(function()
    local found = 0
    for i = 1, items do if gdItems[ids[i]].icon then found = found + 1 end end
    return found
end)
reads(function()
    local found = 0
    for i = 1, items do if gdItems[ids[i % 100 + 1]].icon then found = found + 1 end end
    return found
end)
reads(function()
    local found = 0
    for i = 1, items do if gdvorlen.hero.level then found = found + 1 end end
    return found
end)
reads(function()
    local found = 0
    for i = 1, items do if gdvorlen.userData.data_depend_pid[role].hide_wing then found = found + 1 end end
    return found
end)
)lua";

template <class Read> void reads(Read read) {
    int found = 0;
    const double shortest = best([&] {
        for (int i = 0; i < items; ++i) found += read(i) ? 1 : 0;
    });
    // 20 runs that find everything give 1,200,000, a multiple of 60,000. A sum of 0 would pass the
    // remainder test, too, so it is checked separately.
    if (found % items != 0 || found == 0) throw std::runtime_error("a read found nothing");
    // In millions a second: 60,000 reads in 1 ms print 60.
    std::cout << items / shortest / 1e6 << '\n';
}

// Runs a process that prints its measurements, and keeps the best value of each.
void measure(const std::string& command, std::vector<double>& bestSoFar) {
    std::FILE* child = popen(command.c_str(), "r");
    if (!child) throw std::runtime_error("cannot run " + command);
    std::size_t i = 0;
    for (double result = 0; std::fscanf(child, "%lf", &result) == 1; ++i) {
        // The first process fills the empty list; later ones are compared with it.
        if (i == bestSoFar.size()) bestSoFar.push_back(result);
        bestSoFar[i] = measured[i].less ? std::min(bestSoFar[i], result) : std::max(bestSoFar[i], result);
    }
    // pclose() stands first, so that the child is waited for even if the number of results is
    // wrong.
    if (pclose(child) != 0 || i != std::size(measured)) throw std::runtime_error(command + " failed");
}

} // namespace

void measureTables() {
    // Both memory figures are differences from this value, so nothing large may be loaded before
    // it.
    const double before = megabytes("VmRSS"), start = seconds();
    loadGlobals(folder() + "items.lua", CommonFunc::atou8);
    // The parent stops reading at the first word that is not a number, so this process may print
    // nothing else to its standard output.
    std::cout << 1000 * (seconds() - start) << '\n';
    std::cout << megabytes("VmRSS") - before << '\n' << megabytes("VmHWM") - before << '\n';

    loadGlobals(folder() + "store.lua");
    std::vector<int> ids;
    // 7919 shares no factor with 60,000, so each item comes up exactly once, but neighbours in the
    // list lie far apart. i = 1 gives item 7919, with the id 22919.
    for (int i = 0; i < items; ++i) ids.push_back(idOf(static_cast<int>(i * 7919LL % items)));
    reads([&](int i) { return gdItems[ids[i]]["icon"]; });
    // The same 100 ids again and again, unlike the read above, which goes through the whole table.
    reads([&](int i) { return gdItems[ids[i % 100]]["icon"]; });
    reads([&](int) { return gdvorlen::get_data("hero", "level"); });
    reads([&](int) { return gdvorlen::get_sub_data("userData", "data_depend_pid", role, "hide_wing"); });
}

void benchTables(const std::string& program) {
    writeItems();
    writeStore();
    std::ofstream(folder() + "tables.lua") << luaSide;
    const std::string luaProgram = "lua5.4 " + folder() + "tables.lua";
    std::vector<double> ours, lua;
    for (int run = 0; run < 7; ++run) { // alternating, so that both run under the same load
        measure(program + " tables", ours);
        measure(format("%s %s %d %d %d", luaProgram, folder(), items, block, role), lua);
    }
    for (std::size_t i = 0; i < std::size(measured); ++i)
        printRow(measured[i].what, format(measured[i].pattern, ours[i]), format(measured[i].pattern, lua[i]));
    // With 40 ms for ours, Lua has to need at least 200 ms.
    checkLimit("tables load five times as fast as with lua5.4", 5 * ours[0] <= lua[0],
               format("%.1f times", lua[0] / ours[0]));
    // Both the memory that stays in use and the peak have to be lower; the text shows only the
    // former.
    checkLimit("and in less memory", ours[1] < lua[1] && ours[2] < lua[2],
               format("%.0f%% of it", 100 * ours[1] / lua[1]));
}
