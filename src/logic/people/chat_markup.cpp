/*
 * Parses chat texts into steps and hands them to a dispatcher. sendChatText does the parsing: it
 * sends the stretches between links as labels and turns each known link into a step through
 * linkKinds. cb_build_chat_msg adds the start, channel tag, speaker and end around it. The notice
 * converters and the item test run the same parser with dispatchers of their own, so a new kind of
 * link reaches them too, and hasWords and textOf must then fit it.
 */
#include "logic/people/chat_markup.h"

#include "core/items.h"
#include "logic/events/activity_catalogue.h"
#include "logic/notices/toast.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "value/text.h"

#include <algorithm>
#include <charconv>

using namespace Chat;

namespace {

const StartupStep loaded("script/chat_func");

constexpr auto npos = std::string_view::npos;

// The whole text must be the number. An empty text, "12a" or a value beyond 64 bits gives nothing.
Value wholeNumber(std::string_view text) {
    std::int64_t number = 0;
    const auto [end, wrong] = std::from_chars(text.data(), text.data() + text.size(), number);
    return wrong == std::errc() && end == text.data() + text.size() ? Value(number) : Value();
}

// The views point into the text given to linkAt, so a Link must not outlive that text.
struct Link {
    std::string_view kind, id, arguments;
    std::size_t end; // the position after its "]"

    // The nth number and the nth field of the arguments, from 1; nothing if there are fewer.
    Value number(int wanted) const {
        // Any other character separates numbers, so "12,a-3" holds 12 and -3. A run such as "4-5"
        // is no number and is skipped without being counted.
        constexpr std::string_view parts = "-0123456789";
        for (std::size_t at = arguments.find_first_of(parts); at != npos;) {
            const std::size_t past = arguments.find_first_not_of(parts, at);
            if (const Value run = wholeNumber(arguments.substr(at, past - at)); run && --wanted == 0)
                return run;
            // If the last run reached the end, `past` is npos, and this search then gives npos and
            // ends the loop.
            at = arguments.find_first_of(parts, past);
        }
        return {};
    }
    Value field(std::size_t wanted) const {
        // Fields are counted by commas and can be any text, unlike the numbers above.
        const std::vector<std::string> fields = split(arguments, ',');
        return wanted <= fields.size() ? Value(fields[wanted - 1]) : Value();
    }
};

// The text ends with the first "]" after the "[".
std::optional<Link> linkAt(std::string_view text, std::size_t open) {
    const auto isLetter = [](char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); };
    std::size_t colon = open + 1;
    while (colon < text.size() && isLetter(text[colon])) ++colon;
    // A link needs at least one letter and then a colon at once. Colour markup such as "[g获得]"
    // therefore stays ordinary text.
    if (colon == open + 1 || !text.substr(colon).starts_with(':')) return {};
    const std::size_t close = text.size() - 1, idEnd = text.find_first_of(",]", colon);
    // An empty id, as in "[item:,5]", makes it no link.
    if (idEnd == colon + 1) return {};
    const auto between = [text](std::size_t a, std::size_t b) {
        return a < b ? text.substr(a + 1, b - a - 1) : std::string_view();
    };
    // For "[item:205,3,77]" the colon is at 5, idEnd at 9 and close at 14. That gives the id
    // "205", the arguments "3,77" and the end 15. Without arguments idEnd equals close, and
    // `between` returns an empty view.
    return Link{between(open, colon), between(colon, idEnd), between(idEnd, close), close + 1};
}

using Carried = std::array<Value, 3>;
// The name of the picture is the kind and the id together: "[image:12]" gives "image12".
Carried picture(const Link& link) { return {format("%s%s", link.kind, link.id), "chat"}; }
Carried numbers(const Link& link) { return {link.id, link.number(1), link.number(2)}; }
Carried fields(const Link& link) { return {link.id, link.field(1), wholeNumber(link.field(2).text())}; }

// Pairs the kind written in a link with its opcode and with the function that picks the step's
// three values.
struct LinkKind {
    std::string_view name;
    Chat::Opcode opcode;
    Carried (*carried)(const Link&);
};
constexpr LinkKind linkKinds[] = {
    {"emoticons", Picture, picture},
    {"image", Picture, picture},
    {"item", ItemLink, numbers},
    {"scene", MapLink, numbers},
    {"npc", NpcLink, numbers},
    {"monster", MonsterLink, numbers},
    {"activity", ActivityLink, numbers},
    {"position", PositionLink, numbers},
    {"team", JoinTeam,
     [](const Link& link) {
         // The first value is the words to show, so the id moves to the second.
         return Carried{"“加入”", link.id, link.number(1)};
     }},
    {"teleport", TeleportLink, numbers},
    {"market", MarketLink, [](const Link& link) { return Carried{link.id}; }},
    {"hongbao", RedEnvelope,
     [](const Link& link) {
         return Carried{link.id, "", link.number(2)};
     }},
    {"sound", Voice, numbers},
    {"player", PlayerName, fields},
    {"clr", ColouredText,
     [](const Link& link) {
         return Carried{link.id, link.field(1)};
     }},
    {"plr", ColouredName, fields},
    {"link", ScreenLink, fields},
};

