gdShield = {
	{ name = "木纹盾", model = "d_001", rank = 1 },
	{ name = "玄铁盾", model = "d_002", rank = 1 },
}
