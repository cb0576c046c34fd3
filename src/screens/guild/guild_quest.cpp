// Shows the guild's current quest, behind figures of the guild's leaders.
#include "core/anim_element.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/guild_posts.h"
#include "logic/quests/quest_data.h"
#include "logic/runtime/requests.h"
#include "screens/guild/guild_rows.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace GuildData;
using SystemFunc::getLayoutPoint, SystemFunc::getLayoutValue;

// Indexed by the figure's place: the first figure gets look 0, the next two look 1 and the last
// two look 2. The length of the array also limits how many leaders are shown, here to five.
constexpr int helpText = 42, lookOfFigure[] = {0, 1, 1, 2, 2};
// Indexed by look, so it needs an entry for the highest value in lookOfFigure, which is 2.
constexpr Colour titleOfLook[] = {{255, 255, 0}, {255, 255, 255}, {170, 60, 170}};

// Collects the members whose post is above 0 and isn't elitePost, then puts the lowest post
// numbers first. A member's position in the result becomes the figure's place.
std::vector<Number> leaders() {
    std::vector<Number> found;
    for (const Key& member : gdvorlen::get_sub_id_table("guild", members))
        if (const Number post = getGuildMemberNicknameByPID(member.number()); post > 0 && post != elitePost)
            found.push_back(member.number());
    // The sort has to be stable so that members with equal posts stay in the order of the table.
    std::ranges::stable_sort(found, {}, getGuildMemberNicknameByPID);
    // The minimum keeps resize from padding a short list with zero ids, which would get figures
    // too.
    found.resize(std::min(found.size(), std::size(lookOfFigure)));
    return found;
}

void addTitle(Widget& figure, int look, Number member) {
    const Point at = getLayoutPoint("guild.city.scalebg.roletitle");
    // Without a board sprite, the title and the name are still added.
    if (std::unique_ptr<Image> board = SystemFunc::getSprite("guild.city.scalebg.roletitle")) {
        board->setScale(float(::layout["guild_city_roletitleboard_scalex"].real()),
                        float(::layout["guild_city_roletitleboard_scaley"].real()));
        figure.addChild(std::move(board)).setPosition(at);
    }
    const std::string style = format("guild.city.label.rolename%d", look);
    Label& title = addCell(figure, style, getDefaultNickname(getGuildMemberNicknameByPID(member)));
    title.setPosition(at);
    title.setColour(titleOfLook[look]);
    figure.add<Label>(getGuildMemberNameByPID(member), 18)
        .setPosition({at.x, at.y - float(getLayoutValue("guild_city_rolename_dy"))});
}

class GuildTaskPanel final : public Screen {
public:
    explicit GuildTaskPanel(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        darkCover();
        closeOnTap("Button_Close");
        offerHelp(find<Button>("Button_Tips"), *this, helpText);
        claim.onTap(
            [] { sendOnce(Message(Network::MsgQuestSubmitRequest).int16(QuestProp::line_Guild).int16(0)); });
        int place = 0;
        for (const Number leader : leaders()) addFigure(place++, leader);
        showQuest();
        // The amount in Label_Reward contains the multiplier, so it is drawn again when that
        // changes.
        follow(*this, multiplier, [this] { showQuest(); });
        popIn(layout());
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageQuestUpdate")) showQuest();
    }

private:
    void addFigure(int place, Number leader) {
        // At place 3 the look is 2, so the figure stands at plate3 but takes the weapon and wings
        // of id2. The cloth depends on the gender as well.
        const int look = lookOfFigure[place];
        const Number gender = ById<Number>{members, "guild_member_gender"}(leader);
        auto& figure = find<Panel>("Panel_Leaders").add<Panel>();
        figure.setPosition(getLayoutPoint(format("guild.city.sprite.plate%d", place)) + Point{85, 21});
        std::unique_ptr<AnimElement> model = createAnimElement();
        model->setCloth(getLayoutValue(format("guild.city.cloth%d.id%d", gender, look)));
        model->setWeapon(getLayoutValue(format("guild.city.weapon.id%d", look)));
        model->setWing(getLayoutValue(format("guild.city.wings.id%d", look)));
        figure.addChild(std::move(model));
        addTitle(figure, look, leader);
    }

    static Number multiplier() {
        const Number times = HeroData::getProp(EntityProp::attr_guild_task_reward_addition);
        // A property of 0 counts as 1, as the reward would otherwise be shown as 0.
        return times ? times : 1;
    }

    void showQuest() {
        const auto [id, entry] = getFirstQuest(QuestProp::line_Guild);
        const Value quest = gdQuests[id], reward = quest["reward"][1];
        // Without a quest, the widgets keep what they showed before.
        if (id == 0 || !quest) return;
        find<Label>("Label_Task").setText(quest["detail_content"].text());
        showItem(find<Widget>("Image_37"), {reward["type"].num(), 1});
        find<Label>("Label_Reward").setNumber(reward["count"].num() * multiplier());

        // A target below 1 counts as 1, which avoids a division by zero, and the clamp stops
        // progress beyond the target. 30 of 40 gives 75, and 50 of 40 gives 100.
        const double percent = std::clamp(
            entry["data_2"].real() * 100 / std::max(quest["target_datay"].real(), 1.0), 0.0, 100.0);
        auto& bar = find<ProgressBar>("ProgressBar_Task");
        bar.setPercent(percent);
        // Moves the dot along with the end of the filled part: at 75 percent of a bar 200 wide, x
        // is 159 + 150 = 309.
        find<Widget>("Image_RedPoint").setPosition({159 + bar.size().w * float(percent) / 100, 107});

        const Number state = entry["state"].num();
        // Only the finished state can be claimed. A submitted quest has the button disabled too,
        // but with a title of its own.
        const bool isDone = state == QuestProp::state_Finished;
        setUsableWithPicture(claim, isDone);
        claim.setTitleColour(isDone ? Colour{255, 165, 0} : Colour{166, 166, 166});
        claim.setTitle(SystemFunc::getString(
            state == QuestProp::state_Submited ? "guild_task_has_get_reward" : "guild_task_not_get_reward"));
    }

    Button& claim = find<Button>("Button_GetReward");
};

const ScreenOf<GuildTaskPanel> registered{"GuildTaskPanel"};

} // namespace
