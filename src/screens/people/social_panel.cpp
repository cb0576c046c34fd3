// Friends and the blacklist. The core holds both lists and talks to the server about them.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/social_func.h"
#include "logic/role/job.h"
#include "logic/runtime/main_interface.h"
#include "logic/tables/static_data.h"
#include "screens/parts/pager.h"
#include "screens/parts/player_menu.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

namespace {

using namespace CommonFunc;
using Target = PlayerMenu::Target;

// Also the number of row widgets in the layout, which are named with 1 to 10 at the end.
constexpr int rowsPerPage = 10;
constexpr Colour online{88, 255, 10}, offline{171, 142, 74};

// All that differs between the two lists, so that the screens need no branches of their own.
// `friendsWord` and `blacklistWord` are the pictures that both tab captions take while this list
// is chosen. `menu` must match a name in `menus` below. The panel compares these records by
// address, so pass them by reference and don't copy them.
struct RelationList {
    int type;
    int (*count)();
    Relation (*row)(int index);
    void (*add)(std::int64_t, const std::string&);
    const char *menu, *addWords, *addTitle, *friendsWord, *blacklistWord;
};
constexpr RelationList friends{FriendList,       getFriendNum,          getFriendMsg,
                               addfriend,        "SocialtipsPanel",     "添加好友",
                               "word_addfriend", "word_btn_haoyou.png", "word_blacklist_sel.png"};
constexpr RelationList blacklist{
    Blacklist,           getEnemyNum,  getEnemyMsg,     addenemy,
    "EnemytipsPanel",    "添加黑名单", "word_addenemy", "word_btn_haoyou_sel.png",
    "word_blacklist.png"};

class SocialPanel final : public Screen {
public:
    explicit SocialPanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_close");
        // Adds by name, with 0 for the id. It goes by `chosen`, so after a tap on a tab the name
        // goes to the new list even while the old rows are still visible.
        find<Button>("Button_addfriend").onTap([this] { chosen->add(0, find<TextField>("shuru").text()); });
        friendsTab.onTap([this] { tapped(friends); });
        blacklistTab.onTap([this] { tapped(blacklist); });
        // Takes what the core already holds. choose() then asks the server for the current list.
        read();
        choose(friends);
    }

    void onEvent(const Event& event) override {
        if (!event.is("ui_notify", "HandleMessageRelationListResponse")) return;
        // Must come before redraw(), which draws from `people` and the pager's row count.
        read();
        redraw();
    }

private:
    // Only a tap plays the sound. The constructor calls choose() directly.
    void tapped(const RelationList& list) {
        choose(list);
        AudioFunc::playSound(SoundEffect::book);
    }

    // Switches the captions and tabs at once but leaves the rows alone until the response makes
    // onEvent() call read(). Choosing the same tab again also asks the server and goes back to the
    // first page.
    void choose(const RelationList& list) {
        chosen = &list;
        find<Image>("word_haoyou").setPicture(list.friendsWord);
        find<Image>("word_blacklist").setPicture(list.blacklistWord);
        friendsTab.setFocused(chosen == &friends);
        blacklistTab.setFocused(chosen == &blacklist);
        startsOver = true;
        RequestSocialdata(list.type);
    }

    // Copies the chosen list out of the core and makes it the shown one.
    void read() {
        shown = chosen;
        people.clear();
        for (int index = 0; index < shown->count(); ++index) people.push_back(shown->row(index));
        pager.setRows(people.size());
        // The exchange clears the flag, so a later response for the same list keeps the page. If
        // that list has shrunk, stayWithinPages() corrects the page: with 21 people page 3 exists,
        // with 20 it doesn't.
        if (std::exchange(startsOver, false)) pager.setPage(1);
        pager.stayWithinPages();
    }

    void redraw() {
        find<Label>("Label_addlabel").setText(chosen->addWords);
        // After a redraw the framed row may hold somebody else.
        selection.clear();
        const auto page = pager.onPage(people);
        // Goes through all ten rows, so that a short page leaves nothing behind from a fuller one.
        for (int row = 1; row <= rowsPerPage; ++row) {
            if (row <= std::ssize(page))
                fill(row, page[row - 1]);
            else
                empty(row);
        }
    }

