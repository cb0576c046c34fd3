// Donations to the guild's funds, and the next guild level that the funds pay for.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/guild_posts.h"
#include "logic/runtime/network.h"
#include "screens/guild/guild_rows.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/tip.h"
#include "value/real_number.h"
#include "value/text.h"

#include <algorithm>
#include <cmath>

namespace {

using GuildData::getGuildProp;
using GuildData::Number;

// Coins are entered and sent in units of ten thousand, so 3 in the field means 30,000 coins.
constexpr Number coinUnit = 10'000, mostCoinSteps = 500, mostIngots = 999'999;
constexpr int boardTag = 6300, notANumber = 144;

// Infinity and NaN count as no number, so callers can clamp the result and convert it to an
// integer.
std::optional<double> numberIn(const TextField& field) {
    const std::optional<double> number = realIn(field.text());
    return number && std::isfinite(*number) ? number : std::nullopt;
}

void write(TextField& field, const Value& number) { field.setText(number.text()); }

// Rounds down to whole units: 25,000 coins still allowed make 2. A negative rest counts as 0.
Number coinUnitsAllowed() { return std::max<Number>(eventCounter(EID::donatemoney).x / coinUnit, 0); }

// One kind of donation and its widgets. The three limits differ: the plus button stops at
// mostStepped, typing is cut to mostTyped, and the number board offers no more than mostOnBoard,
// which also looks at what the player owns.
struct DonationRow {
    int kind;
    const char *field, *board, *plus, *minus;
    Number mostStepped;
    Number (*mostTyped)();
    Number (*mostOnBoard)();
};

const DonationRow donationRows[] = {
    {.kind = 2,
     .field = "Label_jinbi",
     .board = "Button_jinbi",
     .plus = "Button_plus1",
     .minus = "Button_minus1",
     .mostStepped = mostCoinSteps,
     .mostTyped = coinUnitsAllowed,
     .mostOnBoard = [] { return std::min(ownCoins() / coinUnit, coinUnitsAllowed()); }},
    {.kind = 3,
     .field = "Label_yuanbao",
     .board = "Button_yuanbao",
     .plus = "Button_plus2",
     .minus = "Button_minus2",
     .mostStepped = mostIngots,
     .mostTyped = [] { return mostIngots; },
     .mostOnBoard = ownIngots},
};

// Lets the player set two amounts by typing, by stepping or on the number board, and sends them
// with one tap. The text fields themselves hold the amounts; nothing else stores them.
class GuildDonatePanel final : public Screen {
public:
    explicit GuildDonatePanel(const OpenArgs& open) : Screen(open) {
        closeOnTap(layout());
        closeOnTap("Button_Close");
        find<Button>("Button_see").onTap([this] { addPopup(*this, "GuildUpLevelPanel"); });
        find<Button>("Button_donateover").onTap([this] { donate(); });
        for (const DonationRow& row : donationRows) offer(row);
        followNumber(find<Label>("curcontribution"), ownContribution);
        followNumber(find<Label>("curmoney"), [] { return getGuildProp(GuildProp::guild_money); });
        followNumber(find<Label>("donated"), [] { return eventCounter(EID::donatemoney).y; });
        followNumber(find<Label>("todonate"), [] { return eventCounter(EID::donatemoney).x; });
        every(2, [this] { trimZeros(); });
    }

    void onEvent(const Event& event) override {
        // Both rows open the board with the same tag, so onBoard, set at the tap, is what tells
        // whose answer this is.
        if (event.is("ui_msg", "NumberBoard") && onBoard) write(*onBoard, event.value(1).num());
    }

private:
    TextField& fieldOf(const DonationRow& row) { return find<TextField>(row.field); }

    // The handlers outlive this call but capture by reference. That holds because the rows are
    // static and the fields belong to the panel's layout.
    void offer(const DonationRow& row) {
        TextField& field = fieldOf(row);
        field.onChange([&] {
            // Text that isn't a number counts as 0, which is within the limits, so it stays in the
            // field until donate complains about it. An ingot amount of 1,500,000 is replaced by
            // 999,999, and -5 by 0.
            const double typed = numberIn(field).value_or(0);
            const double allowed = std::clamp<double>(typed, 0, row.mostTyped());
            if (allowed != typed) write(field, allowed);
        });
        // Limiting before adding keeps the result in range: at 500 coin units, min(500, 499) + 1
        // is 500 again. An empty field becomes 1.
        find<Button>(row.plus).onTap(
            [&] { write(field, std::min<double>(numberIn(field).value_or(0), row.mostStepped - 1) + 1); });
        // The same the other way round: 0 becomes max(0, 1) - 1 = 0, so the amount doesn't go
        // negative.
        find<Button>(row.minus).onTap(
            [&] { write(field, std::max<double>(numberIn(field).value_or(0), 1) - 1); });
        find<Button>(row.board).onTap([&, this] {
            onBoard = &field;
            CommonFunc::showNumberBoard(row.mostOnBoard(), boardTag, 1, guildText("guildDonateStr"));
        });
    }

