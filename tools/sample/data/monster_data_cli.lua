gdMonsters = {
	[1] = { name = "草灵", anim = "g_001" },
	[2] = { name = "草灵王", anim = "g_001" },
	[3] = { name = "灰尾狼", anim = "g_002" },
	[4] = { name = "机关" },
}
