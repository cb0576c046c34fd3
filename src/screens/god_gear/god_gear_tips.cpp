// Tips about the bonuses of worn runes and worn god gear.
#include "core/tables.h"
#include "logic/items/rune.h"
#include "logic/role/hero_data.h"
#include "logic/role/role_rules.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/numbered.h"
#include "screens/parts/tier_popup.h"
#include "screens/skills/skill_row.h"

#include <algorithm>
#include <set>

namespace {

constexpr Colour green{0, 255, 0};

// Colours the captions of the eight sockets, and counts those that are lit.
int lightSockets(const Node& block, const std::function<bool(std::int64_t set)>& counts, Colour lit,
                 Colour unlit) {
    // Counts a lit socket even if the block has no caption for it. An empty socket is unlit
    // without asking `counts`.
    int count = 0;
    for (int socket = 1; socket <= runeSockets; ++socket) {
        const Rune rune = Rune::worn(socket);
        const bool isLit = rune.item && counts(rune.set());
        count += isLit;
        if (Node* caption = numbered(block, "Label_RuneName%d", socket))
            caption->setColour(isLit ? lit : unlit);
    }
    return count;
}

class GoldRuneSuitAddPanel final : public Tip {
public:
    explicit GoldRuneSuitAddPanel(const OpenArgs& open) : Tip(open) {
        constexpr float tallest = 500; // more sets scroll
        // An ordered set gives each worn set one entry, sorted by id, however many of its runes
        // are worn.
        std::set<std::int64_t> sets;
        for (int socket = 1; socket <= runeSockets; ++socket)
            if (const Rune rune = Rune::worn(socket); rune.item) sets.insert(rune.set());
        if (sets.empty()) find<Label>("Label_Title").setText(getLayoutString("common", "rune_not_activate"));

        auto& list = find<ListView>("ListView");
        float height = 0;
        for (const std::int64_t set : sets)
            if (auto entry = loadWidget("GoldRuneSuitAddItem")) {
                // The size is read before the entry is moved into the list. Three entries of 200
                // give heights of 200, 400 and then 500, where the cap holds.
                height = std::min(height + entry->size().h, tallest);
                showSet(list.addItem(std::move(entry)), set);
            }
        growBoard(layout(), height);
        // The list and the widget around it get the same capped height, which growBoard has also
        // been given.
        for (Widget* each : {&find<Widget>("ListView_AttrAdd"), static_cast<Widget*>(&list)})
            each->setSize({each->size().w, height});
        closeOnTap(list);
    }

private:
    void showSet(const Widget& entry, std::int64_t id) {
        const Value set = gdSuitAttributeEx[id];
        // A set without a row in the bonus table still gets its entry, but the attribute panel in
        // it is hidden.
        find<Widget>("Panel_Attr", &entry).setVisible(bool(set));
        find<Label>("Label_SuitName", &entry).setText(set["name"].text());
        // Only runes of exactly this set count here, unlike on the joint skill's tip, where higher
        // sets count as well.
        const int worn = lightSockets(
            entry, [id](std::int64_t own) { return own == id; }, green, TierColour::unreached);
        // Stops at the first step that has no row or no label. A step that needs 4 runes of a set
        // of 8 reads "(4/8)" and turns green once 4 are worn.
        for (int step = 1; auto* line = set[step] ? numbered<Label>(entry, "Label_Attr%d", step) : nullptr;
             ++step) {
            line->setText(format("(%d/%d) %s", set[step]["cnt"], set["suitcnt"], set[step][1]["attrstring"]));
            line->setColour(worn >= set[step]["cnt"].num() ? green : TierColour::unreached);
        }
    }
};

// Shows a joint skill and the levels that runes add to it. It is the player's own skill, unless
// opened with another.
class GoldSkillAddPanel final : public Tip {
public:
    explicit GoldSkillAddPanel(const OpenArgs& open) : Tip(open) {
        const std::int64_t skill = open.value(1) ? open.value(1).num() : g_get_Cooperation_Skill_Id();
        // Without a skill the message is the one block that gets stacked, and the rest is skipped
        // because there is no row to read.
        if (!skill) {
            find<Label>("Label_desc").setText("当前角色没有合击技能");
            stack({"Label_desc"});
            return;
        }
        showSkillIcon(find<Image>("Image_img"), skill);
        // The row after the skill's own is taken as its next level.
        showSkill(gdSkills[skill], gdSkills[skill + 1]);

        // Starts from the last tier because a higher set adds nothing more. The weakest of the
        // eight sockets decides.
        std::int64_t lowest = std::end(tiers)[-1];
        for (int socket = 1; socket <= runeSockets; ++socket)
            lowest = std::min(lowest, Rune::worn(socket).set());
        // The number of tiers at or below `lowest`: 2 gives 0, 5 gives 1, 6 gives 2 and 8 gives 3,
        // after which there is no next tier.
        const auto reached = std::ranges::upper_bound(tiers, lowest) - tiers; // the levels added
        const bool hasNext = reached < std::ssize(tiers);
        if (reached) showTier(find<Widget>("Panel_2"), reached);
        if (hasNext) showTier(find<Widget>("Panel_3"), reached + 1);
        // The order is from top to bottom. An empty name stands for a block that doesn't apply,
        // and stack skips it.
        stack({"Panel_Skill", "Label_desc", "Panel_1", "Label_result", reached ? "Panel_2" : "",
               hasNext ? "Panel_3" : ""});
    }

private:
    // Must stay in ascending order: upper_bound searches it, and its last entry is used as the
    // highest.
    static constexpr std::int64_t tiers[] = {3, 6, 8}; // sets of runes: each adds one more level

