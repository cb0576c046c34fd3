// The rules of the city war, of alliances and of applying: numbered texts of the guild's layout table.
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"

namespace {

struct RulePage {
    ScreenInfo screen;
    const char* key;                      // prefix of its texts' keys, before the number
    std::vector<const char*> labels = {}; // a note that a tap closes has a label for each text
    int joined = 0;                       // a tab scrolls this many texts, joined into one
};

const RulePage pages[] = {
    {.screen = "LongChengAppDesSM",
     .key = "lczb_LMGZ_Str",
     .labels = {"Label_20", "Label_20_0", "Label_20_1", "Label_20_2", "Label_20_3", "Label_20_3_4"}},
    {.screen = {"LongChengAppDesGZ", nullptr, "LongChengDesc1Panel"},
     .key = "lczb_SQ_Str",
     .labels = {"Label_20_0_0", "Label_20_3_4_0", "Label_20_2_0"}},
    {.screen = "LongChengDescPanel", .key = "longchengzhengbaStr", .joined = 13},
};

class RulePanel final : public Screen {
public:
    RulePanel(const OpenArgs& open, const RulePage& page) : Screen(open), page(page) {
        if (page.joined)
            fillList();
        else
            fillNote();
    }

private:
    std::string text(int number) const { return getLayoutString("guild", page.key + std::to_string(number)); }

    void fillNote() {
        setPosition(windowPlace);
        closeOnTap(layout());
        for (int number = 1; const char* label : page.labels)
            find<RichText>(label).setRuns(richRuns(text(number++)));
    }

    void fillList() {
        std::string all;
        for (int number = 1; number <= page.joined; ++number) all += text(number);
        find<RichText>("Text_Rules").setRuns(richRuns(all));
        find<ListView>("ListView").layOut();
    }

    const RulePage& page;
};

const ScreensOf<RulePanel> registered{pages};

} // namespace
