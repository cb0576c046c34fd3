-- Looks that stand for what is worn, by the id that the server sends.
gdFashionModel = {
	{ name = "锦绣华服", model = "d_101", icon = "d_101.png", approach = "商城购买" },
	{ name = "锦绣华服", model = "d_102", icon = "d_102.png", approach = "商城购买" },
	{ name = "踏雪寒衣", model = "d_003", icon = "d_003.png", approach = "商城购买" },
	{ name = "踏雪寒衣", model = "d_004", icon = "d_004.png", approach = "商城购买" },
	{ name = "赤焰战袍", model = "d_005", icon = "d_005.png", approach = "商城购买" },
	{ name = "赤焰战袍", model = "d_006", icon = "d_006.png", approach = "商城购买" },
	[15] = { name = "碧波", model = "d_017", icon = "d_017.png", approach = "节日活动获得" },
	[16] = { name = "涟漪", model = "d_018", icon = "d_018.png", approach = "节日活动获得" },
	[17] = { name = "青衿", model = "d_019", icon = "d_019.png", approach = "节日活动获得" },
	[18] = { name = "书香", model = "d_020", icon = "d_020.png", approach = "节日活动获得" },
}
gdHuanwuModel = {
	{ name = "秋水", model = "w_hw_001", icon = "w_hw_001.png", approach = "充值活动获得" },
	{ name = "龙吟", model = "w_hw_002", icon = "w_hw_002.png", approach = "充值活动获得" },
	[8] = { name = "逐浪", model = "w_czwq_008", icon = "w_czwq_008.png", approach = "节日活动获得" },
	[10] = { name = "点墨", model = "w_czwq_009", icon = "w_czwq_009.png", approach = "节日活动获得" },
}
gdWingsModel = {
	{ id = 1, name = "初羽", model = "c_001", icon = "c_001.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 } } },
	{ id = 2, name = "青翎", model = "c_002", icon = "c_002.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 } } },
	{ id = 3, name = "流云", model = "c_003", icon = "c_003.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 15, max = 36 } } },
	{ id = 4, name = "追月", model = "c_004", icon = "c_004.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 400 }, { job = 1, type = 5, min = 20, max = 48 } } },
	{ id = 5, name = "逐日", model = "c_005", icon = "c_005.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 500 }, { job = 1, type = 5, min = 25, max = 60 } } },
	{ id = 6, name = "惊鸿", model = "c_006", icon = "c_006.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 600 }, { job = 1, type = 5, min = 30, max = 72 } } },
	{ id = 7, name = "凌霄", model = "c_007", icon = "c_007.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 700 }, { job = 1, type = 5, min = 35, max = 84 } } },
	{ id = 8, name = "焚天", model = "c_008", icon = "c_008.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 800 }, { job = 1, type = 5, min = 40, max = 96 } } },
	{ id = 9, name = "玄冰", model = "c_009", icon = "c_009.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 900 }, { job = 1, type = 5, min = 45, max = 108 } } },
	{ id = 10, name = "紫电", model = "c_010", icon = "c_010.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 1000 }, { job = 1, type = 5, min = 50, max = 120 } } },
	{ id = 11, name = "苍穹", model = "c_011", icon = "c_011.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 1100 }, { job = 1, type = 5, min = 55, max = 132 } } },
	{ id = 12, name = "星河", model = "c_012", icon = "c_012.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 1200 }, { job = 1, type = 5, min = 60, max = 144 } } },
	{ id = 13, name = "九霄", model = "c_013", icon = "c_013.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 1300 }, { job = 1, type = 5, min = 65, max = 156 } } },
	{ id = 14, name = "鸿蒙", model = "c_014", icon = "c_014.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 1400 }, { job = 1, type = 5, min = 70, max = 168 } } },
	{ id = 15, name = "无极", model = "c_015", icon = "c_015.png", approach = "光翼进阶获得", attrs = { { job = 1, type = 1, data = 1500 }, { job = 1, type = 5, min = 75, max = 180 } } },
	{ id = 16, name = "彩蝶", model = "c_016", icon = "c_016.png", approach = "节日活动获得", attrs = { { job = 1, type = 1, data = 1600 }, { job = 1, type = 5, min = 80, max = 192 } } },
}
-- Looks from 33 on are the rare ones.
gdHorseModel = {
	[1] = { name = "枣红马", body = "zb_001", head = "zh_001", icon = "枣红马.png" },
	[2] = { name = "乌骓", body = "zb_002", head = "zh_002", icon = "乌骓.png" },
	[3] = { name = "踏雪", body = "zb_003", head = "zh_003", icon = "踏雪.png" },
	[4] = { name = "赤焰虎", body = "zb_004", head = "zh_004", icon = "赤焰虎.png" },
	[5] = { name = "白泽", body = "zb_005", head = "zh_005", icon = "白泽.png" },
	[6] = { name = "墨麒麟", body = "zb_006", head = "zh_006", icon = "墨麒麟.png" },
	[7] = { name = "火凤", body = "zb_007", head = "zh_007", icon = "火凤.png" },
	[8] = { name = "应龙", body = "zb_008", head = "zh_008", icon = "应龙.png" },
	[33] = { name = "锦鲤", body = "zb_009", head = "zh_009", icon = "锦鲤.png" },
	[34] = { name = "仙鹤", body = "zb_010", head = "zh_010", icon = "仙鹤.png" },
	[35] = { name = "年兽", body = "zb_011", head = "zh_011", icon = "年兽.png" },
	[36] = { name = "玉兔", body = "zb_012", head = "zh_012", icon = "玉兔.png" },
	[37] = { name = "冰狼", body = "zb_013", head = "zh_013", icon = "冰狼.png" },
}
gdFashionAttribute = {
	{
		{ icon = "d_101.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
		{ icon = "d_101.png", needexp = 40, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 }, { type = 11, min = 4, max = 10 } } },
		{ icon = "d_101.png", needexp = 60, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 15, max = 36 }, { type = 11, min = 6, max = 15 } } },
	},
	{
		{ icon = "d_102.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
		{ icon = "d_102.png", needexp = 40, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 }, { type = 11, min = 4, max = 10 } } },
		{ icon = "d_102.png", needexp = 60, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 15, max = 36 }, { type = 11, min = 6, max = 15 } } },
	},
	{
		{ icon = "d_003.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
	},
	{
		{ icon = "d_004.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
	},
	{
		{ icon = "d_005.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
	},
	{
		{ icon = "d_006.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
	},
}
gdHuanwuAttribute = {
	{
		{ icon = "w_hw_001.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
		{ icon = "w_hw_001.png", needexp = 40, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 }, { type = 11, min = 4, max = 10 } } },
	},
	{
		{ icon = "w_hw_002.png", needexp = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { type = 11, min = 2, max = 5 } } },
		{ icon = "w_hw_002.png", needexp = 40, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 }, { type = 11, min = 4, max = 10 } } },
	},
}
gdTitleModel = {
	{ name = "至尊特权", icon = "至尊特权.png", model = "至尊特权.png", approach = "开通特权获得", attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 5, max = 12 }, { job = 2, type = 7, min = 5, max = 12 }, { job = 3, type = 9, min = 5, max = 12 } } },
	{ name = "黄金特权", icon = "黄金特权.png", model = "黄金特权.png", approach = "开通特权获得", attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 10, max = 24 }, { job = 2, type = 7, min = 10, max = 24 }, { job = 3, type = 9, min = 10, max = 24 } } },
	{ name = "白银特权", icon = "白银特权.png", model = "白银特权.png", approach = "开通特权获得", attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 15, max = 36 }, { job = 2, type = 7, min = 15, max = 36 }, { job = 3, type = 9, min = 15, max = 36 } } },
	{ name = "一马当先", icon = "一马当先.png", model = "一马当先.png", approach = "活动获得", attrs = { { job = 1, type = 1, data = 400 }, { job = 1, type = 5, min = 20, max = 48 }, { job = 2, type = 7, min = 20, max = 48 }, { job = 3, type = 9, min = 20, max = 48 } } },
	{ name = "龙城霸主", icon = "龙城霸主.png", model = "龙城霸主.png", approach = "活动获得", attrs = { { job = 1, type = 1, data = 500 }, { job = 1, type = 5, min = 25, max = 60 }, { job = 2, type = 7, min = 25, max = 60 }, { job = 3, type = 9, min = 25, max = 60 } } },
	{ name = "天下第一", icon = "天下第一.png", model = "天下第一.png", approach = "活动获得", attrs = { { job = 1, type = 1, data = 600 }, { job = 1, type = 5, min = 30, max = 72 }, { job = 2, type = 7, min = 30, max = 72 }, { job = 3, type = 9, min = 30, max = 72 } } },
	[12] = { name = "富甲天下", icon = "富甲天下.png", model = "富甲天下.png", approach = "全民红包获得", attrs = { { job = 1, type = 1, data = 1000 }, { job = 1, type = 5, min = 50, max = 120 }, { job = 2, type = 7, min = 50, max = 120 }, { job = 3, type = 9, min = 50, max = 120 } } },
	[13] = { name = "挥金如土", icon = "挥金如土.png", model = "挥金如土.png", approach = "全民红包获得", attrs = { { job = 1, type = 1, data = 850 }, { job = 1, type = 5, min = 42, max = 100 }, { job = 2, type = 7, min = 42, max = 100 }, { job = 3, type = 9, min = 42, max = 100 } } },
	[14] = { name = "仗义疏财", icon = "仗义疏财.png", model = "仗义疏财.png", approach = "全民红包获得", attrs = { { job = 1, type = 1, data = 700 }, { job = 1, type = 5, min = 34, max = 80 }, { job = 2, type = 7, min = 34, max = 80 }, { job = 3, type = 9, min = 34, max = 80 } } },
	[15] = { name = "乐善好施", icon = "乐善好施.png", model = "乐善好施.png", approach = "全民红包获得", attrs = { { job = 1, type = 1, data = 550 }, { job = 1, type = 5, min = 26, max = 60 }, { job = 2, type = 7, min = 26, max = 60 }, { job = 3, type = 9, min = 26, max = 60 } } },
	[16] = { name = "慷慨解囊", icon = "慷慨解囊.png", model = "慷慨解囊.png", approach = "全民红包获得", attrs = { { job = 1, type = 1, data = 400 }, { job = 1, type = 5, min = 18, max = 40 }, { job = 2, type = 7, min = 18, max = 40 }, { job = 3, type = 9, min = 18, max = 40 } } },
}
-- Special looks: their items for a man and a woman.
gdSpecialWeaponModel = { { { 52711, 52711 }, { 52712, 52712 }, { 52713, 52713 }, { 52714, 52714 } } }
gdSpecialWeaponAttr = {
	{ attrs = { { data = 20 }, { data = 0 }, { data = 0 }, { data = 10 }, { data = 0 }, { data = 200 }, { data = 100 } } },
	{ attrs = { { data = 40 }, { data = 0 }, { data = 0 }, { data = 20 }, { data = 0 }, { data = 400 }, { data = 200 } } },
	{ attrs = { { data = 60 }, { data = 0 }, { data = 0 }, { data = 30 }, { data = 0 }, { data = 600 }, { data = 300 } } },
	{ attrs = { { data = 80 }, { data = 0 }, { data = 0 }, { data = 40 }, { data = 0 }, { data = 800 }, { data = 400 } } },
}
gdSpecialWeaponTupo = {
	{ needlv = 2, items = { { itemid = 52702, itemcount = 2 }, { itemid = 2, itemcount = 50000 } }, attrs = { { data = 30 }, { data = 0 }, { data = 0 }, { data = 5 }, { data = 0 }, { data = 0 }, { data = 1 }, { data = 0 }, { data = 2 } } },
	{ needlv = 4, items = { { itemid = 52702, itemcount = 4 }, { itemid = 2, itemcount = 100000 } }, attrs = { { data = 60 }, { data = 0 }, { data = 0 }, { data = 10 }, { data = 0 }, { data = 0 }, { data = 2 }, { data = 0 }, { data = 4 } } },
}
