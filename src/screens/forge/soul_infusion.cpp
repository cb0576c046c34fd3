/*
 * Raises the soul level of one piece with stones and coins, by single taps or by an automatic
 * repetition, and shows the piece's attributes now and at the next level. Both ways end in infuse,
 * which sends a request; onAnswer then shows the gain and redraws the page. The level at the last
 * redraw is kept to tell whether an answer brought a rise, so the gain has to be shown before the
 * redraw. The repetition is stopped by a refusal, by a newly picked piece and on the way to the
 * shop.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/forge_scan.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/tables/id_sets.h"
#include "screens/forge/gain_effects.h"
#include "screens/forge/two_list_page.h"
#include "screens/parts/attributes.h"
#include "screens/parts/auto_repeat.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/stars.h"
#include "screens/parts/tier_popup.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"

namespace {

constexpr StarRounds blueStars{"img_blueStar_di.png", "img_blueStar.png", "img_blueStar1.png",
                               "img_blueStar2.png"};

// The table has one row per level, counted from 1, so its length is the highest level.
std::int64_t topLevel() { return static_cast<std::int64_t>(gdEquipZhuhun.value().length()); }

// The level's share of the piece's own attribute ranges, then the level's bonus for the player's job.
std::vector<AttributeLine> soulLines(const Value& piece, std::int64_t level) {
    constexpr IdSet ranges{5, 7, 9, 11, 13};
    constexpr std::int64_t whole = 10000;
    const Value levels = gdEquipZhuhunValue[piece["type"].num()];
    const auto share = [&](const Value& end) {
        // attrper counts in parts of 10000, and the result is rounded up: with attrper 1500 and an
        // end of 33, (49500 + 9999) / 10000 gives 5, where plain division would give 4.
        return (levels[level]["attrper"].num() * end.num() + whole - 1) / whole;
    };
    std::vector<AttributeLine> lines;
    for (const Value& entry : piece["attr"].list())
        if (ranges(entry["type"].num()))
            lines.emplace_back(attributeLine(entry)).value =
                format("%d-%d", share(entry["min"]), share(entry["max"]));

    // Level 0 has no bonus yet. It borrows the entries of level 1 for their names and shows 0 as
    // their value.
    const Value entries = levels[level ? level : 1]["attr"];
    // The entries are three blocks of equal size, one per job. With 12 entries, job 2 skips 4 and
    // reads entries 5 to 8.
    const std::size_t perJob = entries.length() / 3, before = perJob * (HeroData::getJob() - 1);
    for (std::size_t i = before + 1; i <= before + perJob; ++i)
        lines.emplace_back(attributeLine(entries[i])).value = level ? entries[i]["data"].text() : "0";
    return lines;
}

// Raises the soul level of a piece. Costs that the player can't pay are only shown in red: the server
// decides.
class SoulInfusion final : public TwoListPage {
public:
    explicit SoulInfusion(const OpenArgs& open)
        : TwoListPage(open, {{"Image_item1_2", leftMark}},
                      {{{SortBagType::Role_Bag, TAGType::TYPE_EquipZhuHun_Bag},
                        {SortBagType::Self_Bag, TAGType::TYPE_EquipZhuHun_Bag}}}) {
        find<Button>("Button_qh_0").onTap([this] { infuse(); });
        find<Image>("Image_stone").onTap([] {
            CommonFunc::showItemTips(soulStone, false, TipsType::TAG_Tips);
        });
        find<Button>("Button_Hunshi")
            .onTap(bonusPopupOpener(*this, "ShowSoulStoneSuiteInfoPanel", {HeroData::getJob(), false}, -130));
        offerHelp(find<Button>("Button_help_1"), *this, 88);
        offerStones();
        onChanged();
        // Stones and coins can change without an answer to this page, so the costs follow them.
        // The attributes and stars don't depend on either and aren't redrawn here.
        follow(
            *this, [] { return std::pair(CommonFunc::getItemCount(soulStone), ownCoins()); },
            [this] { showCosts(); });
    }

    void onEvent(const Event& event) override {
        TwoListPage::onEvent(event);
        if (isRefusal(event, "MsgFuncDataOperatorResponse")) repeat.stop();
    }

    void onAnswer(int function, int result) override {
        // The piece may have been taken out while the request was on the way. Then there is no
        // gain to show.
        if (function != FuncProp::equip_zhuhun || result != Error::Success || !piece(Left)) return;
        // Has to come before onChanged, which sets levelSeen to the present level. With levelSeen
        // 4 and a level of 5, hasRisen is true here and would be false after the redraw.
        gains.show({.exp = exp(), .hasRisen = level() > levelSeen, .usualGain = usualGain()});
        onChanged();
        AudioFunc::playSound(SoundEffect::shengjie);
    }

    void onNoAnswer(const Message& request) override { repeat.onNoAnswer(request); }

private:
    std::int64_t level() const { return piece(Left)->value(ItemProp::Item_SoulLevel); }
    std::int64_t exp() const { return piece(Left)->value(ItemProp::Item_SoulExp); }
    bool isAtTop() const { return piece(Left) && level() >= topLevel(); }

    void offerStones() {
        const auto buy = [this] {
            repeat.stop();
            openScreen("ShopPanel", 1, soulStone);
        };
        auto& more = find<Button>("Button_71");
        g_AdjustSelecteImageToPress(more, "zhuhun_huoqu.png");
        offerWays(more, *this, {eliteWay(), bossWay(), {"商城购买", 0, buy}, mysteriousShopWay([this] {
                                    repeat.stop();
                                })});
    }

    void putIn(const ItemPtr& picked) override {
        // The repetition stops first, or it would go on with the new piece. The count of gains
        // starts after fill, because exp reads the piece in the slot.
        repeat.stop();
        fill(Left, picked);
        gains.countFrom(exp());
    }

    void takeOut(int slot) override {
        if (repeat.isRunning())
            g_client_errorcode_notify("error_take_out_soul_equip");
        else
            empty(slot);
    }

    void infuse() {
        if (piece(Left)) g_send_func_msg(FuncProp::equip_zhuhun, piece(Left)->iid, replace.isTicked());
    }

    // Read from the row of the next level. At the top there is no such row, hence the empty
    // result.
    std::optional<std::int64_t> usualGain() const {
        if (isAtTop()) return {};
        return gdEquipZhuhun[level() + 1]["addexpmax"].num();
    }

    void onChanged() override {
        levelSeen = level();
        showBadgeOn(board(Left), Badge::Soul, level());
        find<Widget>("Panel_10stars_0").setVisible(bool(piece(Left)));
        showStarsOfLevel(layout(), "Image_star%d", level(), blueStars);
        showColumns();
        showCosts();
        for (const char* name :
             {"Panel_Costs", "Image_stone", "CheckBox_replace_0", "Button_qh_0", "Button_zdqh_0"})
            find<Widget>(name).setEnabled(!isAtTop());
        find<Widget>("Image_bar_bg_0").setVisible(isAtTop());
    }

    void showColumns() {
        const Value row = gdItems[piece(Left)->sid];
        const auto now = soulLines(row, level());
        AttributeLabels labels{.name = "Image_ attribute%d/Label_name",
                               .value = "Image_ attribute%d/Label_attr",
                               .shownWith = {"Image_ attribute%d"}};
        showAttributes(layout(), labels, now);
        labels.first = 11;
        showAttributes(layout(), labels, isAtTop() ? atMax(now) : soulLines(row, level() + 1));
        // The loop ends when the layout has no arrow with the next number. Arrows beyond the last
        // attribute line are hidden, and at the top level so are the others.
        for (int i = 1; Node* arrow = numbered(layout(), "Image_arrow_top%d", i); ++i)
            arrow->setVisible(i <= std::ssize(now) && !isAtTop());
    }

    void showCosts() {
        // The costs stand in the row of the next level. With an empty slot or at the top level
        // there is none, and the held experience and stones are shown as 0.
        const Value step = piece(Left) ? gdEquipZhuhun[level() + 1] : Value();
        showProgress(find<ProgressBar>("ProgressBar"), exp(), step["reqexp"].num());
        find<Label>("Label_left1").setNumber(step ? exp() : 0);
        find<Label>("Label_right1").setNumber(step["reqexp"].num());
        showNeed(find<Label>("Label_left"), find<Label>("Label_mid"), find<Label>("Label_right"),
                 step ? CommonFunc::getItemCount(soulStone) : 0, step["reqitemcnt"].num());
        showCost(find<Label>("Label_gold"), ownCoins(), step["reqmoney"].num());
    }

    CheckBox& replace = find<CheckBox>("CheckBox_replace_0");
    // The last function is the condition for repeating: it turns false when the slot is empty or
    // the piece has reached the top.
    AutoRepeat repeat{find<Button>("Button_zdqh_0"), FuncProp::equip_zhuhun, [this] { infuse(); },
                      [this] { return piece(Left) && !isAtTop(); }};
    GainEffects gains{{.bigGain =
                           [this] {
                               playEffect(Effect::bigGain, {300, 165});
                           },
                       .rise =
                           [this] {
                               return playEffect(Effect::soulRose, {300, 400});
                           },
                       .riseSeconds = 0.5}};
    std::int64_t levelSeen = 0; // at the last redraw
};

const ScreenOf<SoulInfusion> registered{"zhuhunpanel"};

} // namespace