    void emptyFields() {
        for (const DonationRow& row : donationRows) fieldOf(row).setText("");
    }

    void trimZeros() {
        for (const DonationRow& row : donationRows) {
            std::string text = fieldOf(row).text();
            // "007" becomes "7". For "000" nothing is found, and erasing up to npos leaves the
            // field empty.
            fieldOf(row).setText(text.erase(0, text.find_first_not_of('0')));
        }
    }

    void donate() {
        bool sent = false;
        for (const DonationRow& row : donationRows) {
            // An empty field is simply skipped, while text that isn't a number opens a message,
            // though not a second one while the first is still there.
            const std::optional<double> amount = numberIn(fieldOf(row));
            if (!amount && !fieldOf(row).text().empty() && !complaint)
                complaint = openFloatPanel(*this, notANumber);
            // Fractions are cut off: 2.7 donates 2, and 0.5 becomes 0 and sends nothing.
            const auto whole = static_cast<Number>(amount.value_or(0));
            if (whole == 0) continue;
            sendRequest(Message(Network::MsgGuildDonateRequest).int32(row.kind).int32(whole));
            sent = true;
        }
        // If nothing was sent, the text stays for the player to correct.
        if (sent) emptyFields();
    }

    TextField* onBoard = nullptr;
    NodeRef<FloatPanel> complaint;
};

// Compares the guild's current level with the next and shows whether the funds cover the cost. The
// figures follow the guild's data, while the response to a level-up only sets off the effect and
// the sound.
class GuildUpLevelPanel final : public Tip {
public:
    explicit GuildUpLevelPanel(const OpenArgs& open) : Tip(open) {
        setPosition(windowPlace);
        redraw();
        follow(*this, levelAndFunds, [this] { redraw(); });
    }

    void onEvent(const Event& event) override {
        if (!event.is("msg_finish", "HandleMessageGuildLevelUpResponse") || !hasSucceeded(event)) return;
        addEffect(layout(), Effect::levelBurst, true);
        AudioFunc::playSound(SoundEffect::shengjie);
    }

private:
    // Used both for following and for drawing, so a change in either value shown leads to a
    // redraw.
    static std::pair<Number, Number> levelAndFunds() {
        return {getGuildProp(GuildProp::guild_level), getGuildProp(GuildProp::guild_money)};
    }

    void redraw() {
        const auto [level, funds] = levelAndFunds();
        const Number cost = gdGuilddata[level + 1]["upgrade"].num();
        // The table has one entry for each level, so its length is the highest level. There, level
        // + 1 lies beyond the table, and what was written for the next level and its cost is
        // replaced at the end.
        const bool isAtTop = level >= Number(gdGuilddata.value().length());
        describe("Label_cur", level);
        describe("Label_next", level + 1);
        find<Label>("Label_cur4").setNumber(cost);
        auto& held = find<Label>("Label_cur5");
        held.setNumber(funds);
        held.setColour(isAtTop || funds >= cost ? Colour{0, 255, 0} : Colour{198, 5, 8});
        if (!isAtTop) return;
        for (const char* label : {"Label_cur4", "Label_next1", "Label_next2", "Label_next3"})
            find<Label>(label).setText("已满级");
    }

    // The column is the start of the labels' names: "Label_cur" fills Label_cur1 to Label_cur3
    // with the level, the member limit and the attack bonus.
    void describe(const std::string& column, Number level) {
        find<Label>(column + "1").setText(format("%d级", level));
        find<Label>(column + "2").setNumber(GuildData::getGuildMaxmember(level));
        find<Label>(column + "3").setText(format("攻击+%d", gdGuilddata[level]["atk"].num()));
    }
};

const ScreenOf<GuildDonatePanel> donation{"GuildDonatePanel"};
const ScreenOf<GuildUpLevelPanel> levels{"GuildUpLevelPanel"};

} // namespace
