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
	{ { model = "w_hw_001" } },
	{ { model = "w_hw_002" } },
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
