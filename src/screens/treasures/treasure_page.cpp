/*
 * Runs the page of a treasure that is activated once and then raised star by star and rank by
 * rank. A constant profile supplies what differs between treasures, and derived classes override
 * single drawing steps. Taps send requests, and an answer leads to redraw, which stores the held
 * level and its cost before the other steps read them. The last star shown is kept between
 * redraws, so that a gain can be told from a mere refresh. The free functions at the end choose
 * pictures and effects for a rank.
 */
#include "screens/treasures/treasure_page.h"

#include "core/audio_func.h"
#include "core/system_func.h"
#include "engine/picture_file.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/middle.h"
#include "screens/parts/numbered.h"
#include "screens/parts/numeral.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"

namespace {
constexpr std::size_t mostRanks = 15;
constexpr Colour bright{255, 242, 224};
} // namespace

TreasurePage::TreasurePage(const OpenArgs& open, const TreasureProfile& member)
    : Screen(open), profile(member),
      lastStar(member.treasure.levels[member.treasure.heldLevel()]["star"].num()) {
    offerHelp(own("Button_help"), *this, profile.help);
    own("Button_shengji").onTap([this] { raise(); });
    if (profile.ways) offerWays(find<Button>("Button_Get"), *this, profile.ways(*this));

    // Activation uses the same request as an upgrade. The button shows only at level 0, and is
    // usable only if the profile allows activation on this page.
    own("Button_66").onTap([this] { sendOnce(FuncProp::treasure_upgrade, profile.treasure.kind); });
    setUsable(own("Button_66"), profile.activatesHere);

    if (profile.hasEffects)
        glows = {addButtonGlow(own("Button_shengji"), 1),
                 addEffect(find<ProgressBar>("ProgressBar"), Effect::barGlow)};
    // Effects that couldn't be made are dropped, so showEssence can use each entry without a
    // check.
    std::erase(glows, nullptr);
    follow(
        *this, [this] { return profile.treasure.heldLevel(); },
        [this] {
            if (level != profile.treasure.heldLevel()) redraw(); // otherwise drawn with the answer
        });
    follow(
        *this, [this] { return essence(); }, [this] { showEssence(); });
}

void TreasurePage::onAnswer(int function, int result) {
    // Redrawing comes first, because celebrate uses the star that lightStars stores. It also
    // happens after a failure.
    if (function == FuncProp::treasure_upgrade) redraw();
    // Several treasures share these functions, so the answer must also fit a request for this
    // page's kind.
    if (result == Error::Success && std::ranges::count(profile.celebrated, function) &&
        mayAnswer({function, {profile.treasure.kind}}))
        celebrate();
}

void TreasurePage::redraw() {
    // Both values have to be stored first, as the steps below take the state, the progress and the
    // attribute lines from them.
    level = profile.treasure.heldLevel();
    needed = profile.treasure.needed();
    showState();
    if (level > 0) showRank(row()["rank"].num());
    showEssence();
    lightStars();
    showAttributeLines();
    fillPreview();
}

void TreasurePage::showState() {
    // There are three states: not owned, owned and growing, and owned at the top. The groups below
    // show what belongs to each.
    const bool isOwned = level > 0, grows = isOwned && !isAtTop();
    for (const char* name : {"Image_baowu", "Image_rank_bg", "Button_help", "ListView"})
        own(name).setVisible(isOwned);
    for (const char* name : {"Image_progress_bg", "Button_shengji", "Label_shengji_m", "Image_13"})
        own(name).setVisible(grows);
    if (profile.ways) find<Button>("Button_Get").setEnabled(grows);
    own("Button_66").setVisible(!isOwned);
    // For an owned treasure, this stays hidden only at the starless level when its row also counts
    // as a full set of stars.
    own("Image_left_2_bg")
        .setVisible(isOwned && (level != profile.starlessLevel || row()["star"] != starsOfRank));
    own("Image_53").setVisible(isOwned && !grows);
}

