/*
 * Shows a column of slots and the details of the selected one. An empty slot offers activation,
 * and a filled one offers advancement with two materials. `slot` is the centre of it: select()
 * sets it, and showSelected() and showView() draw from it. The buttons only send requests, and the
 * panel is redrawn when events or answers arrive or when followed values such as the bag's
 * supplies change. The pattern view and the stage take turns, and the attributes appear only for a
 * filled slot while the patterns are hidden.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/layout_func.h"
#include "core/tables.h"
#include "logic/items/composition_master.h"
#include "logic/notices/client_error.h"
#include "logic/role/attribute_lines.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"
#include "logic/text/colour.h"
#include "screens/legend/legend_skills.h"
#include "screens/legend/steel_pattern_view.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"
#include "screens/parts/usable.h"
#include "screens/parts/ways_to_get.h"
#include "value/text.h"

#include <cmath>

namespace {

struct Adornment {
    const char* widget;
    int effect;
    // A negative x mirrors the effect, which is how one side effect serves both sides.
    Point scale{1, 1};
};
constexpr Adornment adornments[] = {
    {"Image_63", Effect::legendSide},  {"Image_32", Effect::legendSide, {-1, 1}},
    {"Image_62", Effect::legendBack},  {"Image_57", Effect::groundShine, {0.7f, 1}},
    {"Image_56", Effect::legendStand}, {"Image_EquipBg", Effect::showcaseShine}};

bool isLegendPiece(const Value& iid) {
    const std::int64_t type = gdItems[gdUserItem.byIid(iid.num())->sid]["type"].num();
    // Begin and Max are only markers around the legend types, so both are excluded.
    return type > ItemProp::ItemType_Legend_Equip_Begin && type < ItemProp::ItemType_Legend_Equip_Max;
}

// A range counts its maximum even if its minimum is 0.
std::int64_t powerOf(std::int64_t item) {
    const int job = HeroData::getJob();
    double sum = 0;
    for (const Value& entry : gdItems[item]["attr"].list()) {
        if (entry["job"].num() != job) continue;
        sum += combatPowerOf(entry, job);
        // The maximum is rated under the type number that follows the entry's own.
        if (entry["min"].real() == 0 && entry["max"].real() != 0)
            sum += g_combat_type_num(static_cast<int>(entry["type"].num()) + 1, entry["max"].real(), job);
    }
    // Rounds up once, after adding. Entries of 10.4 and 10.4 give 21, whereas rounding each of
    // them would give 22.
    return static_cast<std::int64_t>(std::ceil(sum));
}

// Returns the blanks that align the values. Each is an en space, half as wide as a character of the
// name in every font.
std::string blanks(std::size_t count) {
    std::string text;
    while (count-- > 0) text += "\u2002";
    return text;
}

// Leaves out the attributes of the steel pattern, which has its own view.
TextRuns attributesOf(std::int64_t item) {
    TextRuns runs;
    for (const auto& [type, name, value] :
         attributeLines(gdItems[item]["attr"], HeroData::getJob(), {.asStored = true})) {
        if (type == Combat::prop_Monster_Damage_Add_percent || type == Combat::prop_Holy_Damage_ToMonster)
            continue;
        // The break goes before each line but the first, so the text doesn't end with an empty
        // one.
        if (!runs.empty()) runs.push_back({"\n", {}});
        // This attribute is one run in a colour of its own, with a fixed gap, and takes no part in
        // the alignment.
        if (type == Combat::prop_NP_MAX) {
            runs.push_back({name + blanks(4) + value, g_get_color("b")});
            continue;
        }
        const std::size_t width = byteWidth(name);
        const bool isUsual = width == 4 || width == 6 || width == 8;
        // Brings the values of usual names to column 12: a name of width 4 gets 8 blanks, 6 gets
        // 6, and 8 gets 4. Names of another width just get a gap of 2.
        runs.push_back({name + blanks(isUsual ? 12 - width : 2), g_get_color("e")});
        runs.push_back({value, g_get_color("w")});
    }
    return runs;
}

// Wraps an action so that the server is checked on the tap and not when the button is wired. On
// the cross-server the player gets a notice instead.
Callback onOwnServer(Callback go) {
    return [go = std::move(go)] {
        if (isOnCrossServer())
            g_client_errorcode_notify("error_CrossServerCantuse");
        else
            go();
    };
}

// The ten legend pieces: activated from the bag, and advanced level by level.
class PassingEquipPanel final : public Screen {
public:
    explicit PassingEquipPanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_exit");
        for (const Adornment& each : adornments)
            addScaledEffect(find<Widget>(each.widget, &stage), each.effect, each.scale.x, each.scale.y);
        for (int number = 1; number <= legendSlots; ++number)
            cellOf(number).onTap([this, number] {
                // The first tap on a cell selects it, and another tap on the selected one shows
                // its tip.
                if (number == slot.number)
                    tellSelected();
                else
                    select(number);
            });
        find<Button>("Button_Legend1").onTap(openOver(*this, "PassingEquipAttribute", {0}));
        find<Button>("Button_Legend2").onTap(openOver(*this, "PassingEquipGangwen", {0}));
        previous.onTap([this] { preview(previewed - 1); });
        next.onTap([this] { preview(previewed + 1); });
        picture.onTap([this] { tellPreviewed(); });
        skill.onTap([this] { addPopup(*this, "PassEquipSkillPanel", {slot.number}); });
        find<Button>("Button_duanzao").onTap([this] { choosePatterns(true); });
        find<Button>("Button_return").onTap([this] { choosePatterns(false); });
        find<Button>("Button_jinjie").onTap([this] {
            // An empty slot has nothing to advance. The request names the level to reach, not the
            // present one, and the pending entry is the function alone, so it is shared by all the
            // slots.
            if (slot.piece())
                sendUnlessPending(
                    FuncProp::equipment_upgrade,
                    functionRequest(FuncProp::equipment_upgrade, slot.piece()->iid, slot.level() + 1));
        });
        wireActivation();
        showSlots();
        // Draws the selected part for the first time, and puts the shared slot number in step with
        // it.
        select(1);
        constexpr double pause = 0.5; // between two looks at the whole column, which take a while
        follow(
            *this, improvableSlots, [this] { showSlots(); }, pause);
        // Follows the materials of the selected slot, so the counts and buttons change while the
        // panel is open.
        follow(
            *this, [this] { return supplies(); }, [this] { showNextStep(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", itemKindChanged)) showSelected();
        const bool moved =
            event.is("msg_change", "MsgItemUpdPositionNotify") && isLegendPiece(event.value(3));
        // The two messages carry the instance id in different places, the third value for a move
        // and the second for a use. Items that aren't legend pieces are ignored.
        const bool used = event.is("msg_finish", "MsgItemOperationNotify") && isLegendPiece(event.value(2));
        if (!moved && !used) return;
        showSlots();
        showSelected();
        // A move only redraws the panel. The effect is kept for a successful use, which is how a
        // piece is activated.
        if (used && hasSucceeded(event)) celebrate(Effect::activated, 1.2f);
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::equipment_upgrade) {
            // Redraws after a failure as well, and celebrates only a success.
            showSlots();
            showSelected();
            if (result == Error::Success) celebrate(Effect::legendAdvanced);
        } else if (function == FuncProp::steelpattern_upgrade) {
            // Shows the patterns without touching isOpenGangwen, so the next select() returns to
            // the view that the player chose.
            showView(true);
            showSlots();
            if (result != Error::Success) return;
            celebrate(Effect::forged);
            showPower();
        }
    }

private:
    // An empty slot has level 0 but is shown as level 1, the level it gets by activation.
    static std::int64_t shownLevel(LegendSlot of) { return std::max<std::int64_t>(of.level(), 1); }
    static std::int64_t currentItem(LegendSlot of) { return of.itemAt(shownLevel(of)); }
    Widget& cellOf(int number) { return find<Widget>(format("Image_equip%d", number)); }

    void wireActivation() {
        find<Button>("Button_xunbao").onTap(onOwnServer(goToScreen("TreasureHuntPanel")));
        find<Button>("Button_duihuan").onTap(onOwnServer([] {
            Composition::goToMaster(Composition::LegendEquipment);
        }));
        find<Button>("Button_jihuo").onTap([this] {
            // Activation is the use of the first level's item from the bag, aimed at the position
            // of the slot.
            sendOnce(itemUse(Items::getItemIID(slot.itemAt(1)), slot.position()));
        });
    }

    void celebrate(int effect, float scale = 1) {
        // The effect's id doubles as its tag. Removing one that is still there keeps quick
        // successes from piling up effects.
        if (Node* before = layout().childByTag(effect)) before->remove();
        Node* played = addEffect(layout(), effect, true);
        if (!played) return;
        played->setTag(effect);
        played->setScale(scale);
    }

    // The column of slots

    static std::vector<bool> improvableSlots() {
        std::vector<bool> slots;
        for (int number = 1; number <= legendSlots; ++number)
            slots.push_back(LegendSlot{number}.canImprove());
        return slots;
    }

    void showSlots() {
        for (int number = 1; number <= legendSlots; ++number) showSlot({number}, cellOf(number));
    }

    void showSlot(LegendSlot shown, Widget& cell) {
        find<Label>("Label_gangwen", &cell).setText(shown.level() > 0 ? format("+%d", shown.level()) : "");
        auto& place = find<Widget>("Panel_Icon", &cell);
        // The same cell is drawn again and again, so the old icon has to go first. The marks below
        // are cleared for the same reason.
        place.removeChildren();
        // Grey tells that the piece isn't activated yet, although its first-level icon is shown.
        place.setGrey(!shown.piece());
        if (NodePtr icon = CommonFunc::getItemIconSprite(currentItem(shown)))
            placeIcon(place, std::move(icon));
        auto& marks = find<Widget>("Panel_Marks", &cell);
        marks.removeChildren();
        // canImprove() is shown in two ways: a glow on an empty slot, and a red point on a filled
        // one.
        if (!shown.piece()) {
            if (shown.canImprove()) addEffect(marks, Effect::slotGlow);
            return;
        }
        addScaledEffect(marks, Effect::showcaseShine, 0.4f);
        if (shown.canImprove())
            marks.addChild(LayoutFunc::getSprite("common", "red_point")).setPosition({4, marks.size().h - 4});
    }

    void select(int number) {
        slot = {number};
        sharedState->n_GangwenIdx = number;
        for (int each = 1; each <= legendSlots; ++each)
            find<Widget>("Image_sel", &cellOf(each)).setVisible(each == number);
        // showView() has to come after this, since showSelected() still goes by the view of the
        // previous slot when it shows or hides the attributes.
        showSelected();
        showView(isOpenGangwen);
    }

    void tellSelected() {
        const ItemPtr piece = slot.piece();
        // A filled slot is described by its index in the store, an empty one by an item id.
        // openTier() passes the last of these on.
        lastTipped = piece ? piece->idx : currentItem(slot);
        if (piece)
            CommonFunc::showItemTipsByIndex(piece->idx, TipsType::TAG_Tips);
        else
            CommonFunc::showItemTips(lastTipped);
    }

    // The selected slot

    void choosePatterns(bool on) {
        isOpenGangwen = on;
        showView(on);
    }

    void showView(bool ofPatterns) {
        showsPatterns = ofPatterns;
        patterns.setVisible(ofPatterns);
        stage.setVisible(!ofPatterns);
        attributes.setVisible(!ofPatterns && slot.piece());
        // The view gets the slot even while hidden, so it is up to date when it appears.
        patterns.show(slot);
    }

    void openTier(int tier) {
        addPopup(*this, "PassingGangwenPanel", {lastTipped, slot.number, tier, slot.patternLevel()});
    }

    void showSelected() {
        // Looking ahead or back ends here, as the preview returns to the slot's own level.
        preview(shownLevel(slot));
        showPower();
        // Null for a slot without a skill, whose picture is then hidden.
        const LegendSkill* own = legendSkillOf(slot.number);
        skill.setVisible(own);
        if (own) skill.setPicture(own->icon);
        activation.setVisible(!slot.piece());
        attributes.setVisible(!showsPatterns && slot.piece());
        showNextStep();
    }

    void showNextStep() {
        if (slot.piece())
            showAdvancement();
        else
            showActivation();
    }

    // What the bag has for the next step: the piece itself, or two materials.
    std::vector<int> supplies() const {
        // One count for an empty slot and two for a filled one, so the list also changes when the
        // slot is activated.
        if (!slot.piece()) return {CommonFunc::getItemCountSpl(slot.itemAt(1))};
        const Value step = slot.levels()[slot.level() + 1];
        return {CommonFunc::getItemCount(step["needbricksid"].num()),
                CommonFunc::getItemCount(step["needspiritStonesid"].num())};
    }

    void showPower() { find<DigitLabel>("AtlasLabel_comCnt").setNumber(powerOf(slot.piece()->sid)); }

    // The player can look at one level below the piece's own, and one above.
    void preview(std::int64_t level) {
        previewed = level;
        // From level 3 the player can go to 2 and to 4. At 2 only the way forward is left, and at
        // 4 only the way back. Level 1 has nothing before it, and the way forward also needs a
        // table row.
        setUsable(previous, level > 1 && level >= shownLevel(slot));
        setUsable(next, slot.levels()[level + 1] && level <= shownLevel(slot));
        // The number counts the advances: level 1 reads 0, and level 4 reads 3.
        find<DigitLabel>("Level_Num").setNumber(level - 1);
        picture.setPicture(loosePicture(gdItems[slot.itemAt(level)]["icon"].text()));
    }

    void tellPreviewed() {
        if (slot.itemAt(previewed) <= 0) return;
        // The player's own piece is described from the store, and other levels only by their item
        // id.
        if (slot.piece() && previewed == slot.level())
            return CommonFunc::showItemTipsByIndex(slot.piece()->idx, TipsType::TAG_Tips);
        CommonFunc::showItemTips(slot.itemAt(previewed));
    }

    void showActivation() {
        const int held = CommonFunc::getItemCountSpl(slot.itemAt(1));
        showItem(find<Widget>("Image_icon", &activation), {slot.itemAt(1), 1});
        // Activation takes one piece, so the button is usable as soon as the bag has one.
        showNeed(find<Label>("Label_cnt"), held, 1);
        setUsable(find<Button>("Button_jihuo"), held > 0);
        const bool isExchanged = !legendSkillOf(slot.number); // the two with a skill can only be found
        find<Button>("Button_duihuan").setEnabled(isExchanged);
        // The height of the button depends on whether the exchange is offered.
        find<Button>("Button_xunbao").setY(isExchanged ? 242 : 208);
    }

    void showAdvancement() {
        // There is no row after the last level. Then Image_17 appears, the advance button is
        // disabled, and the one for the patterns moves from -172 to -250.
        const Value step = slot.levels()[slot.level() + 1];
        find<RichText>("Label_Tips").setRuns(attributesOf(currentItem(slot)));
        find<RichText>("Label_Tips_0").setRuns(attributesOf(slot.itemAt(shownLevel(slot) + 1)));
        find<Widget>("Image_17", &attributes).setVisible(!step);
        showMaterial(find<RichText>("Label_69"), step["needbricksid"].num(), step["needbrickCnt"].num());
        showMaterial(find<RichText>("Label_69_0"), step["needspiritStonesid"].num(),
                     step["spiritStoneCnt"].num());
        find<Button>("Button_jinjie").setEnabled(bool(step));
        find<Button>("Button_duanzao").setX(step ? -172 : -250);
    }

    static void showMaterial(RichText& line, std::int64_t item, std::int64_t needed) {
        const int held = CommonFunc::getItemCount(item);
        // A step that names no material leaves its line hidden.
        line.setVisible(item > 0);
        line.setRuns({{"进阶消耗:", g_get_color("e")},
                      {format("%sx%d", gdItems[item]["name"], needed), g_get_color("g")},
                      {" 现有:", g_get_color("e")},
                      {std::to_string(held), needColour(held, needed)}});
    }

    Widget &stage = find<Widget>("Panel_Stage"), &activation = find<Widget>("Panel_jihuo"),
           &attributes = find<Widget>("Panel_shuxing");
    // The activation panel has an Image_icon too, so the one for the skill is looked up inside
    // Panel_Power.
    Image &picture = find<Image>("Image_EquipBg"),
          &skill = find<Image>("Image_icon", &find<Widget>("Panel_Power"));
    Button &previous = find<Button>("Button_83"), &next = find<Button>("Button_84");
    SteelPatternView patterns{*this, [this](int tier) { openTier(tier); }};
    LegendSlot slot{1};
    std::int64_t lastTipped = 0; // item id or index that the pop-up of a tier gets
    // The level whose picture is on show, which may differ from the slot's own.
    std::int64_t previewed = 1;
    // What is on view now, as set by showView().
    bool showsPatterns = false;
    bool isOpenGangwen = false; // the player's choice; an answer may show the patterns regardless
};

const ScreenOf<PassingEquipPanel> registered{"PassingEquipPanel"};

} // namespace
