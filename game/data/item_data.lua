-- cate 1 is equipment: its type is the place where it is worn. item_color is the quality, 0 to 11.
gdItems = {
	-- money; gold shows as 9, 10 or 11 by its amount
	[2] = { name = "金币", icon = "2.png", cate = 9, item_color = 0 },
	[9] = { name = "金币", icon = "9.png", cate = 9 },
	[10] = { name = "金币", icon = "10.png", cate = 9 },
	[11] = { name = "金币", icon = "11.png", cate = 9 },

	-- weapons (1), helmets (2), clothes (3), necklaces (4), bracelets (5), rings (6), belts (7), boots (8)
	[100001] = { name = "木剑", icon = "100001.png", cate = 1, type = 1, req_level = 1, item_color = 0, anim = "w_001" },
	[100002] = { name = "青锋剑", icon = "100002.png", cate = 1, type = 1, req_level = 30, class = 1, item_color = 1, anim = "w_002" },
	[100003] = { name = "赤焰刀", icon = "100003.png", cate = 1, type = 1, req_level = 80, rebornlvl = 1, class = 1, item_color = 3, anim = "w_003", animscale = 1.1 },
	[110003] = { name = "流光杖", icon = "110003.png", cate = 1, type = 1, req_level = 80, rebornlvl = 1, class = 2, item_color = 3, anim = "w_004" },
	[120001] = { name = "松纹剑", icon = "120001.png", cate = 1, type = 1, req_level = 80, class = 3, item_color = 2, anim = "w_005" },
	[100010] = { name = "铁盔", icon = "100010.png", cate = 1, type = 2, req_level = 20, item_color = 1 },
	[120002] = { name = "云纹战袍", icon = "120002.png", cate = 1, type = 3, req_level = 40, gender = 1, item_color = 2, anim = "m_002" },
	[120003] = { name = "云纹霓裳", icon = "120003.png", cate = 1, type = 3, req_level = 40, gender = 2, item_color = 2, anim = "f_002" },
	[100020] = { name = "骨珠项链", icon = "100020.png", cate = 1, type = 4, req_level = 20, item_color = 1 },
	[100030] = { name = "铜手镯", icon = "100030.png", cate = 1, type = 5, req_level = 15, item_color = 0 },
	[100040] = { name = "翠玉戒指", icon = "100040.png", cate = 1, type = 6, req_level = 25, item_color = 1 },
	[100050] = { name = "牛皮腰带", icon = "100050.png", cate = 1, type = 7, req_level = 10, item_color = 0 },
	[100060] = { name = "追风靴", icon = "100060.png", cate = 1, type = 8, req_level = 35, item_color = 2 },
	[70001] = { name = "枣红马", icon = "70001.png", cate = 1, type = 12, item_color = 1, horseanim = "zm_003", anim = "m_003" },
	[140003] = { name = "战魂·破军", icon = "140003.png", cate = 1, type = 20, item_color = 4, anim = "m_003", scale = 1.2 },

	-- potions and scrolls
	[30001] = { name = "小型生命药水", icon = "30001.png", cate = 2, type = 1, datax = 50, item_color = 0 },
	[30002] = { name = "小型法力药水", icon = "30002.png", cate = 2, type = 2, datax = 50, item_color = 0 },
	[30003] = { name = "经验丹", icon = "30003.png", cate = 2, type = 5, datax = 100000, item_color = 2 },
	[30042] = { name = "修为丹", icon = "30042.png", cate = 2, type = 5, datax = 1000, item_color = 3 },
	[30046] = { name = "回城卷轴", icon = "30046.png", cate = 2, type = 3, item_color = 0 },
	[30144] = { name = "烟花·满堂彩", icon = "30144.png", cate = 3, item_color = 2 },
	[30501] = { name = "技能书：燃焰剑法", icon = "30501.png", cate = 4, class = 1, skillid = 141, req_level = 35, item_color = 2 },

	-- materials, and items that lead to a screen
	[40005] = { name = "强化石", icon = "40005.png", cate = 3, item_color = 1 },
	[40008] = { name = "羽毛", icon = "40008.png", cate = 3, item_color = 1 },
	[40057] = { name = "行会令", icon = "40057.png", cate = 3, item_color = 3 },
	[40068] = { name = "背包钥匙", icon = "40068.png", cate = 3, item_color = 1 },
	[40081] = { name = "行会福袋", icon = "40081.png", cate = 3, item_color = 2 },
	[40116] = { name = "寻宝符", icon = "40116.png", cate = 3, item_color = 3 },
	[40133] = { name = "改名卡", icon = "40133.png", cate = 3, item_color = 3 },
	[51008] = { name = "凤羽", icon = "51008.png", cate = 3, item_color = 3, shopprice = 20 },
	[51009] = { name = "复活丹", icon = "51009.png", cate = 3, item_color = 3, shopprice = 20 },
	[51031] = { name = "注魂石", icon = "51031.png", cate = 3, item_color = 3 },
	[51032] = { name = "铸造石", icon = "51032.png", cate = 3, item_color = 3 },
	[51052] = { name = "特惠礼券", icon = "51052.png", cate = 3, item_color = 4 },
	[51068] = { name = "合成图谱", icon = "51068.png", cate = 3, item_color = 4 },
	[60001] = { name = "幸运药水", icon = "60001.png", cate = 2, type = 6, datax = 70102, item_color = 2 },
}
