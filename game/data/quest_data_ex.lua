-- Quests that open at rebirths * 1000 + level, by line.
gdSpecialQuest = {
	[60] = { [5] = { { id = 2300 }, { id = 2301 }, { id = 2304 } } },
	[70] = { [5] = { { id = 2302 } } },
	[80] = { [5] = { { id = 2303 } } },
}
-- The bit of each prestige quest among those done today.
gdQuestWeiwangIdx = { [2300] = 1, [2301] = 2, [2302] = 3, [2303] = 4, [2304] = 5 }
-- Below these marks, "rebirths-level", a main quest offers to refine experience.
gdQuestExp = {
	[760] = { data = "0-85" },
	[790] = { data = "0-88", ScpOpen = 1 },
}
