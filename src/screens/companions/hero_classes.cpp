// The screens where the player chooses the companion's job, for the first time and later.
#include "core/anim_element.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/enums.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/router.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/follow.h"
#include "value/text.h"

#include <algorithm>
#include <map>

namespace {

// The numbers matter: classOf() subtracts 1 to index its table, jointAttacks sorts its pairs by
// them, and SelectHeroPanel turns them into a list position.
enum Job { Warrior = 1, Mage, Taoist };

struct HeroClass {
    const char *name, *icon, *word;
    int weapon, cloth; // `cloth` is for men; the next id is for women
};
// An unknown job falls back to the nearest end of the table: 0 gives the Warrior's row and 4 the
// Taoist's.
const HeroClass& classOf(int job) {
    static constexpr HeroClass classes[] = {{"战神", "zhan", "word_zhanshen.png", 100030, 100031},
                                            {"法神", "fa", "word_fashen.png", 120030, 110031},
                                            {"道尊", "dao", "word_daozun.png", 110030, 120031}};
    return classes[std::clamp<int>(job, Warrior, Taoist) - 1];
}

bool isHeroFemale() { return HeroData::getGender() == 1; } // the companion always has the other gender

// Three jobs side by side, one of them selected.
class JobList : public CompanionPage {
protected:
    struct Look {
        const char *item, *word, *mark; // the layout of an item, and two of its images
    };

    // Runs before the derived constructors call addClass(), so the list knows its item layout by
    // then. The tap handler reaches the derived leave(), because it runs only after construction.
    JobList(const OpenArgs& open, Look look) : CompanionPage(open), look(look) {
        darkCover();
        list.setModel(loadWidget(look.item));
        find<Button>("Button_exit").onTap([this] { leave(); });
    }

    // Builds one entry and remembers it by job, so that select() can update every entry later. The
    // item is returned for the extra marks of a derived page.
    Widget& addClass(int job) {
        Widget& item = list.addItem();
        items[job] = &item;
        // For a Warrior and a female companion this is "img_zhan_nv.png".
        find<Image>("Image_icon", &item)
            .setPicture(
                loosePicture(format("img_%s_%s.png", classOf(job).icon, isHeroFemale() ? "nv" : "nan")));
        find<Image>(look.word, &item).setPicture(loosePicture(classOf(job).word));
        item.onTap([this, job] { select(job); });
        return item;
    }

    // Visits all entries, not just the tapped one, so the entry chosen before loses its focus and
    // its mark in the same pass.
    virtual void select(int job) {
        picked = job;
        for (const auto& [each, item] : items) {
            item->setFocused(each == job);
            find<Widget>(look.mark, item).setVisible(each == job);
        }
    }

    virtual void leave() {
        close();
        showMainInterface();
    }

    // Stays 0 until the first select(). The derived constructors select a job before anything
    // reads it.
    int picked = 0;

private:
    const Look look;
    ListView& list = find<ListView>("ListView");
    std::map<int, Widget*> items; // by job
};

// A pair of jobs in either order, stored with the lower number first. `cast` plays on both
// attackers, and `hits` on the monster a moment later.
struct JointAttack {
    int lowerJob, higherJob;
    const char* cast;
    std::vector<const char*> hits;
};
const JointAttack jointAttacks[] = {{Warrior, Warrior, "e_959", {}},
                                    {Warrior, Mage, "e_947", {"e_948", "e_949"}},
                                    {Warrior, Taoist, "e_945", {"e_946"}},
                                    {Mage, Mage, "e_942", {"e_943", "e_944"}},
                                    {Mage, Taoist, "e_938", {"e_940", "e_950"}},
                                    {Taoist, Taoist, "e_936", {"e_951", "e_937"}}};

// Opens in place of the companion's window while the player has no companion. The chosen job is never sent to
// the server.
class SelectHeroPanel final : public JobList {
public:
    // The order counts: select() creates the partner and sets the picked job, and demonstrate()
    // uses both. `playerJob` is a member with an initializer, so it is ready before this body
    // runs.
    explicit SelectHeroPanel(const OpenArgs& open)
        : JobList(open, {"SelectHeroItem", "Image_n", "Image_select"}) {
        player = &stand("Panel_player", createAnimElement(), playerFaces);
        player->setCloth(CommonFunc::getDressId(HeroModelType::Type_Cloth));
        if (const auto wings = CommonFunc::getDressId(HeroModelType::Type_Wing)) player->setWing(wings);
        player->setWeapon(CommonFunc::getDressId(HeroModelType::Type_Weapon));
        for (const int job : {Taoist, Mage, Warrior}) addClass(job);
        select(Taoist);
        find<Button>("Button_se").onTap([this] {
            // The entries were added from Taoist down to Warrior, so Taoist (3) gives 1, Mage (2)
            // gives 2 and Warrior (1) gives 3.
            openScreen("HeroloadingPanel", Taoist + 1 - picked); // the job's position in the list
            leave();
        });
        demonstrate();
        every(roundSeconds, [this] { demonstrate(); });
    }