void TreasurePage::showRank(std::int64_t rank) {
    find<DigitLabel>("AtlasLabel_12", &own("Image_rank_bg")).setNumber(rank);
    profile.showLook(own("Image_baowu"), rank);
}

std::int64_t TreasurePage::essence() const { return HeroData::getProp(profile.treasure.collected); }

void TreasurePage::showEssence() {
    const std::int64_t stars = row()["star"].num();
    own<Label>("Label_shengji_m")
        .setText(format(SystemFunc::getString("str_baowu_shengji_info"), stars, profile.essence));
    // The caption is optional. With all stars of a rank lit, the next upgrade raises the rank, and
    // the text says so.
    if (auto* caption = dynamic_cast<Label*>(own("Button_shengji").seek("Label_10")))
        caption->setText(stars == starsOfRank ? "进阶" : "升星");
    find<Label>("Label_left").setNumber(essence());
    find<Label>("Label_right").setNumber(needed);
    // A cost of zero shows a full bar and avoids a division by zero. Otherwise 30 of 40 gives 75
    // percent.
    find<ProgressBar>("ProgressBar").setPercent(needed > 0 ? 100.0 * essence() / needed : 100);
    for (Node* glow : glows) glow->setVisible(essence() >= needed && level > 0 && !isAtTop());
}

void TreasurePage::lightStars() {
    const std::int64_t stars = row()["star"].num();
    showStars(layout(), "Image_star_%d", stars, profile.stars);
    // Clears the effects of earlier gains. The stars are numbered without gaps, and the first
    // missing one ends the loop.
    for (int i = 1; Node* star = numbered(layout(), "Image_star_%d", i); ++i) star->removeChildren();

    // Going from a full set to star 1 begins a rank and has its own sound, while 3 to 4 is a plain
    // gain. A redraw with the same star stops at the next line, without flash or sound.
    const bool beginsRank = lastStar == starsOfRank && stars == 1;
    if (!beginsRank && stars != lastStar + 1) return;
    lastStar = stars;
    flash(stars);
    AudioFunc::playSound(beginsRank ? SoundEffect::shengjie : SoundEffect::actioninlay);
}

void TreasurePage::flash(std::int64_t number) {
    Node* star = numbered(layout(), "Image_star_%d", static_cast<int>(number));
    if (!star || !profile.hasEffects) return;
    // One answer can flash the same star from both lightStars and celebrate, so the earlier effect
    // is removed first.
    star->removeChildren();
    addEffect(*star, Effect::starGained, true);
}

void TreasurePage::celebrate() {
    if (lastStar == 0 && profile.celebratesOnlyWithStar) return;
    flash(lastStar);
    // The burst over the whole page is kept for the first star.
    if (lastStar == 1) addEffect(layout(), Effect::stageBurst, true);
    AudioFunc::playSound(SoundEffect::shengjie);
}

std::vector<AttributeLine> TreasurePage::linesAt(std::int64_t ofLevel) const {
    // This tests the held level and not the requested one, so a treasure that isn't owned leaves
    // the column for level 1 empty too.
    if (level == 0) return {};
    auto lines =
        attributeLines(profile.treasure.attributes[ofLevel]["attrs"], HeroData::getJob(), profile.style);
    // The comparison matters, because resizing a shorter list would add blank lines.
    if (lines.size() > profile.lines) lines.resize(profile.lines);
    return lines;
}

void TreasurePage::showAttributeLines() {
    // At the top the second column repeats the current level, and showColumns replaces its values.
    showColumns(linesAt(level), linesAt(isAtTop() ? level : level + 1));
}

