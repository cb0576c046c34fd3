-- By attribute and level: attack, physical and magic defence (lower and upper bound each), life, mana.
gdTotem = {
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, max = 4 }, { job = 2, max = 4 }, { job = 3, max = 4 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, max = 8 }, { job = 2, max = 8 }, { job = 3, max = 8 } } },
	},
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, data = 8 }, { job = 2, data = 8 }, { job = 3, data = 8 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, data = 16 }, { job = 2, data = 16 }, { job = 3, data = 16 } } },
	},
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, max = 3 }, { job = 2, max = 3 }, { job = 3, max = 3 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, max = 6 }, { job = 2, max = 6 }, { job = 3, max = 6 } } },
	},
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, max = 6 }, { job = 2, max = 6 }, { job = 3, max = 6 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, max = 12 }, { job = 2, max = 12 }, { job = 3, max = 12 } } },
	},
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, data = 3 }, { job = 2, data = 3 }, { job = 3, data = 3 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, data = 6 }, { job = 2, data = 6 }, { job = 3, data = 6 } } },
	},
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, data = 6 }, { job = 2, data = 6 }, { job = 3, data = 6 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, data = 12 }, { job = 2, data = 12 }, { job = 3, data = 12 } } },
	},
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, data = 120 }, { job = 2, data = 120 }, { job = 3, data = 120 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, data = 240 }, { job = 2, data = 240 }, { job = 3, data = 240 } } },
	},
	{
		maxLevel = 2,
		{ cost = 400, reqGuildLvl = 1, attr = { { job = 1, data = 80 }, { job = 2, data = 80 }, { job = 3, data = 80 } } },
		{ cost = 800, reqGuildLvl = 2, attr = { { job = 1, data = 160 }, { job = 2, data = 160 }, { job = 3, data = 160 } } },
	},
}
