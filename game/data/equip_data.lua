-- Three of a piece make the next one.
gdEquipUpgrade = {
	[101070] = { dstEquipId = 101080, reqGold = 50000 },
	[102040] = { dstEquipId = 102070, reqGold = 10000 },
	[103060] = { dstEquipId = 103070, reqGold = 20000 },
	[105060] = { dstEquipId = 105070, reqGold = 20000 },
	[106060] = { dstEquipId = 106070, reqGold = 20000 },
	[107040] = { dstEquipId = 107070, reqGold = 10000 },
}
-- Two of a holy piece make the next one.
gdHolyequipUpgrade = {
	[191002] = { dstequipsid = 191003 },
	[191003] = { dstequipsid = 191004 },
}
-- The targets on the tabs of the core's own composition screen.
gdtgtItemMergeType = {
	[6] = { { sid = 50051 }, { sid = 50052 } },
}
-- Materials to exchange for, and the plans of each.
gdMaterialtgtMergeType = {
	{ { sid = 51001 }, { sid = 51031 } },
}
gdItemMaterial = {
	[51001] = { { { id = 40005, cnt = 2 }, cate = 1, getnum = 5 } },
	[51031] = { { { id = 51032, cnt = 3 }, cate = 1, getnum = 1 } },
}
-- Dominator equipment: made, and split again.
gdLegendEuipment = {
	{ needsid = 190001, needCnt = 80, getsid = 192001 },
	{ needsid = 190001, needCnt = 40, getsid = 192002 },
	{ needsid = 190001, needCnt = 60, getsid = 192003 },
	{ needsid = 190001, needCnt = 40, getsid = 192004 },
}
gdBrick = {
	{ needsid = 192001, getsid = 190001, getCnt = 40 },
	{ needsid = 192002, getsid = 190001, getCnt = 20 },
	{ needsid = 192003, getsid = 190001, getCnt = 30 },
	{ needsid = 192004, getsid = 190001, getCnt = 20 },
}
-- Jasper equipment, by job.
gdLasperEuipment_warrior = {
	{ needsid = 51068, needCnt = 10, getsid = 193001 },
	{ needsid = 51068, needCnt = 5, getsid = 193004 },
}
gdLasperEuipment_master = {
	{ needsid = 51068, needCnt = 10, getsid = 193002 },
	{ needsid = 51068, needCnt = 5, getsid = 193004 },
}
gdLasperEuipment_taoist = {
	{ needsid = 51068, needCnt = 10, getsid = 193003 },
	{ needsid = 51068, needCnt = 5, getsid = 193004 },
}
-- The stove. cate is the list in which a recipe stands.
gdStoveMerge = {
	{ id = 1, cate = 1, materialID = 190002, materialCnt = 20, mergeID = 193101, mergeCnt = 1 },
	{ id = 2, cate = 2, materialID = 190002, materialCnt = 5, mergeID = 41003, mergeCnt = 2 },
	{ id = 3, cate = 3, materialID = 190002, materialCnt = 10, mergeID = 191002, mergeCnt = 1 },
	{ id = 4, cate = 4, materialID = 190002, materialCnt = 10, mergeID = 191102, mergeCnt = 1 },
	{ id = 5, cate = 5, materialID = 190002, materialCnt = 10, mergeID = 191202, mergeCnt = 1 },
	{ id = 6, cate = 9, materialID = 190002, materialCnt = 40, mergeID = 191004, mergeCnt = 1 },
}
-- For ten worn pieces that ask for this much, and for ten that are infused this far.
gdSuitAttribute = {
	{ name = "60级套装", reqreborn = 0, reqlvl = 60, attrs = { { job = 1, type = 5, min = 10, max = 25 }, { job = 2, type = 7, min = 10, max = 25 }, { job = 3, type = 9, min = 10, max = 25 }, { type = 11, min = 6, max = 14 }, { type = 1, data = 300 } } },
	{ name = "70级套装", reqreborn = 0, reqlvl = 70, attrs = { { job = 1, type = 5, min = 20, max = 50 }, { job = 2, type = 7, min = 20, max = 50 }, { job = 3, type = 9, min = 20, max = 50 }, { type = 11, min = 12, max = 28 }, { type = 1, data = 600 } } },
	{ name = "1转套装", reqreborn = 1, reqlvl = 80, attrs = { { job = 1, type = 5, min = 40, max = 100 }, { job = 2, type = 7, min = 40, max = 100 }, { job = 3, type = 9, min = 40, max = 100 }, { type = 11, min = 24, max = 56 }, { type = 1, data = 1200 } } },
}
gdZhuhunAttribute = {
	{ name = "全身注魂1级", reqlvl = 1, attrs = { { job = 1, type = 5, min = 8, max = 20 }, { job = 2, type = 7, min = 8, max = 20 }, { job = 3, type = 9, min = 8, max = 20 }, { type = 11, min = 5, max = 10 }, { type = 13, min = 5, max = 10 }, { type = 1, data = 250 }, { type = 15, data = 3 }, { type = 21, data = 4 } } },
	{ name = "全身注魂5级", reqlvl = 5, attrs = { { job = 1, type = 5, min = 40, max = 100 }, { job = 2, type = 7, min = 40, max = 100 }, { job = 3, type = 9, min = 40, max = 100 }, { type = 11, min = 25, max = 50 }, { type = 13, min = 25, max = 50 }, { type = 1, data = 1250 }, { type = 15, data = 15 }, { type = 21, data = 20 } } },
	{ name = "全身注魂10级", reqlvl = 10, attrs = { { job = 1, type = 5, min = 80, max = 200 }, { job = 2, type = 7, min = 80, max = 200 }, { job = 3, type = 9, min = 80, max = 200 }, { type = 11, min = 50, max = 100 }, { type = 13, min = 50, max = 100 }, { type = 1, data = 2500 }, { type = 15, data = 30 }, { type = 21, data = 40 } } },
}
-- What each rebirth gives to all, and to each job.
gdEvolutionAttribute = {
	{ name = "一转", attr = { { name = "生命上限 +500" }, { name = "物理防御 +20" }, { name = "魔法防御 +20" } }, zsattr = { { name = "物理攻击 +40" } }, fsattr = { { name = "魔法攻击 +40" } }, dsattr = { { name = "道术攻击 +40" } } },
	{ name = "二转", attr = { { name = "生命上限 +1000" }, { name = "物理防御 +40" }, { name = "魔法防御 +40" } }, zsattr = { { name = "物理攻击 +80" } }, fsattr = { { name = "魔法攻击 +80" } }, dsattr = { { name = "道术攻击 +80" } } },
	{ name = "三转", attr = { { name = "生命上限 +1500" }, { name = "物理防御 +60" }, { name = "魔法防御 +60" } }, zsattr = { { name = "物理攻击 +120" } }, fsattr = { { name = "魔法攻击 +120" } }, dsattr = { { name = "道术攻击 +120" } } },
	{ name = "四转", attr = { { name = "生命上限 +2000" }, { name = "物理防御 +80" }, { name = "魔法防御 +80" } }, zsattr = { { name = "物理攻击 +160" } }, fsattr = { { name = "魔法攻击 +160" } }, dsattr = { { name = "道术攻击 +160" } } },
	{ name = "五转", attr = { { name = "生命上限 +2500" }, { name = "物理防御 +100" }, { name = "魔法防御 +100" } }, zsattr = { { name = "物理攻击 +200" } }, fsattr = { { name = "魔法攻击 +200" } }, dsattr = { { name = "道术攻击 +200" } } },
}
