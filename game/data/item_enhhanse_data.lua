-- Enhancing a slot: the row of a level tells the step from it to the next one.
gdEquipEnhance = {
	[0] = { reqGold = 2000, reqItemId = 51001, reqItemCnt = 1 },
	[1] = { reqGold = 4000, reqItemId = 51001, reqItemCnt = 2 },
	[2] = { reqGold = 8000, reqItemId = 51001, reqItemCnt = 3 },
	[3] = { reqGold = 16000, reqItemId = 51001, reqItemCnt = 5, reqItemId2 = 40005, reqItemCnt2 = 1 },
	[4] = { reqGold = 32000, reqItemId = 51001, reqItemCnt = 8, reqItemId2 = 40005, reqItemCnt2 = 2, reqReborn = 1 },
}
