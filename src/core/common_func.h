#pragma once

#include "engine/node.h"

#include <optional>

namespace CommonFunc {
std::string atou8(std::string_view gbk);

std::int64_t getWorldTime();                  // server time in whole seconds
std::string getFormatTime(std::int64_t time); // date and time of day, as players read them
// A duration; form 3 shows hours, minutes and seconds.
std::string timeToString(std::int64_t seconds, int form);

// Requests world properties from the server. When they arrive, the core raises "msg_finish" with the source
// "HandleMessageSyncWorldDataListNotify".
void syncWorldDataRequire(const std::vector<int>& properties);

int getItemCount(std::int64_t item);                             // the number in the bag
int getItemCountWithPos(std::int64_t item, int first, int last); // the number between these positions
// Null when there is no such item.
NodePtr getItemIcon(std::int64_t item, std::int64_t count = 1, bool bound = false);
// `mode` is a member of TipsType: which actions the tip offers.
void showItemTips(std::int64_t item, bool bound = false, int mode = 0);
void showItemTipsByIndex(int idx, int mode, bool own = true);
// Shows the tip of the item that a composition would produce, with the levels that it would inherit.
struct CarriedLevels {
    std::int64_t soul = 0, spirit = 0, luck = 0;
    int spiritSource = 0; // slot of the piece whose spirit level is inherited
};
void showItemTipsBySidSoul(std::int64_t item, int mode, bool own, const CarriedLevels& levels);
// Shows the item's tip as if its soul level were `soul`.
void showItemTipsByIndexSoul(int idx, int mode, bool own, std::int64_t soul);
NodePtr getItemIconSprite(std::int64_t item, std::int64_t count = 1); // an icon that ignores touches
int getItemCountSpl(std::int64_t item); // how many may be converted; can be negative

// The idx of each strengthening stone that the player has already chosen, one per entry from 0. Returns
// nothing after the last entry.
std::optional<int> getStoneList(int entry);
struct BagStone {
    static constexpr int countTag = 12345678; // tag of the count on the icon
    NodePtr icon;                             // null when the position holds no strengthening stone
    int idx = 0, count = 0;
};
BagStone getStoneItemByPos(int position);

std::int64_t getRoleBindMoneycnt(); // the bound coins: attr_money of HeroData minus its attr_nobind_money
// Opens the quantity keyboard of a shop, starting at `count`. The core itself sends the purchase and handles
// its answer. The purchase is MsgBuyItemInShopRequest with the shop, the item and the chosen count. The
// player can choose up to g_get_buy_maxvalue, but always at least 1.
void showNumberKeyBoard(int count, int shop, std::int64_t price, std::int64_t item);
// Lets the player choose a number up to `most`. The choice arrives as "ui_msg" from "NumberBoard", with the
// number as value 1 and the tag as value 2. If the player cancels, the core raises nothing. With a price
// above 1 the board also shows the total.
void showNumberBoard(std::int64_t most, int tag, std::int64_t price, const std::string& title);
// The currency that ran short: 20 ingots, 44 coupons, 45 points.
void showFloatPanelWithShopErrorTip(int kind);
void showStallItemTipsByIndex(int idx, int mode, bool onStall = true); // an item of the stall on view
void showTreadBankItemTipsByIid(std::int64_t iid, int mode);           // an item listed in the trade bank

// With `once` it plays once and removes itself, otherwise it loops.
NodePtr createEffectSprite(int effect, bool once = false);
void addCover(Node& cover); // `cover` is a colour layer or a pop-up; it blocks all touches behind it
void addCoverPart(Node& cover, Rect part); // blocks touches behind this part only

void setJumpDispatcherBackUIShowHold(bool hold); // while on, the core drops every "Back_UI_Show" event

void jumpDispatcherBackUIShowOnce();         // the core drops the next "Back_UI_Show" event
void dispatchEvent(int event);               // raises one of the core's own events: a member of EventProtocol
bool testspecialword(std::string_view name); // whether a player may use this name

// The player's look, or with `self` false the viewed player's. `layer` is a member of HeroModelType.
std::int64_t getDressId(int layer, bool self = true);
std::int64_t getRoleExdata(int property); // a property of the viewed player: a member of EntityProp

std::int64_t isSkillLearned(std::int64_t skill); // the player's level in that family of skills, or 0

void gotoNpc(std::int64_t npc); // sends the role to the NPC
int getCurrentPanelSymbol();   // what the core opened the current screen for, such as a floor of the sky pass
int getNpcID();                // the NPC that the player touched last
std::int64_t getMainQuestID(); // the quest that can be handed in at the touched NPC, or 0
int getcurFuncId();            // id of the function notification that is being handled
int getcurEventRemaintime();   // seconds left in the instance
std::int64_t getTheAimID();    // the player's current target, or 0
Value getDataFuncId(int kind, int property); // a scene property: kind 1 as a number, 2 as a text
int getGuideNowState();                      // 0 while no guide step is shown
bool checkIOSisInReview();
bool NewCheckIOSisInReview(); // the second of the two app store review flags
int getChannelID();           // id of the distribution channel
int getServerId();
void RequestSocialdata(int list); // requests one of the player's lists of people: 0 for friends
std::string ParseHttpResponse(int request, std::string_view body); // payload of a web response; "" for none
void copyToClipboard(const std::string& text);

bool isSilent(); // whether the music is off
void setSilent(bool silent);
bool isEffectSilent();
void setEffectSilent(bool silent);
void initControlPanel();  // rebuilds the on-screen controls
void addFunctor(int tag); // starts something that the core does on its own, such as drinking potions
void rmvFunctor(int tag);
bool bollSkillLearned(int skillType);
void switchScene(int scene); // leaves the game; 1 is the character selection
bool GetWifiState();
double GetUnZipPre(); // unpacked part of the resource archive, in percent
bool isFriend(std::int64_t player);
bool isDebugMode(); // names over heads then show debug information, unless isHideNameDebugInfo()
bool isHideNameDebugInfo();
} // namespace CommonFunc
