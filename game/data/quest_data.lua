-- type is the kind of goal, a number of QuestProp; npc_src gives the quest, npc_tgt takes it back. next is the main
-- quest that follows. The rewards of the main quests up to 80 lead from one level to the next quest's.
gdQuests = {
	[10] = { name = "初来乍到", des = "城门老兵正等着新来的勇士。", target_content = "拜访城门老兵", text_tgt = "你终于来了，勇士！", npc_src = 2000, npc_tgt = 2000, req_lvl = 1, next = 20, reward = { { type = 1, count = 1900 }, { type = 2, count = 1000 }, { type = 100001, count = 1 } } },
	[20] = { name = "小试牛刀", des = "荒石岭的野兽近来伤了不少行人。", target_content = "消灭荒石岭的怪物", text_tgt = "身手不错！这条腰带你拿去用。", type = 2, target_datax = 3, target_datay = 5, npc_src = 2000, npc_tgt = 2000, req_lvl = 5, next = 30, reward = { { type = 1, count = 22400 }, { type = 2, count = 3000 }, { type = 100050, count = 1 } } },
	[30] = { name = "神医的叮嘱", des = "行走江湖，总有受伤的时候。", target_content = "拜访救世神医", text_tgt = "年轻人，带上这些药再上路。", npc_src = 2000, npc_tgt = 2006, req_lvl = 10, next = 40, reward = { { type = 1, count = 353800 }, { type = 2, count = 5000 }, { type = 50017, count = 10 } } },
	[40] = { name = "洞中低语", des = "有人听见幽影洞里传来低语。", target_content = "消灭幽影洞一层的怪物", text_tgt = "你平安回来就好，洞里的事我会禀报城主。", type = 2, target_datax = 1001, target_datay = 10, npc_src = 2006, npc_tgt = 2006, req_lvl = 20, next = 50, reward = { { type = 1, count = 3215700 }, { type = 2, count = 8000 }, { type = 100010, count = 1 } } },
	[50] = { name = "学无止境", des = "书店老板收着一本难得的秘籍。", target_content = "拜访书店老板", text_tgt = "这本秘籍等的就是你。前路还长，慢慢走。", npc_src = 2006, npc_tgt = 2008, req_lvl = 35, next = 60, reward = { { type = 1, count = 11522700 }, { type = 2, count = 10000 }, { type = 30501, count = 1 } } },
	[60] = { name = "洞底寒光", des = "书中记载，幽影洞深处藏着魔族的踪迹。", target_content = "消灭幽影洞二层的怪物", text_tgt = "魔族真的回来了？此事非同小可！", type = 2, target_datax = 1002, target_datay = 20, npc_src = 2008, npc_tgt = 2000, req_lvl = 50, next = 70, reward = { { type = 1, count = 16371800 }, { type = 2, count = 20000 } } },
	[70] = { name = "谷中烈焰", des = "焰心谷的火光彻夜不熄。", target_content = "消灭焰心谷中的魔物", text_tgt = "烧伤的村民都送来了，多亏你及时赶到。", type = 2, target_datax = 1005, target_datay = 30, npc_src = 2000, npc_tgt = 2006, req_lvl = 60, next = 80, reward = { { type = 1, count = 27051300 }, { type = 2, count = 30000 } } },
	[80] = { name = "城外烽烟", des = "魔物已经逼近龙城。", target_content = "消灭龙城外的怪物", text_tgt = "城门守住了！不过洞里的影蝠又不安分了。", type = 2, target_datax = 7, target_datay = 40, npc_src = 2006, npc_tgt = 2000, req_lvl = 70, next = 1010, reward = { { type = 1, count = 31910760 }, { type = 2, count = 40000 } } },
	[760] = { name = "修行之路", des = "修为尚浅，还需历练。", target_content = "提升到85级", npc_src = 2000, npc_tgt = 2000, req_lvl = 85 },
	[790] = { name = "更上层楼", des = "前路凶险，再作准备。", target_content = "提升到88级", npc_src = 2000, npc_tgt = 2000, req_lvl = 88 },
	[1010] = { name = "洞中蝠影", des = "幽影洞的影蝠惊扰了往来的商队。", target_content = "消灭影蝠", text_tgt = "洞口总算清静了，多谢勇士！", type = 1, target_datax = 204, target_datay = 30, npc_src = 2000, npc_tgt = 2000, req_lvl = 78, next = 1030, reward = { { type = 2, count = 50000 }, { type = 40005, count = 3, isBind = true } } },
	[1030] = { name = "威名远扬", des = "城门老兵想知道你在城中的威望。", target_content = "完成一次威望任务", text_tgt = "果然名不虚传！", npc_src = 2000, npc_tgt = 2000, req_lvl = 80, reward = { { type = 2, count = 80000 } } },
	[7301] = { name = "同心除魔", des = "行会成员合力除魔。", target_content = "消灭影蝠", detail_content = "与行会成员一同消灭10只影蝠", type = 1, target_datax = 204, target_datay = 10, npc_src = 2000, npc_tgt = 2000, reward = { { type = 30003, count = 5 } } },
	[2000] = { name = "清剿幽影洞", des = "幽影洞一层的怪物日益猖獗。", target_content = "消灭幽影洞一层的怪物", type = 2, target_datax = 1001, target_datay = 50, npc_src = 12127, npc_tgt = 12127, req_lvl = 50 },
	[2001] = { name = "洞口清剿", des = "幽影洞的怪物时常窜到洞口伤人。", target_content = "消灭幽影洞一层的怪物", type = 2, target_datax = 1001, target_datay = 50, npc_src = 12127, npc_tgt = 12127, req_lvl = 50 },
	[2003] = { name = "深入幽影洞", des = "洞穴深处的动静让村民不安。", target_content = "消灭幽影洞二层的怪物", type = 2, target_datax = 1002, target_datay = 80, npc_src = 12127, npc_tgt = 12127, req_lvl = 70 },
	[2101] = { name = "精英来袭", des = "荒石岭上出现了精英怪物。", target_content = "消灭荒石岭的精英", type = 2, target_datax = 3, target_datay = 5, npc_src = 53, npc_tgt = 53, req_lvl = 60 },
	[2300] = { name = "扬威荒石岭", des = "扬威荒石岭", target_content = "消灭荒石岭的怪物", type = 2, target_datax = 3, target_datay = 30, npc_src = 52, npc_tgt = 52, req_lvl = 60, reward = { { type = 1, count = 1200000 }, { type = 7, count = 50 } } },
	[2301] = { name = "肃清幽影洞", des = "肃清幽影洞", target_content = "消灭幽影洞的怪物", type = 2, target_datax = 1001, target_datay = 40, npc_src = 52, npc_tgt = 52, req_lvl = 60, reward = { { type = 1, count = 1200000 }, { type = 7, count = 50 } } },
	[2302] = { name = "再探幽影洞", des = "再探幽影洞", target_content = "消灭洞穴深处的怪物", type = 2, target_datax = 1002, target_datay = 50, npc_src = 52, npc_tgt = 52, req_lvl = 70, reward = { { type = 1, count = 1200000 }, { type = 7, count = 50 } } },
	[2303] = { name = "镇守龙城", des = "镇守龙城", target_content = "消灭龙城外的怪物", type = 2, target_datax = 7, target_datay = 60, npc_src = 52, npc_tgt = 52, req_lvl = 80, reward = { { type = 1, count = 1200000 }, { type = 7, count = 50 } } },
	[2304] = { name = "初露锋芒", des = "初露锋芒", target_content = "消灭荒石岭的怪物", type = 2, target_datax = 3, target_datay = 5, npc_src = 52, npc_tgt = 52, req_lvl = 60, isguide = true, reward = { { type = 1, count = 1200000 }, { type = 7, count = 50 } } },
	[2401] = { name = "除魔初试", des = "达到70级后，可随除魔使者扫荡各地魔物。", target_content = "消灭魔物", type = 2, target_datax = 1001, target_datay = 50, npc_src = 12116, npc_tgt = 12116, req_lvl = 70 },
	[2471] = { name = "苍穹巡猎", des = "苍穹岛上异兽出没，达到70级即可前往清剿。", target_content = "消灭岛上的异兽", type = 2, target_datax = 3, target_datay = 20, npc_src = 15001, npc_tgt = 15001, req_lvl = 70 },
	[4002] = { name = "除魔卫道", des = "魔气从焰心谷中溢出。", target_content = "消灭焰心谷中的魔物", type = 2, target_datax = 1005, target_datay = 100, npc_src = 12116, npc_tgt = 12116, req_lvl = 70 },
	[6001] = { name = "结交盟友", des = "独行难以走远。", target_content = "加入一个行会", type = 21, target_datay = 1, req_lvl = 40, reward = { { type = 2, count = 30000 }, { type = 40005, count = 2, isBind = true }, { type = 0, name = "除魔精品" } } },
}

-- What the quests of the boards pay. type is their line; the last merit quest of a day names its item in name.
gdReward = {
	[2] = { type = 2, basereward = { { type = 1, count = 20000 }, { type = 2, count = 5000 } }, finalReward = { { name = "40005", count = 3 } } },
	[3] = { type = 2, basereward = { { type = 1, count = 60000 }, { type = 2, count = 8000 } }, finalReward = { { name = "40005", count = 5 } } },
	[101] = { type = 4, basereward = { { type = 1, count = 150000 }, { type = 40077, count = 2 } }, finalReward = { { type = 51008, count = 2 }, { type = 51009, count = 1 } } },
	[201] = { type = 5, basereward = { { type = 1, count = 1200000 }, { type = 5, count = 50 } } },
	[305] = { type = 8, basereward = { { type = 1, count = 85000 } }, reward = { { name = "除魔精品" } }, finalReward = { { type = 2, count = 50000 } } },
}
