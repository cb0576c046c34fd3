/*
 * Defines sets of named numbers as plain enums, each inside its own namespace. The namespace keeps
 * equal or similar names apart, while the values still convert to int without a cast. Each value
 * is written out, so inserting or reordering members doesn't shift the others. As both sides
 * exchange the bare numbers, changing one here alone changes what the other side understands.
 */
#pragma once

// Numbers that are defined by this layer and used by the core too. Those that are defined by the core, the
// server or the game data are in core/enums.h.

namespace JobType {
// Jobs count from 1. jointSkill() and the rows of HeroPunchSkillType rely on the same numbers.
enum : int {
    SOLDIER = 1,
    MASTER = 2,
    TOAIST = 3,
};
}

namespace TAGPanel {
// 0 is a real panel, so it can't stand for "none". The consecutive numbers end at 11,
// TAG_Max_Panel is one above them, and the panels after it have numbers far apart.
enum : int {
    TAG_Role_Panel = 0,
    TAG_Enhance_Panel = 1,
    TAG_Merge_Panel = 2,
    TAG_MagiChange_Panel = 3,
    TAG_Honor_Panel = 4,
    TAG_Guild_Panel = 5,
    TAG_Friend_Panel = 6,
    TAG_Setting_Panel = 7,
    TAG_Wing_Panel = 8,
    TAG_Pet_Panel = 9,
    TAG_MagicWeapon_Panel = 10,
    TAG_Horse_Panel = 11,
    TAG_Max_Panel = 12,
    TAG_Target_Role_Panel = 20,
    TAG_TreasureDepot_Panel = 50,
    TAG_Booth_Panel = 100,
};
}

namespace RolePanelTab {
// Tabs count from 1, unlike the panels above.
enum : int {
    Bag = 1,
    Attribute = 2,
    Skill = 3,
    Recycle = 4,
    Warehouse = 5,
};
}

namespace SortBagType {
// Not interchangeable with BagType below, although some numbers agree: the pet bag is 2 in both,
// but the stone bag is 7 here and 4 there.
enum : int {
    Self_Bag = 1,
    Pet_Bag = 2,
    House_Bag = 3,
    Role_Bag = 4,
    Booth_Bag = 5,
    Pet_Bag_Shop = 6,
    Stone_Bag = 7,
    Spider_Bag = 8,
    Setting_Bag = 9,
    NPC_Bag = 10,
    Sell_Bag = 11,
    Decompose_Bag = 12,
    Self_Role_Hero_Bag = 13,
    Guild_Warehouse_Bag = 14,
    Treasure_Warehouse_Bag = 15,
    Trade_Bank_Sell_Bag = 16,
};
}

namespace BagType {
// The numbers have gaps at 24 to 25 and 36 to 42. Bag_Type_Null is 20, so a variable set to 0
// matches no member at all.
enum : int {
    Bag_Type_Role = 1,
    Bag_Type_Pet = 2,
    Bag_Type_House = 3,
    Bag_Type_Stone = 4,
    Bag_Type_Booth_Cell = 5,
    Bag_Type_Booth_Buy = 6,
    Bag_Type_Npcshop = 7,
    Bag_Type_Self = 8,
    Bag_Type_Trade = 9,
    Bag_Type_ItemEx1 = 10,
    Bag_Type_ItemEx2 = 11,
    Bag_Type_Spider = 12,
    Bag_Type_Setting = 13,
    Bag_Type_NPCBag = 14,
    Bag_Type_Chart = 15,
    Bag_Type_Decompose = 16,
    Bag_Type_xb_equip = 17,
    Bag_Type_xb_item = 18,
    Bag_Type_BloodStone = 19,
    Bag_Type_Null = 20,
    Bag_Type_QuickBooth_Cell = 21,
    Bag_Type_QuickBooth_Buy = 22,
    Bag_Type_Carryshop = 23,
    Bag_Type_GoldEquip = 26,
    Bag_Type_Rune = 27,
    Bag_Type_RuneRecycle = 28,
    Bag_Type_Hero = 29,
    Bag_Type_EquipCom = 30,
    Bag_Type_EquipDonate = 31,
    Bag_Type_EquipExchange = 32,
    Bag_Type_Treasure = 33,
    Bag_Type_Hero_Bag = 34,
    Bag_Type_Zhuhun_Bag = 35,
    Bag_Type_Gemstone_Bag = 43,
    Bag_Type_Gemstone_HC_Bag = 44,
    Bag_Type_HolyEquipCom = 45,
    Bag_Type_Zodiac_Bag = 46,
    Bag_Type_Zodiac_HC_Bag = 47,
    Bag_Type_Trade_bank_Cell = 48,
    Bag_Type_Fashion_Devour_Bag = 49,
};
}

namespace IconTips {
// Case matters here: T_trade is 10 and T_Trade is 29. Numbers 31 and 32 are unassigned, and T_Max
// is one above the last tip.
enum : int {
    T_addfriend = 0,
    T_inviteguild = 1,
    T_forgetreward = 2,
    T_findmaster = 3,
    T_findapprentice = 4,
    T_itemendure = 5,
    T_shortmedicinal = 6,
    T_mining = 7,
    T_perpareactivity = 8,
    T_cansecondsactivity = 9,
    T_trade = 10,
    T_team = 11,
    T_bagfull = 12,
    T_perpareboss = 13,
    T_itembroken = 14,
    T_reborntips = 15,
    T_hollowitem = 16,
    T_rubbish = 17,
    T_boothsell = 18,
    T_mail = 19,
    T_activity = 20,
    T_applyguild = 21,
    T_monthcard = 22,
    T_WingUpdate = 23,
    T_PetUpdate = 24,
    T_HorseUpdate = 25,
    T_HonorUpdate = 26,
    T_BloodTalismanUpdate = 27,
    T_ActivityUpdate = 28,
    T_Trade = 29,
    T_TeamOperation = 30,
    T_ExpJade = 33,
    T_InternalDan = 34,
    T_HeroExpJade = 35,
    T_Max = 36,
};
}

namespace noteType {
// Colour is part of the type and follows no fixed offset: NORMAL is 1, its red form 3, its green
// form 5 and its yellow form 10.
enum : int {
    DEBUG = 0,
    NORMAL = 1,
    TRIVIAL = 2,
    NORMAL_RED = 3,
    TRIVIAL_RED = 4,
    NORMAL_GREEN = 5,
    TOP = 6,
    TOP_SCROLL = 7,
    CENTER_TIP_RED = 8,
    CENTER_TIP_GREEN = 9,
    NORMAL_YELLOW = 10,
    CENTER_TIP_NORMAL = 11,
};
}

// The core looks up the name of a node unit by its number.
inline const char* get_node_unit_name(int id) { return id == 12 ? "NodePetDesc" : ""; }

// The layers of a role's picture, as the core numbers them.
namespace HeroModelType {
// Number 4 has no name here, so a loop from 0 to 5 also meets a layer without one.
enum : int {
    Type_Cloth = 0,
    Type_Weapon = 1,
    Type_Wing = 2,
    Type_Title = 3,
    Type_Shield = 5,
};
}

// The kinds of looks that a role collects.
namespace FashionAttrType {
// A separate numbering from HeroModelType: a wing is 4 here but 2 there.
enum : int {
    attr_fashionable_dress = 1,
    attr_magic_weapon = 2,
    attr_magic_title = 3,
    attr_magic_wing = 4,
    attr_magic_wingskin = 5,
};
}
