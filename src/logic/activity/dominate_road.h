#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"

// The dominate road has six chapters of ten stages, which are played in order. All numbers start at 1.
inline constexpr int roadChapters = 6, stagesOfChapter = 10;

struct RoadStage {
    int chapter = 1, stage = 1;
    bool operator==(const RoadStage&) const = default;

    // `number` counts the stages of all chapters.
    static constexpr RoadStage ofNumber(std::int64_t number) {
        const int before = static_cast<int>(number) - 1;
        return {before / stagesOfChapter + 1, before % stagesOfChapter + 1};
    }
    static constexpr RoadStage ofEvent(std::int64_t eventOrMap) {
        return ofNumber(eventOrMap - EID::zzzl1 + 1);
    }

    constexpr int number() const { return (chapter - 1) * stagesOfChapter + stage; }
    constexpr int event() const { return EID::zzzl1 + number() - 1; } // also the id of its map
    constexpr bool exists() const { return number() >= 1 && chapter <= roadChapters; }
    Value row() const { return gdZZZLData[chapter][stage]; }
};

inline std::int64_t clearedStages() { return eventCounter(EID::zzzl).x; }
inline std::int64_t bestStars(RoadStage stage) { return eventCounter(stage.event()).y; }

inline std::int64_t starsOfChapter(int chapter) {
    std::int64_t stars = 0;
    for (int stage = 1; stage <= stagesOfChapter; ++stage) stars += bestStars({chapter, stage});
    return stars;
}

// A chapter has three reward boxes of each kind. The request `get_zzzl_gift` sends the kind as its x.
struct RoadBox {
    enum Kind { ForStages = 1, ForStars = 2 };
    enum State { Locked, Claimable, Claimed };

    Kind kind;
    int chapter, box;

    int tier() const { return (chapter - 1) * 3 + box; } // its bit in the flags for claimed boxes, from 1
    State state() const {
        const EventCounter road = eventCounter(EID::zzzl);
        const RoadStage needed{chapter, box < 3 ? 3 * box : stagesOfChapter};
        if (isClaimed(kind == ForStages ? road.y : road.z, tier())) return Claimed;
        const bool reached =
            kind == ForStages ? road.x >= needed.number() : starsOfChapter(chapter) >= 10 * box;
        return reached ? Claimable : Locked;
    }
};