void sendLink(const Dispatcher& send, int channel, const Link& link) {
    const auto* kind = std::ranges::find(linkKinds, link.kind, &LinkKind::name);
    // The caller still moves past a link of an unknown kind, so it disappears from the line.
    if (kind == std::end(linkKinds)) return;
    const auto [first, second, third] = kind->carried(link);
    send({kind->opcode, channel, first, second, third});
}

// Only the pointer is kept, so `source` must outlive the dispatcher. The callers pass literals.
Dispatcher asEventsFrom(const char* source) {
    return [source](const Step& step) {
        // Otherwise the event would keep old values where this step has none.
        gdvorlen::clear_sub_all("event", "lua_change");
        g_dispatcherEvent("lua_change", source, "", {step[0], step[1], step[2], step[3], step[4]});
    };
}

// Holds the name by reference, so it is only for use during the call that builds it.
struct Speaker {
    std::int64_t pid;
    const std::string& name;
    int gmTitle, vipLevel, card;
};

// The steps go out in the order in which the parts stand in the line: card, title, name, VIP mark.
// A WithLogo line has only the logo and the name.
void sendSpeaker(const Dispatcher& send, int channel, const Speaker& who) {
    if (channel == WithLogo) {
        send({Picture, channel, "logo", "chat"});
        return send({LogoName, channel, who.name, who.pid});
    }
    const auto word = [](const Value& part) { return getLayoutString("chat", "gmtitle" + part.text()); };
    if (who.card > 0) send({PrivilegeCard, channel, format("card%d", who.card), "common"});
    if (who.gmTitle != 0) send({GmTitle, channel, word("Head") + word(who.gmTitle) + word("Tail")});
    send({PlayerName, channel, who.name, "y", who.pid});
    if (who.vipLevel > 0) send({VipMark, channel, format("vip%d", who.vipLevel), "common"});
}

// Tells whether a step can add text to a notice. Steps with these opcodes are left out of notices.
bool hasWords(const Step& step) {
    constexpr int silent[] = {Picture, JoinTeam, TeleportLink, MarketLink, RedEnvelope, Voice};
    return !std::ranges::count(silent, step[0].num());
}

std::string segment(std::string_view letter, const std::string& text) {
    return format("{%s%s}", letter, text);
}

std::string convert(std::string_view text, std::string_view letter, std::string (*piece)(const Step&)) {
    std::string notice;
    gdChatBuilderHelper::sendChatText(
        [&](const Step& step) {
            if (hasWords(step)) notice += piece(step);
        },
        0, text);
    // If no piece brought a segment of its own, the whole notice becomes one: "你好" with the letter
    // "r" gives "{r你好}". Otherwise it stays as it is, since wrapping it would nest segments.
    return notice.find('{') == npos ? segment(letter, notice) : notice;
}

// The first argument of a link is used as its colour, whatever kind of link it is.
bool hasColour(const Step& step) { return step[3] && step[3] != 0; }

std::string inColour(const Step& step, std::string_view otherwise) {
    if (hasColour(step)) return segment(step[3].text(), textOf(step));
    // A text that already has segments is passed on unchanged, so that they are not nested.
    return step[2].text().find('{') == npos ? segment(otherwise, textOf(step)) : textOf(step);
}

std::string topPiece(const Step& step) {
    // The values after the id are coordinates here, so they must not reach inColour, which would
    // take the first as a colour.
    return step[0] == PositionLink ? segment("b", textOf(step)) : inColour(step, "i");
}

std::string lowerPiece(const Step& step) {
    constexpr const char* slots[] = {"武器", "头盔", "衣服", "项链", "手镯",
                                     "手镯", "戒指", "戒指", "腰带", "鞋子"};
    const std::int64_t id = step[2].num();
    // The colour comes from the item's quality, and the link's first argument is ignored.
    if (step[0] == ItemLink) return segment(itemColour(gdItems[id], "k"), textOf(step));
    if (step[0] == PositionLink) return topPiece(step);
    // Negative ids from -1 to -10 stand for the slots: "[clr:-3,r]" takes slots[2] and gives
    // "{r衣服}".
    if (step[0] == ColouredText && hasColour(step) && id < 0 && id >= -std::ssize(slots))
        return segment(step[3].text(), slots[-id - 1]); // a worn piece of equipment, by its position
    return inColour(step, "k");
}

} // namespace

