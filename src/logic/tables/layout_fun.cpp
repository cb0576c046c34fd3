/*
 * Turns layout tables into LayoutEntry values, or into single numbers and texts. Entries of a
 * module are found by moduleEntry through kind and key, while layoutEntry reads the flat table
 * layout. Both hand fill a function that fetches a field by name, so one list of fields serves
 * both shapes of table.
 */
#include "logic/tables/layout_fun.h"

#include "core/tables.h"
#include "logic/runtime/startup.h"

#include <functional>

namespace {

const StartupStep loaded("script/layout_fun");

Value moduleEntry(LayoutName module, LayoutName kind, LayoutName key) {
    // A module named "bag" would be read from the global "layout_bag". Without such a table the
    // result is an empty Value.
    const Value* table = findGlobal("layout_" + std::string(module));
    return table ? (*table)[kind][key] : Value();
}

LayoutEntry fill(LayoutEntry entry, const std::function<Value(std::string_view)>& field) {
    const auto take = [&field]<class T>(std::string_view name, T& into) {
        const Value value = field(name);
        // Returning here keeps what the entry already held, which is how defaults survive.
        if (!value) return;
        // The type of the member picks the conversion at compile time: text for strings, num for
        // integers, real for the rest.
        if constexpr (std::is_same_v<T, std::string>)
            into = value.text();
        else if constexpr (std::is_integral_v<T>)
            into = static_cast<T>(value.num());
        else
            into = static_cast<T>(value.real());
    };
    take("path", entry.path);
    take("norm", entry.norm);
    take("sel", entry.sel);
    take("dis", entry.dis);
    take("flag", entry.flag);
    take("text", entry.text);
    take("font", entry.font);
    take("size", entry.size);
    take("r", entry.colour.r);
    take("g", entry.colour.g);
    take("b", entry.colour.b);
    take("stroke", entry.stroke);
    take("align", entry.align);
    take("lenmax", entry.lenmax);
    take("w", entry.box.w);
    take("h", entry.box.h);
    take("fx", entry.frame.x);
    take("fy", entry.frame.y);
    take("ax", entry.anchor.x);
    take("ay", entry.anchor.y);
    take("x", entry.position.x);
    take("y", entry.position.y);
    return entry;
}

} // namespace

LayoutEntry LayoutKind::operator()(LayoutName module, LayoutName key) const {
    const Value entry = moduleEntry(module, name, key);
    return fill({}, [&entry](std::string_view field) { return entry[field]; });
}

LayoutEntry layoutEntry(LayoutName key) {
    // The fields of a key are separate entries of the flat table: for "title", the size is under
    // "title.size".
    const std::string stem = std::string(key) + ".";
    LayoutEntry entry;
    // Set before fill, so that a size in the table replaces it.
    entry.size = 20;
    entry = fill(entry, [&](std::string_view field) { return layout[stem + std::string(field)]; });
    // The value under the bare key serves as both text and path. Coming after fill, it replaces
    // anything read from the fields of those names.
    entry.text = entry.path = layout[key].text();
    return entry;
}

// Numbers, fractions and texts are separate kinds in a module's table, so one key can have a value
// in each.
std::int64_t get_layout_int(LayoutName module, LayoutName key) {
    return moduleEntry(module, "int", key).num();
}

double get_layout_float(LayoutName module, LayoutName key) {
    return moduleEntry(module, "float", key).real();
}

std::string get_layout_string(LayoutName module, LayoutName key) {
    return moduleEntry(module, "str", key).text();
}
