-- Buffs. The values in a description come with the buff; icon 0 hides one that only carries a bonus.
gdGenes = {
	[12] = { name = "护体灵盾", icon = "buff_shield.png", groupid = 12, desc = "受到的伤害减少%s，还可抵挡%s次攻击" },
	[31] = { name = "疾风", icon = "buff_speed.png", groupid = 31, desc = "移动速度提高%s，剩余%s" },
	[201] = { name = "灼烧", icon = "buff_fire.png", groupid = 201, desc = "每次攻击有%s几率追加%s伤害，持续%s秒" },
	[4001] = { name = "多倍经验", icon = "buff_exp.png", groupid = 100010, desc = "打怪经验为[g2倍]，剩余%s" },
	[4002] = { name = "战意", icon = "buff_attack.png", groupid = 100324, desc = "攻击力提高%s" },
	[4003] = { name = "灵泉", icon = "buff_restore.png", groupid = 100007, desc = "还可恢复%s点生命" },
	[4004] = { name = "行会光环", icon = "0", groupid = 100101 },
	[4005] = { name = "双倍经验", icon = "buff_exp.png", groupid = 100025, data = { x = 100 }, desc = "打怪经验为[g2倍]，剩余%s" },
	[4006] = { name = "三倍经验", icon = "buff_exp.png", groupid = 100025, data = { x = 200 }, desc = "打怪经验为[g3倍]，剩余%s" },
	[4007] = { name = "幸运", icon = "buff_luck.png", groupid = 70102, data = { x = 60001 }, desc = "幸运提高，剩余%s" },
	[4008] = { name = "超级幸运", icon = "buff_luck.png", groupid = 70103, data = { x = 60002 }, desc = "幸运大幅提高，剩余%s" },
	[4505] = { name = "随身回收", icon = "0", groupid = 100505 },
	[5001] = { name = "狂暴", icon = "buff_attack.png", groupid = 500, desc = "生命低于三成时攻击加倍" },
	[5002] = { name = "岩甲", icon = "buff_shield.png", groupid = 500, desc = "物理防御提高50%" },
}
