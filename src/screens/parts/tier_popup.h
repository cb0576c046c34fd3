#pragma once

#include "logic/role/attribute_lines.h"
#include "screens/parts/tip.h"

// Pop-ups for set bonuses, with the tier that the player has reached above the next one.
namespace TierColour {
inline constexpr Colour heading{21, 250, 0}, reached{255, 242, 224}, unreached{128, 128, 128};
}

// Makes a board taller around its anchor. Its children keep their distance from the top edge.
void growBoard(Node& board, float by);

// Uses the layout "GemStoneSuitAttribute": lines of text on a board that grows with them, below the title
// "Label_dec1" and the line with "Label_dec" and "Label_dec_1".
class TierPopup : public Tip {
protected:
    using Tip::Tip;

    void addHeading(const std::string& text);
    void addAttributes(const std::vector<AttributeLine>& lines, bool reached);
    void addLine(TextRuns text, Colour plain, int fontSize = 16);
};

// A tier that ten slots must meet. The captions of the slots show which ones still fall short.
struct SlotTier {
    std::string name;
    std::array<bool, 10> isMet{};
    std::vector<AttributeLine> lines{};
};

struct SlotTierLook {
    const char* list = "ListView";
    const char* colon = ": ";
    // The colours of a met slot's caption and of a reached tier's attributes. Without one, the layout's
    // colour stays.
    std::optional<Colour> met = {}, reached = {};
};

class SlotTierPopup : public Tip {
public:
    float getContentSizeHeight() const; // the height of its list

protected:
    explicit SlotTierPopup(const OpenArgs& open, const SlotTierLook& own = {}) : Tip(open), look(own) {}

    // Adds a row with the layout `rowLayout` to the list. Without a title, the row is shorter.
    void addTier(const std::string& rowLayout, const std::string& title, const SlotTier& tier);
    void setListHeight(float height); // resizes the frame, too

private:
    const SlotTierLook look;
};

// Returns a tap callback that opens such a pop-up. Its upper edge is always at the same height, whether it
// shows one tier or two.
Callback bonusPopupOpener(Node& page, std::string file, std::vector<Value> values, float x = 0);
