/*
 * Works out one level from the five elements, colours the labels of the tiers that are open at
 * that level, and lists the bonuses above zero. Rows without a bonus are hidden, later rows move
 * up, and the board shrinks to fit.
 */
#include "logic/role/five_power.h"
#include "logic/runtime/screen.h"
#include "logic/text/count_text.h"

#include <array>

namespace {

constexpr Colour reached{1, 215, 50};
constexpr float lineHeight = 30;

// Indexed by tier number, so it needs at least fivePowerTiers entries.
constexpr std::array tiers{"Label_mu", "Label_shui", "Label_huo", "Label_tu", "Label_jin", "Label_all"};
// The order must follow the label numbers: the first function fills "Label_1" and "percentage1".
constexpr std::array bonuses{CalculationFivePowerAdd, CalculationMdmgAdd, CalculationDodgeAdd,
                             CalculationHitAdd,       CalculationCdmgAdd, CalculationRcdmgAdd,
                             CalculationExpAdd};

// The bonuses that the five elements give together. A touch closes the screen.
class CharacterFivePanel final : public Screen {
public:
    explicit CharacterFivePanel(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside();
        closeOnTap(layout());
        const int level = CalculationFivePowerLevel();
        for (int tier = 0; tier < fivePowerTiers; ++tier)
            if (isFivePowerOpen(tier, level))
                find<Label>(tiers[static_cast<std::size_t>(tier)]).setColour(reached);
        listBonuses(level);
    }

private:
    void listBonuses(int level) {
        // y is the height of the next visible row, and spare adds up the height of the hidden
        // ones.
        float y = find<Label>("Label_1").position().y, spare = 0;
        for (std::size_t i = 0; i < bonuses.size(); ++i) {
            const std::string number = std::to_string(i + 1);
            auto& caption = find<Label>("Label_" + number);
            auto& value = find<Label>("percentage" + number);
            const std::int64_t sum = bonuses[i](level);
            caption.setVisible(sum > 0);
            value.setVisible(sum > 0);
            if (sum <= 0) {
                spare += lineHeight;
                continue;
            }
            caption.setY(y);
            value.setText(hundredthsText(sum));
            // The value starts where its caption ends.
            value.setPosition({caption.position().x + caption.size().w, y});
            y -= lineHeight;
        }
        // With two hidden rows, spare is 60: the board loses 60 in height and moves up 30, and the
        // layout moves down 60. These changes are relative, so a second call would add to them.
        auto& board = find<Widget>("Image_board");
        board.setSize({board.size().w, board.size().h - spare});
        board.setY(board.position().y + spare / 2);
        layout().setY(layout().position().y - spare);
    }
};

const ScreenOf<CharacterFivePanel> registered{"CharacterFivePanel"};

} // namespace
