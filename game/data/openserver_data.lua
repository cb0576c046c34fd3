-- The tabs of the open-server events: each one's page, its pictures while it is chosen (Nor) and while it is not (Sel),
-- its event, and from and to when that runs, in seconds after the midnight before the server opened.
gdOpenServerTime = {
	panelstr = {
		"OS_tehuiPanel", "OS_mylevelPanel", "OS_herolevelPanel", "OS_wingPanel",
		"OS_everyonebossPanel", "OS_gczPanel", "OS_bhlbPanel", "OS_gjjjPanel",
		"OS_lxjjPanel", "OS_hsjjPanel", "OS_xianshitehui", "OS_tianguanPanel",
		"OS_tjhkPanel", "LXchongzhiPanel", "OS_jbpPanel", "LeiJiChongZhiPanel",
		"LeiJiXiaoFeiPanel", "OS_hanghuiPanel", "OS_QmVipPanel", "OS_mrthPanel",
		"OS_tujianPanel", "OS_oncelifetimePanel", "OS_xinyunzhuanpanrukouPanel", "OS_jijinfanliPanel",
		"OS_KFRechargeRankPanel", "OS_smsdPanel", "OS_czxbPanel", "OS_bsfpHFPanel",
		"OS_DanbiChongzhiPanel", "OS_longhunPanel", "OS_TiantianDafuwengPanel", "ON_ConsumptionRankPanel",
	},
	btDataNor = {
		"sel/特惠礼包", "sel/等级竞赛", "sel/战魂竞赛", "sel/羽翼竞赛",
		"sel/全民首领", "sel/龙城争霸", "sel/等级礼包", "sel/官印进阶",
		"sel/灵珠进阶", "sel/魂石进阶", "sel/限时特惠", "sel/闯关竞赛",
		"sel/进阶回馈", "sel/连续充值", "sel/聚宝盆", "sel/累计充值",
		"sel/累计消费", "sel/行会竞赛", "sel/全民贵宾", "sel/每日特惠",
		"sel/图鉴竞赛", "sel/一生一次", "sel/幸运转盘", "sel/成长基金",
		"sel/充值排行", "sel/神秘商店", "sel/充值寻宝", "sel/神兽翻牌",
		"sel/单笔充值", "sel/龙魂进阶", "sel/环游天下", "sel/消费排行",
	},
	btDataSel = {
		"特惠礼包", "等级竞赛", "战魂竞赛", "羽翼竞赛",
		"全民首领", "龙城争霸", "等级礼包", "官印进阶",
		"灵珠进阶", "魂石进阶", "限时特惠", "闯关竞赛",
		"进阶回馈", "连续充值", "聚宝盆", "累计充值",
		"累计消费", "行会竞赛", "全民贵宾", "每日特惠",
		"图鉴竞赛", "一生一次", "幸运转盘", "成长基金",
		"充值排行", "神秘商店", "充值寻宝", "神兽翻牌",
		"单笔充值", "龙魂进阶", "环游天下", "消费排行",
	},
	sequenceID = {
		1, 2, 3, 4,
		5, 6, 7, 8,
		9, 10, 11, 12,
		13, 14, 15, 16,
		17, 18, 19, 20,
		21, 22, 23, 24,
		25, 26, 27, 28,
		29, 30, 31, 32,
	},
	-- The daily specials run for a hundred years.
	activitytime = {
		{ 0, 604800 }, { 0, 604800 }, { 86400, 604800 }, { 172800, 604800 },
		{ 0, 604800 }, { 0, 604800 }, { 0, 604800 }, { 172800, 432000 },
		{ 259200, 518400 }, { 345600, 604800 }, { 0, 604800 }, { 0, 604800 },
		{ 0, 604800 }, { 0, 604800 }, { 0, 604800 }, { 0, 604800 },
		{ 0, 604800 }, { 0, 604800 }, { 0, 604800 }, { 0, 2592000 },
		{ 0, 604800 }, { 0, 604800 }, { 0, 3153600000 }, { 0, 3153600000 },
		{ 0, 604800 }, { 0, 3153600000 }, { 0, 604800 }, { 0, 2592000 },
		{ 0, 3153600000 }, { 0, 604800 }, { 0, 3153600000 }, { 0, 604800 },
	},
}

