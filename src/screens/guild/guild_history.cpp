// The guild's history: its events and its members' contributions.
#include "core/tables.h"
#include "logic/events/activity_records.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/guild_posts.h"
#include "logic/items/quality.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "screens/parts/news.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace GuildData;

// Shows the guild's history as two lists, one of events and one of contributions, with one of them
// active at a time. Choosing a list sends a request for its kind; a successful answer that may
// belong to that request refills the list. The stored rows are split at spaces into entries,
// sorted with the newest first, and turned into coloured text by the function that belongs to the
// chosen kind. The pointer to that kind links the request, the check of the answer and the
// filling.
struct Entry {
    Text type;
    std::vector<Text> fields;
    Number time;

    // Fields are counted from 1, so the number must not be 0. A field beyond the end reads as
    // empty, which lets callers look at short rows without checking their length.
    Text field(std::size_t number) const { return number <= fields.size() ? fields[number - 1] : ""; }
    Number number(std::size_t of) const { return Value(field(of)).num(); }
    // A player's name comes last. It may contain spaces, or only digits.
    Text nameAfter(std::size_t numbers) const {
        // Joins again what the split at spaces took apart. For the fields 0, Li and Wei, the name
        // after one number is "Li Wei".
        Text name = field(numbers + 1);
        for (std::size_t next = numbers + 2; next <= fields.size(); ++next) name += " " + field(next);
        return name;
    }
};

// The text after the time: nullopt for a row of unknown type, empty for an appointment that can't be
// described.
using Words = std::optional<TextRuns>;

// An empty text isn't whole, nor is one with a sign or a point: "50" passes, "-5" doesn't.
bool isWhole(const Text& text) { return !text.empty() && text.find_first_not_of("0123456789") == text.npos; }

TextRun inColour(const char* colour, const Text& text) { return {text, g_get_color(colour)}; }

TextRun itemName(Number item) { return {gdItems[item]["name"].text(), qualityColour(item)}; }

// The fields are the old post, the new post, the member concerned and the one who made the
// appointment. Both names are single fields here, so nameAfter isn't used.
TextRuns appointment(const Entry& entry) {
    const GuildPost before = guildPost(entry.number(1)), now = guildPost(entry.number(2));
    // Too few fields, or a post whose history name is empty, give empty runs instead of nullopt.
    // fill then writes a waiting text in place of the row.
    if (entry.fields.size() < 4 || !*now.inHistory) return {};
    // Becoming master has its own verb, whatever the ranks. Otherwise the ranks decide: from 3 to
    // 2 is a demotion, from 2 to 3 a promotion, and equal ranks also read as a promotion.
    const char* verb = entry.number(2) == GuildProp::post_master ? "任命为"
                       : before.rank > now.rank                  ? "降职为"
                                                                 : "升职为";
    return {inColour("a", entry.field(3)), inColour("l", "被"), inColour("a", entry.field(4)),
            inColour("l", verb), inColour("l", now.inHistory)};
}

// Apart from the two named types, the first field alone decides: 0 for joining, 1 for leaving, 2
// for being removed. The fields 0, Li and Wei tell that Li Wei joined. Another first field gives
// nullopt.
Words eventWords(const Entry& entry) {
    if (entry.type == "appoint") return appointment(entry);
    if (entry.type == "upgrade")
        return TextRuns{inColour("l", "恭喜您行会升级了！当前行会等级为" + entry.field(2) + "级")};
    static const std::map<Text, Text> moves = {
        {"0", " 加入了行会"}, {"1", " 离开了行会"}, {"2", " 被踢出了行会"}};
    const auto move = moves.find(entry.field(1));
    if (move == moves.end()) return {};
    return TextRuns{inColour("a", entry.nameAfter(1)), inColour("l", move->second)};
}

