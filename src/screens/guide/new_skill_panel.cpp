#include "core/common_func.h"
#include "core/enums.h"
#include "core/guide_func.h"
#include "core/items.h"
#include "core/tables.h"
#include "logic/guide/guide.h"
#include "logic/items/item_store.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "screens/parts/pictures.h"

using guidehelper::getGuideData;

namespace {

bool isFirstBook(std::int64_t item) {
    constexpr int byJob[] = {50044, 50064, 50085};
    const int job = HeroData::getJob();
    return job >= 1 && job <= std::ssize(byJob) && item == byJob[job - 1];
}

// Offers a new skill book, which is used on a tap or after five seconds, unless the player has read a copy of
// it meanwhile.
class NewSkillPanel final : public Screen {
public:
    explicit NewSkillPanel(const OpenArgs& open) : Screen(open) {
        const Value row = gdItems[book];
        if (!row) {
            close(); // nothing else would ever close it
            return;
        }
        before = progress();
        auto& icon = find<Image>("Image_Icon");
        icon.setPicture(iconOf(row));
        icon.onTap([iid = getGuideData("value_2").num()] {
            if (const ItemPtr held = gdUserItem.byIid(iid))
                CommonFunc::showItemTipsByIndex(held->idx, TipsType::TAG_Tips);
        });
        find<Label>("Label_SkillName").setText(row["name"].text());
        find<Image>("Image_Bkg").onTap([this] { learn(); });
        after(5, [this] { learn(); });
    }

private:
    // The level and the experience that a copy of the book would raise.
    std::pair<std::int64_t, std::int64_t> progress() const {
        const std::int64_t skill = CommonFunc::isSkillLearned(g_get_item_data_ex(static_cast<int>(book)).x);
        return {skill, HeroData::getSkillExp(skill)};
    }

    void learn() {
        const bool isBeingRead = isPending({Network::MsgItemOperationRequestUse, {Items::getItemIID(book)}});
        if (!isBeingRead && progress() == before) Items::useItemBySID(book);
        if (isFirstBook(book) && getGuideData("guide_name") == "ji_neng" && getGuideData("guide_step") == 2)
            raiseWithZeros("ui_notify", "showNextGuideStep");
        close();
    }

    const std::int64_t book = getGuideData("value_1").num();
    std::pair<std::int64_t, std::int64_t> before; // the progress when the book was offered
};

const ScreenOf<NewSkillPanel> registered{"NewSkillPanel"};

} // namespace
