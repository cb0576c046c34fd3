// Announcements of a new or a merged server.
#include "core/tables.h"
#include "core/vlnotification.h"
#include "engine/picture_file.h"
#include "logic/events/city_war_date.h"
#include "logic/role/hero_data.h"
#include "screens/events/notice_page.h"
#include "screens/figures/figure.h"
#include "value/text.h"

namespace {

// Gives no date until mergedOrOpenedAt() has a time, because the war's date means nothing before
// that.
std::string cityWarDate() { return mergedOrOpenedAt() > 0 ? dateText(nextCityWar(storedWorldTime())) : ""; }

constexpr int huntRecords = 1, huntExchange = 3, exchangedWeapons = 5;

void goTreasureHunting(int tab, int goods = 0) {
    const std::int64_t level = gdFunctionList["long_zu_bao_zang"]["needLevel"].num();
    // Below the level the screen stays closed and a red note names the level needed; at exactly
    // that level it opens.
    if (HeroData::getLevel() < level)
        return vlnotification::addNote({{format("等级不足，%d级开启!", level), {}}},
                                       noteType::CENTER_TIP_RED);
    openScreen("TreasureHuntPanel", tab, goods);
}

// The picture is built only when the returned function is called, so setting up the table of pages
// loads no art. The item is copied into the function.
Showpiece weapon(const char* holder, std::int64_t item) {
    return {holder, [item] {
                const std::string model = modelOfRole(HeroModelType::Type_Weapon, item, 0);
                loadSheet("data-a/animation/static/weapon/" + model + ".plist");
                auto picture = std::make_unique<Image>(model + ".png");
                // A size of zero means that no picture of that name was found.
                if (pictureSize(picture->picture()) == Size{})
                    picture->setSize({280, 300}); // without art, the name is shown and needs room
                picture->setScale(0.6f);
                return picture;
            }};
}

const PageTime firstWeek{daysFrom(mergedOrOpenedAt), "Label_acttime1", "Label_21"};

// Button_20 depends on the server: on an ordinary one it opens tab 3 with goods 5, on a merged one
// tab 1 with the default goods 0.
const NoticePage pages[] = {
    {.screen = {"MS_mysbjyPanel", nullptr, ""},
     .mergedLayout = "MS_mysbjyPanel",
     .time = {daysFrom(serverMergedAt, 1, 1), "Label_27", "Label_36"}},
    {.screen = "OS_gczPanel",
     .mergedLayout = "MS_myScZbPanel",
     .time = firstWeek,
     .texts = {{"Label_18", cityWarDate}}},
    {.screen = {"OS_czxbPanel", nullptr, "XunBaoGaiPanel"},
     .mergedLayout = "MS_myXunBaoGaiPanel",
     .time = firstWeek,
     .buttons = {{"Button_20", [](Screen&) { goTreasureHunting(huntExchange, exchangedWeapons); }}},
     .mergedButtons = {{"Button_20", [](Screen&) { goTreasureHunting(huntRecords); }}},
     .showpieces = {weapon("Image_5", 110102), weapon("Image_3", 100102), weapon("Image_6", 120102)}},
};

const ScreensOf<NoticePagePanel> registered{pages};

} // namespace
