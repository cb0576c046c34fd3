#pragma once

#include "engine/node.h"

#include <optional>

namespace CommonFunc {
std::string atou8(std::string_view gbk);
std::string u8toa(std::string_view utf8);

std::int64_t getWorldTime();                              // server time in whole seconds
std::string getFormatTime(std::int64_t time);             // for players: date and time of day
std::string timeToString(std::int64_t seconds, int form); // a span; form 3 has hours, minutes and seconds

// Asks the server for world properties. When they have come, "msg_finish" is raised with the source
// "HandleMessageSyncWorldDataListNotify".
void syncWorldDataRequire(const std::vector<int>& properties);

int getItemCount(std::int64_t item);                                                // in the bag
int getItemCountWithPos(std::int64_t item, int first, int last);                    // at these positions
NodePtr getItemIcon(std::int64_t item, std::int64_t count = 1, bool bound = false); // nothing for no item
void showItemTips(std::int64_t item, bool bound = false, int mode = 0); // what it offers, as below
void showItemTipsByIndex(int idx, int mode, bool own = true); // what it offers to do: a member of TipsType
// The tip of what a composition would make, with the levels that it takes over.
struct CarriedLevels {
    std::int64_t soul = 0, spirit = 0, luck = 0;
    int spiritSource = 0; // the slot of the piece that gives the spirit
};
void showItemTipsBySidSoul(std::int64_t item, int mode, bool own, const CarriedLevels& levels);
void showItemTipsByIndexSoul(int idx, int mode, bool own, std::int64_t soul); // as if it had that level
NodePtr getItemIconSprite(std::int64_t item, std::int64_t count = 1);         // an icon that takes no touch
int getItemCountSpl(std::int64_t item); // those that may be converted; it may be below 0

std::optional<int> getStoneList(int entry); // the slots of the strengthening stones that are chosen, from 0
struct BagStone {
    static constexpr int countTag = 12345678; // of the digits on the icon
    NodePtr icon;                             // none where no strengthening stone lies
    int idx = 0, count = 0;
};
BagStone getStoneItemByPos(int position);

std::int64_t getRoleBindMoneycnt();
// The quantity keyboard, which buys items in a shop; the purchase and its answer are the core's. It begins at
// `count`, which is 1 for every caller.
void showNumberKeyBoard(int count, int shop, std::int64_t price, std::int64_t item);
// The chosen number comes as "ui_msg" from "NumberBoard", with the tag as value 2. A price above 1 is summed.
void showNumberBoard(std::int64_t most, int tag, std::int64_t price, const std::string& title);
void showFloatPanelWithShopErrorTip(int kind); // what is short: 20 ingots, 44 coupons, 45 points
void showStallItemTipsByIndex(int idx, int mode, bool onStall = true); // of a good of the viewed stall
void showTreadBankItemTipsByIid(std::int64_t iid, int mode);           // of a listing

NodePtr createEffectSprite(int effect, bool once = false); // once: it plays and goes; else it loops
void addCover(Node& cover);                // a colour layer or a pop-up: no touch reaches what lies behind it
void addCoverPart(Node& cover, Rect part); // the same for a part of it

void setJumpDispatcherBackUIShowHold(bool hold); // nobody hears "Back_UI_Show" meanwhile

void jumpDispatcherBackUIShowOnce();         // nobody hears the next one
void dispatchEvent(int event);               // one of the core's own: a member of EventProtocol
bool testspecialword(std::string_view name); // whether a player may be called so

// What the player, or the viewed player, looks like: a member of HeroModelType.
std::int64_t getDressId(int layer, bool self = true);
std::int64_t getRoleExdata(int property); // of the viewed player: a member of EntityProp

std::int64_t isSkillLearned(std::int64_t skill); // the level of its family that the player has, or 0

void gotoNpc(std::int64_t npc); // brings the player there
int getCurrentPanelSymbol();    // what the core opens a screen on, such as a floor of the sky pass
int getNpcID();                 // the NPC that the player touched last
std::int64_t getMainQuestID();  // the quest to hand in at the NPC that was touched, 0 when there is none
int getcurFuncId();             // of the function notification that is being handled
int getcurEventRemaintime();    // seconds left in the instance
std::int64_t getTheAimID();     // the entity that the player has targeted, 0 for none
Value getDataFuncId(int kind, int property); // of the scene: 1 as a number, 2 as a text
int getGuideNowState();                      // 0 while no guide step runs
bool checkIOSisInReview();
bool NewCheckIOSisInReview(); // the second flag of the app store's review
int getChannelID();           // of the distribution channel
int getServerId();
void RequestSocialdata(int list); // asks the server for one of the player's lists of people: 0 for friends
std::string ParseHttpResponse(int request, std::string_view body); // a web reply's payload; "" for none
void copyToClipboard(const std::string& text);

bool isSilent(); // the music
void setSilent(bool silent);
bool isEffectSilent();
void setEffectSilent(bool silent);
void initControlPanel();  // builds the on-screen controls anew
void addFunctor(int tag); // starts something that the core does by itself, such as drinking potions
void rmvFunctor(int tag);
bool bollSkillLearned(int skillType);
void switchScene(int scene); // leaves the game; 1 is the choice of roles
bool GetWifiState();
double GetUnZipPre(); // of the resource archive, in percent
bool isFriend(std::int64_t player);
bool isDebugMode(); // names over heads then carry more, unless it is hidden
bool isHideNameDebugInfo();
} // namespace CommonFunc
