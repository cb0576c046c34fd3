/*
 * Describes the entry dialogs as data and registers a screen for each. An entry names the widgets
 * of its layout and pairs every button with an action; EntryDialogPanel reads the entry when the
 * screen opens and does the rest. Most actions send a request to enter, while a few open another
 * screen, walk the role to a place or pay for healing. A dialog that needs its own state derives
 * from EntryDialogPanel instead of being listed here.
 */
#include "core/scene_func.h"
#include "screens/activity/entry_dialog.h"

namespace {

// A pending request blocks both currencies: a player who is healed has no reason to pay again.
EntryAction healFor(int currency) {
    // The pending check uses the function number alone, without the currency. So while the request
    // of Button_jb (currency 1) is pending, a tap on Button_lj (currency 2) sends nothing either.
    // Giving each currency its own key would let both payments go out.
    return [currency](EntryDialogPanel&) {
        sendUnlessPending(FuncProp::Restore, functionRequest(FuncProp::Restore, currency));
    };
}

// Fields that an entry leaves out keep the defaults of EntryDialog, and those given must stand in
// the order of their declaration there. The close button is "Button_close" by default, so a layout
// that spells it "Button_Close" has to say so. A button without a final `true` leaves the dialog
// open after its tap. `travelEvent` and `travelSource` belong together, since both are compared
// with the event; without them no travel sound is played. Open dialogs refer to these entries, so
// the table must stay constant.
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
    // Mine
    {.screen = "KuangDong1Panel",
     .buttons = {{"Button_YB_0_0_0_0", joinEvent(EID::swkd)},
                 {"Button_YB_0_0_0_0_1",
                  [](EntryDialogPanel& dialog) { addPopup(dialog, "KuangDongPanel"); }}},
     .closeButton = "Button_Close_0_0_0",
     .travelEvent = "msg_change",
     .travelSource = "HandleMessageMapTransferNotify"},
    // Sky island
    {.screen = "TipsCangqiongPanel",
     .buttons = {{"Button_go", joinEvent(EID::cqsd)}},
     .closesOnLayout = true},
    // Stage-challenge treasure hunt
    {.screen = "TipsChuangguanPanel", .buttons = {{"Button_go", enterByNpc()}}, .showsMain = true},
    // Peerless under heaven
    {.screen = "TipsDubuPanel", .buttons = {{"Button_go", enterByNpc()}}},
    // Privilege boss
    {.screen = {"TipsExtrPrivilegePanel", "RichangrwPanel", "RichangrwPanel"},
     .buttons = {{"Button_YB_0", enterBy(FuncProp::GoToTQJD)}},
     .closeButton = "Button_Close_0"},
    // Siege tunnel: always the tunnel's own keeper
    {.screen = "TipsGongChengMiDaoPanel", .buttons = {{"Button_2", enterByNpc(24), true}}},
    // Chaos corridor
    {.screen = "TipsHundunPanel", .buttons = {{"Button_go", enterByNpc()}}},
    // Free-for-all brawl
    {.screen = "TipsJiqingPanel", .buttons = {{"Button_go", enterByNpc()}}},
    // Healer: for coins or for coupons
    {.screen = "TipsJiuShiShenYiPanel", .buttons = {{"Button_jb", healFor(1)}, {"Button_lj", healFor(2)}}},
    // Lord temple
    {.screen = "TipsLinZhuShenDianPanel",
     .buttons = {{"Button_50", enterBy(FuncProp::GoToLZSD)},
                 {"Button_gz", [](EntryDialogPanel&) { openScreen("VIPTopPanel"); }}},
     .travelEvent = "msg_change",
     .travelSource = "HandleMessageMapTransferNotify"},
    // Lord slaying
    {.screen = "TipsNuZhanLingZhuPanel", .buttons = {{"Button_enter", enterByNpc()}}, .showsMain = true},
    // Cross maze
    {.screen = "TipsShiZiMiGongPanel",
     .buttons = {{"Button_enter", enterByNpc()}},
     .showsMain = true,
     .travelEvent = "msg_finish",
     .travelSource = "HandleMessageClickNPCFunctionScriptResponse"},
    // Bubble-point training
    {.screen = "PaodianPanel",
     .buttons = {{"Button_YB_0", joinEvent(EID::pdlg)}},
     .closeButton = "Button_Close",
     .travelEvent = "msg_finish",
     .travelSource = "HandleMessageClickNPCFunctionScriptResponse"},
    // Demon invasion: it takes place on an open map
    {.screen = "MoZuRuQinPanel",
     .buttons = {{"Button_QD", [](EntryDialogPanel&) { SceneFunc::AutoMoveToMapPos(MapID::tc, 18, 21, 0); },
                  true}},
     .closeButton = "Button_Close_0_0"},
    // Beach treasure
    {.screen = "StdbPanel",
     .buttons = {{"Button_go", joinEvent(EID::stdb)}},
     .travelEvent = "msg_finish",
     .travelSource = "HandleMessageClickNPCFunctionScriptResponse"},
    // Tortoise island, and its second floor
    {.screen = "TipsTortoiseIslandPanel",
     .buttons = {{"Button_go", joinEvent(EID::wxlgd)},
                 {"Button_shop", [](EntryDialogPanel&) { openScreen("TortoiseShopPanel"); }, true}}},
    {.screen = "TipsTortoiseIslandPanel1",
     .buttons = {{"Button_go_0", enterBy(FuncProp::wxlgd_go_2_floor)}},
     .icons = {{"Image_icon1", {100093, 1}}, {"Image_icon2", {120093, 1}}, {"Image_icon3", {110093, 1}}},
     .iconTips = TipsType::TAG_Tips,
     .ticket = {"Label_count", 51047}},
    // World boss
    {.screen = {"WordBossPanel1", nullptr, "WorldBosPanel"},
     .buttons = {{"Button_YB_0_0", joinEvent(EID::sjbs)}},
     .closeButton = "Button_Close_0",
     .travelEvent = "msg_finish",
     .travelSource = "HandleMessageClickNPCFunctionScriptResponse"},
    // Field battle
    {.screen = {"YezhanlxPanel", nullptr, "yezhanlxPanel"},
     .buttons = {{"Button_go", joinEvent(EID::yzlxc)},
                 {"Button_shop", [](EntryDialogPanel& dialog) { addPopup(dialog, "YzlxShopPanel"); }}},
     .closeButton = "Button_Close",
     .showsMain = true,
     .windowSounds = true},
};

// Must stay below `dialogs`: objects of one source file are initialised in the order of their
// definition, so the table is complete when it is handed over here.
const ScreensOf<EntryDialogPanel> registered{dialogs};

} // namespace
