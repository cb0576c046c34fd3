/*
 * Shows a menu of categories and, for the chosen one, a list of entries from gdSmallassistant.
 * Choosing an entry first checks its items, quest, rebirths and level; a refusal tells the player
 * why, and otherwise the entry opens a screen or teleports the player. The screen remembers the
 * current category and whether the skills category was ever shown, and both change what a tap on
 * an entry does.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/guide_func.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/items/composition_master.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/screen.h"
#include "screens/parts/stars.h"
#include "value/text.h"

#include <regex>

namespace {

constexpr const char* categoryNames[] = {"我要升级", "我要装备", "我要变强",
                                         "我要金币", "我要技能", "战魂变强"};
// Category numbers count from 1, so the title of category 5 is categoryNames[4].
constexpr int skillsCategory = 5, companionCategory = 6;
constexpr Colour plainTitle{148, 134, 118}, chosenTitle{235, 192, 143};

// Whether the bag holds one of the entry's three items, or nothing if the entry names no items.
std::optional<bool> holdsItem(const Value& entry) {
    // Three numbers parted by slashes or colons: "12/34:56" gives 12, 34 and 56. Static, so that
    // the pattern is built only once.
    static const std::regex triple(R"((\d+)[/:](\d+)[/:](\d+))");
    const std::string need = entry["needItem"].text();
    std::smatch items;
    if (!std::regex_search(need, items, triple)) return {};
    // Starts at the second match, because the first is the whole text and not an item.
    return std::any_of(items.begin() + 1, items.end(), [](const auto& item) {
        return CommonFunc::getItemCountWithPos(Value(item.str()).num(), ItemProp::Player_Bag_Start,
                                               ItemProp::Player_Bag_End) > 0;
    });
}

// Items outrank the rest: an entry that names items is decided by them alone, whatever its quest
// or level. Next comes the quest, and only an entry with neither is judged by rebirths and level.
bool isAllowed(const Value& entry) {
    const std::int64_t quest = entry["qid"].num();
    return holdsItem(entry).value_or(quest ? getMainLineQuest().id >= quest
                                           : roleHasBoth(entry["reborn"].num(), entry["reqlvl"].num()));
}

void tellLevel(const Value& entry) {
    g_client_errorcode_notify_with_str(
        format(layout_errorcode["error_lvlopenfunction"].text(), entry["reqlvl"]));
}

// An entry without items gives an empty optional, which doesn't equal false, so it gets the
// message about the level and not the one about items.
void refuse(const Value& entry) {
    const auto say = g_client_errorcode_notify_with_str;
    if (const std::int64_t quest = entry["qid"].num()) {
        if (getMainLineQuest().id < quest) say("功能暂未开启，请继续主线任务");
    } else if (roleRebirths() < entry["reborn"].num()) {
        say(format(layout_errorcode["error_rebornopenfunction"].text(), entry["reborn"], entry["reqlvl"]));
    } else if (holdsItem(entry) == false) {
        say("祝福油不足，击杀BOSS可以获得");
    } else {
        tellLevel(entry);
    }
}

// Lists ways to grow stronger, by category.
class SmallAssistant final : public Screen {
public:
    explicit SmallAssistant(const OpenArgs& open) : Screen(open) {
        darkCover();
        backdrop();
        keepMainInterfaceHidden();
        find<Image>("Image_bkg").setPicture("bg_dabeijing.png");
        closeOnTap("Button_Close");
        // The model must be set before select() below, which adds the rows.
        entries.setModel(loadWidget("SmallAssistantContentP"));
        for (std::size_t i = 0; i < gdSmallassistant.value().length(); ++i)
            addCategory(static_cast<int>(i) + 1);
        // A missing, zero or negative value opens the first category.
        select(std::max(static_cast<int>(open.eventValue(2).num()), 1));
    }

private:
    // Must be called in the order of the numbers, since select() finds a button's number from its
    // place in the list. A category beyond the known names gets an empty title.
    void addCategory(int number) {
        auto& button = static_cast<Button&>(find<ListView>("ListView_LeftMenu").addItem());
        button.setName(format("category%d", number));
        button.setTitle(number <= std::ssize(categoryNames) ? categoryNames[number - 1] : "");
        button.onTap([this, number] { select(number); });
        buttons.push_back(&button);
    }

    void select(int number) {
        // A tap on the category already shown changes nothing, so the list keeps its scroll
        // position.
        if (std::exchange(category, number) == number) return;
        // Stays set when the player moves on to another category; teleport() reads it.
        sawSkills |= number == skillsCategory;
        for (int each = 1; Button * button : buttons) {
            const bool isChosen = each++ == number;
            button->setFocused(isChosen);
            button->setTitleColour(isChosen ? chosenTitle : plainTitle);
        }
        entries.clear();
        for (const Value& entry : gdSmallassistant[number]["attr"].list()) fill(entries.addItem(), entry);
        entries.scrollTo({});
    }

    // An entry that names no screen gets the teleport button, and the other kind the open button.
    // The tap keeps its own copy of the entry.
    void fill(const Widget& row, const Value& entry) {
        find<Label>("Label_2", &row).setText(entry["title"].text());
        showStars(row, "Image_Star%d", entry["star"].num(), {"bg_star.png", "bg_star_sel.png"});
        auto& button =
            find<Button>(entry["openpanel"].text().empty() ? "Button_Teleport" : "Button_Open", &row);
        button.setEnabled(true);
        button.onTap([this, entry] { choose(entry); });
    }

    void choose(const Value& entry) {
        if (!isAllowed(entry)) return refuse(entry);
        // Entries in the companion category that ask for more than level 1 also need a companion.
        if (category == companionCategory && entry["reqlvl"].num() > 1 && g_user_hero_get_count() == 0)
            return g_client_errorcode_notify("error_hero_Unopen");
        const std::string function = entry["canopenpanel"].text(), screen = entry["openpanel"].text();
        if (!function.empty() && !CommonFunc::canOpenFunction(function)) return tellLevel(entry);
        if (screen.empty()) return teleport(entry);
        // Missing parameters are passed on as 0.
        const auto sub = [&entry](const char* key) { return entry[key] ? entry[key] : Value(0); };
        openScreen(screen, sub("sub1"), sub("sub2"), sub("sub3"), sub("sub4"));
    }

    void teleport(const Value& entry) const {
        constexpr int byTransfer = 2, toNpc = 3;
        const std::int64_t kind = entry["tgttype"].num(), target = entry["tgtid"].num();
        if (kind != byTransfer && kind != toNpc) return;
        // The level is tested again here because isAllowed() doesn't look at it for entries with
        // items or a quest.
        if (HeroData::getLevel() < entry["reqlvl"].num()) return tellLevel(entry);
        if (kind == byTransfer) return SceneFunc::teleportToMap(target);
        if (HeroData::getProp(EntityProp::attr_event_in) == 0) SceneFunc::closeAutoAttack();
        // Once the skills category has been shown, this holds for entries in the other categories
        // too.
        if (target == Composition::master && sawSkills) return Composition::goToMaster(Composition::Goods);
        SceneFunc::teleportToNpc(target);
    }

    ListView& entries = find<ListView>("ListView_RightContent");
    std::vector<Button*> buttons;
    // 0 is no category, so the first select() always fills the list.
    int category = 0;
    bool sawSkills = false;
};

const ScreenOf<SmallAssistant> registered{"SmallAssistant"};

} // namespace
