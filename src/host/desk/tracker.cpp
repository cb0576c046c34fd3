// The core's quest tracker, with an entry for each quest line. The layer provides the texts and the order. A
// tap continues the quest.
#include "host/desk/main_control.h"
#include "host/host.h"
#include "host/sample/quests.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/quests/quest_rules.h"
#include "logic/quests/tracker_texts.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event_observer.h"
#include "logic/state/world_data.h"
#include "value/text.h"

#include <algorithm>

using namespace QuestProp;

namespace {

constexpr Size room{228, 330};
constexpr Point topLeft{4, 448};
constexpr float margin = 6, cellHeight = 60;
// The fourth value of a tracker event picks the ink by its position here, so the order matters.
constexpr Colour inks[] = {{255, 255, 255}, {90, 230, 90},   {255, 225, 90},
                           {255, 80, 70},   {160, 160, 160}, {255, 160, 50}};

// Skips quests whose row or NPCs are missing in the sample world.
bool isListed(int line) {
    const std::int64_t quest = g_get_questid_by_line(line);
    const Value row = gdQuests[quest];
    // A line without a current quest has id 0 and is not rejected for lacking a row.
    if (quest && !row) return false;
    for (const std::int64_t npc :
         {row["npc_src"].num(), row["npc_tgt"].num(), std::int64_t{questLine(line).npc}})
        if (npc && !gdNPC[npc]) return false;
    // Lines below line_Max count as listed if they have a priority. The others have a check of
    // their own.
    return line < line_Max ? g_special_taskpanel_item_priority(line).has_value()
                           : g_special_taskpanel_is_show(line);
}

// Events reach this list in two roles. Messages from the server only mark it as stale, and the
// timer then rebuilds it. During a rebuild, the core's build functions answer through events too:
// observe gathers their texts in words, and addEntry turns these into one entry.
class Tracker final : public ListView, EventObserver {
public:
    Tracker() : ListView(room) {
        setName("Tracker");
        setAnchor({0, 1});
        setPosition(topLeft);
        setGap(2);
        fill();
        // Several messages between two turns of the timer cost only one rebuild, and the list
        // never changes while a message is still being handled.
        every(0, [this] {
            if (isStale) fill();
        });
    }

private:
    void observe(std::uint32_t) override {}
    void observe(const Event& event) override {
        constexpr std::string_view changes[] = {"HandleMessageQuestUpdate", "HandleMessageMapSelfEnterNotify",
                                                "HandleMessageSyncPlayerEventDataNotify",
                                                "HandleMessageUpdPlayerLvlChangeNotify",
                                                "HandleMessageUpdPlayerPropsDataNotify"};
        if (event.name == "msg_change" && std::ranges::count(changes, event.source)) isStale = true;
        // A progress bar is a whole scene, so it becomes a cell at once and bypasses words.
        if (event.is("lua_change", "cb_build_task_progressbar"))
            addCell(event.value(1) == 1 ? "CangqiongtaskItem" : "CangqiongtaskItem2");
        if (!event.is("lua_change", TrackerText::tracker)) return;
        const bool isState = event.value(1) == TrackerText::addState;
        if (isState || event.value(1) == TrackerText::addText)
            words.push_back({(isState ? " " : "") + event.value(2).text(), inks[event.value(4).num()]});
    }

    void fill() {
        // Reset before the work, so that a change reported during the rebuild causes another one.
        isStale = false;
        clear();
        // The status of an activity is shown in the same place.
        setVisible(HeroData::getProp(EntityProp::attr_event_in) <= 0);
        // These come before the quests, so their cells stand above them and count in the position
        // that addEntry passes on.
        if (isOnCrossServer()) {
            cb_build_cangqiong_task_progressbar();
            cb_build_cangqiong_task_special();
        }
        std::vector<int> lines;
        for (int line = line_Main; line < line_End; ++line)
            if (isListed(line)) lines.push_back(line);
        // Lines of equal priority keep the order of their numbers. A missing priority compares
        // less than any number, so such a line comes first.
        std::ranges::stable_sort(lines, {}, g_special_taskpanel_item_priority);
        for (const int line : lines) addEntry(line);
    }

    void addCell(const char* screen) {
        auto entry = std::make_unique<Panel>();
        entry->setSize({room.w, cellHeight});
        addScene(*entry, screen);
        addItem(std::move(entry));
    }

    void addEntry(int line) {
        const auto [quest, record] = getFirstQuest(line);
        const auto build = line < line_Max ? cb_build_task_desc : cb_build_task_desc_ex;
        words.clear();
        // The texts arrive in words through observe before this call returns. The last argument is
        // the number of cells so far, which is the position of the new entry.
        build(line, static_cast<int>(quest), static_cast<int>(record["state"].num()), record["data_1"].num(),
              record["data_2"].num(), record["data_3"].num(), static_cast<int>(items().size()));
        // A line without texts leaves no gap, and the next one gets the same position.
        if (words.empty()) return;
        auto entry = std::make_unique<Panel>();
        auto& text = entry->add<RichText>(words, 16, room.w - margin);
        text.setName("text");
        text.setAnchor({0, 0});
        text.setPosition({0, margin});
        entry->setName(format("quest%d", line));
        // The margin counts above and below: a text 40 high gives an entry of 52.
        entry->setSize({room.w, text.size().h + 2 * margin});
        entry->setFill(Colour{0, 0, 0}, 150);
        // Holds the line and not the quest, so the tap names no quest id that could be out of
        // date.
        entry->onTap([line] { followQuestLine(line); });
        addItem(std::move(entry));
    }

    TextRuns words; // of the entry that is being built
    bool isStale = false;
};

const MainControl tracker([](Host& host) { host.interface.add<Tracker>(); });

} // namespace
