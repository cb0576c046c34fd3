#pragma once

#include "engine/widget.h"
#include "logic/role/attribute_lines.h"

// Shared by the pages on which the player's and the companion's wings advance: the current level beside the
// next one, and a progress bar. Their layouts include "WingAdvance".
class WingAdvance {
public:
    enum Side { Current = 1, Next };

    // `burst` is an additional effect that plays when the wings reach a new stage.
    WingAdvance(Widget& layout, const std::string& ground, int burst = 0);
    WingAdvance(const WingAdvance&) = delete;

    void showLines(Side side, const std::vector<AttributeLine>& lines);
    void showName(Side side, const std::string& picture);
    void showWings(Side side, std::int64_t stage); // does nothing if the stage is the same
    void showTop(const std::string& picture);      // shown instead of the next wings at the last stage
    void showBar(std::int64_t collected, std::int64_t needed);

private:
    Node& wingHolder(Side side) const;
    void place(Side side, std::int64_t stage);

    Widget& layout;
    const int burst;
    std::map<Side, std::int64_t> stages; // the stages shown now
    int arriving = 0;                    // shows the new wings after the burst
};
