// The core's role selection. The current role returns to the game, the others can be deleted.
#include "core/common_func.h"
#include "engine/palette.h"
#include "host/core/listener.h"
#include "host/desk/way.h"
#include "host/sample/maps.h"
#include "logic/runtime/store.h"
#include "value/text.h"

namespace {

// The scene that ends the game. All others show the role selection, because there is only one account.
constexpr int outOfTheGame = 3;
constexpr Size rowSize{520, 76};

// Stores a role under its id in the table from which RoleList takes its rows. A second call with
// the same id updates that role.
void addRole(std::int64_t id, const std::string& name, int job, int gender, int level) {
    gdvorlen::set_sub_data("login", "player_list", id, "player_name", name);
    gdvorlen::set_sub_data("login", "player_list", id, "player_job", job);
    gdvorlen::set_sub_data("login", "player_list", id, "player_gender", gender);
    gdvorlen::set_sub_data("login", "player_list", id, "player_level", level);
}

void addRole(const Host::Role& own) { addRole(own.id, own.name, own.job, own.gender, own.level); }

// The second role's level is 2 << 8 | 80 = 592, which holds 80 in the low byte and 2 above it.
const SampleData roles([](Host& host) {
    addRole(host.role);
    addRole(100860342, "月下听风", 2, 2, 2 << 8 | 80);
    addRole(100859001, "青灯客", 3, 1, 45);
});

// Shows one row for each id in the player list. The current role's button removes this node; the
// others open DeleteRolePanel, whose message comes back to the listener in the constructor. The
// listener deletes the role in `chosen` and fills the list again.
class RoleList final : public Node {
public:
    RoleList() {
        setName("SelectRole");
        auto& ground = add<Panel>(canvasSize);
        ground.setAnchor({0, 0});
        ground.setFill(palette::Wood);
        ground.setTouchable(true);
        ground.add<Label>("选择角色", 28).setPosition({canvasCentre.x, 540});
        list = &ground.add<ListView>(Size{rowSize.w, 360});
        list->setPosition(canvasCentre);
        list->setGap(12);
        // The handler takes the role from `chosen`, not from the message. It clears the stored
        // role before it calls fill, which reads the table afresh.
        add<Listener>("msg_change", "DeleteRolePanel", [this] {
            gdvorlen::clear_sub_data("login", "player_list", chosen);
            fill();
        });
        fill();
    }

private:
    void fill() {
        list->clear();
        for (int index = 0; const Key& id : gdvorlen::get_sub_id_table("login", "player_list"))
            addRow(index++, id);
    }

    void addRow(int index, const Key& id) {
        auto row = std::make_unique<Panel>(rowSize);
        row->setFill(palette::Board);
        row->add<Label>(gdvorlen::get_sub_data("login", "player_list", id, "player_name").text(), 24)
            .setPosition({130, rowSize.h / 2});
        // This choice sets both the caption and what the tap does, so the current role never gets
        // a delete button.
        const bool plays = id == Host::current().role.id;
        auto& button = row->add<Button>("", plays ? "进入游戏" : "删除");
        button.setName(format("role%d", index));
        button.setSize({140, 50});
        button.setPosition({rowSize.w - 90, rowSize.h / 2});
        // Captures the id and index by value, because the tap comes long after addRow has
        // returned.
        button.onTap([=, this] {
            if (plays) return remove();
            // Set before the panel opens, so that its answer applies to this row.
            chosen = id;
            addScene(*this, "DeleteRolePanel", {index});
        });
        list->addItem(std::move(row));
    }

    ListView* list;
    Key chosen = 0;
};

// The button role2 is in the third row, as the index starts at 0. It must not be the current
// role's row, whose button would close the list instead of opening the panel.
const Way toDeletion{
    "DeleteRolePanel",
    {way::to("SettingBasePanel"), way::tap("Button_down3"), way::tap("确定"), way::tap("role2")}};

} // namespace

// Scene 3 just sets hasQuit and leaves the screens alone. Any other number stores the role, leaves
// the instance, closes the screens and shows the list. host.called receives the number in both
// cases.
void CommonFunc::switchScene(int scene) {
    Host& host = Host::current();
    host.called(format("switchScene %d", scene));
    if (scene == outOfTheGame) {
        host.hasQuit = true;
        return;
    }
    // Must come before the list is added, because the constructor of RoleList reads the table at
    // once.
    addRole(host.role); // with its current values
    leaveInstance();
    host.closeScreens();
    host.screens.add<RoleList>();
}
