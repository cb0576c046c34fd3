/*
 * Gives C++ code one named object for each static table, so that a table is reached like an
 * ordinary variable. The identifier serves the code that uses it, while the string in braces is
 * the table's global name; the two agree in every declaration except gdGameData, which stands for
 * "gdGame". The compiler checks the identifier at each use but can't check the string: a wrong
 * letter inside the quotes still compiles. No initializer uses another table, so the order of the
 * declarations carries no dependency and the groups only help the reader.
 */
#pragma once

#include "value/global.h"

// All static tables of the game, by their global names: `gdItems[id]["icon"]`. Tables that the client fills
// while it runs (items, team, records) are not in this list.

// Texts and layout values
inline constinit GameTable layout{"layout"};
// `inline` lets many source files include this header and still share one object per table;
// without it each of them would bring its own definition and the link would fail. `constinit`
// makes the compiler reject an initializer that would have to run at start-up, so these objects
// exist before any static object that does need code to start. It doesn't make them const.
inline constinit GameTable layout_activity{"layout_activity"};
inline constinit GameTable layout_chat{"layout_chat"};
// LayoutFunc takes a module such as "common" as text and then a key within that module's table,
// while SystemFunc takes a key alone and looks in the flat table. Moving an entry from one layout
// table to another therefore means changing the calls that ask for it, not only the data.
inline constinit GameTable layout_common{"layout_common"};
inline constinit GameTable layout_design{"layout_design"};
inline constinit GameTable layout_guide{"layout_guide"};
inline constinit GameTable layout_guild{"layout_guild"};
inline constinit GameTable layout_loading{"layout_loading"};
inline constinit GameTable layout_login{"layout_login"};
inline constinit GameTable layout_mail{"layout_mail"};
inline constinit GameTable layout_main_ui{"layout_main_ui"};
inline constinit GameTable layout_map{"layout_map"};
inline constinit GameTable layout_notification{"layout_notification"};
inline constinit GameTable layout_pet{"layout_pet"};
inline constinit GameTable layout_red_envelop{"layout_red_envelop"};
inline constinit GameTable layout_review{"layout_review"};
inline constinit GameTable layout_social{"layout_social"};
inline constinit GameTable layout_task{"layout_task"};
inline constinit GameTable layout_team{"layout_team"};
inline constinit GameTable layout_vip{"layout_vip"};
// Texts of the client's own refusals, by error key.
inline constinit GameTable layout_errorcode{"layout_errorcode"};
inline constinit GameTable gddescription{"gddescription"}; // help texts
// One dialog type covers title, text and buttons together, so a new kind of dialog needs an entry
// here before it has anything to show.
inline constinit GameTable gdTips{"gdTips"}; // titles, texts and buttons of the dialogs, by dialog type
inline constinit GameTable gdRandomTips{"gdRandomTips"};
inline constinit GameTable gdNames{"gdNames"};   // parts of random role names
inline constinit GameTable gdFilter{"gdFilter"}; // words that players may not use
inline constinit GameTable gdEveryDayActiveTips{"gdEveryDayActiveTips"};
// Screens and NPCs that chat links lead to, by link id.
inline constinit GameTable gdMaterialOpenScene{"gdMaterialOpenScene"};

// Configuration
inline constinit GameTable gameconf{"gameconf"};
// Settings for the whole game; the name gdGame belongs to the core's object.
inline constinit GameTable gdGameData{"gdGame"};
// These concern a new role only. Settings for the whole game are reached through gdGameData,
// because gdGame is already a namespace in gd_game.h and C++ doesn't allow a variable of the same
// name beside it in the global scope.
inline constinit GameTable gdgameinit_data{"gdgameinit_data"}; // initial settings of a new role
// A channel's row may hold its order key, the one exception to the rule in settings.h that keys
// stay out of tables. The rule for logs has no such exception, so don't print whole rows of this
// table.
inline constinit GameTable gdConfigSDK{"gdConfigSDK"};         // settings of each distribution channel
inline constinit GameTable gdCoolDownData{"gdCoolDownData"};
// Holds what a function requires, not whether it is open now: gdGame::getFunctionIsOpen answers
// that, and getFunctionIsOpenFast does so for a given quest, level and rebirth. The name lookups
// in guide_func.h return a key of this table or "" for none, so test for "" before using their
// result as a key.
inline constinit GameTable gdFunctionList{"gdFunctionList"}; // the requirements for opening each function
inline constinit GameTable gdFunctionGet{"gdFunctionGet"};   // gifts of newly opened functions