-- The pack of each of the first seven days.
gdOneTime = {
	{ itemid = 53131, original_price = 440, current_price = 88, pic = "成长礼包.png", word_pic = "限时两折.png" },
	{ itemid = 53132, original_price = 940, current_price = 188, pic = "锻造礼包.png", word_pic = "限时两折.png" },
	{ itemid = 53133, original_price = 1440, current_price = 288, pic = "飞羽礼包.png", word_pic = "限时两折.png" },
	{ itemid = 53131, original_price = 1940, current_price = 388, pic = "成长礼包.png", word_pic = "限时两折.png" },
	{ itemid = 53132, original_price = 3440, current_price = 688, pic = "锻造礼包.png", word_pic = "限时两折.png" },
	{ itemid = 53133, original_price = 6940, current_price = 1388, pic = "飞羽礼包.png", word_pic = "限时两折.png" },
	{ itemid = 53131, original_price = 9440, current_price = 1888, pic = "成长礼包.png", word_pic = "限时两折.png" },
}

-- Their rewards. A cell's type: 0 one item for all, 1 by class, 2 by gender, 3 by both. total: for the whole server.
gdOpenServerData = {
	mylevel = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 40005, cnt = 5, isbind = true }, total = 1000, reqReborn = 0, reqLvl = 60 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 40005, cnt = 10, isbind = true }, total = 500, reqReborn = 0, reqLvl = 70 },
		{ { type = 0, sid = 30042, cnt = 2, isbind = true }, { type = 0, sid = 40005, cnt = 20, isbind = true }, { type = 2, m = 120002, w = 120003, cnt = 1 }, total = 200, reqReborn = 0, reqLvl = 80 },
		{ { type = 0, sid = 30042, cnt = 5, isbind = true }, { type = 0, sid = 51008, cnt = 5, isbind = true }, { type = 1, z = 100003, f = 110003, d = 120001, cnt = 1, isbind = true }, total = 100, reqReborn = 1, reqLvl = 80 },
		{ { type = 0, sid = 30042, cnt = 20, isbind = true }, { type = 0, sid = 51008, cnt = 20, isbind = true }, { type = 1, z = 100003, f = 110003, d = 120001, cnt = 1, isbind = true }, total = 20, reqReborn = 3, reqLvl = 0 },
	},
	herolevel = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 51031, cnt = 2, isbind = true }, total = 500, reqHeroLvl = 2 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 51031, cnt = 5, isbind = true }, total = 300, reqHeroLvl = 4 },
		{ { type = 0, sid = 30003, cnt = 10, isbind = true }, { type = 0, sid = 51031, cnt = 10, isbind = true }, total = 100, reqHeroLvl = 6 },
		{ { type = 0, sid = 30003, cnt = 20, isbind = true }, { type = 0, sid = 51031, cnt = 20, isbind = true }, total = 20, reqHeroLvl = 8 },
	},
	wing = {
		{ { type = 0, sid = 51008, cnt = 5, isbind = true }, { type = 0, sid = 40005, cnt = 10, isbind = true }, total = 300, reqLvl = 1 },
		{ { type = 0, sid = 51008, cnt = 10, isbind = true }, { type = 0, sid = 40005, cnt = 20, isbind = true }, total = 100, reqLvl = 2 },
		{ { type = 0, sid = 51008, cnt = 20, isbind = true }, { type = 0, sid = 40005, cnt = 40, isbind = true }, total = 50, reqLvl = 3 },
		{ { type = 0, sid = 51008, cnt = 40, isbind = true }, { type = 0, sid = 40005, cnt = 80, isbind = true }, total = 10, reqLvl = 5 },
	},
	tgjj = {
		{ { type = 0, sid = 30042, cnt = 1, isbind = true }, { type = 0, sid = 40005, cnt = 2, isbind = true }, reqTgLvl = 3 },
		{ { type = 0, sid = 30042, cnt = 3, isbind = true }, { type = 0, sid = 40005, cnt = 6, isbind = true }, reqTgLvl = 20 },
		{ { type = 0, sid = 30042, cnt = 6, isbind = true }, { type = 0, sid = 40005, cnt = 12, isbind = true }, reqTgLvl = 60 },
		{ { type = 0, sid = 30042, cnt = 12, isbind = true }, { type = 0, sid = 40005, cnt = 24, isbind = true }, reqTgLvl = 150 },
	},
	hhjj = {
		{ reward = { { sid = 40081, cnt = 1, isBind = true }, { sid = 40057, cnt = 1 } }, level = 1 },
		{ reward = { { sid = 40081, cnt = 2, isBind = true }, { sid = 40057, cnt = 2 } }, level = 2 },
		{ reward = { { sid = 40081, cnt = 4, isBind = true }, { sid = 40057, cnt = 4 } }, level = 3 },
		{ reward = { { sid = 40081, cnt = 8, isBind = true }, { sid = 40057, cnt = 8 } }, level = 5 },
	},
	gjjj = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 30042, cnt = 2, isbind = true }, total = 300, reqGjLvl = 1 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 30042, cnt = 5, isbind = true }, total = 100, reqGjLvl = 2 },
		{ { type = 0, sid = 30003, cnt = 10, isbind = true }, { type = 0, sid = 30042, cnt = 10, isbind = true }, total = 20, reqGjLvl = 4 },
	},
	lxjj = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 30042, cnt = 2, isbind = true }, total = 300, reqLxLvl = 1 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 30042, cnt = 5, isbind = true }, total = 100, reqLxLvl = 2 },
		{ { type = 0, sid = 30003, cnt = 10, isbind = true }, { type = 0, sid = 30042, cnt = 10, isbind = true }, total = 20, reqLxLvl = 4 },
	},
	hsjj = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 51031, cnt = 2, isbind = true }, total = 300, reqHsLvl = 20 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 51031, cnt = 5, isbind = true }, total = 100, reqHsLvl = 60 },
		{ { type = 0, sid = 30003, cnt = 10, isbind = true }, { type = 0, sid = 51031, cnt = 10, isbind = true }, total = 20, reqHsLvl = 150 },
	},
	longhun = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 51008, cnt = 4, isbind = true }, reqLvl = 10 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 51008, cnt = 10, isbind = true }, reqLvl = 30 },
		{ { type = 0, sid = 30003, cnt = 10, isbind = true }, { type = 0, sid = 51008, cnt = 20, isbind = true }, reqLvl = 60 },
	},
	ljcz = {
		{ { type = 0, sid = 30003, cnt = 1, isbind = true }, { type = 0, sid = 51008, cnt = 1, isbind = true }, { type = 0, sid = 51031, cnt = 1, isbind = true }, reqLjczCnt = 100 },
		{ { type = 0, sid = 30003, cnt = 3, isbind = true }, { type = 0, sid = 51008, cnt = 3, isbind = true }, { type = 0, sid = 51031, cnt = 3, isbind = true }, reqLjczCnt = 500 },
		{ { type = 0, sid = 30003, cnt = 8, isbind = true }, { type = 0, sid = 51008, cnt = 8, isbind = true }, { type = 0, sid = 51031, cnt = 8, isbind = true }, reqLjczCnt = 2000 },
		{ { type = 0, sid = 30003, cnt = 20, isbind = true }, { type = 0, sid = 51008, cnt = 20, isbind = true }, { type = 0, sid = 51031, cnt = 20, isbind = true }, reqLjczCnt = 5000 },
		{ { type = 0, sid = 30003, cnt = 50, isbind = true }, { type = 0, sid = 51008, cnt = 50, isbind = true }, { type = 0, sid = 51031, cnt = 50, isbind = true }, reqLjczCnt = 20000 },
	},
	ljxf = {
		{ { sid = 40005, cnt = 5, isbind = true }, { sid = 51032, cnt = 1, isbind = true }, reqLjczCnt = 200 },
		{ { sid = 40005, cnt = 15, isbind = true }, { sid = 51032, cnt = 3, isbind = true }, reqLjczCnt = 1000 },
		{ { sid = 40005, cnt = 40, isbind = true }, { sid = 51032, cnt = 8, isbind = true }, reqLjczCnt = 3000 },
		{ { sid = 40005, cnt = 100, isbind = true }, { sid = 51032, cnt = 20, isbind = true }, reqLjczCnt = 10000 },
	},
	lxcz = {
		{ { sid = 30003, cnt = 1, isBind = true }, { sid = 51008, cnt = 2, isBind = true } },
		{ { sid = 30003, cnt = 2, isBind = true }, { sid = 51008, cnt = 4, isBind = true } },
		{ { sid = 30003, cnt = 3, isBind = true }, { sid = 51008, cnt = 6, isBind = true } },
		{ { sid = 30003, cnt = 4, isBind = true }, { sid = 51008, cnt = 8, isBind = true } },
		{ { sid = 30003, cnt = 5, isBind = true }, { sid = 51008, cnt = 10, isBind = true } },
		{ { sid = 30003, cnt = 6, isBind = true }, { sid = 51008, cnt = 12, isBind = true } },
		{ { sid = 30003, cnt = 7, isBind = true }, { sid = 51008, cnt = 14, isBind = true } },
	},
	all_player_vip = {
		{ aims = 50, allReward = 30003, datax = 1, aisBind = 1, vipReward = 30042, datay = 1, visBind = 1 },
		{ aims = 200, allReward = 30003, datax = 2, aisBind = 1, vipReward = 30042, datay = 2, visBind = 1 },
		{ aims = 500, allReward = 30003, datax = 4, aisBind = 1, vipReward = 30042, datay = 4, visBind = 1 },
		{ aims = 1000, allReward = 30003, datax = 8, aisBind = 1, vipReward = 30042, datay = 8, visBind = 1 },
	},
	picture = {
		{ name = "拥有2张1级图鉴", reqlevel = 1, reqcnt = 2, rewardcnt = 300, reward = { { sid = 30042, cnt = 1, isBind = true } } },
		{ name = "拥有3张2级图鉴", reqlevel = 2, reqcnt = 3, rewardcnt = 100, reward = { { sid = 30042, cnt = 2, isBind = true } } },
		{ name = "拥有2张紫色图鉴", reqquality = 3, reqcnt = 2, rewardcnt = 50, reward = { { sid = 30042, cnt = 3, isBind = true } } },
		{ name = "拥有5张5级图鉴", reqlevel = 5, reqcnt = 5, rewardcnt = 10, reward = { { sid = 30042, cnt = 8, isBind = true } } },
	},
	-- Packs, each a ladder of gift items.
	tehui = {
		{ name = "主宰特惠礼包", rewards = { { sid = 53104, gold = 188 }, { sid = 53102, gold = 388 }, { sid = 53103, gold = 888 } } },
		{ name = "光翼特惠礼包", rewards = { { sid = 53105, gold = 208 }, { sid = 53102, gold = 408 }, { sid = 53103, gold = 888 } } },
		{ name = "强化特惠礼包", rewards = { { sid = 53106, gold = 228 }, { sid = 53102, gold = 428 }, { sid = 53103, gold = 888 } } },
		{ name = "神装特惠礼包", rewards = { { sid = 53107, gold = 248 }, { sid = 53102, gold = 448 }, { sid = 53103, gold = 888 } } },
		{ name = "战魂特惠礼包", rewards = { { sid = 53108, gold = 268 }, { sid = 53102, gold = 468 }, { sid = 53103, gold = 888 } } },
		{ name = "火石特惠礼包", rewards = { { sid = 53109, gold = 288 }, { sid = 53102, gold = 488 }, { sid = 53103, gold = 888 } } },
	},
	-- Limited offers: os_items by the day of the first week, items by the weekday after it.
	xsth = {
		{
			os_items = { BgPic = "xsth_word", { sid = 30003, cnt = 5, isBind = true, oldprice = 180, nowprice = 60 }, { sid = 40005, cnt = 20, oldprice = 240, nowprice = 80 }, { sid = 51008, cnt = 5, oldprice = 297, nowprice = 99 } },
			items = { BgPic = "xsth_word", { sid = 30042, cnt = 2, isBind = true, oldprice = 360, nowprice = 120 }, { sid = 51031, cnt = 5, oldprice = 450, nowprice = 150 }, { sid = 50261, cnt = 3, oldprice = 270, nowprice = 90 } },
		},
		{
			os_items = { BgPic = "xsth_word", { sid = 40005, cnt = 20, isBind = true, oldprice = 240, nowprice = 80 }, { sid = 51008, cnt = 5, oldprice = 297, nowprice = 99 }, { sid = 30042, cnt = 2, oldprice = 360, nowprice = 120 } },
			items = { BgPic = "xsth_word", { sid = 51031, cnt = 5, isBind = true, oldprice = 450, nowprice = 150 }, { sid = 50261, cnt = 3, oldprice = 270, nowprice = 90 }, { sid = 51032, cnt = 5, oldprice = 450, nowprice = 150 } },
		},
		{
			os_items = { BgPic = "xsth_word", { sid = 51008, cnt = 5, isBind = true, oldprice = 297, nowprice = 99 }, { sid = 30042, cnt = 2, oldprice = 360, nowprice = 120 }, { sid = 51031, cnt = 5, oldprice = 450, nowprice = 150 } },
			items = { BgPic = "xsth_word", { sid = 50261, cnt = 3, isBind = true, oldprice = 270, nowprice = 90 }, { sid = 51032, cnt = 5, oldprice = 450, nowprice = 150 }, { sid = 50127, cnt = 1, oldprice = 300, nowprice = 100 } },
		},
		{
			os_items = { BgPic = "xsth_word", { sid = 30042, cnt = 2, isBind = true, oldprice = 360, nowprice = 120 }, { sid = 51031, cnt = 5, oldprice = 450, nowprice = 150 }, { sid = 50261, cnt = 3, oldprice = 270, nowprice = 90 } },
			items = { BgPic = "xsth_word", { sid = 51032, cnt = 5, isBind = true, oldprice = 450, nowprice = 150 }, { sid = 50127, cnt = 1, oldprice = 300, nowprice = 100 }, { sid = 30003, cnt = 5, oldprice = 180, nowprice = 60 } },
		},
		{
			os_items = { BgPic = "xsth_word", { sid = 51031, cnt = 5, isBind = true, oldprice = 450, nowprice = 150 }, { sid = 50261, cnt = 3, oldprice = 270, nowprice = 90 }, { sid = 51032, cnt = 5, oldprice = 450, nowprice = 150 } },
			items = { BgPic = "xsth_word", { sid = 50127, cnt = 1, isBind = true, oldprice = 300, nowprice = 100 }, { sid = 30003, cnt = 5, oldprice = 180, nowprice = 60 }, { sid = 40005, cnt = 20, oldprice = 240, nowprice = 80 } },
		},
		{
			os_items = { BgPic = "xsth_word", { sid = 50261, cnt = 3, isBind = true, oldprice = 270, nowprice = 90 }, { sid = 51032, cnt = 5, oldprice = 450, nowprice = 150 }, { sid = 50127, cnt = 1, oldprice = 300, nowprice = 100 } },
			items = { BgPic = "xsth_word", { sid = 30003, cnt = 5, isBind = true, oldprice = 180, nowprice = 60 }, { sid = 40005, cnt = 20, oldprice = 240, nowprice = 80 }, { sid = 51008, cnt = 5, oldprice = 297, nowprice = 99 } },
		},
		{
			os_items = { BgPic = "xsth_word", { sid = 51032, cnt = 5, isBind = true, oldprice = 450, nowprice = 150 }, { sid = 50127, cnt = 1, oldprice = 300, nowprice = 100 }, { sid = 30003, cnt = 5, oldprice = 180, nowprice = 60 } },
			items = { BgPic = "xsth_word", { sid = 40005, cnt = 20, isBind = true, oldprice = 240, nowprice = 80 }, { sid = 51008, cnt = 5, oldprice = 297, nowprice = 99 }, { sid = 30042, cnt = 2, oldprice = 360, nowprice = 120 } },
		},
	},
	everyoneboss = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 40005, cnt = 5, isbind = true }, { type = 0, sid = 51009, cnt = 1 } },
		{ { type = 0, sid = 30003, cnt = 4, isbind = true }, { type = 0, sid = 51008, cnt = 10, isbind = true }, { type = 0, sid = 51009, cnt = 2 } },
		{ { type = 0, sid = 30003, cnt = 6, isbind = true }, { type = 0, sid = 51031, cnt = 15, isbind = true }, { type = 0, sid = 51009, cnt = 3 } },
		{ { type = 0, sid = 30003, cnt = 8, isbind = true }, { type = 0, sid = 51032, cnt = 20, isbind = true }, { type = 0, sid = 51009, cnt = 4 } },
	},
	dayily_recharge = {
		{ giftid = 53101, rewards = { { sid = 30003, cnt = 1, isbind = 1 }, { sid = 51008, cnt = 2 } } },
		{ giftid = 53101, rewards = { { sid = 30003, cnt = 2, isbind = 1 }, { sid = 51008, cnt = 4 } } },
		{ giftid = 53101, rewards = { { sid = 30003, cnt = 3, isbind = 1 }, { sid = 51008, cnt = 6 } } },
		{ giftid = 53102, rewards = { { sid = 30003, cnt = 4, isbind = 1 }, { sid = 51008, cnt = 8 } } },
		{ giftid = 53102, rewards = { { sid = 30003, cnt = 5, isbind = 1 }, { sid = 51008, cnt = 10 } } },
		{ giftid = 53102, rewards = { { sid = 30003, cnt = 6, isbind = 1 }, { sid = 51008, cnt = 12 } } },
		{ giftid = 53103, rewards = { { sid = 30003, cnt = 7, isbind = 1 }, { sid = 51008, cnt = 14 } } },
	},
	tjhk = {
		{ { { sid = 30003, cnt = 1, isBind = true } }, { { sid = 30003, cnt = 3, isBind = true } }, { { sid = 30003, cnt = 6, isBind = true } } },
		{ { { sid = 51031, cnt = 1, isBind = true } }, { { sid = 51031, cnt = 3, isBind = true } }, { { sid = 51031, cnt = 6, isBind = true } } },
		{ { { sid = 51032, cnt = 1, isBind = true } }, { { sid = 51032, cnt = 3, isBind = true } }, { { sid = 51032, cnt = 6, isBind = true } } },
		{ { { sid = 30042, cnt = 1, isBind = true } }, { { sid = 30042, cnt = 3, isBind = true } }, { { sid = 30042, cnt = 6, isBind = true } } },
	},
	-- By the reward group of the day.
	dbcz = {
		{ rechargeCnt = 6000, reward = { { { type = 0, sid = 30003, cnt = 1, isbind = true }, { type = 0, sid = 40005, cnt = 5, isbind = true } }, later = { { type = 0, sid = 30042, cnt = 1, isbind = true }, { type = 0, sid = 40005, cnt = 10, isbind = true } } } },
		{ rechargeCnt = 30000, reward = { { { type = 0, sid = 30003, cnt = 3, isbind = true }, { type = 0, sid = 40005, cnt = 15, isbind = true } }, later = { { type = 0, sid = 30042, cnt = 3, isbind = true }, { type = 0, sid = 40005, cnt = 30, isbind = true } } } },
		{ rechargeCnt = 98000, reward = { { { type = 0, sid = 30003, cnt = 8, isbind = true }, { type = 0, sid = 40005, cnt = 40, isbind = true } }, later = { { type = 0, sid = 30042, cnt = 8, isbind = true }, { type = 0, sid = 40005, cnt = 80, isbind = true } } } },
	},
	dbcz_days = { 1, 1, 1, 1, 1, 1, 1, "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later", "later" },
}

