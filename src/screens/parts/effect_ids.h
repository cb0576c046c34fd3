/*
 * Gives names to effect ids, so that screens can pass a name to addEffect and its variants instead
 * of a bare number. The groups follow where an effect is shown, not the order of the ids: 279 to
 * 286 are all in use, yet they are spread over the groups for gear, wings, improvements and the
 * role. No id appears twice here, so search for the number before adding an entry. The last group
 * differs, because its entries are starting points rather than single effects.
 */
#pragma once

// The core's effects that screens play, by their ids in its art.
namespace Effect {

// Draw attention to something.
inline constexpr int fullSlotGlow = 3;
inline constexpr int iconShine = 4;
inline constexpr int buttonHighlight = 28;
inline constexpr int arrow = 50;
inline constexpr int roleSparks = 93;
inline constexpr int groundShine = 153;
// addButtonGlow plays this one, by default at 0.8 of its width and at its full height.
inline constexpr int buttonGlow = 159;
inline constexpr int rechargeGlow = 162;
inline constexpr int handInGlow = 163;
inline constexpr int barGlow = 172;
inline constexpr int showcaseShine = 181;
inline constexpr int waitingGlow = 185;
inline constexpr int giftGlow = 200;
inline constexpr int hintArrow = 302;
inline constexpr int eventSparks = 312;
inline constexpr int teleportGlow = 336;

// Around an item.
inline constexpr int bestItemGlow = 101;
// The three ids fall as the quality rises: 2 is 252, 3 is 251 and 4 is 250. Adding the quality to
// a base id would therefore swap 2 and 4; addQualityGlow looks each one up in a map.
inline constexpr int qualityGlow4 = 250;
inline constexpr int qualityGlow3 = 251;
inline constexpr int qualityGlow2 = 252;
inline constexpr int rarePrizeGlow = 309;
inline constexpr int gearGlow = 313;
inline constexpr int slotGlow = 315;
inline constexpr int slotRim = 316;

// Something was improved.
inline constexpr int sparkle = 59;
inline constexpr int starGained = 104;
inline constexpr int starLost = 107;
inline constexpr int stageBurst = 272;
inline constexpr int levelBurst = 283;
inline constexpr int forged = 284;
inline constexpr int bigGain = 310;
inline constexpr int activated = 337;

// The role and the bag.
inline constexpr int figureBack = 48;
inline constexpr int figureFront = 58;
inline constexpr int elementChosen = 164;
inline constexpr int innerPowerRaised = 167;
inline constexpr int recycledNumber = 169;
inline constexpr int recycledFlight = 170;
inline constexpr int ballSurface = 176;
inline constexpr int ballGlow = 177;
inline constexpr int reborn = 285;
inline constexpr int cardActivated = 322;
inline constexpr int cardUpgraded = 330;
inline constexpr int cellUnlocked = 335;
inline constexpr int zodiacSkill = 364;

// The forge and the gear.
inline constexpr int strengthChanged = 1;
inline constexpr int runeSetGlow = 133;
inline constexpr int strengthRose = 173;
inline constexpr int legendAdvanced = 183;
inline constexpr int spiritAdded = 270;
inline constexpr int soulRose = 271;
inline constexpr int ringGlow = 279;
inline constexpr int soulInherited = 280;
inline constexpr int composed = 282;
inline constexpr int spiritMoved = 286;
inline constexpr int ringUpgraded = 338;
inline constexpr int legendStand = 366;
inline constexpr int legendBack = 368;
inline constexpr int legendSide = 371;

// Companions, wings and pets.
inline constexpr int petGain = 15;
inline constexpr int talentRing = 46;
inline constexpr int petUnlocked = 57;
inline constexpr int petSkillChosen = 74;
inline constexpr int wingStand = 87;
inline constexpr int wingAdvance = 95;
inline constexpr int nextMeridian = 103;
inline constexpr int trainingPoint = 168;
inline constexpr int aptitudeSlot = 182;
inline constexpr int aptitudeRose = 184;
inline constexpr int wingRefined = 281;
inline constexpr int wingInfusion = 321;

// Activities and the guide.
inline constexpr int matching = 84;
inline constexpr int mazeDoorTaken = 155;
inline constexpr int functionAppears = 156;
inline constexpr int functionLands = 165;
inline constexpr int victory = 178;
inline constexpr int resultStar = 179;
inline constexpr int failure = 180;
inline constexpr int hangUpRunning = 196;
inline constexpr int picking = 245;
inline constexpr int roadBoxGlow = 277;
inline constexpr int mining = 308;
inline constexpr int tortoiseRing = 320;
inline constexpr int fishing = 383;

// Offers and games of luck.
inline constexpr int vipShowcase = 42;
inline constexpr int vipButtonGlow = 54;
inline constexpr int treeWatered = 197;
inline constexpr int treeFrame = 240;
inline constexpr int treeLevel = 241;
inline constexpr int giftButtonGlow = 249;
inline constexpr int dicePiece = 266;
inline constexpr int exchangeGround = 278;
inline constexpr int huntGround = 304;
inline constexpr int todayGlow = 319;
inline constexpr int bestCardGlow = 346;
inline constexpr int cardShake = 350;
inline constexpr int cardGlow = 352;
inline constexpr int eggBreaks = 363;
inline constexpr int fashionPreview = 365;
inline constexpr int diceRoll = 374;
inline constexpr int christmasTitle = 395;
inline constexpr int newYearTitle = 511;

// The first id of a series that has one effect for each job, artifact or rank.
inline constexpr int firstArtifact = 137;
// The next higher id named here is 196, so only offsets 0 to 9 from this one stay clear of other
// named effects.
inline constexpr int firstArtifactAura = 186;
// Offsets 0 to 12 stay below dicePiece, which is 266.
inline constexpr int firstWeaponGlow = 253;
inline constexpr int firstKilinArm = 353;
// A start of its own: counting on from firstKilinArm, the eleventh would be 353 + 10 = 363, which
// is eggBreaks.
inline constexpr int eleventhKilinArm = 388;
// Offsets 0 to 10 stay below newYearTitle, which is 511.
inline constexpr int firstCape = 500;

} // namespace Effect