// Drawing and sound
inline constinit GameTable animframes{"animframes"}; // frame counts, by sheet
// Sheets that are replaced by another one.
inline constinit GameTable AsyncFileRedirection{"AsyncFileRedirection"};
// This is the pause between two frames, so the length of an effect also depends on its number of
// frames: 8 frames at 0.1 seconds take 0.8 seconds for one pass. A sheet that gains frames plays
// longer unless its delay is shortened as well.
inline constinit GameTable EffectSpriteDelay{"EffectSpriteDelay"}; // seconds between the frames of an effect
// The looks that the base package has in place of the full game's.
inline constinit GameTable gdMiniPkgResMap{"gdMiniPkgResMap"};
inline constinit GameTable gdAnimOrder{"gdAnimOrder"};
inline constinit GameTable gdSoundData{"gdSoundData"};
inline constinit GameTable gdMsicAreaMap{"gdMsicAreaMap"}; // areas with their own music, by map
inline constinit GameTable gdEffectAddMode{"gdEffectAddMode"};
inline constinit GameTable gdEffectScale{"gdEffectScale"};
inline constinit GameTable gdEffectType{"gdEffectType"};

// Maps, monsters and NPCs
inline constinit GameTable gdMaps{"gdMaps"};
inline constinit GameTable gdWorldMap{"gdWorldMap"};
inline constinit GameTable gdAreaToMap{"gdAreaToMap"}; // corners of the worship area
inline constinit GameTable gdMapsMonsterScale{"gdMapsMonsterScale"};
inline constinit GameTable gdMapBoss{"gdMapBoss"};
inline constinit GameTable gdBossInMap{"gdBossInMap"};
inline constinit GameTable gdMonsters{"gdMonsters"};
inline constinit GameTable gdMonsterShowDynamic{"gdMonsterShowDynamic"};
inline constinit GameTable gdLootnametoID{"gdLootnametoID"};
inline constinit GameTable gdLootsToShow{"gdLootsToShow"};
inline constinit GameTable gdWorldMonEvent{"gdWorldMonEvent"};
inline constinit GameTable gdNPC{"gdNPC"};
inline constinit GameTable gdNPCGuideList{"gdNPCGuideList"};

// The role
inline constinit GameTable gdlevelupexp{"gdlevelupexp"};
// Rebirth and level are two separate numbers, and the core's functions don't agree on their order.
// gdGame::getFunctionIsOpenFast takes the level first, while getOpenFunctionNameReborn and
// getNewFunctionNoticeNameByLvl take the rebirth first. Both are plain int, so a swapped pair
// compiles and asks about a different player: level 80 with rebirth 2 becomes level 2 with rebirth
// 80.
inline constinit GameTable gdRoleReborn{"gdRoleReborn"};
inline constinit GameTable gdRoleXWExchange{"gdRoleXWExchange"}; // exchange of experience for cultivation
inline constinit GameTable gdSkills{"gdSkills"};
inline constinit GameTable gdPlayerSkill{"gdPlayerSkill"};
// Three sources share this table. Before changing a row, look for its uses among items, titles and
// talents, since an edit made for one of them could alter another.
inline constinit GameTable gdGenes{"gdGenes"}; // permanent bonuses from items, titles and talents
inline constinit GameTable gdAttrName{"gdAttrName"};
inline constinit GameTable gdAttrRangeName{"gdAttrRangeName"};
inline constinit GameTable gdAttrRangeNameAbbr{"gdAttrRangeNameAbbr"};
inline constinit GameTable gdAttrIsPercent{"gdAttrIsPercent"};
inline constinit GameTable gdNeiGongUpgrade{"gdNeiGongUpgrade"};
inline constinit GameTable gdFiveOpen{"gdFiveOpen"}; // the five elements
inline constinit GameTable gdFiveTypeData{"gdFiveTypeData"};
inline constinit GameTable gdFivePowerOpen{"gdFivePowerOpen"};
inline constinit GameTable gdFivePowerTypeData{"gdFivePowerTypeData"};
inline constinit GameTable gdHonor{"gdHonor"};
inline constinit GameTable gdPrestigeData{"gdPrestigeData"};
inline constinit GameTable gdAchievementGift{"gdAchievementGift"};
inline constinit GameTable gdAchievementMedal{"gdAchievementMedal"};
inline constinit GameTable gdAchievementType{"gdAchievementType"};
// Going from a chapter to its cards takes two steps: gdArchiveReverse gives the card ids of the
// chapter, and each id then leads to a card here. A card that is missing from gdArchiveReverse
// can't be found by way of its chapter.
inline constinit GameTable gdArchive{"gdArchive"}; // cards of the handbook
inline constinit GameTable gdArchiveChapter{"gdArchiveChapter"};
inline constinit GameTable gdArchiveReverse{"gdArchiveReverse"}; // card ids, by chapter
inline constinit GameTable gdArchiveTab{"gdArchiveTab"};
// A title that exists here may still be hidden in the running channel, so a list of titles has to
// be checked against gdTitleShield as well. Whether the player owns or wears a title isn't static
// data: ask GameData::getHeadNameIsOwned and getHeadNameIsWorn.
inline constinit GameTable gdHeadTitle{"gdHeadTitle"};
inline constinit GameTable gdTitleModel{"gdTitleModel"};
inline constinit GameTable gdTitleShield{"gdTitleShield"}; // titles that are hidden in a channel

