#pragma once

#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/runtime/event.h"

#include <optional>

// A short message about an event. A toast without text is ignored.
struct Toast {
    int kind = noteType::NORMAL;
    TextRuns text;
};

// Fills in a text with coloured segments, such as "[g获得] %s" or "{g获得} %s". The colours are parsed before
// the values replace %s and %d, so that a player's name is never read as a colour.
Toast fillToast(int kind, std::string_view markup, const std::vector<Value>& values);

template <class... Values> Toast toast(int kind, std::string_view markup, const Values&... values) {
    return fillToast(kind, markup, {Value(values)...});
}

TextRun coloured(std::string_view colourKey, std::string text);

// The colour key of an item's name, according to its quality, or `otherwise` if the item has none.
std::string_view itemColour(const Value& item, std::string_view otherwise);

// Value 1 of the event is the code, and its other values are the details.
Toast resultToast(const Event& event);    // for the result of a request, or a refusal by a screen
Toast operationToast(const Event& event); // for a change to the player; kind 0 if the event is not expected
Toast webErrorToast(std::int64_t error);  // for a failed transfer of a web form

bool isToastedRefusal(const Event& event); // whether the result is a failure that is shown to the player

std::optional<Toast> plainResultToast(std::int64_t code); // nothing for a code without a fixed text
