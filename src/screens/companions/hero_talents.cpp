/*
 * Lets the player open and close the companion's talents level by level, and sums up what the
 * saved ones give. Talents reads one level from the companion's record as a bit mask and answers
 * which talents are open and which may change. TianfuPanel edits such a copy in pending, tracks
 * the cost in magic, and sends the whole mask when the player saves. The record itself changes
 * only from outside the page, so refreshLevel rebuilds everything from it and drops unsaved edits.
 * TianfuAttrTip reads only saved talents.
 */
#include "core/enums.h"
#include "core/log.h"
#include "core/tables.h"
#include "engine/picture_file.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/tables/static_data.h"
#include "logic/text/count_text.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/tip.h"
#include "value/text.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

using namespace EntityProp;

constexpr int topLevel = 5, tooLittleMagic = 18013;
// The length of the line picture before scaling; drawLine divides by it to reach from one talent
// to the other.
constexpr float lineLength = 36;

// The talents of one level, from 1, and which of them are open.
struct Talents {
    // Takes a snapshot: later changes to the record do not reach this object. Levels have
    // consecutive mask entries, so level 1 uses attr_genius_point_start itself and level 3 the
    // entry two further on. A companion must exist.
    explicit Talents(int level)
        : level(level), rows(gdGeniusData[companion()->job][level]),
          mask(companion()->exdata[attr_genius_point_start + level - 1]) {}

    // The cap of 63 keeps the shift in opened below the width of the 64-bit type and leaves the
    // sign bit out of the count.
    int count() const { return static_cast<int>(std::min<std::int64_t>(rows["maxCnt"].num(), 63)); }
    bool isOpen(std::int64_t talent) const { return isClaimed(mask, static_cast<int>(talent)); }
    bool isFull() const { return opened() >= rows["canopencnt"].num(); }
    // Bits beyond the talents of the level are cut off before counting. With 4 talents the filter
    // is 1111, so a mask of 10110 gives 0110, which is 2 open talents.
    int opened() const { return std::popcount(static_cast<std::uint64_t>(mask) & ((1ULL << count()) - 1)); }
    std::vector<Value> needs(int talent) const { return rows[talent]["reqid"].list(); }

    // Opening needs a free place and, if the talent has needs, any one of them open. Closing is
    // stricter: it is refused while any open talent names this one as a need, even if another of
    // its needs is open. If talent 4 needs 2 or 3, then 2 alone lets it open, but while 4 is open
    // neither 2 nor 3 can be closed.
    bool canClick(int talent) const {
        if (isOpen(talent)) {
            for (int other = 1; other <= count(); ++other)
                if (isOpen(other) && std::ranges::count(needs(other), Value(talent))) return false;
            return true;
        }
        const auto isMet = [this](const Value& need) { return isOpen(need.num()); };
        return !isFull() && (needs(talent).empty() || std::ranges::any_of(needs(talent), isMet));
    }

    int level;
    Value rows;
    std::int64_t mask;
};

// The result is kept within 1 to 5, so a record that still holds 0 leads to the first level.
int highestOpenLevel() {
    return static_cast<int>(std::clamp<std::int64_t>(companion()->exdata[attr_genius_level], 1, topLevel));
}

bool helpsPlayer(const Value& talent) { return talent["isrole"] != Value(false); }

// Percentages get no sign; the sign goes only before plain amounts.
std::string amountText(int type, double amount, const char* sign) {
    return g_get_attr_is_percent(type) ? hundredthsText(amount) : sign + Value(amount).text();
}

