// Announces the function that opens next: its icon on the main screen, its picture, and its
// flight to its place.
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "engine/action.h"
#include "logic/guide/guide.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/guide/guide_parts.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/pictures.h"
#include "value/run.h"
#include "value/text.h"

using guidehelper::getGuideData;

namespace {

Run<std::string> g_sCurFuncName; // passed from the icon to the picture

class NoticeIcon final : public Screen {
public:
    explicit NoticeIcon(const OpenArgs& open) : Screen(open) {
        hideWithMainInterface();
        const std::string function = getGuideData("notice_funcname").text();
        const Value row = gdFunctionList[function];
        layout().setEnabled(bool(row));
        auto& icon = find<Image>("Image_Icon");
        icon.setPicture(row["icon"].text());
        icon.onTap([function] {
            *g_sCurFuncName = function;
            openScreen("NewFunctionOpenPanel");
        });
        showNeed(row);
        if (function != "warsoul") return;
        questWord.setPicture("guide_open_soon.png");
        questWord.setX(questWord.position().x + 44);
    }

private:
    void showNeed(const Value& row) {
        const std::int64_t level = row["needLevel"].num(), rebirths = row["needReborn"].num();
        const bool byRebirth = rebirths != 0 && level == 0;
        const bool byQuest = rebirths == 0 && level == 0 && row["needQuest"].num() > 0;
        auto& number = find<DigitLabel>("Label_OpenLvl");
        auto& word = find<Image>("Image_11");
        number.setNumber(byRebirth ? rebirths : level);
        word.setPicture(byRebirth ? "word_erzkq.png" : "jikaiqi.png");
        questWord.setPicture(row["openQuestWord"].text());
        number.setVisible(!byQuest);
        word.setVisible(!byQuest);
        questWord.setVisible(byQuest);
    }

    Image& questWord = find<Image>("Image_OpenQuest");
};

std::string whatIsMissing(const Value& row) {
    const std::string text = getLayoutString("guide", "guide_function_lastlvl");
    const std::int64_t levels = row["needLevel"].num() - HeroData::getLevel(),
                       rebirths = row["needReborn"].num();
    if (rebirths == 0 || levels > 0) return format(text, levels);
    return replaceAll(replaceAll(format(text, rebirths), "级", "转"), "再升", "升到");
}

class OpeningPicture final : public Screen {
public:
    explicit OpeningPicture(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside();
        find<Image>("Image_Bkg").setPicture(loosePicture("Open_ground.png"));
        closeOnTap("Button_Close");
        find<Button>("Button_Go").onTap([this] {
            if (HeroData::getProp(EntityProp::attr_event_in) == 0) guidehelper::startNextMainLineTask();
            close();
        });
        const Value row = gdFunctionList[*g_sCurFuncName];
        if (!row) return;
        find<Image>("Image_Pic").setPicture(loosePicture(row["openPic"].text()));
        find<Image>("Image_Title").setPicture(loosePicture(row["openTitle"].text()));
        find<Image>("Image_Word").setPicture(loosePicture(row["openDescWord"].text()));
        find<RichText>("Rich_Desc").setRuns(richRuns(row["openDesc"].text()));
        auto& missing = find<RichText>("Rich_Level");
        const auto showMissing = [&missing, row] {
            missing.setRuns(richRuns(whatIsMissing(row)));
            missing.setVisible(row["needQuest"].num() <= 0 &&
                               !roleHasBoth(row["needReborn"].num(), row["needLevel"].num()));
        };
        showMissing();
        follow(*this, roleLevelWeight, showMissing);
    }
};

// A step of a guide. The core removes it when the guide moves on.
class FlyIn final : public Screen {
public:
    explicit FlyIn(const OpenArgs& open) : Screen(open) {
        ground.setPicture(loosePicture("bg_guide.png"));
        icon.setPicture(gdFunctionList[function]["guideIcon"].text());
        playEffectAt(*this, Effect::functionAppears, icon.position());
        after(0.4, [this] {
            ground.setVisible(true);
            icon.setVisible(true);
            black.onTap([this] { fly(); });
        });
    }

private:
    void onClosed() override {
        AudioFunc::playSound(SoundEffect::open);
        tellCore();
    }

    static void tellCore() { raiseWithZeros("ui_notify", "NewFuctionPrePanel"); }

    static float middle(const char* from, const char* length) {
        return static_cast<float>(getGuideData(from).real() + getGuideData(length).real() / 2);
    }

    void fly() {
        black.setEnabled(false);
        ground.setEnabled(false);
        if (function == "guild") openScreen("GuildyindaoPanel");
        icon.run(sequence(
            {moveTo(1, target), hide(), call([this] {
                 tellCore();
                 playEffectAt(*this, Effect::functionLands, target);
             }),
             delay(0.5), call([] { raiseWithZeros("lgc_guide", "GuidePanel::ccTouchBegan", "", "Yes"); })}));
    }

    const std::string function = getGuideData("guide_name").text();
    const Point target{middle("function_area_x", "function_area_w"),
                       middle("function_area_y", "function_area_h")};
    Panel& black = find<Panel>("Panel_Black");
    Image& ground = find<Image>("Image_Bkg");
    Image& icon = find<Image>("Image_Icon");
};

const ScreenOf<NoticeIcon> notice{"NewFunctionNoticePanel"};
const ScreenOf<OpeningPicture> picture{{"NewFunctionOpenPanel", nullptr, "OpenPanel"}};
const ScreenOf<FlyIn> flyIn{"NewFunctionPrePanel"};

} // namespace
