-- Looks that stand for what is worn, by the id that the server sends.
gdFashionModel = {
	{ model = "d_001" },
	{ model = "d_002" },
	{ model = "d_003" },
	[15] = { model = "d_017" },
	[16] = { model = "d_018" },
	[17] = { model = "d_019" },
	[18] = { model = "d_020" },
}
gdHuanwuModel = {
	{ model = "w_hw_001" },
	{ model = "w_hw_002" },
	[8] = { model = "w_czwq_008" },
	[10] = { model = "w_czwq_009" },
}
gdWingsModel = {
	{ name = "初羽", model = "c_001", icon = "c_001.png" },
	{ name = "青翎", model = "c_002", icon = "c_002.png" },
	{ name = "流云", model = "c_003", icon = "c_003.png" },
	{ name = "追月", model = "c_004", icon = "c_004.png" },
	{ name = "逐日", model = "c_005", icon = "c_005.png" },
	[12] = { name = "金菊", model = "c_012", icon = "c_012.png" },
	[13] = { name = "桃李", model = "c_013", icon = "c_013.png" },
}
gdHorseModel = {
	{ body = "zb_002", head = "zh_002" },
	{ body = "zb_003", head = "zh_003" },
}
