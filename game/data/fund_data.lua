-- The instalments of the growth fund.
gdFundData = {
	[11401] = { reqreborn = 0, reqlvl = 50, repayNo = 1 },
	[11402] = { reqreborn = 0, reqlvl = 60, repayNo = 2 },
	[11403] = { reqreborn = 0, reqlvl = 70, repayNo = 3 },
	[11404] = { reqreborn = 0, reqlvl = 75, repayNo = 4 },
	[11405] = { reqreborn = 0, reqlvl = 80, repayNo = 5 },
	[11406] = { reqreborn = 1, reqlvl = 80, repayNo = 6 },
	[11407] = { reqreborn = 2, reqlvl = 80, repayNo = 7 },
	[11408] = { reqreborn = 3, reqlvl = 80, repayNo = 8 },
	[11409] = { reqreborn = 4, reqlvl = 80, repayNo = 9 },
	[11410] = { reqreborn = 5, reqlvl = 80, repayNo = 10 },
}
gdFundRepay = {
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
	{ reward = { { itemCnt = 88000 } } },
}
