// The cut-scene before a new role's first step: three heroes fall, and the player comes to the rescue.
#include "core/game_data.h"
#include "core/guide_func.h"
#include "engine/action.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "screens/guide/story_set.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

#include <array>
#include <cmath>

namespace {

using Actor = StorySet::Actor;
using Actors = StorySet::Actors;
using enum AnimElement::Act;

// The two directions are opposite ends of one line: the heroes look toMonsters in a fight, while
// the monsters come toVillage.
constexpr int toVillage = 1, toMonsters = 5; // directions
// Positions of the set itself, which pan() moves, so they run against the view: from home to
// monstersSide the set shifts by {111, 103}, which brings in the ground at smaller x and y, where
// the monsters start.
constexpr Point home{-1266, 1273}, monstersSide{-1155, 1376}, village{-1599, 1022};
// In the order of heroes(), because villagersCome() pairs the two by index.
constexpr Point posts[] = {{1770, -980}, {1780, -870}, {1920, -940}};     // of warrior, mage and taoist
// The mage and the taoist use the first two, and later the villagers use all three.
constexpr Point entrances[] = {{2380, -470}, {2520, -540}, {2455, -614}}; // from the village
// The first two are kinds for createMonster(), but boss is an entry of monsterList. In the first
// wave entry 6 is still a foot soldier.
constexpr int footSoldier = 62, demonKing = 223, boss = 6;                // the last in the list of monsters

std::string line(int number) { return getLayoutString("common", format("storyText%d", number)); }

// Job 0 counts as CARRER_ZS. Without that it would fall into the last branch of playerWins() and
// throw charms.
int ownJob() { return HeroData::getJob() ? HeroData::getJob() : UserData::CARRER_ZS; }
bool isMale() { return HeroData::getGender() <= 1; }

// Passes over empty actors, such as the one addMonster() stores when no model could be made.
void act(const Actors& actors, AnimElement::Act what, int direction) {
    for (const Actor& actor : actors)
        if (actor) actor->setAct(what, direction);
}

// Starts the animation and the move together, but doesn't end the animation when the move is over:
// the script has to set Idle itself, through restAfter() or in a following step.
void go(const Actor& actor, AnimElement::Act how, int direction, double seconds, Point to) {
    act({actor}, how, direction);
    if (actor) actor->run(moveTo(seconds, to));
}

// The shift is relative to where each monster stands, so the formation is kept: {680, 425} takes
// the one at {910, -1405} to {1590, -980}.
void march(const Actors& monsters, double seconds, Point by) {
    for (const Actor& monster : monsters)
        if (monster) go(monster, Walk, toVillage, seconds, monster->position() + by);
}

void say(const Actors& actors, int text, double seconds = 1.5) {
    for (const Actor& actor : actors)
        if (actor) actor->showSpeakText(line(text), seconds);
}

void hit(const Actors& actors, const char* effect) {
    for (const Actor& actor : actors)
        if (actor) showSkillEffectNoDirection(*actor, effect);
}

void strike(const Actor& actor, const char* effect, int direction) {
    act({actor}, Attack, direction);
    if (actor) showSkillEffectDirection(*actor, effect);
}

void cast(const Actor& actor, const char* effect) {
    act({actor}, Magic, toMonsters);
    hit({actor}, effect);
}

// The start position of a monster in the first two waves.
Point rank(int column, int row = 0) {
    // The grid is slanted, as columns and rows both lower y: column 2 in row 1 is {850 + 120 - 60,
    // -1365 - 80 - 40} = {910, -1485}.
    return Point{850, -1365} + Point{60, -40} * static_cast<float>(column) +
           Point{-60, -40} * static_cast<float>(row);
}

// Plays the entries of storyStep one after another. A step either lasts its seconds or opens a
// page, which the player closes to go on. The steps share the actors, monsterList and the position
// of the set, so each relies on what earlier ones left: firstFight() needs the friends from
// friendsCome(), and bossStrikes() needs the villagers from villagersCome(). Check both neighbours
// before moving a step or changing its time.
class OpeningStory final : public Screen {
public:
    // Sets the scene with the warrior and the village head, but starts nothing: the first step
    // waits for onOpened().
    explicit OpeningStory(const OpenArgs& open) : Screen(open) {
        find<Button>("Button_skip").onTap([this] { end(); });
        find<Button>("Button_next").onTap([this] { closePage(); });
        set.setPosition(home);
        warrior = addHero({60112, 60110}, UserData::CARRER_ZS, {1830, -940}, toVillage);
        set.createVillageHead({2223, -605});
    }

private:
    struct Step {
        void (OpeningStory::*play)();
        double seconds = 0; // 0: the step opens a page, and closing that continues
    };
    // The last entry is end(), which has no time and opens no page, so nothing calls doNext()
    // after it and step needs no check against the table's length.
    static const Step storyStep[];

