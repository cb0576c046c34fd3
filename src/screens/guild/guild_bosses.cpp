// The boss instances that a guild's leaders open for all its members.
#include "core/anim_element.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/guild/guild_posts.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/glide.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/scroll_hints.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr int previews = 3;

// Lists the boss instances, one row for each entry of the table. What a row shows is filled in
// once; whether its button works depends on the server's answer and on the player's rank, and is
// worked out again when either changes.
class GuildBuildingBossInstance final : public Screen {
public:
    explicit GuildBuildingBossInstance(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        darkCover();
        closeOnTap("Button_Close");
        // Rows follow the order of the table, and their number, counted from 1, is what the
        // requests and the server's state refer to.
        for (const Value& instance : gdBossInstance.value().list()) fill(list.addItem(), instance);
        addArrows();
        onMessage(Network::MsgFuncDataNotify, [this](MessageReader& in) {
            // The same message carries data for other functions too, and the leading number tells
            // them apart.
            if (in.int16() != FuncProp::GetGuildBossInstanceInfo) return;
            // The two values have to be read in this order. Each covers all rows, and isClaimed
            // picks out the one asked for.
            const std::int64_t running = in.int64(), used = in.int64();
            // Keeping the state inside the callback lets a change of rank redraw the buttons
            // without asking the server again.
            offerAll = [this, running, used] {
                for (int row = 1; row <= std::ssize(list.items()); ++row)
                    offer(row, isClaimed(running, row), isClaimed(used, row));
            };
            offerAll();
        });
        follow(*this, leadsGuild, [this] {
            if (offerAll) offerAll();
        });
    }

private:
    // Asked after the constructor has registered the handler, so the answer finds it in place.
    void onOpened() override { g_send_func_msg(FuncProp::GetGuildBossInstanceInfo); }

    void fill(Widget& row, const Value& instance) {
        const std::int64_t id = instance["mapid"].num();
        const Value map = gdMaps[id], reward = map["crossreward"][3];
        // An instance without a map keeps its row, with the facts hidden, so that the numbers of
        // the rows after it still fit.
        find<Widget>("Panel_Facts", &row).setVisible(bool(map));
        if (!map) return;
        find<Label>("Label_Name", &row).setText(map["name"].text());
        find<Label>("Label_Reward", &row)
            .setText(format("%s*%d", gdItems[reward["sid"].num()]["name"], reward["cnt"]));
        find<Label>("Label_Consume", &row).setNumber(instance["consume"].num());
        // Up to three drops are shown; a place without an item stays as the layout has it.
        for (int n = 1; n <= previews; ++n)
            if (const std::int64_t drop = gdLootsToShow[id][n].num(); drop > 0)
                showItem(find<Widget>(format("Image_Item%d", n), &row), {drop, 1});

        const std::int64_t boss = map["monsters"][1]["id"].num();
        std::unique_ptr<AnimElement> model =
            boss > 0 ? createAnimElementEx(boss, AnimElement::Monster) : nullptr;
        if (!model) return;
        model->setCloth(boss);
        find<Widget>("Panel_Feet", &row).addChild(std::move(model));
    }

    void offer(int row, bool isRunning, bool wasOpened) {
        // Rows count from 1 and items from 0, so row 1 is items()[0].
        auto& button = find<Button>("Button_Open", list.items()[row - 1].get());
        // Anyone may enter a running instance. One that isn't running can be opened by a leader
        // alone, and not if it was opened before.
        const bool isUsable = isRunning || (leadsGuild() && !wasOpened);
        button.setTitle(isRunning ? "传送" : "开启");
        setUsableWithPicture(button, isUsable);
        button.onTap([=] {
            // The cast gives both ways out of the lambda the same return type, void.
            if (isRunning) return void(sendEntry(functionRequest(FuncProp::EnterGuildBossInstance, row)));
            sendOnce(FuncProp::OpenGuildBossInstance, row);
        });
    }

    void addArrows() {
        auto &left = find<Widget>("Panel_Left"), &right = find<Widget>("Panel_Right");
        const Callback follow = showScrollHints(list, left, right);
        for (Widget* arrow : {&left, &right}) {
            addEffect(*arrow, Effect::arrow);
            // The hints' callback goes along with the glide, so that the arrows can keep up with
            // the list as it moves. The right arrow goes to the far end, the left one back to the
            // start.
            arrow->onTap([this, follow, toEnd = arrow == &right] {
                glideTo(list, toEnd ? list.range() : Point{}, 0.1, follow);
            });
        }
    }

    ListView& list = find<ListView>("ListView_Item");
    Callback offerAll; // empty until the server has sent the state of the instances
};

const ScreenOf<GuildBuildingBossInstance> registered{"GuildBuildingBossInstance"};

} // namespace
