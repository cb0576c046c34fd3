-- Screens and NPCs that links in chat lines and item tips lead to.
gdMaterialOpenScene = {
	{ btname = "商城" },
	{ btname = "寻宝" },
	{ btname = "首领" },
}
