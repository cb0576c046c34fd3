#include "logic/role/rebirth_level.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "logic/tables/layout_fun.h"
#include "value/text.h"

namespace {

// Asks before the core deletes a role. Opened with the role's index in the list, from 0.
class DeleteRolePanel final : public Screen {
public:
    explicit DeleteRolePanel(const OpenArgs& open) : Screen(open) {
        const std::vector<Key> roles = gdvorlen::get_sub_id_table("login", "player_list");
        const std::int64_t index = open.value(1).num();
        const bool exists = index >= 0 && index < std::ssize(roles);
        show(exists ? roles[index] : Key(0));
        closeOnTouchOutside([] {}); // keeps the player from choosing another role meanwhile
        closeOnTap("Button_Close");
        find<Button>("Button_Delete").onTap([this, exists] {
            // The zeros replace what the last change left in the event's record. Otherwise its toast
            // would appear again.
            if (exists) g_dispatcherEvent("msg_change", "DeleteRolePanel", "SelectRole", {0, 0, 0, 0, 0});
            close();
        });
    }

private:
    void show(const Key& role) {
        const auto field = [&role](const char* name) {
            return gdvorlen::get_sub_data("login", "player_list", role, name);
        };
        const std::int64_t job = field("player_job").num(), packed = field("player_level").num();
        const std::int64_t rebirths = packed >> 8, level = packed & 0xff;
        find<Image>("Image_Role")
            .setPicture(getLayoutString("login", format("headPic%d%d", job, field("player_gender").num())));
        find<Label>("Label_Name").setText(field("player_name").text());
        find<Label>("Label_Job").setText(getLayoutString("common", format("job%d", job)));
        find<Label>("Label_Level").setText(rebirthLevelText(rebirths, level));
    }
};

const ScreenOf<DeleteRolePanel> registered{"DeleteRolePanel"};

} // namespace
