-- type and the states are numbers of QuestProp; npc_src gives the quest, npc_tgt takes it back.
gdQuests = {
	[1010] = { name = "荒原狼患", des = "荒原上的狼群袭击了商队。", target_content = "消灭荒原恶狼", type = 1, target_datax = 2011, target_datay = 30, npc_src = 12106, npc_tgt = 12106, req_lvl = 78 },
	[1030] = { name = "威名远扬", des = "城主想知道你在城中的威望。", target_content = "完成一次威望任务", npc_src = 12106, npc_tgt = 12106, req_lvl = 80 },
	[2000] = { name = "清剿山贼", des = "山道上的山贼日益猖獗。", target_content = "消灭山贼", type = 2, target_datax = 1002, target_datay = 50, npc_src = 12107, npc_tgt = 12107, req_lvl = 50 },
	[2003] = { name = "守护矿洞", des = "矿工们不敢再下矿洞。", target_content = "消灭矿洞中的怪物", type = 2, target_datax = 1003, target_datay = 80, npc_src = 12107, npc_tgt = 12107, req_lvl = 70 },
	[4002] = { name = "除魔卫道", des = "魔气从古墓中溢出。", target_content = "消灭古墓中的魔物", type = 2, target_datax = 1004, target_datay = 100, npc_src = 54, npc_tgt = 54, req_lvl = 60 },
	[6001] = { name = "结交盟友", des = "独行难以走远。", target_content = "加入一个行会", type = 21, target_datay = 1, req_lvl = 40 },
}
