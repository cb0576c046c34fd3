-- Monsters that stand larger or smaller on one map.
gdMapsMonsterScale = {
	[1224] = { [4903] = 2 },
}

-- Where the bosses of events come, by map.
gdBossInMap = {
	[3] = { { id = 3206, x = 90, y = 70 } },
	[1005] = { { id = 5052, x = 60, y = 64 }, { id = 4105, x = 20, y = 30 } },
}