// Items
inline constinit GameTable gdItems{"gdItems"};
// Static rows, in gdItems as much as here, can't describe one piece that a player owns. An
// instance id has to go through Items::getItemSID to become a kind of item, and the 0 that it
// returns for an item the player doesn't own must be caught before the lookup.
inline constinit GameTable gdGiftPacks{"gdGiftPacks"};
inline constinit GameTable gdRubishEquipResList{"gdRubishEquipResList"}; // junk equipment
inline constinit GameTable gdUnlockBagSlotData{"gdUnlockBagSlotData"};
inline constinit GameTable gdSpiderData{"gdSpiderData"}; // experience and gold paid for recycled equipment
// Composition is split by direction. From a kind of composition, gdtgtItemMergeType leads to the
// possible results, and each result leads to its ingredients here; gdsrcItemMergeType goes from
// the kind straight to the materials. A new recipe has to be entered on both routes, or a screen
// that starts from the other side won't find it.
inline constinit GameTable gdItemMerge{"gdItemMerge"};   // ingredients of each result
inline constinit GameTable gdtgtItemMergeType{"gdtgtItemMergeType"}; // results, by kind of composition
inline constinit GameTable gdsrcItemMergeType{"gdsrcItemMergeType"}; // materials, by kind of composition
inline constinit GameTable gdItemMaterial{"gdItemMaterial"};
inline constinit GameTable gdMaterialtgtMergeType{"gdMaterialtgtMergeType"};
inline constinit GameTable gdStoveMerge{"gdStoveMerge"};
inline constinit GameTable gdBrick{"gdBrick"};
inline constinit GameTable gdLegendEuipment{"gdLegendEuipment"};
// There is one table for each of three jobs, so the job decides which object to use before any row
// is looked up. The job 0 of CommonFunc::WarehouseItem, which means usable by every job, matches
// none of the three and needs a branch of its own.
inline constinit GameTable gdLasperEuipment_warrior{"gdLasperEuipment_warrior"};
inline constinit GameTable gdLasperEuipment_master{"gdLasperEuipment_master"};
inline constinit GameTable gdLasperEuipment_taoist{"gdLasperEuipment_taoist"};

// Equipment and gems
inline constinit GameTable gdEquipEnhance{"gdEquipEnhance"};
inline constinit GameTable gdEquipEnhanceValue{"gdEquipEnhanceValue"};
// Special attributes, by index and stars.
inline constinit GameTable gdBestEvaluateChange{"gdBestEvaluateChange"};
inline constinit GameTable gdBestEvaluateChangeLvl{"gdBestEvaluateChangeLvl"};
inline constinit GameTable gdEquipUpgrade{"gdEquipUpgrade"};
inline constinit GameTable gdHolyequipUpgrade{"gdHolyequipUpgrade"};
inline constinit GameTable gdItemReBorn{"gdItemReBorn"};
inline constinit GameTable gdItemStoneTransform{"gdItemStoneTransform"};
inline constinit GameTable gdGemStoneBuyData{"gdGemStoneBuyData"};
inline constinit GameTable gdGemStoneData{"gdGemStoneData"};
inline constinit GameTable gdRefinedStoneData{"gdRefinedStoneData"};
inline constinit GameTable gdSoulStone{"gdSoulStone"};
inline constinit GameTable gdSoulStoneCondition{"gdSoulStoneCondition"};
// Two tables hold conditions for soul stones, and their names differ by one word only. Both names
// compile in the same place, so check which of the two a piece of code means before copying a
// lookup.
inline constinit GameTable gdSoulStoneEquipCondition{"gdSoulStoneEquipCondition"};
inline constinit GameTable gdEquipZhuhun{"gdEquipZhuhun"}; // soul infusion
inline constinit GameTable gdEquipZhuhunValue{"gdEquipZhuhunValue"};
inline constinit GameTable gdAddSpiritData{"gdAddSpiritData"};
inline constinit GameTable gdEquipSoulChainOpen{"gdEquipSoulChainOpen"};
inline constinit GameTable gdLegendGendData{"gdLegendGendData"}; // skills of legend equipment
inline constinit GameTable gdLegendUpgradeData{"gdLegendUpgradeData"};
inline constinit GameTable gdSteelPatternData{"gdSteelPatternData"};
inline constinit GameTable gdSteelPatternSoulChainOpen{"gdSteelPatternSoulChainOpen"};
inline constinit GameTable gdGoldAttribute{"gdGoldAttribute"};
inline constinit GameTable gdRuneActivate{"gdRuneActivate"};
inline constinit GameTable gdRuneRecycle{"gdRuneRecycle"};
inline constinit GameTable gdRuneSpecial{"gdRuneSpecial"};
inline constinit GameTable gdSuitAttribute{"gdSuitAttribute"};     // bonuses of sets
// The suffix Ex doesn't mark an extension of the rows in gdSuitAttribute: it separates rune sets
// from the other sets. A set therefore belongs to one table or the other, according to its kind.
inline constinit GameTable gdSuitAttributeEx{"gdSuitAttributeEx"}; // bonuses of rune sets
inline constinit GameTable gdEnhanceAttribute{"gdEnhanceAttribute"};
// The stones that the player has now change during play and so aren't a static table. They are in
// gdMyRoleStoneArray, which GameData::updateStoneArray refills; combine it with the static rows
// only after that refill if the stones may have changed.
inline constinit GameTable gdStoneAttribute{"gdStoneAttribute"};
inline constinit GameTable gdStoneSuitAttribute{"gdStoneSuitAttribute"};
inline constinit GameTable gdEvolutionAttribute{"gdEvolutionAttribute"};
inline constinit GameTable gdZhuhunAttribute{"gdZhuhunAttribute"};
inline constinit GameTable gdMedalSuitAttribute{"gdMedalSuitAttribute"};
inline constinit GameTable gdMedalUpgrade{"gdMedalUpgrade"};
inline constinit GameTable gdMedalUpgradeData{"gdMedalUpgradeData"};

