// Spirit adding and spirit transfer: one piece gives its spirit to another.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/spirit.h"
#include "logic/notices/client_error.h"
#include "logic/notices/notification.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/forge/two_list_page.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pictures.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

namespace {

constexpr int transferStone = 51041;
constexpr Point effectPlace{300, 400};

// Exactly the needed amount is enough: 5 of 5 is green, 4 of 5 is red.
Colour signal(std::int64_t held, std::int64_t needed) { return held >= needed ? pureGreen : pureRed; }

// A level lists the two ends of a range as two entries.
std::vector<AttributeLine> rangesOf(const Value& level) {
    std::vector<Value> ends = level["attr"].list();
    // The other jobs' entries have to go before the pairing, since the loop takes neighbours as
    // the lower and upper end. Entries of 10 and 20 become "10-20", and a last entry without a
    // partner is dropped.
    std::erase_if(ends, [](const Value& end) { return end["job"].num() != HeroData::getJob(); });
    std::vector<AttributeLine> lines;
    for (std::size_t i = 0; i + 1 < ends.size(); i += 2) {
        const int type = static_cast<int>(ends[i]["type"].num());
        lines.push_back(
            {type, attr_type_to_name[type].text(), format("%d-%d", ends[i]["data"], ends[i + 1]["data"])});
    }
    return lines;
}

// Keeps the names and replaces the values. The lines are taken by value, so the caller's own list
// stays as it was.
std::vector<AttributeLine> allReading(const char* value, std::vector<AttributeLine> lines) {
    for (AttributeLine& line : lines) line.value = value;
    return lines;
}

class SpiritPage : public TwoListPage {
protected:
    // What differs between the two pages. given points to the method that tells how much spirit
    // the other piece would hand over, so the base class can work out the preview for both
    // directions.
    struct Kind {
        Lists lists;
        int receiver; // the slot of the piece that gets the spirit
        std::int64_t (Spirit::*given)() const;
        const char* coins; // the row's field with the cost in coins
        const char *topMark, *helpButton;
        int help;
    };

    // Keeps a reference to member, which therefore has to outlive the page; the derived pages pass
    // static constants. The first redraw is left to their constructors, because a virtual call
    // from here wouldn't reach their onChanged.
    SpiritPage(const OpenArgs& open, const Kind& member)
        : TwoListPage(open, {{"Image_item1", leftMark}, {"Image_item2", rightMark}}, member.lists),
          kind(member) {
        offerHelp(find<Button>(kind.helpButton), *this, kind.help);
        follow(
            *this,
            [this] {
                // The page is redrawn when one of these values changes. The spirits are among them
                // because a piece can gain or lose spirit while it stays in its slot with the same
                // id.
                const Spirit left(piece(Left)), right(piece(Right));
                return std::tuple(ownCoins(), roleRebirths(), CommonFunc::getItemCount(transferStone),
                                  left.level, left.exp, right.level, right.exp);
            },
            [this] { onChanged(); });
        // Looks for pieces that have left the bag, so a slot doesn't go on showing the icon of a
        // piece that is gone.
        every(0, [this] { emptyGone(); });
    }

    bool hasBoth() const { return piece(Left) && piece(Right); }
    Spirit receiver() const { return Spirit(piece(kind.receiver)); }
    // Reads the slot opposite the receiver: the right piece when adding, the left one when
    // transferring.
    std::int64_t given() const { return (Spirit(piece(kind.receiver == Left ? Right : Left)).*kind.given)(); }
    bool isAtTop() const { return receiver().level >= topSpirit; }

    void putIn(const ItemPtr& picked) override { fill(list(), picked); }

    void onChanged() override {
        for (const int slot : {Left, Right})
            showBadgeOn(board(slot), Badge::Spirit, Spirit(piece(slot)).level);
        const Spirit now = receiver();
        const std::int64_t needed = now.needFor(now.level + 1);
        showProgress(find<ProgressBar>("ProgressBar"), now.exp, needed);
        find<Label>("Label_46").setText(format("%d/%d", now.exp, needed));
        find<Widget>("Panel_18").setVisible(!isAtTop());
        find<Widget>(kind.topMark).setVisible(isAtTop());
        showDemand("Label_level", "%d转", roleRebirths(), now.row["reqreborn"].num());
        showDemand("Label_money", "%d", ownCoins(), now.row[kind.coins].num());
        showPreview(now);
    }

