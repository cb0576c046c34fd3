-- By level of the guild.
gdGuilddata = {
	{ maxmember = 20, atk = 10 },
	{ maxmember = 30, atk = 20, upgrade = 1000 },
	{ maxmember = 40, atk = 30, upgrade = 3000 },
	{ maxmember = 50, atk = 40, upgrade = 8000 },
	{ maxmember = 60, atk = 50, upgrade = 20000 },
	{ maxmember = 70, atk = 60, upgrade = 40000 },
	{ maxmember = 80, atk = 70, upgrade = 70000 },
	{ maxmember = 90, atk = 80, upgrade = 110000 },
	{ maxmember = 100, atk = 90, upgrade = 160000 },
	{ maxmember = 110, atk = 100, upgrade = 220000 },
}
-- By post.
gdGuildJobReward = {
	[0] = { nickname = "会员" },
	{ nickname = "会长" },
	{ nickname = "副会长" },
	{ nickname = "精英" },
	{ nickname = "元老" },
}
-- Halos of the guild, by level: attack, physical and magic defence, life, mana.
gdGuildGuanghuan = {
	{
		{ name = "嗜血光环", glevel = 1, contribution = 300, attr = { { avalue = 10 } } },
		{ name = "嗜血光环", glevel = 2, contribution = 800, attr = { { avalue = 22 } } },
		{ name = "嗜血光环", glevel = 3, contribution = 2000, attr = { { avalue = 36 } } },
	},
	{
		{ name = "圣盾光环", glevel = 1, contribution = 300, attr = { { avalue = 8 } } },
		{ name = "圣盾光环", glevel = 2, contribution = 800, attr = { { avalue = 18 } } },
		{ name = "圣盾光环", glevel = 3, contribution = 2000, attr = { { avalue = 30 } } },
	},
	{
		{ name = "神赐光环", glevel = 1, contribution = 300, attr = { { avalue = 8 } } },
		{ name = "神赐光环", glevel = 2, contribution = 800, attr = { { avalue = 18 } } },
		{ name = "神赐光环", glevel = 3, contribution = 2000, attr = { { avalue = 30 } } },
	},
	{
		{ name = "永恒光环", glevel = 1, contribution = 300, attr = { { avalue = 200 } } },
		{ name = "永恒光环", glevel = 2, contribution = 800, attr = { { avalue = 450 } } },
		{ name = "永恒光环", glevel = 3, contribution = 2000, attr = { { avalue = 800 } } },
	},
	{
		{ name = "秘法光环", glevel = 4, contribution = 300, attr = { { avalue = 120 } } },
		{ name = "秘法光环", glevel = 5, contribution = 800, attr = { { avalue = 260 } } },
		{ name = "秘法光环", glevel = 6, contribution = 2000, attr = { { avalue = 480 } } },
	},
}
-- Contribution for a piece that is put into the warehouse, and its price there.
gdDonateItem = {
	{ level = 60, reborn = 0, putin = 50, putout = 50 },
	{ level = 65, reborn = 0, putin = 80, putout = 80 },
	{ level = 80, reborn = 1, putin = 300, putout = 300 },
	{ level = 80, reborn = 3, putin = 1500, putout = 1500 },
	{ level = 80, reborn = 5, putin = 9000, putout = 9000 },
}
gdBossInstance = {
	{ mapid = 1161, consume = 500 },
	{ mapid = 1162, consume = 1000 },
	{ mapid = 1163, consume = 2000 },
	{ mapid = 1164, consume = 5000 },
}
-- Percent on the reward of the forbidden land, by number of members.
gdHHFBRewardAdd = { 0, 10, 20, 30, 40, 50 }
