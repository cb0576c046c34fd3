-- Sets with an item for each class and gender.
gdRewardEx = {
	["除魔精品"] = { reward = { { type = 51001, count = 2 }, { type = 51001, count = 2 }, { type = 40008, count = 2 }, { type = 40008, count = 2 }, { type = 60001, count = 1 }, { type = 60001, count = 1 } } },
}
