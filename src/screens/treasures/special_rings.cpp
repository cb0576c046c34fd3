// The seven rings of a job. Five are earned with login days or VIP levels, and two are bought.
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "engine/picture_file.h"
#include "logic/events/event_counter.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "screens/parts/effect.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/motion.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/scroll_hints.h"
#include "screens/parts/tip.h"
#include "screens/skills/skill_row.h"
#include "value/text.h"

#include <algorithm>
#include <cmath>

namespace {

// Rings are numbered from 1, so 1 to 5 are the earned ones and 6 and 7 the bought ones. The price
// serves the row text, the question and the check of funds alike.
constexpr int rings = 7, freeRings = 5, ringEvent = 10641, price = 8888, buyQuestion = 123;

Value rowOf(int ring) { return gdTeJie[HeroData::getJob()][ring]; }
// The counter's y marks the rings already activated, and its x, read in canActivate, those that
// may be activated without the VIP level.
bool isActive(int ring) { return isClaimed(eventCounter(ringEvent).y, ring); }
bool isInactive(int ring) { return !isActive(ring); }

// Bought rings follow the same rule here. What they cost is checked only in activate.
bool canActivate(int ring) {
    return !isActive(ring) &&
           (isClaimed(eventCounter(ringEvent).x, ring) || ownVipLevel() >= rowOf(ring)["requireVIP"].num());
}

// Returns the lowest ring that meets the condition, or the given fallback if none does.
int firstRing(bool (*holds)(int), int otherwise) {
    for (int ring = 1; ring <= rings; ++ring)
        if (holds(ring)) return ring;
    return otherwise;
}

// Ring 6 looks the same for every job, while ring 7 depends on it: job 2 gives tejie_hushen. A job
// outside 1 to 3 takes the nearest entry instead of reading past the array. Callers add the path
// and the ending.
std::string pictureOf(int ring) {
    constexpr const char* lastOfJob[] = {"tejie_mabi", "tejie_hushen", "tejie_yinyang"};
    if (ring <= freeRings) return format("tejie_%d", ring);
    return ring < rings ? "tejie_fuhuo" : lastOfJob[std::clamp(HeroData::getJob(), 1, 3) - 1];
}

std::string skillIconOf(int ring) {
    // Ring 3 takes its icon from the skill table. The others have fixed names, with the job added
    // for ring 7, as in skill_tejie_7_2.png for job 2.
    if (ring == 3) return format("skill_%s.png", gdSkills[rowOf(ring)["skillID"].num()]["icon"]);
    return ring == rings ? format("skill_tejie_7_%d.png", HeroData::getJob())
                         : format("skill_tejie_%d.png", ring);
}

// Record 1 is life. The others are pairs of a lower and an upper end, of which only the upper ends count.
std::int64_t combatPower(const Value& row) {
    double power = g_combat_type_num(1, row[1]["data"].real() / 100);
    // This visits records 3, 5, 7, 9 and 11. One without a type or a positive value adds nothing.
    for (int record = 3; record <= 11; record += 2) {
        const std::int64_t type = row[record]["type"].num(), data = row[record]["data"].num();
        if (type > 0 && data > 0)
            power += g_combat_type_num(static_cast<int>(type), static_cast<double>(data));
    }
    // Rounding up happens once, after the sum: parts of 10.4 and 5.3 give 16, where rounding each
    // would give 17.
    return static_cast<std::int64_t>(std::ceil(power));
}

// Shows the rings in a list and the selected one in detail. All details and the activation go by
// selected, while proposed remembers the ring that the panel itself chose last. Every answer
// refills the list, since a row's look depends on whether its ring is active.
class SpecialRingPanel final : public Screen {
public:
    explicit SpecialRingPanel(const OpenArgs& open) : Screen(open) {
        darkCover();
        playWindowSounds();
        find<Button>("Button_close").onTap([this] {
            showMainInterface();
            close();
        });
        button.onTap([this] { activate(selected); });
        addEffect(button, Effect::effect_begin_trip);
        // The skill is looked up at the tap, so it belongs to the ring selected then.
        skill.onTap([this] { addPopup(*this, "SkillringPanel", {rowOf(selected)["skillID"], 700, 311}); });
        list.setModel(loadWidget("Speitem"));
        // The list needs its row model before this call fills it. If no ring can be activated, the
        // first inactive one is shown, or ring 1 when all are active.
        propose(firstRing(isInactive, 1));
    }

    void onEvent(const Event& event) override {
        // Only the button follows these events. The rows and the large picture change with the
        // answer to a request.
        if (isSyncOf(event, ringEvent) || changesProperty(event, EntityProp::attr_vip_level))
            button.setVisible(canActivate(selected));
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::tejiejihuo) return;
        // A failure skips the note and the sound, but the panel is still brought up to date below.
        if (result == Error::Success) {
            vlnotification::addNote({{"激活成功！", {}}}, 1);
            AudioFunc::playSound(SoundEffect::qianghua1);
        }
        // An answer for the selected ring moves on to the next ring that can be activated, or back
        // to the last proposed one if there is none.
        if (answersRequest({FuncProp::tejiejihuo, {selected}})) return propose(proposed);
        select(selected); // the player has chosen another ring meanwhile
        listRings(followList);
    }

private:
    void propose(int otherwise) {
        proposed = firstRing(canActivate, otherwise);
        // The selection has to be set before the list is filled, because fillRow compares each
        // ring with it to mark the row.
        select(proposed);
        listRings([this] {
            // Rings 1 and 2 leave the list at its start, ring 3 scrolls to 0.35 of the range and
            // ring 4 to 0.7. Ring 5 would give 1.05 and is held at the end.
            const float part = std::clamp(0.35f * static_cast<float>(proposed - 2), 0.0f, 1.0f);
            list.scrollTo({0, list.range().y * part});
            followList();
        });
    }