    void onEvent(const Event& event) override {
        if (!event.is("ui_close", "GuideSelectHero")) return;
        // Must be set before close(), because onClosed() reads it to decide whether the main
        // interface comes back.
        isEndedByGuide = true;
        close();
    }

private:
    static constexpr int playerFaces = 3, heroFaces = 1, monsterFaces = 5;
    static constexpr double roundSeconds = 2.6, castSeconds = 0.3, hitSeconds = 1;

    // Only closes, since onClosed() already shows the main interface. The inherited version would
    // show it a second time.
    void leave() override { close(); }

    // The menu hid the main interface for this screen. It must come back even if a change of map closes the
    // screen.
    void onClosed() override {
        if (!isEndedByGuide) showMainInterface();
    }

    // Replaces whatever stood at the place. The place owns the new model, so the returned
    // reference holds only until the next call for the same place.
    AnimElement& stand(const char* place, std::unique_ptr<AnimElement> model, int direction) {
        auto& ground = find<Widget>(place);
        ground.removeChildren();
        model->setAct(AnimElement::Idle, direction);
        return static_cast<AnimElement&>(ground.addChild(std::move(model)));
    }

    // Each choice builds a new partner, and stand() removes the old one. `partner` is reassigned
    // at once, so callbacks of a running demonstration, which read the member when they fire, act
    // on the new figure.
    void select(int job) override {
        JobList::select(job);
        partner = &stand("Panel_hero", createAnimElement(), heroFaces);
        // The bool adds 0 or 1: a Warrior wears 100031 as a man and 100032 as a woman.
        partner->setCloth(classOf(job).cloth + isHeroFemale());
        partner->setWeapon(classOf(job).weapon);
        const int skill = HeroPunchSkillType[playerJob][job];
        auto& icon = find<Image>("Image_skill");
        icon.setPicture(format("skill_%s.png", gdSkills[skill]["icon"]));
        icon.onTap([this, skill] {
            if (Screen* tip = addPopup(*this, "GoldSkillAddPanel", {skill})) tip->setPosition({180, 0});
        });
    }

    // Sorting the two jobs makes their order irrelevant: a Taoist player (3) with a Warrior (1)
    // looks up the pair 1 and 3 and casts "e_945". The six rows cover every pair of the three
    // jobs, so the search succeeds once a job is picked.
    const JointAttack& attack() const {
        return *std::ranges::find_if(jointAttacks, [this](const JointAttack& pair) {
            return pair.lowerJob == std::min(playerJob, picked) &&
                   pair.higherJob == std::max(playerJob, picked);
        });
    }

    void strike(AnimElement& model, int job, int direction) {
        model.setAct(job == Warrior ? AnimElement::Attack : AnimElement::Magic, direction);
        // The higher job is Warrior only when both are Warriors, so that pair alone gets an effect
        // with a direction.
        const bool isAimed = attack().higherJob == Warrior;
        (isAimed ? showSkillEffectDirection : showSkillEffectNoDirection)(model, attack().cast);
    }

    // One round: both figures strike at 0 s, at 0.3 s they rest and the monster is hit, and at 1.3
    // s it dies. The next round starts at 2.6 s, after all of that. If no monster model could be
    // created, the figures still strike and the later steps skip the monster.
    void demonstrate() {
        NodeRef<AnimElement> monster;
        if (auto model = createAnimElementEx(1, AnimElement::Monster)) {
            model->setCloth(1);
            monster = stand("Panel_monster", std::move(model), monsterFaces);
        }
        strike(*player, playerJob, playerFaces);
        strike(*partner, picked, heroFaces);
        after(castSeconds, [this, monster] {
            player->setAct(AnimElement::Idle, playerFaces);
            partner->setAct(AnimElement::Idle, heroFaces);
            if (!monster) return;
            for (const char* hit : attack().hits) showSkillEffectNoDirection(*monster, hit);
        });
        after(castSeconds + hitSeconds, [this, monster] {
            if (!monster) return;
            const Point at = monster->parent()->position();
            // The order is the negated height, so an effect lower on the stage is drawn in front:
            // y 120 gives -120, y 80 gives -80. The position is read while the monster still has
            // its parent.
            if (NodePtr death = CommonFunc::createDeadEffectSprite(at))
                find<Widget>("Panel_stage").addChild(std::move(death), -static_cast<int>(at.y));
            monster->remove();
        });
    }

