// Menus that teleport the player. They only show the requirements of a place: the server checks them and
// moves the player.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/follow.h"
#include "screens/parts/rune_wheel.h"
#include "value/text.h"

#include <numeric>

namespace {

// Holds the NPC that the requests name, and ties an option to its widgets and its request. Options
// count from 1: option 3 is Button_transfer3 and Label_3, and the request carries the number 3.
class TeleportMenu : public Screen {
protected:
    // The service always uses its own NPC, whichever one the player touched.
    TeleportMenu(const OpenArgs& open, int serviceNpc) : Screen(open), npc(serviceNpc) {
        backdrop();
        closeOnTap("Button_exit");
    }

    Button& button(int option) { return find<Button>(format("Button_transfer%d", option)); }
    Label& caption(int option) { return find<Label>(format("Label_%d", option)); }
    Message request(int option) const {
        return Message(Network::MsgClickNPCFunctionScriptRequest).int32(npc).int32(option);
    }

private:
    const int npc;
};

struct Region {
    const char* name;
    int map;
};
constexpr int towns = 4; // the first ones, which have no requirements
// The place in this table is the option that is sent, counting from 1, so moving a row changes
// where its button leads. The map id is only used to look up the requirements: 幻魔虫洞 is option 5
// and reads those of map 90.
constexpr Region regions[] = {{"王城", 2},      {"土城", 3},       {"沙城", 8},       {"新手村", 1},
                              {"幻魔虫洞", 90}, {"青丘狐山", 96},  {"千佛洞", 93},    {"共工水库", 101},
                              {"时光之漠", 97}, {"黄金地宫", 104}, {"鬼谷迷宫", 110}, {"熔岩之心", 107},
                              {"冰封峡谷", 98}, {"机械禁地", 113}, {"诛仙魔境", 116}};

// A teleport costs nothing. It may end on the same map, so its answer settles it, not an arrival.
class RegionTransfer final : public TeleportMenu {
public:
    explicit RegionTransfer(const OpenArgs& open) : TeleportMenu(open, 113) {
        showAll();
        // showAll may run many times, so it sets everything again, including colours that go back
        // to normal.
        follow(*this, roleLevelWeight, [this] { showAll(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageMapTransferNotify"))
            AudioFunc::playSound(SoundEffect::transmit);
    }

private:
    void showAll() {
        int option = 0;
        for (const Region& region : regions) show(++option, region);
    }

    void show(int option, const Region& region) {
        // Set before the map is looked up, so a place without an entry in gdMaps keeps a working
        // button and the caption from its layout.
        button(option).onTap([this, option] { sendOnce(request(option)); });
        auto& need = find<Label>(format("level_%d", option));
        need.setVisible(option > towns);
        const Value map = gdMaps[region.map];
        if (!map) return;
        const std::int64_t reborn = map["reborn"].num(), level = map["lvl"].num();
        caption(option).setText(region.name);
        // A rebirth requirement takes the place of the level. With reborn 2 and lvl 80 the label
        // reads (2转) and only rebirths are compared; with reborn 0 it reads (80级) and the level
        // counts.
        need.setText(reborn > 0 ? format("(%d转)", reborn) : format("(%d级)", level));
        const bool isMet = reborn > 0 ? roleRebirths() >= reborn : HeroData::getLevel() >= level;
        for (Label* label : {&caption(option), &need}) label->setColour(isMet ? plain : Colour{255, 0, 0});
    }

    // Members are initialised before the constructor's body runs, so this reads the layout's
    // colour before show() can turn the caption red.
    const Colour plain = caption(1).colour(); // of a place that is open to the player
};

// As with the regions, the position is the option. The limits in brackets are mere caption text
// and aren't compared with the player's rebirths here.
constexpr const char* grounds[] = {
    "练功场",           "失落遗迹(1转以下)", "黄石山脉(1转以下)", "恐怖石窟(1转以下)",
    "极地冰岩(1-2转)",  "黑暗魔窟(1-2转)",   "困魔山脉(1-2转)",   "破坏龙洞(3-4转)",
    "狂风之地(3-4转)",  "恶魔之境(5-6转)",   "封魔之地(6转以上)", "烈焰熔岩(4转以上)",
    "雪域之门(6转以上)"};
// Options from firstRuneLand on open the second panel instead of teleporting, here 12 and 13.
// Inserting a ground before them means raising this number too.
constexpr int firstRuneLand = 12, firstRune = 55000, entryItems = 4;

// The training grounds. The last two first show the runes that can be won there, and what the
// player needs to enter.
class RuneLandTransfer final : public TeleportMenu {
public:
    explicit RuneLandTransfer(const OpenArgs& open) : TeleportMenu(open, 112) {
        for (int option = 1; option <= std::ssize(grounds); ++option) {
            caption(option).setText(grounds[option - 1]);
            button(option).onTap([this, option] {
                if (option < firstRuneLand)
                    go(option);
                else
                    showLand(option);
            });
        }
        find<Button>("Button_2").onTap([this] { showList(true); });
        showList(true);
        // itemsHeld reads `land` when it is called, so the counts belong to the place that is
        // shown at that moment.
        follow(
            *this, [this] { return itemsHeld(); }, [this] { showEntryItems(); });
    }

private:
    static Colour colourOf(bool isMet) { return isMet ? Colour{0, 220, 0} : Colour{220, 0, 0}; }

    void go(int option) {
        sendEntry(request(option));
        close();
    }

    void showList(bool shown) {
        find<Widget>("Panel_1").setEnabled(shown);
        find<Widget>("Panel_2").setEnabled(!shown);
    }

    // One count per item rather than a sum, so that {3, 1} and {2, 2} remain different.
    std::vector<int> itemsHeld() const {
        std::vector<int> counts;
        for (const Value& item : land["items"].list())
            counts.push_back(CommonFunc::getItemCount(item["type"].num()));
        return counts;
    }

    void showEntryItems() {
        for (int row = 1; row <= entryItems; ++row) showEntryItem(row, land["items"][row]);
    }

    void showLand(int option) {
        // Has to come first, because the lines below and showEntryItems read their data from it.
        land = gdfwzdItems[option];
        showList(false);
        WheelRunes runes;
        // Runes of one rank have consecutive ids. Rank 1 starts at 55000 and the next rank one
        // wheel further on: with n runes on the wheel, rank 3 starts at 55000 + 2n.
        std::iota(runes.begin(), runes.end(), firstRune + (land["runerank"].num() - 1) * std::ssize(runes));
        showRuneWheel(find<Widget>("Image_44"), runes, TipsType::TAG_Tips_XX);
        find<Label>("Label_min").setText(format("%d转以上", land["needlv"]));
        auto& own = find<Label>("Label_cur");
        own.setText(format("%d转", roleRebirths()));
        own.setColour(colourOf(roleRebirths() >= land["needlv"].num()));
        showEntryItems();
        // Replaces the callback of the land shown before, so the button enters the current one.
        find<Button>("Button_1").onTap([this, option] { go(option); });
    }

    void showEntryItem(int row, const Value& item) {
        const std::int64_t id = item["type"].num(), held = CommonFunc::getItemCount(id);
        // A row without an item has id 0 and is blanked, as it may still show an item of the
        // previous land.
        find<Label>(format("Label_d%d", row)).setText(id ? item["name"].text() : "");
        auto& count = find<Label>(format("Label_z%d", row));
        count.setText(id ? format("(%d/%d)", held, item["count"]) : "");
        // Holding exactly the needed number is enough: 5/5 is green, 4/5 is red.
        count.setColour(colourOf(held >= item["count"].num()));
    }

    Value land; // the one that is shown
};

const ScreenOf<RegionTransfer> region{"RegionTransferPanel"};
const ScreenOf<RuneLandTransfer> runeLand{"RuneLandTransferPanel"};

} // namespace
