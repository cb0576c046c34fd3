-- Sets with an item for each class and gender.
gdRewardEx = {
	["二十级礼包一"] = { reward = { { type = 100002, isBind = true }, { type = 100002, isBind = true }, { type = 110003, isBind = true }, { type = 110003, isBind = true }, { type = 120001, isBind = true }, { type = 120001, isBind = true } } },
	["二十级礼包二"] = { reward = { { type = 120002, isBind = true }, { type = 120003, isBind = true }, { type = 120002, isBind = true }, { type = 120003, isBind = true }, { type = 120002, isBind = true }, { type = 120003, isBind = true } } },
	["二十级礼包三"] = { reward = { { type = 100010, isBind = true }, { type = 100010, isBind = true }, { type = 100010, isBind = true }, { type = 100010, isBind = true }, { type = 100010, isBind = true }, { type = 100010, isBind = true } } },
	["二十级礼包四"] = { reward = { { type = 100020, isBind = true }, { type = 100020, isBind = true }, { type = 100020, isBind = true }, { type = 100020, isBind = true }, { type = 100020, isBind = true }, { type = 100020, isBind = true } } },
	["二十级礼包五"] = { reward = { { type = 100030, isBind = true }, { type = 100030, isBind = true }, { type = 100030, isBind = true }, { type = 100030, isBind = true }, { type = 100030, isBind = true }, { type = 100030, isBind = true } } },
	["二十级礼包六"] = { reward = { { type = 100040, isBind = true }, { type = 100040, isBind = true }, { type = 100040, isBind = true }, { type = 100040, isBind = true }, { type = 100040, isBind = true }, { type = 100040, isBind = true } } },
	["除魔精品"] = { reward = { { type = 51001, count = 2 }, { type = 51001, count = 2 }, { type = 40077, count = 2 }, { type = 40077, count = 2 }, { type = 60001, count = 1 }, { type = 60001, count = 1 } } },
}
