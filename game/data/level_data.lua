-- What the inner power asks for at each level, by job: z warrior, f mage, d taoist.
gdNeiGongUpgrade = {
	{ exp = { z = 200, f = 200, d = 200 } },
	{ exp = { z = 450, f = 450, d = 450 } },
	{ exp = { z = 900, f = 900, d = 900 } },
}
-- By job and rebirths so far.
gdRoleReborn = {
	{ [0] = { req_lvl = 80, req_xiuwei = 1000 }, { req_lvl = 85, req_xiuwei = 3000 }, { req_lvl = 90 } },
	{ [0] = { req_lvl = 80, req_xiuwei = 1000 }, { req_lvl = 85, req_xiuwei = 3000 }, { req_lvl = 90 } },
	{ [0] = { req_lvl = 80, req_xiuwei = 1000 }, { req_lvl = 85, req_xiuwei = 3000 }, { req_lvl = 90 } },
}
