gdWings = {
	{ name = "初羽", model = "c_001", modelid = 1, icon = "c_001.png", itemcnt = 10, gold = 1000 },
	{ name = "青翎", model = "c_002", modelid = 2, icon = "c_002.png", itemcnt = 20, gold = 2000 },
	{ name = "流云", model = "c_003", modelid = 3, icon = "c_003.png", itemcnt = 30, gold = 4000, animscale = 1.1 },
}
-- By level and star.
gdWingUpgrade = {
	{ { model = "c_001" } },
	{ { model = "c_002" } },
	{ { model = "c_003" } },
}
