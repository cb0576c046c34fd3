-- The festivals. For each tab: its page, its pictures while it is chosen (Nor) and while it is not (Sel), and its slot.
-- timeID: by slot, the world property with its begin and its end.
gdSummerActData = {
	panelstr = { "OR_SummerTehuiPanel", "OR_SummerCjPanel", "OR_doubelexpPanel", "OR_SummerZjdPanel" },
	btDataNor = { "sel/夏日特惠", "sel/清凉时装", "sel/双倍经验", "sel/砸金蛋" },
	btDataSel = { "夏日特惠", "清凉时装", "双倍经验", "砸金蛋" },
	sequenceID = { 1, 2, 3, 4 },
	timeID = { 7871, 7872, 7870, 7869 },
	activitytime = { { 0, 604800 }, { 0, 604800 }, { 0, 604800 }, { 0, 604800 } },
}
gdValentineActData = {
	panelstr = { "OQ_qixichestPanel", "OQ_jinzhuPanel", "OR_doubelexpPanel", "OQ_RechargeRankPanel", "OR_SummerWingPanel" },
	btDataNor = { "sel/登录宝箱", "sel/金猪送礼", "sel/双倍经验", "sel/充值排行", "sel/光翼礼包" },
	btDataSel = { "登录宝箱", "金猪送礼", "双倍经验", "充值排行", "光翼礼包" },
	sequenceID = { 1, 2, 3, 4, 5 },
	timeID = { 7873, 7873, 7870, 7873, 7872 },
}
gdTeachersDayActData = {
	panelstr = {
		"OT_doubelexpPanel", "Com_ReRankPanel", "OT_ClothshowPanel", "Com_LjRechargePanel", "OT_WingsPanel",
		"Com_zjdPanel", "OT_cydPanel",
	},
	btDataNor = {
		"sel/双倍经验", "sel/充值排行", "sel/时装展示", "sel/累计充值", "sel/光翼特卖",
		"sel/砸金蛋", "sel/新图预告",
	},
	btDataSel = {
		"双倍经验", "充值排行", "时装展示", "累计充值", "光翼特卖",
		"砸金蛋", "新图预告",
	},
	sequenceID = { 1, 3, 2, 4, 5, 6, 7 },
	timeID = { 7875, 7874, 7874, 7874, 7876, 7869, 7874 },
}
gdMidAutumnData = {
	panelstr = { "OM_caishenPanel", "OM_doubelexpPanel", "OM_ZhuzaijingpoPanel" },
	btDataNor = { "sel/金猪送礼", "sel/双倍经验", "sel/限时特卖" },
	btDataSel = { "金猪送礼", "双倍经验", "限时特卖" },
	sequenceID = { 1, 2, 3 },
	timeID = { 7877, 7878, 7877 },
}
gdnationalday_data = {
	panelstr = { "ON_LXchongzhiPanel", "ON_LjRechargePanel", "ON_ReRankPanel", "ON_ZanJinDanPanel", "ON_DoubleexpPanel" },
	btDataNor = { "sel/连续充值", "sel/累计充值", "sel/充值排行", "sel/砸金蛋", "sel/双倍经验" },
	btDataSel = { "连续充值", "累计充值", "充值排行", "砸金蛋", "双倍经验" },
	sequenceID = { 2, 5, 1, 3, 4 },
	timeID = { 7880, 7879, 7882, 7881, 7879 },
}
gdDouNfData = {
	panelstr = {
		"OD_ZanJinDanPanel", "OD_caishenPanel", "OD_DoubleexpPanel", "OD_SummerCjPanel", "OD_qixichestPanel",
		"OD_guangyitemaiPanel",
	},
	btDataNor = {
		"sel/砸金蛋", "sel/金猪送礼", "sel/双倍经验", "sel/重阳时装", "sel/登录宝箱",
		"sel/光翼特卖",
	},
	btDataSel = {
		"砸金蛋", "金猪送礼", "双倍经验", "重阳时装", "登录宝箱",
		"光翼特卖",
	},
	sequenceID = { 1, 2, 3, 4, 5, 6 },
	timeID = { 7883, 7885, 7884, 7888, 7886, 7887 },
}
gdHalloweenData = {
	panelstr = {
		"OH_caishenPanel", "OH_ZanJinDanPanel", "OH_RechargeRankPanel", "OH_DoubleexpPanel", "OH_DenglubaoxiangPanel",
		"OH_ZhuzaijingpoPanel", "OH_BiyuduihuanPanel",
	},
	btDataNor = {
		"sel/金猪送礼", "sel/砸金蛋", "sel/充值排行", "sel/双倍经验", "sel/登录宝箱",
		"sel/限时特卖", "sel/碧玉兑换",
	},
	btDataSel = {
		"金猪送礼", "砸金蛋", "充值排行", "双倍经验", "登录宝箱",
		"限时特卖", "碧玉兑换",
	},
	sequenceID = { 2, 1, 7, 3, 4, 5, 6 },
	timeID = { 7890, 7892, 7891, 7893, 7894, 7892, 7895 },
}
gdHalloweenTime = {
	{ actName = "金猪送礼" },
	{ actName = "砸金蛋" },
	{ actName = "充值排行" },
	{ actName = "双倍经验" },
	{ actName = "登录宝箱" },
	{ actName = "限时特卖" },
	{ actName = "碧玉兑换" },
}
gdThanksgivingData = {
	panelstr = {
		"OG_ZaJinDanPanel", "OG_CaiShenPanel", "OG_DoubleEXP", "OG_DengLuPanel", "OG_ZheKouSel",
		"OG_XiaoFeiRank",
	},
	btDataNor = {
		"sel/砸金蛋", "sel/金猪送礼", "sel/双倍经验", "sel/登录宝箱", "sel/折扣特卖",
		"sel/消费排行",
	},
	btDataSel = {
		"砸金蛋", "金猪送礼", "双倍经验", "登录宝箱", "折扣特卖",
		"消费排行",
	},
	sequenceID = { 1, 2, 3, 4, 5, 6 },
	timeID = { 7896, 7898, 7897, 7899, 7900, 7901 },
}
gdDoubleElevenData = {
	panelstr = {
		"OE_ZaJinDanPanel", "OG_DengLuPanel", "OE_KuangHuanPanel", "OE_DoubleCharge", "OE_ZheKouTeMaiPanel",
		"OX_AdverPanel", "OE_RechargeRankPanel",
	},
	btDataNor = {
		"sel/砸金蛋", "sel/登录宝箱", "sel/商城狂欢", "sel/双倍充值", "sel/折扣特卖",
		"sel/新图开放", "sel/消费排行",
	},
	btDataSel = {
		"砸金蛋", "登录宝箱", "商城狂欢", "双倍充值", "折扣特卖",
		"新图开放", "消费排行",
	},
	sequenceID = { 1, 2, 9, 13, 10, 14, 15 },
	timeID = { 7903, 7905, 7902, 7902, 7902, 7902, 7902, 7902, 7902, 7931, 7902, 7902, 7904, 7902, 7906 },
}
gdDoubledenierData = {
	panelstr = {
		"OK_DengLuPanel", "OK_ZaJinDanPanel", "OK_myfationPanel", "OK_myfationPanel", "OK_myfationPanel",
		"OK_CaiShenPanel", "OK_DoubleExp", "OK_RechargeRankPanel", "OK_XiaoFeiRank", "OK_ZheKouTeMaiPanel",
	},
	btDataNor = {
		"sel/登录宝箱", "sel/砸金蛋", "sel/时装特卖", "sel/幻武特卖", "sel/称号特卖",
		"sel/金猪送礼", "sel/双倍经验", "sel/充值排行", "sel/消费排行", "sel/折扣特卖",
	},
	btDataSel = {
		"登录宝箱", "砸金蛋", "时装特卖", "幻武特卖", "称号特卖",
		"金猪送礼", "双倍经验", "充值排行", "消费排行", "折扣特卖",
	},
	sequenceID = { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10 },
	timeID = { 7910, 7907, 7912, 7912, 7912, 7909, 7908, 7913, 7914, 7911 },
}
gdHappyNewYearData = {
	panelstr = {
		"OY_OnLinePanel", "OY_DoubleCharge", "OY_DengLuPanel", "OY_zajindan", "OY_myfationPanel",
		"OY_myfationPanel", "OY_myfationPanel", "OT_LianxuChongZhiPanel", "OY_NewYearRedbag", "OY_CaiShenPanel",
		"OY_DoubleEXP", "OY_KuangHuanPanel", "OY_ChargeRank", "OY_XiaoFeiRank",
	},
	btDataNor = {
		"sel/在线奖励", "sel/双倍充值", "sel/登录宝箱", "sel/砸金蛋", "sel/时装特卖",
		"sel/幻武特卖", "sel/称号特卖", "sel/连续充值", "sel/新春红包", "sel/金猪送礼",
		"sel/双倍经验", "sel/商城狂欢", "sel/充值排行", "sel/消费排行",
	},
	btDataSel = {
		"在线奖励", "双倍充值", "登录宝箱", "砸金蛋", "时装特卖",
		"幻武特卖", "称号特卖", "连续充值", "新春红包", "金猪送礼",
		"双倍经验", "商城狂欢", "充值排行", "消费排行",
	},
	sequenceID = { 12, 11, 1, 2, 3, 4, 5, 15, 10, 6, 7, 13, 8, 9 },
	timeID = { 7920, 7917, 7922, 7922, 7922, 7919, 7918, 7926, 7927, 7923, 7925, 7921, 7924, 7931, 7930 },
}