    void onOpened() override {
        Director::setProjection(Director::Projection::Perspective);
        takeOver(true);
        doNext();
    }

    // Undoes onOpened(), with the projection that was read before onOpened() changed it.
    void onClosed() override {
        Director::setProjection(projection);
        takeOver(false);
    }

    static void takeOver(bool on) {
        AudioFunc::setSilentForStory(on);
        CommonFunc::setDrawNotificationNodeFirst(on);
    }

    // The timer is set as the step starts, so its seconds include the delays inside the step.
    // Longer delays run on into the next step, as those of thirdWave() do.
    void doNext() {
        const Step& now = storyStep[step++];
        if (now.seconds > 0) after(now.seconds, [this] { doNext(); });
        (this->*now.play)();
    }

    // Both the last step and the skip button come here, so StoryOver is raised either way.
    void end() {
        close();
        raiseWithZeros("lgc_guide", "", "StoryOver");
    }

    // Building blocks

    static void slideIn(Node& node, Point from, Action back) {
        // The action must move the node back by exactly the opposite of from, or the node would
        // end up displaced for the next page. The start is taken from the current position, so a
        // slide also has to be over before the same node slides again; the timed steps between any
        // two pages see to that.
        node.setVisible(true);
        node.setPosition(node.position() + from);
        node.run(std::move(back));
    }

    // The picture is the name of a widget in the layout, and the text is a number for line().
    // Setting portrait is what marks a page as open.
    void showSpeak(const std::string& speaker, int text, const std::string& picture) {
        portrait = &find<Image>(picture);
        slideIn(page, {0, -200}, moveBy(0.3, {0, 200}));
        slideIn(*portrait, {400, 0}, ease(Ease::BackOut, moveBy(0.4, {-400, 0})));
        find<Label>("Label_Name").setText(speaker + ":");
        find<Label>("Label_Text").setText(line(text));
    }

    // With no page open a tap is ignored; otherwise it would start a step early and leave two
    // chains of steps running. The portrait is cleared before doNext(), because the next step may
    // open a page and set it again.
    void closePage() {
        if (!portrait) return;
        page.setVisible(false);
        std::exchange(portrait, nullptr)->setVisible(false);
        doNext();
    }

    // Lives for wait + 1 + hold + 1 seconds, with one second each for fading in and out, and then
    // removes itself.
    void caption(int text, float y, double wait, double hold) {
        Node& label = addChild(std::make_unique<Label>(line(text), 42), 99999);
        label.setPosition({canvasCentre.x, y});
        label.setOpacity(0);
        label.run(sequence({delay(wait), fadeIn(1), delay(hold), fadeOut(1), removeSelf()}));
    }

    // The lower line comes a second later but both leave together: 1 + 1 + 2.5 and 2 + 1 + 1.5
    // both put the start of the fade at 4.5 seconds.
    void captions(int upper, int lower) {
        caption(upper, 350, 1, 2.5);
        caption(lower, 290, 2, 1.5);
    }

    void pan(double seconds, Point to) { set.run(moveTo(seconds, to)); }

    // The list is copied now, so the timer reaches the actors chosen here even if a later step has
    // put others into the same entries of monsterList.
    void restAfter(double seconds, const Actors& actors, int direction) {
        after(seconds, [=] { act(actors, Idle, direction); });
    }

    void killAfter(double seconds, const Actors& victims) {
        after(seconds, [this, victims] { set.kill(victims); });
    }

    Actor addHero(const StorySet::Looks& looks, int job, Point at, int direction) {
        const Actor hero = set.createHero(looks, jobName(job), at, direction);
        set.followDepth(hero);
        return hero;
    }

    // Replaces the entry without removing the monster that was there, so a wave must be killed
    // before the next one takes its entries. Without a model the entry becomes empty, which the
    // helpers above allow for.
    Actor addMonster(int entry, int kind, Point at) {
        AnimElement* model = set.createMonster(kind, at);
        return monsterList[entry] = model ? Actor(*model) : Actor();
    }

