gdShield = {
	{ name = "木纹盾", model = "d_001", rank = 1 },
	{ name = "玄铁盾", model = "d_002", rank = 1 },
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
