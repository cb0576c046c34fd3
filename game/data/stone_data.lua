-- The ten gears that take gems: rebirths × 1000 + level, and the floor of the dominate road.
gdGemStoneData = {
	{ level = 60, zzzl = 0 },
	{ level = 65, zzzl = 0 },
	{ level = 70, zzzl = 0 },
	{ level = 75, zzzl = 0 },
	{ level = 80, zzzl = 0 },
	{ level = 80, zzzl = 10 },
	{ level = 1080, zzzl = 20 },
	{ level = 2080, zzzl = 30 },
	{ level = 3080, zzzl = 40 },
	{ level = 4080, zzzl = 50 },
}
gdGemStoneBuyData = {
	{ sid = 41001, price = 10 },
	{ sid = 41021, price = 10 },
	{ sid = 41041, price = 10 },
	{ sid = 41061, price = 10 },
	{ sid = 41081, price = 10 },
	{ sid = 41101, price = 10 },
}
-- The refining stones that a merge of gems of this level takes.
gdRefinedStoneData = {
	{ reqcnt = 1 },
	{ reqcnt = 4 },
}
-- For the levels of all inlaid gems together.
gdStoneSuitAttribute = {
	{ reqlvl = 5, attrs = { { job = 1, type = 5, min = 10, max = 20 }, { job = 2, type = 7, min = 10, max = 20 }, { job = 3, type = 9, min = 10, max = 20 }, { job = 1, type = 1, data = 250 }, { job = 2, type = 1, data = 250 }, { job = 3, type = 1, data = 250 } } },
	{ reqlvl = 12, attrs = { { job = 1, type = 5, min = 24, max = 48 }, { job = 2, type = 7, min = 24, max = 48 }, { job = 3, type = 9, min = 24, max = 48 }, { job = 1, type = 1, data = 600 }, { job = 2, type = 1, data = 600 }, { job = 3, type = 1, data = 600 } } },
	{ reqlvl = 30, attrs = { { job = 1, type = 5, min = 60, max = 120 }, { job = 2, type = 7, min = 60, max = 120 }, { job = 3, type = 9, min = 60, max = 120 }, { job = 1, type = 1, data = 1500 }, { job = 2, type = 1, data = 1500 }, { job = 3, type = 1, data = 1500 } } },
}