    // The pattern is filled with the needed amount alone; the held one only picks the colour. A
    // caller who wants both puts the held amount into the pattern: "3/%d" with 5 needed shows
    // "3/5" in red.
    void showDemand(const char* name, const std::string& pattern, std::int64_t held, std::int64_t needed) {
        auto& label = find<Label>(name);
        label.setVisible(bool(piece(kind.receiver)));
        label.setText(format(pattern, needed));
        label.setColour(signal(held, needed));
    }

    Button& action = find<Button>("Button_qh");

private:
    void showPreview(const Spirit& now) {
        auto& preview = find<Widget>("Image_item3");
        showPlainIcon(preview, hasBoth() ? piece(kind.receiver)->sid : 0);
        if (!hasBoth()) return showColumns({}, {});
        // The level that the receiver would have after taking the whole amount. It may lie several
        // levels above the present one or be the same.
        const std::int64_t reached = now.with(given()).level;
        showBadgeOn(preview, Badge::Spirit, reached);
        // Level 0 has no ranges of its own. The lines of level 1 lend their names and read "0-0".
        // In the same way, a receiver at level 0 borrows the names of the level it would reach.
        auto after = reached ? rangesOf(now.row[reached]) : allReading("0-0", rangesOf(now.row[1]));
        const auto current = now.level ? rangesOf(now.row[now.level]) : allReading("0-0", after);
        // Keeps the two columns equally long where the reached level has more attributes: with 2
        // current lines and 4 later ones, 2 are shown on each side. An empty current list cuts
        // nothing.
        if (!current.empty() && after.size() > current.size()) after.resize(current.size());
        showColumns(current, isAtTop() ? allReading("MAX-MAX", current) : after);
    }

    void showColumns(const std::vector<AttributeLine>& current, const std::vector<AttributeLine>& after) {
        // The layout numbers the labels of the current column from 1 and those of the later column
        // from 11.
        for (const int first : {1, 11})
            showAttributes(layout(),
                           {"Image_ attribute%d/Label_name",
                            "Image_ attribute%d/Label_attr",
                            first,
                            ":",
                            {"Image_ attribute%d"}},
                           first == 1 ? current : after);
    }

    const Kind& kind;
};

// Adds the right piece's spirit to the left piece. The right piece is used up.
class SpiritAdding final : public SpiritPage {
public:
    explicit SpiritAdding(const OpenArgs& open) : SpiritPage(open, adding) {
        action.onTap([this] { add(); });
        onChanged();
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::add_spirit) return;
        // Comes before the check of the result, so the right slot is emptied after a failure too.
        // The left piece stays, ready for the next material.
        emptyAnswered(Right);
        if (result != Error::Success) return;
        playEffect(Effect::spiritAdded, effectPlace);
        AudioFunc::playSound(SoundEffect::qianghua1);
    }

private:
    static constexpr Kind adding{{{{SortBagType::Self_Role_Hero_Bag, TAGType::TYPE_Fuling_Source_Bag},
                                   {SortBagType::Self_Bag, TAGType::TYPE_Fuling_Material_Bag}}},
                                 Left,
                                 &Spirit::asMaterial,
                                 "reqmoney",
                                 "Image_17",
                                 "Button_help_0",
                                 108};

    void putIn(const ItemPtr& picked) override {
        // Compares with the piece in the opposite slot, because a piece can't be the material for
        // itself. The picked piece is then left out of the slots and the player is told.
        if (piece(list() == Left ? Right : Left)->iid == picked->iid)
            return g_client_errorcode_notify("error_fuling_equip_same");
        SpiritPage::putIn(picked);
    }

    void add() {
        constexpr int soulWouldBeLost = 155;
        if (!hasBoth()) return g_client_errorcode_notify("error_fuling_equip_not_enough");
        const std::int64_t to = piece(Left)->iid, from = piece(Right)->iid;
        // Decides which unanswered request holds this one back. After a request without a
        // question, it is one for any piece, so a double tap can't use up a second material. After
        // a request with a question, it is one for the same left piece.
        const RequestKind blocking =
            wasAsked ? RequestKind(FuncProp::add_spirit, {to}) : FuncProp::add_spirit;
        // Tested before the question, so the player isn't asked about a request that would then be
        // held back.
        if (isPending(blocking)) return;
        const bool asks = piece(Right)->value(ItemProp::Item_SoulLevel) > 0;
        // The ids and the key are copied, so a later yes sends the pieces that the question was
        // about, even if the slots have changed since. wasAsked changes only if the request really
        // went out; a held back one leaves it as it was.
        const auto send = [=, this] {
            if (sendUnlessPending(blocking, functionRequest(FuncProp::add_spirit, to, from))) wasAsked = asks;
        };
        if (!asks) return send();
        openFloatPanel(*this, soulWouldBeLost, onYes(send));
    }

