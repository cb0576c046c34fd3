#pragma once

// What the guide, the opening story and the assistant ask of the core.

#include "engine/node.h"

#include <optional>

// Functions go by their keys in gdFunctionList; "" is none.
namespace gdGame {
std::string getOpenFunctionName(int level); // that opens at this level
std::string getOpenFunctionNameReborn(int rebirth, int level);
std::string getGuideFunctionName(std::int64_t quest, int level); // whose guide follows this quest
std::string getNewFunctionNoticeNameByQuest(std::int64_t quest); // to announce
std::string getNewFunctionNoticeNameByLvl(int rebirth, int level);

struct FunctionGift {
    int needLevel = 0;
    std::string icon;
    int idx = 1;
    std::string iconname;
};
std::optional<FunctionGift> getNewFunctionNoticeDataByIdx(std::int64_t index);
} // namespace gdGame

namespace CommonFunc {
bool canOpenFunction(std::string_view key);
int checkIsExistRecycleEquip();                // 1 when the bag holds equipment to recycle
void setDrawNotificationNodeFirst(bool first); // the core's notices lie beneath the screens
} // namespace CommonFunc

namespace Items {
void useItemBySID(std::int64_t item); // one from the bag
}

namespace AudioFunc {
void setSilentForStory(bool silent);
}

namespace Director {
enum class Projection { Flat, Perspective };
Projection getProjection();
void setProjection(Projection projection);

struct Ripple {
    Point centre;
    float radius;
    int waves, columns, rows;
    double seconds;
};
void ripple(Node& node, const Ripple& shape, int amplitude); // distorts it, with all in it
} // namespace Director
