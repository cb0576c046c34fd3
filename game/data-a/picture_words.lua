-- The words that pictures show. Until the game's art is there, they stand in its place.
picture_words = {
	-- the function menu
	juese = "角色", pet = "宠物", shenbing = "神兵", zuoqi = "坐骑", qianghua = "强化", hecheng = "合成",
	hanghui = "行会", shejiao = "社交", shezhi = "设置",

	-- rows of stars
	img_item_star_sel = "☆", img_item_star = "★", img_item_star2 = "◆", img_item_star3 = "●",
	-- the left event menu
	SevenD1 = "第1天", SevenD2 = "第2天", SevenD3 = "第3天", SevenD4 = "第4天", SevenD5 = "第5天", SevenD6 = "第6天",
	SevenD7 = "第7天", word_sd_qiri = "七日登录", word_sd_nextlingqu = "明日领取",
	btn_img_kaifukuanghuan = "开服", btn_img_qmkh = "全民",

	-- strips of digits
	word_jieshu = "一二三四五六七八九十",

	-- the character window
	word_juese = "角色", word_juese_main = "角色", word_jineng = "技能", skill_title_word = "技能",
	word_neigong = "内功", word_Top_neigong = "内功", word_guangyi = "光翼", word_guangyi_title = "光翼",
	word_zhuansheng = "转生", word_title_reborn = "转生", word_shenzhuang = "神装",
	word_yq_shizhuang = "时装", word_fashion_tips = "时装", word_shiershengxiaozi = "生肖", word_shengxiao = "生肖",

	-- daily activities, bosses and instances
	activity_word = "日常活动", word_clfb = "材料副本", word_ywc = "已完成", word_yjs = "已结束", label_arrow7 = "▶",
	word_yilingqu = "已领取", word_kelingqu = "可领取", word_S = "S", word_SS = "SS", boss_yishua = "已刷", ic_tequanboss = "特权",

	-- treasures, and what a figure wears
	seal_1 = "官印", seal_2 = "官印", shield_1 = "木盾", shield_2 = "铁盾", guanyin_1 = "勋章", guanyin_2 = "勋章",
	jade_1 = "血玉", jade_2 = "血玉", jade_3 = "血玉", dragon_1 = "龙心", dragon_2 = "龙心", ring_1 = "婚戒", ring_2 = "婚戒",
	c_001 = "初羽", c_002 = "青翎", c_003 = "流云", c_005 = "逐日", m_ty_01 = "素衣", f_ty_01 = "素裙", m_002 = "战甲", m_003 = "战甲",
	w_002 = "战刀", w_004 = "法杖", w_006 = "战刀",
	bag_add = "+", bag_add2 = "+", bag_add3 = "+", bag_add4 = "+", attribute_commbat_bg = " ", protagonist_bg = " ",

	-- skills, the shortcut bar and item pop-ups
	skill_11 = "基本", skill_14 = "燃焰", skill_15 = "冲撞", skill_16 = "破空", skill_18 = "剑心",
	easy_attack = "职业技能", advanced_skill_word = "效果预览", skill_word_jinjie1 = "进阶", skill_word_jinjie = "基础",
	yszzgj3 = "已升至最高级", img_skill_bkg = " ", skill_newground = " ", skilldetailshowbg = " ", bkg_wing = " ",
	img_hanghui_wenli = " ", skill_bkg = " ", ui_setting_value_border = " ", img_tips_bg = " ", jyby_ground = " ",
	bg_yuneigong1 = "经验玉", bg_yuneigong2 = "内功丹", bg_yuneigong3 = "内功丹", bg_yuneigong4 = "内功丹", bg_zhanhunyu = "战魂玉",
	["50278"] = "太阳水", ["50158"] = "随机卷", word_huishou = "回收", img_icon_zhan = "战", img_icon_fa = "法", img_icon_dao = "道",

	-- another player
	zuidiceng = " ", tuichu = "×", ui_soulstone_selectSprite = " ",

	-- death
	word_title_swts = "死亡提示", word_title_tzsb = "挑战失败", word_yuandifuhuo = "原地复活", word_huianquanqu = "回安全区",

	-- buffs
	buff_shield = "护盾", buff_speed = "疾风", buff_fire = "灼烧", buff_exp = "经验", buff_attack = "战意",
	buff_restore = "恢复", buff_luck = "幸运", label_getiao1 = " ",

	-- events
	kfz_libao = "礼包", lianxu_cz_ground = " ", kaifujiantou = "▼",
	title_newterm = "开学盛典", title_zhongqiu = "中秋佳节", title_guoqing = "欢度国庆", title_chongyang = "重阳登高",
	title_Halloween = "万圣狂欢", winteractivity_title = "冬日活动", ShuangDan_title = "双旦狂欢",
	NewYearTitle = "新春盛典", Double12_titlte = "购物狂欢",
	["w_czwq-002icon"] = "幻武", d_007icon = "时装", d_008icon = "时装", w_101 = "裂天刀", w_102 = "焚星杖", w_103 = "太虚剑",

	-- attributes that have changed
	img_attrchangename1 = "生命", img_attrchangename2 = "攻击", img_attrchangename3 = "物理防御",
	img_attrchangename4 = "魔法防御", img_attrchangename5 = "准确", img_attrchangename6 = "闪避",
	img_attrchangename7 = "暴击", img_attrchangename8 = "抗暴", img_attrchangename9 = "神圣伤害",
}