-- What they sell. The rows of a daily sale go by its day; in the cell of a look, m and f are for men and women.
gdWingSale = {
	{ sid = 40077, cnt = 10, original_price = 400, current_price = 198 },
	{ sid = 51008, cnt = 20, original_price = 600, current_price = 298 },
	{ sid = 40077, cnt = 30, original_price = 1000, current_price = 498 },
	{ sid = 51008, cnt = 40, original_price = 1200, current_price = 598 },
	{ sid = 40077, cnt = 50, original_price = 2000, current_price = 980 },
	{ sid = 51008, cnt = 60, original_price = 3200, current_price = 1580 },
	{ sid = 40077, cnt = 70, original_price = 4000, current_price = 1980 },
}
gdSoulSale = {
	{ sid = 51031, cnt = 10, original_price = 400, current_price = 198 },
	{ sid = 51032, cnt = 20, original_price = 600, current_price = 298 },
	{ sid = 51031, cnt = 30, original_price = 1000, current_price = 498 },
	{ sid = 51032, cnt = 40, original_price = 1200, current_price = 598 },
	{ sid = 51031, cnt = 50, original_price = 2000, current_price = 980 },
	{ sid = 51032, cnt = 60, original_price = 3200, current_price = 1580 },
	{ sid = 51031, cnt = 70, original_price = 4000, current_price = 1980 },
}
gdThanksgivingDominateSale = {
	{ sid = 51033, cnt = 10, original_price = 400, current_price = 198 },
	{ sid = 51039, cnt = 20, original_price = 600, current_price = 298 },
	{ sid = 51033, cnt = 30, original_price = 1000, current_price = 498 },
	{ sid = 51039, cnt = 40, original_price = 1200, current_price = 598 },
	{ sid = 51033, cnt = 50, original_price = 2000, current_price = 980 },
	{ sid = 51039, cnt = 60, original_price = 3200, current_price = 1580 },
	{ sid = 51033, cnt = 70, original_price = 4000, current_price = 1980 },
}
gdDoubledenierDominateSale = {
	{ sid = 30042, cnt = 10, original_price = 400, current_price = 198 },
	{ sid = 51002, cnt = 20, original_price = 600, current_price = 298 },
	{ sid = 30042, cnt = 30, original_price = 1000, current_price = 498 },
	{ sid = 51002, cnt = 40, original_price = 1200, current_price = 598 },
	{ sid = 30042, cnt = 50, original_price = 2000, current_price = 980 },
	{ sid = 51002, cnt = 60, original_price = 3200, current_price = 1580 },
	{ sid = 30042, cnt = 70, original_price = 4000, current_price = 1980 },
}
gdDoubledenierGetFasion = { { original_price = 2400, current_price = 1200, reward = { { m = 50540, f = 50541, cnt = 1 } } } }
gdDoubledenierGetHuanWu = { { original_price = 3600, current_price = 1800, reward = { { sid = 50585, cnt = 1 } } } }
gdDoubledenierGetTitle = { { original_price = 600, current_price = 300, reward = { { sid = 50586, cnt = 1 } } } }
gdSummerAct = {
	{ giftID = 53131, oldPrice = 564, newPrice = 188, imgShow = "成长礼包.png", wordShow = "第一天特惠.png" },
	{ giftID = 53132, oldPrice = 1164, newPrice = 388, imgShow = "锻造礼包.png", wordShow = "第二天特惠.png" },
	{ giftID = 53133, oldPrice = 1764, newPrice = 588, imgShow = "飞羽礼包.png", wordShow = "第三天特惠.png" },
	{ giftID = 53131, oldPrice = 2664, newPrice = 888, imgShow = "成长礼包.png", wordShow = "第四天特惠.png" },
	{ giftID = 53132, oldPrice = 3864, newPrice = 1288, imgShow = "锻造礼包.png", wordShow = "第五天特惠.png" },
	{ giftID = 53133, oldPrice = 5064, newPrice = 1688, imgShow = "飞羽礼包.png", wordShow = "第六天特惠.png" },
	{ giftID = 53131, oldPrice = 5664, newPrice = 1888, imgShow = "成长礼包.png", wordShow = "第七天特惠.png" },
}
gdSummerWing = { { giftID = 53105, price = 480 }, { giftID = 53133, price = 980 }, { giftID = 53103, price = 1980 } }
gdValentineDayBoxData = {
	BoxVipData = { [0] = { boxCnt = 1 }, [1] = { boxCnt = 2 }, [2] = { boxCnt = 2 }, [3] = { boxCnt = 3 }, [4] = { boxCnt = 3 }, [5] = { boxCnt = 4 }, [6] = { boxCnt = 4 }, [7] = { boxCnt = 5 }, [8] = { boxCnt = 5 }, [9] = { boxCnt = 6 }, [10] = { boxCnt = 6 }, [11] = { boxCnt = 7 }, [12] = { boxCnt = 7 } },
	KeyData = 50,
	ShowBestData = { { sid = 51049, cnt = 5 }, { sid = 51051, cnt = 5 }, { sid = 51040, cnt = 3 }, { sid = 51042 }, { sid = 30042, cnt = 10 }, { sid = 51008, cnt = 20 } },
}

