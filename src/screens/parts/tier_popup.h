#pragma once

#include "logic/role/attribute_lines.h"
#include "screens/parts/tip.h"

// Pop-ups that show the tier of a set bonus that is reached above the next one.
namespace TierColour {
inline constexpr Colour heading{21, 250, 0}, reached{255, 242, 224}, unreached{128, 128, 128};
}

void growBoard(Node& board, float by); // to both sides; what is in it keeps to its top

// On the layout "GemStoneSuitAttribute": lines of text on a board that grows with them, below the title
// "Label_dec1" and the line of "Label_dec" and "Label_dec_1".
class TierPopup : public Tip {
protected:
    using Tip::Tip;

    void addHeading(const std::string& text);
    void addAttributes(const std::vector<AttributeLine>& lines, bool reached);
    void addLine(TextRuns text, Colour plain, int fontSize = 16);
};

// With the captions of the ten slots, which tell where a tier is still missed.
struct SlotTier {
    std::string name;
    std::array<bool, 10> isMet{};
    std::vector<AttributeLine> lines{};
};

struct SlotTierLook {
    const char* list = "ListView";
    const char* colon = ": ";
    std::optional<Colour> met = {}, reached = {}; // of a caption, and of the lines; none: as laid out
};

class SlotTierPopup : public Tip {
public:
    float getContentSizeHeight() const; // of its list

protected:
    explicit SlotTierPopup(const OpenArgs& open, const SlotTierLook& own = {}) : Tip(open), look(own) {}

    // A row of that layout in the frame's list. Without a title the rest moves up.
    void addTier(const std::string& rowLayout, const std::string& title, const SlotTier& tier);
    void setListHeight(float height); // the frame follows

private:
    const SlotTierLook look;
};

// For a button: such a pop-up, whose list ends at the same height whether it holds one tier or two.
Callback hangBonusOver(Node& page, std::string file, std::vector<Value> values, float x = 0);
