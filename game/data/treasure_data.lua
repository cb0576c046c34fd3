gdShield = {
	{ name = "木纹盾", model = "d_001", rank = 1, exp = 20 },
	{ name = "玄铁盾", model = "d_002", rank = 1, exp = 60 },
}
-- Official seals and dragon hearts, by level.
gdGuanzhi = {
	{ rank = 1 },
	{ rank = 1 },
	{ rank = 2 },
}
gdDragonSoul = {
	{ rank = 1 },
	{ rank = 2 },
}
gdBloodJade = {
	{ name = "赤纹玉", rank = 1, exp = 40 },
	{ name = "凝血玉", rank = 1, exp = 120 },
	{ name = "炎心玉", rank = 2, exp = 400 },
}
