-- Bosses in six groups: personal, field, rebirth temple, constellation pavilion, dark palace, tower. The last three
-- personal ones need a privilege. teleporttype: 2 a transfer, 3 an NPC.
gdBossChallenge = {
	{
		{ bossid = 4301, bossname = "赤角蛮牛", eventid = { 1191 }, cooltime = 3600, req_lvl = 50, reqitemcnt = 1 },
		{ bossid = 4302, bossname = "幽冥鬼将", eventid = { 1192 }, cooltime = 3600, req_lvl = 70, reqitemcnt = 2 },
		{ bossid = 4303, bossname = "九幽噬魂魔君", eventid = { 1193 }, cooltime = 3600, req_reborn = 2, reqitemcnt = 3 },
		{ bossid = 4304, bossname = "白银守卫", eventid = { 12057 }, cooltime = 3600, req_lvl = 60 },
		{ bossid = 4305, bossname = "黄金守卫", eventid = { 12058 }, cooltime = 3600, req_lvl = 70 },
		{ bossid = 4306, bossname = "至尊守卫", eventid = { 12059 }, cooltime = 3600, req_lvl = 80 },
	},
	{
		{ bossid = 5052, bossname = "焰心魔龙", eventid = { 301 }, maporigin = { 1005 }, mapteleport = { 1005 }, teleporttype = { 2 } },
		{ bossid = 3206, bossname = "碎岩巨人", eventid = { 302, 303, 304 }, maporigin = { 3, 7, 1 }, mapteleport = { 3, 7, 1 }, teleporttype = { 2, 2, 2 } },
		{ bossid = 4105, bossname = "影洞女王", eventid = { 305, 306 }, maporigin = { 1001, 1002 }, mapteleport = { 1001, 1002 }, teleporttype = { 2, 2 } },
	},
	{ { bossid = 4307, bossname = "轮回尊者", eventid = { 307 }, maporigin = { 1008 }, mapteleport = { 1008 }, teleporttype = { 2 } } },
	{ { bossid = 4308, bossname = "青龙星君", eventid = { 308 }, maporigin = { 1008 }, mapteleport = { 1008 }, teleporttype = { 2 } } },
	{ { bossid = 4309, bossname = "暗殿之主", eventid = { 309 }, maporigin = { 1008 }, mapteleport = { 1008 }, teleporttype = { 2 } } },
	{ { bossid = 4310, bossname = "凌霄天将", eventid = { 310 }, maporigin = { 1008 }, mapteleport = { 1008 }, teleporttype = { 2 } } },
}
-- Elite monsters, by event.
gdInfernalMonster = {
	[18001] = { mapid = 1002, name = "持灯幽魂", idx = 3, transferID = 1002 },
	[18002] = { mapid = 1002, name = "持灯幽魂", idx = 3, transferID = 1002 },
	[18003] = { mapid = 3, name = "精英岩甲兽", idx = 1, transferID = 3 },
	[18004] = { mapid = 1001, name = "精英影蝠", idx = 2, transferID = 1001 },
}
-- reqlv: a level, or "rebirths-level".
gdMaterialData = {
	{ evtid = 1037, count = 3, reqlv = "60", title = "玉佩副本.png", icon = "clfb_1.png", consume = "副本卷轴×1", reward = "血玉碎片" },
	{ evtid = 1141, count = 3, reqlv = "60", title = "强化副本.png", icon = "clfb_2.png", consume = "副本卷轴×1", reward = "强化石" },
	{ evtid = 1142, count = 3, reqlv = "70", title = "光翼副本.png", icon = "clfb_3.png", consume = "副本卷轴×1", reward = "羽毛" },
	{ evtid = 1140, count = 3, reqlv = "75", title = "五行副本.png", icon = "clfb_4.png", consume = "副本卷轴×1", reward = "五行材料" },
	{ evtid = 1038, count = 3, reqlv = "3-80", title = "灵珠副本.png", icon = "clfb_5.png", consume = "副本卷轴×1", reward = "凝魂珠" },
}
-- The five-element instance, by element.
gdWXFBMonsters = { { monsterid = 204, count = 10, bossid = 4105 } }
-- The dominate road, by chapter and stage.
gdZZZLData = { { { evtid = 1040, questReward = { { sid = 2, cnt = 20000 }, { sid = 40005, cnt = 2, isBind = true } } } } }
-- The floors of the tower climb.
gdYCTTData = {
	{ req_lvl = 60, req_reborn = 0 },
	{ req_lvl = 80, req_reborn = 0 },
	{ req_lvl = 80, req_reborn = 3 },
}
-- The rewards of the sky pass, by floor from 0.
gdTGGiftData = {
	[0] = { reward_s = 30003, reward_ss = 40005, reward_sss = 51031, text = "60秒内通关可获得SSS评级。" },
	[1] = { reward_s = 30003, reward_ss = 40008, reward_sss = 51032, text = "90秒内通关可获得SSS评级。" },
	[2] = { reward_s = 50125, reward_ss = 51008, reward_sss = 41002, text = "120秒内通关可获得SSS评级。" },
	[3] = { reward_s = 50127, reward_ss = 51008, reward_sss = 101080, text = "150秒内通关可获得SSS评级。" },
}
