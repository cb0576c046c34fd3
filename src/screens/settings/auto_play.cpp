// Settings for what the core does on the player's behalf: the hub's auxiliary tab, and the auto-play
// screen with its pop-up.
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/skills/skill_records.h"
#include "screens/settings/switch_screen.h"
#include "value/text.h"

namespace {

using namespace VLUserData;

// The lowest level of equipment that is picked up. The tab saves an index into this list, from 1. The pop-up
// saves one of the first levels itself. Two further indexes stand for the first and the second rebirth.
constexpr int levels[] = {1, 30, 50, 60, 70, 80};
// Indexes 1 to 6 stand for the listed levels, 7 and 8 for the rebirths. The pop-up offers the
// first five levels, 1 to 70.
constexpr int plainLevels = std::size(levels), levelIndexes = plainLevels + 2, popupLevels = 5;
constexpr char levelChanged[] = "settingequipvalue";

Value savedLevel() { return savedForRole(PICKITEM_LEVEL_VALUE); }

void saveLevel(int value) { saveForRole(PICKITEM_LEVEL_VALUE, value); }

// Accepts both ways of saving. A saved 3 and a saved 50 both give index 3. They can't be confused,
// because the levels after the first are greater than the highest index, 8. A saved 80 gives 0,
// since the pop-up doesn't offer that level.
int savedLevelIndex() { // 0 if the saved value is neither an index nor a level
    const std::int64_t saved = savedLevel().num();
    for (int index = 1; index <= levelIndexes; ++index)
        if (saved == index || (index <= popupLevels && saved == levels[index - 1])) return index;
    return 0;
}

// Index 3 puts 50 into the pattern, while 7 ignores the pattern and gives the first rebirth. The
// index must be from 1 to 8, as 0 would read before the start of the list.
std::string levelText(int index, const char* pattern) {
    return index > plainLevels ? format("%d转", index - plainLevels) : format(pattern, levels[index - 1]);
}

// For each job, the first level of each row's skill.
struct SkillColumn {
    // The key at each place belongs to the skill at the same place in the job's list. A job may
    // have fewer skills than there are keys; the remaining keys then get no row.
    std::vector<const char*> keys;
    std::map<int, std::vector<int>> skills;
};
const SkillColumn hangUpSkills{{GUAJISKILL_DANTI1, GUAJISKILL_QUNGONG, GUAJISKILL_DANTI2},
                               {{UserData::CARRER_ZS, {111, 131}},
                                {UserData::CARRER_FS, {211, 241, 231}},
                                {UserData::CARRER_DS, {311, 301}}}};
const SkillColumn protectionSkills{
    {PROTECTSKILL_DATA1, PROTECTSKILL_DATA2, PROTECTSKILL_DATA3, PROTECTSKILL_DATA4},
    {{UserData::CARRER_ZS, {141, 161}},
     {UserData::CARRER_FS, {221, 261, 201}},
     {UserData::CARRER_DS, {321, 351, 361, 341}}}};

// Turns the id of a skill's first level into its type, for example 111 into 110.
constexpr int typeOf(int firstLevel) { return firstLevel - 1; }

class AutoPlayScreen : public SwitchScreen {
public:
    void onEvent(const Event& heard) override {
        // The level can be changed by another screen, such as the pop-up, so the label follows the
        // message and not the tap.
        if (heard.is("ui_msg", levelChanged)) showLevel();
    }

protected:
    using SwitchScreen::SwitchScreen;

    virtual void showLevel() = 0;
    virtual void skillChosen(const Key&) {}

    static SwitchRow flag(const Key& key, std::string box) {
        return {.key = key, .box = std::move(box), .turn = SwitchRow::TakesState, .writesFile = false};
    }

    // Adds one row for each skill of the player's job, and none if the job is not in the column.
    // The key is taken before number goes up, so keys count from 0 and widget names from 1: for a
    // mage, 231 gets the third key, number 3 and type 230.
    void addSkills(const SkillColumn& column, const char* box, const char* icon, bool writesFile = false) {
        if (!column.skills.contains(job)) return;
        for (int number = 0; const int skill : column.skills.at(job)) {
            const char* key = column.keys[number++];
            SwitchRow row = flag(key, format(box, number));
            row.writesFile = writesFile;
            row.skillType = typeOf(skill);
            row.followed = [this, key] { skillChosen(key); };
            addSwitch(std::move(row));
            // Without a picture for the skill, the image stays as the layout has it.
            if (const std::string picture = skillIcon(skill); !picture.empty())
                find<Image>(format(icon, number)).setPicture(picture);
        }
    }

