gdWorldMonEvent = {
	[301] = { id = 301, name = "焰心魔龙", mapid = 1005, bossid = 5052, x = 60, y = 64, interval = 7200, reborn = 1, requirelvl = 80, boss = { exp = 900000 }, refresh = { id = 1005, x = 60, y = 64 } },
	[302] = { id = 302, name = "碎岩巨人", mapid = 3, bossid = 3206, x = 90, y = 70, interval = 3600, requirelvl = 35, boss = { exp = 60000 }, refresh = { id = 3, x = 90, y = 70 } },
}
-- What an activity gives a day: datax turns, and for the escort datay.
gdEventData = {
	[113] = { datay = 3 },
	[10013] = { datax = 3 },
	[10103] = { name = "除魔任务", npc = 54, datax = 10 },
	[12001] = { name = "天下第一", summary = "最后留在擂台上的人获胜。", mainreward = "称号、经验", npc = 2009, requirelvl = 60, dates = { [0] = true } },
}
-- Seconds after midnight.
gdEventTime = {
	{ id = 12001, starttime = 43200, stoptime = 45000 },
	{ id = 12001, starttime = 72000, stoptime = 73800 },
}
gdWorldBoss = { 301 }
gdMapBoss = { 302 }
gdEventAbbr = {
	tjjj = 10690,
}
