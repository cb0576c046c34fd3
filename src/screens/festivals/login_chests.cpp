// The chests that a festival hands out by VIP level, and the keys that open them.
#include "core/tables.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/effect.h"
#include "screens/parts/motion.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pictures.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;
using namespace WorldProp;

constexpr int helpRow = 133, keyQuestion = 187;

// One festival's chest. window is a world property and taken a hero property; take and buyKey are
// the requests that collect the chest and buy a key.
struct LoginChest {
    ScreenInfo screen;
    int window, taken;
    int take, buyKey;
    const char* art = nullptr; // own picture for a member that borrows another's layout
};

// One panel class serves every row of chests. Tapping the take button only sends a request; the
// count changes when the answer or a changed property arrives, and both ways end in showCount(),
// which reads the state anew.
class LoginChestPanel final : public EventPageScreen {
public:
    // member is kept by reference, so it has to outlive the panel, as the rows of the static table
    // do.
    LoginChestPanel(const OpenArgs& open, const LoginChest& member) : EventPageScreen(open), chest(member) {
        if (chest.art) find<Image>("Image_1").setPicture(loosePicture(chest.art));
        offerHelp(find<Button>("btn_info"), *this, helpRow);
        find<Button>("btn_lingqu").onTap([this] { take(); });
        find<Button>("btn_buy").onTap([this] { askForKey(); });
        find<Label>("Label_13").setNumber(keyPrice);
        // Also sets isTaken, which take() relies on, so it has to run before the first tap.
        showCount();
        showBestPrizes();
        for (const char* name : {"Image_5", "Image_6"}) {
            auto& picture = find<Image>(name);
            addEffect(picture, Effect::showcaseShine);
            floatUpAndDown(picture, 8);
        }
        showTime({.days = whileWithin(chest.window), .countDown = "txt_timeleft_0"});
    }

    void onAnswer(int function, int) override {
        // The second argument is not used: whatever the answer says, showCount() reads the
        // property again.
        if (function == chest.take) showCount();
    }

    void onEvent(const Event& event) override {
        // The VIP level decides how many chests there are, the other property whether they have
        // been taken.
        if (changesProperty(event, attr_vip_level) || changesProperty(event, chest.taken)) showCount();
    }

private:
    void showCount() {
        isTaken = HeroData::getProp(chest.taken) == 1;
        const Value own = gdValentineDayBoxData["BoxVipData"][ownVipLevel()];
        find<Label>("lingqu_num").setNumber(isTaken ? 0 : own["boxCnt"].num());
    }

    void showBestPrizes() {
        const Value prizes = gdValentineDayBoxData["ShowBestData"];
        // Stops at the first number without a widget. A slot without a prize is left as it is and
        // the loop goes on, so prize 3 still lands in Image_9_3 when prize 2 is missing. A prize
        // without cnt counts as 1.
        for (int i = 1; auto* slot = numbered<Widget>(*this, "Image_9_%d", i); ++i)
            if (const Value prize = prizes[i])
                showItem(*slot, {prize["sid"].num(), prize["cnt"] ? prize["cnt"].num() : 1},
                         {.tip = TipsType::TAG_Tips});
    }

    void take() {
        if (isTaken) return g_client_errorcode_notify("error_Qixi_Box_Has_Get");
        sendOnce(chest.take);
    }

    void askForKey() {
        // The ingots are tested only after a yes, so the balance at that moment counts and not the
        // one when the question opened.
        const auto answered = [this](bool confirmed) {
            if (confirmed && hasIngots(keyPrice)) g_send_func_msg(chest.buyKey);
        };
        // The point is relative to this panel and is turned into world coordinates for the
        // question.
        openFloatPanel(*this, keyQuestion, answered).setPosition(toWorld({-120, 50}));
    }

    const LoginChest& chest;
    // Read once for each panel, so the label and the ingot test use the same price.
    const std::int64_t keyPrice = gdValentineDayBoxData["KeyData"].num();
    bool isTaken = false; // as last shown by the count
};

// Rows may share requests: the second and third send the seventh ones but keep their own window
// and taken property.
const LoginChest chests[] = {
    {"OQ_qixichestPanel", prop_world_seventh, attr_seventh_box_is_get, seventh_get_box, seventh_buy_box_key},
    {"OD_qixichestPanel", prop_world_dninthday_loginbag, attr_ninthday_box_is_get, seventh_get_box,
     seventh_buy_box_key},
    {"OH_DenglubaoxiangPanel", prop_world_halloween_loginbag, attr_halloween_box_is_get, seventh_get_box,
     seventh_buy_box_key},
    {"OG_DengLuPanel", prop_world_thanksgiving_loginbag, attr_thanksgiving_box_is_get, thanksgiving_get_box,
     thanksgiving_buy_box_key},
    {{"OE_DengLuPanel", nullptr, "OG_DengLuPanel"},
     prop_world_doubleeleven_loginbox,
     attr_doubleleven_box_is_get,
     doubleeleven_get_box,
     doubleeleven_buy_box_key,
     "OX_denglubaoxiang.jpg"},
    {"OK_DengLuPanel", prop_world_doubledenier_loginbag, attr_doubledenier_box_is_get, doubledenier_get_box,
     doubledenier_buy_box_key},
    {"OY_DengLuPanel", prop_world_happynewyear_loginbag, attr_happynewyear_box_is_get, happynewyear_get_box,
     happynewyear_buy_box_key},
};

const ScreensOf<LoginChestPanel> registered{chests};

} // namespace