    // Clamped because it indexes HeroPunchSkillType and must match a row of jointAttacks.
    const int playerJob = std::clamp<int>(HeroData::getJob(), Warrior, Taoist);
    AnimElement *player = nullptr, *partner = nullptr;
    bool isEndedByGuide = false;
};

// Fills a bar for two seconds, then requests the companion from the server.
class HeroloadingPanel final : public Screen {
public:
    explicit HeroloadingPanel(const OpenArgs& open) : Screen(open) {
        darkCover();
        // The counter lives in the callback itself. Ticks 1 to 101 set 0 to 100 per cent, about
        // two seconds at 0.02 s each, and the next tick sends the request and closes the screen.
        every(0.02, [this, filled = 0]() mutable {
            if (filled <= 100) return find<ProgressBar>("ProgressBar_load").setPercent(filled++);
            g_send_func_msg(FuncProp::Hero_Select, Taoist); // on purpose, whichever was chosen
            close();
        });
    }
};

class HeroTransferPanel final : public JobList {
public:
    explicit HeroTransferPanel(const OpenArgs& open)
        : JobList(open, {"HeroTransferItem", "Image_job", "Image_sel"}) {
        // The current job stays in the list, but marked and grey, and select() below refuses it.
        for (const int job : {Warrior, Mage, Taoist}) {
            Widget& item = addClass(job);
            find<Widget>("Image_dqzy", &item).setVisible(job == hero->job);
            for (const char* picture : {"Image_icon", "Image_job"})
                find<Image>(picture, &item).setGrey(job == hero->job);
        }
        // Starts on a job that differs from the current one, so the button never offers a change
        // to the same job: a Warrior starts on Mage, the others on Warrior.
        select(hero->job == Warrior ? Mage : Warrior);
        find<Button>("Button_ch").onTap([this] {
            // HeroTransferTips reads these four by position, counted from 1, so the order must
            // match on both sides.
            addPopup(*this, "HeroTransferTips",
                     {classOf(hero->job).name, classOf(picked).name, FuncProp::change_hero_job, picked});
        });
        // An earlier job card may be answered while this page still offers the same change.
        follow(
            *this, [] { return companion()->job; }, [this] { leave(); });
    }

private:
    // A tap on the current job is ignored, and the earlier choice stays picked.
    void select(int job) override {
        if (job != hero->job) JobList::select(job);
    }
};

// Opened with the names of both jobs, the function and the new job.
class HeroTransferTips final : public Screen {
public:
    explicit HeroTransferTips(const OpenArgs& open) : Screen(open) {
        find<Label>("Label_Con2").setText(open.value(1).text());
        find<Label>("Label_Con4").setText(open.value(2).text());
        find<Button>("Button_QD").onTap([this, function = open.value(3).num(), job = open.value(4).num()] {
            sendOnce(static_cast<int>(function), job);
            // Confirming closes the page that opened the question. The question closes only itself
            // if its parent is not a screen.
            auto* opener = dynamic_cast<Screen*>(parent());
            (opener ? opener : this)->close();
        });
        for (const char* button : {"Button_QX", "Button_Close"})
            find<Button>(button).onTap([this] {
                close();
                showMainInterface();
            });
    }
};

const ScreenOf<SelectHeroPanel> choice{"SelectHeroPanel"};
const Detour firstHero{"HeroMainPanel", "SelectHeroPanel", [] { return g_user_hero_get_count() < 1; }};
const ScreenOf<HeroloadingPanel> loading{{"HeroloadingPanel", nullptr, "ZhanhunOpenPanel"}};
const ScreenOf<HeroTransferPanel> transfer{"HeroTransferPanel"};
const ScreenOf<HeroTransferTips> question{"HeroTransferTips"};

} // namespace
