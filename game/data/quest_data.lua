-- type is the kind of goal, a number of QuestProp; npc_src gives the quest, npc_tgt takes it back.
gdQuests = {
	[1010] = { name = "洞中蝠影", des = "幽影洞的影蝠惊扰了往来的商队。", target_content = "消灭影蝠", text_tgt = "洞口总算清静了，多谢勇士！", type = 1, target_datax = 204, target_datay = 30, npc_src = 2000, npc_tgt = 2000, req_lvl = 78, reward = { { type = 2, count = 50000 }, { type = 40005, count = 3, isBind = true } } },
	[1030] = { name = "威名远扬", des = "城门老兵想知道你在城中的威望。", target_content = "完成一次威望任务", text_tgt = "果然名不虚传！", npc_src = 2000, npc_tgt = 2000, req_lvl = 80, reward = { { type = 2, count = 80000 } } },
	[2000] = { name = "清剿幽影洞", des = "幽影洞一层的怪物日益猖獗。", target_content = "消灭幽影洞一层的怪物", type = 2, target_datax = 1001, target_datay = 50, npc_src = 101, npc_tgt = 101, req_lvl = 50 },
	[2003] = { name = "深入幽影洞", des = "洞穴深处的动静让村民不安。", target_content = "消灭幽影洞二层的怪物", type = 2, target_datax = 1002, target_datay = 80, npc_src = 101, npc_tgt = 101, req_lvl = 70 },
	[4002] = { name = "除魔卫道", des = "魔气从焰心谷中溢出。", target_content = "消灭焰心谷中的魔物", type = 2, target_datax = 1005, target_datay = 100, npc_src = 54, npc_tgt = 54, req_lvl = 60 },
	[6001] = { name = "结交盟友", des = "独行难以走远。", target_content = "加入一个行会", type = 21, target_datay = 1, req_lvl = 40 },
}