// Describes a talent by its first entry alone. When a talent has several entries and the first is
// one of the listed damage types, the name for all classes replaces the name of that one type,
// while the amount stays that of the first entry.
std::string effectOf(const Value& talent) {
    using namespace Combat;
    const Value entries = talent["attr"];
    if (entries.length() == 0) return "";
    const int type = static_cast<int>(entries[1]["type"].num());
    std::string name = gdAttrName[type].text();
    if (entries.length() > 1) {
        if (type == prop_zd_reduce || type == prop_fd_reduce || type == prop_dd_reduce)
            name = "受到全职业伤害减少";
        if (type == prop_zd_add || type == prop_fd_add || type == prop_dd_add) name = "对全职业伤害增加";
    }
    return name + amountText(type, entries[1]["data"].real(), "+");
}

// The player changes the talents of one level at a time and then saves them together.
class TianfuPanel final : public CompanionPage {
public:
    explicit TianfuPanel(const OpenArgs& open) : CompanionPage(open) {
        if (!hasHero()) return;
        addEffect(ring, Effect::talentRing);
        offerHelp("Button_Desc", 82);
        find<Button>("Button_TotalAttr").onTap([this] { addPopup(*this, "TianfuAttrTip"); });
        find<Button>("Button_keep").onTap([this] { save(); });
        find<Button>("Button_Left").onTap([this] { refreshLevel(pending.level - 1); });
        find<Button>("Button_Right").onTap([this] { refreshLevel(pending.level + 1); });
        for (const char* button : {"Button_Add", "Button_Minus"})
            find<Button>(button).onTap([this] { toggle(); });
        refreshLevel(pending.level);
        followNumber(find<Label>("Label_Magic"), heldMagic);
        every(0, [this] { // the companion's record may arrive after the answer
            if (!companion()) return;
            // The saved mask is compared with drawn and not with pending.mask, so the player's
            // unsaved edits do not set off a redraw. When the record has changed, the page is
            // rebuilt from it, and a level that is now full leads on to the next.
            const Talents now(pending.level);
            if (now.mask != drawn) refreshLevel(now.level + now.isFull());
        });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::genius_activate || !hero) return;
        const Message* saved = answeredRequest();
        // The player may have turned to another level before the answer came. The edits there are
        // kept, and only the arrows and the buttons are updated, since both depend on the saved
        // levels.
        if (saved && !RequestKind(function, {pending.level}).covers(*saved)) { // another level was saved
            showArrows();
            return refreshAMBtn();
        }
        // After a failure the same level is drawn again from the record, so the rejected edits
        // disappear. After a success a full level gives way to the next one.
        refreshLevel(pending.level + (result == Error::Success && Talents(pending.level).isFull()));
    }