    Actors heroes() const { return {warrior, mage, taoist}; }
    // Includes entry 0, which is never filled; act() and march() pass over it.
    Actors allMonsters() const { return {monsterList.begin(), monsterList.end()}; }
    Actors monsters(std::initializer_list<int> entries) const {
        Actors chosen;
        for (const int entry : entries) chosen.push_back(monsterList[entry]);
        return chosen;
    }

    // Each further target gets an angle smaller by fan, rounded down: 225 with a fan of 22.5 gives
    // 225, 202, 180, 157 and 135. With no fan all charms share one angle. The hits show after a
    // fixed 0.4 seconds, whatever the distance.
    void throwCharms(const Actor& caster, const Actors& targets, float degrees, float fan = 0) {
        cast(caster, "e_508");
        for (std::size_t i = 0; i < targets.size(); ++i)
            set.shoot("e_507", std::floor(degrees - fan * static_cast<float>(i)), caster, targets[i]);
        after(0.4, [targets] { hit(targets, "e_509"); });
    }

    // The script

    void prologue() {
        captions(16, 17);
        constexpr Director::Ripple shape{canvasCentre, 800, 1, 32, 24, 0.3};
        constexpr int pulses = 16;
        // The strength rises and falls again: 20 * min(i, 15 - i) goes from 0 up to 140 at pulses
        // 7 and 8, and back to 0 at pulse 15.
        for (int i = 0; i < pulses; ++i)
            after(3.5 + shape.seconds * i,
                  [this, shape, i] { Director::ripple(*this, shape, 20 * std::min(i, pulses - 1 - i)); });
    }

    void dawn() { cover.run(fadeOut(1)); }

    void firstWave() {
        // Entries 1 to 5 form row 0 and 6 to 10 row 1, so entries five apart share a column: i = 7
        // makes entry 8 in column 3 of row 1. firstFight() shares out its victims by these
        // columns.
        for (int i = 0; i < 10; ++i) addMonster(i + 1, footSoldier, rank(i % 5 + 1, i / 5));
        // The walk takes 6 seconds, as long as this step and warriorTurns() together, and
        // warriorSpeaks() then makes the monsters stand.
        march(allMonsters(), 6, {680, 425});
        pan(1, monstersSide);
        after(4, [this] { say(monsters({2, 10}), 20); });
    }

    void warriorTurns() {
        pan(1, home);
        say({warrior}, 21, 0.8);
        restAfter(0.5, {warrior}, toMonsters);
    }

    void warriorSpeaks() {
        act(allMonsters(), Idle, toVillage);
        showSpeak(jobName(UserData::CARRER_ZS), 1, "Image_role_z_nan");
    }

    // Both runs last as long as the step, 4 seconds, so mageSpeaks() finds the two at their posts.
    void friendsCome() {
        mage = addHero({60173, 60170}, UserData::CARRER_FS, entrances[0], toMonsters);
        taoist = addHero({60053, 60050}, UserData::CARRER_DS, entrances[1], toMonsters);
        go(mage, Run, toMonsters, 4, posts[1]);
        go(taoist, Run, toMonsters, 4, posts[2]);
    }

    void mageSpeaks() {
        act({mage, taoist}, Idle, toMonsters);
        showSpeak(jobName(UserData::CARRER_FS), 2, "Image_role_f_nv");
    }

    // The warrior takes the middle column, the mage the two before it and the taoist the two after
    // it. Between them the three groups must cover all ten entries, because secondWave() uses the
    // first six again. The last deaths come at 1.3 seconds, well within the step's 2.5.
    void firstFight() {
        go(warrior, Run, toMonsters, 0.6, posts[0]);
        after(0.6, [this] {
            strike(warrior, "e_532", toMonsters);
            say({warrior}, 3);
        });
        restAfter(1.3, {warrior}, toMonsters);
        killAfter(1.3, monsters({3, 8}));

        const Actors burnt = monsters({1, 2, 6, 7}), charmed = monsters({4, 5, 9, 10});
        cast(mage, "e_521");
        say({mage}, 4);
        after(0.2, [burnt] { hit(burnt, "e_520"); });
        killAfter(0.7, burnt);

        throwCharms(taoist, charmed, 215);
        say({taoist}, 5);
        restAfter(0.7, {mage, taoist}, toMonsters);
        killAfter(1, charmed);
    }

    void backToVillage() {
        go(warrior, Run, toVillage, 2, {2070, -780});
        go(mage, Run, toVillage, 2, {2080, -670});
        go(taoist, Run, toVillage, 2, {2220, -740});
        lookAtVillage();
    }