    void onChanged() override {
        SpiritPage::onChanged();
        if (!hasBoth()) showBadgeOn(board(Right), Badge::Spirit, 0);
        const Value row = gdItems[piece(Left)->sid];
        constexpr const char* letters[] = {"w", "g", "b", "p", "o", "r"};
        // Keeps the index inside letters: a colour of 7 becomes 5 and gives "r", a negative one
        // becomes 0 and gives "w".
        const std::int64_t quality =
            std::clamp<std::int64_t>(row["item_color"].num(), 0, std::ssize(letters) - 1);
        auto& hint = find<RichText>("Rich_Hint");
        hint.setVisible(piece(Left) && !isAtTop());
        hint.setRuns({{"附灵装备", g_get_color("g")},
                      {"可增加", {}},
                      {row["name"].text(), g_get_color(letters[quality])},
                      {"的附灵经验", {}}});
    }

    // Whether a question came before the last request. A double tap can't repeat such a request, so only the
    // same piece waits for its answer.
    bool wasAsked = false;
};

// Moves the spirit that the left piece has gathered to the right piece. Both pieces remain.
class SpiritTransfer final : public SpiritPage {
public:
    explicit SpiritTransfer(const OpenArgs& open) : SpiritPage(open, transfer) {
        action.onTap([this] {
            const std::int64_t from = piece(Left)->iid, to = piece(Right)->iid;
            // Keyed by both ids, so the same pair can't be sent twice before its answer.
            if (hasBoth())
                sendUnlessPending({FuncProp::transfer_spirit, {from, to}},
                                  functionRequest(FuncProp::transfer_spirit, from, to,
                                                  find<CheckBox>("CheckBox_replace").isTicked()));
        });
        auto& picture = find<Image>("Image_gold");
        picture.setPicture(iconOf(gdItems[transferStone]));
        picture.onTap([] { CommonFunc::showItemTips(transferStone, false, TipsType::TAG_Tips); });
        onChanged();
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::transfer_spirit) return;
        // The pair is done after a failure as well, and both slots are emptied if they still hold
        // the pieces of the answered request. The effect is kept for success.
        emptyAnswered();
        if (result == Error::Success) playEffect(Effect::spiritMoved, effectPlace);
        AudioFunc::playSound(SoundEffect::shengjie);
    }

private:
    static constexpr Kind transfer{
        {{{SortBagType::Self_Role_Hero_Bag, TAGType::TYPE_fuling_transfer_source_Bag},
          {SortBagType::Self_Role_Hero_Bag, TAGType::TYPE_fuling_transfer_material_Bag}}},
        Right,
        &Spirit::gathered,
        "transfer_reqmoney",
        "Image_17_0",
        "Button_help",
        111};

    void onChanged() override {
        SpiritPage::onChanged();
        const int held = CommonFunc::getItemCount(transferStone);
        // The held amount is written into the pattern, and showDemand adds the needed one and the
        // colour.
        showDemand("Label_stone", std::to_string(held) + "/%d", held,
                   receiver().row["transfer_reqitem"]["cnt"].num());
        find<Widget>("Image_tips").setVisible(hasBoth());
        find<Label>("Label_104").setText(format("转移%d附灵经验", given()));
        // A receiver at the top can't take more spirit, so the costs disappear and the button is
        // disabled.
        for (const char* name : {"Panel_gold", "Panel_Jinbi"}) find<Widget>(name).setVisible(!isAtTop());
        action.setEnabled(!isAtTop());
    }
};

const ScreenOf<SpiritAdding> addingPage{"ZhuangBeiFuLingPanel"};
const ScreenOf<SpiritTransfer> transferPage{"ZhuangBeiZYpanel"};

} // namespace
