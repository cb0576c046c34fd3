gdWingRefineMaxLimit = {
	{ zhuhunMaxLvl = 0, juhunMaxLvl = 0, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 0, juhunMaxLvl = 0, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 0, juhunMaxLvl = 0, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 0, juhunMaxLvl = 0, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 3, juhunMaxLvl = 0, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 4, juhunMaxLvl = 0, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 1, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 2, ninghunMaxLvl = 0 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 3, ninghunMaxLvl = 1 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 4, ninghunMaxLvl = 2 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 5, ninghunMaxLvl = 3 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 5, ninghunMaxLvl = 4 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 5, ninghunMaxLvl = 5 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 5, ninghunMaxLvl = 5 },
	{ zhuhunMaxLvl = 5, juhunMaxLvl = 5, ninghunMaxLvl = 5 },
}
gdWingRefineZhuhun = {
	{ itemid = 51036, itemcnt = 1, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { job = 2, type = 7, min = 5, max = 12 }, { job = 3, type = 9, min = 5, max = 12 } } },
	{ itemid = 51036, itemcnt = 2, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 }, { job = 2, type = 7, min = 10, max = 24 }, { job = 3, type = 9, min = 10, max = 24 } } },
	{ itemid = 51036, itemcnt = 3, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 15, max = 36 }, { job = 2, type = 7, min = 15, max = 36 }, { job = 3, type = 9, min = 15, max = 36 } } },
	{ itemid = 51036, itemcnt = 4, attrs = { { job = 1, type = 1, data = 400 }, { job = 1, type = 5, min = 20, max = 48 }, { job = 2, type = 7, min = 20, max = 48 }, { job = 3, type = 9, min = 20, max = 48 } } },
	{ itemid = 51036, itemcnt = 5, attrs = { { job = 1, type = 1, data = 500 }, { job = 1, type = 5, min = 25, max = 60 }, { job = 2, type = 7, min = 25, max = 60 }, { job = 3, type = 9, min = 25, max = 60 } } },
}
gdWingRefineJuhun = {
	{ itemid = 51037, itemcnt = 1, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 }, { job = 2, type = 7, min = 10, max = 24 }, { job = 3, type = 9, min = 10, max = 24 } } },
	{ itemid = 51037, itemcnt = 2, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 15, max = 36 }, { job = 2, type = 7, min = 15, max = 36 }, { job = 3, type = 9, min = 15, max = 36 } } },
	{ itemid = 51037, itemcnt = 3, attrs = { { job = 1, type = 1, data = 400 }, { job = 1, type = 5, min = 20, max = 48 }, { job = 2, type = 7, min = 20, max = 48 }, { job = 3, type = 9, min = 20, max = 48 } } },
	{ itemid = 51037, itemcnt = 4, attrs = { { job = 1, type = 1, data = 500 }, { job = 1, type = 5, min = 25, max = 60 }, { job = 2, type = 7, min = 25, max = 60 }, { job = 3, type = 9, min = 25, max = 60 } } },
	{ itemid = 51037, itemcnt = 5, attrs = { { job = 1, type = 1, data = 600 }, { job = 1, type = 5, min = 30, max = 72 }, { job = 2, type = 7, min = 30, max = 72 }, { job = 3, type = 9, min = 30, max = 72 } } },
}
gdWingRefineNinghun = {
	{ itemid = 51038, itemcnt = 1, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 15, max = 36 }, { job = 2, type = 7, min = 15, max = 36 }, { job = 3, type = 9, min = 15, max = 36 } } },
	{ itemid = 51038, itemcnt = 2, attrs = { { job = 1, type = 1, data = 400 }, { job = 1, type = 5, min = 20, max = 48 }, { job = 2, type = 7, min = 20, max = 48 }, { job = 3, type = 9, min = 20, max = 48 } } },
	{ itemid = 51038, itemcnt = 3, attrs = { { job = 1, type = 1, data = 500 }, { job = 1, type = 5, min = 25, max = 60 }, { job = 2, type = 7, min = 25, max = 60 }, { job = 3, type = 9, min = 25, max = 60 } } },
	{ itemid = 51038, itemcnt = 4, attrs = { { job = 1, type = 1, data = 600 }, { job = 1, type = 5, min = 30, max = 72 }, { job = 2, type = 7, min = 30, max = 72 }, { job = 3, type = 9, min = 30, max = 72 } } },
	{ itemid = 51038, itemcnt = 5, attrs = { { job = 1, type = 1, data = 700 }, { job = 1, type = 5, min = 35, max = 84 }, { job = 2, type = 7, min = 35, max = 84 }, { job = 3, type = 9, min = 35, max = 84 } } },
}