// The companion hero and the war soul
inline constinit GameTable gdHeroLvExp{"gdHeroLvExp"};
// The companion hero has tables of its own instead of extra rows in the role's tables, as with
// gdHeroXWExchange beside gdRoleXWExchange. A change that is meant for both has to be made twice.
// Opening a function is separate in the same way: gdGame::getHeroFunctionIsOpen answers for the
// hero, getFunctionIsOpen for the role.
inline constinit GameTable gdHeroRebornData{"gdHeroRebornData"};
inline constinit GameTable gdHeroXWExchange{"gdHeroXWExchange"};
inline constinit GameTable gdHeroSkill{"gdHeroSkill"};
inline constinit GameTable gdHeroWings{"gdHeroWings"};
inline constinit GameTable gdSoulPower{"gdSoulPower"};
inline constinit GameTable gdMeridianData{"gdMeridianData"};
inline constinit GameTable gdMeridianLv{"gdMeridianLv"};
inline constinit GameTable gdGeniusData{"gdGeniusData"}; // talents
inline constinit GameTable gdGeniusIcon{"gdGeniusIcon"};
inline constinit GameTable gdWSBaseData{"gdWSBaseData"};
inline constinit GameTable gdWSNevive{"gdWSNevive"}; // prices for reviving the war soul
inline constinit GameTable gdWSTalentViewList{"gdWSTalentViewList"};
inline constinit GameTable gdWSUpdAptitude{"gdWSUpdAptitude"};
inline constinit GameTable gdWSUpdateStar{"gdWSUpdateStar"};

// Wings and looks
inline constinit GameTable gdWings{"gdWings"};
inline constinit GameTable gdWingsModel{"gdWingsModel"};
inline constinit GameTable gdWingUpgrade{"gdWingUpgrade"};
inline constinit GameTable gdWingRefineMaxLimit{"gdWingRefineMaxLimit"};
inline constinit GameTable gdWingRefineZhuhun{"gdWingRefineZhuhun"};
inline constinit GameTable gdWingRefineJuhun{"gdWingRefineJuhun"};
inline constinit GameTable gdWingRefineNinghun{"gdWingRefineNinghun"};
inline constinit GameTable gdFashionAttribute{"gdFashionAttribute"};
inline constinit GameTable gdFashionModel{"gdFashionModel"};
// The spelling changes within this family: Huanwu here and in gdHuanwuModel, HuanWu in
// gdHuanWuUpgrade, gdHuanWuUpgradeEx and gdDoubledenierGetHuanWu. Search without regard to case to
// find them all, and keep each string exactly as it stands.
inline constinit GameTable gdHuanwuAttribute{"gdHuanwuAttribute"}; // weapon looks
inline constinit GameTable gdHuanwuModel{"gdHuanwuModel"};
inline constinit GameTable gdHuanWuUpgrade{"gdHuanWuUpgrade"};
inline constinit GameTable gdHuanWuUpgradeEx{"gdHuanWuUpgradeEx"};
inline constinit GameTable gdSpecialWeaponAttr{"gdSpecialWeaponAttr"};
inline constinit GameTable gdSpecialWeaponEnhance{"gdSpecialWeaponEnhance"};
inline constinit GameTable gdSpecialWeaponModel{"gdSpecialWeaponModel"};
inline constinit GameTable gdSpecialWeaponTupo{"gdSpecialWeaponTupo"};

