// The ladder of titles, and the three players with the most prestige.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"
#include "logic/tables/layout_fun.h"
#include "screens/figures/figure.h"
#include "screens/parts/follow.h"
#include "screens/parts/middle.h"
#include "screens/parts/tip.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Fills the prestige panel with the player's own title, bonuses and progress, and with the
// leaders' figures, and serves two small popups opened from it. The panel asks for the ranking
// when it opens, and showLeader later reads the rows from the store once a successful answer
// arrives. The player's own part is drawn at construction and again when level or prestige
// changes. Panel and popups share the helpers below, which look up the title table by job and
// level.
constexpr int topLevel = 11, bonusRows = 4, help = 83, prestigeRanking = 7;

struct Place {
    const char* title;
    int bonus;
};
// Ordered by place: place 1 is at index 0. The panel loops over this array, so another entry also
// needs a matching Image_Model widget in the layout.
constexpr Place places[] = {{"headtitle_duguqiubai.png", 15},
                            {"headtitle_aoshitianxia.png", 12},
                            {"headtitle_xiaokanfenyun.png", 10}};

std::int64_t heldLevel() { return HeroData::getProp(EntityProp::attr_prestige_level); }
std::int64_t heldPrestige() { return HeroData::getProp(EntityProp::attr_prestige_value); }
// Levels are counted per job, so the same level can give different rows to different jobs.
Value titleAt(std::int64_t level) { return gdPrestigeData[HeroData::getJob()][level]; }

// Walks the thresholds upwards and lets the last one reached win, so they must stay in ascending
// order. Level 6 passes 1, 2, 3 and 5 and ends with the colour of 5. At level 0 no colour is set
// and the label keeps its own.
void showTitle(Label& label) {
    constexpr std::pair<int, Colour> from[] = {{1, {255, 222, 181}}, {2, {0, 204, 0}},  {3, {0, 135, 196}},
                                               {5, {173, 0, 173}},   {7, {235, 97, 0}}, {10, {255, 0, 0}}};
    label.setText(heldLevel() > 0 ? titleAt(heldLevel())["name"].text() : "--");
    for (const auto& [level, colour] : from)
        if (heldLevel() >= level) label.setColour(colour);
}

// Row 1 shows the single value in entry 1. Later rows show a range from two neighbouring entries:
// row 2 reads 2 and 3, row 4 reads 6 and 7. Level 0 gives "0" in every row.
std::string bonusText(std::int64_t level, int row) {
    const Value bonus = titleAt(level)["attr"];
    if (level == 0) return "0";
    if (row == 1) return bonus[1]["data"].text();
    return format("%d-%d", bonus[2 * row - 2]["data"], bonus[2 * row - 1]["data"]);
}

class TitleTip final : public Tip {
public:
    explicit TitleTip(const OpenArgs& open) : Tip(open) {
        showTitle(find<Label>("Label_name"));
        if (heldLevel() > 0) find<Label>("Label_num").setText(titleAt(heldLevel())["recycle"].text());
    }
};

class PlaceTip final : public Tip {
public:
    explicit PlaceTip(const OpenArgs& open) : Tip(open) {
        // Clamped because it indexes the array: 0 becomes place 1 and 9 becomes place 3.
        const auto place = std::clamp<std::int64_t>(open.value(1).num(), 1, std::ssize(places));
        find<Image>("Image_HeadTitle").setPicture(places[place - 1].title);
        find<Label>("Label_Desc1")
            .setText(format(getLayoutString("common", "weimingdesc1"), places[place - 1].bonus));
        find<Label>("Label_Desc2").setText(format(getLayoutString("common", "weimingdesc2"), place));
    }

    void setContenPosition(Point at) { find<Widget>("Image_Bkg").setPosition(at); }
};

class MingyurFamePanel final : public Screen {
public:
    explicit MingyurFamePanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_tips"), *this, help);
        find<Button>("Button_rank").onTap(goToScreen("RankPanel", prestigeRanking));
        for (int place = 1; place <= std::ssize(places); ++place)
            stand(place).onTap([this, place] { tellOf(place); });
        for (int i = 1; i <= topLevel; ++i)
            find<Label>(format("Label_weiwangg%d", i)).setNumber(titleAt(i)["prestige"].num());
        showTitleAndProgress();
        // Both values are watched together, since the title and bonuses depend on the level and
        // the progress bar on both.
        follow(
            *this, [] { return std::pair(heldLevel(), heldPrestige()); }, [this] { showTitleAndProgress(); });
    }

    void onEvent(const Event& event) override {
        // Any successful msg_finish gets through, so showLeader must bear being run repeatedly.
        if (event.name != "msg_finish" || event.value(1) != Error::Success) return;
        for (int place = 1; place <= std::ssize(places); ++place) showLeader(place);
    }

