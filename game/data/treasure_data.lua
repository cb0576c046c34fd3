gdShield = {
	{ name = "木纹盾", model = "d_001", icon = "shield_1.png", rank = 1, exp = 20 },
	{ name = "玄铁盾", model = "d_002", icon = "shield_2.png", rank = 1, exp = 60 },
}
-- Official seals and dragon hearts, by level.
gdGuanzhi = {
	{ rank = 1, icon = "seal_1.png" },
	{ rank = 1, icon = "seal_1.png" },
	{ rank = 2, icon = "seal_2.png" },
}
gdDragonSoul = {
	{ rank = 1, icon = "dragon_1.png" },
	{ rank = 2, icon = "dragon_2.png" },
}
gdBloodJade = {
	{ name = "赤纹玉", icon = "jade_1.png", rank = 1, exp = 40 },
	{ name = "凝血玉", icon = "jade_2.png", rank = 1, exp = 120 },
	{ name = "炎心玉", icon = "jade_3.png", rank = 2, exp = 400 },
}
-- Phantom weapons of the companion, by level and star.
gdHuanWuUpgradeEx = {
	maxlv = 3,
	{ maxstar = 5,
		{ model = "w_hw_001", name = "秋水", icon = "w_hw_001.png", items = { { itemid = 40161, itemcnt = 1 } }, attr = { { min = 30, max = 60 }, { data = 0 }, { data = 0 }, { data = 6 } } },
		{ items = { { itemid = 40161, itemcnt = 2 } }, attr = { { min = 35, max = 70 }, { data = 0 }, { data = 0 }, { data = 7 } } },
		{ items = { { itemid = 40161, itemcnt = 3 } }, attr = { { min = 40, max = 80 }, { data = 0 }, { data = 0 }, { data = 8 } } },
		{ items = { { itemid = 40161, itemcnt = 4 } }, attr = { { min = 45, max = 90 }, { data = 0 }, { data = 0 }, { data = 9 } } },
		{ items = { { itemid = 40161, itemcnt = 5 } }, attr = { { min = 50, max = 100 }, { data = 0 }, { data = 0 }, { data = 10 } } },
	},
	{ maxstar = 5,
		{ model = "w_hw_002", name = "龙吟", icon = "w_hw_002.png", items = { { itemid = 40161, itemcnt = 1 } }, attr = { { min = 55, max = 110 }, { data = 0 }, { data = 0 }, { data = 11 }, { data = 1 } } },
		{ items = { { itemid = 40161, itemcnt = 2 } }, attr = { { min = 60, max = 120 }, { data = 0 }, { data = 0 }, { data = 12 }, { data = 1 } } },
		{ items = { { itemid = 40161, itemcnt = 3 } }, attr = { { min = 65, max = 130 }, { data = 0 }, { data = 0 }, { data = 13 }, { data = 1 } } },
		{ items = { { itemid = 40161, itemcnt = 4 } }, attr = { { min = 70, max = 140 }, { data = 0 }, { data = 0 }, { data = 14 }, { data = 1 } } },
		{ items = { { itemid = 40161, itemcnt = 5 } }, attr = { { min = 75, max = 150 }, { data = 0 }, { data = 0 }, { data = 15 }, { data = 1 } } },
	},
	{ maxstar = 5,
		{ model = "w_hw_003", name = "破军", icon = "w_hw_003.png", items = { { itemid = 40161, itemcnt = 1 } }, attr = { { min = 80, max = 160 }, { data = 0 }, { data = 0 }, { data = 16 }, { data = 1 }, { data = 75 } } },
		{ items = { { itemid = 40161, itemcnt = 2 } }, attr = { { min = 85, max = 170 }, { data = 0 }, { data = 0 }, { data = 17 }, { data = 1 }, { data = 75 } } },
		{ items = { { itemid = 40161, itemcnt = 3 } }, attr = { { min = 90, max = 180 }, { data = 0 }, { data = 0 }, { data = 18 }, { data = 1 }, { data = 75 } } },
		{ items = { { itemid = 40161, itemcnt = 4 } }, attr = { { min = 95, max = 190 }, { data = 0 }, { data = 0 }, { data = 19 }, { data = 1 }, { data = 75 } } },
		{ items = { { itemid = 40161, itemcnt = 5 } }, attr = { { min = 100, max = 200 }, { data = 0 }, { data = 0 }, { data = 20 }, { data = 1 }, { data = 75 } } },
	},
}
-- Wedding rings: attributes 5 and 6 are the least and the most physical attack.
gdRingUpgrade = {
	maxlv = 12,
	maxstar = 10,
	{ icon = "ring_1.png", material = 51090, materialCnt = 1, reqmoney = 2000, attr = { { type = 5, data = 20 }, { type = 6, data = 45 }, { type = 1, data = 200 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 1, reqmoney = 4000, attr = { { type = 5, data = 35 }, { type = 6, data = 80 }, { type = 1, data = 420 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 2, reqmoney = 6000, attr = { { type = 5, data = 50 }, { type = 6, data = 115 }, { type = 1, data = 640 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 2, reqmoney = 8000, attr = { { type = 5, data = 65 }, { type = 6, data = 150 }, { type = 1, data = 860 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 3, reqmoney = 10000, attr = { { type = 5, data = 80 }, { type = 6, data = 185 }, { type = 1, data = 1080 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 3, reqmoney = 12000, attr = { { type = 5, data = 95 }, { type = 6, data = 220 }, { type = 1, data = 1300 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 4, reqmoney = 14000, attr = { { type = 5, data = 110 }, { type = 6, data = 255 }, { type = 1, data = 1520 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 4, reqmoney = 16000, attr = { { type = 5, data = 125 }, { type = 6, data = 290 }, { type = 1, data = 1740 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 5, reqmoney = 18000, attr = { { type = 5, data = 140 }, { type = 6, data = 325 }, { type = 1, data = 1960 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 5, reqmoney = 20000, attr = { { type = 5, data = 155 }, { type = 6, data = 360 }, { type = 1, data = 2180 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 6, reqmoney = 22000, attr = { { type = 5, data = 170 }, { type = 6, data = 395 }, { type = 1, data = 2400 } } },
	{ icon = "ring_2.png", material = 51090, materialCnt = 6, reqmoney = 24000, attr = { { type = 5, data = 185 }, { type = 6, data = 430 }, { type = 1, data = 2620 } } },
}
gdFaBao = {
	maxlv = 3,
	{ maxstar = 3,
		{ model = "fb_001", name = "紫金葫芦", icon = "fb_001.png", skill = 1, attr = { { data = 200 }, { data = 24 }, { data = 24 }, { data = 24 }, { data = 12 }, { data = 12 } }, items = { { itemid = 52702, itemcnt = 1 } }, money = 5000 },
		{ skill = 1, attr = { { data = 250 }, { data = 30 }, { data = 30 }, { data = 30 }, { data = 15 }, { data = 15 } }, items = { { itemid = 52702, itemcnt = 2 } }, money = 5000 },
		{ skill = 1, attr = { { data = 300 }, { data = 36 }, { data = 36 }, { data = 36 }, { data = 18 }, { data = 18 } }, upitems = { { itemid = 52702, itemcnt = 3 }, { itemid = 40161, itemcnt = 3 }, { itemid = 40077, itemcnt = 3 } } },
	},
	{ maxstar = 3,
		{ model = "fb_002", name = "玲珑塔", icon = "fb_002.png", skill = 2, attr = { { data = 350 }, { data = 42 }, { data = 42 }, { data = 42 }, { data = 21 }, { data = 21 } }, items = { { itemid = 52702, itemcnt = 1 } }, money = 5000 },
		{ skill = 2, attr = { { data = 400 }, { data = 48 }, { data = 48 }, { data = 48 }, { data = 24 }, { data = 24 } }, items = { { itemid = 52702, itemcnt = 2 } }, money = 5000 },
		{ skill = 2, attr = { { data = 450 }, { data = 54 }, { data = 54 }, { data = 54 }, { data = 27 }, { data = 27 } }, upitems = { { itemid = 52702, itemcnt = 3 }, { itemid = 40161, itemcnt = 3 }, { itemid = 40077, itemcnt = 3 } } },
	},
	{ maxstar = 3,
		{ model = "fb_003", name = "乾坤镜", icon = "fb_003.png", skill = 3, attr = { { data = 500 }, { data = 60 }, { data = 60 }, { data = 60 }, { data = 30 }, { data = 30 } }, items = { { itemid = 52702, itemcnt = 1 } }, money = 5000 },
		{ skill = 3, attr = { { data = 550 }, { data = 66 }, { data = 66 }, { data = 66 }, { data = 33 }, { data = 33 } }, items = { { itemid = 52702, itemcnt = 2 } }, money = 5000 },
		{ skill = 3, attr = { { data = 600 }, { data = 72 }, { data = 72 }, { data = 72 }, { data = 36 }, { data = 36 } }, upitems = { { itemid = 52702, itemcnt = 3 }, { itemid = 40161, itemcnt = 3 }, { itemid = 40077, itemcnt = 3 } } },
	},
}
gdFaBaoAdvance = {
	{ skill = 1, attr = { { data = 20 }, { data = 2 }, { data = 2 }, { data = 2 }, { data = 1 }, { data = 1 } } },
	{ skill = 2, attr = { { data = 40 }, { data = 4 }, { data = 4 }, { data = 4 }, { data = 2 }, { data = 2 } } },
	{ skill = 3, attr = { { data = 60 }, { data = 6 }, { data = 6 }, { data = 6 }, { data = 3 }, { data = 3 } } },
}
gdMedalUpgrade = {
	{ upgradeexp = 100 },
	{ upgradeexp = 300 },
	{ upgradeexp = 900 },
}
