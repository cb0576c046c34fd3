-- The hot spring: gifts for other players, and the rewards of the three most charming.
gdPDLGGift = {
	{ icon = "玫瑰.png", exp = 1000, cost_gold = 5, items = { { id = 0, cnt = 0 } } },
	{ icon = "香囊.png", exp = 3000, cost_gold = 20, items = { { id = 40005, cnt = 1 } } },
	{ icon = "玉簪.png", exp = 8000, cost_gold = 50, items = { { id = 40077, cnt = 3 } } },
	{ icon = "霓裳.png", exp = 20000, cost_gold = 120, items = { { id = 51008, cnt = 2 } } },
	{ icon = "凤冠.png", exp = 60000, cost_gold = 300, items = { { id = 41003, cnt = 1 } } },
}
gdPDLGReward = {
	{ item = { { itemid = 41003, cnt = 1, isBind = true }, { itemid = 51008, cnt = 10 }, { itemid = 40005, cnt = 20 } } },
	{ item = { { itemid = 41002, cnt = 1, isBind = true }, { itemid = 51008, cnt = 5 }, { itemid = 40005, cnt = 10 } } },
	{ item = { { itemid = 41001, cnt = 1, isBind = true }, { itemid = 51008, cnt = 2 }, { itemid = 40005, cnt = 4 } } },
}
