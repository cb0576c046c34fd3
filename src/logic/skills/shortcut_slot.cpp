/*
 * Keeps each slot as two settings of the current role, one for the kind and one for the id, under
 * keys that end in the slot number.
 */
#include "logic/skills/shortcut_slot.h"

#include "core/enums.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"

#include <algorithm>

namespace {
Key kindKey(int slot) { return VLUserData::FAST_TYPE_ + std::to_string(slot); }
Key idKey(int slot) { return VLUserData::FAST_NUM_ + std::to_string(slot); }
} // namespace

ShortcutSlot ShortcutSlot::firstToFill() { return {std::max(1, UserData::getemptyFast())}; }

std::int64_t ShortcutSlot::kind() const { return savedForRole(kindKey(number)).num(); }
std::int64_t ShortcutSlot::id() const { return savedForRole(idKey(number)).num(); }

// Writes both settings, so that no id is left over from the previous content.
void ShortcutSlot::fill(std::int64_t kind, std::int64_t id) const {
    UserData::setSubData(HeroData::getPID(), kindKey(number), kind);
    UserData::setSubData(HeroData::getPID(), idKey(number), id);
}
