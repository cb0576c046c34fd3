-- The last digit of an id is the level. skilltype 300 to 305 are joint skills.
gdSkills = {
	[111] = { name = "基本剑术", mana = 0, cooldown = 0, sound = "0", effect_src = "e_111" },
	[141] = { name = "燃焰剑法", reqlvl = 35, tgtexp = 6000, skillbook = 30501, mana = 12, cooldown = 8000, sound = "effect_liehuo", effect_src = "e_141", effect_tgt = "e_142" },
	[142] = { name = "燃焰剑法", reqlvl = 45, tgtexp = 9000, skillbook = 30501, mana = 14, cooldown = 8000, sound = "effect_liehuo", effect_src = "e_141", effect_tgt = "e_142" },
	[161] = { name = "破空斩", mana = 20, cooldown = 12000, sound = "effect_cisha", effect_src = "e_161" },
	[170] = { name = "烈阳合击", mana = 0, cooldown = 60000, skilltype = 300, effect_src = "e_170" },
	[211] = { name = "小火球", mana = 4, cooldown = 1000, sound = "effect_huoqiushu", effect_src = "e_211", effect_mid = "e_212", effect_tgt = "e_213" },
	[221] = { name = "法力护盾", mana = 30, cooldown = 5000, sound = "effect_mofahudun", effect_src = "e_221" },
	[311] = { name = "灵符", mana = 5, cooldown = 1000, sound = "effect_fuzhoushu", effect_src = "e_311", effect_mid = "e_312" },
	[1001] = { name = "挖掘", cooldown = 2000 },
	[2031] = { name = "策马", cooldown = 5000 },
}
-- By job, the first level of each skill.
gdPlayerSkill = {
	{ { 111 }, { 141 }, { 161 }, { 170 } },
	{ { 211 }, { 221 } },
	{ { 311 } },
}