    void fill(int row, const Relation& one) {
        label("name", row).setText(one.name);
        label("job", row).setText(isJob(one.job) ? jobName(one.job) : "");
        // Two rebirths and level 65 give "2转65", no rebirth gives "65".
        label("level", row)
            .setText((one.reborn > 0 ? format("%d转", one.reborn) : "") + std::to_string(one.level));
        label("guild", row).setText(format("<%s>", one.guild.empty() ? "未入会" : one.guild));
        label("last", row).setText(one.online ? "在线" : "离线");
        label("last", row).setColour(one.online ? online : offline);
        // Copies the person and the menu name, because `people` may be refilled and `shown` may
        // change before the tap. A row therefore opens the menu of the list it was drawn from.
        board(row).onTap([this, row, one, menu = shown->menu] {
            selection.showFrame(find<Widget>(format("Image_kuang%d", row)));
            showPlayerMenu(*this, menu, one.pid, one.name);
        });
    }

    void empty(int row) {
        for (const char* column : {"name", "job", "level", "guild", "last"}) label(column, row).setText("");
        // Without this, a blank row would still open the menu of the person it showed before.
        board(row).onTap({});
    }

    Label& label(const char* column, int row) { return find<Label>(format("Label_%s%d", column, row)); }
    Widget& board(int row) { return find<Widget>(format("Image_midboard%d", row)); }

    // They differ until the chosen list has arrived. The rows of the old list stay until then.
    const RelationList *chosen = &friends, *shown = &friends;
    bool startsOver = false; // shows the first page when the list arrives
    std::vector<Relation> people;
    Button &friendsTab = find<Button>("Button_right1"), &blacklistTab = find<Button>("Button_right2");
    RowSelection selection;
    // Turning a page only redraws from `people`; it neither reads the core nor asks the server.
    Pager pager{find<Widget>("Button_down1"), find<Widget>("Button_down2"), find<Label>("Label_page"),
                rowsPerPage, [this] { redraw(); }};
};

// Opened with 1 to add a friend, and with anything else for the blacklist.
class AddFriend final : public Screen {
public:
    // The reference stays valid because both records are constants that live as long as the
    // program.
    explicit AddFriend(const OpenArgs& open) : Screen(open), list(open.value(1) == 1 ? friends : blacklist) {
        find<Image>("Image_title").setPicture(format("data-a/ui/unplist/%s.png", list.addTitle));
        find<Button>("Button_confrim").onTap([this] {
            list.add(0, find<TextField>("TextField_add").text());
        });
        for (const char* name : {"Button_close", "Button_cancel"})
            find<Button>(name).onTap([this] {
                showMainInterface();
                close();
            });
    }

private:
    const RelationList& list;
};

// Shared by both menus, which differ in their button names.
void viewEquipment(const Target& player) { checkequip(player.pid, 2); }

// Each kind is found by the name in RelationList::menu. Deleting needs the type of the list the
// player is to leave, so each menu passes its own.
const PlayerMenu::Kind menus[] = {
    {"SocialtipsPanel",
     {{"Button_1", viewEquipment},
      {"Button_2", [](const Target& player) { privatechat(player.pid, player.name); }},
      {"Button_3", [](const Target& player) { deletesocialdata(player.pid, FriendList); }},
      {"Button_4", [](const Target& player) { inviteteam(player.pid); }},
      {"Button_5", [](const Target& player) { inviteguild(player.pid); }},
      {"Button_6", [](const Target& player) { addenemy(player.pid, player.name); }}}},
    {"EnemytipsPanel",
     {{"Image_tou1", viewEquipment},
      {"Image_tou2", [](const Target& player) { deletesocialdata(player.pid, Blacklist); }}}},
};

const ScreenOf<SocialPanel> window{"SocialPanel"};
const ScreenOf<AddFriend> dialog{"AddFriend"};
const ScreensOf<PlayerMenu> rowMenus{menus};

} // namespace
