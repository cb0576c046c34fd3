-- isBoss: 1 boss, 2 elite
gdMonsters = {
	[201] = { name = "草灵", lvl = 1, anim = "g_001" },
	[202] = { name = "灰尾狼", lvl = 8, anim = "g_002", reward = "loot_wolf" },
	[203] = { name = "岩甲兽", lvl = 22, anim = "g_003", scale = 1.2 },
	[204] = { name = "影蝠", lvl = 32, anim = "g_004", reward = "loot_bat" },
	[205] = { name = "持灯幽魂", lvl = 46, anim = "g_005", isBoss = 2 },
	[301] = { name = "月见草", anim = "g_301", isplant = 1 },
	[2132] = { name = "白色镖车", anim = "g_132", aselectfail = 1 },
	[2136] = { name = "橙色镖车", anim = "g_132", aselectfail = 1 },
	[2168] = { name = "神殿战旗", anim = "g_168", scale = 1.5 },
	[2169] = { name = "东方战旗", anim = "g_169" },
	[3206] = { name = "碎岩巨人", lvl = 35, anim = "g_206", isBoss = 1, scale = 1.4, reward = "loot_giant" },
	[4105] = { name = "影洞女王", lvl = 50, anim = "g_105", isBoss = 1, reward = "loot_queen" },
	[4903] = { name = "守关石像", lvl = 60, anim = "g_903", cantselect = 0 },
	[5052] = { name = "焰心魔龙", lvl = 90, anim = "g_052", isBoss = 1, scale = 1.8, reward = "loot_dragon" },
	[5401] = { name = "龙城守卫", lvl = 80, anim = "g_401" },
	[5408] = { name = "龙城霸主", lvl = 99, anim = "g_401" },
}
