/*
 * Opens on the NPC whose id is the first opening argument and waits for the server's answer to the
 * click. That answer leads either to the NPC's own words or, when there is a main quest id above
 * 0, to the page that hands the quest in. Both go through showPage, which swaps the page under the
 * screen's layout. The button and a timer lead to the same handIn, which sends the request and
 * closes the screen.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/quests/quest_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"

#include <algorithm>

namespace {

constexpr int rewardSlots = 4;
constexpr double handInSeconds = 10; // then the quest is handed in without a tap

// Shows what the NPC says, or the quest that the player hands in here. Stays empty until the server has
// answered the click.
class NpcPanel final : public Screen {
public:
    explicit NpcPanel(const OpenArgs& open) : Screen(open), npc(gdNPC[open.value(1).num()]) {
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close");
        const std::string icon = npc["icon"].text();
        find<Image>("welcome_bg2_0").setPicture(loosePicture((icon.empty() ? "welcome_bg1" : icon) + ".png"));
    }

    void onEvent(const Event& event) override {
        if (!event.is("msg_finish", "HandleMessageClickNPCResponse") || !hasSucceeded(event)) return;
        const std::int64_t quest = CommonFunc::getMainQuestID();
        if (quest > 0)
            showQuest(quest);
        else
            showPage("NpcTalkPanel", npc["text"].text());
    }

private:
    void showPage(const char* pageLayout, const std::string& text) {
        // A further answer builds the page anew, so the earlier one has to go or the two would lie
        // on top of each other.
        if (page) page->remove();
        std::unique_ptr<Widget> widgets = loadWidget(pageLayout);
        if (!widgets) return;
        page = &layout().addChild(std::move(widgets));
        find<Label>("Label_Name", page).setText(npc["name"].text());
        auto& view = find<ScrollView>("ScrollView_Content", page);
        auto& words = view.inner().add<RichText>(richRuns(text), 20, view.size().w);
        words.setDefaultColour({238, 222, 206});
        view.setInnerSize({view.size().w, words.size().h});
        words.setAnchor({0, 1});
        // The scrolled area has just taken the height of the wrapped text. Anchor {0, 1} is the
        // text's top left corner, so it has to sit at the area's full height for the text to start
        // at the top.
        words.setPosition({0, view.inner().size().h});
    }

    void showQuest(std::int64_t quest) {
        showPage("NpcTaskPanel", gdQuests[quest]["text_tgt"].text());
        // A quest may have fewer rewards than the layout has images, so all start hidden.
        for (int i = 1; i <= rewardSlots; ++i)
            find<Image>("Image_Reward" + std::to_string(i)).setVisible(false);
        int slot = 0;
        for (const Value& entry : gdQuests[quest]["reward"].list()) {
            const Reward reward = questReward(entry);
            // Entries without an item id leave no gap, and what no longer fits is dropped. Ids 0,
            // 7 and 9 put item 7 into Image_Reward1 and item 9 into Image_Reward2.
            if (reward.item <= 0 || slot == rewardSlots) continue;
            auto& image = find<Image>("Image_Reward" + std::to_string(++slot));
            image.setVisible(true);
            showItem(image, reward);
        }
        auto& button = find<Button>("Button_Complete");
        addEffect(button, Effect::handInGlow);
        button.onTap([this, quest] { handIn(quest); });
        // Another answer starts the ten seconds over. Without the stop, the earlier timer would
        // still run beside the new one.
        stop(handingIn);
        handingIn = after(handInSeconds, [this, quest] { handIn(quest); });
    }

    void handIn(std::int64_t quest) {
        sendRequest(Message(Network::MsgQuestSubmitRequest).int16(g_get_quest_line(quest)).int16(0));
        close();
    }

    const Value npc;
    Node* page = nullptr;
    int handingIn = 0;
};

const ScreenOf<NpcPanel> registered{"NpcPanel"};

} // namespace
