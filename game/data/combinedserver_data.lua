-- The days of the events after a merge, by event; the day of the merge is the first.
gdMergeEventTime = {
	[2] = { begin_day = 1, end_day = 7 },
	[3] = { begin_day = 1, end_day = 7 },
	[4] = { begin_day = 1, end_day = 7 },
	[5] = { begin_day = 1, end_day = 7 },
	[6] = { begin_day = 1, end_day = 7 },
	[7] = { begin_day = 1, end_day = 7 },
	[8] = { begin_day = 1, end_day = 7 },
	[9] = { begin_day = 1, end_day = 7 },
	[10] = { begin_day = 1, end_day = 7 },
	[15] = { begin_day = 1, end_day = 7 },
}

-- The tabs of these events, as in gdOpenServerTime. A window's last day is the one that begins at its end.
gdMergeServerTime = {
	panelstr = {
		"OS_bsfpHFPanel", "MS_qianghuaPanel", "MS_wingPanel", "MS_herolevelPanel",
		"MS_zhuhunPanel", "MS_FiveElementsPanel", "MS_ArtifactPanel", "MS_myLeiJiChongZhiPanel",
		"MS_myLeiJiXiaoFeiPanel", "MS_myLXchongzhiPanel", "OS_gczPanel", "OS_czxbPanel",
		"MS_mysbjyPanel", "MS_myszgmPanel", "MS_myZjdPanel", "OS_KFRechargeRankPanel",
	},
	btDataNor = {
		"sel/神兽翻牌", "sel/强化竞赛", "sel/羽翼竞赛", "sel/战魂竞赛",
		"sel/铸魂竞赛", "sel/五行竞赛", "sel/神器竞赛", "sel/累计充值",
		"sel/累计消费", "sel/连续充值", "sel/龙城争霸", "sel/充值寻宝",
		"sel/双倍经验", "sel/时装购买", "sel/砸金蛋", "sel/充值排行",
	},
	btDataSel = {
		"神兽翻牌", "强化竞赛", "羽翼竞赛", "战魂竞赛",
		"铸魂竞赛", "五行竞赛", "神器竞赛", "累计充值",
		"累计消费", "连续充值", "龙城争霸", "充值寻宝",
		"双倍经验", "时装购买", "砸金蛋", "充值排行",
	},
	sequenceID = {
		1, 2, 3, 4,
		5, 6, 7, 8,
		9, 10, 11, 12,
		13, 14, 15, 16,
	},
	activitytime = {
		{ 0, 518400 }, { 0, 518400 }, { 0, 518400 }, { 0, 518400 },
		{ 0, 518400 }, { 0, 518400 }, { 0, 518400 }, { 0, 518400 },
		{ 0, 518400 }, { 0, 518400 }, { 0, 172800 }, { 0, 518400 },
		{ 0, 0 }, { 0, 518400 }, { 0, 518400 }, { 0, 518400 },
	},
}