    void showSkill(const Value& now, const Value& next) {
        find<Label>("Label_name").setText(now["name"].text());
        find<Label>("Label_desc").setText(now["desc"].text());
        find<Label>("Label_lvl").setNumber(now["lvl"].num());
        find<Label>("Label_xydjz").setNumber(next["lvl"].num());
        find<Label>("Label_rangez").setText(now["target"].num() == 1 ? "单体" : "区域");
        int number = 0;
        // The shares fill "Label_11" to "Label_41" in this order, the present level before the
        // next. The label ending in 2 is moved to the right edge of its value, so the text has to
        // be set before the width is read.
        for (const Value& share : {now["dataz"], now["datau"], next["dataz"], next["datau"]}) {
            auto& value = find<Label>(format("Label_%d1", ++number));
            value.setText((share ? share.text() : "0") + "%");
            find<Label>(format("Label_%d2", number)).setX(value.position().x + value.size().w);
        }
    }

    void showTier(const Widget& block, std::ptrdiff_t added) {
        // `added` counts from 1, so 2 means the tier of set 6.
        const std::int64_t tier = tiers[added - 1];
        // A rune of a higher set counts too: one of set 8 lights its socket for tiers 3 and 6.
        const int count = lightSockets(block, [tier](std::int64_t set) { return set >= tier; }, {90, 168, 84},
                                       {202, 202, 202});
        find<Label>("Label_n", &block).setText(format("全套符文达到%d转 ", tier));
        find<Label>("Label_dd", &block)
            .setText(format("(%d/%d) ", count, gdSuitAttributeEx[tier]["suitcnt"]));
        if (count == runeSockets) find<Label>("Label_j", &block).setText("(已激活)");
        find<Label>("Label_reuslt", &block).setText(format("合击技能等级增加%d级", added));
    }

    // Shows these blocks one below the other, and fits the frame to them.
    void stack(std::initializer_list<std::string_view> names) {
        // y grows upwards, so the names are walked from the last to the first and the last block
        // lands at the bottom. With blocks of 100 and 50, the lower one starts at 14 and the upper
        // at 70, and the frame becomes 184 high.
        constexpr float margin = 14, gap = 6;
        float top = margin;
        for (auto name = std::rbegin(names); name != std::rend(names); ++name) {
            if (name->empty()) continue;
            auto& block = find<Widget>(*name);
            block.setVisible(true);
            // setY places the anchor, not the lower edge, so the anchor's share of the height is
            // added.
            block.setY(top + block.size().h * block.anchor().y);
            top += block.size().h + gap;
        }
        // Takes back the gap added after the last placed block and puts the margin there instead.
        layout().setSize({layout().size().w, top - gap + margin});
    }
};

// Shows the gear tier that the weakest worn piece stands for, and the one above it once the set is
// complete.
class GoldSuitAddPanel final : public SlotTierPopup {
public:
    explicit GoldSuitAddPanel(const OpenArgs& open)
        : SlotTierPopup(open, {"ListView_Attr", ":", green, Colour{178, 148, 77}}) {
        std::vector<std::int64_t> worn;
        // Empty slots are left out, so they don't pull the lowest tier down.
        for (int slot = 1; slot <= godGearSlots; ++slot)
            if (pieceIn(slot)) worn.push_back(tierOf(slot));
        const std::int64_t lowest = worn.empty() ? 1 : std::ranges::min(worn);
        // The next tier appears only with all ten slots filled and a row for it in the table. With
        // nine pieces just the lowest tier is shown.
        const bool hasNext = std::ssize(worn) == godGearSlots && gdGoldAttribute[lowest + 1];
        setListHeight(hasNext ? 520 : 280);
        show(lowest, "神装套装");
        if (hasNext) show(lowest + 1, "");
    }

private:
    static ItemPtr pieceIn(int slot) { return gdUserItem.at(godGearPosition(slot)); }
    static std::int64_t tierOf(int slot) { return gdItems[pieceIn(slot)->sid]["gold_id"].num(); }

    void show(std::int64_t number, const char* title) {
        const Value row = gdGoldAttribute[number];
        // A tier without attributes adds no block at all.
        if (!row["attr"]) return;
        SlotTier tier{row["name"].text()};
        // Slots count from 1 and isMet from 0. A piece of a higher tier also meets a lower one.
        for (int slot = 1; slot <= godGearSlots; ++slot) tier.isMet[slot - 1] = tierOf(slot) >= number;
        tier.lines = attributeLines(row["attr"], HeroData::getJob(), {.asStored = true, .withCommon = true});
        addTier("GoldSuitAddItem", title, tier);
    }
};

const ScreenOf<GoldRuneSuitAddPanel> runeSets{"GoldRuneSuitAddPanel"};
const ScreenOf<GoldSkillAddPanel> jointSkill{"GoldSkillAddPanel"};
const ScreenOf<GoldSuitAddPanel> gearSet{"GoldSuitAddPanel"};

} // namespace
