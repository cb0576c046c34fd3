/*
 * Sends a claim only if the same pair isn't pending, and counts answers to `function` against the
 * pending ones.
 */
#include "screens/parts/held_claims.h"

#include "screens/parts/held_request.h"

bool HeldClaims::send(std::int64_t x, std::int64_t y) {
    if (claims.contains({x, y})) return false;
    claims.add({x, y});
    g_send_func_msg(function, x, y);
    return true;
}

void HeldClaims::overhear(const Event& event) {
    if (Reply::function(function).isEvent(event)) claims.answered();
}