void TreasurePage::showColumns(std::vector<AttributeLine> now, std::vector<AttributeLine> next,
                               int firstLabel) {
    const auto show = [&](const std::string& column, const std::vector<AttributeLine>& lines) {
        const std::string name = column + "n_%d" + profile.ending, value = column + "z_%d" + profile.ending;
        showAttributes(layout(), {name.c_str(), value.c_str(), firstLabel, profile.colon, {}, true}, lines);
    };
    for (int i = 0; isAtTop() && i < std::ssize(next); ++i) {
        next[i].value = profile.valueAtTop ? profile.valueAtTop : "MAX";
        // Only the default "MAX" is brightened; a profile's own text keeps the label's colour.
        if (!profile.valueAtTop) own<Label>(format("Label_xjsxz_%d", firstLabel + i)).setColour(bright);
    }
    show("Label_dqsx", now);
    show("Label_xjsx", next);
}

void TreasurePage::fillPreview() {
    auto& list = own<ListView>("ListView");
    // The list is filled once, on the first redraw with the treasure owned. Later redraws find
    // items and leave it alone.
    if (level == 0 || !profile.listsRanks || !list.items().empty()) return;
    list.setModel(loadWidget("ListItemFrame"));
    for (const Value& last : profile.treasure.levels.value().list()) {
        // Only the full-star row of each rank gets a cell, and the list ends at mostRanks.
        if (last["star"] != starsOfRank || list.items().size() == mostRanks) continue;
        // Read before the cell is added, so positions count from zero. ItemTips adds one to get
        // the rank.
        const int position = static_cast<int>(list.items().size());
        Widget& cell = list.addItem();
        find<Label>("Label_name", &cell).setText(last["name"].text());
        find<Image>("Image_img", &cell).setPicture(iconOf(last));
        fillRankCell(cell, last, position);
    }
}

void TreasurePage::fillRankCell(Widget& cell, const Value& last, int position) {
    auto &tens = find<DigitLabel>("AtlasLabel_11", &cell), &ones = find<DigitLabel>("AtlasLabel_12", &cell);
    const std::int64_t rank = last["rank"].num();
    showNumeralInLine(tens, ones, rank);
    // Ranks up to 10 move the second label 15 to the left.
    if (rank <= 10) ones.setX(ones.position().x - 15);
    find<Image>("Image_img", &cell).onTap(openOver(*this, "ItemTips", {profile.tipKind, position}));
}

void TreasurePage::raise() {
    // Too little essence is reported first. After that, the top level or a failed upgrade check
    // ends the tap silently, and a profile without a check sets no further condition.
    if (essence() < needed) return showShortage();
    if (!isAtTop() && (!profile.canUpgrade || profile.canUpgrade()))
        sendOnce(FuncProp::treasure_upgrade, profile.treasure.kind);
}

Image& showRankPicture(Widget& showcase, const std::string& folder, const std::string& name,
                       std::int64_t rank) {
    // The sheet must be loaded before the frame's existence is tested below.
    loadSheet(format("data-a/animation/static/%s/%s_%d.plist", folder, name, rank));
    const std::string frame = format("%s_%02d.png", name, rank);
    const auto exists = [](const std::string& picture) { return pictureSize(picture) != Size{}; };
    auto* shown = dynamic_cast<Image*>(showcase.seek("rank_picture"));
    // If the new rank has no picture, an existing one from before stays, together with the other
    // children of the showcase.
    if (shown && exists(shown->picture()) && !exists(frame)) return *shown;

    showcase.removeChildren();
    auto& picture = showcase.add<Image>(frame);
    picture.setName("rank_picture");
    // A missing picture has no size of its own, so it takes that of the showcase.
    if (!exists(frame)) picture.setSize(showcase.size());
    picture.setPosition(middleOf(showcase));
    return picture;
}

// The effects are numbered in two separate runs. Rank 10 is the first run's start plus 9, and rank
// 11 begins the second run.
int kilinEffect(std::int64_t rank) {
    return static_cast<int>(rank <= 10 ? Effect::firstKilinArm + rank - 1
                                       : Effect::eleventhKilinArm + rank - 11);
}
