-- Sets of soul stones: so many of this level or above.
gdStoneAttribute = {
	{ name = "一级魂石", reqlvl = 1, reqcnt = 5, attr = { { name = "攻击 +15" }, { name = "物理防御 +10" } } },
	{ name = "二级魂石", reqlvl = 2, reqcnt = 10, attr = { { name = "攻击 +30" }, { name = "物理防御 +20" } } },
}
-- What a slot asks for before it takes stones, by its position.
gdSoulStoneEquipCondition = {
	[-1] = { req = { lv = 1, reborn = 0 } },
	[-2] = { req = { lv = 2, reborn = 0 } },
	[-3] = { req = { lv = 65, reborn = 0 } },
	[-4] = { req = { lv = 68, reborn = 0 } },
	[-5] = { req = { lv = 70, reborn = 0 } },
	[-6] = { req = { lv = 75, reborn = 0 } },
	[-7] = { req = { lv = 78, reborn = 0 } },
	[-8] = { req = { lv = 80, reborn = 0 } },
	[-9] = { req = { lv = 80, reborn = 1 } },
	[-10] = { req = { lv = 80, reborn = 2 } },
}
-- The levels that the stones before it must have.
gdSoulStoneCondition = {
	{ name = "攻击魂石" },
	{ name = "防御魂石" },
	{ name = "魔御魂石" },
	{ name = "前三颗达到一阶开启", reqlv = { 1, 1, 1 } },
	{ name = "前四颗达到二阶开启", reqlv = { 2, 2, 2, 2 } },
	{ name = "前五颗达到三阶开启", reqlv = { 3, 3, 3, 3, 3 } },
}
-- By job, stone and level. consume is the essence that raises it to that level.
gdSoulStone = {
	{
		{ [0] = { name = "攻击魂石" }, { name = "一阶攻击魂石", consume = 40 }, { name = "二阶攻击魂石", consume = 160 }, { name = "三阶攻击魂石", consume = 360 } },
		{ [0] = { name = "防御魂石" }, { name = "一阶防御魂石", consume = 40 }, { name = "二阶防御魂石", consume = 160 }, { name = "三阶防御魂石", consume = 360 } },
		{ [0] = { name = "魔御魂石" }, { name = "一阶魔御魂石", consume = 40 }, { name = "二阶魔御魂石", consume = 160 }, { name = "三阶魔御魂石", consume = 360 } },
		{ [0] = { name = "生命魂石" }, { name = "一阶生命魂石", consume = 40 }, { name = "二阶生命魂石", consume = 160 }, { name = "三阶生命魂石", consume = 360 } },
		{ [0] = { name = "准确魂石" }, { name = "一阶准确魂石", consume = 40 }, { name = "二阶准确魂石", consume = 160 }, { name = "三阶准确魂石", consume = 360 } },
		{ [0] = { name = "暴击魂石" }, { name = "一阶暴击魂石", consume = 40 }, { name = "二阶暴击魂石", consume = 160 }, { name = "三阶暴击魂石", consume = 360 } },
	},
	{
		{ [0] = { name = "攻击魂石" }, { name = "一阶攻击魂石", consume = 40 }, { name = "二阶攻击魂石", consume = 160 }, { name = "三阶攻击魂石", consume = 360 } },
		{ [0] = { name = "防御魂石" }, { name = "一阶防御魂石", consume = 40 }, { name = "二阶防御魂石", consume = 160 }, { name = "三阶防御魂石", consume = 360 } },
		{ [0] = { name = "魔御魂石" }, { name = "一阶魔御魂石", consume = 40 }, { name = "二阶魔御魂石", consume = 160 }, { name = "三阶魔御魂石", consume = 360 } },
		{ [0] = { name = "生命魂石" }, { name = "一阶生命魂石", consume = 40 }, { name = "二阶生命魂石", consume = 160 }, { name = "三阶生命魂石", consume = 360 } },
		{ [0] = { name = "准确魂石" }, { name = "一阶准确魂石", consume = 40 }, { name = "二阶准确魂石", consume = 160 }, { name = "三阶准确魂石", consume = 360 } },
		{ [0] = { name = "暴击魂石" }, { name = "一阶暴击魂石", consume = 40 }, { name = "二阶暴击魂石", consume = 160 }, { name = "三阶暴击魂石", consume = 360 } },
	},
	{
		{ [0] = { name = "攻击魂石" }, { name = "一阶攻击魂石", consume = 40 }, { name = "二阶攻击魂石", consume = 160 }, { name = "三阶攻击魂石", consume = 360 } },
		{ [0] = { name = "防御魂石" }, { name = "一阶防御魂石", consume = 40 }, { name = "二阶防御魂石", consume = 160 }, { name = "三阶防御魂石", consume = 360 } },
		{ [0] = { name = "魔御魂石" }, { name = "一阶魔御魂石", consume = 40 }, { name = "二阶魔御魂石", consume = 160 }, { name = "三阶魔御魂石", consume = 360 } },
		{ [0] = { name = "生命魂石" }, { name = "一阶生命魂石", consume = 40 }, { name = "二阶生命魂石", consume = 160 }, { name = "三阶生命魂石", consume = 360 } },
		{ [0] = { name = "准确魂石" }, { name = "一阶准确魂石", consume = 40 }, { name = "二阶准确魂石", consume = 160 }, { name = "三阶准确魂石", consume = 360 } },
		{ [0] = { name = "暴击魂石" }, { name = "一阶暴击魂石", consume = 40 }, { name = "二阶暴击魂石", consume = 160 }, { name = "三阶暴击魂石", consume = 360 } },
	},
}
