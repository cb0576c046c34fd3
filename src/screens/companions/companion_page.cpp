/*
 * Holds what the companion windows share: a checked re-read of the companion record, and the
 * drawing of the war soul's stage, stars, skill and combat power. hasHero() refreshes the `hero`
 * pointer, and showModel() and showStageName() read through it without a test, so a page needs a
 * record before it calls them. heroValue() instead asks for the current record at each call.
 */
#include "screens/companions/companion_page.h"

#include "core/enums.h"
#include "core/log.h"
#include "core/tables.h"
#include "logic/runtime/main_interface.h"
#include "logic/text/colour.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tips_panel.h"

namespace {

struct StageLook {
    int model; // the id of an effect
    const char* name;
};
constexpr StageLook stageLooks[] = {
    {160, "zhanhun_jinjia.png"},         {231, "zhanhun_zhouguang.png"},    {232, "zhanhun_yanlin.png"},
    {233, "zhanhun_liexiaozhanhun.png"}, {234, "zhanhun_tianmo.png"},       {235, "zhanhun_molinzhanhun.png"},
    {236, "zhanhun_wuliang.png"},        {237, "zhanhun_jinfazhanhun.png"}, {238, "zhanhun_nixue.png"},
    {239, "zhanhun_zidianzhanhun.png"},  {393, "zhanhun_bingyuzhanhun.png"}};

// Stages count from 1, so stage 1 takes the first row and stage 11 the last, effect 393. Stage 0
// or 12 gives effect 0 and an empty name, and showModel() then leaves the stand empty.
StageLook lookOf(int stage) {
    return stage >= 1 && stage <= std::ssize(stageLooks) ? stageLooks[stage - 1] : StageLook{0, ""};
}

} // namespace

bool CompanionPage::hasHero() {
    hero = companion();
    if (!hero) Log::error(info().file + " get hero data failed !");
    return bool(hero);
}

void CompanionPage::setPicture(std::string_view image, const std::string& file) {
    find<Image>(image).setPicture(loosePicture(file));
}

void CompanionPage::offerHelp(std::string_view button, int row) {
    ::offerHelp(find<Button>(button), *this, row);
}

WarSoulPage::WarSoulPage(const OpenArgs& open) : CompanionPage(open) { setPosition(windowPlace); }

void WarSoulPage::closeWindow() {
    auto* hub = dynamic_cast<Screen*>(parent());
    // The window shows the main interface when it closes.
    if (hub && hub->info().file == "ZhanhunMainPanel") return hub->close();
    close();
    showMainInterface();
}

void WarSoulPage::showModel() {
    auto& stand = find<Widget>("Panel_model");
    // Without this, a second call would put a new model on top of the old one.
    stand.removeChildren();
    if (const int model = lookOf(hero->lvl).model) addEffect(stand, model);
}

void WarSoulPage::showStageName() { find<Image>("Image_70").setPicture(lookOf(hero->lvl).name); }

void WarSoulPage::showStarPoints() {
    const std::int64_t lit = starOfLevel(heroValue(EntityProp::attr_jingmai_level));
    for (int i = 1; i <= starsInStage; ++i) nth<Widget>("point", i).setVisible(i <= lit);
}

void WarSoulPage::showJointSkill() {
    find<Image>("Image_84").setPicture(jointSkill().icon);
    find<RichText>("Text_skill").setRuns(richRuns(gdSkills[jointSkill().id]["desc"].text()));
}

void WarSoulPage::followCombatPower() {
    followNumber(find<DigitLabel>("combat_number"),
                 [this] { return heroValue(EntityProp::attr_combat_data_num); });
}

// The test for "0" comes first, so it also wins for skills 201 to 209, which otherwise share one
// picture. An icon of 57 gives "skill_57.png", and an absent one "skill_0.png".
std::string skillPicture(std::int64_t skill) {
    const Value icon = gdSkills[skill]["icon"];
    if (icon.isText("0")) return "";
    if (skill >= 201 && skill <= 209) return "skill_rongyanzhihuo_dis.png";
    return "skill_" + (icon ? icon.text() : "0") + ".png";
}