    void listRings(Callback listed) {
        fillList(
            list, rings, [this](Widget& row, int ring) { fillRow(row, ring); }, std::move(listed));
    }

    void fillRow(Widget& row, int ring) {
        const Value data = rowOf(ring);
        auto &name = find<Label>("Label_spcrname", &row), &tip = find<Label>("Label_spectips", &row);
        auto &picture = find<Image>("Image_ring", &row), &board = find<Image>("Image_board", &row);
        row.setTag(ring);
        name.setText(data["name"].text());
        tip.setText(ring <= freeRings
                        ? format("第%d天登录或VIP%d领取", data["requireDLTS"], data["requireVIP"])
                        : format("需要花费%d元宝激活", price));
        picture.setPicture("data-a/ui/unplist/bg_" + pictureOf(ring) + ".png");
        // Only earned rings turn grey in the list while inactive. The large picture in select
        // turns grey for bought ones too.
        for (Widget* part : std::initializer_list<Widget*>{&name, &tip, &picture})
            part->setGrey(ring <= freeRings && !isActive(ring));
        board.setPicture(isActive(ring) ? "bg_specialleft.png" : "bg_specialleft_sel.png");
        selection.offer(board, [this, ring] { select(ring); });
        // Refilling the list would otherwise lose the mark of the selected row.
        if (ring == selected) selection.select(board);
    }

    void select(int ring) {
        selected = ring;
        const Value row = rowOf(ring);
        find<Label>("Label_rightrname").setText(row["name"].text());
        find<Label>("Label_prop1").setNumber(row[1]["data"].num());
        int label = 1;
        // The labels don't follow the order of the records: label 2 shows records 4 and 5, label 3
        // shows 8 and 9, label 4 shows 2 and 3, label 5 shows 6 and 7, and label 6 shows 10 and
        // 11.
        for (const int least : {4, 8, 2, 6, 10})
            find<Label>(format("Label_prop%d", ++label))
                .setText(format("%d-%d", row[least]["data"], row[least + 1]["data"]));
        find<DigitLabel>("Label_combatnum").setNumber(combatPower(row));
        skill.setVisible(row["skillID"].num() > 0);
        skill.setPicture(skillIconOf(ring));

        auto& large = find<Image>("Image_bigring");
        // The sheet holds the frame that the next line names, so it has to be loaded first.
        loadSheet("data-a/animation/static/tejie/" + pictureOf(ring) + ".plist");
        large.setPicture(pictureOf(ring) + ".png");
        large.setGrey(!isActive(ring));
        floatUpAndDown(large);
        find<Image>("Image_hasactive").setVisible(isActive(ring));
        button.setVisible(canActivate(ring));
    }

    void activate(int ring) {
        // The ring is copied, so selecting another one while the question is open doesn't change
        // what is bought.
        const auto send = [ring] { sendOnce(FuncProp::tejiejihuo, ring); };
        if (ring <= freeRings) return send();
        // Without this check, a tap during a pending purchase would ask the question again.
        if (isPending({FuncProp::tejiejihuo, {ring}})) return;
        // The ingots are checked after the player agrees, because their number can change while
        // the question is open.
        const auto buy = [send] {
            if (ownIngots() < price) return uiNotify("", "", Error::NotEnoughGold);
            send();
        };
        askFirst(*this, buyQuestion, buy, {std::to_string(price)});
    }

    ListView& list = find<ListView>("ListView_left");
    Button& button = find<Button>("Button_active");
    Image& skill = find<Image>("Image_skill");
    // Must stay below list, since members are initialized in the order of their declaration and
    // this one uses it.
    const Callback followList = showScrollHints(list, find<Widget>("Image_up"), find<Widget>("Image_down"));
    RowSelection selection{"Image_boardget"};
    int proposed = 1, selected = 1;
};

// Describes the skill whose id is the first opening value, and fits its background to the length
// of the description.
class SkillringPanel final : public Tip {
public:
    explicit SkillringPanel(const OpenArgs& open) : Tip(open) {
        constexpr const char* types[] = {"主动技能", "被动技能", "开关技能"};
        const std::int64_t id = open.value(1).num();
        const Value skill = gdSkills[id];
        find<Label>("skillName").setText(skill["name"].text());
        showSkillIcon(find<Image>("skillimage"), id);
        // An unknown type leaves the label's text from the layout.
        if (const std::int64_t type = skill["type"].num(); type >= 1 && type <= std::ssize(types))
            find<Label>("skilltype").setText(types[type - 1]);
        find<Label>("skilllvl").setNumber(skill["lvl"].num());
        find<Label>("skillrange").setNumber(skill["range"].num());

        auto& intro = find<Label>("skillintro");
        // The width is set before the text, so that the height read below is that of the wrapped
        // lines.
        intro.setWrapWidth(252);
        intro.setText("技能说明：" + skill["desc"].text());
        auto& ground = find<Widget>("Image_bg_skill_detail");
        // The layout already has room for a height of 40. A text 100 high makes the background 60
        // higher, and one below 40 makes it lower.
        ground.setSize({ground.size().w, ground.size().h + intro.size().h - 40});
    }
};

const ScreenOf<SpecialRingPanel> window{"SpecialRingPanel"};
const ScreenOf<SkillringPanel> tip{"SkillringPanel"};

} // namespace
