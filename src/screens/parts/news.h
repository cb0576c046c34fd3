/*
 * Names the sources of change events and tests events against them, so that screens don't spell
 * out the strings or the positions of the values. The tests look at an event's name and source
 * first and read its values only when those match, because a value's meaning depends on the
 * source. hasSucceeded() is the exception and leaves that check to its caller.
 */
#pragma once

// Helpers for the events that report changes on the server.

#include "core/enums.h"
#include "logic/runtime/event.h"

#include <algorithm>

// Sources of "msg_change".
inline constexpr const char* functionAnswered = "HandleMessageFuncDataOperatorResponse";
inline constexpr const char* worldChanged = "HandleMessageSyncWorldDataExNotify";
inline constexpr const char* playerChanged = "HandleMessageUpdPlayerPropsDataNotify";
inline constexpr const char* levelChanged = "HandleMessageUpdPlayerLvlChangeNotify";
inline constexpr const char* companionLevelChanged = "HandleMessageUpdHeroLvlChangeNotify";
inline constexpr const char* goldChanged = "HandleMessageUpdPlayerGoldNotify";
inline constexpr const char* counterChanged = "HandleMessageSyncPlayerEventDataNotify";
inline constexpr const char* itemAdded = "HandleMessageItemAddNotifyEx";
inline constexpr const char* itemCounted = "HandleMessageItemUpdCountNotify";
inline constexpr const char* itemRemoved = "HandleMessageItemRmvNotify";
inline constexpr const char* itemKindChanged = "HandleMessageItemUpdSidNotify"; // into another kind

// True when the name matches and the source is one of those listed; an empty list matches nothing.
inline bool isFrom(const Event& event, std::string_view name,
                   std::initializer_list<std::string_view> sources) {
    return event.name == name && std::ranges::find(sources, event.source) != sources.end();
}

// Reads value 1 as a result code, so call it only for an event that carries one there, such as the
// "msg_finish" that isRefusal() tests.
inline bool hasSucceeded(const Event& event) { return event.value(1).num() == Error::Success; }

inline bool isRefusal(const Event& event, std::string_view source) {
    return event.is("msg_finish", source) && !hasSucceeded(event);
}

// Value 2 is the id of the counter, not its new count.
inline bool isSyncOf(const Event& event, std::int64_t counter) {
    return event.is("msg_change", counterChanged) && event.value(2).num() == counter;
}

inline bool changesProperty(const Event& event, std::int64_t property) {
    return event.is("msg_change", playerChanged) && event.value(2).num() == property;
}

// True when an item was added or removed, or a stack's count has changed. Value 2 is the item.
inline bool changesItemCount(const Event& event) {
    // itemKindChanged isn't among these, so a screen that counts items of one kind has to test for
    // it separately.
    return isFrom(event, "msg_change", {itemAdded, itemCounted, itemRemoved});
}
