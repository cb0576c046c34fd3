#pragma once

#include <string>
#include <string_view>

namespace HttpPostFunc {
// Names and values are joined by "|". The reply comes as "msg_change" from "MSGHttpPostFormRet" with the
// request's code, the error of the transfer and the body.
void sendHttpPostForm(std::string_view names, std::string_view values, int request, std::string_view address);
std::string getMD5Encryption(std::string_view text); // the digest, in hexadecimal
} // namespace HttpPostFunc
