/*
 * Feeds the selected pet with coins or honour, collars or ingots. A tap picks the food from what
 * the player holds, asks first where coins, honour or ingots are spent, and ends in feed, which
 * builds the request and decides whether a pending one blocks it. The answers come back as
 * notifications: the window then calls setPetIdx, and redraw compares the pet with shownLevel and
 * shownExp to choose the effects. Changes in the player's stocks take a shorter path, through
 * follow to showFood.
 */
#include "core/common_func.h"
#include "core/pets.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/stars.h"
#include "screens/pets/pet_page.h"

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int ingotQuestion = 16, honourQuestion = 17, oneKeyQuestion = 54, coinQuestion = 80;
// A gain must exceed 50 to play the effect, so exactly 50 plays nothing. VIP level 4 is the lowest
// that may feed many at once.
constexpr int largeGain = 50, oneKeyVip = 4;
constexpr const char* stars = "Image_Star%d";

bool hasCollar() { return CommonFunc::getItemCount(petCollar) > 0; }

// Coins are the only food whose price rises with each feeding, no matter which pet was fed.
RequestKind coinFeeding() { return {Network::MsgFeedPetRequest, {anyValue, attr_money}}; }

// These two feed a pet up to its next level, and each level costs more than the last.
RequestKind oneKeyFeeding() {
    // The first value is the pet's instance id and is left open, so a pending feeding of one pet
    // also blocks another. Joining both foods makes a pending collar feeding block an ingot one
    // too.
    return RequestKind(Network::MsgFeedPetRequest, {anyValue, PetFood::ManyCollars}) |
           RequestKind(Network::MsgFeedPetRequest, {anyValue, PetFood::ManyIngots});
}

// Every feeding awaits its notification, so that none is matched to a later feeding.
void feed(std::int64_t iid, int food) {
    // The instance id goes before the food. The request kinds above list their values in the same
    // order, so a change here must be made there as well.
    const Message request = Message(Network::MsgFeedPetRequest).int32(iid).int16(food);
    Outcome fed = Outcome::message(Network::MsgUpdPetLvlExpNotify);
    if (food == attr_money) {
        fed.settles = false; // the next price depends on the counter
        sendUnlessPending(coinFeeding(), request, {Outcome::counter(EID::mrcwjbpy), fed});
    } else if (oneKeyFeeding().covers(request)) {
        sendUnlessPending(oneKeyFeeding(), request, {fed});
    } else {
        // Single collars, single ingots and honour have no pending check, so quick taps send one
        // request each.
        sendRequest(request, {fed});
    }
}

// Callers with a question run this after the answer, so the balance is the one held at that moment
// and not the one held at the tap.
void feedIf(bool canPay, int shortageToast, std::int64_t iid, int food) {
    if (canPay)
        feed(iid, food);
    else
        uiNotify("", "", shortageToast);
}

void feedMany(std::int64_t iid, int food) {
    if (ownVipLevel() < oneKeyVip) return uiNotify("", "", Error::NotEnoughVipLevel);
    // One collar or the price of a single feeding is enough to send the request; the cost of the
    // whole level is not worked out here.
    feedIf(hasCollar() || ownIngots() >= gdGame::PetFeedGold(), Error::NotEnoughGold, iid, food);
}

// Feeds a pet with coins or honour, collars or ingots. Each tap sends at most one request.
class PetGrowPanel final : public PetPage {
public:
    explicit PetGrowPanel(const OpenArgs& open) : PetPage(open) {
        explainOnTap("petGrowExplainText");
        coinsOrHonour.onTap([this] {
            if (takesCoins)
                feedCoins(pet->iid);
            else
                feedHonour(pet->iid);
        });
        // A collar is used up without a question, while ingots need a yes. The choice is made anew
        // at each tap.
        collarOrIngots.onTap([this] {
            if (hasCollar()) return feed(pet->iid, PetFood::Collar);
            askFirst(*this, ingotQuestion, [iid = pet->iid] { feed(iid, attr_gold); },
                     {gdGame::PetFeedGold()});
        });
        find<Button>("Button_OneKeyUp").onTap([this] {
            // Checked before the question, because feed would drop the request after the player
            // had already agreed.
            if (isPending(oneKeyFeeding())) return;
            if (hasCollar()) return feedMany(pet->iid, PetFood::ManyCollars);
            askFirst(*this, oneKeyQuestion, [iid = pet->iid] { feedMany(iid, PetFood::ManyIngots); },
                     {gdGame::PetFeedGold()});
        });
        // showFood reads no pet, only the player's stocks, so it does not depend on setPetIdx
        // having run.
        follow(
            *this,
            [] {
                return std::tuple(coinFeedingsLeft(), getProp(attr_achievement),
                                  CommonFunc::getItemCount(petCollar), ownIngots());
            },
            [this] { showFood(); });
    }

private:
    // Both shown values are set before redraw, so the difference between two pets never counts as
    // progress. Going from a pet with 10 experience to one with 500 gives a gain of 0, not 490.
    void petChanged() override {
        shownLevel = pet->lvl;
        shownExp = pet->exp;
        redraw();
    }