private:
    void refreshLevel(int wanted) {
        // Callers pass the level plus or minus 1 without checking it; the clamp keeps a full fifth
        // level on 5.
        const int level = std::clamp(wanted, 1, topLevel);
        pending = Talents(level);
        drawn = pending.mask;
        magic = 0;
        price.setText("0");
        showCount();
        setPicture("Image_level", format("word_tianfuchong_%d.png", level));
        showArrows();
        ring.setVisible(false);
        switches.setEnabled(false);
        // The former tree goes before the new one is loaded. If loading fails, the page stays
        // without talents, with the ring hidden and the switches off.
        if (tree) tree->remove();
        NodePtr loaded = loadWidget(format("TianfuLevel%d", level));
        if (!loaded) return;
        tree = find<Widget>("Panel_TF").addChild(std::move(loaded), -1);
        for (int talent = 1; talent <= pending.count(); ++talent) {
            for (const Value& need : pending.needs(talent)) drawLine(talent, static_cast<int>(need.num()));
            showPoint(talent);
            point(talent).onTap([this, talent] { select(talent); });
        }
        select(1);
    }

    // The right arrow stops at the highest level that is open to the companion, which can be below
    // topLevel.
    void showArrows() {
        for (const auto& [name, leadsOn] : {std::pair{"Button_Left", pending.level > 1},
                                            {"Button_Right", pending.level < highestOpenLevel()}}) {
            find<Button>(name).setTouchable(leadsOn);
            find<Button>(name).setFocused(!leadsOn);
        }
    }

    static std::int64_t heldMagic() { return HeroData::getProp(attr_magic_power); }

    Image& point(int talent) { return nth<Image>("Image_P", talent); }

    void drawLine(int talent, int need) {
        // The smaller number comes first in the name, so a pair has one line whichever talent
        // names the other: 4 and 2 give Image_X_2_4. A line drawn earlier for the pair is
        // replaced.
        const int a = std::min(talent, need), b = std::max(talent, need);
        const std::string name = format("Image_X_%d_%d", a, b);
        if (Node* before = tree->seek(name)) before->remove();
        const Point from = point(a).position(), to = point(b).position(), way = to - from;
        auto& line = tree->add<Image>(loosePicture(pending.isOpen(need) ? "xian_02.png" : "xian_01.png"));
        // Without a picture the line gets the size that the scaling below expects.
        if (!findPicture(line.picture())) line.setSize({8, lineLength});
        line.setName(name);
        line.setZOrder(-1);
        line.setPosition({std::floor((from.x + to.x) / 2), std::floor((from.y + to.y) / 2)});
        // The unturned line stands upright and is placed by its middle. For points 72 apart on one
        // height the scale is 72 / 36 = 2 and the rotation 90, which lays it flat. Points exactly
        // above each other would divide by 0, so they take a fixed angle.
        line.setScale(1, std::hypot(way.x, way.y) / lineLength);
        line.setRotation(90 +
                         (way.x == 0 ? 90 : std::atan(-way.y / way.x) * 180 / std::numbers::pi_v<float>));
    }

    void showPoint(int talent) {
        const std::string icon = gdGeniusIcon[pending.rows[talent]["iconid"].num()].text();
        point(talent).setPicture(loosePicture(pending.isOpen(talent) ? icon : "tf_point_0.png"));
    }

    void showCount() {
        find<Label>("Label_Point").setText(format("%d/%d", pending.opened(), pending.rows["canopencnt"]));
    }

    void select(int talent) {
        selected = talent;
        const Value row = pending.rows[talent];
        ring.setPosition(point(talent).position());
        ring.setVisible(true);
        switches.setPosition(ring.position());
        // Decided when the talent is selected. toggle does not ask again, so a change can be
        // undone at once with the other button.
        switches.setEnabled(pending.canClick(talent));
        refreshAMBtn();
        find<Widget>("Panel_Attr").setEnabled(true);
        find<Label>("Label_TFName").setText(row["name"].text());
        for (const char* label : {"Label_AttrToHero", "Label_AttrToRole"})
            find<Label>(label).setText(effectOf(row));
        for (const char* label : {"Label_ToRole", "Label_AttrToRole"})
            find<Label>(label).setVisible(helpsPlayer(row));
    }

    // A level can no longer be changed once the next one has an open talent.
    void refreshAMBtn() {
        // Reads the saved record of the next level, not the edits. The test of topLevel comes
        // first, so no level past the last is looked up.
        const bool isSettled = pending.level < topLevel && Talents(pending.level + 1).opened() > 0;
        for (const auto& [name, closes] : {std::pair{"Button_Add", false}, {"Button_Minus", true}}) {
            find<Button>(name).setVisible(!isSettled);
            // Exactly one of the two buttons fits the state of the talent: Button_Minus for an
            // open one, Button_Add for a closed one.
            setUsable(find<Button>(name), !isSettled && closes == pending.isOpen(selected));
        }
    }

    // Closing a saved talent returns half of its price. Opening it again then costs that half.
    void toggle() {
        // The saved state sets the share and the edited state sets the sign, so undoing an edit
        // brings magic back to where it was. For a price of 100, a saved talent gives -50 when
        // closed and +50 when opened again; an unsaved one gives +100 and then -100.
        const double share = Talents(pending.level).isOpen(selected) ? 0.5 : 1;
        magic += pending.rows[selected]["reqpower"].real() * (pending.isOpen(selected) ? -share : share);
        // Talent n is bit n - 1. The one must be 64 bits wide, because a talent number can exceed
        // the bits of an int.
        pending.mask ^= std::int64_t{1} << (selected - 1);
        refreshAMBtn();
        showPoint(selected);
        showCount();
        find<Widget>("Panel_Other").setEnabled(magic != 0);
        find<Label>("Label_ReqMagicTitle")
            .setText(magic > 0 ? "本次修改将消耗天赋魔力：" : "本次修改将返回天赋魔力：");
        price.setText(Value(std::abs(magic)).text());
    }

    void save() {
        if (static_cast<double>(heldMagic()) < magic) return uiNotify("", "", tooLittleMagic);
        constexpr int function = FuncProp::genius_activate;
        // Sends the complete mask of the level, not the differences. The edits stay in pending
        // until the answer, and the price is cleared only if the request really went out.
        if (sendUnlessPending(function, functionRequest(function, pending.level, pending.mask)))
            price.setText("0");
    }

    Talents pending{highestOpenLevel()};
    std::int64_t drawn = 0; // the saved talents from which the page was drawn
    double magic = 0;       // what saving would cost; below 0: what it returns
    int selected = 1;
    NodeRef<> tree;
    Widget& ring = find<Widget>("Panel_Ring");
    Widget& switches = find<Widget>("Panel_AM");
    Label& price = find<Label>("Label_ReqMagic");
};

