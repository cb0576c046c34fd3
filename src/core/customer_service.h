#pragma once

#include "engine/node.h"

#include <optional>

// The customer service on the web. A reply is "msg_change" from "MSGHttpPostFormRet" with one of these codes,
// the error of the transfer and the body, `Response = { code = 0, data = … }`.
namespace HttpPostFunc {
enum ServiceRequest { MyQuestions = 4097, Submission = 4098, OneQuestion = 4099 };

// "type|title|date|mail|content", and the paths of the pictures, likewise joined.
void CSSubmitQuestion(const std::string& text, const std::optional<std::string>& files);
void CSGetMyQusetion();
void getQuestionDetail(std::int64_t question);

// Lets the player pick one. Its path comes as the target of "lgc_platform" from this source.
void sendPicture();
inline constexpr const char* pickedPicture = "Java_com_vorlen_bolt_MyPlatform_pfSendPicPath";
} // namespace HttpPostFunc

// Shows that a reply is awaited.
namespace Checker {
NodePtr create(); // or nothing
void start(Node& checker);
void stop(Node& checker);
} // namespace Checker
