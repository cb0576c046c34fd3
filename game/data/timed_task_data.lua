-- The goals of each timed task. prop counts towards times; getprop is set once the rune is claimed.
gdTimedTask = {
	{
		{ desc = "内功等级", prop = 20051, times = 2, getprop = 29001, itemID = 55000, openpanel = "MainPanel", sub1 = 3 },
		{ desc = "血玉等级", prop = 20127, times = 1, getprop = 29002, itemID = 55001, openpanel = "BaoWuoUIPanel", sub1 = 1 },
		{ desc = "神盾等级", prop = 20129, times = 3, getprop = 29003, itemID = 55002, openpanel = "BaoWuoUIPanel", sub1 = 2 },
		{ desc = "光翼等级", prop = 20068, times = 4, getprop = 29004, itemID = 55003, openpanel = "MainPanel", sub1 = 4 },
		{ desc = "龙心等级", prop = 20131, times = 2, getprop = 29005, itemID = 55004, openpanel = "BaoWuoUIPanel", sub1 = 3 },
		{ desc = "官印等级", prop = 20133, times = 2, getprop = 29006, itemID = 55005, npcID = 12127 },
		{ desc = "威名等级", prop = 20046, times = 3, getprop = 29007, itemID = 55006, npcID = 52 },
		{ desc = "转生次数", prop = 110, times = 1, getprop = 29008, itemID = 55007, openpanel = "MainPanel", sub1 = 5 },
	},
	{
		{ desc = "内功等级", prop = 20051, times = 4, getprop = 29009, itemID = 55008, openpanel = "MainPanel", sub1 = 3 },
		{ desc = "血玉等级", prop = 20127, times = 2, getprop = 29010, itemID = 55009, openpanel = "BaoWuoUIPanel", sub1 = 1 },
		{ desc = "神盾等级", prop = 20129, times = 6, getprop = 29011, itemID = 55010, openpanel = "BaoWuoUIPanel", sub1 = 2 },
		{ desc = "光翼等级", prop = 20068, times = 8, getprop = 29012, itemID = 55011, openpanel = "MainPanel", sub1 = 4 },
		{ desc = "龙心等级", prop = 20131, times = 4, getprop = 29013, itemID = 55012, openpanel = "BaoWuoUIPanel", sub1 = 3 },
	},
	{
		{ desc = "内功等级", prop = 20051, times = 6, getprop = 29017, itemID = 55016, openpanel = "MainPanel", sub1 = 3 },
		{ desc = "血玉等级", prop = 20127, times = 3, getprop = 29018, itemID = 55017, openpanel = "BaoWuoUIPanel", sub1 = 1 },
		{ desc = "神盾等级", prop = 20129, times = 9, getprop = 29019, itemID = 55018, openpanel = "BaoWuoUIPanel", sub1 = 2 },
		{ desc = "光翼等级", prop = 20068, times = 12, getprop = 29020, itemID = 55019, openpanel = "MainPanel", sub1 = 4 },
		{ desc = "龙心等级", prop = 20131, times = 6, getprop = 29021, itemID = 55020, openpanel = "BaoWuoUIPanel", sub1 = 3 },
	},
}
-- The sets of runes, and what three, five and all eight of a set add.
gdSuitAttributeEx = {
	{ name = "灵光符文", suitcnt = 8, { cnt = 3, { attrstring = "生命上限+300" } }, { cnt = 5, { attrstring = "攻击+40" } }, { cnt = 8, { attrstring = "合击伤害+5%" } } },
	{ name = "烈焰符文", suitcnt = 8, { cnt = 3, { attrstring = "生命上限+600" } }, { cnt = 5, { attrstring = "攻击+80" } }, { cnt = 8, { attrstring = "合击伤害+10%" } } },
	{ name = "雪域符文", suitcnt = 8, { cnt = 3, { attrstring = "生命上限+900" } }, { cnt = 5, { attrstring = "攻击+120" } }, { cnt = 8, { attrstring = "合击伤害+15%" } } },
	[6] = { name = "星辰符文", suitcnt = 8 },
	[8] = { name = "混沌符文", suitcnt = 8 },
}
-- The rune lands, by their option at the teleporter: their set, the rebirths and the items that they ask for.
gdfwzdItems = {
	[12] = { mapid = 1132, runerank = 2, needlv = 4, items = { { type = 40005, name = "强化石", count = 2 }, { type = 51008, name = "凤羽", count = 30 } } },
	[13] = { mapid = 1133, runerank = 3, needlv = 6, items = { { type = 51008, name = "凤羽", count = 50 } } },
}