-- The games of luck.
gdCircleCost = { 60, 300, 680, 1280, 1980, 3280, 6480, 10000 }
gdCircleReward = {
	{ minday = 1, maxday = 7, reward = {
		{ sid = 40005, cnt = 5, isbind = true }, { sid = 40077, cnt = 5, isbind = true },
		{ sid = 51031, cnt = 5, isbind = true }, { sid = 51032, cnt = 5, isbind = true },
		{ sid = 30003, cnt = 5, isbind = true }, { sid = 51008, cnt = 5, isbind = true },
		{ sid = 30042, cnt = 5, isbind = true }, { sid = 50154, cnt = 5, isbind = true },
	} },
}
gdCircleIcon = { "10元宝.png", "20元宝.png", "30元宝.png", "40元宝.png", "50元宝.png", "60元宝.png", "70元宝.png", "80元宝.png" }
gdLuckyDrawTimesReward = {
	{ times = 10, sid = 40077, cnt = 5 }, { times = 20, sid = 51031, cnt = 10 },
	{ times = 30, sid = 51032, cnt = 15 }, { times = 40, sid = 30003, cnt = 20 },
}
gdRichMan = {
	{ reward = {
		{ sid = 40005, cnt = 1, isBind = true }, { sid = 40077, cnt = 2, isBind = true }, { sid = 51031, cnt = 3, isBind = true },
		{ sid = 51032, cnt = 1, isBind = true }, { sid = 30003, cnt = 2, isBind = true }, { sid = 51008, cnt = 3, isBind = true },
		{ sid = 30042, cnt = 1, isBind = true }, { sid = 50154, cnt = 2, isBind = true }, { sid = 40005, cnt = 3, isBind = true },
		{ sid = 40077, cnt = 1, isBind = true }, { sid = 51031, cnt = 2, isBind = true }, { sid = 51032, cnt = 3, isBind = true },
		{ sid = 30003, cnt = 1, isBind = true }, { sid = 51008, cnt = 2, isBind = true }, { sid = 30042, cnt = 3, isBind = true },
		{ sid = 50154, cnt = 1, isBind = true }, { sid = 40005, cnt = 2, isBind = true }, { sid = 40077, cnt = 3, isBind = true },
		{ sid = 51031, cnt = 1, isBind = true }, { sid = 51032, cnt = 2, isBind = true }, { sid = 30003, cnt = 3, isBind = true },
		{ sid = 51008, cnt = 1, isBind = true }, { sid = 30042, cnt = 2, isBind = true }, { sid = 50154, cnt = 3, isBind = true },
		{ sid = 40005, cnt = 1, isBind = true }, { sid = 40077, cnt = 2, isBind = true }, { sid = 51031, cnt = 3, isBind = true },
	} },
	{ reward = {
		{ sid = 40077, cnt = 2, isBind = true }, { sid = 51031, cnt = 3, isBind = true }, { sid = 51032, cnt = 4, isBind = true },
		{ sid = 30003, cnt = 2, isBind = true }, { sid = 51008, cnt = 3, isBind = true }, { sid = 30042, cnt = 4, isBind = true },
		{ sid = 50154, cnt = 2, isBind = true }, { sid = 40005, cnt = 3, isBind = true }, { sid = 40077, cnt = 4, isBind = true },
		{ sid = 51031, cnt = 2, isBind = true }, { sid = 51032, cnt = 3, isBind = true }, { sid = 30003, cnt = 4, isBind = true },
		{ sid = 51008, cnt = 2, isBind = true }, { sid = 30042, cnt = 3, isBind = true }, { sid = 50154, cnt = 4, isBind = true },
		{ sid = 40005, cnt = 2, isBind = true }, { sid = 40077, cnt = 3, isBind = true }, { sid = 51031, cnt = 4, isBind = true },
		{ sid = 51032, cnt = 2, isBind = true }, { sid = 30003, cnt = 3, isBind = true }, { sid = 51008, cnt = 4, isBind = true },
		{ sid = 30042, cnt = 2, isBind = true }, { sid = 50154, cnt = 3, isBind = true }, { sid = 40005, cnt = 4, isBind = true },
		{ sid = 40077, cnt = 2, isBind = true }, { sid = 51031, cnt = 3, isBind = true }, { sid = 51032, cnt = 4, isBind = true },
	} },
}
gdRichManRecharge = { 60, 100, 200 }
gdRichManScore = {
	{ score = 5, reward = { { sid = 40005, cnt = 5, isBind = true } } },
	{ score = 20, reward = { { sid = 40077, cnt = 5, isBind = true } } },
	{ score = 50, reward = { { sid = 51031, cnt = 5, isBind = true } } },
	{ score = 100, reward = { { sid = 51032, cnt = 5, isBind = true } } },
	{ score = 200, reward = { { sid = 30003, cnt = 5, isBind = true } } },
	{ score = 300, reward = { { sid = 30042, cnt = 5, isBind = true } } },
}
gdBeastCard = {
	{ reward = { { id = 51053, bind = 1 }, { id = 51054, bind = 1 }, { id = 51055, bind = 1 }, { id = 40005 } } },
	{ reward = { { id = 51056, bind = 1 }, { id = 51057, bind = 1 }, { id = 51058, bind = 1 }, { id = 40077 } } },
	{ reward = { { id = 51059, bind = 1 }, { id = 51060, bind = 1 }, { id = 51061, bind = 1 }, { id = 51031 } } },
	{ reward = { { id = 51062, bind = 1 }, { id = 51063, bind = 1 }, { id = 51064, bind = 1 }, { id = 51032 } } },
}
gdBeastCardConvert = {
	{ id = 1, cost = { { sid = 51053, cnt = 1 }, { sid = 51054, cnt = 1 }, { sid = 51055, cnt = 1 } }, reward = { { sid = 40005, cnt = 7, isBind = true } } },
	{ id = 2, cost = { { sid = 51056, cnt = 1 }, { sid = 51057, cnt = 1 }, { sid = 51058, cnt = 1 }, { sid = 51059, cnt = 1 } }, reward = { { sid = 40077, cnt = 9, isBind = true } } },
	{ id = 3, cost = { { sid = 51060, cnt = 1 }, { sid = 51061, cnt = 1 }, { sid = 51062, cnt = 1 }, { sid = 51063, cnt = 1 }, { sid = 51064, cnt = 1 } }, reward = { { sid = 51031, cnt = 11, isBind = true } } },
	{ id = 4, cost = {  }, reward = { { sid = 51032, cnt = 1, isBind = true } } },
}
gdJbp = {
	{ useGold = 100, ChargeGold = 0, getGold = "110-180" },
	{ useGold = 200, ChargeGold = 300, getGold = "210-360" },
	{ useGold = 300, ChargeGold = 600, getGold = "310-540" },
	{ useGold = 400, ChargeGold = 900, getGold = "410-720" },
	{ useGold = 500, ChargeGold = 1200, getGold = "510-900" },
	{ useGold = 600, ChargeGold = 1500, getGold = "610-1080" },
	{ useGold = 700, ChargeGold = 1800, getGold = "710-1260" },
	{ useGold = 800, ChargeGold = 2100, getGold = "810-1440" },
	{ useGold = 900, ChargeGold = 2400, getGold = "910-1620" },
	{ useGold = 1000, ChargeGold = 2700, getGold = "1010-1800" },
}

-- The daily recharge, in bands up to a day of the server. A tier asks for today's amount and gives a pack.
gdMRCZ = {
	{ reqdays = 7, rewards = { { req = 6000, sid = 53101 }, { req = 30000, sid = 53102 }, { req = 100000, sid = 53103 } } },
	{ reqdays = 30, rewards = { { req = 10000, sid = 53102 }, { req = 100000, sid = 53103 } } },
}

-- The bosses that everyone may kill for a reward, four to a group.
gdQMBossIDByIdx = {
	203, 205, 3206, 4105, 205, 3206, 4105, 4903, 3206, 4105, 4903, 5052, 4903, 5052, 5401, 5408,
}