// Mounts and pets
inline constinit GameTable gdHorseJinJie{"gdHorseJinJie"};
inline constinit GameTable gdHorseEquipQiangHua{"gdHorseEquipQiangHua"};
inline constinit GameTable gdHorseModel{"gdHorseModel"};
inline constinit GameTable gdHorseModelAttr{"gdHorseModelAttr"};
inline constinit GameTable gdPets{"gdPets"};
inline constinit GameTable gdPetAddAttr{"gdPetAddAttr"};
// Feeding gets dearer within a day, and gdGame::PetFeedMoney returns the coin price of the first
// feeding only. The nth costs n times as much: at a first price of 100 the third costs 300, and
// the three together cost 600.
inline constinit GameTable gdPetGrow{"gdPetGrow"};
inline constinit GameTable gdPetReborn{"gdPetReborn"};
inline constinit GameTable gdPetSelf{"gdPetSelf"};
inline constinit GameTable gdPetSkill{"gdPetSkill"};
inline constinit GameTable gdPetSkillOpen{"gdPetSkillOpen"};
inline constinit GameTable gdPetSkillprobability{"gdPetSkillprobability"};
inline constinit GameTable gdImprisonGold{"gdImprisonGold"};

// Treasures
inline constinit GameTable gdArdentRing{"gdArdentRing"};
// Special rings and wedding rings are in different tables, this one and gdRingUpgrade, so the kind
// of a ring has to be known before its row can be looked up.
inline constinit GameTable gdTeJie{"gdTeJie"};             // special rings
inline constinit GameTable gdRingUpgrade{"gdRingUpgrade"}; // wedding rings
inline constinit GameTable gdArtifactData{"gdArtifactData"};
inline constinit GameTable gdFaBao{"gdFaBao"};
inline constinit GameTable gdFaBaoAdvance{"gdFaBaoAdvance"};
// From here to the end of the group the tables come in pairs, a name followed by the same name
// with Attr. Keep that pattern when adding a treasure, so that both halves are easy to find.
inline constinit GameTable gdBloodJade{"gdBloodJade"};
inline constinit GameTable gdBloodJadeAttr{"gdBloodJadeAttr"};
inline constinit GameTable gdShield{"gdShield"};
inline constinit GameTable gdShieldAttr{"gdShieldAttr"};
inline constinit GameTable gdGuanzhi{"gdGuanzhi"}; // official seals
inline constinit GameTable gdGuanzhiAttr{"gdGuanzhiAttr"};
inline constinit GameTable gdDragonSoul{"gdDragonSoul"};
inline constinit GameTable gdDragonSoulAttr{"gdDragonSoulAttr"};
inline constinit GameTable gdKilin{"gdKilin"};
inline constinit GameTable gdKilinAttr{"gdKilinAttr"};
inline constinit GameTable gdCape{"gdCape"};
inline constinit GameTable gdCapeAttr{"gdCapeAttr"};

// Quests and stories
inline constinit GameTable gdQuests{"gdQuests"};
inline constinit GameTable gdQuestExp{"gdQuestExp"};
inline constinit GameTable gdQuestWeiwangIdx{"gdQuestWeiwangIdx"};
inline constinit GameTable gdSpecialQuest{"gdSpecialQuest"};
inline constinit GameTable gdTimedTask{"gdTimedTask"};
inline constinit GameTable gdReward{"gdReward"};
inline constinit GameTable gdRewardEx{"gdRewardEx"};
inline constinit GameTable gdGuide{"gdGuide"};
inline constinit GameTable gdStory{"gdStory"};
inline constinit GameTable gdSmallassistant{"gdSmallassistant"};
inline constinit GameTable gdfwzdItems{"gdfwzdItems"}; // runes that the timed tasks offer

// Guilds
inline constinit GameTable gdGuilddata{"gdGuilddata"};
inline constinit GameTable gdGuildBuild{"gdGuildBuild"};
// GameData::getOtherGuildGuangHuanlvl counts the halos from 0, so the first halo is 0 in that call
// and the third is 2. It returns the level of the viewed player's guild, not of the player's own.
inline constinit GameTable gdGuildGuanghuan{"gdGuildGuanghuan"}; // halos
inline constinit GameTable gdGuildJobReward{"gdGuildJobReward"};
inline constinit GameTable gdGuildPrayExp{"gdGuildPrayExp"};
inline constinit GameTable gdGuildTanxian{"gdGuildTanxian"}; // expeditions
inline constinit GameTable gdDonateItem{"gdDonateItem"};
inline constinit GameTable gdTotem{"gdTotem"};
inline constinit GameTable gdBossInstance{"gdBossInstance"};
inline constinit GameTable gdHHFBRewardAdd{"gdHHFBRewardAdd"}; // bonus for the instance, by number of members

