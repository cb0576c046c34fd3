/*
 * Offers the recipes for goods in five sections: fragments and one kind of book have a board of
 * their own, while the rest appear as cards. RecipeList handles the list of sections and calls
 * firstEntry and show, which pick the board or build the cards from the tables. Fragments are made
 * in a number the player enters, which setCount keeps within what the held fragments allow. Events
 * and answers lead to redraw, which builds the current entry again with new counts.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/composition_master.h"
#include "logic/items/fragment_ids.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/shared_state.h"
#include "screens/forge/recipe_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "value/text.h"

#include <algorithm>

namespace {

using enum Composition::Section;

// Names the fragments used up, one grade below those in the section's entries. Entry 1 makes
// "中级神器碎片" out of "初级神器碎片", so both are found at grade - 1 and grade.
constexpr const char* fragmentCaptions[] = {"初级神器碎片", "中级神器碎片"};
constexpr std::int64_t firstRandomBook = 50040; // followed by those of the other jobs
// Passed to showRecipes as the limit for the page of higher books; recipes beyond it get no card.
constexpr std::size_t mostBooks = 8;

Message mergeRequest(std::int64_t made) {
    return Message(Network::MsgItemOperationRequestMerge).int32(made).int16(0).int16(0);
}

// The datax field of a book is its key in gdSkills, which supplies both the level and the name
// used for the cards.
Value skillOfBook(std::int64_t book) { return gdSkills[gdItems[book]["datax"].num()]; }
std::string materialLine(const std::string& name, std::int64_t needed, std::int64_t held) {
    return format("%s:%d(拥有:%d)", name, needed, held);
}

// The composition master's tab for goods.
class HeChengGoodsPanel final : public RecipeList {
public:
    explicit HeChengGoodsPanel(const OpenArgs& open)
        : RecipeList(open, sections, "ScrollView_JN", Taps::Lock, 112),
          pending(std::max(sharedState->g_dOpenHeChengPanelTagSelect, 1)) {
        // Typed numbers take the same way as the buttons, so an entry that is too high is cut to
        // what can be made.
        field.onChange([this] { setCount(Value(field.text()).num()); });
        find<Button>("Button_less", &fragmentBoard).onTap([this] { setCount(count - 1); });
        find<Button>("Button_plus", &fragmentBoard).onTap([this] { setCount(count + 1); });
        find<Button>("Button_HC", &fragmentBoard).onTap([this] {
            if (count == 0) return g_client_errorcode_notify_with_str("请输入合成个数！");
            sendOnce(FuncProp::artifact_fragment_compose, grade, count); // the answer resets the number
        });
        // Fragments may come or go while the board is open. Setting the same number again cuts it
        // to the new limit and renews the line.
        follow(
            *this, [this] { return heldFragments(); }, [this] { setCount(count); });
        const int asked = sharedState->g_dOpenHeChengPanelTag;
        // Must run here and not in the base constructor: it calls firstEntry and show, which are
        // virtual and need the boards and pending of this class.
        openSection(asked > 0 ? asked : Books);
    }

    void onEvent(const Event& event) override {
        // A refusal changes no items, but the card must accept taps again.
        const bool refused = isRefusal(event, "MsgItemOperationNotify");
        // Books react to the wider set of events in mayChangeItems. Fragments are left out, since
        // follow in the constructor already watches their count and a full redraw would reset the
        // entered number.
        if (section() == Books ? mayChangeItems(event)
                               : section() != Fragments && (changesItemCount(event) || refused))
            redraw();
    }

    void onAnswer(int function, int) override {
        // Only an answer for the grade on display counts. The redraw goes through showFragments,
        // which sets the number back to 0.
        if (answersRequest({FuncProp::artifact_fragment_compose, {grade}}) && section() == Fragments)
            redraw();
        if (function == FuncProp::material_merge && section() == Materials) redraw();
    }

private:
    // The order must match the numbers in Composition::Section, because RecipeList finds a section
    // at its number less one. It is static because the base constructor receives it before the
    // members of this class exist. An empty title leaves the row as its model has it.
    static inline const std::vector<Section> sections = {
        {"", "Image_yeqian_2", {"中级神器碎片", "高级神器碎片"}},
        {"", "Image_yeqian_1", {"低级技能书", "高级技能书"}},
        {"时装", "Image_yeqian_2", {"时限时装", "永久时装"}},
        {"幻武", "Image_yeqian_2", {"时限幻武", "永久幻武"}},
        {"材料", "Image_yeqian_2", {"材料"}}};

    void onClosed() override {
        sharedState->g_dOpenHeChengPanelTag = sharedState->g_dOpenHeChengPanelTagSelect = 0;
    }

    int firstEntry(int kind) override {
        // The entry asked for from outside is used up by the first of these sections to open. With
        // pending at 2, fashion opens at its second entry, and weapons opened after that start at
        // their first.
        if (kind == Fashion || kind == Weapons) return std::exchange(pending, 1);
        return kind == Materials ? pending : 1;
    }

    // Exactly one of the two boards and the card grid is visible at a time. Among the books, entry
    // 1 has a board and entry 2 has cards.
    void show(int kind, int entry) override {
        const bool isRandomBook = kind == Books && entry == 1;
        fragmentBoard.setVisible(kind == Fragments);
        bookBoard.setVisible(isRandomBook);
        grid.setVisible(kind != Fragments && !isRandomBook);
        if (kind == Fragments) return showFragments(entry);
        if (isRandomBook) return showRandomBook();
        if (kind == Books) return showRecipes(higherBooks(), mostBooks);
        showRecipes(kind == Materials ? materials() : looks(kind, entry));
    }

    // The boards

    void showFragments(int entry) {
        // Set before setCount, which reads the held fragments and the caption by grade.
        grade = entry;
        showItem(find<Widget>("Image_icon", &fragmentBoard), {Fragment::artifactGrades[grade], 1});
        setCount(0);
    }

    int heldFragments() const { return CommonFunc::getItemCount(Fragment::artifactGrades[grade - 1]); }

    void setCount(std::int64_t wanted) {
        const int held = heldFragments();
        // Whole division leaves out an incomplete set: if 5 were needed for one and 23 held, the
        // limit would be 4. With too few for even one, the number is 0 and the field stays empty.
        count = std::clamp<std::int64_t>(wanted, 0, held / Fragment::forNextGrade);
        field.setText(count ? std::to_string(count) : "");
        auto& line = find<Label>("Label_23", &fragmentBoard);
        line.setText(materialLine(fragmentCaptions[grade - 1], count * Fragment::forNextGrade, held));
        // Coloured by the need for a single piece, so the line shows whether anything can be made
        // even while the number is 0.
        line.setColour(needColour(held, Fragment::forNextGrade));
    }

    void showRandomBook() {
        // Jobs count from 1 and their books follow each other: job 1 gets 50040, job 2 gets 50041.
        const std::int64_t book = firstRandomBook + HeroData::getJob() - 1;
        const Value material = gdItemMerge[book][1];
        const std::int64_t item = material["id"].num(), needed = material["cnt"].num();
        showItem(find<Widget>("Image_icon", &bookBoard), {book, 1});
        find<TextField>("Label_count", &bookBoard).setText("1");
        auto& line = find<Label>("Label_23", &bookBoard);
        line.setText(materialLine(gdItems[item]["name"].text(), needed, CommonFunc::getItemCount(item)));
        line.setColour(needColour(CommonFunc::getItemCount(item), needed));
        find<Button>("Button_HC", &bookBoard).onTap([book] {
            g_send_func_msg(FuncProp::BookMerge, book, 1);
        });
    }

    // The cards

    template <class Test> static std::vector<Recipe> merges(bool bound, Test isOffered) {
        // isOffered receives the item made and the item used up, and decides whether the recipe
        // gets a card. Of the materials only the first is read.
        std::vector<Recipe> recipes;
        for (const Key& key : gdItemMerge.value().keys()) {
            const std::int64_t made = key.number();
            const Value used = gdItemMerge[key][1];
            if (isOffered(made, used["id"].num()))
                recipes.push_back(
                    recipe({made, 1, bound}, used["id"].num(), used["cnt"].num(), mergeRequest(made)));
        }
        return recipes;
    }

    static std::vector<Recipe> higherBooks() {
        std::vector<Recipe> books = merges(false, [](std::int64_t book, std::int64_t) {
            // Accepts skill levels 4, 5 and 6 for the player's own job.
            const std::int64_t level = skillOfBook(book)["lvl"].num();
            return gdItems[book]["class"].num() == HeroData::getJob() && level >= 4 && level < 7;
        });
        // merges fills in the item names from gdItems; these cards show the names of the skills
        // instead, for the book made and the book used up.
        for (Recipe& book : books) {
            book.madeName = skillOfBook(book.made.item)["name"].text();
            book.usedName = skillOfBook(gdItemMerge[book.made.item][1]["id"].num())["name"].text();
        }
        return books;
    }

    static std::vector<Recipe> looks(int kind, int entry) {
        // The fragments for the two entries have consecutive ids, so entry 1 gives the first id
        // and entry 2 the one after it. Fashion must also match the hero's gender, while weapons
        // are offered to both.
        const std::int64_t fragment =
            (kind == Fashion ? Fragment::firstFashion : Fragment::firstWeapon) + entry - 1;
        return merges(true, [=](std::int64_t made, std::int64_t used) {
            return used == fragment &&
                   (kind == Weapons || gdItems[made]["dataz"].num() == HeroData::getGender());
        });
    }

    static std::vector<Recipe> materials() {
        std::vector<Recipe> offers;
        for (const Value& row : gdMaterialtgtMergeType[1].list()) {
            const std::int64_t made = row["sid"].num();
            for (const Key& id : gdItemMaterial[made].keys()) {
                const Value plan = gdItemMaterial[made][id];
                // One item may have several plans, and those of another category are passed over.
                // The plan's key goes into the request, so that the answer concerns this very
                // plan.
                if (plan["cate"].num() != 1) continue;
                offers.push_back(
                    recipe({made, plan["getnum"].num(), true}, plan[1]["id"].num(), plan[1]["cnt"].num(),
                           functionRequest(FuncProp::material_merge, made, id.number()), "兑 换"));
            }
        }
        // Brings the plans for the same item together. Being stable, the sort keeps them in the
        // order in which they were read.
        std::ranges::stable_sort(offers, {}, [](const Recipe& offer) { return offer.made.item; });
        return offers;
    }

    Widget &fragmentBoard = find<Widget>("Panel_SQ"), &bookBoard = find<Widget>("Panel_SB");
    // Must stay below fragmentBoard, because members are initialised in order of declaration and
    // this one searches inside that board.
    TextField& field = find<TextField>("Label_count", &fragmentBoard);
    int pending; // the entry to choose when the next section of looks or materials opens
    // Must be at least 1 from the start: heldFragments reads the array at grade - 1, and the
    // constructor hands it to follow before a section is open.
    int grade = 1;
    std::int64_t count = 0; // how many fragments of the next grade to make
};

const ScreenOf<HeChengGoodsPanel> registered{"HeChengGoodsPanel"};

} // namespace
