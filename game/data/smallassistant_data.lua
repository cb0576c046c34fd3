-- The ways to grow, by category. An entry opens a screen, or teleports: tgttype 2 by a transfer, 3 to an NPC.
gdSmallassistant = {
	{ attr = {
		{ title = "功勋任务", star = 5, qid = 0, reqlvl = 50, reborn = 0, openpanel = "", tgttype = 3, tgtid = "12127" },
		{ title = "每日活动", star = 4, qid = 0, reqlvl = 30, reborn = 0, openpanel = "ActivityMainPanel" },
		{ title = "荒石岭打怪", star = 3, qid = 0, reqlvl = 20, reborn = 0, openpanel = "", tgttype = 2, tgtid = "3" },
		{ title = "寒霜台打怪", star = 4, qid = 0, reqlvl = 80, reborn = 2, openpanel = "", tgttype = 2, tgtid = "1008" },
		{ title = "威望任务", star = 2, qid = 1030, reqlvl = 60, reborn = 0, openpanel = "", tgttype = 3, tgtid = "52" },
	} },
	{ attr = {
		{ title = "挑战首领", star = 5, qid = 0, reqlvl = 40, reborn = 0, openpanel = "BossPanel" },
		{ title = "合成装备", star = 3, qid = 0, reqlvl = 40, reborn = 0, openpanel = "", tgttype = 3, tgtid = "12106" },
	} },
	{ attr = {
		{ title = "强化装备", star = 5, qid = 0, reqlvl = 25, reborn = 0, openpanel = "ForgeButtonPanel", canopenpanel = "duan_zao" },
		{ title = "提升宝物", star = 4, qid = 0, reqlvl = 20, reborn = 0, openpanel = "BaoWuoUIPanel", sub1 = 1, canopenpanel = "bao_wu" },
	} },
	{ attr = {
		{ title = "回收装备", star = 4, qid = 0, reqlvl = 1, reborn = 0, openpanel = "", tgttype = 3, tgtid = "11122" },
	} },
	{ attr = {
		{ title = "合成技能书", star = 4, qid = 0, reqlvl = 40, reborn = 0, openpanel = "", tgttype = 3, tgtid = "12106" },
		{ title = "拜访书店", star = 3, qid = 0, reqlvl = 40, reborn = 0, openpanel = "", tgttype = 3, tgtid = "2008" },
	} },
	{ attr = {
		{ title = "修炼战魂", star = 5, qid = 0, reqlvl = 60, reborn = 0, openpanel = "ZhanhunMainPanel" },
	} },
}
