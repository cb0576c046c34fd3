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
