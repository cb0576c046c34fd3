/*
 * Pays out the time spent offline, through screens that end in the same claim helper.
 * SpecialOffersPanel offers the experience in three tiers and also sits inside
 * EveryDaySalaryPanel, which shows sign-in figures around it. OffLineExpPanel offers the
 * experience too, and with it the materials of missed instances. The paid experience tiers pass
 * through a question before anything is sent, and the screens redraw what depends on the VIP level
 * when that changes. Amounts come from event counters and tables, so a redraw needs no stored
 * result.
 */
#include "core/clock.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/money/welfare.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int tiers = 3, priceQuestion = 120, expQuestion = 83, materialQuestion = 91, levelIsFull = 12032;

// There is only one claim, so no tier can be claimed while another is pending.
void claim(int function, int tier) { sendUnlessPending(function, functionRequest(function, tier)); }
void claimExp(int tier) { claim(FuncProp::GetOfflineExp, tier); }

// Claims experience for the time offline: the single amount for free, or twice or five times as
// much for a price.
class SpecialOffersPanel final : public Screen {
public:
    explicit SpecialOffersPanel(const OpenArgs& open) : Screen(open) {
        button(1).onTap([] { claimExp(1); });
        button(2).onTap([this] { ask(2, "两倍"); });
        button(3).onTap([this] { ask(3, "五倍"); });
        initUI();
        follow(
            *this, [] { return std::pair(ownVipLevel(), offlineSeconds()); }, [this] { initUI(); });
    }

private:
    // It has no close button. Opened on its own, it closes with a touch outside.
    void onOpened() override {
        // Inside EveryDaySalaryPanel the owner is the outer screen, so this returns and leaves the
        // position that the outer screen sets. Without the check the panel would jump to the
        // middle and close with a touch on its surroundings.
        if (&flightOwner(*this) != this) return;
        layout().setPosition(fromWorld({canvasSize.w / 2, canvasSize.h / 2}));
        closeOnTouchOutside();
    }

    Button& button(int tier) { return find<Button>(format("Button_get%d", tier)); }

    void initUI() {
        const std::int64_t seconds = offlineSeconds();
        // Splits the seconds into three labels: 7384 gives 2 hours, then 184 left over, which is 3
        // minutes, and 4 seconds.
        find<Label>("Label_hours").setNumber(seconds / Seconds::hour);
        find<Label>("Label_minutes").setNumber(seconds % Seconds::hour / 60);
        find<Label>("Label_seconds").setNumber(seconds % 60);
        for (int tier = 1; tier <= tiers; ++tier) {
            const std::int64_t exp = offlineClaim(tier).exp;
            find<Label>(format("Label_exp%d", tier)).setNumber(exp);
            // The tier number doubles as the lowest VIP level: tier 2 needs level 2 and tier 3
            // needs level 3, while tier 1 is open to everyone. With no experience to claim, all
            // three buttons are unusable.
            setUsable(button(tier), exp > 0 && (tier == 1 || ownVipLevel() >= tier));
        }
    }

    void ask(int tier, const char* multiple) {
        // Spares the player a question whose confirmation would send nothing, because claim also
        // refuses to send while a request is pending.
        if (isPending(FuncProp::GetOfflineExp)) return;
        // The price in the question is read when it opens. Confirming sends only the tier, and
        // declining leads back to the main interface.
        openFloatPanel(*this, priceQuestion,
                       [tier](bool confirmed) {
                           if (confirmed)
                               claimExp(tier);
                           else
                               showMainInterface();
                       },
                       {ownVipLevel(), offlineClaim(tier).price, multiple});
    }
};

// A summary of the sign-in, beside the offline experience.
class EveryDaySalaryPanel final : public Screen {
public:
    explicit EveryDaySalaryPanel(const OpenArgs& open) : Screen(open) {
        darkCover();
        // addScene can return null, in which case the sign-in figures are shown without the
        // offers.
        if (Screen* claim = addScene(layout(), "SpecialOffersPanel")) claim->setPosition({230, 10});
        find<Label>("Label_TimeTitle").setText(dateText(static_cast<std::int64_t>(Clock::device())));
        find<Label>("Label_OpenDay").setNumber(getWorldBeginDays());
        find<Label>("Label_AddUpSigneDay").setNumber(signedDayCount());
        CommonFunc::addCoverPart(*this, {80, 45, 240, 140});
        closeOnTap("Button_exit");
        showVip();
        follow(*this, ownVipLevel, [this] { showVip(); });
    }

private:
    void onClosed() override { showMainInterface(); }

