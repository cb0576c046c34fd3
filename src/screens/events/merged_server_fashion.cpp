// The fashion that a server sells in the week after its first merge.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "logic/role/hero_data.h"
#include "screens/events/offer_page.h"
#include "screens/parts/effect.h"

namespace {

constexpr std::int64_t weapon = 50539, mensOutfit = 50537, womensOutfit = 50538, price = 39800;
constexpr int female = 2;

Offer fashion() {
    const std::int64_t outfit = HeroData::getGender() == female ? womensOutfit : mensOutfit;
    return {.goods = {{weapon, 1, true}, {outfit, 1, true}},
            .price = price,
            .isBought = HeroData::getProp(EntityProp::attr_ms_buy_fashion) == 1};
}

void showLook(Image& slot, const Reward& good) {
    const char* icon = good.item == weapon ? "w_czwq-002" : good.item == womensOutfit ? "d_008" : "d_007";
    slot.setPicture(std::string("data-a/icon/") + icon + "icon.png");
    slot.onTap([good] { CommonFunc::showItemTips(good.item, good.bound, 0); });
    addEffect(slot, Effect::qualityGlow4);
}

// On purpose, this count-down always shows one second less than is left.
EventTime firstWeek() { return {.left = until(mergedOrOpenedAt() + Seconds::week - 2)}; }

const OfferPage pages[] = {
    {.screen = "MS_myszgmPanel",
     .offer = fashion,
     .function = FuncProp::buy_fashion,
     .question = {.goldTest = std::nullopt},
     .successMeansBought = true,
     .time = {.days = firstWeek, .countDown = "Label_232"},
     .showpieces = {{"Panel_model", [] { return CommonFunc::createEffectSprite(Effect::fashionPreview); }}},
     .slots = {"Image_reward2", "Image_reward3"},
     .showGood = showLook},
};

const ScreensOf<OfferPagePanel> registered{pages};

} // namespace
