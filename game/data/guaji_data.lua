-- exp and rewards: of five minutes
gdGuajiData = {
	{ name = "青溪村外", reqattack = 0, exp = 10000, rewards = { { sid = 2, cnt = 1000 }, { sid = 40005, cnt = 1, isBind = true } } },
	{ name = "荒石岭", reqattack = 8000, exp = 18000, rewards = { { sid = 2, cnt = 1800 }, { sid = 40005, cnt = 1, isBind = true } } },
	{ name = "幽影洞", reqattack = 20000, exp = 30000, rewards = { { sid = 2, cnt = 3000 }, { sid = 40005, cnt = 2, isBind = true } } },
	{ name = "盘龙岛", reqattack = 45000, exp = 48000, rewards = { { sid = 2, cnt = 4800 }, { sid = 40005, cnt = 2, isBind = true } } },
	{ name = "龙城地宫", reqattack = 80000, exp = 70000, rewards = { { sid = 2, cnt = 7000 }, { sid = 40005, cnt = 3, isBind = true } } },
	{ name = "苍穹岛", reqattack = 150000, exp = 100000, rewards = { { sid = 2, cnt = 10000 }, { sid = 40005, cnt = 3, isBind = true } } },
}
