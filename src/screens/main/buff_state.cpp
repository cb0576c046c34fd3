/*
 * Shows the player's buff icons in one or two rows and keeps them current. show rebuilds the strip
 * on opening and whenever a buff is updated or removed; without buffs it hides the strip and opens
 * a dialog instead. Two tags mark the child screens, so that toggleDescriptions, tellNone and
 * onScreenLeft can tell whether one is open.
 */
#include "logic/runtime/main_interface.h"
#include "screens/main/buff_text.h"
#include "screens/parts/questions.h"

#include <algorithm>
#include <span>

namespace {

constexpr std::size_t perRow = 8;
constexpr int descriptions = 1, noneDialog = 2; // tags
constexpr float step = 46, rowHeight = 44;

// A strip with the icons of the player's buffs. A tap on it shows or hides their descriptions, and a tap
// elsewhere closes it.
class BuffState final : public Screen {
public:
    explicit BuffState(const OpenArgs& open) : Screen(open) {
        closeOnTap(layout());
        board.onTap([this] { toggleDescriptions(); });
        show();
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageClosebuffpanelNotify")) close();
        if (event.is("msg_change", "HandleMessagePlayerUpdGeneNotify") ||
            event.is("msg_change", "HandleMessagePlayerRmvGeneNotify"))
            show();
    }

private:
    // An empty strip can't be seen, but would still take the player's next tap.
    void onScreenLeft() override {
        if (!board.isVisible() && !childByTag(noneDialog)) close();
    }

    void onClosed() override {
        g_dispatcherEvent("ui_open", "LeftMenuRoot", "", {"", 0, 0, 0, 0});
        showMainInterface();
    }

    void show() {
        const std::vector<Key> buffs = shownBuffs();
        board.removeChildren();
        board.setVisible(!buffs.empty());
        if (buffs.empty()) return tellNone();
        const std::span all(buffs), first = all.first(std::min(all.size(), perRow));
        const bool hasMore = all.size() > perRow;
        // With 10 buffs the strip is 46 * 8 + 2 = 370 wide and 88 high, with the rows at heights
        // 66 and 22.
        board.setSize({step * static_cast<float>(first.size()) + 2, rowHeight * (hasMore ? 2 : 1)});
        addRow(first, board.size().h - rowHeight / 2);
        if (hasMore) addRow(all.subspan(perRow), rowHeight / 2);
    }

    void addRow(std::span<const Key> buffs, float y) {
        // Centres the row: 2 icons in a width of 370 stand at 162 and 208. An empty row must not
        // come here, as size() - 1 would wrap around.
        float x = (board.size().w - step * static_cast<float>(buffs.size() - 1)) / 2;
        for (const Key& buff : buffs) {
            board.addChild(iconOfBuff(buff)).setPosition({x, y});
            x += step;
        }
    }

    void tellNone() {
        // A refresh while the dialog is open must not open a second one.
        if (!childByTag(noneDialog)) openFloatPanel(*this, 143).setTag(noneDialog);
    }

    void toggleDescriptions() {
        if (Node* open = childByTag(descriptions)) return open->remove();
        addScene(*this, "buffintro", {}, 0, descriptions);
    }

    Widget& board = find<Widget>("Image_11");
};

const ScreenOf<BuffState> registered{"BuffState"};

} // namespace
