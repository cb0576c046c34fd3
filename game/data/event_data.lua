gdWorldMonEvent = {
	[301] = { id = 301, name = "焰心魔龙", mapid = 1005, bossid = 5052, x = 60, y = 64, interval = 7200, reborn = 1, requirelvl = 80, boss = { exp = 900000 }, refresh = { id = 1005, x = 60, y = 64 } },
	[302] = { id = 302, name = "碎岩巨人", mapid = 3, bossid = 3206, x = 90, y = 70, interval = 3600, requirelvl = 35, boss = { exp = 60000 }, refresh = { id = 3, x = 90, y = 70 } },
	[331] = { id = 331, name = "地宫尸魔", mapid = 136, bossid = 4331, x = 20, y = 24, interval = 90 },
	[332] = { id = 332, name = "地宫蛇后", mapid = 136, bossid = 4332, x = 40, y = 24, interval = 90 },
}
-- What an activity gives a day: datax turns, and for the escort datay.
gdEventData = {
	[113] = { dates = { [0] = true }, datax = -1, datay = 3 },
	[115] = { name = "激情乱斗", icon = "乱斗", entrance = "落霞城 乱斗使者", summary = "等级达到60级", functype = 1, npc = 2004, dates = { [0] = true } },
	[10625] = { datax = 3 }, -- exchanges of experience for cultivation
	[19901] = { getcnt = 2 }, [19902] = { getcnt = 1 }, [19903] = { getcnt = 1 }, -- limits of the flash sale
	-- the stages of the dominate road
	[1040] = { datax = 3, requirelvl = 60 }, [1041] = { datax = 3, requirelvl = 60 }, [1042] = { datax = 3, requirelvl = 60 },
	[1043] = { datax = 3, requirelvl = 60 }, [1044] = { datax = 3, requirelvl = 60 }, [1045] = { datax = 3, requirelvl = 60 },
	[1046] = { datax = 3, requirelvl = 60 }, [1047] = { datax = 3, requirelvl = 60 }, [1048] = { datax = 3, requirelvl = 60 },
	[1049] = { datax = 3, requirelvl = 60 }, [1050] = { datax = 3, requirelvl = 70 }, [1051] = { datax = 3, requirelvl = 70 },
	[1052] = { datax = 3, requirelvl = 70 }, [1053] = { datax = 3, requirelvl = 70 }, [1054] = { datax = 3, requirelvl = 70 },
	[1055] = { datax = 3, requirelvl = 70 }, [1056] = { datax = 3, requirelvl = 70 }, [1057] = { datax = 3, requirelvl = 70 },
	[1058] = { datax = 3, requirelvl = 70 }, [1059] = { datax = 3, requirelvl = 70 }, [1060] = { datax = 3, requirelvl = 80 },
	[1061] = { datax = 3, requirelvl = 80 }, [1062] = { datax = 3, requirelvl = 80 }, [1063] = { datax = 3, requirelvl = 80 },
	[1064] = { datax = 3, requirelvl = 80 }, [1065] = { datax = 3, requirelvl = 80 }, [1066] = { datax = 3, requirelvl = 80 },
	[1067] = { datax = 3, requirelvl = 80 }, [1068] = { datax = 3, requirelvl = 80 }, [1069] = { datax = 3, requirelvl = 80 },
	[1070] = { datax = 3, requirelvl = 90 }, [1080] = { datax = 3, requirelvl = 100 }, [1090] = { datax = 3, requirelvl = 110 },
	[116] = { name = "行会活动", entrance = "行会界面", summary = "加入行会", functype = 3, dates = { [3] = true, [6] = true } },
	[1027] = { datax = 3 },
	[1037] = { name = "玉佩副本", dates = { [0] = true } },
	[1038] = { name = "灵珠副本" },
	[1130] = { name = "经验副本", datax = 3, dates = { [0] = true } },
	[1140] = { name = "五行副本" },
	[1141] = { name = "强化副本" },
	[1142] = { name = "光翼副本" },
	[1191] = { name = "个人首领", dates = { [0] = true } },
	[10013] = { datax = 3 },
	[12071] = { datax = 3 },
	[12089] = { datax = 20 }, [12090] = { datax = 10 }, [12091] = { datax = 5 }, [12092] = { datax = 3 }, [12093] = { datax = 1 },
	[10100] = { name = "威望任务", npc = 52, datax = 4, dates = { [0] = true } },
	[10101] = { name = "精英任务", npc = 53, datax = 10 },
	[10102] = { name = "功勋任务", npc = 12127, datax = 10 },
	[10103] = { name = "除魔任务", dates = { [0] = true }, npc = 12116, datax = 5 },
	[12001] = { name = "天下第一", summary = "等级达到60级", mainreward = "称号、经验", npc = 2009, functype = 1, entrance = "落霞城 天下第一擂主", requirelvl = 60, dates = { [0] = true } },
	[12015] = { name = "密境", datax = 5 },
	[12032] = { name = "捕捉金猪", summary = "无", npc = 2011, functype = 1, entrance = "落霞城 捉猪人", dates = { [0] = true } },
	[12064] = { name = "苍穹岛任务", npc = 15001, datax = 5 },
	[20001] = { name = "每日登录", btImg = "每日登录.png", target = "登录游戏", explain = "可获得大量荣誉", desc = "登录游戏，获得[g5]点活跃度。", desConfig = "奖励：荣誉", honour = 50, times = 1, active = 5, price = 10, kind = "4" },
	[20002] = { name = "在线奖励", btImg = "在线奖励.png", target = "在线满30分钟", explain = "可获得大量荣誉", desc = "在线满30分钟，获得[g5]点活跃度。", desConfig = "奖励：荣誉", honour = 50, times = 1, active = 5, price = 10, kind = "4" },
	[20003] = { name = "商城购物", btImg = "商城购物.png", target = "在商城购买", explain = "可获得大量装备", desc = "在商城购买，获得[g10]点活跃度。", desConfig = "奖励：装备", times = 1, active = 10, price = 20, kind = "2", openpanel = "ShopPanel" },
	[20004] = { name = "个人首领", btImg = "个人首领.png", target = "击杀个人首领", explain = "可获得大量装备", desc = "击杀个人首领，获得[g15]点活跃度。", desConfig = "奖励：装备", times = 3, active = 15, price = 30, kind = "2", openpanel = "BossPanel", sub1 = 2 },
	[20005] = { name = "野外首领", btImg = "野外首领.png", target = "击杀野外首领", explain = "可获得大量装备", desc = "击杀野外首领，获得[g15]点活跃度。", desConfig = "奖励：装备", times = 2, active = 15, price = 30, kind = "2", openpanel = "BossPanel", sub1 = 3 },
	[20006] = { name = "精英怪物", btImg = "精英怪物.png", target = "击杀精英怪物", explain = "可获得大量经验", desc = "击杀精英怪物，获得[g10]点活跃度。", desConfig = "奖励：经验", times = 10, active = 10, price = 20, kind = "12", openpanel = "BossPanel", sub1 = 5 },
	[20007] = { name = "材料副本", btImg = "材料副本.png", target = "通关材料副本", explain = "可获得大量装备", desc = "通关材料副本，获得[g20]点活跃度。", desConfig = "奖励：装备", times = 3, active = 20, price = 40, kind = "23", npc = 11130 },
	[20008] = { name = "闯关夺宝", btImg = "闯关夺宝.png", target = "完成闯关", explain = "可获得大量经验", desc = "完成闯关，获得[g10]点活跃度。", desConfig = "奖励：经验", times = 1, active = 10, price = 20, kind = "1", npc = 2001 },
	[20009] = { name = "激情乱斗", btImg = "激情乱斗.png", target = "参加激情乱斗", explain = "可获得大量经验", desc = "参加激情乱斗，获得[g20]点活跃度。", desConfig = "奖励：经验", times = 1, active = 20, price = 40, kind = "1", npc = 2004, starttime = "21:00", stoptime = "22:30" },
	[20010] = { name = "玛雅宫殿", btImg = "玛雅宫殿.png", target = "进入玛雅宫殿", explain = "可获得大量装备", desc = "进入玛雅宫殿，获得[g10]点活跃度。", desConfig = "奖励：装备", times = 1, active = 10, price = 20, kind = "2", npc = 11127 },
	[20011] = { name = "天下第一", btImg = "天下第一.png", target = "参加天下第一", explain = "可获得大量荣誉", desc = "参加天下第一，获得[g20]点活跃度。", desConfig = "奖励：荣誉", honour = 200, times = 1, active = 20, price = 40, kind = "4", npc = 2009, starttime = "20:00", stoptime = "20:30" },
	[20012] = { name = "杀敌", btImg = "杀敌.png", target = "击败敌对玩家", explain = "可获得大量荣誉", desc = "击败敌对玩家，获得[g10]点活跃度。", desConfig = "奖励：荣誉", honour = 100, times = 5, active = 10, price = 20, kind = "4" },
	[20013] = { name = "混沌回廊", btImg = "混沌回廊.png", target = "进入混沌回廊", explain = "可获得大量经验", desc = "进入混沌回廊，获得[g10]点活跃度。", desConfig = "奖励：经验", times = 1, active = 10, price = 20, kind = "1", npc = 2003 },
	[20014] = { name = "捕捉金猪", btImg = "捕捉金猪.png", target = "捕捉金猪", explain = "可获得大量金币", desc = "捕捉金猪，获得[g10]点活跃度。", desConfig = "奖励：金币", times = 3, active = 10, price = 20, kind = "3", npc = 2011 },
	[20015] = { name = "尸王殿", btImg = "尸王殿.png", target = "进入尸王殿", explain = "可获得大量装备", desc = "进入尸王殿，获得[g10]点活跃度。", desConfig = "奖励：装备", times = 1, active = 10, price = 20, kind = "2", npc = 2010 },
	[20016] = { name = "行会捐献", btImg = "行会捐献.png", target = "捐献行会贡献", explain = "可获得大量金币", desc = "捐献行会贡献，获得[g10]点活跃度。", desConfig = "奖励：金币", times = 5000, active = 10, price = 20, kind = "35", openpanel = "GuildPanel" },
	[20017] = { name = "主宰之路", btImg = "主宰之路.png", target = "挑战主宰之路", explain = "可获得大量经验", desc = "挑战主宰之路，获得[g15]点活跃度。", desConfig = "奖励：经验", times = 1, active = 15, price = 30, kind = "1" },
	[20018] = { name = "十字迷宫", btImg = "十字迷宫.png", target = "走出十字迷宫", explain = "可获得大量经验", desc = "走出十字迷宫，获得[g10]点活跃度。", desConfig = "奖励：经验", times = 1, active = 10, price = 20, kind = "1", npc = 2020 },
	[20019] = { name = "怒斩领主", btImg = "怒斩领主.png", target = "挑战领主", explain = "可获得大量装备", desc = "挑战领主，获得[g15]点活跃度。", desConfig = "奖励：装备", times = 1, active = 15, price = 30, kind = "2", npc = 12102 },
	[20021] = { name = "独步武林", btImg = "独步武林.png", target = "参加独步武林", explain = "可获得大量荣誉", desc = "参加独步武林，获得[g10]点活跃度。", desConfig = "奖励：荣誉", honour = 100, times = 1, active = 10, price = 20, kind = "4", npc = 2002 },
	[20022] = { name = "领主神殿", btImg = "领主神殿.png", target = "进入领主神殿", explain = "可获得大量装备", desc = "进入领主神殿，获得[g10]点活跃度。", desConfig = "奖励：装备", times = 1, active = 10, price = 20, kind = "2", npc = 2007 },
	[20023] = { name = "装备回收", btImg = "装备回收.png", target = "回收装备", explain = "可获得大量经验", desc = "回收装备，获得[g5]点活跃度。", desConfig = "奖励：经验", times = 10, active = 5, price = 10, kind = "13", npc = 11122 },
	[20024] = { name = "合成", btImg = "合成.png", target = "合成物品", explain = "可获得大量装备", desc = "合成物品，获得[g5]点活跃度。", desConfig = "奖励：装备", times = 1, active = 5, price = 10, kind = "2", npc = 12106 },
	[20025] = { name = "行会活动", btImg = "行会活动.png", target = "参加行会活动", explain = "可获得大量荣誉", desc = "参加行会活动，获得[g20]点活跃度。", desConfig = "奖励：荣誉", honour = 200, times = 1, active = 20, price = 40, kind = "4", openpanel = "GuildPanel", sub1 = 4 },
	[20026] = { name = "转生神殿", btImg = "转生神殿.png", target = "击杀神殿首领", explain = "可获得大量装备", desc = "击杀神殿首领，获得[g30]点活跃度。", desConfig = "奖励：装备", times = 2, active = 30, price = 60, kind = "2", openpanel = "BossPanel", sub1 = 4 },
	[20027] = { name = "星宿阁", btImg = "星宿阁.png", target = "击杀星宿首领", explain = "可获得大量装备", desc = "击杀星宿首领，获得[g30]点活跃度。", desConfig = "奖励：装备", times = 1, active = 30, price = 60, kind = "2", openpanel = "BossPanel", sub1 = 6 },
	[20028] = { name = "未知暗殿", btImg = "未知暗殿.png", target = "击杀暗殿首领", explain = "可获得大量装备", desc = "击杀暗殿首领，获得[g30]点活跃度。", desConfig = "奖励：装备", times = 1, active = 30, price = 60, kind = "2", openpanel = "BossPanel", sub1 = 7 },
	[20029] = { name = "凌霄塔", btImg = "凌霄塔.png", target = "击杀凌霄首领", explain = "可获得大量装备", desc = "击杀凌霄首领，获得[g30]点活跃度。", desConfig = "奖励：装备", times = 1, active = 30, price = 60, kind = "2", openpanel = "BossPanel", sub1 = 8 },
	[20030] = { name = "材料副本", btImg = "材料副本.png", target = "通关材料副本", explain = "可获得大量金币", desc = "通关材料副本，获得[g30]点活跃度。", desConfig = "奖励：金币", times = 5, active = 30, price = 60, kind = "3", npc = 11130 },
	[20031] = { name = "闯关夺宝", btImg = "闯关夺宝.png", target = "完成闯关", explain = "可获得大量经验", desc = "完成闯关，获得[g20]点活跃度。", desConfig = "奖励：经验", times = 2, active = 20, price = 40, kind = "1", npc = 2001 },
	[20032] = { name = "混沌回廊", btImg = "混沌回廊.png", target = "进入混沌回廊", explain = "可获得大量经验", desc = "进入混沌回廊，获得[g20]点活跃度。", desConfig = "奖励：经验", times = 2, active = 20, price = 40, kind = "1", npc = 2003 },
	[20033] = { name = "捕捉金猪", btImg = "捕捉金猪.png", target = "捕捉金猪", explain = "可获得大量金币", desc = "捕捉金猪，获得[g20]点活跃度。", desConfig = "奖励：金币", times = 5, active = 20, price = 40, kind = "3", npc = 2011 },
	[20034] = { name = "全民劫镖", btImg = "全民劫镖.png", target = "劫取镖车", explain = "可获得大量金币", desc = "劫取镖车，获得[g20]点活跃度。", desConfig = "奖励：金币", times = 1, active = 20, price = 40, kind = "3", npc = 12101 },
	[20035] = { name = "苍穹岛", btImg = "苍穹岛.png", target = "登上苍穹岛", explain = "可获得大量荣誉", desc = "登上苍穹岛，获得[g20]点活跃度。", desConfig = "奖励：荣誉", honour = 200, times = 1, active = 20, price = 40, kind = "4", npc = 2048, needlvl = 70 },
}
-- Seconds after midnight.
-- What an escort brings, by the quality of its cart.
gdMnhsGift = {
	{ exp = 100000, money = 20000, exploit = 50 },
	{ exp = 150000, money = 30000, exploit = 75 },
	{ exp = 200000, money = 40000, exploit = 100 },
	{ exp = 300000, money = 60000, exploit = 150 },
	{ exp = 500000, money = 100000, exploit = 250 },
}
gdEventTime = {
	{ id = 12001, starttime = 72000, stoptime = 73800, pic = "天下第一.png" },
	{ id = 115, starttime = 75600, stoptime = 81000, closetime = 76500, pic = "激情乱斗.png" },
	{ id = 116, starttime = 68400, stoptime = 70200, pic = "行会活动.png" },
	{ id = 12032, starttime = 0, stoptime = 86340, visable = 1, pic = "捕捉金猪.png" },
}
gdWorldBoss = { 301 }
gdMapBoss = { 302 }
gdEventAbbr = {
	sqjh = 10752,
	gfmrhyd = 10206,
	tjjj = 10690,
	mrcwjbpy = 12071,
}
-- The daily list of the activity hall. A count of 999 has no limit.
gdDailyMission = {
	{ evtid = 12001, title = "天下第一", time = "20:00-20:30", startTime = 72000, stopTime = 73800, count = 999, lvl = 60, npcid = 2009, rewards = { { sid = 195003, cnt = 1 }, { sid = 50261, cnt = 1 }, { sid = 1, cnt = 500000 }, { sid = 2, cnt = 50000 } }, desc = "最后留在擂台上的人获得[g天下第一]的称号。" },
	{ evtid = 115, title = "激情乱斗", time = "21:00-22:30", startTime = 75600, stopTime = 81000, count = 999, lvl = 60, npcid = 2004, rewards = { { sid = 1, cnt = 200000 }, { sid = 40005, cnt = 5 } }, desc = "击败其他玩家获得积分，按[g排名]发放奖励。" },
	{ evtid = 113, title = "押镖", time = "全天", startTime = 0, stopTime = 86340, count = 3, lvl = 70, npcid = 12113, rewards = { { sid = 1, cnt = 100000 }, { sid = 2, cnt = 20000 }, { sid = 6, cnt = 50 } }, desc = "把镖车平安送到，小心[r劫镖]。" },
	{ evtid = 1130, title = "经验副本", time = "全天", startTime = 0, stopTime = 86340, count = 3, lvl = 60, npcid = 11128, rewards = { { sid = 1, cnt = 5500000 } }, desc = "限时击杀怪物，获得[g海量经验]。每天三次。" },
	{ evtid = 1037, title = "材料副本", time = "全天", startTime = 0, stopTime = 86340, count = 999, lvl = 60, npcid = 11130, rewards = { { sid = 40005, cnt = 10 }, { sid = 40077, cnt = 10 }, { sid = 51031, cnt = 2 } }, desc = "产出各种[g养成材料]，可以扫荡。" },
	{ evtid = 1191, title = "个人首领", time = "全天", startTime = 0, stopTime = 86340, count = 999, lvl = 50, panel = "BossPanel", rewards = { { sid = 101070, cnt = 1 }, { sid = 106070, cnt = 1 } }, desc = "独自挑战首领，掉落[g全部归你]。" },
	{ evtid = 10100, title = "威望任务", time = "全天", startTime = 0, stopTime = 86340, count = 4, lvl = 60, npcid = 52, rewards = { { sid = 1, cnt = 1200000 }, { sid = 7, cnt = 50 }, { sid = 2, cnt = 20000 } }, desc = "完成各项威望任务，开启[g威望宝箱]。" },
	{ evtid = 116, title = "行会活动", time = "19:00-19:30", startTime = 68400, stopTime = 70200, count = 999, reborn = 1, lvl = 70, panel = "GuildPanel", rewards = { { sid = 40057, cnt = 1 }, { sid = 40081, cnt = 1 } }, desc = "每周三、周六与行会成员并肩作战。" },
}
-- Active points: what gives them, the day's chests, and those of all days together.
gdEventTotalActivity = { 20001, 20009, 20007, 20004, 20005, 20011, 20012, 20016, 20017 }
gdEventDailyReward = {
	{ actdegree = 20, reward = { { type = 0, sid = 2, cnt = 10000 }, { type = 0, sid = 30003, cnt = 1, isbind = true }, { type = 0, sid = 50017, cnt = 5 } } },
	{ actdegree = 40, reward = { { type = 0, sid = 2, cnt = 20000 }, { type = 0, sid = 40005, cnt = 3, isbind = true }, { type = 0, sid = 50018, cnt = 5 } } },
	{ actdegree = 60, reward = { { type = 0, sid = 2, cnt = 30000 }, { type = 0, sid = 40005, cnt = 5, isbind = true }, { type = 0, sid = 51020, cnt = 2 } } },
	{ actdegree = 80, reward = { { type = 0, sid = 2, cnt = 50000 }, { type = 0, sid = 40077, cnt = 5, isbind = true }, { type = 0, sid = 51034, cnt = 15 } } },
	{ actdegree = 100, score = 120, reward = { { type = 0, sid = 2, cnt = 80000 }, { type = 0, sid = 51031, cnt = 2, isbind = true }, { type = 1, z = 101070, f = 110003, d = 120001, cnt = 1 } } },
}
gdEventTotalHYDReward = {
	{ score = 500, reward = { { type = 40005, count = 10 }, { type = 30003, count = 2 } } },
	{ score = 1500, reward = { { type = 40077, count = 20 }, { type = 51020, count = 5 }, { type = 50125, count = 1 } } },
	{ score = 3000, reward = { { type = 51008, count = 5 }, { type = 51031, count = 10 }, { type = 51034, count = 45 }, { type = 50127, count = 1 } } },
}
