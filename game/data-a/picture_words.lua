-- The words that pictures show. Until the game's art is there, they stand in its place.
picture_words = {
	-- the function menu
	juese = "角色", pet = "宠物", shenbing = "神兵", zuoqi = "坐骑", qianghua = "强化", hecheng = "合成",
	hanghui = "行会", shejiao = "社交", shezhi = "设置",

	-- the settings
	set_jichu_word = "基础", set_fuzhu_word = "辅助", set_youhua_word = "优化",

	-- the guild
	guild_xinxi = "信息", guild_xinxi_sel = "信息", guild_liebiao = "列表", guild_liebiao_sel = "列表", guild_cangku_t = "仓库", guild_cangku_t_sel = "仓库",
	guild_huodong = "活动", guild_huodong_sel = "活动", guild_hb = "红包", guild_hb_sel = "红包", guild_shijian = "事件", guild_shijian_sel = "事件",
	word_tuteng = "图腾", word_tuteng_sel = "图腾", word_guildshop = "商店", word_guildshop_sel = "商店",
	weileftboard = " ", weileftboard_guild = " ", list_selected = " ", img_hongbao_bkg = " ", guildtt_bg = " ", guildtt_bg1 = " ",
	guild_actBg = " ", guild_actBg2 = " ", guild_actBg3 = " ", guild_actBg4 = " ", boss_kg = " ", shachenghanghuibkg = " ",
	bg_hanghui_shixueguanghuan = "嗜血", bg_hanghui_shengdunguanghuan = "圣盾", bg_hanghui_shenciguanghuan = "神赐",
	bg_hanghui_yonghengguanghuan = "永恒", bg_hanghui_mifaguanghuan = "秘法",
	-- games of luck and rankings
	word_rank1 = "等级榜", word_rank1_sel = "等级榜", word_rank2 = "光翼榜", word_rank2_sel = "光翼榜", word_rank3 = "强化榜",
	word_rank3_sel = "强化榜", word_rank4 = "五行榜", word_rank4_sel = "五行榜", word_rank5 = "官印榜", word_rank5_sel = "官印榜",
	word_rank6 = "战魂榜", word_rank6_sel = "战魂榜", word_rank7 = "战力榜", word_rank7_sel = "战力榜", rank_1 = "第1名",
	rank_2 = "第2名", rank_3 = "第3名", shaizi_1 = "1点", shaizi_2 = "2点", shaizi_3 = "3点",
	shaizi_4 = "4点", shaizi_5 = "5点", shaizi_6 = "6点", word_shengxiaokps = "鼠", word_shengxiaokpn = "牛",
	word_shengxiaokph = "虎", word_shengxiaokpt = "兔", word_shengxiaokpl = "龙", word_shengxiaokpshe = "蛇", word_shengxiaokpma = "马",
	word_shengxiaokpy = "羊", word_shengxiaokphou = "猴", word_shengxiaokpj = "鸡", word_shengxiaokpg = "狗", word_shengxiaokpz = "猪",
	bg_shengxkp1 = "神兽", bg_shengxkp2 = "获得", bg_shengxkp3 = " ", xianfazhiren = "先发制人", shenyitianxia = "神翼天下",
	qianghuazhuanjia = "强化专家", wuxingzhizun = "五行至尊", guanyunhengtong = "官运亨通", wushuangzhanhun = "无双战魂", aoshiqunxiong = "傲视群雄",
	xiaofeipaihangzhanshi = "榜首大奖", czphzs = "榜首大奖", bg_wuqidao = "榜首大奖", bg_zwuqidao = "榜首大奖", bg_zhanshi = "榜首大奖",
	["7z_zs"] = "榜首大奖", xinyunzhuanpan = " ", xinyunzhuanpan2 = " ", image_title_rechargesign = " ", baowu_kuang = " ",
	-- the city war
	longcheng_ground = " ", longcheng_ground1 = " ", longcheng_shenqing = " ", bg_guild_reward = " ", mobai_ground = " ", bg_54 = " ",
	d_005 = "城主战袍", d_006 = "城主战甲", w_czwq_001 = "城主之刃",
	longchengbazhu = "龙城霸主", btn_qwzbzc = "前往争霸战场", btn_qwzbzc_sel = "前往争霸战场", mbcz = "虚位以待",
	word_mobai_bg = " ", word_mobai_bg_sel = " ", word_one_times = "一倍", word_two_times = "二倍", word_six_times = "六倍", word_ten_times = "十倍",
	word_one_times_sel = "★一倍", word_two_times_sel = "★二倍", word_six_times_sel = "★六倍", word_ten_times_sel = "★十倍",
	-- the guide
	jikaiqi = "级开启", word_erzkq = "转开启", guide_open_soon = "即将开启",
	story_zhanshi1 = "战士", story_zhanshi2 = "女战士", story_fashi1 = "法师", story_fashi2 = "女法师",
	story_daoshi1 = "道士", story_daoshi2 = "女道士",
	-- wings, looks and artifacts
	JJ_word_wingName0 = "初羽", JJ_word_wingName1 = "青翎", JJ_word_wingName2 = "流云",
	JJ_word_wingName3 = "追月", JJ_word_wingName4 = "逐日", JJ_word_wingName5 = "惊鸿",
	JJ_word_wingName6 = "凌霄", JJ_word_wingName7 = "焚天", JJ_word_wingName8 = "玄冰",
	JJ_word_wingName9 = "紫电", JJ_word_wingName10 = "苍穹", JJ_word_wingName11 = "星河",
	JJ_word_wingName12 = "九霄", JJ_word_wingName13 = "鸿蒙", JJ_word_wingName14 = "无极",
	artifacts_name1 = "照夜灯", artifacts_word1 = "上古神器", word_shenqiji1 = "获得神器照夜灯",
	artifacts_name2 = "定风珠", artifacts_word2 = "上古神器", word_shenqiji2 = "获得神器定风珠",
	artifacts_name3 = "镇海印", artifacts_word3 = "上古神器", word_shenqiji3 = "获得神器镇海印",
	artifacts_name4 = "断岳斧", artifacts_word4 = "上古神器", word_shenqiji4 = "获得神器断岳斧",
	artifacts_name5 = "噬魂幡", artifacts_word5 = "上古神器", word_shenqiji5 = "获得神器噬魂幡",
	artifacts_name6 = "昆吾剑", artifacts_word6 = "上古神器", word_shenqiji6 = "获得神器昆吾剑",
	artifacts_name7 = "聚灵鼎", artifacts_word7 = "上古神器", word_shenqiji7 = "获得神器聚灵鼎",
	artifacts_name8 = "落星弓", artifacts_word8 = "上古神器", word_shenqiji8 = "获得神器落星弓",
	artifacts_name9 = "混元钟", artifacts_word9 = "上古神器", word_shenqiji9 = "获得神器混元钟",
	artifacts_name10 = "太虚图", artifacts_word10 = "上古神器", word_shenqiji10 = "获得神器太虚图",
	word_rightwing = "光翼", word_rightwing_sel = "光翼", word_righttitle = "称号",
	word_righttitle_sel = "称号", word_rightequip = "时装", word_rightequip_sel = "时装",
	word_rightweapon = "幻武", word_rightweapon_sel = "幻武", word_canceldress = "卸下",
	word_pdgy = "佩戴光翼", word_dressup2 = "佩戴称号", word_dressup3 = "穿戴时装",
	word_dressup4 = "佩戴幻武", img_yijihuo = "已激活", img_weijihuo = "未激活",
	word_yijihuo2 = "已获得", word_weijihuo2 = "未获得", word_title_chenghao = "称号",
	word_huanhuazhong = "幻化中", huanhua_selected = "有", wing_bt_sel = "可选",
	wing_bt_nor = "锁定", guangyi_unlit = "未点亮", label_dian_huangse = "●",
	label_dian_huise = "○",
	-- activities
	weizhi_shensuo = "展开", weizhi_shensuo_sel = "收起", word_s = "S", word_ss = "SS", word_sss = "SSS",

	-- mounts and pets
	ui_horse_model_item_bkg = " ", ui_horse_model_item_kuang = " ", ui_horse_model_item_name_bkg = " ", ui_horse_model_select = " ",
	ui_horse_model_lock = "锁", ui_horse_model_on = "幻化中", ui_horse_equip_item_expboard = " ", label_horsesuotou_ = "锁",
	star_1 = "★", star_2 = "☆", horsezb_001 = "马蹄", horsezb_002 = "马鞍", horsezb_003 = "马铠", pet_evolution_bkg = " ", pet_head_bg = " ", pet_head_selected = " ",

	-- friends, teams and marriage
	word_socialtitle = "社交", word_btn_haoyou = "好友", word_btn_haoyou_sel = "好友", word_blacklist = "黑名单",
	word_blacklist_sel = "黑名单", word_addfriend = "添加好友", word_addenemy = "添加黑名单",
	team_nanzhanshi = "男战士", team_nvzhanshi = "女战士", team_nanfashi = "男法师", team_nvfashi = "女法师",
	team_nandaoshi = "男道士", team_nvdaoshi = "女道士",
	zstx_nan = "战", zstx_nv = "战", fstx_nan = "法", fstx_nv = "法", dstx_nan = "道", dstx_nv = "道",
	label_xin = "★", label_xin_dis = "☆", ring_1 = "婚戒", ring_2 = "婚戒",

	-- the welfare
	word_fuli_qiandao = "每日签到", word_fuli_qiandao_sel = "每日签到",
	word_fuli_denglu = "七日登录", word_fuli_denglu_sel = "七日登录",
	word_fuli_zaixian = "在线奖励", word_fuli_zaixian_sel = "在线奖励",
	word_fuli_jihuoma = "激活码", word_fuli_jihuoma_sel = "激活码",
	word_fuli_zhaohui = "资源找回", word_fuli_zhaohui_sel = "资源找回",
	img_hasget = "已领取", word_weidatiaojian = "未达条件",

	-- the dominate road, the arena and the rankings
	tianguan_mian_map1 = " ", tianguan_mian_map2 = " ", tianguan_mian_map3 = " ", tianguan_mian_map4 = " ",
	tianguan_mian_map5 = " ", tianguan_mian_map6 = " ", tianguan_main_map1 = " ", tianguan_main_map2 = " ",
	tianguan_main_map3 = " ", tianguan_main_map4 = " ", tianguan_main_map5 = " ", tianguan_main_map6 = " ",
	tianguansd_ground = " ", bg_jingjichangbkg = " ", bg_pvp_time = " ", bg_goldfund_label = " ",
	bg_matchingbkg = " ", bg_duanwei_beijing = " ", Rank_role_panel_bkg = " ", img_role_panel_bkg = " ",
	artifacts_nub_4 = "四阶", artifacts_nub_5 = "五阶", artifacts_nub_6 = "六阶", dominate_icon1 = "挑战",
	dominate_icon2 = "未开启", tianguan_star = "★", tianguan_star_sel = "☆", tianguanstar_sel = "☆",
	tianguan_arrow = "▼", img_greenarrow = "▶", fbtg_pic = "通关", tianguan_shengli = "挑战胜利",
	tianguan_shibai = "挑战失败", juesejingyan = "经验", i_20406 = "金币", btn_weikangfang1v1 = "1V1 未开放",
	btn_yikaifang3v3 = "3V3", btn_weikangfang5v5 = "5V5 未开放", btn_pvpstate_sel = "▲", activity_duobaoqibing = "每日奖励",
	activity_duobaoqibing_sel = "每日奖励", label_lingjiang_weidatiaojian = "未达条件", label_lingjiang_kelingqu = "可领取", word_biaotizi_paihangbang = "排行榜",
	label_rank_first = "冠军", label_rank_second = "亚军", label_rank_third = "季军", bg_pvp_xinxiu = "新秀",
	bg_pvp_dan_1 = "新秀", bg_pvp_xianfeng = "先锋", bg_pvp_dan_2 = "先锋", bg_pvp_jingying = "精英",
	bg_pvp_dan_3 = "精英", bg_pvp_yongzhe = "勇者", bg_pvp_dan_4 = "勇者", bg_pvp_zhanjiang = "战将",
	bg_pvp_dan_5 = "战将", bg_pvp_wushuang = "无双", bg_pvp_dan_6 = "无双", bg_pvp_wangzhe = "王者",
	bg_pvp_dan_7 = "王者", word_dengji = "等级", word_dengji_sel = "等级", word_zhanli1 = "战力",
	word_zhanli1_sel = "战力", word_zhanshen_sel = "战神", word_fashen_sel = "法神", word_daozhun = "道尊",
	word_daozhun_sel = "道尊", word_guangyi_sel = "光翼",

	-- rows of stars
	img_blueStar_di = "☆", img_blueStar = "★", img_blueStar1 = "◆", img_blueStar2 = "●",
	zhuhunshi = "注魂石", hechengshi = "铸造石", ["51041"] = "转灵石", word_zhuzaijj = "主宰装备",
	item_bg_kuang03 = " ", chuanshi_shanghaibuff = "嗜血", chuanshi_mianshangbuff = "诅咒",
	img_item_star_sel = "☆", img_item_star = "★", img_item_star2 = "◆", img_item_star3 = "●",
	-- the goods of festivals
	fation_shizhuang = "新春时装", fation_huanwu = "新春幻武", fation_cloth = "双旦时装", fation_weapon = "双旦幻武",
	fation_title = "双旦称号", pic_qixi_chest = "宝箱", pic_qixi_key = "钥匙", Ig_zhuzaimodel = "主宰精魄", ic_zzz2 = "主宰宝物",
	d_009 = "男装", d_015 = "男装", d_017 = "男装", d_019 = "男装", d_022 = "男装", c_011 = "神翼", c_012 = "光翼",
	d_010 = "女装", d_016 = "女装", d_018 = "女装", d_020 = "女装", d_021 = "女装", c_013 = "光翼",
	w_czwq_003 = "幻武", w_czwq_005 = "幻武", w_czwq_008 = "幻武", w_czwq_009 = "幻武", w_czwq_010 = "幻武",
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
	word_yabiao_chenggong = "押镖成功", word_jiebiao_shibai = "劫镖成功", yabiao_ground = " ",
	word_yilingqu = "已领取", word_kelingqu = "可领取", word_S = "S", word_SS = "SS", boss_yishua = "已刷", ic_tequanboss = "特权",

	-- the companion hero
	word_yingxiong = "英雄", word_jingmai = "经脉", word_tianfu = "天赋", word_shuxing = "属性",
	word_beibao = "背包", btn_word_qianggong = "强攻", btn_word_kangguai = "抗怪", word_zhanshen = "战神",
	word_fashen = "法神", word_daozun = "道尊", word_hejizhanshi = "合击展示", word_nuyanzhanshi = "怒焰战士",
	word_leitingfashi = "雷霆法师", word_tianzundaoshi = "天尊道士", bg_zhanshi_nan = "战士", img_zhan_nan = "男战士",
	bg_zhanshi_nv = "战士", img_zhan_nv = "女战士", bg_fashi_nan = "法师", img_fa_nan = "男法师",
	bg_fashi_nv = "法师", img_fa_nv = "女法师", bg_daoshi_nan = "道士", img_dao_nan = "男道士",
	bg_daoshi_nv = "道士", img_dao_nv = "女道士", word_num1 = "一", word_num2 = "二",
	word_num3 = "三", word_num4 = "四", word_num5 = "五", word_num6 = "六",
	word_num7 = "七", word_num8 = "八", word_num9 = "九", word_num0 = "十",
	word_numbai = "百", word_numjie = "阶", bg_jingmaibig = "★", bg_jingmaibig_sel = "☆",
	bg_jingmaismall = "●", bg_jingmaismall_sel = "○", btn_jinmaihero = "已关闭", btn_jinmaihero_sel = "已开启",
	word_onekeyactive = "一键激活", word_heroskill = "英雄技能", interalwork_levelboard = " ", word_jinjie = "进阶",
	word_tujian = "图鉴", word_zdpy = "自动进阶", word_quxiao = "取消", label_xingxing = "★",
	label_xingxing_00 = "☆", yszzgj = "已升至最高级", yszzgj2 = "已升至最高级", word_duihuan = "兑换",
	effect_xingxing = "★", tf_point_0 = "未开", tf_life = "生命", tf_attack = "攻击",
	tf_guard = "防御", word_zhanhun_yeqian = "战魂", word_xilian_yeqian = "洗炼", zhanhun_lock = "锁",
	zhanli_down = "↓", label_arrow2 = "↑", word_putong = "普通", word_lianghao = "良好",
	word_youxiu = "优秀", word_jiechu = "杰出", word_zhuoyue = "卓越", zhanhun_skill1 = "合击",
	zhanhun_skill2 = "合击", zhanhun_skill3 = "合击", skill_zhanshiheji = "合击", skill_fashiheji = "合击",
	skill_daoshiheji = "合击", skill_heji = "合击", skill_hero = "技能", gene_life = "生命",
	gene_attack = "攻击", gene_guard = "防御", pill_aptitude = "资质", pill_washing = "洗炼",
	word_wing1 = "初羽", word_wing_stage1 = "一阶", word_wing2 = "青翎", word_wing_stage2 = "二阶",
	word_wing3 = "流云", word_wing_stage3 = "三阶", word_tianfuchong_1 = "第一重天赋", word_tianfuchong_2 = "第二重天赋",
	word_tianfuchong_3 = "第三重天赋", word_tianfuchong_4 = "第四重天赋", word_tianfuchong_5 = "第五重天赋", artifacts_nub_1 = "一阶",
	artifacts_nub_2 = "二阶", artifacts_nub_3 = "三阶", zhanhun_jinjia = "金甲战魂", zhanhun_zhouguang = "宙光战魂",
	zhanhun_yanlin = "炎麟战魂", zhanhun_liexiaozhanhun = "裂霄战魂", zhanhun_tianmo = "天魔战魂", zhanhun_molinzhanhun = "墨麟战魂",
	zhanhun_wuliang = "无量战魂", zhanhun_jinfazhanhun = "金发战魂", zhanhun_nixue = "逆血战魂", zhanhun_zidianzhanhun = "紫电战魂",
	zhanhun_bingyuzhanhun = "冰狱战魂",

	-- the forge
	word_qianghua = "强化", word_hecheng = "合成", word_zhuzao = "铸造", word_zhuhun = "注魂", word_chuancheng = "传承",
	word_fuling = "附灵", word_zhuanyi = "转移", word_baoshi = "宝石", word_jszb = "角色装备", word_yxzb = "英雄装备",
	img_icon_wuqi = "武器", img_icon_toukui = "头盔", img_icon_yifu = "衣服", img_icon_xianglian = "项链",
	img_icon_shouzhuo = "手镯", img_icon_jiezhi = "戒指", img_icon_yaodai = "腰带", img_icon_xiezi = "鞋子",
	jingtiekuang = "锻造锤", xuantiekuang = "玄铁矿", ["51042"] = "精炼石", yszzgj2 = "已升至最高级", label_jiaqiang = "→",
	img_hunshi1 = "攻", img_hunshi2 = "防", img_hunshi3 = "御", img_hunshi4 = "命", img_hunshi5 = "准", img_hunshi6 = "暴",
	word_stage_1 = "一阶", word_stage_2 = "二阶", word_stage_3 = "三阶", img_diamond = "◆", img_diamond_dis = "◇",
	word_chenggonglv = "0123456789%", img_qianghuabg1 = " ", bag_background2 = " ", img_hunshi_bkg = " ", bs_xq_bg = " ",
	bs_hc_bg = " ", img_hecheng_bkg = " ", img_hecheng_bkg1 = " ", hcds_ground = " ", bg_cjhc = " ",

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

	-- quests and NPCs
	bg_star = "★", bg_star_sel = "☆", word_yiwancheng = "已完成", word_jingxingzhong = "进行中", word_qianwangrenwu = "前往任务",
	word_jieshourenwu = "接受任务", word_wanchengrenwu = "完成任务", img_wmicon = "威名", bkg_weiwangrenwu = " ", Mian_bg = " ",
	word_title_recover = "装备回收", bg_rune = " ", xiuxianshilian = "修仙试练", cailiaofuben = "材料副本",
	word_timed_task_70 = "70级", word_timed_task_1z = "一转", word_timed_task_3z = "三转", word_timed_task_go_to = "前往",
	word_timed_task_pull_down = "领取", bg_dabeijing = " ", bg_timed_task = " ",

	-- recharge, VIP and offers
	vip_weijihuo = " ", bg_teiquan2 = " ", ["53120"] = "体验卡",
	word_6kuai = "6元", word_10kuai = "10元", word_30kuai = "30元", word_50kuai = "50元",
	word_100kuai = "100元", word_500kuai = "500元", word_1000kuai = "1000元", ["word_-25kuai"] = "25元",
	word_6000yuanbao = "6000元宝", word_10000yuanbao = "10000元宝", word_30000yuanbao = "30000元宝", word_50000yuanbao = "50000元宝",
	word_100000yuanbao = "100000元宝", word_500000yuanbao = "500000元宝", word_1000000yuanbao = "1000000元宝", ["word_-25000yuanbao"] = "月卡(30天)",
	yueka = "月卡", recharge_yb1 = "元宝", recharge_yb2 = "元宝", recharge_yb3 = "元宝",
	recharge_yb4 = "元宝", recharge_yb5 = "元宝", recharge_yb6 = "元宝", recharge_yb7 = "元宝",
	recharge_yb8 = "元宝", btn_first_charge = "前往充值", btn_first_lingqu = "领取奖励", firstRecharge_1 = "首充10元 送神兵",
	firstRecharge_2 = "累充20元 送神装", bg_frist1 = "龙吟战刀", bg_frist2 = "星陨法杖", bg_frist3 = "松纹剑",
	btn_img_suoguang = "绑", word_lijigoimai = "立即购买", word_lijilingqu = "立即领取", word_wuligongji = "物理攻击",
	word_fashugongji = "法术攻击", word_daoshugongji = "道术攻击", btn_chongzhi1 = "充值", yes = "√",
	no = "×", label_btn_fuli1 = "已领取", label_btn_fuli2 = "领取", label_btn_fuli3 = "未达成",
	label_jifen = "积分", img_yuanbao = "元宝", shop_rexiao = "热销", shop_xiangou = "限购", shop_page = "○", shop_page_sel = "●",
	hotgift_0 = "礼包", hotgift_1 = "礼包", hotgift_2 = "礼包", rank_long_bg1 = " ", rank_long_bg2 = " ", label_getiao7 = " ",
	word_ahbuy = "购买", word_ahbuy_sel = "购买", word_ahsell = "出售", word_ahsell_sel = "出售", word_ahonsale = "寄售中",
	word_ahonsale_sel = "寄售中",
	label_jinbi = "金币", label_yuanbao = "元宝", label_lijuan = "礼券", word_yigoumai = "已购买",
	word_tehui1 = "超值特惠", xsth_word = "今日特惠", xsth_word_1 = "每日更新", xsth_word_2 = "每人限购一次",
	xsth_xiangou = "限购", once_btn_lignqu = "已购买", btn_qmhk = " ", qmhk_shenshi = "神石进阶 领取回馈",
	qmhk_xianyu = "仙玉进阶 领取回馈", qmhk_lingzhu = "灵珠进阶 领取回馈", qmhk_guanyin = "官印晋升 领取回馈", ic_zhuzai1 = "主宰",
	ic_zhuzai2 = "主宰", tehui_zhuzai = "主宰礼包", ic_zhuzai = "主宰", tehui_shengyu = "光翼礼包",
	ic_shengyu = "光翼", tehui_zhizun = "强化礼包", ic_zhizun = "强化", tehui_shenzhuang = "神装礼包",
	ic_shenzhuang = "神装", tehui_zhanhun = "战魂礼包", ic_zhanhun = "战魂", tehui_huoshi = "火石礼包",
	ic_huoshi = "火石", word_vip1 = "VIP1专属礼包", word_vip2 = "VIP2专属礼包", word_vip3 = "VIP3专属礼包",
	word_vip4 = "VIP4专属礼包", word_vip5 = "VIP5专属礼包", word_vip6 = "VIP6专属礼包", word_vip7 = "VIP7专属礼包",
	word_vip8 = "VIP8专属礼包", word_vip9 = "VIP9专属礼包", word_vip10 = "VIP10专属礼包", word_vip11 = "VIP11专属礼包",
	word_vip12 = "VIP12专属礼包", bg_vip_0 = "VIP0", bg_vip_1 = "VIP1", bg_vip_2 = "VIP2",
	bg_vip_3 = "VIP3", bg_vip_4 = "VIP4", bg_vip_5 = "VIP5", bg_vip_6 = "VIP6",
	bg_vip_7 = "VIP7", bg_vip_8 = "VIP8", bg_vip_9 = "VIP9", bg_vip_10 = "VIP10",
	bg_vip_11 = "VIP11", bg_vip_12 = "VIP12", jijinfanli1 = "第1期", jijinfanli2 = "第2期",
	jijinfanli3 = "第3期", jijinfanli4 = "第4期", jijinfanli5 = "第5期", jijinfanli6 = "第6期",
	jijinfanli7 = "第7期", jijinfanli8 = "第8期", jijinfanli9 = "第9期", jijinfanli10 = "第10期",
	img_lihe1 = "血玉礼包", img_lihe2 = "英雄礼包", img_lihe3 = "锻造礼包", img_lihe4 = "神盾礼包",
	img_lihe5 = "官职礼包", img_lihe6 = "龙心礼包", img_lihe7 = "光翼礼包", img_lihe8 = "威名礼包",
	img_lihe9 = "魂石礼包", img_lihe10 = "行会礼包",

	-- death
	word_title_swts = "死亡提示", word_title_tzsb = "挑战失败", word_yuandifuhuo = "原地复活", word_huianquanqu = "回安全区",

	-- buffs
	buff_shield = "护盾", buff_speed = "疾风", buff_fire = "灼烧", buff_exp = "经验", buff_attack = "战意",
	buff_restore = "恢复", buff_luck = "幸运", label_getiao1 = " ",

	-- events
	kfz_libao = "礼包", lianxu_cz_ground = " ", kaifujiantou = "▼",
	bg_term_leiji = " ", bg_guoqing_lianxuchongzhi = " ", OY_lianxu = " ",
	title_newterm = "开学盛典", title_zhongqiu = "中秋佳节", title_guoqing = "欢度国庆", title_chongyang = "重阳登高",
	title_Halloween = "万圣狂欢", winteractivity_title = "冬日活动", ShuangDan_title = "双旦狂欢",
	NewYearTitle = "新春盛典", Double12_titlte = "购物狂欢",
	["w_czwq-002icon"] = "幻武", d_007icon = "时装", d_008icon = "时装", w_101 = "裂天刀", w_102 = "焚星杖", w_103 = "太虚剑",

	-- goals, the hot spring, the money tree, red packets and the treasure hunt
	qiri_day1 = "第一天", qiri_day1_sel = "第一天",
	qiri_day2 = "第二天", qiri_day2_sel = "第二天",
	qiri_day3 = "第三天", qiri_day3_sel = "第三天",
	qiri_day4 = "第四天", qiri_day4_sel = "第四天",
	qiri_day5 = "第五天", qiri_day5_sel = "第五天",
	Regal_top_baihua = "百花榜", Regal_top_fuhao = "富豪榜", Regal_zzhy = "至尊花颜", Regal_jdfh = "绝代风华",
	Regal_wzzm = "万众瞩目", Regal_hqtx = "豪情天下", Regal_hjrt = "挥金如土", Regal_yzqj = "一掷千金",
	Regal_word2 = "玫瑰", Regal_word3 = "香囊", Regal_word4 = "玉簪", Regal_word5 = "霓裳", Regal_word6 = "凤冠",
	nvyou1 = "花魁", nvyou2 = "佳人", nvyou3 = "佳人", zengsong_jiantou = "▶", word_yqs_baoji = "暴击", hongbao6 = "全民福利",
	bg_main_zhanshi_nan = "战士", bg_main_zhanshi_nv = "战士", bg_main_fashi_nan = "法师", bg_main_fashi_nv = "法师",
	bg_main_daoshi_nan = "道士", bg_main_daoshi_nv = "道士",
	qiri_ground = " ", qiri_ground1 = " ", baihua_Mainground = " ", baihua_ground = " ", Regal_ground = " ", Regal_ground5 = " ",
	paodian_dizuo = " ", zengsong_ground = " ", MoneyTree_ground = " ", MoneyTree_ground1 = " ", MoneyTree_hb_ground = " ",
	hongbao_qiang_bg = " ", hongbao_jilu = " ", hongbao_rongyao_bg = " ", bg_MainGround = " ", bg_cangku = " ",
	bg_xunbaobeijing = " ", bg_xunbaobeijing1 = " ", bg_xunbaobeijing2 = " ", bg_cagnku_beijing = " ",

	-- attributes that have changed
	img_attrchangename1 = "生命", img_attrchangename2 = "攻击", img_attrchangename3 = "物理防御",
	img_attrchangename4 = "魔法防御", img_attrchangename5 = "准确", img_attrchangename6 = "闪避",
	img_attrchangename7 = "暴击", img_attrchangename8 = "抗暴", img_attrchangename9 = "神圣伤害",
}
