#pragma once

#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/runtime/event.h"

#include <optional>

// What the player is told of an event. Without words it is nothing, and nobody minds.
struct Toast {
    int kind = noteType::NORMAL;
    TextRuns text;
};

// Words with coloured segments, "[g获得] %s" or "{g获得} %s". The values fill %s and %d after the colours are
// told apart, so that what a player calls himself is never read as a colour.
Toast fillToast(int kind, std::string_view markup, const std::vector<Value>& values);

template <class... Values> Toast toast(int kind, std::string_view markup, const Values&... values) {
    return fillToast(kind, markup, {Value(values)...});
}

TextRun coloured(std::string_view colourKey, std::string text);

// The colour key of an item's name by its quality, or another one when the item has none.
std::string_view itemColour(const Value& item, std::string_view otherwise);

// By the code in value 1 of the event, and the details in its other values.
Toast resultToast(const Event& event);    // of a request, or of something that a screen refused
Toast operationToast(const Event& event); // of a change to the player; kind 0 when it fits no case
Toast webErrorToast(std::int64_t error);  // of the transfer of a web form

bool isToastedRefusal(const Event& event); // a result other than success that the player is told of

std::optional<Toast> plainResultToast(std::int64_t code); // none for a code without a text of its own