    // Initialized before the bodies of the derived constructors run, which rely on it to choose
    // skills and panels.
    const int job = HeroData::getJob();
    Label& level = find<Label>("Label_num");
};

// Items that are used or bought automatically. Each has a tag that the core knows, and five saved fields.
constexpr int sunWater = 182, autoUses[] = {101, 121, 103, 140, sunWater, 181, 180};
// These numbers are part of the saved keys, so changing them would detach the settings that
// players already have. Tag 101 with Threshold gives a key ending in 101_3.
enum Field { Open = 1, Seconds, Threshold, ItemSid, SecondItemSid };
std::string keyOf(int tag, int field) { return format("%s%d_%d", UPDATE_FUNCTOR_ID, tag, field); }

class SettingProtectPanel final : public AutoPlayScreen {
public:
    explicit SettingProtectPanel(const OpenArgs& open) : AutoPlayScreen(open) {
        // A threshold of 0 can only mean that none was saved, because stepThreshold never stores
        // 0. The values fill Open, Seconds, Threshold and ItemSid in turn, and must be there
        // before addAutoUse shows the threshold.
        if (stored(keyOf(sunWater, Threshold)) == 0) // the role was created before this row existed
            for (int field = Open; const int value : {1, 1, 50, 50278})
                store(keyOf(sunWater, field++), value);
        for (int row = 0; const int tag : autoUses) addAutoUse(++row, tag);
        for (int row = 1; row <= 4; ++row) find<Button>(format("Button_left%d", row)).setTouchable(false);
        for (int row = 0; const char* key : {PICKITEM_PICKMONEY_ON, PICKITEM_CAILIAO_ON, PICKITEM_SHIYONG_ON,
                                             PICKITEM_SHUNHUIYAO_ON, PICKITEM_EQUIP_ON, USE_SHOUHUTIANSHI})
            addSwitch(flag(key, format("CheckBox_Left6_%d", ++row)));
        setUpLevel();
        for (const auto& [other, skills] : hangUpSkills.skills) // their widgets have the same names
            if (other != job) find<Panel>(format("Panel_%d", other)).remove();
        // Has to follow the removal above, or find could return a checkbox from the panel of
        // another job.
        addSkills(hangUpSkills, "CheckBox_left%d", "Image_lricon%d");
        addSkills(protectionSkills, "CheckBox_right%d", "Image_ricon%d", true);
    }

private:
    void addAutoUse(int row, int tag) {
        SwitchRow use = flag(keyOf(tag, Open), format("CheckBox_Left%d", row));
        // The fields are stored before the functor is added or removed, so the core finds the new
        // settings when it is called.
        use.followed = [this, tag] {
            writeAutoUses();
            (isOn(keyOf(tag, Open)) ? CommonFunc::addFunctor : CommonFunc::rmvFunctor)(tag);
        };
        addSwitch(std::move(use));
        showThreshold(row, tag);
        find<Button>(format("Button_7%d_0", row)).onTap([=, this] { stepThreshold(row, tag, -10); });
        find<Button>(format("Button_7%d", row)).onTap([=, this] { stepThreshold(row, tag, 10); });
    }

    // Writes every field, even those that were never set, because the core reads them all.
    void writeAutoUses() {
        for (const int tag : autoUses)
            for (int field = Open; field <= SecondItemSid; ++field) {
                const Key key = keyOf(tag, field);
                // Open is normalized to on or off by isOn; the other fields are copied as numbers,
                // so one that was never set is stored as well.
                store(key, field == Open ? isOn(key) : stored(key));
            }
    }

    void showThreshold(int row, int tag) {
        find<Label>(format("Label_num%d", row)).setText(format("%d%%", stored(keyOf(tag, Threshold))));
    }

    // Keeps the threshold from 10 to 100. A step up from 100 would give 110 and starts again at
    // 10; a step down from 10 would give 0 and stays at 10.
    void stepThreshold(int row, int tag, int step) {
        const std::int64_t next = stored(keyOf(tag, Threshold)) + step;
        store(keyOf(tag, Threshold), next <= 0 || next > 100 ? 10 : next);
        UserData::saveData();
        showThreshold(row, tag);
    }

