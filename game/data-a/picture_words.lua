-- The words that pictures show. Until the game's art is there, they stand in its place.
picture_words = {
	-- the function menu
	juese = "角色", pet = "宠物", shenbing = "神兵", zuoqi = "坐骑", qianghua = "强化", hecheng = "合成",
	hanghui = "行会", shejiao = "社交", shezhi = "设置",

	-- the character window
	word_juese = "角色", word_juese_main = "角色", word_jineng = "技能", skill_title_word = "技能",
	word_neigong = "内功", word_Top_neigong = "内功", word_guangyi = "光翼", word_guangyi_title = "光翼",
	word_zhuansheng = "转生", word_title_reborn = "转生", word_shenzhuang = "神装",
	word_yq_shizhuang = "时装", word_fashion_tips = "时装", word_shiershengxiaozi = "生肖", word_shengxiao = "生肖",

	-- death
	word_title_swts = "死亡提示", word_title_tzsb = "挑战失败", word_yuandifuhuo = "原地复活", word_huianquanqu = "回安全区",

	-- buffs
	buff_shield = "护盾", buff_speed = "疾风", buff_fire = "灼烧", buff_exp = "经验", buff_attack = "战意",
	buff_restore = "恢复", label_getiao1 = " ",

	-- attributes that have changed
	img_attrchangename1 = "生命", img_attrchangename2 = "攻击", img_attrchangename3 = "物理防御",
	img_attrchangename4 = "魔法防御", img_attrchangename5 = "准确", img_attrchangename6 = "闪避",
	img_attrchangename7 = "暴击", img_attrchangename8 = "抗暴", img_attrchangename9 = "神圣伤害",
}
