#include "host/desk/drawer.h"
#include "host/sample/server.h"

namespace {

const ServerRule picksUp(Network::MsgSetPetPickSettingRequest, [](const Request&) {});

// No screen leads to these, and they have no way out.
const DrawerRow petPickUp{"设置", "宠物拾取", way::toggle("SettingTakePanel"), "SettingTakePanel"};

} // namespace
