#include "screens/activity/entry_dialog.h"

#include "core/audio_func.h"
#include "core/common_func.h"

EntryDialogPanel::EntryDialogPanel(const OpenArgs& open, const EntryDialog& is)
    : Screen(open), member(is), npc(open.value(1).num() ? open.value(1).num() : CommonFunc::getNpcID()) {
    setPosition(WindowPlace);
    if (member.closesOnLayout)
        layout().onTap([this] { leave(); });
    else
        backdrop([this] { leave(); });
    find<Button>(member.closeButton).onTap([this] { leave(); });
    for (const EntryButton& button : member.buttons)
        find<Button>(button.widget).onTap([this, &button] {
            send(button.request);
            if (button.closes) leave();
        });
    for (const EntryIcon& icon : member.icons) showItem(find<Image>(icon.widget), icon.reward);
}

void EntryDialogPanel::send(const EntryRequest& request) const {
    switch (request.kind) {
    case EntryRequest::NpcService:
        return Networks::SendMessage(
            Message(Network::MsgClickNPCFunctionScriptRequest).int32(request.id ? request.id : npc).int32(1));
    case EntryRequest::Instance:
        return Networks::SendMessage(Message(Network::MsgInstanceFunctionRequest)
                                         .int32(request.id)
                                         .int32(1)
                                         .int64(0)
                                         .int64(0)
                                         .int64(0));
    case EntryRequest::Function:
        return g_send_func_msg(static_cast<int>(request.id), request.x);
    }
}

void EntryDialogPanel::leave() {
    close();
    if (member.showsMain) uiMessage("Back_UI_Show");
}

void EntryDialogPanel::onEvent(const Event& event) {
    if (!member.travelEvent || !event.is(member.travelEvent, member.travelSource)) return;
    const bool refused = event.name == "msg_finish" && event.value(1).num() != Error::Success;
    if (!refused) AudioFunc::playSound(SoundEffect::transmit);
}
