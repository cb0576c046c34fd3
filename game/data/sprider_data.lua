-- The treasure hunt. Its showcase, by job and gender.
gdTreasureItems = {
	{ sid = { { 41002, 41002 }, { 41002, 41002 }, { 41002, 41002 } } },
	{ sid = { { 41022, 41022 }, { 41022, 41022 }, { 41022, 41022 } } },
	{ sid = { { 40005, 40005 }, { 40005, 40005 }, { 40005, 40005 } } },
	{ sid = { { 51008, 51008 }, { 51008, 51008 }, { 51008, 51008 } } },
	{ sid = { { 102070, 102070 }, { 102070, 102070 }, { 102070, 102070 } } },
	{ sid = { { 104070, 104070 }, { 104070, 104070 }, { 104070, 104070 } } },
	{ sid = { { 192002, 192002 }, { 192002, 192002 }, { 192002, 192002 } } },
	{ sid = { { 192003, 192003 }, { 192003, 192003 }, { 192003, 192003 } } },
	{ sid = { { 192004, 192004 }, { 192004, 192004 }, { 192004, 192004 } } },
	{ sid = { { 192006, 192006 }, { 192006, 192006 }, { 192006, 192006 } } },
	{ sid = { { 50138, 50138 }, { 50138, 50138 }, { 50138, 50138 } } },
	{ sid = { { 50102, 50102 }, { 50102, 50102 }, { 50102, 50102 } } },
	{ sid = { { 193001, 193001 }, { 193002, 193002 }, { 193003, 193003 } } },
}
-- Prizes that can be opened right in its warehouse; the first comes first.
gdLZBZ_FastItemData = { { id = 50102, name = "小袋金币", isbind = 1 }, { id = 50138, name = "小型经验礼盒", isbind = 0 } }
-- What its points buy, by tab. Type 1 is for the player, 2 for the companion and 0 for either.
gdTreasureIntegralExchange = {
	{
		{ type = 1, job = 1, sid = 193001, itemname = "碧玉战刀", cnt = 1, isBind = true, req = 100 },
		{ type = 1, job = 2, sid = 193002, itemname = "碧玉法杖", cnt = 1, isBind = true, req = 100 },
		{ type = 1, job = 3, sid = 193003, itemname = "碧玉道剑", cnt = 1, isBind = true, req = 100 },
		{ type = 1, job = 1, sid = 193004, itemname = "碧玉头盔", cnt = 1, isBind = true, req = 300, req1 = 102070 },
		{ type = 1, job = 1, sid = 193101, itemname = "永恒之戒", cnt = 1, isBind = true, req = 2000 },
		{ type = 0, job = 0, sid = 41003, itemname = "三级红玉", cnt = 1, isBind = true, req = 60 },
		{ type = 0, job = 0, sid = 51008, itemname = "凤羽", cnt = 1, isBind = true, req = 200 },
	},
	{
		{ type = 1, job = 1, sid = 120002, itemname = "云纹战袍", cnt = 1, isBind = true, req = 80 },
		{ type = 1, job = 1, sid = 120003, itemname = "云纹霓裳", cnt = 1, isBind = true, req = 80 },
		{ type = 1, job = 2, sid = 120002, itemname = "云纹战袍", cnt = 1, isBind = true, req = 80 },
		{ type = 1, job = 2, sid = 120003, itemname = "云纹霓裳", cnt = 1, isBind = true, req = 80 },
		{ type = 1, job = 3, sid = 120002, itemname = "云纹战袍", cnt = 1, isBind = true, req = 80 },
		{ type = 1, job = 3, sid = 120003, itemname = "云纹霓裳", cnt = 1, isBind = true, req = 80 },
	},
	{
		{ type = 2, job = 1, sid = 193001, itemname = "碧玉战刀", cnt = 1, isBind = true, req = 100 },
		{ type = 2, job = 2, sid = 193002, itemname = "碧玉法杖", cnt = 1, isBind = true, req = 100 },
		{ type = 2, job = 3, sid = 193003, itemname = "碧玉道剑", cnt = 1, isBind = true, req = 100 },
		{ type = 2, job = 1, sid = 193004, itemname = "碧玉头盔", cnt = 1, isBind = true, req = 300, req1 = 102070 },
		{ type = 2, job = 1, sid = 193101, itemname = "永恒之戒", cnt = 1, isBind = true, req = 2000 },
		{ type = 0, job = 0, sid = 41003, itemname = "三级红玉", cnt = 1, isBind = true, req = 60 },
		{ type = 0, job = 0, sid = 51008, itemname = "凤羽", cnt = 1, isBind = true, req = 200 },
	},
	{
		{ type = 2, job = 1, sid = 120002, itemname = "云纹战袍", cnt = 1, isBind = true, req = 80 },
		{ type = 2, job = 1, sid = 120003, itemname = "云纹霓裳", cnt = 1, isBind = true, req = 80 },
		{ type = 2, job = 2, sid = 120002, itemname = "云纹战袍", cnt = 1, isBind = true, req = 80 },
		{ type = 2, job = 2, sid = 120003, itemname = "云纹霓裳", cnt = 1, isBind = true, req = 80 },
		{ type = 2, job = 3, sid = 120002, itemname = "云纹战袍", cnt = 1, isBind = true, req = 80 },
		{ type = 2, job = 3, sid = 120003, itemname = "云纹霓裳", cnt = 1, isBind = true, req = 80 },
	},
}
gdFashionableExchange = {
	{ gender = 1, sid = 195001, itemname = "流云衫", cnt = 1, isBind = true, req = 100, deadline = 7 },
	{ gender = 2, sid = 195002, itemname = "流云裙", cnt = 1, isBind = true, req = 100, deadline = 7 },
	{ gender = 1, sid = 195011, itemname = "金鳞袍", cnt = 1, isBind = true, req = 1500 },
	{ gender = 2, sid = 195012, itemname = "金鳞裳", cnt = 1, isBind = true, req = 1500 },
}
gdWeaponableExchange = {
	{ sid = 195021, itemname = "寒月", cnt = 1, isBind = true, req = 100, deadline = 7 },
	{ sid = 195031, itemname = "焚天", cnt = 1, isBind = true, req = 1800 },
}
gdLegendExchange = {
	{ sid = 192001, itemname = "主宰之刃", cnt = 1, isBind = true, req = 3000 },
}
