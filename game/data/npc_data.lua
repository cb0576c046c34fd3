gdNPC = {
	[101] = { name = "村长", anim = "npc_001", nFunction = { { caption = "闲聊", ntype = 1, nfunc = 1 } } },
	[102] = { name = "杂货商", anim = "npc_002", title = "青溪杂货", nFunction = { { caption = "购买", ntype = 2, nfunc = 1 }, { caption = "出售", ntype = 2, nfunc = 2 } } },
	[103] = { name = "仓库管理员", anim = "npc_003", nFunction = { { caption = "打开仓库", ntype = 3, nfunc = 1 } } },
	[104] = { name = "铁匠", anim = "npc_004", nFunction = { { caption = "修理装备", ntype = 4, nfunc = 1 } } },
	[105] = { name = "传送石", anim = "npc_005", hideInWorldMap = 1 },
	[106] = { name = "行会使者", anim = "npc_006" },
	[107] = { name = "洞口守望者", anim = "npc_007", animscale = 0.9 },
	[143] = { name = "城主雕像", anim = "npc_143" },
	[144] = { name = "第一战士", anim = "npc_144" },
	[12106] = { name = "合成大师", anim = "npc_106", nFunction = { { caption = "合成", ntype = 42, nfunc = 1 } } },
}