std::string Chat::textOf(const Step& step) {
    const int id = static_cast<int>(step[2].num());
    switch (step[0].num()) {
    case ItemLink:
        return g_get_item_name(id);
    case MapLink:
        return cb_get_scene_name(id);
    case NpcLink:
        return cb_get_npc_name(id);
    case MonsterLink:
        return g_get_monster_name(id);
    case ActivityLink:
        return get_activity_name(id);
    case PositionLink:
        // The two numbers after the id are the coordinates.
        return format("%s(%d,%d)", gdMaps[id]["name"], step[3], step[4]);
    default:
        return hasWords(step) ? step[2].text() : "";
    }
}

void gdChatBuilderHelper::start(const Dispatcher& dispatcher) { dispatcher({Begin}); }

void gdChatBuilderHelper::stop(const Dispatcher& dispatcher, int chatType, const Value& pid) {
    dispatcher({End, chatType, "", pid});
}

void gdChatBuilderHelper::sendLabel(const Dispatcher& dispatcher, int chatType, std::string_view text) {
    // Neighbouring links have no text between them, and this avoids an empty step there.
    if (text.empty()) return;
    // " 我在" is in the text with which a player shares their position.
    const bool plain = text.find('{') == npos || text.find(" 我在") != npos;
    dispatcher({plain ? PlainLabel : RichLabel, chatType, text});
}

void gdChatBuilderHelper::sendChatText(const Dispatcher& dispatcher, int chatType,
                                       std::string_view chatText) {
    // `done` is where the unsent text begins. `close` is kept between rounds and searched again
    // only once it lies before the "[", so the text is not rescanned for every bracket.
    std::size_t done = 0, close = chatText.find(']');
    for (std::size_t open = chatText.find('['); open != npos;
         open = chatText.find('[', std::max(done, open + 1))) {
        if (close < open) close = chatText.find(']', open);
        // No later "[" can be closed either, so the rest goes out as a label.
        if (close == npos) break;
        const std::optional<Link> link = linkAt(chatText.substr(0, close + 1), open);
        // `done` stays put, so the bracket goes out with the next label. In "[g[item:5]" the first
        // "[" is no link, and "[g" is sent before the item.
        if (!link) continue;
        // The text in front of a red envelope is dropped, because `done` moves past it without a
        // label.
        if (link->kind != "hongbao") sendLabel(dispatcher, chatType, chatText.substr(done, open - done));
        sendLink(dispatcher, chatType, *link);
        done = link->end;
    }
    sendLabel(dispatcher, chatType, chatText.substr(done));
}

void cb_build_chat_msg(int chatType, int gmtitle, std::int64_t pid, const std::string& playerName, int,
                       int vipLevel, const std::string& chatText, int, int priType,
                       const Dispatcher& dispatcher) {
    using namespace gdChatBuilderHelper;
    const Dispatcher send = dispatcher ? dispatcher : asEventsFrom("cb_build_chat_msg");
    const bool oneToOne = chatType == Private || chatType == WithLogo;
    start(send);
    send({ChannelTag, chatType, format("chatCurChannel%d", chatType)});
    // Together with the label after the name, this gives "您对", name, "说" for a sent line, and
    // name, "对您说" for a received one.
    if (oneToOne && pid < 0) sendLabel(send, chatType, "您对");
    if (chatType != System && !playerName.empty())
        sendSpeaker(send, chatType, {pid, playerName, gmtitle, vipLevel, priType});
    if (oneToOne) sendLabel(send, chatType, pid < 0 ? "说" : "对您说");
    // The space parts the text from the name. It also lets a text that begins with "我在" match the
    // " 我在" that sendLabel looks for.
    sendChatText(send, chatType, " " + chatText);
    stop(send, chatType);
}

void cb_build_mini_chat_msg(int chatType, std::int64_t pid, const std::string& playerName, int gender,
                            int vipLevel, const std::string& chatText, int job, int priType) {
    // The title is passed as 0, so a mini line never has a GM title.
    cb_build_chat_msg(chatType, 0, pid, playerName, gender, vipLevel, chatText, job, priType,
                      asEventsFrom("cb_build_mini_chat_msg"));
}

int cb_test_chat_send_item(std::string_view chatText) {
    bool lacks = false;
    gdChatBuilderHelper::sendChatText(
        [&lacks](const Step& step) {
            if (step[0] != ItemLink) return;
            // The link's second number identifies the held item, and its id must be that item's
            // SID. For "[item:205,3,77]", getItemSID(77) has to return 205. One link that fails is
            // enough.
            const std::int64_t held = Items::getItemSID(step[4].num());
            if (held <= 0 || held != step[2].num()) lacks = true;
        },
        0, chatText);
    return lacks;
}

std::string cb_convert_top_note_msg(std::string_view text) { return convert(text, "i", topPiece); }
std::string cb_convert_lower_top_note_msg(std::string_view text) { return convert(text, "k", lowerPiece); }
// Both centre versions use textOf directly, so a link's own colour is ignored.
std::string cb_convert_center_note_msg_red(std::string_view text) { return convert(text, "r", textOf); }
std::string cb_convert_center_note_msg_green(std::string_view text) { return convert(text, "g", textOf); }