Words contributionWords(const Entry& entry) {
    // The count of numbers tells where the name begins, so it must match the layout of the row's
    // type.
    const auto told = [&](std::size_t numbers, const char* verb, const TextRun& what) {
        return TextRuns{inColour("a", entry.nameAfter(numbers)), inColour("l", verb), what};
    };
    // Tells a gift of ingots from a gift of an item. "7 50 Li" is 50 ingots from Li, while "7 Li
    // Wei" is item 7 from Li Wei. "7 50" is item 7 from a player called 50, which is why three
    // fields are required.
    if (entry.type == "donate_item" && entry.fields.size() >= 3 && isWhole(entry.field(2)))
        return told(2, " 捐献了", inColour("o", entry.field(2) + "元宝"));
    if (entry.type == "donate_item") return told(1, " 捐献了", itemName(entry.number(1)));
    if (entry.type == "donate_money") return told(1, " 捐献了", inColour("o", entry.field(1) + "万金币"));
    if (entry.type == "exchange_item") return told(1, " 在行会仓库中兑换了", itemName(entry.number(1)));
    return {};
}

// Stored rows count from 1, and rows with empty data are left out. The stable sort keeps entries
// of the same time in their stored order.
std::vector<Entry> newestFirst() {
    std::vector<Entry> entries;
    for (int row = 1; row <= getMyGuildHistorySize(); ++row)
        if (const Text data = getMyGuildHistoryData(row); !data.empty())
            entries.push_back({getMyGuildHistoryType(row), split(data, ' '), getMyGuildHistoryMerTime(row)});
    std::ranges::stable_sort(entries, std::greater{}, &Entry::time);
    return entries;
}

// The number goes into the request and is compared with it when an answer comes. The screen keeps
// pointers to these elements and its buttons refer to them, so the array has to outlive it.
const struct Kind {
    int number;
    const char *button, *list;
    Words (*words)(const Entry&);
} kinds[] = {{0, "Button_SJ", "ListView_SJ", eventWords}, {1, "Button_GX", "ListView_GX", contributionWords}};

class GuildEventInfo final : public Screen {
public:
    explicit GuildEventInfo(const OpenArgs& open) : Screen(open) {
        for (const Kind& each : kinds) find<Button>(each.button).onTap([this, &each] { choose(each); });
        choose(kinds[0]);
    }

    // The player may have switched lists while a request was under way, so the answer is matched
    // against the kind shown now. The guild's id may be anything.
    void onEvent(const Event& event) override {
        const bool isAnswer = event.is("msg_finish", "HandleMessageMsgGuildLoadHistoryResponse");
        const RequestKind shown(Network::MsgGuildLoadHistoryRequest, {anyValue, kind->number});
        if (isAnswer && hasSucceeded(event) && mayAnswer(shown)) fill();
    }

private:
    void choose(const Kind& chosen) {
        kind = &chosen;
        for (const Kind& each : kinds) {
            find<Button>(each.button).setFocused(&each == kind);
            find<ListView>(each.list).setEnabled(&each == kind);
        }
        // The old rows stay in the lists until an answer arrives, because clearing is left to
        // fill.
        sendRequest(Message(Network::MsgGuildLoadHistoryRequest).int32(getMyGuildID()).int32(kind->number));
    }

    void fill() {
        for (const Kind& each : kinds) find<ListView>(each.list).clear();
        auto& list = find<ListView>(kind->list);
        for (const Entry& entry : newestFirst()) {
            const Words words = kind->words(entry);
            // Rows of unknown type are passed over as long as the list is empty, so it can't begin
            // with one. After the first line, such a row gets the waiting text instead.
            if (!words && list.items().empty()) continue;
            TextRuns line = words.value_or(TextRuns{});
            // The time is put in front just when there are words to follow it; the waiting text
            // stands alone.
            line.insert(line.begin(), line.empty() ? inColour("r", "等待服务器信息")
                                                   : inColour("l", *g_is_formattime(entry.time) + "  "));
            Widget& row = list.addItem();
            find<RichText>("Text_Line", &row).setRuns(std::move(line));
            // The new row is already counted, so the second, fourth and sixth rows get the other
            // board.
            if (list.items().size() % 2 == 0)
                find<Image>("Image_Board", &row).setPicture("weileftboard_guild.png");
        }
    }

    // Points into kinds from the start and is never null, so onEvent and fill can use it
    // unchecked.
    const Kind* kind = kinds;
};

const ScreenOf<GuildEventInfo> registered{"GuildEventInfo"};

} // namespace
