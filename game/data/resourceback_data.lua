-- consume: a run's price in coins, coupons and ingots
gdResourceBack = {
	{ eventid = 1130, backevtid = 10701, name = "经验副本", consume = { 5000, 10, 5 }, rewards = { { sid = 1, cnt = 200000 }, { sid = 30003, cnt = 1, isBind = true } } },
	{ eventid = 10100, backevtid = 10702, name = "威望任务", consume = { 3000, 6, 3 }, rewards = { { sid = 1, cnt = 80000 }, { sid = 40005, cnt = 1, isBind = true } } },
	{ eventid = 113, backevtid = 10703, name = "护送镖车", consume = { 4000, 8, 4 }, rewards = { { sid = 1, cnt = 120000 }, { sid = 40077, cnt = 2, isBind = true }, { sid = 51001, cnt = 1, isBind = true } } },
}