private:
    void onOpened() override {
        sendRequest(Message(Network::MsgGetWorldChartPreviewRequest).int16(WorldBlob::blob_prestige_top));
    }

    Widget& stand(int place) { return find<Widget>(format("Image_Model%d", place)); }

    void showTitleAndProgress() {
        // Set on every refresh, so a first title earned while the panel is open makes the title
        // popup reachable.
        if (heldLevel() > 0) find<Widget>("Image_progress").onTap(openOver(*this, "Fametipspanel"));
        showTitle(find<Label>("Label_roleweiming"));
        showBonuses();
        showPrestige();
    }

    void showBonuses() {
        const std::int64_t level = heldLevel();
        // At the top level the arrow and the next column disappear, and bonusText is not asked for
        // level 12.
        const bool grows = level < topLevel;
        find<Widget>("Image_arrow").setVisible(grows);
        for (int row = 1; row <= bonusRows; ++row) {
            find<Label>(format("Label_prop%d", row)).setText(bonusText(level, row));
            find<Label>(format("Label_propnext%d", row)).setText(grows ? bonusText(level + 1, row) : "");
            find<Label>(format("Label_ri%d", row)).setVisible(grows);
        }
    }

    void showPrestige() {
        // The goal is the next title's prestige. At level 11 it stays that of level 11, since no
        // further row is read.
        const std::int64_t held = heldPrestige(), next = std::min<std::int64_t>(heldLevel() + 1, topLevel),
                           needed = titleAt(next)["prestige"].num();
        find<Label>("Label_progressnum").setText(format("%d/%d", held, needed));
        // Integer division drops the fraction: 250 of 400 gives 62. A goal of 0 shows an empty bar
        // instead of dividing by zero.
        find<ProgressBar>("ProgressBar_64")
            .setPercent(needed > 0 ? static_cast<double>(held * 100 / needed) : 0);
    }

    void showLeader(int place) {
        const auto leader = [place](const char* key) {
            return gdvorlen::get_sub_data("rank", "blob_prestige_top", place, key);
        };
        // The row must carry the expected rank and reach the level 4 prestige in job 1's table,
        // whatever the viewer's job. Otherwise the stand is left as it is.
        if (leader("rank").num() != place || leader("data").num() < gdPrestigeData[1][4]["prestige"].num())
            return;
        find<Label>("Label_Name", &stand(place)).setText(leader("name").text());

        // A reference into the map, so the new pointer is stored for later answers. The first
        // access creates a null entry, and afterwards the same figure is dressed again instead of
        // a second one being added.
        Figure*& figure = figures[place];
        if (!figure) {
            figure = &stand(place).add<Figure>();
            figure->setPosition(middleOf(stand(place)));
            figure->setScale(0.7f);
        }
        const auto modelOf = [&leader](const char* piece) {
            return gdItems[leader(piece).num()]["anim"].text();
        };
        const int gender = static_cast<int>(leader("gender").num());
        // A player without clothes gets the body model of their gender. With a gender other than 1
        // or 2 the item table is used even for cloth 0.
        const bool isBare = leader("cloth").num() == 0 && (gender == 1 || gender == 2);
        figure->wear(HeroModelType::Type_Cloth,
                     isBare ? modelOfRole(HeroModelType::Type_Cloth, -1, gender) : modelOf("cloth"));
        figure->wear(HeroModelType::Type_Weapon, modelOf("weapon"));
    }

    void tellOf(int place) {
        const Widget& figure = stand(place);
        // The popup is placed 100 units below the middle of the stand: a stand of 200 by 400 gives
        // the local point (100, 100), which is then turned into world coordinates.
        if (auto* tip = dynamic_cast<PlaceTip*>(addPopup(*this, "weimingtips", {place})))
            tip->setContenPosition(figure.toWorld({figure.size().w / 2, figure.size().h / 2 - 100}));
    }

    std::map<int, Figure*> figures; // by place
};

const ScreenOf<MingyurFamePanel> page{"MingyurFamePanel"};
const ScreenOf<TitleTip> titleTip{"Fametipspanel"};
const ScreenOf<PlaceTip> placeTip{"weimingtips"};
// Registered with the base Screen class, so no code here fills it.
const ScreenOf<Screen> onlyPictures{"Famepanel"};

} // namespace