    void showVip() {
        find<Label>("Label_VipLv").setNumber(ownVipLevel());
        const std::int64_t allowed = gdVIP[ownVipLevel()]["registerexcnt"].num();
        // Here z counts the extra sign-ins already used. With 5 allowed and 2 used the label reads
        // 3/5, and it turns red once none is left.
        const std::int64_t left = allowed - eventCounter(EID::gfmrqd).z;
        count.setText(format("%d/%d", left, allowed));
        count.setVisible(ownVipLevel() >= 2);
        count.setColour(left == 0 ? *g_get_color("r") : countColour);
        // The count appears from VIP level 2; below that, the caption gives way to a text from the
        // layout table. The leading :: is needed because plain layout would name the screen's own
        // method.
        caption.setText(ownVipLevel() >= 2 ? captionOfCount
                                           : ::layout["everydaysalary.label.patchsignEx"].text());
    }

    Label &caption = find<Label>("Label_28"), &count = find<Label>("Label_ExtraSigned");
    // Together with countColour, this keeps what the layout file gave the labels, so that showVip
    // can restore it after a change of level. Both must be declared after the labels they read,
    // and they are filled before the constructor body first calls showVip.
    const std::string captionOfCount = caption.text();
    const Colour countColour = count.colour();
};

// Pairs a row of gdMaps with the event counter whose y tells how many runs were missed.
struct MaterialInstance {
    int map, event;
    std::int64_t missed() const { return eventCounter(event).y; }
};
// The order here is also the order in which the materials fill the slots.
constexpr MaterialInstance instances[] = {{1079, 10608}, {1080, 10609}, {1081, 10610},
                                          {1084, 10612}, {1083, 10611}, {1030, 10613}};

// The older screen for this claim, which also pays out the materials of yesterday's missed instances.
class OffLineExpPanel final : public Screen {
public:
    explicit OffLineExpPanel(const OpenArgs& open) : Screen(open) {
        closeOnTap("Button_close");
        for (int tier = 1; tier <= tiers; ++tier) {
            expButton(tier).onTap([this, tier] { tapExp(tier); });
            itemButton(tier).onTap([this, tier] {
                if (isPending(FuncProp::GetOfflineItem)) return;
                askFirst(*this, materialQuestion, [tier] { claim(FuncProp::GetOfflineItem, tier); });
            });
        }
        onMessage(Network::MsgFuncDataOperatorResponse, [this](MessageReader& in) {
            // The reads must keep this order, function before result, as each takes the next 16
            // bits of the message.
            const std::int64_t function = in.int16(), result = in.int16();
            const bool isOwn = function == FuncProp::GetOfflineExp || function == FuncProp::GetOfflineItem;
            if (isOwn && result == Error::Success) refresh();
        });
        showMaterials();
        refresh();
        follow(*this, ownVipLevel, [this] { refresh(); });
    }

private:
    static constexpr std::int64_t expPerMinute = 20000;
    // The counter holds seconds. Only whole minutes count, so 59 seconds offline are treated as
    // nothing to claim.
    static std::int64_t minutes() { return eventCounter(EID::lxjy).x / 60; }
    static std::string word(const char* key) { return getLayoutString("common", key); }

    void onClosed() override { showMainInterface(); }
    Button& expButton(int tier) { return find<Button>(format("Button_GetExp%d", tier)); }
    Button& itemButton(int tier) { return find<Button>(format("Button_GetItem%d", tier)); }

    // Nothing to claim is reported first, for any tier. The first tier is then sent at once, and
    // the other two ask before they are sent.
    void tapExp(int tier) {
        if (minutes() <= 0) return uiNotify("", "", Error::HasNotOffExp);
        if (tier == 1) return claimExp(tier);
        if (isPending(FuncProp::GetOfflineExp)) return;
        askFirst(*this, expQuestion, [tier] {
            // A true result stops the claim and shows the notice levelIsFull instead. It is
            // checked after the confirmation, so it uses the state at that moment.
            if (checkCanGetOffExp())
                uiNotify("", "", levelIsFull);
            else
                claimExp(tier);
        });
    }

