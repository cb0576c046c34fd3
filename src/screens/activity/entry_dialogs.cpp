#include "screens/activity/entry_dialog.h"

namespace {

using enum EntryRequest::Kind;

const EntryRequest thisNpc{NpcService};

const std::vector<EntryDialog> dialogs = {
    // First under heaven
    {.screen = "TianxiadiyiPanel",
     .buttons = {{"Button_go", {Instance, EID::txdy}}},
     .travelEvent = "msg_change",
     .travelSource = "HandleMessageMapTransferNotify",
     .icons = {{"Image_icon1", {50261, 1, true}},
               {"Image_icon2", {1, 1}},
               {"Image_icon3", {9, 1}},
               {"Image_icon4", {2, 1, true}}}},
    // All-server cart robbing
    {.screen = {"TipsAllJieBiaoPanel", "JieBiaoPanel", "JieBiaoPanel"},
     .buttons = {{"Button_YB", {Instance, EID::qmjb}}},
     .closeButton = "Button_Close"},
    // Sky island
    {.screen = "TipsCangqiongPanel",
     .buttons = {{"Button_go", {Instance, EID::cqsd}}},
     .closesOnLayout = true},
    // Stage-challenge treasure hunt
    {.screen = "TipsChuangguanPanel", .buttons = {{"Button_go", thisNpc}}, .showsMain = true},
    // Peerless under heaven
    {.screen = "TipsDubuPanel", .buttons = {{"Button_go", thisNpc}}},
    // Privilege boss
    {.screen = {"TipsExtrPrivilegePanel", "RichangrwPanel", "RichangrwPanel"},
     .buttons = {{"Button_YB_0", {Function, FuncProp::GoToTQJD}}},
     .closeButton = "Button_Close_0"},
    // Siege tunnel: always the tunnel's own keeper
    {.screen = "TipsGongChengMiDaoPanel", .buttons = {{"Button_2", {NpcService, 24}, true}}},
    // Chaos corridor
    {.screen = "TipsHundunPanel", .buttons = {{"Button_go", thisNpc}}},
    // Free-for-all brawl
    {.screen = "TipsJiqingPanel", .buttons = {{"Button_go", thisNpc}}},
    // Healer: for gold coins or for coupons
    {.screen = "TipsJiuShiShenYiPanel",
     .buttons = {{"Button_jb", {Function, FuncProp::Restore, 1}},
                 {"Button_lj", {Function, FuncProp::Restore, 2}}}},
    // Lord slaying
    {.screen = "TipsNuZhanLingZhuPanel", .buttons = {{"Button_enter", thisNpc}}, .showsMain = true},
    // Cross maze
    {.screen = "TipsShiZiMiGongPanel",
     .buttons = {{"Button_enter", thisNpc}},
     .showsMain = true,
     .travelEvent = "msg_finish",
     .travelSource = "HandleMessageClickNPCFunctionScriptResponse"},
};

const ScreensOf<EntryDialogPanel> registered{dialogs};

} // namespace
