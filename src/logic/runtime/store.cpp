/*
 * Keeps changing data as nested tables inside one global table: module and key, or module,
 * sub-module, row and key. Setters create the missing tables on the way down and store keys
 * without dots; getters try a key as given and then without dots. Module names are used as they
 * are, so "a.b" and "a_b" are two different modules.
 */
#include "logic/runtime/store.h"

#include "core/common_func.h"
#include "core/log.h"
#include "logic/runtime/startup.h"
#include "value/global.h"
#include "value/run.h"
#include "value/table_text.h"
#include "value/text.h"

#include <fstream>
#include <iterator>

namespace {

// Has no function, so loading this module does nothing: the constructor of Modules sets up the
// table.
const StartupStep loaded("script/game_module_fun");

// All modules are in one global table, which can be found by name like the static tables.
struct Modules final : RunBase {
    // A reference, so start() replaces the contents of the global itself, and lookups by name see
    // the new table.
    Value& all = globalValue("gdvorlen");

    Modules() { start(); }
    void start() override { all = Value::table(); }
} modules;

Key dotless(const Key& key) { return key.contains('.') ? replaceAll(key.text(), ".", "_") : key; }

// Keys are stored without dots. A key that is found as it is needs no conversion, which saves time.
const Value& read(const Value& table, const Key& key) {
    // After set_data under "a.b" the entry is "a_b", so the first lookup fails and the second
    // finds it. Tables from load_module keep their keys unconverted, so a dotted key there is
    // found at once.
    const Value& found = table.at(key);
    return found.isNothing() && key.contains('.') ? table.at(dotless(key)) : found;
}

// Returns the table under a key, and creates it if there is none.
Value tableIn(Value& outer, const Key& key) {
    // Whatever isn't a table is replaced: if "a" holds 5, set_sub_data with sub-module "a" drops
    // the 5. The setters write through the returned Value, so it has to refer to the table stored
    // in `outer`.
    Value inner = outer[key];
    if (inner.isTable()) return inner;
    inner = Value::table();
    outer.set(key, inner);
    return inner;
}

const Value& subModule(const Key& module, const Key& sub) { return read(modules.all.at(module), sub); }

} // namespace

void gdvorlen::set_data(const Key& module, const Key& key, const Value& value) {
    if (value) tableIn(modules.all, module).set(dotless(key), value);
}

Value gdvorlen::get_data(const Key& module, const Key& key) { return read(modules.all.at(module), key); }

std::size_t gdvorlen::get_size(const Key& module) { return modules.all[module].size(); }

void gdvorlen::set_sub_data(const Key& module, const Key& sub, const Key& row, const Key& key,
                            const Value& value) {
    // Tested before tableIn, so that an ignored write leaves no empty tables behind.
    if (!value) return;
    Value outer = tableIn(modules.all, module);
    Value rows = tableIn(outer, dotless(sub));
    tableIn(rows, dotless(row)).set(dotless(key), value);
}

Value gdvorlen::get_sub_data(const Key& module, const Key& sub, const Key& row, const Key& key) {
    return read(read(subModule(module, sub), row), key);
}

int gdvorlen::get_sub_data_type(const Key& module, const Key& sub, const Key& row, const Key& key) {
    return get_sub_data(module, sub, row, key).isText();
}

std::size_t gdvorlen::get_sub_size(const Key& module, const Key& sub) {
    return subModule(module, sub).size();
}

std::vector<Key> gdvorlen::get_sub_id_table(const Key& module, const Key& sub) {
    return subModule(module, sub).keys();
}

std::string gdvorlen::get_sub_id_vector(const Key& module, const Key& sub) {
    std::string ids;
    for (const Key& id : get_sub_id_table(module, sub)) ids += id.text() + "|";
    return ids;
}

// Stores nothing directly in the table, which set_data would refuse to do.
void gdvorlen::clear_sub_data(const Key& module, const Key& sub, const Key& row) {
    Value rows = subModule(module, sub);
    rows.set(dotless(row), {});
}

void gdvorlen::clear_sub_all(const Key& module, const Key& sub) { modules.all[module].set(dotless(sub), {}); }

void gdvorlen::clear_module(const Key& module) { modules.all.set(module, {}); }

void gdvorlen::clear_all() { modules.start(); }

bool gdvorlen::save_module(std::string_view module, const std::string& path) {
    const bool saved = writeFileSafely(path, writeTableText(module, modules.all[module]));
    if (!saved) Log::error(path + " cannot be written");
    return saved;
}

// Takes the first table saved under this module name and replaces the whole module with it,
// without merging. Whenever this returns false, the module still has its earlier data.
bool gdvorlen::load_module(std::string_view module, const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return false;
    const std::string text{std::istreambuf_iterator<char>(file), {}};
    try {
        for (const NamedValue& saved : readSavedText(text, path, CommonFunc::atou8)) {
            if (saved.name != module || !saved.value.isTable()) continue;
            modules.all.set(module, saved.value);
            return true;
        }
    } catch (const TableTextError& error) {
        Log::error(error.what());
    }
    return false;
}
