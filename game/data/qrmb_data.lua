-- The goals of the first days, by contest: three contests a day.
gdQRMBData = {
	{
		{ name = "加入一个行会", reqNum = 1, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "结交10位好友", reqNum = 10, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
		{ name = "合成3件装备", reqNum = 3, { sid = 40077, cnt = 10, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "完成3次押镖", reqNum = 3, { sid = 41002, cnt = 1, isbind = true }, { sid = 4, cnt = 60 } },
	},
	{
		{ name = "击杀100只怪物", reqNum = 100, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "击杀500只怪物", reqNum = 500, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
		{ name = "击杀2000只怪物", reqNum = 2000, { sid = 40077, cnt = 10, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "击杀5000只怪物", reqNum = 5000, { sid = 41002, cnt = 1, isbind = true }, { sid = 4, cnt = 60 } },
		{ name = "击杀20只精英怪", reqNum = 20, { sid = 51031, cnt = 3, isbind = true }, { sid = 0, cnt = 0 } },
	},
	{
		{ name = "击杀1只BOSS", reqNum = 1, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "击杀5只BOSS", reqNum = 5, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
		{ name = "击杀10只BOSS", reqNum = 10, { sid = 40077, cnt = 10, isbind = true }, { sid = 0, cnt = 0 } },
	},
	{
		{ name = "血玉升至1阶3星", reqNum = 3, lvl = 1, star = 3, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "血玉升至2阶1星", reqNum = 11, lvl = 2, star = 1, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
		{ name = "血玉升至3阶1星", reqNum = 21, lvl = 3, star = 1, { sid = 40077, cnt = 10, isbind = true }, { sid = 0, cnt = 0 } },
	},
	{
		{ name = "寻宝1次", reqNum = 1, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "寻宝10次", reqNum = 10, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
		{ name = "寻宝50次", reqNum = 50, { sid = 40077, cnt = 10, isbind = true }, { sid = 0, cnt = 0 } },
	},
	{
		{ name = "翅膀达到5级", reqNum = 5, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "翅膀达到10级", reqNum = 10, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
		{ name = "翅膀达到20级", reqNum = 20, { sid = 40077, cnt = 10, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "翅膀达到30级", reqNum = 30, { sid = 41002, cnt = 1, isbind = true }, { sid = 4, cnt = 60 } },
		{ name = "勋章达到九品3星", reqNum = 20003, lvl = 2, star = 3, { sid = 51031, cnt = 3, isbind = true }, { sid = 0, cnt = 0 } },
	},
	{
		{ name = "战魂达到50级", reqNum = 50, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "战魂达到70级", reqNum = 70, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "战力达到15000", reqNum = 15000, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "战力达到30000", reqNum = 30000, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "战魂资质达到2级", reqNum = 2, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "战魂资质达到5级", reqNum = 5, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "主宰之路获得10颗星", reqNum = 10, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "主宰之路获得30颗星", reqNum = 30, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "全身强化+3", reqNum = 3, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "全身强化+5", reqNum = 5, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "任一部位强化+5", reqNum = 5, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "任一部位强化+8", reqNum = 8, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "木行达到5级", reqNum = 5, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "水行达到5级", reqNum = 5, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "角色达到70级", reqNum = 70, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "角色达到85级", reqNum = 85, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
	{
		{ name = "完成1次转生", reqNum = 1, { sid = 40005, cnt = 5, isbind = true }, { sid = 0, cnt = 0 } },
		{ name = "完成2次转生", reqNum = 2, { sid = 51029, cnt = 2, isbind = true }, { sid = 4, cnt = 20 } },
	},
}
gdQRMBActive = {
	{ active = 20, itemid = 40005, itemcnt = 10, isbind = true },
	{ active = 60, itemid = 51029, itemcnt = 1, isbind = true },
	{ active = 120, itemid = 51008, itemcnt = 5, isbind = true },
	{ active = 200, itemid = 41003, itemcnt = 1, isbind = true },
	{ active = 300, itemid = 53107, itemcnt = 1, isbind = true },
}