// Shops, recharge and VIP
inline constinit GameTable gdShops{"gdShops"};
inline constinit GameTable gdShopname{"gdShopname"};
inline constinit GameTable gdMysterious{"gdMysterious"};
// gdVIPEnum refers to the fields of this table. A field that is renamed or removed here must be
// changed there too, and a new field isn't compared until it is added to that list, at the place
// where it should appear.
inline constinit GameTable gdVIP{"gdVIP"};
inline constinit GameTable gdVIPDesc{"gdVIPDesc"};
inline constinit GameTable gdVIPEnum{"gdVIPEnum"}; // the fields of gdVIP that are compared, in this order
inline constinit GameTable gdPrivilege{"gdPrivilege"};
inline constinit GameTable gdPrivilegeAttr{"gdPrivilegeAttr"};
inline constinit GameTable gdPrivilegeBuy{"gdPrivilegeBuy"};
inline constinit GameTable gdPrivilegeDesc{"gdPrivilegeDesc"};
// Whether real money is accepted depends on the deployment, which a static table can't tell. Offer
// a purchase only when gdGame::canRecharge returns 1. The functions in payment.h take amounts in
// whole units of the currency, so 30 means thirty units and not a fraction of one.
inline constinit GameTable gdMRCZ{"gdMRCZ"}; // daily recharge
inline constinit GameTable gdRechargeHansel{"gdRechargeHansel"};
inline constinit GameTable gdSingalRecharge{"gdSingalRecharge"};
inline constinit GameTable gdRepayReward{"gdRepayReward"};
// Events with codes that are given out on WeChat.
inline constinit GameTable gdweChatAct_kfsj{"gdweChatAct_kfsj"};
inline constinit GameTable gdweChatAct_ljdl{"gdweChatAct_ljdl"};
inline constinit GameTable gdweChat_pttq{"gdweChat_pttq"};
inline constinit GameTable gdweChat_zlhb{"gdweChat_zlhb"};
inline constinit GameTable gdWeiXinRewardEx{"gdWeiXinRewardEx"};

// Daily activities and instances
inline constinit GameTable gdEventData{"gdEventData"};
inline constinit GameTable gdEventTime{"gdEventTime"};
// Turns a short name into an event id. Code that starts from a short name needs this step first;
// the short name itself is no substitute where an id is expected.
inline constinit GameTable gdEventAbbr{"gdEventAbbr"}; // event ids, by short name
inline constinit GameTable gdEventAllDay{"gdEventAllDay"};
inline constinit GameTable gdEventByTab{"gdEventByTab"};
inline constinit GameTable gdEventInstance{"gdEventInstance"};
inline constinit GameTable gdEventWeek{"gdEventWeek"};
inline constinit GameTable gdEventTotalActivity{"gdEventTotalActivity"};
inline constinit GameTable gdEventTotalHYDReward{"gdEventTotalHYDReward"};
inline constinit GameTable gdEventDailyReward{"gdEventDailyReward"};
inline constinit GameTable gdDailyMission{"gdDailyMission"};
inline constinit GameTable gdWorldBoss{"gdWorldBoss"};
inline constinit GameTable gdBossChallenge{"gdBossChallenge"};
inline constinit GameTable gdInfernalMonster{"gdInfernalMonster"};
inline constinit GameTable gdActivityGift{"gdActivityGift"};
// The word Material has no single meaning in this list. Here it belongs to the daily activities
// and instances, gdMaterialtgtMergeType stands with the composition of items, and
// gdMaterialOpenScene holds the targets of chat links.
inline constinit GameTable gdMaterialData{"gdMaterialData"};
inline constinit GameTable gdMaterialRewardEx{"gdMaterialRewardEx"};
inline constinit GameTable gdExpMapInfo{"gdExpMapInfo"};
inline constinit GameTable gdJYFBMapInfo{"gdJYFBMapInfo"};
inline constinit GameTable gdJYFBMapStarInfo{"gdJYFBMapStarInfo"};
inline constinit GameTable gdFMGMapInfo{"gdFMGMapInfo"};
inline constinit GameTable gdYXFMGMapInfo{"gdYXFMGMapInfo"};
inline constinit GameTable gdTGGiftData{"gdTGGiftData"}; // rewards of the sky pass
inline constinit GameTable gdTGRewardEx{"gdTGRewardEx"};
inline constinit GameTable gdZZZLData{"gdZZZLData"}; // chapters of the dominate road
inline constinit GameTable gdWXFBMonsters{"gdWXFBMonsters"};
inline constinit GameTable gdYCTTData{"gdYCTTData"};
inline constinit GameTable gdSwmyData{"gdSwmyData"};
inline constinit GameTable gdBhmjGift{"gdBhmjGift"};
inline constinit GameTable gdMnhsGift{"gdMnhsGift"};
inline constinit GameTable gdPDLGConfig{"gdPDLGConfig"};
inline constinit GameTable gdPDLGGift{"gdPDLGGift"};
inline constinit GameTable gdPDLGReward{"gdPDLGReward"};
inline constinit GameTable gdMineScoreExchange{"gdMineScoreExchange"};
inline constinit GameTable gdMineStoneExchange{"gdMineStoneExchange"};

