-- What the base package ships in place of other looks, by kind.
gdMiniPkgResMap = {
	weapon = { w_003 = "w_001" },
	cloth = { d_102 = "d_101", m_003 = "m_002" },
	monster = { g_002 = "g_001" },
	npc = { npc_007 = "npc_001" },
	artifact = { shenqi_002 = "shenqi_001" },
	artifactEffect = { e_sq_002 = "e_sq_001" },
}
