// The notice pages of the festivals.
#include "core/anim_element.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "logic/events/festival_events.h"
#include "logic/items/composition_master.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/world_data.h"
#include "screens/events/notice_page.h"
#include "screens/events/showpieces.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/pictures.h"

namespace {

using namespace FuncProp;
using namespace HeroModelType;
using namespace WorldProp;

// The lowest level that passes: 49 is refused and 50 goes through, both for the composition master
// and for the new map.
constexpr int teleportLevel = 50;

PageTime timeLeft(int window, const char* label) { return {.days = whileWithin(window), .countDown = label}; }

NoticePage doubleExp(ScreenInfo screen, int window, const char* label = "Label_36_0") {
    return {.screen = std::move(screen), .time = timeLeft(window, label)};
}

// A row that gives no go sends seventh_gotoAc_jzsl, whatever festival its window belongs to.
// Without a model the page gets no showpieces.
NoticePage goldPig(const char* screen, int window, int go = seventh_gotoAc_jzsl,
                   std::vector<Showpiece> model = {}) {
    // go is copied into the button's closure, since the tap comes after this call has returned.
    return {.screen = screen,
            .time = timeLeft(window, "txt_timeleft"),
            .buttons = {{"btn_goto", [go](Screen&) { sendOnce(go); }}},
            .showpieces = std::move(model)};
}

NoticePage carnival(const char* screen, int window) {
    return {.screen = screen,
            .time = timeLeft(window, "label_lefttime"),
            .buttons = {opening("btn_goshop", "ShopPanel"), opening("btn_gorecharge", "RechargePanel")}};
}

// The frame that listens for this request turns to its second tab.
PageButton askingFrame(const char* button, const char* request) {
    // Only the pointer is kept, so request must be a string that outlives the button, as the
    // literals in the table below do.
    return {button, [request](Screen&) { msgChange(request); }};
}

NodePtr pig() {
    // The same number chooses the animation and, further down, its cloth.
    constexpr int monster = 5000, facingThePlayer = 4;
    auto model = createAnimElementEx(monster, AnimElement::Monster);
    // Without an animation there is nothing to turn or dress, so the caller gets an empty pointer.
    if (!model) return nullptr;
    model->setDirection(facingThePlayer);
    model->setCloth(monster);
    return model;
}

// The table holds this function and not its result, so the gender is read when the showpiece is
// built: 1 gives d_022, anything else d_021.
NodePtr showOutfit() { return stillFigure({{Type_Cloth, HeroData::getGender() == 1 ? "d_022" : "d_021"}}); }
NodePtr showWeapon() { return stillFigure({{Type_Weapon, "w_czwq_010"}}); }

void goComposeJadeGear(Screen&) {
    // The level is read at each tap, so a player who reaches 50 while the page is open gets
    // through without opening it again.
    if (HeroData::getLevel() < teleportLevel) return g_client_errorcode_notify_with_str("您的等级不足");
    Composition::goToMaster(Composition::JadeGear);
}

// Summer and Qixi share this page.
void chooseSummerArt(Screen& page) {
    // Only the Qixi window is tested; at any other time the summer picture is chosen.
    const bool isQixi = isWithin(prop_world_seventh, CommonFunc::getWorldTime());
    // If the node is missing or is not an Image, the cast gives null and the layout keeps its own
    // picture.
    if (auto* art = dynamic_cast<Image*>(page.seek("Image_1")))
        art->setPicture(loosePicture(isQixi ? "bq_qixi_sbjy.jpg" : "bg_summerexp.png"));
}

void offerNewMap(Screen& page) {
    constexpr int keeper = 11123;
    auto* go = dynamic_cast<Button*>(page.seek("Button_20"));
    if (!go) return;
    // The level is captured when the page opens and not read at the tap: a player who opened it at
    // 49 and has since reached 50 is refused until the page is opened again.
    go->onTap([levelAtOpening = HeroData::getLevel()] {
        if (levelAtOpening < teleportLevel) return g_client_errorcode_notify("errer_role_level_not_enough");
        SceneFunc::teleportToNpc(keeper);
    });
}

// Rows of one kind differ by window and in places by label or request; the helpers above fill in
// the rest. A label's name has to match the layout: the pages made by doubleExp use Label_36_0
// unless their row says Label_36. The table is built together with the static objects, so whatever
// depends on the hero or the time must stay inside a callback.
const NoticePage pages[] = {
    doubleExp({"OT_doubelexpPanel", nullptr, "OT_DoubleexpPanel"}, prop_world_teacherday_double_exp),
    doubleExp("ON_DoubleexpPanel", prop_world_nationalday_doubleexp),
    doubleExp("OD_DoubleexpPanel", prop_world_dninthday_doubleexp),
    doubleExp("OH_DoubleexpPanel", prop_world_halloween_doubleexp),
    doubleExp("OG_DoubleEXP", prop_world_thanksgiving_doubleexp, "Label_36"),
    doubleExp({"OK_DoubleExp", "OK_DoubleEXP", "OK_DoubleEXP"}, prop_world_doubledenier_doubleexp,
              "Label_36"),
    doubleExp("OY_DoubleEXP", prop_world_happynewyear_doubleexp, "Label_36"),
    {.screen = "OR_doubelexpPanel",
     .time = timeLeft(prop_world_double_exp, "Label_36_0"),
     .opens = chooseSummerArt},
    {.screen = "OM_doubelexpPanel", // counts as viewed even outside its frame
     .time = timeLeft(prop_world_moon_double_exp, "Label_36_0"),
     .opens = [](Screen&) { unviewedPages->g_os_midAutumnFestival_shuangbei = false; }},

    goldPig("OQ_jinzhuPanel", prop_world_seventh, seventh_gotoAc_jzsl, {{"model_jinzhu", pig}}),
    goldPig("OM_caishenPanel", prop_world_moon),
    goldPig("OD_caishenPanel", prop_world_dninthday_piggift),
    goldPig("OH_caishenPanel", prop_world_halloween_piggift),
    goldPig("OG_CaiShenPanel", prop_world_thanksgiving_piggift, thanksgiving_gotoAc_jzsl),
    goldPig("OK_CaiShenPanel", prop_world_doubledenier_piggift, doubledenier_gotoAc_jzsl),
    goldPig("OY_CaiShenPanel", prop_world_happynewyear_piggift),

    carnival("OE_KuangHuanPanel", prop_world_doubleeleven),
    carnival("OY_KuangHuanPanel", prop_world_happynewyear_secreatstore),

    {.screen = "OT_ClothshowPanel",
     .time = timeLeft(prop_world_teacherday, "label_lefttime"),
     .buttons = {askingFrame("btn_goto", "openClothshowPag")},
     .showpieces = {{"image_model", showOutfit}, {"image_weapon", showWeapon}}},
    {.screen = {"OT_cydPanel", nullptr, "OT_CangyuPreviewPanel"}},
    {.screen = "OH_BiyuduihuanPanel",
     .time = timeLeft(prop_world_halloween_piggift, "Label_36_0"),
     .buttons = {askingFrame("btn_huoqu", "openDesignatedPag"), {"btn_hecheng", goComposeJadeGear}}},
    {.screen = "OX_AdverPanel",
     .time = timeLeft(prop_world_doubleeleven_loginbox, "label_lefttime"),
     .opens = offerNewMap},
    {.screen = "OY_NewYearRedbag",
     .time = timeLeft(prop_world_happynewyear_redpackage, "Label_lefttime"),
     .buttons = {opening("Button_charge", "RechargePanel")},
     .showpieces = {{"Button_charge", [] { return posedEffect(Effect::rechargeGlow); }}}},
};

// Takes the table above, which must therefore be built first.
const ScreensOf<NoticePagePanel> registered{pages};

} // namespace
