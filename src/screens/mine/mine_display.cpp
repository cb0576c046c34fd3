/*
 * Draws one row for each ore in the exchange table, with the number held and the score for it. The
 * constructor creates the rows and sets their pictures and names, and redraw then changes just the
 * numbers. Events trigger redraw, while the clock has its own timer and reads the time left from
 * the scene.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/world/scene_props.h"
#include "screens/activity/in_map_display.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"

namespace {

// Shown over the mine's map: the ore that the player holds, and the score that it would bring.
class MineLeftTips final : public InMapDisplay {
public:
    explicit MineLeftTips(const OpenArgs& open) : InMapDisplay(open) {
        auto& list = find<ListView>("ListView");
        // Collecting the keys in the map first puts the rows in ascending order of ore number,
        // whatever the order of the table.
        for (const Key& ore : gdMineStoneExchange.value().keys()) rows[ore.number()] = nullptr;
        for (auto& [ore, row] : rows) {
            row = &list.addItem();
            find<Image>("Mine_Image", row).setPicture(iconOf(gdItems[ore]));
            find<Label>("Mine_Name", row).setText(gdItems[ore]["name"].text());
        }
        redraw();
        every(1, [&clock = find<Label>("mine_curTime")] {
            clock.setText(clockText(cb_get_scene_prop(SceneProp::scene_time_remain).num()));
        });
        find<Button>("Button_detail").onTap([] { sendOnce(FuncProp::mine_stone_exchange); });
        leaveAfterQuestion(find<Button>("Button_exit"));
    }

    void onEvent(const Event& event) override {
        InMapDisplay::onEvent(event);
        // The answer's function isn't checked, so an answer to another request redraws the numbers
        // as well.
        if (changesItemCount(event) || event.is("msg_change", functionAnswered)) redraw();
    }

private:
    void redraw() override {
        find<Label>("mine_score").setNumber(HeroData::getProp(EntityProp::attr_mine_score));
        for (const auto& [ore, row] : rows) {
            const int count = CommonFunc::getItemCount(ore);
            find<Label>("Mine_Num", row).setNumber(count);
            // Seven pieces of an ore with a table value of 20 show 140.
            find<Label>("Mine_Score", row).setNumber(count * gdMineStoneExchange[ore].num());
        }
    }

    // From the ore's number to its row. The pointers are set once, so the rows must stay in the
    // list for as long as this screen uses them.
    std::map<std::int64_t, Widget*> rows;
};

const ScreenOf<MineLeftTips> registered{"MineLeftTips"};

} // namespace