// The sum of what all saved talents give to the companion and to the player.
class TianfuAttrTip final : public Tip {
public:
    explicit TianfuAttrTip(const OpenArgs& open) : Tip(open) {
        if (!companion()) Log::error("TianfuPanel get hero data failed !");
        Totals forHero, forPlayer;
        for (int level = 1; level <= highestOpenLevel(); ++level) {
            const Talents saved(level);
            for (int talent = 1; talent <= saved.count(); ++talent) {
                if (!saved.isOpen(talent)) continue;
                sum(forHero, saved.rows[talent]);
                if (helpsPlayer(saved.rows[talent])) sum(forPlayer, saved.rows[talent]);
            }
        }
        const float first = list("Label_Title1", forHero);
        // The second title must move down by the height of the first list before its own rows are
        // added, because list places rows relative to the title.
        for (const char* name : {"Image_Getiao", "Label_Title2"})
            find<Widget>(name).setY(find<Widget>(name).position().y - first);
        const float both = first + list("Label_Title2", forPlayer);
        auto &ground = find<Widget>("Image_bkg"), &content = find<Widget>("Panel_Content");
        // With lists of 60 and 40 the background grows by 100 and the content rises by 50.
        ground.setSize({ground.size().w, ground.size().h + both});
        content.setY(content.position().y + both / 2);
    }

private:
    using Totals = std::map<int, double>;

    // Entries of the same type add up across talents and levels. The map also orders the rows of
    // the tip by type number.
    static void sum(Totals& totals, const Value& talent) {
        for (const Value& entry : talent["attr"].list())
            totals[static_cast<int>(entry["type"].num())] += entry["data"].real();
    }

    float list(const char* under, const Totals& totals) { // returns the height of its rows
        auto& title = find<Label>(under);
        float height = 0;
        for (const auto& [type, total] : totals) {
            // Each row sits one title height plus 5 below the one before. With a title 20 high,
            // three types are placed at 25, 50 and 75 below it, and 75 is returned.
            height += title.size().h + 5;
            auto& row =
                title.parent()->add<Label>(gdAttrName[type].text() + ":" + amountText(type, total, ""), 15);
            row.setAnchor(title.anchor());
            row.setPosition(title.position() - Point{0, height});
        }
        return height;
    }
};

const ScreenOf<TianfuPanel> page{"TianfuPanel"};
const ScreenOf<TianfuAttrTip> totals{"TianfuAttrTip"};

} // namespace
