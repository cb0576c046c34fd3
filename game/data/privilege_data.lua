-- The privilege cards, the best first.
gdPrivilege = {
	{ name = "至尊特权", lincome = 0.6 },
	{ name = "黄金特权", lincome = 0.4 },
	{ name = "白银特权", lincome = 0.2 },
}
-- price: of a card, in yuan, the third in ingots. The others are those of the noble privileges, in ingots.
gdPrivilegeBuy = {
	{ price = 198, old_price = 300, new_price = 240, group_old_price = 1200, group_new_price = 980, group_second_price = 880 },
	{ price = 68, old_price = 400, new_price = 320 },
	{ price = 1000, old_price = 500, new_price = 400 },
}
-- By class and card: life, and the least and the most attack.
gdPrivilegeAttr = {
	{ { attr = { { data = 3000 }, { data = 120 }, { data = 240 } } }, { attr = { { data = 2000 }, { data = 80 }, { data = 160 } } }, { attr = { { data = 1000 }, { data = 40 }, { data = 80 } } } },
	{ { attr = { { data = 3000 }, { data = 135 }, { data = 270 } } }, { attr = { { data = 2000 }, { data = 90 }, { data = 180 } } }, { attr = { { data = 1000 }, { data = 45 }, { data = 90 } } } },
	{ { attr = { { data = 3000 }, { data = 126 }, { data = 252 } } }, { attr = { { data = 2000 }, { data = 84 }, { data = 168 } } }, { attr = { { data = 1000 }, { data = 42 }, { data = 84 } } } },
}
gdPrivilegeDesc = {
	{ "每日领取[y300]礼券", "离线收益提升[g60%]", "回收经验提升[g30%]", "有效期[g30]天" },
	{ "每日领取[y200]礼券", "离线收益提升[g40%]", "回收经验提升[g20%]", "有效期[g30]天" },
	{ "每日领取[y100]礼券", "离线收益提升[g20%]", "回收经验提升[g10%]", "有效期[g30]天" },
}
