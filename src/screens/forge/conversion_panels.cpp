// The composition master's tabs for conversions that are listed in a table. A request sends the number of the
// row.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "screens/forge/recipe_list.h"

#include <algorithm>

namespace {

// Dominator equipment, made from its material and split back into it.
class HeChengPassEquipPanel final : public RecipeList {
public:
    explicit HeChengPassEquipPanel(const OpenArgs& open)
        : RecipeList(open, sections, "ScrollView_Right", Taps::AllSend, 126) {
        openSection(1);
    }

    // Items can also change for reasons other than a conversion, and the held amounts are read
    // only while the list is built, so it is built anew.
    void onEvent(const Event& event) override {
        if (mayChangeItems(event)) redraw();
    }
    void onAnswer(int function, int) override {
        if (function == FuncProp::equipment_conversion) redraw();
    }

private:
    static inline const std::vector<Section> sections = {
        {"", "Image_yeqian", {"主宰装备合成", "主宰装备分解"}}};

    // Entry 1 turns needCnt of the material into one piece, and entry 2 turns one piece into
    // getCnt of the material. The section is ignored because there is only one.
    void show(int, int entry) override {
        const bool splits = entry == 2;
        const int direction = splits ? Opcode::Op_EuipmentToBrick : Opcode::Op_BrickToEuipment;
        std::vector<Recipe> recipes;
        for (const Value& row : (splits ? gdBrick : gdLegendEuipment).value().list()) {
            const std::int64_t used = row["needsid"].num();
            // The row number is the count of recipes so far plus one, so the first row sends 1.
            // Leaving out a row here would shift the numbers of all rows after it.
            recipes.push_back(
                recipe({row["getsid"].num(), splits ? row["getCnt"].num() : 1, true}, used,
                       splits ? 1 : row["needCnt"].num(),
                       functionRequest(FuncProp::equipment_conversion, std::ssize(recipes) + 1, direction),
                       splits ? "分解" : "合成"));
            // Replaces the held amount with the count from getItemCountSpl and cuts a negative one
            // to 0.
            recipes.back().held = std::max(0, CommonFunc::getItemCountSpl(used));
        }
        showRecipes(recipes);
    }
};

// Makes jasper equipment for the player's job.
class HeChengBiyuEquipPanel final : public RecipeList {
public:
    explicit HeChengBiyuEquipPanel(const OpenArgs& open)
        : RecipeList(open, sections, "ScrollView_Right", Taps::AllSend, 138) {
        openSection(1);
    }

    void onEvent(const Event& event) override {
        if (mayChangeItems(event)) redraw();
    }
    // Two errors get their own notice and leave the list as it is. Any other result of this
    // function, even another error, builds the list again.
    void onAnswer(int function, int result) override {
        if (function != FuncProp::equipjasper_conversion) return;
        if (result == Error::Item_Player_BagisFull) return g_client_errorcode_notify_with_str("背包空间不足");
        if (result == Error::NotEnoughItem) return g_client_errorcode_notify_with_str("兑换的材料不足");
        redraw();
    }

private:
    static inline const std::vector<Section> sections = {{"碧玉装备", "Image_yeqian", {"碧玉装备合成"}}};

    void show(int, int) override {
        const GameTable* byJob[] = {&gdLasperEuipment_warrior, &gdLasperEuipment_master,
                                    &gdLasperEuipment_taoist};
        const int job = HeroData::getJob();
        // Jobs count from 1 and the array from 0, so job 3 reads the taoist table. A job outside 1
        // to 3 gives an empty value and so an empty list.
        const Value rows = job >= 1 && job <= std::ssize(byJob) ? byJob[job - 1]->value() : Value();
        std::vector<Recipe> recipes;
        for (const Value& row : rows.list())
            recipes.push_back(recipe({row["getsid"].num(), 1}, row["needsid"].num(), row["needCnt"].num(),
                                     functionRequest(FuncProp::equipjasper_conversion,
                                                     std::ssize(recipes) + 1, Opcode::Op_BrickToEuipment),
                                     "合成"));
        showRecipes(recipes);
    }
};

// HeChengDaShiPanel opens these two pages by name, as its tabs 4 and 5.
const ScreenOf<HeChengPassEquipPanel> dominator{"HeChengPassEquipPanel"};
const ScreenOf<HeChengBiyuEquipPanel> jasper{{"HeChengBiyuEquipPanel", nullptr, "HeChengPassEquipPanel"}};

} // namespace
