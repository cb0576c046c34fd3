// The drop-down list that gives a member a post. It is positioned by its top left corner.
#include "logic/guild/guild_posts.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"

namespace {

// The order is tied to the texts: row 3 gives elitePost and is labelled by "guildpost3". Moving a
// post means moving its text too.
constexpr int offered[] = {viceMasterPost, elderPost, elitePost, GuildProp::post_normal};

class Combobox final : public Screen {
public:
    explicit Combobox(const OpenArgs& open) : Screen(open, ""), member(open.value(1).num()) {
        closeOnTouchOutside();
        layout().setAnchor({0, 1});
        for (int row = 1; row <= std::ssize(offered); ++row) addRow(row, offered[row - 1]);
    }

private:
    void addRow(int number, int post) {
        std::unique_ptr<Widget> row = loadWidget("Combobox");
        if (!row) return;
        const Size size = row->size();
        // The height has to be set before the row is placed, as the position is measured from the
        // top. With rows 40 high the list is 160 high, row 1 is centred at 140 and row 4 at 20.
        layout().setSize({size.w, size.h * std::ssize(offered)});
        row->setPosition({size.w / 2, layout().size().h - size.h * (number - 0.5f)});
        // The search starts at the row because it isn't part of the layout yet.
        auto& label = find<Label>("Label_nickname", row.get());
        label.setText(getLayoutString("guild", "guildpost" + std::to_string(number)));
        label.setColour(*g_get_color(guildPost(post).colour));
        row->onTap([this, post] {
            sendOnce(Message(Network::MsgGuildMemberNicknameChangeRequest).int64(member).int16(post));
            close();
        });
        layout().addChild(std::move(row));
    }

    const std::int64_t member;
};

const ScreenOf<Combobox> registered{"Combobox"};

} // namespace
