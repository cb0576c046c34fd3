/*
 * Shows the companion's wings at the current and the next level, with stars, price and skills, and
 * lets the player advance them by single steps or in an automatic run. Every step is one request,
 * and a run sends the next only after the answer to the last. The run ends at a new stage, on a
 * failure, on a missing answer or when the player stops it. refresh redraws the page from the
 * companion's record after each success. A tap on a skill icon opens SkillItemTips.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/runtime/requests.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/rest.h"
#include "screens/parts/stars.h"
#include "screens/parts/tip.h"
#include "screens/parts/wing_advance.h"

#include <algorithm>

namespace {

// Shorter skill lists are filled up with empty items to this number.
constexpr std::size_t leastSkillSlots = 6;
constexpr const char* stars = "Image_star%d_0";

std::int64_t stageAt(std::int64_t level) { return gdHeroWings[level]["rank"].num(); }

// The frame of the wing page. Its second tab, the collection, does nothing.
class GuangyiPanel final : public Screen {
public:
    explicit GuangyiPanel(const OpenArgs& open) : Screen(open) {
        addScene(*this, "HeroWingJJPanel", {}, -1, 44);
    }
};

class HeroWingJJPanel final : public CompanionPage {
public:
    explicit HeroWingJJPanel(const OpenArgs& open) : CompanionPage(open) {
        offerHelp("Button_help", 77);
        skills.setModel(loadWidget("WingSkillItem"));
        find<Button>("Button_kspy").onTap([this] {
            // A single step also ends a running series, so its answer does not send another
            // request.
            setRunning(false);
            advance();
        });
        find<Button>("Button_zdpy").onTap([this] {
            // The same button starts and stops the run. Stopping does not take back a step already
            // sent; its answer still refreshes the page.
            setRunning(!runs);
            if (runs) advance();
        });
        refresh();
        follow(*this, ownCoins, [this] { showCoins(); });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::hero_upgrade_wings) return;
        if (result != Error::Success) return setRunning(false);
        refresh();
        // Compares stages, not levels. A run that starts in stage 2 goes on while the answers
        // leave the wings in stage 2 and ends on the first level of stage 3, which becomes the new
        // start. Single steps move start along too, so a later run is measured from the right
        // stage. A failure can leave start alone, because the run had not left its stage.
        if (runs && stageAt(start) == stageAt(level())) return advance();
        start = level();
        setRunning(false);
    }

    void onNoAnswer(const Message& request) override {
        if (RequestKind(FuncProp::hero_upgrade_wings).covers(request)) setRunning(false);
    }

private:
    std::int64_t level() const { return heroValue(EntityProp::attr_wing_level); }

    // If an automatic run starts while a request is pending, it continues when that request is answered.
    static void advance() { sendOnce(FuncProp::hero_upgrade_wings); }

    void setRunning(bool on) {
        // The button rests only when a run really ends; calls that find no run going leave it
        // usable.
        if (runs && !on) restAfterRun(find<Button>("Button_zdpy"));
        runs = on;
        find<Image>("Image_zdpy").setPicture(on ? "word_quxiao.png" : "word_zdpy.png");
    }

    void refresh() {
        showSide(WingAdvance::Current, level());
        showSide(WingAdvance::Next, level() + 1);
        // The table has one row for each level, so a level equal to its length is the last one and
        // has no next side to show.
        if (level() == std::ssize(gdHeroWings.value().list())) showTop();
        refreshStar();
        const Value next = gdHeroWings[level() + 1];
        view.showBar(heroValue(EntityProp::attr_wing_exp), next["exp"].num());
        find<Label>("Label_gold_num", seek("Image_171")).setNumber(next["gold"].num());
        showCoins();
        refreshSkill();
    }

    void showCoins() {
        showHeld(find<Label>("Label_gold_num", seek("Image_my")), ownCoins(),
                 gdHeroWings[level() + 1]["gold"].num());
    }

    void showSide(WingAdvance::Side side, std::int64_t at) {
        const auto lines =
            attributeLines(gdHeroWings[at]["attrs"], hero->job, {.shortNames = true, .asStored = true});
        // A level without attributes, such as one past the end of the table, leaves this side as
        // it was.
        if (lines.empty()) return;
        view.showLines(side, lines);
        find<Image>("Image_num", &nth<Widget>("Image_bg_level", side))
            .setPicture(format("word_wing_stage%d.png", stageAt(at)));
        view.showName(side, format("word_wing%d.png", stageAt(at)));
        view.showWings(side, stageAt(at));
    }

    void showTop() {
        for (const char* part : {"Image_bg_level2", "Image_title_bg2", "Image_bar_bg", "Panel_advance"})
            find<Widget>(part).setEnabled(false);
        view.showLines(WingAdvance::Next, {});
        view.showTop(loosePicture("yszzgj.png"));
    }

    void refreshStar() {
        // The shown level is replaced and compared in one step. The first call finds none and
        // draws the stars without effect or sound. Later calls with the same level do nothing, so
        // only a gained level is celebrated, on the last star lit.
        const std::optional before = std::exchange(starred, level());
        if (before == level()) return;
        const int lit = static_cast<int>(gdHeroWings[level()]["star"].num());
        showStars(layout(), stars, lit, {"label_xingxing.png", "label_xingxing_00.png"});
        Node* newest = numbered(layout(), stars, lit);
        if (!before || !newest) return;
        addEffect(*newest, Effect::starGained, true);
        AudioFunc::playSound(SoundEffect::actioninlay);
    }

    // Shows the skills that the wings have, and the next one in grey.
    void refreshSkill() {
        skills.clear();
        std::int64_t at = 0;
        for (const Value& row : gdHeroWings.value().list()) {
            // at is raised before the test, so it is the level of this row. Rows without a skill
            // are passed over, and the first skill ahead ends the list. With skills at levels 10,
            // 20 and 30 and wings at 15, the list shows 10 in colour and 20 in grey.
            const bool isAhead = ++at > level();
            const std::int64_t gene = row["buff"].num();
            if (!gene) continue;
            auto& icon = find<Image>("Image_skill", &skills.addItem());
            icon.setPicture(iconOf(gdGenes[gene]));
            icon.setGrey(isAhead);
            icon.onTap([this, gene] { addPopup(*this, "SkillItemTips", {gene}); });
            if (isAhead) break;
        }
        while (skills.items().size() < leastSkillSlots) skills.addItem();
    }

    WingAdvance view{layout(), loosePicture("img_wing_bkg.jpg")};
    ListView& skills = find<ListView>("ListView_skill");
    bool runs = false;                   // advances automatically until the wings reach the next stage
    std::int64_t start = level();        // the level at which the automatic run started
    std::optional<std::int64_t> starred; // the level whose stars are shown
};

class SkillItemTips final : public Tip {
public:
    explicit SkillItemTips(const OpenArgs& open) : Tip(open) {
        // The popup's first argument is the gene that refreshSkill passed with the tapped icon.
        const Value gene = gdGenes[open.value(1).num()];
        find<Label>("Label_name").setText(gene["name"].text());
        find<Label>("Label_desc").setText(SystemFunc::getString("ui_wings_skill_icon") + gene["desc"].text());
        find<Image>("Image_6").setPicture(iconOf(gene));
    }
};

const ScreenOf<GuangyiPanel> frame{"GuangyiPanel"};
const ScreenOf<HeroWingJJPanel> page{"HeroWingJJPanel"};
const ScreenOf<SkillItemTips> tip{"SkillItemTips"};

} // namespace
