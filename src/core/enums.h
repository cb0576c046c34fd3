#pragma once

// The numbers belong to the client core and to the game's data.

namespace NetWorkCategory {
enum : int {
    MC_Auth = 1,
    MC_Login,
    MC_Scene,
    MC_Player,
    MC_Hero,
    MC_Item,
    MC_Quest,
    MC_Guild,
    MC_Pet,
    MC_Test,
    MC_Shop,
    MC_Trade,
    MC_Team,
    MC_Activity,
    MC_World,
    MC_Relation,
    MC_GM,
    MC_Cross,
};
}

namespace Error {
enum : int { Success = 0, NotEnoughGold = 33 };
}

namespace SoundEffect {
enum : int { uiopen = 1, uiclose = 2, book = 3 };
}

namespace EntityProp {
enum : int {
    attr_reborn = 110,
    attr_money = 2001,
    attr_nobind_money,
    attr_event_in,
    attr_vip_level,
    attr_gene_loot_exp,
    attr_rebornrqeitem,
    attr_pkvalue,
    attr_horse_exp,
    attr_guild_contribution,
    attr_treasure_exp_kilin,
};
}

// What caused a change that the core reports.
namespace Opcode {
enum : int {
    Op_Item = 100001,
    Op_Item_Create,
    Op_Loot,
    Op_Treasure_hunt,
    Op_yqs_grap_hongbao,
    Op_xinopenserver,
    Op_yqs_water,
    Op_yqs_water_bind,
    Op_get_lj_online_reward,
    Op_qmhb_grab_packet,
    Op_resource_back,
    Op_Item_Upgrade,
    Op_AddSkill,
    OP_Offline_Reward,
    Op_UseStone,
    Op_Itme_monster_drop,
    Op_Itme_player_bao,
    Op_use_exp_jad,
};
}

namespace EID {
enum : int { jqld = 1001, jqbg, gcz, sjbs, yzlxc, txdy, freerevive, yctt, rxjz };
}

namespace VLUserData {
inline constexpr char DATA_DEPEND_PID[] = "data_depend_pid", USE_SHOUHUTIANSHI[] = "use_shouhutianshi";
inline constexpr char FAST_NUM_[] = "fast_num_", FAST_TYPE_[] = "fast_type_";
} // namespace VLUserData