    void showMaterials() {
        std::vector<Reward> materials;
        double price = 0;
        for (const MaterialInstance& instance : instances) {
            // Missed runs are charged at the map's price. The sum stays fractional until the
            // labels are set.
            price += gdMaps[instance.map]["crossPrice"].real() * static_cast<double>(instance.missed());
            // Items 1 and 2 are left out. The rest pay six tenths, rounded down for each run
            // before multiplying: a count of 3 gives 1, so two missed runs give 2, not 3. An
            // instance with no missed run still takes its slots, with a count of 0.
            for (const Reward& run : rewardsIn(gdMaps[instance.map]["crossreward"]))
                if (run.item != 1 && run.item != 2)
                    materials.push_back({run.item, instance.missed() * (run.count * 6 / 10)});
        }
        // Slots are numbered from 1, and materials for which the layout has no slot are skipped.
        for (int k = 1; k <= std::ssize(materials); ++k)
            if (auto* slot = numbered<Widget>(layout(), "Image_Item%d", k))
                showMaterial(*slot, materials[k - 1]);
        // The price is multiplied by the tier and cut to a whole number: 12.5 shows as 25 and 37.
        for (const int tier : {2, 3})
            find<Label>(format("Label_ItemGold_%d", tier)).setNumber(static_cast<std::int64_t>(tier * price));
    }

    // Draws the count itself, because an icon leaves out a count of 0 and would so promise one item.
    static void showMaterial(Widget& slot, const Reward& material) {
        showItem(slot, {material.item, 1});
        for (const NodePtr& icon : slot.children()) icon->setScale(0.8f);
        auto& count = slot.add<DigitLabel>("data-a/ui/unplist/word_wupinshuliang.png", Size{11, 13});
        count.setName("AtlasLabel_count");
        count.setNumber(material.count);
        // The anchor lies on the right edge, so longer numbers grow to the left and stay inside
        // the slot.
        count.setAnchor({1, 0});
        count.setPosition({slot.size().w - 6, 4});
    }

    void refresh() {
        // Below VIP level 1 the bonus label previews level 1, but the experience further down
        // leaves that bonus out.
        const std::int64_t exp = minutes() * expPerMinute,
                           shownVip = std::max<std::int64_t>(ownVipLevel(), 1);
        const std::int64_t bonus = gdVIP[shownVip]["killmonster"].num();
        const std::string hours = minutes() >= 60 ? format("%d%s", minutes() / 60, word("hour")) : "";
        find<Label>("Label_time").setText(format("%s%d%s", hours, minutes() % 60, word("minute")));
        // Multiplies before dividing, to keep the percentage exact: 90 minutes give 1800000, and a
        // bonus of 20 makes that 2160000.
        find<Label>("Label_exp").setNumber(exp * (100 + (ownVipLevel() > 0 ? bonus : 0)) / 100);
        find<Label>("Label_bonus").setText(format(word("text12"), shownVip, bonus));
        const bool hasMissed = std::ranges::any_of(instances, [](auto& one) { return one.missed() > 0; });
        for (int tier = 1; tier <= tiers; ++tier) {
            // Rounds the price up by adding divisor - 1. For 100 minutes exp is 2000000, so tier 2
            // costs 2000000 / 300000, rounded up to 7, and tier 3 costs 4000000 / 450000, rounded
            // up to 9. Tier 1 comes out as 0.
            const std::int64_t divisor = 150000 * tier, price = (exp * (tier - 1) + divisor - 1) / divisor;
            find<Label>(format("Label_ExpGold%d", tier)).setText(format("%d%s", price, word("gold")));
            if (minutes() <= 0) disable(expButton(tier));
            if (!hasMissed) disable(itemButton(tier));
        }
    }

    static void disable(Button& button) {
        setUsable(button, false);
        button.setColour({100, 100, 100});
        // refresh can disable the same button many times. A child already on the button ends the
        // work here, so the word image is not added twice. At hero level 1 the button keeps its
        // title.
        if (HeroData::getLevel() == 1 || !button.children().empty()) return;
        button.setTitle("");
        placeIcon(button, std::make_unique<Image>("data-a/ui/unplist/word_weidatiaojian.png"));
    }
};

const ScreenOf<SpecialOffersPanel> offers{"SpecialOffersPanel"};
const ScreenOf<EveryDaySalaryPanel> salary{"EveryDaySalaryPanel"};
const ScreenOf<OffLineExpPanel> olderClaim{"OffLineExpPanel"};

} // namespace
