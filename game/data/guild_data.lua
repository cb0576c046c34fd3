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
