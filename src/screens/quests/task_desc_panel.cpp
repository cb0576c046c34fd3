#include "logic/quests/quest_data.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"

namespace {

// The goal of a quest and its progress. When the quest is done, shows the next one on the same line.
class TaskDescPanel final : public Screen {
public:
    explicit TaskDescPanel(const OpenArgs& open) : Screen(open), line(g_get_quest_line(open.value(1).num())) {
        show(open.value(1).num());
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageQuestUpdate") ||
            event.is("msg_change", "HandleMessageQuestUpdateList"))
            show(g_get_questid_by_line(line));
    }

private:
    void show(std::int64_t quest) {
        const Value row = gdQuests[quest];
        find<RichText>("Rich_Desc")
            .setRuns(formatRuns(richRuns("[y%s][g(%d/%d)]"),
                                {row["target_content"], g_get_quest_data_ex(quest).y, row["target_datay"]}));
    }

    const std::int64_t line;
};

const ScreenOf<TaskDescPanel> registered{"TaskDescPanel"};

} // namespace
