/*
 * Fills a page of attribute labels for either the local player or the viewed one, as the first
 * open argument decides. A table pairs widget names with one or two property numbers, and one
 * routine draws each row as a plain number, a range or a bar. The whole page is redrawn on
 * opening, when the combat power, PK value or guild changes, and on the item refresh message.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "logic/guild/guild_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/runtime/screen.h"
#include "logic/state/world_data.h"
#include "logic/tables/static_data.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "value/text.h"

#include <array>

namespace {

using namespace Combat;

struct Line {
    // The middle part of a widget name: "Blood" leads to the label "Label_BloodValue".
    const char* name;
    // A last of 0 means that there is no second property, so the line shows a single number.
    int first, last = 0;       // the two ends of a range
    const char* bar = nullptr; // shows the first value as a share of the last
};
// Rows are matched to widgets by name, so their order doesn't matter.
const Line lines[] = {{"Blood", prop_HP, prop_HPMax, "ProgressBar_Blood"},
                      {"Magic", prop_MP, prop_MPMax, "ProgressBar_Magic"},
                      {"NeiGong", prop_NP, prop_NP_MAX, "ProgressBar_NeiGong"},
                      {"PhysicsAttack", prop_PATK_Min, prop_PATK_Max},
                      {"MagicAttack", prop_MATK_Min, prop_MATK_Max},
                      {"TaoistAttack", prop_TATK_Min, prop_TATK_Max},
                      {"PhysicsDefence", prop_PDEF_Min, prop_PDEF_Max},
                      {"MagicDefence", prop_MDEF_Min, prop_MDEF_Max},
                      {"Holydamage", prop_Holy_Damage_ToMonster},
                      {"Accurate", prop_Hit},
                      {"Agile", prop_Dodge},
                      {"Lucky", prop_Luck},
                      {"Crit", prop_Crit},
                      {"Toughness", prop_RCrit},
                      {"CritDamage", prop_CritExtraDamage},
                      {"CritDefense", prop_crit_reduce}};

// The attack lines, by job. Only the line for the role's own job is shown.
constexpr std::array attacks{"PhysicsAttack", "MagicAttack", "TaoistAttack"};

// The combat attributes of the player, or of the viewed player.
class AttributePanel final : public Screen {
public:
    // CharacterPanel passes true here for the player's own role, and TargetRolePanel passes false
    // for the viewed one.
    explicit AttributePanel(const OpenArgs& open) : Screen(open), isSelf(bool(open.value(1))) {
        find<Image>("commbat_bg").setPicture("data-a/ui/unplist/attribute_commbat_bg.png");
        addEffect(find<Label>("Label_effect"), Effect::groundShine);
        advice.onTap([] {
            openScreen("SmallAssistant");
            closeScreen("MainPanel");
        });
        show();
        follow(
            *this, [this] { return std::tuple(combatPower(), pkValue(), guildName()); }, [this] { show(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandlemessageRefreshItemUINotify")) show();
    }

private:
    std::int64_t combatPower() const { // changes with every attribute
        constexpr int property = EntityProp::attr_combat_data_num;
        return isSelf ? HeroData::getProp(property) : CommonFunc::getRoleExdata(property);
    }

    std::int64_t pkValue() const {
        return isSelf ? HeroData::getProp(EntityProp::attr_pkvalue) : GameData::getOtherRolePKValue();
    }

    std::string guildName() const {
        const std::string name =
            isSelf ? GuildData::getMyGuildName() : GameData::getOtherRoleExStr(EntityProp::attr_guild_id);
        // A name of "0" stands for no guild and becomes an empty label.
        return name == "0" ? "" : name;
    }

    void show() {
        // Nothing in this class enables the button again, so it stays off while the screen lives.
        if (isOnCrossServer()) advice.setEnabled(false);
        // This fills all three attack values; the loop below then hides the ones that belong to
        // other jobs.
        for (const Line& line : lines) show(line);
        const int job = isSelf ? HeroData::getJob() : GameData::getOtherRoleJob();
        for (std::size_t i = 0; i < attacks.size(); ++i) {
            // Jobs count from 1 and the array from 0, so job 2 shows attacks[1], "MagicAttack". A
            // job outside 1 to 3 hides all three values.
            const bool own = static_cast<int>(i) + 1 == job;
            find<Label>(valueOf(attacks[i])).setVisible(own);
            // The attack lines share one caption, the widget named for the physical attack, and it
            // takes the short name for the current job.
            if (own) find<Label>("Label_PhysicsAttack").setText(attackOf(job, MageWord::Spell).shortName);
        }
        find<Label>("Label_Job").setText(jobName(job));
        find<Label>("Label_PKValue").setNumber(pkValue());
        find<DigitLabel>("combat_number").setNumber(combatPower());
        find<Label>("Label_Guild").setText(guildName());
    }

    static std::string valueOf(const char* name) { return std::string("Label_") + name + "Value"; }

    void show(const Line& line) {
        const std::int64_t first = GameData::getCombatData(line.first, isSelf);
        const std::int64_t last = line.last ? GameData::getCombatData(line.last, isSelf) : 0;
        auto& value = find<Label>(valueOf(line.name));
        if (!line.last) return value.setNumber(first);
        // With a bar, 50 of 200 reads "50/200"; without one, a range from 5 to 9 reads "5-9".
        value.setText(format(line.bar ? "%d/%d" : "%d-%d", first, last));
        // 50 of 200 gives 25 percent. The check on last avoids a division by zero while the
        // maximum is still 0.
        if (line.bar)
            find<ProgressBar>(line.bar).setPercent(
                last > 0 ? static_cast<double>(first * 100) / static_cast<double>(last) : 0);
    }

    const bool isSelf;
    // Found before the constructor body runs, which the first show() needs because it may disable
    // this button.
    Button& advice = find<Button>("Button_btn_bianqiang");
};

const ScreenOf<AttributePanel> registered{"AttributePanel"};

} // namespace
