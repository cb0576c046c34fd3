// The series of gifts for growing stronger: the icon of the next gift, and the window in which the
// player claims it.
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "core/tables.h"
#include "engine/action.h"
#include "logic/companions/user_hero.h"
#include "logic/guide/guide.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/tables/layout_fun.h"
#include "screens/guide/guide_parts.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

using namespace EntityProp;

namespace {

constexpr char iconName[] = "NewFunctionGetPanel", claimName[] = "NewFunctionDescExPanel";

bool isClaimable(const Value& gift) {
    return gift && roleHasReached(gift["needReborn"].num(), gift["needLevel"].num());
}

std::string needOf(const Value& gift) {
    if (gift["needReborn"].num() <= 0)
        return format(getLayoutString("guide", "guide_function_getlvl"), gift["needLevel"]);
    return format(getLayoutString("guide", "guide_function_getreborn"), gift["needReborn"],
                  gift["needLevel"]);
}

class GiftIcon final : public Screen {
public:
    explicit GiftIcon(const OpenArgs& open) : Screen(open) {
        hideWithMainInterface();
        layout().setVisible(false);
        icon.onTap(openClaim);
        after(0.5, [this] {
            wasOffered = isClaimable(next());
            askForCompanion();
            refresh();
            follow(*this, roleLevelWeight, [this] { refresh(); });
        });
    }

    void onEvent(const Event& event) override {
        if (event.name == "msg_change") return changed(event.source, event.value(2).num());
        if (event.is("ui_msg", claimName)) offer();
    }

private:
    static std::int64_t nextId() { return HeroData::getProp(attr_guide_step) + 1; }
    static Value next() { return gdFunctionGet[nextId()]; }
    static void openClaim() {
        g_dispatcherEvent("ui_open", "", "GameUIWithValue", {claimName, nextId(), 0, 0, 0});
    }

    static void askForCompanion() {
        constexpr int warSoul = 3;
        if (g_user_hero_get_count() == 0 && gdGame::getFunctionIsOpen("warsoul"))
            g_send_func_msg(FuncProp::Hero_Select, warSoul);
    }

    void changed(const std::string& source, std::int64_t what) {
        if (source == functionAnswered && what == FuncProp::save_guide_step) {
            wasOffered = false;
            refresh();
        }
        if (source == "HandleMessageUpdPlayerLvlExpNotify" && what > 0) offer();
        if (source == playerChanged && what == attr_guide_step) refresh();
        if (source == "HandleMessageQuestExDataUpdateListNotify" &&
            HeroData::getProp(attr_treasure_lv_kilin) == 0) {
            if (roleRebirths() >= 2) offer();
            refresh();
        }
    }

    void offer() {
        if (wasOffered || !isClaimable(next())) return;
        wasOffered = true;
        openClaim();
    }

    void refresh() {
        constexpr int glowTag = 99;
        const Value gift = next();
        const bool isAnnounced =
            gift && roleHasReached(gift["needNoticeReborn"].num(), gift["needNoticeLevel"].num());
        layout().setVisible(isAnnounced);
        sharedState->g_b_isOpenShowActivityAct = !isAnnounced;
        if (!isAnnounced) return;
        const bool claimable = isClaimable(gift);
        icon.setPicture(loosePicture(gift["icon"].text()));
        if (Node* glow = icon.childByTag(glowTag)) glow->remove();
        if (Node* glow = claimable ? addEffect(icon, Effect::giftGlow) : nullptr) glow->setTag(glowTag);
        state.setText(claimable ? getLayoutString("guide", "guide_function_canget") : needOf(gift));
        state.setColour(claimable ? pureGreen : pureRed);
    }

