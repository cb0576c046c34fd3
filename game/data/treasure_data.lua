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
	{ icon = "ring_1.png", attr = { { type = 5, data = 20 }, { type = 6, data = 45 }, { type = 1, data = 200 } } },
	{ icon = "ring_2.png", attr = { { type = 5, data = 35 }, { type = 6, data = 80 }, { type = 1, data = 420 } } },
}