    static int levelIndex() { return std::max(savedLevelIndex(), 1); }

    void setUpLevel() {
        // Replaces a level saved by the pop-up with its index, for example 50 with 3, and an
        // unknown value with 1. From then on this tab steps through indexes.
        if (savedLevel().num() != levelIndex()) saveLevel(levelIndex());
        showLevel();
        find<Button>("Button_70_0").onTap([] { stepLevel(-1); });
        find<Button>("Button_70").onTap([] { stepLevel(1); });
    }

    static void stepLevel(int step) {
        // Works from 0 so that the remainder wraps at both ends: index 1 with step -1 gives 7 and
        // so index 8, and index 8 with step 1 gives index 1. Adding levelIndexes keeps the
        // remainder from being negative.
        saveLevel((levelIndex() - 1 + step + levelIndexes) % levelIndexes + 1);
        uiMessage(levelChanged);
    }

    void showLevel() override { level.setText(levelText(levelIndex(), "%d级")); }
};

class SettingGuajiPanel final : public AutoPlayScreen {
public:
    explicit SettingGuajiPanel(const OpenArgs& open) : AutoPlayScreen(open) {
        find<Button>("Button_equip").onTap([this] { addPopup(*this, "SettingequipPanel"); });
        if (savedLevel().isNothing()) saveLevel(1);
        showLevel();
        for (int number = 0;
             const char* key :
             {GUAJI_HUICHENGJUAN_SHOW, GUAJI_SUIJIJUAN_SHOW, USE_SHOUHUTIANSHI, PICKITEM_PICKMONEY_ON,
              PICKITEM_CAILIAO_ON, PICKITEM_SHIYONG_ON, PICKITEM_SHUNHUIYAO_ON, PICKITEM_EQUIP_ON}) {
            SwitchRow row = flag(key, format("CheckBox_Left%d", ++number));
            row.labels = {format("Label_guaji%d", number)};
            // This row has a second label, after the level.
            if (row.key == PICKITEM_EQUIP_ON) row.labels.push_back("Label_guaji9");
            addSwitch(std::move(row));
        }
        addSkills(hangUpSkills, "CheckBox_right%d", "Image_scon%d");
        // The mage is the only job with a third skill in hangUpSkills, so addSkills makes no row
        // for this box for the others.
        find<CheckBox>("CheckBox_right3").setVisible(job == UserData::CARRER_FS);
        find<Image>("Image_skillicon3").setVisible(job == UserData::CARRER_FS);
    }

private:
    void showLevel() override {
        // A value that is neither an index nor a level of the pop-up is shown as it was saved, so
        // 80 still reads 80.
        const int index = savedLevelIndex();
        level.setText(index ? levelText(index, "%d") : savedLevel().text());
    }

    // A mage who has both single-target skills uses exactly one of them.
    void skillChosen(const Key& key) override {
        if (job != UserData::CARRER_FS || key == GUAJISKILL_QUNGONG) return;
        // These are places in the mage's list, where 0 is 211 and 2 is 231. Turning one on stores
        // the other as off and the reverse, but only if the other has been learned.
        const int other = key == GUAJISKILL_DANTI1 ? 2 : 0;
        if (CommonFunc::bollSkillLearned(typeOf(hangUpSkills.skills.at(job)[other])))
            store(hangUpSkills.keys[other], !isOn(key));
    }
};

class SettingequipPanel final : public Screen {
public:
    explicit SettingequipPanel(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside([] {}); // only a choice closes it
        for (int choice = 1; choice <= popupLevels; ++choice)
            find<Widget>(format("Image_tou%d", choice)).onTap([this, choice] {
                // Saves the level itself, not the index: the second choice saves 30, which
                // savedLevelIndex turns back into 2.
                saveLevel(levels[choice - 1]);
                uiMessage(levelChanged);
                showMainInterface();
                close();
            });
    }
};

const ScreenOf<SettingProtectPanel> tab{"SettingProtectPanel"};
const ScreenOf<SettingGuajiPanel> hangUp{"SettingGuajiPanel"};
const ScreenOf<SettingequipPanel> popup{"SettingequipPanel"};

} // namespace