    Image& icon = find<Image>("Image_Icon");
    Label& state = find<Label>("Label_Get");
    bool wasOffered = true; // each gift's window opens by itself only once, when the gift becomes claimable
};

class GiftClaim final : public Screen {
public:
    explicit GiftClaim(const OpenArgs& open) : Screen(open), id(open.value(1).num()) {
        closeOnTouchOutside([this] {
            if (!isFlying) close();
        });
        if (!gift) return;
        find<Image>("Image_Word").setPicture(gift["word"].text());
        picture.setPicture(loosePicture(gift["panelIcon"].text()));
        find<Label>("Label_Desc").setText(gift["desc"].text());
        auto& need = find<Label>("Label_ReqLvl");
        need.setText(needOf(gift));
        need.setVisible(!isClaimable(gift));
        button.setBright(isClaimable(gift));
        if (isClaimable(gift)) find<Panel>("Panel_Active").onTap([this] { claim(); });
    }

    void onAnswer(int function, int result) override {
        const bool succeeded = result == Error::Success;
        if (grant == Grant::Asked && function == grantFunction())
            grant = succeeded ? Grant::Given : Grant::Refused;
        if (function != FuncProp::save_guide_step || !succeeded || isFlying) return;
        button.setBright(false);
        if (grant == Grant::Refused || (grant == Grant::None && isRecorded())) return leave();
        if (grant != Grant::None) {
            if (kind == Kind::Screen)
                leave();
            else
                fly();
        }
        AudioFunc::playSound(SoundEffect::open);
    }

private:
    enum class Kind { Screen, Reward, Treasure };
    enum class Grant { None, Asked, Given, Refused };

    int grantFunction() const {
        return kind == Kind::Reward ? FuncProp::function_get : FuncProp::treasure_upgrade;
    }

    // The player may have claimed it, closed the window and opened it again before the answer.
    bool isRecorded() const { return HeroData::getProp(attr_guide_step) >= id; }

    // If the gift was already given, a retry only records the step. Asking again would upgrade the
    // treasure, for a price.
    void claim() {
        if (isPending(FuncProp::save_guide_step)) return;
        if (isRecorded()) return leave(); // another request would skip the next gift
        if (grant != Grant::Given) askForGrant();
        g_send_func_msg(FuncProp::save_guide_step);
    }

    void askForGrant() {
        constexpr int treasures[] = {1, 2, 4, 5}; // blood jade, shield, dragon soul, kilin arm
        grant = Grant::Asked;
        if (kind == Kind::Screen) return openScreen(gift["stepPanel"].text());
        if (kind == Kind::Reward) return g_send_func_msg(grantFunction(), id);
        if (id >= 1 && id <= std::ssize(treasures)) g_send_func_msg(grantFunction(), treasures[id - 1]);
    }

    void fly() {
        constexpr Point toBag{838, 68}, toPortrait{52, 664};
        isFlying = true;
        find<Panel>("Panel_BackUI").setEnabled(false);
        find<Panel>("Panel_Black").setEnabled(false);
        const Action done = call([this] { leave(); });
        if (kind == Kind::Reward) {
            showFirstTopPage();
            return picture.run(sequence({moveTo(1, toBag), done}));
        }
        const Action lands =
            call([this, toPortrait] { playEffectAt(*this, Effect::functionLands, toPortrait); });
        picture.run(sequence({moveTo(1, toPortrait), hide(), lands, delay(0.5), done}));
    }

    void leave() {
        close();
        raiseWithZeros("ui_msg", claimName, iconName);
    }

    void onOpened() override { raiseWithZeros("ui_change", "CloseWelfarePanel"); }

    const std::int64_t id;
    const Value gift = gdFunctionGet[id];
    const Kind kind = gift["stepPanel"] ? Kind::Screen : gift["rewardid"] ? Kind::Reward : Kind::Treasure;
    Image& picture = find<Image>("Image_Icon");
    Button& button = find<Button>("Button_Get");
    Grant grant = Grant::None;
    bool isFlying = false;
};

const ScreenOf<GiftIcon> giftIcon{{iconName, nullptr, "GuideIcon"}};
const ScreenOf<GiftClaim> giftClaim{{claimName, nullptr, "promptPanel"}};

} // namespace
