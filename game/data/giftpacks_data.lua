-- What gift items hold, by their field `gift`. Type 0 is one item for all, 1 one for each class, 2 for each gender.
gdGiftPacks = {
	[300] = { items = { { type = 1, z = 101080, f = 101180, d = 120001, count = 1, isBind = 1 }, { type = 0, iid = 30003, count = 5, isBind = 1 }, { type = 0, iid = 40005, count = 20, isBind = 1 }, { type = 0, iid = 51009, count = 3, isBind = 1 }, { type = 0, iid = 50125, count = 2, isBind = 1 } } },
	[301] = { items = { { type = 0, iid = 104070, count = 1, isBind = 1 }, { type = 0, iid = 106070, count = 1, isBind = 1 }, { type = 0, iid = 51008, count = 10, isBind = 1 }, { type = 0, iid = 30042, count = 5, isBind = 1 } } },
	[302] = { items = { { type = 0, iid = 30003, count = 2, isBind = 1 }, { type = 0, iid = 40005, count = 10, isBind = 1 }, { type = 0, iid = 51009, count = 1, isBind = 1 } } },
	[303] = { items = { { type = 0, iid = 30003, count = 5, isBind = 1 }, { type = 0, iid = 40005, count = 20, isBind = 1 }, { type = 0, iid = 51008, count = 5, isBind = 1 }, { type = 0, iid = 51009, count = 2, isBind = 1 } } },
	[304] = { items = { { type = 0, iid = 30042, count = 5, isBind = 1 }, { type = 0, iid = 40005, count = 50, isBind = 1 }, { type = 0, iid = 51008, count = 15, isBind = 1 }, { type = 0, iid = 51031, count = 10, isBind = 1 }, { type = 0, iid = 50127, count = 2, isBind = 1 } } },
	[305] = { items = { { type = 1, z = 101080, f = 101180, d = 120001, count = 1, isBind = 1 }, { type = 2, m = 120002, w = 120003, count = 1, isBind = 1 }, { type = 0, iid = 30042, count = 3, isBind = 1 } } },
	[306] = { items = { { type = 0, iid = 51008, count = 20, isBind = 1 }, { type = 0, iid = 40008, count = 20, isBind = 1 } } },
	[307] = { items = { { type = 0, iid = 40005, count = 50, isBind = 1 }, { type = 0, iid = 51001, count = 20, isBind = 1 } } },
	[308] = { items = { { type = 0, iid = 102070, count = 1, isBind = 1 }, { type = 0, iid = 107070, count = 1, isBind = 1 }, { type = 0, iid = 108070, count = 1, isBind = 1 } } },
	[309] = { items = { { type = 0, iid = 50261, count = 10, isBind = 1 }, { type = 0, iid = 30003, count = 10, isBind = 1 } } },
	[310] = { items = { { type = 0, iid = 51031, count = 10, isBind = 1 }, { type = 0, iid = 51032, count = 10, isBind = 1 } } },
	[2601] = { items = { { type = 0, iid = 40005, count = 5, isBind = 1 }, { type = 0, iid = 40008, count = 2, isBind = 1 }, { type = 0, iid = 2, count = 10000, isBind = 1 } } },
	[2602] = { items = { { type = 0, iid = 40005, count = 10, isBind = 1 }, { type = 0, iid = 40008, count = 4, isBind = 1 }, { type = 0, iid = 2, count = 20000, isBind = 1 } } },
	[2603] = { items = { { type = 0, iid = 40005, count = 25, isBind = 1 }, { type = 0, iid = 40008, count = 10, isBind = 1 }, { type = 0, iid = 2, count = 50000, isBind = 1 } } },
}
