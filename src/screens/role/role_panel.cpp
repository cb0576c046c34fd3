/*
 * Picks one page from a table by the number in the opening event, adds it to itself and shifts it
 * if the table says so. Without a matching number it uses the first entry.
 */
#include "core/enums.h"
#include "logic/enums.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"

namespace {

struct Section {
    int number;
    const char* page;
    std::vector<Value> arguments = {};
    // An offset added to the page's own position, not a place on the screen.
    Point at = {};
};

// The first row is the default. The argument 1 makes CharacterPanel open its attribute menu.
const Section sections[] = {{RolePanelTab::Bag, "CharacterPanel", {1}},
                            {RolePanelTab::Attribute, "CharacterPanel", {1}},
                            {RolePanelTab::Skill, "SkillPanel"},
                            {RolePanelTab::Recycle, "RecyclePanel", {}, {276, -10}}};

// The first page of the character window. It shows the section that the window was opened for.
class RolePanel final : public Screen {
public:
    explicit RolePanel(const OpenArgs& open) : Screen(open) {
        // The number counts only if the event names MainPanel and its second value is 0. Otherwise
        // 0 is looked up instead.
        const bool byWindow = open.eventValue(1).text() == "MainPanel" && open.eventValue(2).num() == 0;
        const std::int64_t asked = byWindow ? open.eventValue(3).num() : 0;
        const Section* chosen = &sections[0];
        for (const Section& section : sections)
            if (section.number == asked) chosen = &section;
        // The page may fail to open, and then there is nothing to move.
        if (Screen* page = addScene(*this, chosen->page, chosen->arguments))
            page->setPosition(page->position() + chosen->at);
        addEffect(*this, Effect::roleSparks);
    }
};

const ScreenOf<RolePanel> registered{"RolePanel"};

} // namespace