-- Their rewards. Teachers' Day and National Day share the tiers of all that is recharged.
gTeacherLJCharge = {
	{ { type = 0, sid = 30003, cnt = 1, isbind = true }, { type = 0, sid = 51031, cnt = 1, isbind = true }, { type = 0, sid = 51032, cnt = 1, isbind = true }, reqLjczCnt = 500 },
	{ { type = 0, sid = 30003, cnt = 3, isbind = true }, { type = 0, sid = 51031, cnt = 3, isbind = true }, { type = 0, sid = 51032, cnt = 3, isbind = true }, reqLjczCnt = 2000 },
	{ { type = 0, sid = 30003, cnt = 8, isbind = true }, { type = 0, sid = 51031, cnt = 8, isbind = true }, { type = 0, sid = 51032, cnt = 8, isbind = true }, reqLjczCnt = 5000 },
	{ { type = 0, sid = 30003, cnt = 20, isbind = true }, { type = 0, sid = 51031, cnt = 20, isbind = true }, { type = 0, sid = 51032, cnt = 20, isbind = true }, reqLjczCnt = 20000 },
}
gdNationaldaylxcz = {
	{ { sid = 30003, cnt = 1, isBind = true }, { sid = 51008, cnt = 2, isBind = true } },
	{ { sid = 30003, cnt = 2, isBind = true }, { sid = 51008, cnt = 4, isBind = true } },
	{ { sid = 30003, cnt = 3, isBind = true }, { sid = 51008, cnt = 6, isBind = true } },
	{ { sid = 30003, cnt = 4, isBind = true }, { sid = 51008, cnt = 8, isBind = true } },
	{ { sid = 30003, cnt = 5, isBind = true }, { sid = 51008, cnt = 10, isBind = true } },
}
-- By the amount of a recharge, in cents.
gdDoubleGold = { [600] = { getGold = 6000 }, [3000] = { getGold = 30000 }, [9800] = { getGold = 98000 }, [19800] = { getGold = 198000 }, [64800] = { getGold = 648000 } }
gdGoldenEggData = {
	ShowData = {
		{ { sid = 51008, cnt = 5, bind = true }, { sid = 30042, cnt = 5, bind = true } },
		{ { sid = 51031, cnt = 3, bind = true }, { sid = 51032, cnt = 3, bind = true }, { sid = 30003, cnt = 3, bind = true } },
		{ { sid = 40005, cnt = 2, bind = true }, { sid = 40077, cnt = 2, bind = true } },
	},
	ScoreData = {
		{ reqscore = 30, rewards = { { sid = 40077, cnt = 5, isbind = true, isBind = true } } },
		{ reqscore = 60, rewards = { { sid = 51031, cnt = 10, isbind = true, isBind = true } } },
		{ reqscore = 90, rewards = { { sid = 51032, cnt = 15, isbind = true, isBind = true } } },
		{ reqscore = 120, rewards = { { sid = 30003, cnt = 20, isbind = true, isBind = true } } },
		{ reqscore = 150, rewards = { { sid = 51008, cnt = 25, isbind = true, isBind = true } } },
	},
	ShowBestData = {
		{ sid = 40005, cnt = 5, isBind = false }, { sid = 40077, cnt = 5, isBind = false },
		{ sid = 51031, cnt = 5, isBind = false }, { sid = 51032, cnt = 5, isBind = false },
		{ sid = 30003, cnt = 5, isBind = false }, { sid = 51008, cnt = 5, isBind = false },
		{ sid = 30042, cnt = 5, isBind = false }, { sid = 50154, cnt = 5, isBind = false },
	},
}
gdLjczqdreward = {
	{ id = 1, sid = 40077, cnt = 1, isBind = 1 }, { id = 2, sid = 51031, cnt = 1, isBind = 1 },
	{ id = 3, sid = 51032, cnt = 1, isBind = 1 }, { id = 4, sid = 30003, cnt = 1, isBind = 1 },
	{ id = 5, sid = 51008, cnt = 1, isBind = 1 }, { id = 6, sid = 30042, cnt = 1, isBind = 1 },
	{ id = 7, sid = 50154, cnt = 1, isBind = 1 }, { id = 8, sid = 40005, cnt = 1, isBind = 1 },
	{ id = 9, sid = 40077, cnt = 1, isBind = 1 }, { id = 10, sid = 51031, cnt = 2, isBind = 1 },
	{ id = 11, sid = 51032, cnt = 2, isBind = 1 }, { id = 12, sid = 30003, cnt = 2, isBind = 1 },
	{ id = 13, sid = 51008, cnt = 2, isBind = 1 }, { id = 14, sid = 30042, cnt = 2, isBind = 1 },
	{ id = 15, sid = 50154, cnt = 2, isBind = 1 }, { id = 16, sid = 40005, cnt = 2, isBind = 1 },
	{ id = 17, sid = 40077, cnt = 2, isBind = 1 }, { id = 18, sid = 51031, cnt = 2, isBind = 1 },
	{ id = 19, sid = 51032, cnt = 2, isBind = 1 }, { id = 20, sid = 30003, cnt = 3, isBind = 1 },
	{ id = 21, sid = 51008, cnt = 3, isBind = 1 }, { id = 22, sid = 30042, cnt = 3, isBind = 1 },
	{ id = 23, sid = 50154, cnt = 3, isBind = 1 }, { id = 24, sid = 40005, cnt = 3, isBind = 1 },
	{ id = 25, sid = 40077, cnt = 3, isBind = 1 }, { id = 26, sid = 51031, cnt = 3, isBind = 1 },
	{ id = 27, sid = 51032, cnt = 3, isBind = 1 }, { id = 28, sid = 30003, cnt = 3, isBind = 1 },
	{ id = 29, sid = 51008, cnt = 3, isBind = 1 }, { id = 30, sid = 30042, cnt = 4, isBind = 1 },
	{ id = 31, sid = 50154, cnt = 4, isBind = 1 }, { id = 32, sid = 40005, cnt = 4, isBind = 1 },
	{ id = 33, sid = 40077, cnt = 4, isBind = 1 }, { id = 34, sid = 51031, cnt = 4, isBind = 1 },
	{ id = 35, sid = 51032, cnt = 4, isBind = 1 }, { id = 36, sid = 30003, cnt = 4, isBind = 1 },
	{ id = 37, sid = 51008, cnt = 4, isBind = 1 }, { id = 38, sid = 30042, cnt = 4, isBind = 1 },
	{ id = 39, sid = 50154, cnt = 4, isBind = 1 }, { id = 40, sid = 40005, cnt = 5, isBind = 1 },
	{ id = 41, sid = 40077, cnt = 5, isBind = 1 }, { id = 42, sid = 51031, cnt = 5, isBind = 1 },
	{ id = 43, sid = 51032, cnt = 5, isBind = 1 }, { id = 44, sid = 30003, cnt = 5, isBind = 1 },
	{ id = 45, sid = 51008, cnt = 5, isBind = 1 }, { id = 46, sid = 30042, cnt = 5, isBind = 1 },
	{ id = 47, sid = 50154, cnt = 5, isBind = 1 }, { id = 48, sid = 40005, cnt = 5, isBind = 1 },
	{ id = 49, sid = 40077, cnt = 5, isBind = 1 }, { id = 50, sid = 51031, cnt = 6, isBind = 1 },
	{ id = 51, sid = 51032, cnt = 6, isBind = 1 }, { id = 52, sid = 30003, cnt = 6, isBind = 1 },
	{ id = 53, sid = 51008, cnt = 6, isBind = 1 }, { id = 54, sid = 30042, cnt = 6, isBind = 1 },
	{ id = 55, sid = 50154, cnt = 6, isBind = 1 }, { id = 56, sid = 40005, cnt = 6, isBind = 1 },
	{ id = 57, sid = 40077, cnt = 6, isBind = 1 }, { id = 58, sid = 51031, cnt = 6, isBind = 1 },
	{ id = 59, sid = 51032, cnt = 6, isBind = 1 }, { id = 60, sid = 30003, cnt = 7, isBind = 1 },
}
gdLjczqdrewardex = {
	{ id = 5, sid = 40005, cnt = 5, isBind = 1 }, { id = 7, sid = 40077, cnt = 7, isBind = 1 },
	{ id = 10, sid = 51031, cnt = 10, isBind = 1 }, { id = 15, sid = 51032, cnt = 15, isBind = 1 },
	{ id = 20, sid = 30003, cnt = 20, isBind = 1 }, { id = 30, sid = 51008, cnt = 30, isBind = 1 },
	{ id = 45, sid = 30042, cnt = 45, isBind = 1 }, { id = 60, sid = 50154, cnt = 60, isBind = 1 },
}
gdHappyNewYear = {
	OnrechargeRankData = {
		{ requirement = 30000, reward = { { sid = 40005, cnt = 30, isbind = true }, { sid = 40077, cnt = 20, isbind = true }, { sid = 51031, cnt = 10, isbind = true } } },
		{ requirement = 27500, reward = { { sid = 40005, cnt = 27, isbind = true }, { sid = 40077, cnt = 18, isbind = true } } },
		{ requirement = 25000, reward = { { sid = 40005, cnt = 24, isbind = true }, { sid = 40077, cnt = 16, isbind = true } } },
		{ requirement = 22500, reward = { { sid = 40005, cnt = 21, isbind = true } } },
		{ requirement = 20000, reward = { { sid = 40005, cnt = 18, isbind = true } } },
		{ requirement = 17500, reward = { { sid = 40005, cnt = 15, isbind = true } } },
		{ requirement = 15000, reward = { { sid = 40005, cnt = 12, isbind = true } } },
		{ requirement = 12500, reward = { { sid = 40005, cnt = 9, isbind = true } } },
		{ requirement = 10000, reward = { { sid = 40005, cnt = 6, isbind = true } } },
		{ requirement = 7500, reward = { { sid = 40005, cnt = 3, isbind = true } } },
	},
	ConsumeRankData = {
		{ requirement = 20000, reward = { { sid = 51031, cnt = 30, isbind = true }, { sid = 51032, cnt = 20, isbind = true }, { sid = 30003, cnt = 10, isbind = true } } },
		{ requirement = 17500, reward = { { sid = 51031, cnt = 27, isbind = true }, { sid = 51032, cnt = 18, isbind = true } } },
		{ requirement = 15000, reward = { { sid = 51031, cnt = 24, isbind = true }, { sid = 51032, cnt = 16, isbind = true } } },
		{ requirement = 12500, reward = { { sid = 51031, cnt = 21, isbind = true } } },
		{ requirement = 10000, reward = { { sid = 51031, cnt = 18, isbind = true } } },
		{ requirement = 7500, reward = { { sid = 51031, cnt = 15, isbind = true } } },
		{ requirement = 5000, reward = { { sid = 51031, cnt = 12, isbind = true } } },
	},
	DoubleGold = { [600] = { getGold = 6000 }, [3000] = { getGold = 30000 }, [9800] = { getGold = 98000 }, [19800] = { getGold = 198000 }, [64800] = { getGold = 648000 } },
	gdFashionSale = { { original_price = 1980, current_price = 980, saleid = { { m = 50581, f = 50582, cnt = 1 } } } },
	gdDancingSale = { { original_price = 3980, current_price = 1980, saleid = { { sid = 50583, cnt = 1 } } } },
	gdHeadLineSale = { { original_price = 580, current_price = 280, saleid = { { sid = 50584, cnt = 1 } } } },
	gdDominateSale = {
		{ sid = 51031, cnt = 10, original_price = 400, current_price = 198, ItemImg = "注魂石" },
		{ sid = 51032, cnt = 20, original_price = 600, current_price = 298, ItemImg = "铸造石" },
		{ sid = 51031, cnt = 30, original_price = 1000, current_price = 498, ItemImg = "注魂石" },
		{ sid = 51032, cnt = 40, original_price = 1200, current_price = 598, ItemImg = "铸造石" },
		{ sid = 51031, cnt = 50, original_price = 2000, current_price = 980, ItemImg = "注魂石" },
		{ sid = 51032, cnt = 60, original_price = 3200, current_price = 1580, ItemImg = "铸造石" },
		{ sid = 51031, cnt = 70, original_price = 4000, current_price = 1980, ItemImg = "注魂石" },
	},
	-- requirement: minutes online.
	OnlineTimes = {
		{ requirement = 60, reward = { { type = 0, sid = 30042, cnt = 1, isbind = true }, { type = 0, sid = 40005, cnt = 5, isbind = true } } },
		{ requirement = 90, reward = { { type = 0, sid = 30042, cnt = 2, isbind = true }, { type = 0, sid = 40005, cnt = 10, isbind = true } } },
		{ requirement = 120, reward = { { type = 0, sid = 30042, cnt = 3, isbind = true }, { type = 0, sid = 40005, cnt = 15, isbind = true } } },
		{ requirement = 300, reward = { { type = 0, sid = 30042, cnt = 4, isbind = true }, { type = 0, sid = 40005, cnt = 20, isbind = true } } },
		{ requirement = 600, reward = { { type = 0, sid = 30042, cnt = 5, isbind = true }, { type = 0, sid = 40005, cnt = 25, isbind = true } } },
	},
	lxcz = {
		{ { sid = 30042, cnt = 1, isBind = true }, { sid = 40005, cnt = 5, isBind = true } },
		{ { sid = 30042, cnt = 2, isBind = true }, { sid = 40005, cnt = 10, isBind = true } },
		{ { sid = 30042, cnt = 3, isBind = true }, { sid = 40005, cnt = 15, isBind = true } },
		{ { sid = 30042, cnt = 4, isBind = true }, { sid = 40005, cnt = 20, isBind = true } },
		{ { sid = 30042, cnt = 5, isBind = true }, { sid = 40005, cnt = 25, isBind = true } },
	},
}
