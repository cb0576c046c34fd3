/*
 * Sends numeric fields as two parallel lists, names and values, each separated by "|" and ending
 * with the signature. Replies come back as events, and the request code tells which form they
 * answer.
 */
#include "logic/client/web_form.h"

#include "core/common_func.h"
#include "core/http_post.h"
#include "core/settings.h"
#include "value/text.h"

#include <algorithm>

namespace {

std::string signature(std::vector<WebForm::Field> fields, const std::string& key) {
    // Sorting makes the digest independent of the order in which the caller lists the fields: b=2,
    // a=1 is signed as "a=1&b=2" plus the key. The sorted vector is a copy, so post still sends
    // the caller's order.
    std::ranges::sort(fields, {}, &WebForm::Field::name);
    std::string text;
    for (const auto& [name, value] : fields) text += format(text.empty() ? "%s=%d" : "&%s=%d", name, value);
    return HttpPostFunc::getMD5Encryption(text + key);
}

} // namespace

void WebForm::post(std::vector<Field> fields) const {
    const std::string address = Settings::value(addressSetting), key = Settings::value("VORLEN_FORM_KEY");
    if (address.empty() || key.empty()) return;
    std::string names, values;
    for (const auto& [name, value] : fields) {
        names += format("%s|", name);
        values += format("%d|", value);
    }
    // The fields are moved away here, so this has to come after the loop that reads them.
    HttpPostFunc::sendHttpPostForm(names + "sign", values + signature(std::move(fields), key), request,
                                   address);
}

std::optional<std::vector<std::string>> WebForm::reply(const Event& event) const {
    if (!event.is("msg_change", "MSGHttpPostFormRet") || event.value(1).num() != request) return {};
    return split(CommonFunc::ParseHttpResponse(request, event.value(3).text()), '|');
}
