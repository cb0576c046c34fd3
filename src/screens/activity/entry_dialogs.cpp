#include "screens/activity/entry_dialog.h"

namespace {

const std::vector<EntryDialog> dialogs = {
    // First under heaven
    {.screen = "TianxiadiyiPanel",
     .buttons = {{"Button_go", joinEvent(EID::txdy)}},
     .travelEvent = "msg_change",
     .travelSource = "HandleMessageMapTransferNotify",
     .icons = {{"Image_icon1", {50261, 1, true}},
               {"Image_icon2", {1, 1}},
               {"Image_icon3", {9, 1}},
               {"Image_icon4", {2, 1, true}}},
     .iconTips = TipsType::TAG_Tips},
    // All-server cart robbing
    {.screen = {"TipsAllJieBiaoPanel", "JieBiaoPanel", "JieBiaoPanel"},
     .buttons = {{"Button_YB", joinEvent(EID::qmjb)}},
     .closeButton = "Button_Close"},
    // Sky island
    {.screen = "KuangDong1Panel",
     .buttons = {{"Button_YB_0_0_0_0", joinEvent(EID::swkd)},
                 {"Button_YB_0_0_0_0_1",
                  [](EntryDialogPanel& dialog) { addPopup(dialog, "KuangDongPanel"); }}},
     .closeButton = "Button_Close_0_0_0",
     .travelEvent = "msg_change",
     .travelSource = "HandleMessageMapTransferNotify"},
    {.screen = "TipsCangqiongPanel",
     .buttons = {{"Button_go", joinEvent(EID::cqsd)}},
     .closesOnLayout = true},
    // Stage-challenge treasure hunt
    {.screen = "TipsChuangguanPanel", .buttons = {{"Button_go", askNpc()}}, .showsMain = true},
    // Peerless under heaven
    {.screen = "TipsDubuPanel", .buttons = {{"Button_go", askNpc()}}},
    // Privilege boss
    {.screen = {"TipsExtrPrivilegePanel", "RichangrwPanel", "RichangrwPanel"},
     .buttons = {{"Button_YB_0", askServer(FuncProp::GoToTQJD)}},
     .closeButton = "Button_Close_0"},
    // Siege tunnel: always the tunnel's own keeper
    {.screen = "TipsGongChengMiDaoPanel", .buttons = {{"Button_2", askNpc(24), true}}},
    // Chaos corridor
    {.screen = "TipsHundunPanel", .buttons = {{"Button_go", askNpc()}}},
    // Free-for-all brawl
    {.screen = "TipsJiqingPanel", .buttons = {{"Button_go", askNpc()}}},
    // Healer: for gold coins or for coupons
    {.screen = "TipsJiuShiShenYiPanel",
     .buttons = {{"Button_jb", askServer(FuncProp::Restore, 1)},
                 {"Button_lj", askServer(FuncProp::Restore, 2)}}},
    // Lord temple
    {.screen = "TipsLinZhuShenDianPanel",
     .buttons = {{"Button_50", askServer(FuncProp::GoToLZSD)},
                 {"Button_gz", [](EntryDialogPanel&) { openScreen("VIPTopPanel"); }}},
     .travelEvent = "msg_change",
     .travelSource = "HandleMessageMapTransferNotify"},
    // Lord slaying
    {.screen = "TipsNuZhanLingZhuPanel", .buttons = {{"Button_enter", askNpc()}}, .showsMain = true},
    // Cross maze
    {.screen = "TipsShiZiMiGongPanel",
     .buttons = {{"Button_enter", askNpc()}},
     .showsMain = true,
     .travelEvent = "msg_finish",
     .travelSource = "HandleMessageClickNPCFunctionScriptResponse"},
};

const ScreensOf<EntryDialogPanel> registered{dialogs};

} // namespace
