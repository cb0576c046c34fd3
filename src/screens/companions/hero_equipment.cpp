/*
 * Shows the companion's equipment window, its attribute page and the soul imprint popup. The
 * window dresses a paper doll from the companion record and keeps one page beside it, either the
 * attributes or the player's bag. Each screen checks for a record with hasHero() when it is built
 * and redraws on notices from the server. The imprint level belongs to the companion's record,
 * while the soul power it is measured against is a property of the player, so the screens follow
 * that number separately.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "core/items.h"
#include "core/tables.h"
#include "logic/items/wear.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/runtime/requests.h"
#include "logic/tables/static_data.h"
#include "screens/companions/companion_page.h"
#include "screens/figures/paper_doll.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "value/text.h"

#include <algorithm>
#include <utility>

namespace {

using namespace EntityProp;

constexpr int functionClosed = 44;
constexpr const char* soulImprint = "hero_ling_hun_ke_yin";

// The cloth layer requests a model even when nothing is worn, with -1 as the look. The shield
// layer has none, and a weapon or wing look of 0 or less gives an empty name.
std::string modelOfCompanion(int layer) {
    const UserHeroPtr hero = companion();
    const auto model = [&](std::int64_t look) { return modelOfHero(layer, look, hero->gender); };
    const std::int64_t cloth = hero->exdata[attr_player_cloth];
    if (layer == HeroModelType::Type_Cloth) return model(cloth ? cloth : -1);
    if (layer == HeroModelType::Type_Shield) return "";
    const std::int64_t look =
        hero->exdata[layer == HeroModelType::Type_Wing ? attr_wing_model : attr_player_weapon];
    return look > 0 ? model(look) : "";
}

Wearer companionAsWearer() {
    std::vector<EquipSlot> slots = roleSlots();
    // The companion's places are the player's, shifted by a fixed offset, so one slot layout
    // serves both.
    for (EquipSlot& slot : slots) slot.position += ItemProp::Hero_Equip_pos_null;
    return {.slots = slots,
            .model = modelOfCompanion,
            .tell = showTipOfOwn,
            .takesOff = true,
            .showsBound = true};
}

std::int64_t soulPower() { return HeroData::getProp(attr_soul_power_cnt); }

void putOn(std::int64_t iid) {
    const ItemPtr item = gdUserItem.byIid(iid);
    const Value row = gdItems[item->sid];
    // Only items with `canuse` 0 outside the fashion category go on to be worn. Others are ignored
    // here.
    if (item && row["canuse"].num() == 0 && row["cate"].num() != ItemCategory::FASHION)
        wearOrTakeOff(iid, Items::getEquipPutOnPositionByiid(iid, true));
}

// The companion with its worn equipment, beside its attributes or the player's bag.
class YingxiongPanel final : public CompanionPage {
public:
    explicit YingxiongPanel(const OpenArgs& open) : CompanionPage(open) {
        offerSoulImprint();
        onItemUse(putOn);
        // Without a record the page ends here and `doll` stays empty, which onEvent() takes as the
        // sign to do nothing.
        if (!hasHero()) return;
        doll.emplace(layout(), find<Widget>("Panel_figure"), companionAsWearer());
        showSoulLevel();
        showCombatPower();
        constexpr const char* names[] = {"word_nuyanzhanshi.png", "word_leitingfashi.png",
                                         "word_tianzundaoshi.png"};
        // Job 2 gives index 1, "word_leitingfashi.png". The clamp keeps a job outside 1 to 3
        // within the array.
        setPicture("Image_Name", names[std::clamp(hero->job, 1, 3) - 1]);
        for (const View view : {Attributes, Bag}) {
            const std::string word = view == Bag ? "word_beibao" : "word_shuxing";
            switchOf(view).setPictures(word + ".png", word + "_sel.png");
            switchOf(view).onTap([this, view] { show(view); });
        }
        show(Attributes);
        offerBonus("Button_Qianghua", "ShowStrengthenSuiteInfoPanel");
        offerBonus("Button_Zhuangbei", "ShowEquipSuiteInfoPanel");
        offerBonus("Button_Hunshi", "ShowSoulStoneSuiteInfoPanel");
        // Soul power can change without a notice that onEvent() handles, and the glow depends on
        // it.
        follow(*this, soulPower, [this] { showSoulLevel(); });
    }

    void onEvent(const Event& event) override {
        if (!doll) return;
        if (!event.is("msg_change", "HandleMessageSyncHeroExPropDataNotify")) return;
        // The second value of the notice is the property that changed, so only the matching part
        // is redrawn.
        if (event.value(2).num() == attr_combat_data_num) showCombatPower();
        if (event.value(2).num() == attr_soul_level) showSoulLevel();
    }

private:
    enum View { Attributes = 1, Bag };

    // The function is checked twice: when the page is built, to disable the button, and at the
    // tap, because it may have closed since. With the button disabled no glow is created, so the
    // other methods test `glow` first.
    void offerSoulImprint() {
        auto& button = find<Button>("Button_Linghunkeyin");
        if (!gdGame::getFunctionIsOpen(soulImprint)) return button.setEnabled(false);
        glow = addEffect(button, Effect::iconShine);
        if (glow) glow->setScale(1.6f, 0.7f); // fits the shape of the button
        button.onTap([this] {
            if (!gdGame::getFunctionIsOpen(soulImprint))
                return g_dispatcherEvent("ui_notify", "", "", {functionClosed, soulImprint});
            addPopup(*this, "SoulPanel");
        });
    }

    void offerBonus(const char* button, const char* popup) {
        find<Button>(button).onTap([this, popup] { addPopup(*this, popup, {hero->job, true}); });
    }

    void showCombatPower() {
        find<DigitLabel>("AtlasLabel_Combat").setNumber(heroValue(attr_combat_data_num));
    }

    // The price of the next step stands in the row of the current level: at level 4 the glow needs
    // the `needSoulCnt` of row 4. At the top level it goes out, however much power there is.
    void showSoulLevel() {
        const std::int64_t level = heroValue(attr_soul_level);
        find<Label>("Label_LinghunLv").setText(format("Lv:%d", level));
        if (glow)
            glow->setVisible(level < gdSoulPower["maxLv"].num() &&
                             soulPower() >= gdSoulPower[level]["needSoulCnt"].num());
    }

    Button& switchOf(View view) { return nth<Button>("Button_view", view); }

    void show(View view) {
        // `shown` is empty at first and so differs from both views, which lets the constructor's
        // call build the first page. A later tap on the open view stops here, without a rebuild or
        // a sound.
        if (std::exchange(shown, view) == view) return;
        for (const View each : {Attributes, Bag}) switchOf(each).setFocused(each == view);
        // The old page must go first, because `side` is about to refer to the new one and nothing
        // else here would close it.
        if (side) side->close();
        side = view == Bag ? addScene(*this, "BagPanel",
                                      {5, 5, 50, SortBagType::Self_Bag, BagType::Bag_Type_Hero_Bag, 0, 2})
                           : addScene(*this, "YingxiongAttrPanel");
        AudioFunc::playSound(SoundEffect::uichange);
    }

    std::optional<PaperDoll> doll;
    Node* glow = nullptr;
    std::optional<View> shown;
    NodeRef<Screen> side;
};

class YingxiongAttrPanel final : public CompanionPage {
public:
    explicit YingxiongAttrPanel(const OpenArgs& open) : CompanionPage(open) {
        if (!hasHero()) return;
        find<Label>("Label_Job").setText(jobName(hero->job));
        offerHelp("Button_tips", 64);
        refresh();
    }

    void onEvent(const Event& event) override {
        const bool hasChanged = event.is("msg_change", "HandleMessageUpdHeroCombatNotify") ||
                                event.is("msg_change", "HandleMessageUpdHeroLvlExpNotify");
        // `hero` is tested before hasHero() so that a page without a record stays idle and does
        // not log an error on each notice. hasHero() then fetches the record that refresh() reads.
        if (hasChanged && hero && hasHero()) refresh();
    }

private:
    void refresh() {
        using namespace Combat;
        using Shown = std::pair<const char*, int>;
        const Numbers& values = hero->cbtdata;
        find<Label>("Label_Lv").setNumber(hero->lvl);
        showBar("HP", values[prop_HP], values[prop_HPMax], 0);
        showBar("MP", values[prop_MP], values[prop_MPMax], 0);
        // Experience alone passes a least divisor of 1. If the table gives 0 for the level, the
        // label still reads "350/0", but the bar divides by 1.
        showBar("Exp", hero->exp, gdlevelupexp[hero->lvl].num(), 1);
        // The upper end of each range is read from the id after the lower end, so the enum must
        // keep each maximum directly behind its minimum.
        for (const auto& [label, least] : {Shown{"Label_AttackValue", attackOf(hero->job).least},
                                           {"Label_PhysicsDefenceValue", prop_PDEF},
                                           {"Label_MagicDefenceValue", prop_MDEF}})
            find<Label>(label).setText(format("%d-%d", values[least], values[least + 1]));
        for (const auto& [label, value] : {Shown{"Label_AccurateValue", prop_Hit},
                                           {"Label_AgileValue", prop_Dodge},
                                           {"Label_CritValue", prop_Crit},
                                           {"Label_RcritValue", prop_RCrit},
                                           {"Label_CritDamgeValue", prop_CritExtraDamage},
                                           {"Label_HPR", prop_HPR},
                                           {"Label_MPR", prop_MPR}})
            find<Label>(label).setNumber(values[value]);
    }

    void showBar(const std::string& name, std::int64_t now, std::int64_t most, std::int64_t leastDivisor) {
        find<Label>("Label_" + name).setText(format("%d/%d", now, most));
        showProgress(find<ProgressBar>("ProgressBar_" + name), now, std::max(most, leastDivisor));
    }
};

// The soul imprint adds a percentage to the attributes of the worn equipment.
class SoulPanel final : public CompanionPage {
public:
    explicit SoulPanel(const OpenArgs& open) : CompanionPage(open) {
        closeOnTap("Button_Close");
        find<Button>("Button_Soul").onTap([] { sendOnce(FuncProp::soul_upgrade); });
        refresh();
        // The label shows the player's soul power next to the price, so it has to be redrawn when
        // that power changes.
        follow(*this, soulPower, [this] { refresh(); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::soul_upgrade) refresh(); // the next level has another price
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageUpdHeroCombatNotify")) refresh();
    }

private:
    void refresh() {
        if (!hasHero()) return;
        const std::int64_t level = heroValue(attr_soul_level);
        find<Label>("Label_SoulLv").setText(format("灵魂刻印 LV.%d", level));
        find<Label>("Label_SoulPower")
            .setText(format("%d/%d", soulPower(), gdSoulPower[level]["needSoulCnt"]));
        showColumn("Label_", level, false);
        // At the top level the next column gets `isPastTop`. With `maxLv` 10 and level 10 it asks
        // for row 11, but the labels then say MAX and use nothing from that row.
        showColumn("Label_Next", level + 1, level >= gdSoulPower["maxLv"].num());
        for (const int i : {1, 2})
            nth<Label>("Label_AttackTitle", i).setText(attackOf(hero->job).name + "：");
    }

    // Fills one column, and the label prefix decides which. An `attradd` of 12 shows "+12%" and
    // raises the worn ranges by a factor of 1.12.
    void showColumn(const std::string& labels, std::int64_t level, bool isPastTop) {
        const double percent = gdSoulPower[level]["attradd"].real();
        find<Label>(labels + "AttrAdd").setText(isPastTop ? "+MAX" : "+" + Value(percent).text() + "%");
        int line = 0;
        for (const int type : {attackOf(hero->job).least, Combat::prop_PDEF, Combat::prop_MDEF})
            nth<Label>(labels + "AttrValue", ++line)
                .setText(isPastTop ? "MAX" : wornRange(type, 1 + percent / 100));
    }

    // Each entry is rounded separately.
    static std::string wornRange(int type, double factor) {
        const auto raised = [factor](const Value& base) {
            // Adding 0.5 before the cast rounds positive numbers to the nearest whole. At 10 per
            // cent, two entries of 15 become 17 each, 34 together, while rounding their sum of 30
            // would give 33.
            return static_cast<std::int64_t>(base.real() * factor + 0.5);
        };
        std::int64_t least = 0, most = 0;
        // Counts down because the weapon has the highest place number of the range and the shoes
        // the lowest.
        for (int place = ItemProp::Hero_Equip_pos_Weapon; place >= ItemProp::Hero_Equip_pos_Shoes; --place)
            for (const Value& entry : gdItems[gdUserItem.at(place)->sid]["attr"].list()) {
                // An entry that lacks either end is left out whole, so the two sums cover the same
                // entries.
                if (entry["type"].num() != type || !entry["min"] || !entry["max"]) continue;
                least += raised(entry["min"]);
                most += raised(entry["max"]);
            }
        return format("%d-%d", least, most);
    }
};

const ScreenOf<YingxiongPanel> equipment{"YingxiongPanel"};
const ScreenOf<YingxiongAttrPanel> attributes{"YingxiongAttrPanel"};
const ScreenOf<SoulPanel> imprint{"SoulPanel"};

} // namespace
