/*
 * Builds the conditions and actions that decide whether an item may be used. A Check pairs a test
 * with a refusal, and passes runs them in order, so the first failure alone is reported.
 */
#include "logic/items/use_rules.h"

#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"

namespace UseRules {

bool passes(const std::vector<Check>& checks, const Use& use) {
    for (const Check& check : checks) {
        if (check.holds(use)) continue;
        check.refuse(use);
        return false;
    }
    return true;
}

Test is(const IdSet& items) {
    // The set is copied into the closure because the test can outlive the argument.
    return [items](const Use& use) { return items(use.sid); };
}

Check level(int least, Act refuse) {
    return {[least](const Use&) { return HeroData::getLevel() >= least; }, std::move(refuse)};
}

Act opens(const char* screen, const Value& value2, const Value& value3, const Value& value4) {
    // The screen name is kept as a bare pointer, so its text must outlive the action, as a string
    // literal does.
    return [=](const Use& use) { openScreen(screen, value2, value3, value4, 0, use.source); };
}

Act fails(int error) {
    return [error](const Use&) { uiNotify("", "", error); };
}

} // namespace UseRules