// Contests and the arena
inline constinit GameTable gdPVPReward{"gdPVPReward"};
// The same place earns a reward from a different table depending on the ranking, so a place among
// all servers must not be looked up in gdBFRankReward. CommonFunc::getSelfRank returns 0 for a
// player who isn't listed; 0 is no place, and has to be handled before looking for a reward.
inline constinit GameTable gdKFRankReward{"gdKFRankReward"}; // rewards for places among all servers
inline constinit GameTable gdBFRankReward{"gdBFRankReward"}; // rewards for places on the player's own server
inline constinit GameTable gdEmigrated{"gdEmigrated"};

// Welfare
inline constinit GameTable gd7DaysReward{"gd7DaysReward"};
inline constinit GameTable gdOnlineReward{"gdOnlineReward"};
inline constinit GameTable gdOnlineWeekReward{"gdOnlineWeekReward"};
inline constinit GameTable gdResourceBack{"gdResourceBack"};
inline constinit GameTable gdQdgb{"gdQdgb"};     // daily sign-in
// The prefix is gb, in the identifier and in the string alike. Changing the string to match its
// neighbours would ask for a table of another name.
inline constinit GameTable gbLjqdgb{"gbLjqdgb"}; // rewards for the total number of sign-ins
inline constinit GameTable gdQFData{"gdQFData"}; // prayers
inline constinit GameTable gdQFVipData{"gdQFVipData"};
inline constinit GameTable gdExpRefineData{"gdExpRefineData"};
inline constinit GameTable gdGuajiData{"gdGuajiData"};
inline constinit GameTable gdRandomStoneBoxData{"gdRandomStoneBoxData"};

// Events of new and of merged servers
inline constinit GameTable gdOpenServerData{"gdOpenServerData"};
inline constinit GameTable gdOpenServerTime{"gdOpenServerTime"};
inline constinit GameTable gdOpenServerRankData{"gdOpenServerRankData"};
inline constinit GameTable gdMergeServerData{"gdMergeServerData"};
// New and merged servers have separate tables for data and time. Merged servers also have
// gdMergeEventTime, which differs from this name by one word, so check which of the two a lookup
// needs.
inline constinit GameTable gdMergeServerTime{"gdMergeServerTime"};
inline constinit GameTable gdMergeEventTime{"gdMergeEventTime"};
inline constinit GameTable gdRechargeRankData{"gdRechargeRankData"};
inline constinit GameTable gdQMBossIDByIdx{"gdQMBossIDByIdx"};
inline constinit GameTable gdFundData{"gdFundData"};
inline constinit GameTable gdFundRepay{"gdFundRepay"};
inline constinit GameTable gdOneTime{"gdOneTime"};
inline constinit GameTable gdJbp{"gdJbp"}; // the treasure bowl
inline constinit GameTable gdCircleCost{"gdCircleCost"};
// Several events here are spread over tables with a common beginning: three for gdCircle, three
// for gdRichMan and two for gdBeastCard. Go through the whole family when an event changes.
inline constinit GameTable gdCircleIcon{"gdCircleIcon"};
inline constinit GameTable gdCircleReward{"gdCircleReward"};
inline constinit GameTable gdLuckyDrawTimesReward{"gdLuckyDrawTimesReward"};
inline constinit GameTable gdRichMan{"gdRichMan"};
inline constinit GameTable gdRichManRecharge{"gdRichManRecharge"};
inline constinit GameTable gdRichManScore{"gdRichManScore"};
inline constinit GameTable gdBeastCard{"gdBeastCard"};
inline constinit GameTable gdBeastCardConvert{"gdBeastCardConvert"};

