#pragma once

#include "logic/runtime/event.h"

#include <optional>

// A signed form for one of the game's web services: the fields, then "sign", a digest of them and of the
// deployment's key. Without that key or the service's address nothing is sent.
struct WebForm {
    struct Field {
        std::string_view name;
        std::int64_t value;
    };

    int request;                // the code by which its replies are known
    const char* addressSetting; // of the deployment

    void post(std::vector<Field> fields) const;
    std::optional<std::vector<std::string>> reply(const Event& event) const; // nothing for any other event
};
