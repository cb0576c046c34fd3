/*
 * Shows ten gift packs in a strip, lets the player pick one and asks the server for it. Which
 * gifts are claimed comes from one hero property; the page draws from a copy that only redraw
 * renews, but checks an answer against the property itself. A tap on the button goes through
 * claim, which remembers the awaited gift and may move on to the next. A confirmed answer lets the
 * pack fly and redraws after the flight.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "logic/events/event_counter.h"
#include "logic/guild/guild_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/glide.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <utility>

namespace {

struct LevelGift {
    int level, cost;
};
constexpr LevelGift gifts[] = {{25, 300}, {30, 750}, {32, 500}, {35, 300}, {45, 300},
                               {55, 300}, {58, 300}, {60, 500}, {65, 300}, {70, 200}};
// Gifts count from 1, and their boxes and descriptions are numbered in the same order. Gift 3 is
// gifts[2] with level 32, has box 50192 + 3 - 1 = 50194 and help text 66 + 3 - 1 = 68.
constexpr int giftCount = std::size(gifts), firstBox = 50192, firstDescription = 66;
constexpr int levelForAll = 70, lastInSight = 6;
constexpr double flightSeconds = 2.8, scrollSeconds = 1;
constexpr Point flightFrom{108, 139};

std::int64_t claimedNow() { return HeroData::getProp(EntityProp::attr_get_graduation_gift); }
std::int64_t boxOf(int gift) { return firstBox + gift - 1; }

// Ten packs, one for each of ten levels. The page checks no conditions: the server decides.
class LevelGiftsPage final : public Screen {
public:
    explicit LevelGiftsPage(const OpenArgs& open) : Screen(open) {
        for (int gift = 1; gift <= giftCount; ++gift)
            entryOf(gift).onTap([this, gift] {
                select(gift);
                showClaim();
            });
        // The next gift may be shown at once, and a double tap must not claim that one, too.
        accept.onTap([this] {
            if (!isPending(FuncProp::get_graduation_gift)) claim();
        });
        redraw();
        follow(*this, HeroData::getLevel, [this] { showLevel(); });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::get_graduation_gift) return;
        const int gift = std::exchange(awaited, 0);
        // Success alone isn't enough: the property must show the awaited gift as claimed, or
        // nothing flies.
        if (result != Error::Success || !isClaimed(claimedNow(), gift)) return;
        flyItems(*this, {{boxOf(gift), 1}}, {.from = flightFrom});
        after(flightSeconds, [this] { redraw(); });
    }

private:
    Widget& entryOf(int gift) { return find<Widget>(format("Image_1_%d", gift)); }

    void showLevel() {
        for (int gift = 1; gift <= giftCount; ++gift)
            entryOf(gift).setGrey(HeroData::getLevel() < gifts[gift - 1].level);
    }

    void redraw() {
        showLevel();
        claimed = claimedNow();
        // Gifts can be claimed out of order: with 1, 2 and 4 claimed, this stops at 3. With all
        // ten claimed it reaches 11, and the page stays with the gift chosen so far, which is 1 on
        // opening.
        int first = 1;
        while (first <= giftCount && isClaimed(claimed, first)) ++first;
        if (first <= giftCount)
            select(first);
        else
            showContents();
        showClaim();
    }

    void select(int gift) {
        number = gift;
        if (glow) glow->remove();
        glow = addEffect(entryOf(gift), Effect::iconShine);
        showContents();
        find<DigitLabel>("AtlasLabel_32").setNumber(gifts[gift - 1].level);
        find<DigitLabel>("AtlasLabel_15").setNumber(gifts[gift - 1].cost);
        find<Label>("Label_packname").setText(SystemFunc::getString(format("lihe_gift%d", gift)));
    }

    void showContents() {
        find<Label>("Label_33").setText(helpText(firstDescription + number - 1));
        find<Image>("Image_chosen").setPicture(format("img_lihe%d.png", number));
        auto& frame = find<Widget>("Image_11");
        frame.removeChildren();
        if (NodePtr icon = CommonFunc::getItemIcon(boxOf(number))) placeIcon(frame, std::move(icon));
    }

    void showClaim() {
        find<Widget>("Image_hasget").setVisible(isClaimed(claimed, number));
        accept.setEnabled(!isClaimed(claimed, number));
    }

    // A player who can claim all gifts sees the next one without waiting for the answer.
    void claim() {
        // A gift that was claimed before the request isn't awaited, as its mark in the property
        // would prove nothing about this answer.
        awaited = isClaimed(claimedNow(), number) ? 0 : number;
        sendOnce(FuncProp::get_graduation_gift, number);
        if (HeroData::getLevel() < levelForAll || !GuildData::hasGuild() || number == giftCount) return;
        // From gift 6 on, the next one lies beyond lastInSight, so the strip has to move before
        // the player can see the selection.
        if (number >= lastInSight) scrollToEnd();
        select(number + 1);
    }

    void scrollToEnd() {
        // Ends an earlier glide first, so that two of them don't pull on the strip when claims
        // follow quickly.
        strip.stop(scrolling);
        scrolling = glideTo(strip, strip.range(), scrollSeconds);
    }

    int number = 1, awaited = 0, scrolling = 0;
    std::int64_t claimed = 0; // as of the last redraw
    NodeRef<> glow;
    ListView& strip = find<ListView>("ListView");
    Button& accept = find<Button>("Button_accept");
};

const ScreenOf<LevelGiftsPage> registered{{"OS_bhlbPanel", nullptr, "GiftPackagePanel"}};

} // namespace