// Festivals
inline constinit GameTable gdGoldenEggData{"gdGoldenEggData"};
inline constinit GameTable gdSummerAct{"gdSummerAct"};
inline constinit GameTable gdSummerActData{"gdSummerActData"};
inline constinit GameTable gdSummerWing{"gdSummerWing"};
inline constinit GameTable gdTeachersDayActData{"gdTeachersDayActData"};
// The only table of this group whose name starts with g instead of gd, so a search for the usual
// prefix passes over it.
inline constinit GameTable gTeacherLJCharge{"gTeacherLJCharge"};
inline constinit GameTable gdValentineActData{"gdValentineActData"};
inline constinit GameTable gdValentineDayBoxData{"gdValentineDayBoxData"};
inline constinit GameTable gdMidAutumnData{"gdMidAutumnData"};
// National Day appears in three spellings: nationalday here, Nationalday in gdNationaldaylxcz and
// NationalDay in gdNationalDayRechargeRankData. C++ names are case-sensitive, so copy each one as
// it is.
inline constinit GameTable gdnationalday_data{"gdnationalday_data"};
inline constinit GameTable gdNationaldaylxcz{"gdNationaldaylxcz"};
inline constinit GameTable gdDouNfData{"gdDouNfData"}; // Double Ninth
inline constinit GameTable gdHalloweenData{"gdHalloweenData"};
inline constinit GameTable gdHalloweenTime{"gdHalloweenTime"};
inline constinit GameTable gdThanksgivingData{"gdThanksgivingData"};
inline constinit GameTable gdThanksgivingDominateSale{"gdThanksgivingDominateSale"};
// The rewards of this festival's ranking are further down in gdDoubleelevenConsumeRankData, spelt
// with a small e.
inline constinit GameTable gdDoubleElevenData{"gdDoubleElevenData"};
inline constinit GameTable gdDoubleGold{"gdDoubleGold"};
// One prefix serves both holidays. Its tables are in two places: five here, and the two for
// rankings in the next group.
inline constinit GameTable gdDoubledenierData{"gdDoubledenierData"}; // Christmas and New Year's Day
inline constinit GameTable gdDoubledenierDominateSale{"gdDoubledenierDominateSale"};
inline constinit GameTable gdDoubledenierGetFasion{"gdDoubledenierGetFasion"};
inline constinit GameTable gdDoubledenierGetHuanWu{"gdDoubledenierGetHuanWu"};
inline constinit GameTable gdDoubledenierGetTitle{"gdDoubledenierGetTitle"};
inline constinit GameTable gdHappyNewYear{"gdHappyNewYear"};
inline constinit GameTable gdHappyNewYearData{"gdHappyNewYearData"};
inline constinit GameTable gdSoulSale{"gdSoulSale"};
inline constinit GameTable gdWingSale{"gdWingSale"};
inline constinit GameTable gdLjczqdreward{"gdLjczqdreward"}; // rewards for recharging on several days
inline constinit GameTable gdLjczqdrewardex{"gdLjczqdrewardex"};

// Rewards of the festivals' rankings
inline constinit GameTable gdConsumeRankData{"gdConsumeRankData"};
inline constinit GameTable gdDoubledenierConsumeRankData{"gdDoubledenierConsumeRankData"};
inline constinit GameTable gdDoubledenierRankData{"gdDoubledenierRankData"};
inline constinit GameTable gdDoubleelevenConsumeRankData{"gdDoubleelevenConsumeRankData"};
inline constinit GameTable gdHalloweenRechargeRankData{"gdHalloweenRechargeRankData"};
inline constinit GameTable gdJSJRechargeRankData{"gdJSJRechargeRankData"};
inline constinit GameTable gdNationalDayRechargeRankData{"gdNationalDayRechargeRankData"};
// The group holds festivals only. gdRechargeRankData, whose name fits the same pattern, stands
// with the events of new and merged servers.
inline constinit GameTable gdQXRechargeRankData{"gdQXRechargeRankData"};
inline constinit GameTable gdThanksgivingConsumeRankData{"gdThanksgivingConsumeRankData"};

// Other events
inline constinit GameTable gdQRMBActive{"gdQRMBActive"};
inline constinit GameTable gdQRMBData{"gdQRMBData"};
inline constinit GameTable gdYQSConfig{"gdYQSConfig"}; // the money tree
inline constinit GameTable gdYQSExpSegment{"gdYQSExpSegment"};
// In spite of their names, the three gdTreasure tables belong to the events and not to the
// Treasures group, which holds rings, seals and the like.
inline constinit GameTable gdTreasureItems{"gdTreasureItems"};
inline constinit GameTable gdTreasureShowDynamic{"gdTreasureShowDynamic"};
inline constinit GameTable gdTreasureIntegralExchange{"gdTreasureIntegralExchange"};
inline constinit GameTable gdFashionableExchange{"gdFashionableExchange"};
inline constinit GameTable gdWeaponableExchange{"gdWeaponableExchange"};
inline constinit GameTable gdLegendExchange{"gdLegendExchange"};
// A new table takes one line like this one, in the group that fits. Repeating an identifier
// doesn't compile, but two identifiers with the same string do, so search for the string before
// adding it. Tables that change while the client runs stay out.
inline constinit GameTable gdLZBZ_FastItemData{"gdLZBZ_FastItemData"};
