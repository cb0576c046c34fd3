-- Screens and NPCs that links in chat lines and item tips lead to.
gdMaterialOpenScene = {
	{ btname = "商城", task = "shop", scene = "ShopPanel", indexA = 2 },
	{ btname = "寻宝", reborn = 0, lv = 55, scene = "TreasureHuntPanel" },
	{ btname = "首领", task = "boss_challenge", scene = "BossPanel", indexA = 3 },
	{ btname = "合成", reborn = 0, lv = 40, NpcID = 12106 },
}