    void headThanks() {
        act(heroes(), Idle, toVillage);
        showSpeak(line(6), 7, "Image_cunzhang");
    }

    // Only one row this time, with the boss placed apart. The march lasts as long as the step, and
    // bossMocks() ends it.
    void secondWave() {
        pan(2, monstersSide);
        for (int entry = 1; entry < boss; ++entry) addMonster(entry, footSoldier, rank(entry));
        addMonster(boss, demonKing, {950, -1535});
        march(allMonsters(), 3, {560, 345});
    }

    void bossMocks() {
        act(allMonsters(), Idle, toVillage);
        showSpeak(line(8), 9, "Image_boss");
    }

    void villagersCome() {
        // Completes the march of secondWave(): {560, 345} and {120, 80} add up to {680, 425}, the
        // same way the first wave went.
        march(allMonsters(), 1, {120, 80});
        restAfter(1, allMonsters(), toVillage);
        after(1, [this] { pan(1, home); });
        constexpr Point places[] = {{1704, -931}, {1832, -1003}, {1893, -1041}};
        for (int i = 0; i < 3; ++i) {
            go(heroes()[i], Run, toMonsters, 2, posts[i]);
            // The first look alternates: 70000, 70001, 70000. The villager has to be in the list
            // before the next line reads villagers[i].
            villagers.emplace_back(
                set.createHero({70000 + i % 2, 70002}, line(11), entrances[i], toMonsters));
            // Takes the whole step, so warriorRallies() stops the villagers; the heroes arrive a
            // second earlier and are stopped below.
            go(villagers[i], Run, toMonsters, 3, places[i]);
        }
        restAfter(2, heroes(), toMonsters);
    }

    void warriorRallies() {
        act(villagers, Idle, toMonsters);
        showSpeak(jobName(UserData::CARRER_ZS), 10, "Image_role_z_nan");
    }

    // The warrior and the mage strike twice, 0.7 seconds apart, and the taoist once. Nobody falls
    // yet: secondWaveFalls() does the killing, and the boss is left out of the wave because he
    // must outlive it.
    void secondFight() {
        const Actors wave = monsters({1, 2, 3, 4, 5});
        const auto blow = [this, wave] {
            strike(warrior, "e_532", toMonsters);
            cast(mage, "e_521");
            hit(wave, "e_520");
        };
        blow();
        after(0.7, blow);
        restAfter(1.4, {warrior, mage}, toMonsters);
        throwCharms(taoist, wave, 225, 22.5f);
        restAfter(0.7, {taoist}, toMonsters);
        act(villagers, Attack, toMonsters);
    }

    void secondWaveFalls() {
        // By entry, from 1. The last to fall is entry 4 at 0.7 seconds, before the step ends at 1.
        constexpr double diesAt[] = {0.1, 0.3, 0.2, 0.7, 0.5};
        act(villagers, Idle, toMonsters);
        for (int entry = 1; entry < boss; ++entry) killAfter(diesAt[entry - 1], monsters({entry}));
    }

    void bossStepsUp() { march(monsters({boss}), 0.6, {69, 67}); }

    void bossThreatens() {
        act(monsters({boss}), Idle, toVillage);
        showSpeak(line(8), 12, "Image_boss");
    }

    // Needs the three villagers to exist, as they are read by index without a check. The defenders
    // get the Die act and are not passed to set.kill() as the monsters are.
    void bossStrikes() {
        const Actors defenders = {warrior, mage, taoist, villagers[0], villagers[1], villagers[2]};
        strike(monsterList[boss], "e_531", toVillage);
        restAfter(0.6, monsters({boss}), toVillage);
        after(0.6, [defenders] { hit(defenders, "e_509"); });
        after(0.8, [defenders] { act(defenders, Die, toVillage); });
    }

    // Entry 3 stays out, so playerWins() lists just 1, 2, 4 and 5 beside the boss. The step lasts
    // 2 seconds, so the shout at 2.5 and the halt at 3 happen during lookAtVillage().
    void thirdWave() {
        Actors wave;
        for (const int entry : {1, 2, 4, 5})
            wave.push_back(addMonster(entry, footSoldier, rank(entry) + Point{120, 80}));
        march(wave, 3, {600, 400});
        after(2.5, [this] { say(monsters({1}), 22); });
        restAfter(3, wave, toVillage);
    }

    void lookAtVillage() { pan(2, village); }
    void headDespairs() { showSpeak(line(6), 13, "Image_cunzhang"); }

