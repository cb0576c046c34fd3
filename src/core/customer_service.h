#pragma once

#include "engine/node.h"

#include <optional>

// Customer service on the web. A response arrives as "msg_change" from "MSGHttpPostFormRet" with one of these
// codes, the transfer error and the body, `Response = { code = 0, data = … }`.
namespace HttpPostFunc {
enum ServiceRequest { MyQuestions = 4097, Submission = 4098, OneQuestion = 4099 };

// `text` is "type|title|date|mail|content"; `files` holds the paths of the pictures, also joined by "|".
void CSSubmitQuestion(const std::string& text, const std::optional<std::string>& files);
void CSGetMyQusetion();
void getQuestionDetail(std::int64_t question);

// Lets the player pick a picture. Its path arrives as the target of "lgc_platform" from this source.
void sendPicture();
inline constexpr const char* pickedPicture = "Java_com_vorlen_bolt_MyPlatform_pfSendPicPath";
} // namespace HttpPostFunc

// The indicator that a response is pending.
namespace Checker {
NodePtr create(); // may return null
void start(Node& checker);
void stop(Node& checker);
} // namespace Checker
