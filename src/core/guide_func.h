#pragma once

// What the guide, the opening story and the assistant ask of the core.

#include "engine/node.h"

#include <optional>

// These return the key of a function in gdFunctionList, or "" for none.
namespace gdGame {
std::string getOpenFunctionName(int level); // the function that opens at this level
std::string getOpenFunctionNameReborn(int rebirth, int level);
// The function whose guide starts after this quest.
std::string getGuideFunctionName(std::int64_t quest, int level);
std::string getNewFunctionNoticeNameByQuest(std::int64_t quest); // the function to announce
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
int checkIsExistRecycleEquip();                // 1 when the bag holds equipment that can be recycled
void setDrawNotificationNodeFirst(bool first); // draws the core's notices below the screens
} // namespace CommonFunc

namespace Items {
void useItemBySID(std::int64_t item); // uses one from the bag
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
void ripple(Node& node, const Ripple& shape, int amplitude); // distorts the node and its children
} // namespace Director
