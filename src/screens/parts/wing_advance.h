#pragma once

#include "engine/widget.h"
#include "logic/role/attribute_lines.h"

// What the pages share on which wings advance, the player's and the companion's: the present level beside the
// next one, and a bar. Their layouts include "WingAdvance".
class WingAdvance {
public:
    enum Side { Current = 1, Next };

    // `burst`: a further effect that plays when the wings have reached a new stage.
    WingAdvance(Widget& layout, const std::string& ground, int burst = 0);
    WingAdvance(const WingAdvance&) = delete;

    void showLines(Side side, const std::vector<AttributeLine>& lines);
    void showName(Side side, const std::string& picture);
    void showWings(Side side, std::int64_t stage); // nothing changes while the stage stays
    void showTop(const std::string& picture);      // in place of the next wings
    void showBar(std::int64_t collected, std::int64_t needed);

private:
    Node& stand(Side side) const;
    void place(Side side, std::int64_t stage);

    Widget& layout;
    const int burst;
    std::map<Side, std::int64_t> stages; // that are shown
    int arriving = 0;                    // the timer of new wings that wait for the burst
};