    // The cover is opaque from second 1 to 5 and gone at 6. The captions are over at 5.5, and the
    // step ends at 6.5.
    void darkestHour() {
        cover.run(sequence({fadeIn(1), delay(4), fadeOut(1)}));
        captions(18, 19);
    }

    void playerArrives() {
        player = set.createHero({isMale() ? 60193 : 60194, 60191, 8}, GameData::getRoleName(), {2529, -331},
                                toMonsters);
        // A fixed order for the jump; followDepth() is called only after the landing.
        player->setZOrder(606);
        auto& title = player->add<Image>(loosePicture("shachengbazhu.png"));
        title.setScale(0.6f);
        title.setPosition({0, 160});
        player->run(jumpTo(0.6, {2185, -707}, 100));
        // The jump of 0.6 and the run of 2 seconds make up the step's 2.6, so playerWins() starts
        // with the player in place and the view back home.
        after(0.6, [this] {
            set.followDepth(player);
            go(player, Run, toMonsters, 2,
               ownJob() == UserData::CARRER_ZS ? Point{1786, -1000} : Point{1857, -947});
            pan(2, home);
        });
    }

    void playerWins() {
        const Actors foes = monsters({1, 2, 4, 5, boss});
        if (ownJob() == UserData::CARRER_ZS) {
            // All three blows start at once. The one toMonsters comes last, so that this is the
            // direction the player is left in.
            for (const int direction : {6, 4, toMonsters}) strike(player, "e_531", direction);
        } else if (ownJob() == UserData::CARRER_FS) {
            cast(player, "e_521");
            hit(foes, "e_520");
        } else {
            throwCharms(player, foes, 225);
        }
        // The soldiers fall at 0.7 seconds, just as the boss speaks, and he follows at 1.5, when
        // the step ends and playerSpeaks() opens its page.
        restAfter(0.7, {player}, toMonsters);
        killAfter(0.7, monsters({1, 2, 4, 5}));
        after(0.7, [this] { say(monsters({boss}), 23); });
        killAfter(1.5, monsters({boss}));
    }

    // The picture's name is put together from job and gender: a male mage gives Image_role_f_nan.
    // The layout needs a widget for each combination.
    void playerSpeaks() {
        const char* job = ownJob() == UserData::CARRER_ZS ? "z" : ownJob() == UserData::CARRER_FS ? "f" : "d";
        showSpeak(GameData::getRoleName(), 14, format("Image_role_%s_%s", job, isMale() ? "nan" : "nv"));
    }

    // The captions wait 1.2 seconds so that the cover has finished its fade of 1, and are gone
    // after 4.2 of the step's 5.
    void epilogue() {
        cover.run(fadeIn(1));
        caption(15, 350, 1.2, 1);
        caption(24, 290, 1.2, 1);
    }

    // Has to be read while the screen is being built, because onOpened() changes the projection.
    const Director::Projection projection = Director::getProjection();
    StorySet& set = find<Image>("Image_back").add<StorySet>();
    Widget& cover = find<Widget>("Image_Cover");
    Widget& page = find<Widget>("Image_word");
    Image* portrait = nullptr; // of the speaker, while a page is open
    Actor warrior, mage, taoist, player;
    Actors villagers;
    std::array<Actor, 11> monsterList; // from 1
    // The step to play next, as doNext() counts on before it plays one.
    std::size_t step = 0;
};

using S = OpeningStory;
// clang-format off
const S::Step S::storyStep[] = {
    {&S::prologue, 6},       {&S::dawn, 3},            {&S::firstWave, 5},     {&S::warriorTurns, 1}, {&S::warriorSpeaks},
    {&S::friendsCome, 4},    {&S::mageSpeaks},
    {&S::firstFight, 2.5},   {&S::backToVillage, 2},   {&S::headThanks},
    {&S::secondWave, 3},     {&S::bossMocks},
    {&S::villagersCome, 3},  {&S::warriorRallies},
    {&S::secondFight, 1.5},  {&S::secondWaveFalls, 1}, {&S::bossStepsUp, 0.6}, {&S::bossThreatens},
    {&S::bossStrikes, 2},    {&S::thirdWave, 2},       {&S::lookAtVillage, 2}, {&S::headDespairs},
    {&S::darkestHour, 6.5},  {&S::playerArrives, 2.6}, {&S::playerWins, 1.5},  {&S::playerSpeaks},
    {&S::epilogue, 5},       {&S::end},
};
// clang-format on

const ScreenOf<OpeningStory> registered{"GameStoryCover"};

} // namespace
