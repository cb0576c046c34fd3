-- The calendar: by day, and for numbers of signed days.
gdQdgb = {
	{ itemID = 2, number = 20000, bind = 0 },
	{ itemID = 40005, number = 3, bind = 1 },
	{ itemID = 30003, number = 1, bind = 1 },
	{ itemID = 40077, number = 5, bind = 1 },
	{ itemID = 4, number = 30, bind = 0 },
	{ itemID = 51031, number = 1, bind = 1 },
	{ itemID = 51009, number = 1, bind = 1 },
	{ itemID = 2, number = 20000, bind = 0 },
	{ itemID = 40005, number = 3, bind = 1 },
	{ itemID = 30003, number = 1, bind = 1 },
	{ itemID = 40077, number = 5, bind = 1 },
	{ itemID = 4, number = 30, bind = 0 },
	{ itemID = 51031, number = 1, bind = 1 },
	{ itemID = 51009, number = 1, bind = 1 },
	{ itemID = 2, number = 40000, bind = 0 },
	{ itemID = 40005, number = 6, bind = 1 },
	{ itemID = 30003, number = 2, bind = 1 },
	{ itemID = 40077, number = 10, bind = 1 },
	{ itemID = 4, number = 60, bind = 0 },
	{ itemID = 51031, number = 2, bind = 1 },
	{ itemID = 51009, number = 2, bind = 1 },
	{ itemID = 2, number = 40000, bind = 0 },
	{ itemID = 40005, number = 6, bind = 1 },
	{ itemID = 30003, number = 2, bind = 1 },
	{ itemID = 40077, number = 10, bind = 1 },
	{ itemID = 4, number = 60, bind = 0 },
	{ itemID = 51031, number = 2, bind = 1 },
	{ itemID = 51009, number = 2, bind = 1 },
	{ itemID = 2, number = 60000, bind = 0 },
	{ itemID = 40005, number = 9, bind = 1 },
}
gbLjqdgb = {
	{ days = 5, itemID = 40005, number = 10, bind = 1 },
	{ days = 10, itemID = 40077, number = 20, bind = 1 },
	{ days = 15, itemID = 51031, number = 5, bind = 1 },
	{ days = 20, itemID = 41002, number = 2, bind = 1 },
	{ days = 26, itemID = 41003, number = 1, bind = 1 },
}
-- An item is an id, or a choice by class (type 1) or by gender (type 2).
gd7DaysReward = {
	{ riqi = "第一天", dec = "职业神兵", effectId = 0, reward = { { item = { type = 1, z = 100002, f = 110003, d = 120001 }, cnt = 1, isBind = true }, { item = 2, cnt = 20000 }, { item = 4, cnt = 20 } } },
	{ riqi = "第二天", dec = "绝版时装", effectId = 0, reward = { { item = { type = 2, m = 195001, w = 195002 }, cnt = 1, isBind = true }, { item = 2, cnt = 40000 }, { item = 4, cnt = 40 } } },
	{ riqi = "第三天", dec = "强化石", effectId = 0, reward = { { item = 40005, cnt = 20, isBind = true }, { item = 2, cnt = 60000 }, { item = 4, cnt = 60 } } },
	{ riqi = "第四天", dec = "羽毛", effectId = 0, reward = { { item = 40077, cnt = 30, isBind = true }, { item = 2, cnt = 80000 }, { item = 4, cnt = 80 } } },
	{ riqi = "第五天", dec = "注魂石", effectId = 0, reward = { { item = 51031, cnt = 5, isBind = true }, { item = 2, cnt = 100000 }, { item = 4, cnt = 100 } } },
	{ riqi = "第六天", dec = "二级宝石", effectId = 0, reward = { { item = 41002, cnt = 3, isBind = true }, { item = 2, cnt = 120000 }, { item = 4, cnt = 120 } } },
	{ riqi = "第七天", dec = "三级宝石", effectId = 0, reward = { { item = 41003, cnt = 1, isBind = true }, { item = 2, cnt = 140000 }, { item = 4, cnt = 140 } } },
}
-- online: minutes today; hours of a week
gdOnlineReward = {
	{ online = 10, reward = { { sid = 2, cnt = 5000 }, { sid = 40005, cnt = 1, isBind = true }, { sid = 40077, cnt = 2, isBind = true } } },
	{ online = 30, reward = { { sid = 2, cnt = 15000 }, { sid = 40005, cnt = 2, isBind = true }, { sid = 40077, cnt = 3, isBind = true } } },
	{ online = 60, reward = { { sid = 2, cnt = 30000 }, { sid = 40005, cnt = 3, isBind = true }, { sid = 40077, cnt = 4, isBind = true } } },
	{ online = 90, reward = { { sid = 2, cnt = 45000 }, { sid = 40005, cnt = 4, isBind = true }, { sid = 40077, cnt = 5, isBind = true } } },
	{ online = 120, reward = { { sid = 2, cnt = 60000 }, { sid = 40005, cnt = 5, isBind = true }, { sid = 40077, cnt = 6, isBind = true } } },
}
gdOnlineWeekReward = {
	{ online = 10, reward = { { sid = 4, cnt = 50 } } },
	{ online = 20, reward = { { sid = 4, cnt = 100 } } },
	{ online = 40, reward = { { sid = 4, cnt = 200 } } },
	{ online = 70, reward = { { sid = 4, cnt = 350 } } },
}
-- The first list is the player's.
gdExpRefineData = {
	{ { gold = 50, exp = 3000000 }, { gold = 100, exp = 6000000 }, { gold = 150, exp = 9000000 }, { gold = 200, exp = 12000000 }, { gold = 300, exp = 18000000 } },
}
gdRandomStoneBoxData = {
	{ icon_sid = 41001, isBind = true, price = 0 },
	{ icon_sid = 41002, price = 20 },
	{ icon_sid = 41003, price = 60 },
}
-- By channel; 0 is for all others.
gdWeiXinRewardEx = {
	[0] = { name = "落霞城快报", reward = { { sid = 4, cnt = 100 }, { sid = 2, cnt = 100000 }, { sid = 40005, cnt = 10, isBind = true }, { sid = 51009, cnt = 2, isBind = true } } },
}
-- The red-packet events.
gdweChatAct_kfsj = {
	{ id = 1, btnNorImage = "登录红包", btnSelImage = "登录红包", panelName = "WeixinGiftDLPanel" },
	{ id = 2, btnNorImage = "首充红包", btnSelImage = "首充红包", panelName = "WeixinGiftSCPanel" },
	{ id = 3, btnNorImage = "普天同庆", btnSelImage = "普天同庆", panelName = "WeixinGiftPTPanel" },
	{ id = 4, btnNorImage = "战力红包", btnSelImage = "战力红包", panelName = "WeixinGiftZLPanel" },
}
gdweChatAct_ljdl = {
	{ level = 50, days = 1 },
	{ level = 70, days = 3 },
	{ level = 80, days = 5 },
	{ level = 90, days = 7 },
}
gdweChat_zlhb = {
	{ combat = { 20000, 30000, 50000 } },
	{ combat = { 30000, 60000 } },
	{ combat = { 50000, 80000 } },
	{ combat = { 80000, 120000 } },
}
gdweChat_pttq = {
	{ sid = 41003, cnt = 2, isbind = 1 },
	{ sid = 51031, cnt = 20, isbind = 1 },
	{ sid = 40077, cnt = 50, isbind = 1 },
	{ sid = 4, cnt = 648, isbind = 1 },
}
