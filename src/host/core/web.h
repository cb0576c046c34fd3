#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>

// Registers a web service of the sample world, which answers forms with this request code. It returns the
// body of the reply. Forms with a wrong signature are answered with "0" and never reach the service.
struct FormService {
    using Form = std::map<std::string, std::int64_t>;
    using Answer = std::function<std::string(const Form&)>;
    FormService(int request, Answer answer);
};
