/*
 * Fills two popups about collected cards, each from the id passed when it is opened. One describes
 * a single card with the attributes and combat power of its level. The other either adds up the
 * attributes of the active cards or, given a chapter, shows how far its cards have come through
 * the chapter's tiers. Both do this work once, in the constructor, and pick the entries by the
 * hero's job.
 */
#include "logic/role/combat_power.h"
#include "logic/role/handbook.h"
#include "logic/runtime/main_interface.h"
#include "logic/text/colour.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tier_popup.h"
#include "value/text.h"

#include <algorithm>
#include <cmath>

namespace {

std::vector<Value> ofJob(const Value& entries) {
    std::vector<Value> own = entries.list();
    std::erase_if(own, [](const Value& entry) { return entry["job"].num() != HeroData::getJob(); });
    return own;
}

// Shows one card: its attributes at its level, or at the first level if it isn't active yet,
// and where to get it.
class CardTip final : public Screen {
public:
    explicit CardTip(const OpenArgs& open) : Screen(open) {
        backdrop([this] {
            close();
            showMainInterface();
        });
        const HandbookCard card{static_cast<int>(open.value(1).num())};
        const Value row = card.row();
        if (!row) return;
        constexpr const char* qualities[] = {"普通", "私藏", "奇珍", "绝版", "传说"};
        // A card that isn't active borrows the row of level 1, and the label then reads LV.1 as
        // well.
        const std::int64_t level = std::max<std::int64_t>(card.level(), 1), quality = row["color"].num();
        find<Image>("Image_11").setPicture(format("data-a/ui/unplist/tj_tips%d.png", quality));
        // Qualities count from 1 and the array from 0, so 3 picks qualities[2]. A number outside 1
        // to 5 leaves the label as the layout has it.
        if (quality >= 1 && quality <= std::ssize(qualities))
            find<Label>("Label_pz").setText(qualities[quality - 1]);
        find<Image>("Image_12").setPicture(loosePicture(row["pic"].text()));
        find<Label>("Label_13").setText(row["name"].text());
        find<Label>("Label_level").setText(format("LV.%d", level));
        find<RichText>("Rich_source").setRuns(richRuns(row["getinfo"].text()));
        listAttributes(ofJob(row["upgrade"][level]["attrs"]));
    }

private:
    void listAttributes(const std::vector<Value>& entries) {
        double power = 0;
        for (const Value& entry : entries) {
            const AttributeLine line = attributeLine(entry, {.asStored = true});
            find<RichText>("Rich_line", &find<ListView>("ListView_50").addItem())
                .setRuns(richRuns(format("[m%s:][g %s]", line.name, line.value)));
            power += wholeCombatPowerOf(entry, HeroData::getJob());
        }
        // Rounded up once, after adding: two entries worth 10.2 each give 20.4 and show as 21,
        // where rounding each one first would give 22.
        find<DigitLabel>("AtlasLabel_18").setNumber(static_cast<std::int64_t>(std::ceil(power)));
    }
};

// Sums up the attributes of all cards. Opened with a chapter's id, it shows the tiers of that
// chapter instead.
class HandbookAttributes final : public TierPopup {
public:
    explicit HandbookAttributes(const OpenArgs& open) : TierPopup(open) {
        const std::int64_t chapter = open.value(1).num();
        find<Label>("Label_dec1").setText(chapter ? "章节属性" : "图鉴总属性");
        for (const char* line : {"Label_dec", "Label_dec_1"}) find<Label>(line).setVisible(false);
        if (chapter)
            showChapter(chapter);
        else
            showTotal();
    }

private:
    void showTotal() {
        struct Sum {
            std::int64_t type;
            bool isRange;
            std::int64_t least = 0, most = 0;
        };
        std::vector<Sum> sums;
        for (const HandbookCard card : allCards()) {
            if (card.level() <= 0) continue;
            for (const Value& entry : ofJob(card.row()["upgrade"][card.level()]["attrs"])) {
                auto sum = std::ranges::find(sums, entry["type"].num(), &Sum::type);
                // insert returns the position of the new sum, which replaces the old iterator
                // because growing the vector may move its elements. The first entry of a type also
                // settles whether that type is treated as a range.
                if (sum == sums.end()) sum = sums.insert(sum, {entry["type"].num(), isAttributeRange(entry)});
                // Ranges add up end by end: 5-8 and 10-12 become 15-20. A plain type collects its
                // value in `least`, and its text pattern has no place for `most`.
                sum->least += entry[sum->isRange ? "min" : "data"].num();
                sum->most += entry["max"].num();
            }
        }
        for (const Sum& sum : sums)
            addText(
                format(sum.isRange ? "%s:%d-%d" : "%s:%d", gdAttrRangeName[sum.type], sum.least, sum.most),
                true);
        if (!sums.empty()) return;
        // The constructor has hidden this label, so it appears only when no active card gave an
        // entry.
        auto& note = find<Label>("Label_dec");
        note.setText("未获得任何属性");
        note.setColour(*g_get_color("r"));
        note.setVisible(true);
    }

    // Shows the last tier that all cards have reached, and the next one.
    void showChapter(std::int64_t chapter) {
        const Value tiers = gdArchiveChapter[chapter]["upgrade"];
        const std::vector<HandbookCard> cards = cardsOfChapter(chapter);
        const auto countAt = [&cards](std::int64_t level) {
            return std::ranges::count_if(cards, [level](HandbookCard card) { return card.level() >= level; });
        };
        std::vector<std::int64_t> levels;
        for (const Key& level : tiers.keys()) levels.push_back(level.number());
        // Once sorted by number, the tiers that all cards have reached come first, so their count
        // is also the index of the next tier.
        std::ranges::sort(levels);
        // Without the test for an empty chapter, 0 of 0 cards would pass as every tier reached.
        const auto reached = std::ranges::count_if(levels, [&](std::int64_t level) {
            return !cards.empty() && countAt(level) == std::ssize(cards);
        });
        // With tiers at 1, 5 and 10 and the lowest card at 6, `reached` is 2 and the loop shows
        // indexes 1 and 2. With none reached it shows just the first tier, and with all reached
        // just the last.
        for (auto i = std::max<std::ptrdiff_t>(reached - 1, 0); i <= reached && i < std::ssize(levels); ++i) {
            const std::int64_t level = levels[static_cast<std::size_t>(i)];
            addHeading(
                i == 0 ? "激活本章节所有图鉴"
                       : format("本章节所有图鉴达到%d级(%d/%d)", level, countAt(level), std::ssize(cards)));
            for (const AttributeLine& line :
                 attributeLines(tiers[level], HeroData::getJob(), {.asStored = true}))
                addText(line.name + ":" + line.value, i < reached);
        }
    }

    void addText(std::string text, bool isReached) {
        addLine({{std::move(text), {}}}, isReached ? TierColour::reached : TierColour::unreached);
    }
};

const ScreenOf<CardTip> tip{{"IllustratedHandBookTips", "tujiantips", "tujiantips"}};
const ScreenOf<HandbookAttributes> attributes{
    {"IllustratedHandBookAttribute", "GemStoneSuitAttribute", "GemStoneSuitAttribute"}};

} // namespace
