#pragma once

#include <string>
#include <string_view>

namespace HttpPostFunc {
// `names` and `values` are joined by "|". The response arrives as "msg_change" from "MSGHttpPostFormRet" with
// the request's code, the transfer error and the body.
void sendHttpPostForm(std::string_view names, std::string_view values, int request, std::string_view address);
std::string getMD5Encryption(std::string_view text); // hexadecimal
} // namespace HttpPostFunc
