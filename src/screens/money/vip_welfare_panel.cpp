/*
 * Lets the player look through the VIP levels and claim their gifts. select() is the centre: it
 * stores `selected` and redraws the claim button, privileges, items and focus from it. It is
 * reached by a tap, at the start, and through selectUnclaimed(), which looks for a gift that is
 * still to be claimed. A claim's answer comes back in onEvent(), and a new VIP level in
 * showNewLevel(), which replaces the `vip` snapshot that the other methods read.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/money/vip.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/own_role.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int levelsInSight = 5;

struct PrivilegeLine {
    const char* key;   // the field of gdVIP, and the key of its title
    const char* shown; // the text behind the title
};
// Listed in the order of display. `%s` takes the level's value; an empty text leaves the title
// alone, and doRedbag shows a fixed text instead of its value.
constexpr PrivilegeLine privilegeLines[] = {
    {"autosign", ""},
    {"numberofcomplement", "%s次"},
    {"viprecovery", ""},
    {"expjadespeed", "%s%%"},
    {"chujiexpdancnt", "%s次"},
    {"gaojiexpdancnt", "%s次"},
    {"chaojiexpdancnt", "%s次"},
    {"expdancnt", "%s次"},
    {"highlexpdancnt", "%s次"},
    {"hyperexpdancnt", "%s次"},
    {"magicvaltimes", "%s"},
    {"buymertask", "%s次"},
    {"initactivity", "%s点"},
    {"attackbuff", "%s点"},
    {"openArtifact", "%s"},
    {"revive", "%s次"},
    {"yqsNum", "%s次"},
    {"yqsbindnum", "%s次"},
    {"doRedbag", "10次"},
    {"expAddlq", "%s次"},
    {"talkdes", ""},
    {"addcnt_zzzlsd", "%s次"},
    {"bosshome1", ""},
    {"bosshome2", ""},
    {"bosshome3", ""},
};

// Level 11 has two pictures, number 12 for gender 1 and 11 otherwise, which moves level 12 on to
// picture 13.
int pictureOf(int level) {
    if (level == 11) return HeroData::getGender() == 1 ? 12 : 11;
    return level == 12 ? 13 : level;
}

// The page of the VIP hub: each level's gift and privileges.
class VIPWelfarePanel final : public Screen {
public:
    explicit VIPWelfarePanel(const OpenArgs& open) : Screen(open) {
        for (int level = 1; level <= vip.top; ++level) addLevel(level);
        claim.onTap([this] { claimVipGift(selected); });
        // Needs the buttons from addLevel(), as it sets their focus. Level 0 has no button, so
        // such a player starts at 1.
        select(std::max(vip.level, 1));
        after(0.1, [this] { selectUnclaimed(); });
        follow(*this, ownVipLevel, [this] { showNewLevel(); });
    }

    void onEvent(const Event& event) override {
        if (!event.is("msg_finish", "MsgGetGiftResponse")) return;
        // The player may have selected another level since the request, so the red point goes by
        // the level in the request, and the page moves on only if the answer is for the selected
        // one.
        if (answeredRequest()) showRedPoint(answeredRequest()->fields[1].value.num());
        showClaim();
        if (answersRequest({Network::MsgGetGiftRequest, {anyValue, selected}})) selectUnclaimed();
    }

private:
    void onClosed() override { AudioFunc::playSound(SoundEffect::uiclose); }

    void showNewLevel() {
        vip = vipProgress();
        for (const auto& [level, button] : buttons) showRedPoint(level);
        if (hasChosen)
            showClaim();
        else
            selectUnclaimed();
    }

    void addLevel(int level) {
        Widget& button = levels.addItem();
        button.setName(format("Button_level%d", level));
        button.onTap([this, level] {
            hasChosen = true;
            select(level);
        });
        find<Label>("Label_level", &button).setText(format("VIP%d", level));
        buttons[level] = &button;
        showRedPoint(level);
    }

    void showRedPoint(int level) {
        // Without the test, buttons[level] would add a null entry for an unknown level.
        if (buttons.contains(level))
            find<Image>("red_point", buttons[level]).setVisible(isVipGiftWaiting(level, vip.level));
    }

    void select(int level) {
        selected = level;
        showClaim();
        for (const char* name : {"AtlasLabel_gift", "AtlasLabel_privilege"})
            find<DigitLabel>(name).setNumber(level);
        showPrivileges();
        showItems(layout(), "Image_item%d", g_gift_pack_table(gdVIP[level]["vipgifts"].num()),
                  {.tip = TipsType::TAG_Tips});
        for (const auto& [number, button] : buttons) button->setFocused(number == level);
    }

    void showPrivileges() {
        auto& list = find<ListView>("ListView_privileges");
        list.scrollTo({});
        list.clear();
        for (const auto& [key, shown] : privilegeLines) {
            const Value value = gdVIP[selected][key];
            // A missing value, 0 and "-" all count as a privilege that the level doesn't grant.
            if (value.isNothing() || value == Value(0) || value.isText("-")) continue;
            const TextRuns line = {{SystemFunc::getString(key), g_get_color("l")},
                                   {" " + format(shown, value.text()), g_get_color("g")}};
            list.addItem(std::make_unique<RichText>(line, 21, 400));
        }
    }

    void showClaim() {
        find<Image>("Image_picture")
            .setPicture(format("data-a/ui/unplist/vip_datu%d.png", pictureOf(selected)));
        find<Image>("Image_title").setPicture(format("word_vip%d.png", selected));
        showRedPoint(selected);
        // With an own level of 5, a level 4 whose gift no longer waits gets the stamp in place of
        // the button, while level 7 keeps a button that can't be used.
        const bool waits = isVipGiftWaiting(selected, vip.level), stamped = !waits && selected <= vip.level;
        find<Widget>("Image_stamp").setVisible(stamped);
        claim.setVisible(!stamped);
        setUsable(claim, waits);
        claim.removeChildren();
        if (waits) addEffect(claim, Effect::effect_begin_trip);
    }

    // Selects the highest level with an unclaimed gift, or the player's own level if there is none.
    void selectUnclaimed() {
        int level = vip.level;
        while (level > 0 && isVipGiftClaimed(level)) --level;
        // Nothing is unclaimed. A player at level 0 keeps the present selection, since 0 has no
        // button.
        if (level == 0) level = vip.level;
        if (!buttons.contains(level)) return;
        select(level);
        // The share of the scroll range. With a top of 15, level 6 gives 0, level 9 gives 8 / 10 =
        // 0.8, and level 15 gives 1.4, held at 1 below. With a top of 5 or less, the first case
        // applies to every level, so there is no division by zero.
        const float part =
            level - 1 <= levelsInSight ? 0 : (level - 1.0f) / static_cast<float>(vip.top - levelsInSight);
        levels.scrollTo({0, std::min(part, 1.0f) * levels.range().y});
    }

    VipProgress vip = vipProgress();
    int selected = 1;
    bool hasChosen = false; // the player has tapped a level
    std::map<int, Widget*> buttons;
    ListView& levels = find<ListView>("ListView_levels");
    Button& claim = find<Button>("Button_claim");
};

const ScreenOf<VIPWelfarePanel> registered{"VIPWelfarePanel"};

} // namespace
