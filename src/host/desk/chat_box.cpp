// The core's small chat box, built from the drawing steps that the layer raises, and the core's notices.
#include "host/desk/chat_box.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/vlnotification.h"
#include "engine/font.h"
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/host.h"
#include "logic/client/user_data.h"
#include "logic/enums.h"
#include "logic/people/chat_links.h"
#include "logic/people/chat_markup.h"
#include "logic/runtime/event_observer.h"
#include "logic/runtime/router.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "value/run.h"
#include "value/text.h"

#include <deque>

namespace {

using namespace VLUserData;

constexpr Rect place{64, 4, 262, 102};
constexpr float margin = 4;
constexpr std::size_t linesKept = 20;

// Indexed by channel number minus 1, so the order must follow the numbers of ChatChannel. The
// setting names the switch that hides the channel.
constexpr struct {
    const char *word, *setting;
} channels[] = {{"系统", CHAT_TYPE_SYSTEM}, {"世界", CHAT_TYPE_WORLD}, {"附近", CHAT_TYPE_NEARBY},
                {"队伍", CHAT_TYPE_GROUP},  {"行会", CHAT_TYPE_GUILD}, {"私聊", CHAT_TYPE_PRIVATE},
                {"喇叭", CHAT_TYPE_HORN}};

// A stretch of text in one colour, with what a tap on it does.
struct Piece {
    TextRun run;
    Callback follow = {}; // only for links
};
using Pieces = std::vector<Piece>;

// Keeps the channel beside the finished pieces, so that lines can be hidden or shown again later
// without being built anew.
struct Line {
    int channel;
    Pieces pieces;
};
Run<std::deque<Line>> lines{Until::RoleReleased};

Colour ink(const std::string& key) { return get_layout_color("chat", key).colour; }

// Turns one drawing step into coloured text. Slot 0 holds the kind of step and slot 1 the channel;
// the meaning of the others depends on the kind. Most steps give one run, but a rich label can
// give several.
TextRuns runsOf(const Chat::Step& step) {
    using namespace Chat;
    static const std::map<std::int64_t, const char*> linkInks = {
        {ItemLink, "item"},       {MapLink, "scene"},         {NpcLink, "npc"},
        {MonsterLink, "monster"}, {ActivityLink, "activity"}, {PositionLink, "position"}};
    const std::int64_t opcode = step[0].num(), channel = step[1].num();
    // Channel 2 becomes "[世界]" in the colour named "channel2".
    if (opcode == ChannelTag)
        return {{format("[%s]", channels[channel - 1].word), ink(format("channel%d", channel))}};
    if (opcode == JoinTeam) return {{step[2].text(), ink("team")}};
    // Turns "vip5" into " V5".
    if (opcode == VipMark) return {{replaceAll(step[2].text(), "vip", " V"), ink("activity")}};
    if (opcode == RichLabel) return richRuns(step[2].text(), "{", "}");
    if (linkInks.contains(opcode)) return {{textOf(step), ink(linkInks.at(opcode))}};
    // Plain text and links without an ink of their own come here. Without a colour in slot 3 the
    // text keeps the default one.
    return {{textOf(step), step[3].isText() ? drawnColour(step[3].text()) : std::nullopt}};
}

// Returns what a tap on the step does, or an empty callback. Map, monster and activity links have
// a colour but no action here, so addLinks() gives them no panel. The callbacks copy their
// numbers, since the step is gone by the time of a tap.
Callback followerOf(const Chat::Step& step) {
    const std::int64_t id = step[2].num();
    const int second = static_cast<int>(step[3].num()), third = static_cast<int>(step[4].num());
    if (step[0] == Chat::ScreenLink) return [=] { g_openui_byChatInfo(third); };
    if (step[0] == Chat::ItemLink) return [=] { CommonFunc::showItemTips(id); };
    if (step[0] == Chat::NpcLink) return [=] { SceneFunc::teleportToNpc(id); };
    if (step[0] == Chat::PositionLink) return [=] { SceneFunc::teleportToMap(id, second, third); };
    return {};
}

// Collects the pieces of one message from the drawing events that are raised while it exists.
class Listener final : EventObserver {
public:
    Pieces pieces;

private:
    void observe(std::uint32_t) override {}
    void observe(const Event& step) override {
        if (!step.is("lua_change", "cb_build_mini_chat_msg")) return;
        // All runs of a step share its action, and empty runs are dropped because they would have
        // nothing to tap.
        for (TextRun& run : runsOf(step.values))
            if (!run.text.empty()) pieces.push_back({std::move(run), followerOf(step.values)});
    }
};

// Joins the lines of all channels that are not hidden. The setting is read on each call, so
// switching a channel also affects lines that arrived earlier.
Pieces shownLines() {
    Pieces all;
    for (const Line& line : *lines) {
        if (UserData::getSubData(Host::current().role.id, channels[line.channel - 1].setting).num() > 0)
            continue;
        // Line breaks are pieces of their own, placed between shown lines, so the pieces add up
        // exactly to the text that addLinks() searches.
        if (!all.empty()) all.push_back({{"\n", {}}});
        all.insert(all.end(), line.pieces.begin(), line.pieces.end());
    }
    return all;
}

// Covers the text of each link with an invisible panel that takes the tap. Its name is "link:" and the text.
void addLinks(RichText& text, const Pieces& pieces) {
    const std::string whole = plainText(text.runs());
    auto piece = pieces.begin();
    std::size_t at = 0, pieceStart = 0;
    for (const PlacedText& stretch : text.placed()) {
        // Searching on from the end of the previous stretch finds the right place even if the same
        // words occur twice. The next loop then moves to the piece that covers it: with pieces
        // "ab" and "cdef", the stretch "ef" is found at 4, behind the first piece's end at 2, and
        // so belongs to the second.
        at = whole.find(stretch.text, at);
        while (pieceStart + piece->run.text.size() <= at) pieceStart += (piece++)->run.text.size();
        at += stretch.text.size();
        if (!piece->follow) continue;
        // A link that wraps onto a second row is placed as two stretches and gets a panel for
        // each, both named after the whole piece.
        auto& link = text.add<Panel>(textSize(stretch.text, text.fontSize()));
        link.setName("link:" + piece->run.text);
        link.setAnchor({0, 0});
        link.setPosition(stretch.at);
        link.onTap(piece->follow);
    }
}

void showLines(RichText& text) {
    const Pieces pieces = shownLines();
    TextRuns runs;
    for (const Piece& piece : pieces) runs.push_back(piece.run);
    // Called four times a second, so unchanged text returns here and keeps its link panels.
    if (runs == text.runs()) return;
    text.setRuns(std::move(runs));
    // Removes the panels of the old text. The new ones need the positions of the new runs, so
    // setRuns() has to come before addLinks().
    text.removeChildren();
    addLinks(text, pieces);
}

const MainControl chatBox([](Host& host) {
    auto& box = host.interface.add<Panel>(Size{place.w, place.h});
    box.setFill(Colour{0, 0, 0}, 150);
    box.setAnchor({0, 0});
    box.setPosition({place.x, place.y});
    box.setClipping(true);
    auto& text = box.add<RichText>(TextRuns{}, 13, place.w - 2 * margin);
    text.setName("chat");
    text.setLineGap(1);
    text.setAnchor({0, 0}); // older lines scroll out at the top
    text.setPosition({margin, margin});
    showLines(text);
    // The text is a child of the box that runs the timer, so the reference holds as long as the
    // timer does.
    box.every(0.25, [&text] { showLines(text); });
});

const RoleData firstLines([](Host&) {
    sayInChat(ChatChannel::System, "[monster:5052]出现在[scene:1005]");
    sayInChat(ChatChannel::System,
              "变强之路：[link:商城,g,1]、[link:寻宝,g,2]、[link:首领,g,3]、[link:合成,g,4]");
    sayInChat(ChatChannel::World, "出售[item:101180,0,0]，价格好说", 100860102, "惊鸿", 5);
});
const SampleData ownLines([](Host&) {
    sayInChat(ChatChannel::Guild, "我在[position:2,80,72]", 100860004, "沧海一粟");
    sayInChat(ChatChannel::Private, "晚上一起去打首领吧", 100860101, "苏晚晴");
});

// Shows one sample of each kind of notice. The markup goes through the layer's own converters
// first, and its result is then split into coloured runs.
void showNotices(Host&) {
    const auto show = [](const std::string& notice, int kind) {
        vlnotification::addNote(richRuns(notice, "{", "}"), kind);
    };
    show(cb_convert_top_note_msg("[plr:惊鸿,y,100860102]在[position:1005,60,64]击败了[monster:5052]"),
         noteType::TOP_SCROLL);
    show(cb_convert_lower_top_note_msg("[plr:陆青衫,y,100860231]的[clr:-1,g][item:101180]强化到了9级"),
         noteType::NORMAL);
    show(cb_convert_center_note_msg_red("[monster:5052]出现在[scene:1005]"), noteType::CENTER_TIP_RED);
    show(cb_convert_center_note_msg_green("[scene:7]恢复了平静"), noteType::CENTER_TIP_GREEN);
}

const DrawerRow rows[] = {
    {"社交", "聊天设置", way::open("ChatSettingPanel"), "ChatSettingPanel"},
    {"社交", "举报", [](Host& host) { host.attach(getGameUIShowPanel(TAG_REPORT_NOTGOOD_PANEL)); },
     "ChatReportPanel"},
    {"社交", "公告", showNotices},
};

} // namespace

// Has the layer build the message and keeps the pieces it raises on the way.
void sayInChat(ChatChannel channel, const std::string& text, std::int64_t speaker, const std::string& name,
               int vipLevel) {
    // Has to exist before the call below, which raises the drawing events that it collects.
    Listener listener;
    cb_build_mini_chat_msg(int(channel), speaker, name, 0, vipLevel, text, 0, 0);
    lines->push_back({int(channel), std::move(listener.pieces)});
    // The 21st line pushes out the oldest, whichever channel that one belongs to and whether or
    // not it is shown.
    if (lines->size() > linesKept) lines->pop_front();
}
