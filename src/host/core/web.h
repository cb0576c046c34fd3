#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>

// A web service of the sample world, by the request code of its forms. It gives the body of its reply. A form
// whose signature is wrong gets "0" and never reaches it.
struct FormService {
    using Form = std::map<std::string, std::int64_t>;
    using Answer = std::function<std::string(const Form&)>;
    FormService(int request, Answer answer);
};
