/*
 * Shows a list of the VIP levels and, for the chosen one, its gift, bonuses and claim button.
 * showProgress() rebuilds the list, choose() marks a level and showLevel() fills the rest. They
 * share `vip`, a snapshot that showNewProgress() replaces, `chosen`, and `frames`, which points
 * into the list's items. So each rebuild of the list has to be followed by choose(), or the frames
 * of the new items aren't set.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/money/vip_parts.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Values of an entry's `type`. Lower ones depend on neither job nor gender, and itemOf() leaves
// out higher ones.
constexpr int byJob = 1, byGender = 2;

// Goes through three tables: the level names an item, the item its gift pack, and the pack its
// entries.
Value giftEntries(int level) {
    return gdGiftPacks[gdItems[gdVIP[level]["giftpackid"].num()]["gift"].num()]["items"];
}

Reward itemOf(const Value& entry) {
    if (entry["type"].num() > byGender) return {};
    const Reward item = rewardOf(entry, {"iid", "count"});
    return {item.item, item.count};
}

const char* showcaseSuffix(const Value& entry) {
    const int job = HeroData::getJob();
    if (entry["type"].num() == byJob) return job == 2 ? "fashi" : job == 3 ? "daoshi" : "zhanshi";
    if (entry["type"].num() == byGender) return HeroData::getGender() == 2 ? "woman" : "man";
    return "0";
}

// All VIP levels on one page. No screen of the layer opens it.
class VipPanel final : public Screen {
public:
    explicit VipPanel(const OpenArgs& open) : Screen(open) {
        keepMainInterfaceHidden();
        popIn(layout());
        setUpButtons();
        addEffect(showcase, Effect::vipShowcase);
        levels.setModel(loadWidget("VipLvItem"));
        showProgress();
        choose(std::max(vip.level, 1));
        follow(*this, vipProgress, [this] { afterTouch(levels, [this] { showNewProgress(); }); });
        // The message starts with a number that isn't needed here but has to be read to reach the
        // property id behind it. A change of attr_recharge_gift redraws the level, and with it the
        // claim button.
        onMessage(Network::MsgUpdPlayerPropsDataNotify, [this](MessageReader& in) {
            in.int32();
            if (in.int16() == EntityProp::attr_recharge_gift) showLevel(chosen);
        });
    }

private:
    void setUpButtons() {
        closeOnTap("Button_close");
        auto& recharge = find<Button>("Button_recharge");
        addScaledEffect(recharge, Effect::vipButtonGlow, 0.7f, 0.8f);
        recharge.onTap([this] {
            openScreen("RechargePanel");
            close();
        });
        auto& privileges = find<Button>("Button_privilege");
        addEffect(privileges, Effect::vipShowcase);
        privileges.onTap([] { openScreen("VipPrivilegePanel"); });
    }

    void showNewProgress() {
        // Has to be worked out before `vip` is replaced. A player at 3 who looks at 3 and rises to
        // 5 is moved to 5; one who looks at 1 stays there.
        const bool showsOwnLevel = chosen == std::max(vip.level, 1);
        vip = vipProgress();
        showProgress();
        choose(showsOwnLevel ? std::max(vip.level, 1) : chosen);
    }

    void showProgress() {
        find<Image>("Image_level").setPicture(format("data-a/ui/unplist/bg_vip_%d.png", vip.level));
        find<Image>("Image_nextLevel").setPicture(format("data-a/ui/unplist/bg_vip_%d.png", vip.level + 1));
        showVipBar(layout(), vip);
        levels.clear();
        for (int level = 1; level <= vip.top; ++level) {
            Widget& item = levels.addItem();
            auto& label = find<Label>("Label_level", &item);
            label.setText(format("VIP%d", level));
            auto& ground = find<Image>("Image_ground", &item);
            ground.onTap([this, level] {
                if (level != chosen) choose(level);
            });
            // The old pointers belong to the cleared items, so each level's entry is written anew.
            frames[level] = &find<Widget>("Image_frame", &item);
            if (level <= vip.level) continue;
            ground.setPicture("vip_weijihuo.png");
            label.setColour({150, 150, 150});
        }
    }

    void choose(int level) {
        chosen = level;
        for (const auto& [number, frame] : frames) frame->setVisible(number == level);
        showLevel(level);
    }

    void showLevel(int level) {
        const Value row = gdVIP[level];
        // What is still to recharge is counted to the viewed level if that is ahead, else to the
        // next one: at level 3, a look at 2 gives 4 and a look at 6 gives 6. At the top the viewed
        // level is used, as there is no next.
        const int target = level > vip.level || vip.isTop() ? level : vip.level + 1;
        find<RichText>("Rich_recharge").setRuns(stillToRecharge(vip.missingFor(target)));
        find<RichText>("Rich_level").setRuns(nobleLevel(target));
        find<Label>("Label_title").setText(row["showreward"].text());
        showGift(level);
        showClaim(level);
        find<Label>("Label_attributes")
            .setText(format("攻击 防御\n固定上升%d点\n\n总属性上升%d%%", row["atkadd"], row["attradd"]));
        find<Label>("Label_exp").setText(format("经验加成增加%d%%", row["killmonster"]));
    }

    void showGift(int level) {
        const Value entries = giftEntries(level);
        if (itemOf(entries[1]).item)
            showcase.setPicture(format("data-a/ui/unplist/v%d_%s.png", level, showcaseSuffix(entries[1])));
        std::vector<Reward> items;
        // An entry that is left out still goes in as an empty reward, so the later ones keep their
        // slot numbers.
        for (const Value& entry : entries.list()) items.push_back(itemOf(entry));
        showItems(layout(), "Image_item%d", items);
    }

    void showClaim(int level) {
        auto& button = find<Button>("Button_claim");
        const bool waits = isVipGiftWaiting(level, vip.level);
        const int title = level > vip.level ? 3 : waits ? 2 : 1;
        find<Image>("Image_claim").setPicture(format("data-a/ui/unplist/label_btn_fuli%d.png", title));
        setUsableWithPicture(button, waits);
        // Takes off the glow of an earlier call, which would otherwise pile up with each level
        // shown.
        button.removeChildren();
        if (waits) addScaledEffect(button, Effect::vipButtonGlow, 0.7f, 0.8f);
        button.onTap([level] { claimVipGift(level); });
    }

    VipProgress vip = vipProgress();
    int chosen = 0;
    std::map<int, Widget*> frames;
    ListView& levels = find<ListView>("ListView_levels");
    Image& showcase = find<Image>("Image_showcase");
};

const ScreenOf<VipPanel> registered{"VipPanel"};

} // namespace