    // Plays the effect of a new level or of new experience once, no matter which notification brings it.
    void redraw() override {
        // Must run before showExp, which overwrites shownExp. From 120 to 180 the gain is 60 and
        // the effect plays; a drop in experience gives a negative gain and plays nothing.
        if (pet->exp - shownExp > largeGain) addEffect(bar, Effect::petGain, true);
        find<Label>("Label_Name").setText(petName(*pet));
        find<Label>("Label_Lv").setText(format("(%d%s)", petGrade(pet->lvl), petText("petJie")));
        showStars(layout(), stars, petStar(pet->lvl),
                  {"data-a/ui/unplist/star_1.png", "data-a/ui/unplist/star_2.png"});
        showAttributes("MAX");
        showExp();
        showFood();
        // Stores the new level and compares the old one in a single step, so a second redraw at
        // the same level stops here.
        if (std::exchange(shownLevel, pet->lvl) == pet->lvl) return;
        if (Node* star = numbered(layout(), stars, petStar(pet->lvl)))
            addEffect(*star, Effect::sparkle, true);
    }

    void showExp() {
        shownExp = pet->exp;
        // A level that needs no experience shows a full bar, which also avoids a division by zero.
        // The division rounds down: 199 of 200 gives 99%, so 100% appears only when the bar is
        // full.
        const std::int64_t needed = gdPetGrow[pet->lvl]["exp"].num();
        const std::int64_t percent = needed > 0 ? pet->exp * 100 / needed : 100;
        bar.setPercent(static_cast<double>(percent));
        find<Label>("Label_Percent").setText(format("%d%%", percent));
    }

    void showFood() {
        // The tap handler reads this stored choice, so a tap always feeds what the button's title
        // last offered.
        takesCoins = coinFeedingsLeft() > 0;
        find<Label>("Label_HonorOrMoney")
            .setText(petText(takesCoins ? "petGrowResCnt_Money" : "petGrowResCnt_Honor"));
        find<Label>("Label_HonorOrMoneyCnt")
            .setNumber(takesCoins ? coinFeedingsLeft() : getProp(attr_achievement));
        coinsOrHonour.setTitle(petText(takesCoins ? "petGrowUpgrade_Money" : "petGrowUpgrade_Honor"));
        find<Label>("Label_XQCnt").setNumber(CommonFunc::getItemCount(petCollar));
        collarOrIngots.setTitle(petText(hasCollar() ? "petGrowUpgrade_XiangQuan" : "petGrowUpgrade_Gold"));
        find<Label>("Label_GoldCnt").setNumber(ownIngots());
    }

    void feedCoins(std::int64_t iid) {
        if (isPending(coinFeeding())) return;
        // The price grows with the count: after 3 feedings nth is 4, so the player needs four
        // times PetFeedMoney and the question is given 8.
        const std::int64_t nth = coinFeedingsDone() + 1;
        const auto pay = [=] {
            feedIf(CommonFunc::getRoleBindMoneycnt() >= gdGame::PetFeedMoney() * nth, Error::NotEnoughMoney,
                   iid, attr_money);
        };
        // If the count of feedings has moved on by the time of the answer, feedCoins starts again
        // and asks with the new price.
        askFirst(*this, coinQuestion, ifUnchanged(coinFeedingsDone, pay, [this, iid] { feedCoins(iid); }),
                 {std::to_string(2 * nth)});
    }

    void feedHonour(std::int64_t iid) {
        // This price does not depend on earlier feedings, so there is no ifUnchanged, only the
        // balance check after the answer.
        const auto pay = [=] {
            feedIf(getProp(attr_achievement) >= gdGame::PetFeedHonor(), Error::NotEnoughHonor, iid,
                   attr_achievement);
        };
        askFirst(*this, honourQuestion, pay, {gdGame::PetFeedHonor()});
    }

    int shownLevel = 0;
    std::int64_t shownExp = 0;
    bool takesCoins = false;
    // These references are found before the constructor's body runs, which already attaches
    // handlers to them.
    ProgressBar& bar = find<ProgressBar>("ProgressBar_Exp");
    Button& coinsOrHonour = find<Button>("Button_HonorOrMoneyUp");
    Button& collarOrIngots = find<Button>("Button_XQOrGoldUp");
};

const ScreenOf<PetGrowPanel> registered{"PetGrowPanel"};

} // namespace
