/*
 * Shows the soul stones of one worn slot in a ring and sends the requests that raise them, for the
 * player or, on the second tab, for the companion. A tab sets `who` and chooses slot 1; choosing a
 * slot rebuilds the ring, which ends by choosing a stone, and that works out the cost and fills
 * the side texts. The upgrade buttons rely on what this chain left in `stone`, `shownStones` and
 * `isAffordable`. Answers from the server don't redraw the page: the numbers of progress() are
 * followed, and a change in them does.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/items/quality.h"
#include "logic/items/soul_stones.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/forge/worn_slots.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/tips_panel.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

#include <array>

namespace {

enum Mode { Player = 1, Companion };
constexpr int tooLittleEssence = 18046;
constexpr Colour enough{0, 220, 0}, exceeded{0, 255, 0}, closedLine{128, 128, 128}, chosenLine{250, 206, 0};

// The positions of the stones, by the number of open stones.
const std::map<int, std::vector<Point>> rings = {
    {3, {{245, 380}, {360, 220}, {140, 220}}},
    {4, {{245, 380}, {355, 265}, {245, 160}, {135, 265}}},
    {5, {{245, 380}, {360, 300}, {320, 185}, {180, 185}, {140, 300}}},
    {6, {{245, 380}, {350, 320}, {350, 210}, {245, 160}, {140, 210}, {140, 320}}}};

// The soul stones of the player's and the companion's slots. This page has no frame of its own.
class SpiritStonePanel final : public TabScreen {
public:
    explicit SpiritStonePanel(const OpenArgs& open) : TabScreen(open) {
        listGoods();
        auto& heroTab = find<Button>("Button_hero");
        addTab(Player, find<Button>("Button_role"), "word_jszb.png", "word_jszb_sel.png");
        addTab(Companion, heroTab, "word_yxzb.png", "word_yxzb_sel.png");
        const Character hero(true);
        // The companion's tab is shown if a companion exists and its level reaches what slot 1
        // needs: with a need of 80, level 79 hides the tab and level 80 shows it. This is tested
        // once, when the page is built.
        heroTab.setVisible(hero.exists() && hero.level() >= SoulSlot{hero, 1}.needs()["lv"].num());

        find<Button>("Button_sj").onTap([this] { raise(stone, stone); });
        // shownStones is read at the tap, not when the handler is made, so the range covers the
        // stones that are open by then.
        find<Button>("Button_yjsj").onTap([this] { raise(1, shownStones); });
        find<Button>("Button_stone").onTap([this] {
            addPopup(*this, "ShowSoulStoneSuiteInfoPanel", {who.job(), who.isCompanion()});
        });
        offerHelp(find<Button>("Button_help"), *this, 52);
        // Must come before follow(), because it sets `who` and the chosen slot, from which
        // progress() reads its numbers.
        tapped(Player);
        follow(
            *this, [this] { return progress(); },
            [this] {
                showLocks();
                // showStones() removes all children of the ring, perhaps with the stone under the
                // player's finger, so it goes through afterTouch(). The locks and red points keep
                // their widgets and are refreshed directly.
                afterTouch(ring, [this] { showStones(); });
                showRedPoints();
            });
    }

    void onAnswer(int function, int) override {
        using namespace FuncProp;
        if (function != hunshi_lvlup && function != hero_hunshi_lvlup && function != hunshi_exp_buy) return;
        clickTabs();
    }

private:
    SoulSlot chosen() const { return {who, slots.chosen()}; }
    // The essence, then the stone levels of the chosen slot, then an open flag for each slot. The
    // length is the same on each call, so a position keeps its meaning. Stone levels of the other
    // slots aren't watched.
    std::vector<std::int64_t> progress() const {
        std::vector<std::int64_t> numbers{soulEssence()};
        for (int each = 1; each <= soulStones; ++each) numbers.push_back(chosen().level(each));
        for (int slot = 1; slot <= wornSlots; ++slot) numbers.push_back(SoulSlot{who, slot}.isOpen());
        return numbers;
    }

    void listGoods() {
        // Runs backwards, so the last goods come first: three goods give the rows 3, 2, 1. The
        // number counts from 1 because the purchase request carries it; just the lookup subtracts
        // 1.
        for (auto number = std::ssize(essenceGoods); number >= 1; --number) {
            const std::int64_t item = essenceGoods[number - 1];
            Widget& row = find<ListView>("ListView_goods").addItem();
            auto& name = find<Label>("Label_name", &row);
            name.setText(gdItems[item]["name"].text());
            name.setColour(colourOfClass(gdItems[item]["item_color"]).value_or(Colour{}));
            find<Label>("Label_price", &row).setNumber(gdItems[item]["shopprice"].num());
            showItem(find<Widget>("Image_item_icon", &row), {item, 1}, {.tip = TipsType::TAG_Tips});
            find<Button>("Button_buy_use", &row).onTap([number] {
                g_send_func_msg(FuncProp::hunshi_exp_buy, number);
            });
        }
    }

    void tapped(int mode) override {
        light(mode);
        // Set first, because the locks, the chosen slot and the red points below are all read for
        // `who`.
        who = Character(mode == Companion);
        showLocks();
        chooseSlot(1);
        showRedPoints();
        clickTabs();
    }

    void showLocks() {
        for (int slot = 1; slot <= wornSlots; ++slot) slots[slot].setGrey(!SoulSlot{who, slot}.isOpen());
    }

    void chooseSlot(int slot) {
        if (lockTip) lockTip->remove();
        slots.choose(slot);
        // Reset before showStones(), which ends by choosing this stone. A number kept from another
        // slot could lie above the count of open stones here.
        stone = 1;
        showStones();
    }

    void tellLocked(int slot) {
        if (lockTip) lockTip->remove();
        auto made = loadWidget("spiritstonetips");
        if (!made) return;
        auto& tip = static_cast<Widget&>(addChild(std::move(made)));
        lockTip = tip;
        // The slot's middle is taken to world coordinates and from there into this screen's, so
        // the tip stands level with its slot. Its x stays as loaded.
        tip.setY(fromWorld(slots[slot].toWorld({0, slots[slot].size().h / 2})).y);
        tip.onTap([&tip] { tip.remove(); });

        const Value needs = SoulSlot{who, slot}.needs();
        const char* whose = who.isCompanion() ? "英雄" : "角色";
        find<Label>("Label_4", &tip).setText(format("需要%s转生：", whose));
        find<Label>("Label_5", &tip).setText(format("需要%s等级：", whose));
        const auto show = [](Label& label, const char* text, std::int64_t needed, std::int64_t has) {
            label.setText(format(text, needed));
            if (has > needed) label.setColour(exceeded);
        };
        show(find<Label>("Label_6", &tip), "%d转", needs["reborn"].num(), who.rebirths());
        show(find<Label>("Label_7", &tip), "%d级", needs["lv"].num(), who.level());
    }

    // Adds the stones in the order of their numbers, on which chooseStone() relies. A count above
    // 0 needs an entry in `rings`, since at() throws without one; with 0 the loop doesn't run.
    void showStones() {
        shownStones = chosen().openStones();
        ring.removeChildren();
        for (int each = 1; each <= shownStones; ++each) {
            auto made = loadWidget("SpiritStoneItem");
            if (!made) return;
            auto& item = static_cast<Widget&>(ring.addChild(std::move(made), 0, each));
            item.setPosition(rings.at(shownStones)[each - 1]);
            find<Image>("Image_stone", &item).setPicture(format("img_hunshi%d.png", each));
            auto& stage = find<Image>("Image_stage", &item);
            stage.setPicture(format("word_stage_%d.png", chosen().level(each)));
            stage.setVisible(chosen().level(each) > 0);
            item.onTap([this, each] { chooseStone(each); });
        }
        // Keeps the choice over a redraw: with stone 4 chosen and 5 open, 4 is chosen again, which
        // also brings the glow, the cost and the list up to date.
        if (stone <= shownStones) chooseStone(stone);
    }

    void chooseStone(int tappedStone) {
        stone = tappedStone;
        // A child's position in the ring, counted from 1, is its stone's number. Each glow is
        // emptied first, so the stone chosen before loses its effect here.
        for (int each = 1; const NodePtr& item : ring.children()) {
            auto& glow = find<Widget>("Panel_glow", item.get());
            glow.removeChildren();
            if (each++ == stone) addEffect(glow, Effect::iconShine);
        }
        // A cost of 0 stands for the highest stage: the label then shows a text in place of the
        // number.
        const std::int64_t cost = chosen().cost(stone);
        isAffordable = soulEssence() >= cost;
        find<Label>("Label_stone_num")
            .setText(cost ? SystemFunc::getString("ui_spirit_stone_word_stone_num") + std::to_string(cost)
                          : "已升至最高阶");
        auto& held = find<Label>("Label_cur_stone_num");
        held.setNumber(soulEssence());
        held.setColour(needColour(soulEssence(), cost, enough));
        listStones();
    }

    void listStones() {
        for (int each = 1; each <= soulStones; ++each) {
            const bool isOpen = each <= shownStones;
            auto& line = find<Label>(format("Label_stone%d", each));
            line.setText(isOpen ? chosen().name(each) : gdSoulStoneCondition[each]["name"].text());
            line.setColour(each == stone ? chosenLine : isOpen ? *g_get_color("g") : closedLine);
            find<Image>(format("Image_diamond_small%d", each))
                .setPicture(isOpen ? "img_diamond.png" : "img_diamond_dis.png");
        }
        find<Label>("Label_yjh")
            .setText(format("%s %d/6", SystemFunc::getString("ui_spirit_stone_word_activate"), shownStones));
        find<Label>("Label_equip")
            .setText(SystemFunc::getString(format("ui_spirit_stone_word_equip%d", slots.chosen())));
    }

    void showRedPoints() {
        // Each tab's mark is worked out for its own character, so the tab that isn't chosen can
        // carry one too. The marks on the slots below are those of `who`.
        for (const Mode mode : {Companion, Player})
            showRedPoint(mode, canRaiseSoulStone(Character(mode == Companion)));
        for (int slot = 1; slot <= wornSlots; ++slot)
            find<Image>("red_point", &slots[slot]).setVisible(SoulSlot{who, slot}.canRaiseOne());
    }

    static void clickTabs() { // one click for each tab
        for (int tab = 0; tab < 2; ++tab) AudioFunc::playSound(SoundEffect::uichange);
    }

    // Only the cost of the chosen stone is checked. The server refuses the others if they are too expensive.
    void raise(int first, int last) {
        if (!isAffordable) return uiNotify("", "", tooLittleEssence);
        const int function = who.isCompanion() ? FuncProp::hero_hunshi_lvlup : FuncProp::hunshi_lvlup;
        bool rises = false;
        // `|=` evaluates its right side even when `rises` is true already, so no stone in the
        // range is skipped: with 4 open stones, raising all calls sendOnce() for 1, 2, 3 and 4.
        // The sound is played once at most.
        for (int each = first; each <= last; ++each)
            rises |= sendOnce(function, wornPosition(slots.chosen()), each);
        if (rises) AudioFunc::playSound(SoundEffect::qianghua1);
    }

    Character who;
    // A tap on a locked slot leaves the chosen slot and its ring as they are and just explains
    // what is needed.
    SlotRing slots{layout(), [this](int slot) {
                       if (SoulSlot{who, slot}.isOpen())
                           chooseSlot(slot);
                       else
                           tellLocked(slot);
                   }};
    Widget& ring = find<Widget>("Panel_stones");
    NodeRef<> lockTip;
    int shownStones = 0, stone = 1;
    bool isAffordable = false;
};

const ScreenOf<SpiritStonePanel> registered{"SpiritStonePanel"};

} // namespace
