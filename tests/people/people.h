/*
 * Waits half a second, then returns the chat's content as plain text.
 */
#pragma once

#include "game.h"
#include "host/sample/server.h"
#include "play.h"

inline std::string chatBox(Game& game) {
    game.wait(0.5);
    return plainText(dynamic_cast<RichText&>(*game.host.interface.seek("chat")).runs());
}
