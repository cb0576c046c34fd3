#pragma once

#include "logic/runtime/event.h"

#include <optional>

// A signed form for one of the game's web services. After the fields follows "sign", a digest of the fields
// and of the deployment's key. Nothing is sent if that key or the address of the service isn't configured.
struct WebForm {
    struct Field {
        std::string_view name;
        std::int64_t value;
    };

    int request;                // a code that the replies repeat
    const char* addressSetting; // the deployment's setting that holds the address

    void post(std::vector<Field> fields) const;
    std::optional<std::vector<std::string>> reply(const Event& event) const; // nothing for any other event
};
