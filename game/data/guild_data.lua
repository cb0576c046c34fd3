-- By level of the guild.
gdGuilddata = {
	{ maxmember = 20 },
	{ maxmember = 30, upgrade = 1000 },
	{ maxmember = 40, upgrade = 3000 },
	{ maxmember = 50, upgrade = 8000 },
	{ maxmember = 60, upgrade = 20000 },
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
	{ { attr = { { avalue = 10 } } }, { attr = { { avalue = 22 } } }, { attr = { { avalue = 36 } } } },
	{ { attr = { { avalue = 8 } } }, { attr = { { avalue = 18 } } }, { attr = { { avalue = 30 } } } },
	{ { attr = { { avalue = 8 } } }, { attr = { { avalue = 18 } } }, { attr = { { avalue = 30 } } } },
	{ { attr = { { avalue = 200 } } }, { attr = { { avalue = 450 } } }, { attr = { { avalue = 800 } } } },
	{ { attr = { { avalue = 120 } } }, { attr = { { avalue = 260 } } }, { attr = { { avalue = 480 } } } },
}