-- Their rewards, as in gdOpenServerData. Each of the three merges has lists of its own for recharging and spending.
gdMergeServerData = {
	qhjj = {
		{ { type = 0, sid = 30042, cnt = 2, isbind = true }, { type = 0, sid = 40005, cnt = 10, isbind = true }, total = 500, reqLvl = 20 },
		{ { type = 0, sid = 30042, cnt = 5, isbind = true }, { type = 0, sid = 40005, cnt = 25, isbind = true }, total = 100, reqLvl = 60 },
		{ { type = 0, sid = 30042, cnt = 10, isbind = true }, { type = 0, sid = 40005, cnt = 50, isbind = true }, total = 20, reqLvl = 120 },
	},
	wing = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 51008, cnt = 4, isbind = true }, total = 500, reqLvl = 1 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 51008, cnt = 10, isbind = true }, total = 100, reqLvl = 2 },
		{ { type = 0, sid = 30003, cnt = 10, isbind = true }, { type = 0, sid = 51008, cnt = 20, isbind = true }, total = 20, reqLvl = 5 },
	},
	hero = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 51008, cnt = 4, isbind = true }, total = 500, reqLvl = 1 },
		{ { type = 0, sid = 30003, cnt = 5, isbind = true }, { type = 0, sid = 51008, cnt = 10, isbind = true }, total = 100, reqLvl = 2 },
		{ { type = 0, sid = 30003, cnt = 10, isbind = true }, { type = 0, sid = 51008, cnt = 20, isbind = true }, total = 20, reqLvl = 6 },
	},
	zhjj = {
		{ { type = 0, sid = 51031, cnt = 2, isbind = true }, total = 500, reqLvl = 10 },
		{ { type = 0, sid = 51031, cnt = 5, isbind = true }, total = 100, reqLvl = 30 },
		{ { type = 0, sid = 51031, cnt = 10, isbind = true }, total = 20, reqLvl = 60 },
	},
	wxjj = {
		{ { type = 0, sid = 30042, cnt = 2, isbind = true }, { type = 0, sid = 40005, cnt = 10, isbind = true }, total = 500, reqLvl = 10 },
		{ { type = 0, sid = 30042, cnt = 5, isbind = true }, { type = 0, sid = 40005, cnt = 25, isbind = true }, total = 100, reqLvl = 50 },
		{ { type = 0, sid = 30042, cnt = 10, isbind = true }, { type = 0, sid = 40005, cnt = 50, isbind = true }, total = 20, reqLvl = 100 },
	},
	sqjj = {
		{ { type = 0, sid = 51032, cnt = 2, isbind = true }, total = 500, reqLvl = 1000 },
		{ { type = 0, sid = 51032, cnt = 5, isbind = true }, total = 100, reqLvl = 5000 },
		{ { type = 0, sid = 51032, cnt = 10, isbind = true }, total = 20, reqLvl = 20000 },
	},
	ljcz1 = {
		{ { type = 0, sid = 30003, cnt = 1, isbind = true }, { type = 0, sid = 51031, cnt = 1, isbind = true }, { type = 0, sid = 51032, cnt = 1, isbind = true }, reqLjczCnt = 100 },
		{ { type = 0, sid = 30003, cnt = 3, isbind = true }, { type = 0, sid = 51031, cnt = 3, isbind = true }, { type = 0, sid = 51032, cnt = 3, isbind = true }, reqLjczCnt = 500 },
		{ { type = 0, sid = 30003, cnt = 8, isbind = true }, { type = 0, sid = 51031, cnt = 8, isbind = true }, { type = 0, sid = 51032, cnt = 8, isbind = true }, reqLjczCnt = 2000 },
	},
	ljxf1 = {
		{ { type = 0, sid = 30042, cnt = 1, isbind = true }, { type = 0, sid = 40005, cnt = 5, isbind = true }, reqLjczCnt = 100 },
		{ { type = 0, sid = 30042, cnt = 3, isbind = true }, { type = 0, sid = 40005, cnt = 15, isbind = true }, reqLjczCnt = 1000 },
		{ { type = 0, sid = 30042, cnt = 8, isbind = true }, { type = 0, sid = 40005, cnt = 40, isbind = true }, reqLjczCnt = 3000 },
	},
	lxcz1 = {
		{ { sid = 30003, cnt = 1, isBind = true }, { sid = 51008, cnt = 2, isBind = true } },
		{ { sid = 30003, cnt = 2, isBind = true }, { sid = 51008, cnt = 4, isBind = true } },
		{ { sid = 30003, cnt = 3, isBind = true }, { sid = 51008, cnt = 6, isBind = true } },
		{ { sid = 30003, cnt = 4, isBind = true }, { sid = 51008, cnt = 8, isBind = true } },
	},
	ljcz2 = {
		{ { type = 0, sid = 30003, cnt = 2, isbind = true }, { type = 0, sid = 51008, cnt = 4, isbind = true }, reqLjczCnt = 100 },
		{ { type = 0, sid = 30003, cnt = 6, isbind = true }, { type = 0, sid = 51008, cnt = 12, isbind = true }, reqLjczCnt = 500 },
	},
	ljxf2 = {
		{ { type = 0, sid = 30042, cnt = 2, isbind = true }, { type = 0, sid = 40005, cnt = 10, isbind = true }, reqLjczCnt = 100 },
		{ { type = 0, sid = 30042, cnt = 6, isbind = true }, { type = 0, sid = 40005, cnt = 30, isbind = true }, reqLjczCnt = 1000 },
	},
	lxcz2 = {
		{ { sid = 30003, cnt = 1, isBind = true }, { sid = 51008, cnt = 2, isBind = true } },
		{ { sid = 30003, cnt = 2, isBind = true }, { sid = 51008, cnt = 4, isBind = true } },
	},
	ljcz3 = {
		{ { type = 0, sid = 30003, cnt = 3, isbind = true }, { type = 0, sid = 51008, cnt = 6, isbind = true }, reqLjczCnt = 100 },
		{ { type = 0, sid = 30003, cnt = 9, isbind = true }, { type = 0, sid = 51008, cnt = 18, isbind = true }, reqLjczCnt = 500 },
	},
	ljxf3 = {
		{ { type = 0, sid = 30042, cnt = 3, isbind = true }, { type = 0, sid = 40005, cnt = 15, isbind = true }, reqLjczCnt = 100 },
		{ { type = 0, sid = 30042, cnt = 9, isbind = true }, { type = 0, sid = 40005, cnt = 45, isbind = true }, reqLjczCnt = 1000 },
	},
	lxcz3 = {
		{ { sid = 30003, cnt = 1, isBind = true }, { sid = 51008, cnt = 2, isBind = true } },
		{ { sid = 30003, cnt = 2, isBind = true }, { sid = 51008, cnt = 4, isBind = true } },
	},
}
