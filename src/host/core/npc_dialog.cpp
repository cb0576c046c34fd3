/*
 * Builds a dialog for an NPC from its row in gdNPC. The type of the first function decides whether
 * it opens. If so, the layer is told of the click, the texts are filled in and addFunctions() adds
 * a button for each function. The dialog is owned by the node that it covers.
 */
#include "host/core/npc_dialog.h"

#include "core/common_func.h"
#include "core/networks.h"
#include "core/tables.h"
#include "logic/quests/npc_talk.h"
#include "logic/runtime/network_ids.h"
#include "logic/runtime/screen.h"
#include "logic/tables/id_sets.h"
#include "logic/text/colour.h"

namespace {

template <class T> T& part(Node& dialog, const char* name) { return dynamic_cast<T&>(*dialog.seek(name)); }

constexpr int doneByServer = 2; // the ntype of functions that the server carries out

void addFunctions(Node& dialog, int npc) {
    int number = 0;
    for (const Value& function : gdNPC[npc]["nFunction"].list()) {
        auto& button = dynamic_cast<Button&>(part<ListView>(dialog, "List_Functions").addItem());
        button.setTitle(get_npc_talkfuncname_sub(npc, function["caption"].text()));
        // own is the position of the function counted from 1, fixed when the handler is created,
        // so the third button keeps 3.
        button.onTap([&dialog, npc, function, own = ++number] {
            // The request does not replace the layer's handler, which runs afterwards for every
            // type.
            if (function["ntype"] == doneByServer)
                Networks::SendMessage(
                    Message(Network::MsgClickNPCFunctionScriptRequest).int32(npc).int32(own));
            npc_talk_handler(npc, function["nfunc"]);
            // Closing comes last, because the button and the values captured here belong to the
            // dialog.
            if (get_npc_panelcolse(npc, own)) dialog.remove();
        });
    }
}

} // namespace

bool showPlainNpcDialog(Node& over, int npc) {
    constexpr IdSet ofTheLayer{4, 9};
    const Value first = gdNPC[npc]["nFunction"][1];
    // Without a first function there is nothing to offer. If its type is 4 or 9 the layer takes
    // over. The types of later functions are not considered.
    if (!first || ofTheLayer(first["ntype"].num())) return false;
    on_npc_click(npc);
    get_npc_requestwiddata(npc);
    Node& dialog = over.add<Node>();
    dialog.setName("NpcDialog");
    dialog.addChild(loadWidget("NpcDialog"));
    CommonFunc::addCover(dialog);
    part<Label>(dialog, "Label_Name").setText(gdNPC[npc]["name"].text());
    part<RichText>(dialog, "Rich_Talk")
        .setRuns(richRuns(get_npc_talkcontent(npc) + "\n" + get_npc_talk_ext_text(npc)));
    part<Button>(dialog, "Button_Close").onTap([&dialog] { dialog.remove(); });
    addFunctions(dialog, npc);
    return true;
}
