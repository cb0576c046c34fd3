-- Fengmogu: what each star needs, and the waves of its two maps.
gdJYFBMapStarInfo = {
	{ needLevel = 60, needReborn = 0, cnt = 1 },
	{ needLevel = 70, needReborn = 0, cnt = 3 },
	{ needLevel = 80, needReborn = 0, cnt = 5 },
	{ needLevel = 0, needReborn = 2, cnt = 8 },
	{ needLevel = 0, needReborn = 4, cnt = 12 },
}
gdFMGMapInfo = { { monster = { { cnt = 80, exp = 300000 }, { cnt = 1, exp = 6000000 } } } }
gdYXFMGMapInfo = { { monster = { { cnt = 35, exp = 50000 } } } }
-- The same run wave by wave, for each star of the player. The sample role has two, and a new role none. A whole run
-- is never worth more than 30,000,000, from which the result works out what was lost. So from the second star on, more
-- of that comes from the boss, who never gets through.
gdJYFBMapInfo = {
	{ [0] = { monsterID = 62, cnt = 10, exp = 100000 }, [1] = { monsterID = 62, cnt = 15, exp = 200000 }, [2] = { monsterID = 62, cnt = 20, exp = 300000 }, [3] = { monsterID = 62, cnt = 20, exp = 250000 }, [4] = { monsterID = 62, cnt = 20, exp = 200000 }, [5] = { monsterID = 62, cnt = 20, exp = 150000 } },
	{ [0] = { monsterID = 62, cnt = 10, exp = 100000 }, [1] = { monsterID = 62, cnt = 15, exp = 200000 }, [2] = { monsterID = 62, cnt = 20, exp = 300000 }, [3] = { monsterID = 62, cnt = 20, exp = 250000 }, [4] = { monsterID = 62, cnt = 20, exp = 200000 }, [5] = { monsterID = 62, cnt = 20, exp = 150000 } },
	{ [0] = { monsterID = 62, cnt = 10, exp = 100000 }, [1] = { monsterID = 62, cnt = 15, exp = 200000 }, [2] = { monsterID = 62, cnt = 20, exp = 300000 }, [3] = { monsterID = 62, cnt = 20, exp = 250000 }, [4] = { monsterID = 62, cnt = 20, exp = 200000 }, [5] = { monsterID = 62, cnt = 20, exp = 150000 } },
	{ [0] = { monsterID = 62, cnt = 10, exp = 100000 }, [1] = { monsterID = 62, cnt = 15, exp = 200000 }, [2] = { monsterID = 62, cnt = 20, exp = 300000 }, [3] = { monsterID = 62, cnt = 20, exp = 250000 }, [4] = { monsterID = 62, cnt = 20, exp = 200000 }, [5] = { monsterID = 62, cnt = 20, exp = 150000 } },
	{ [0] = { monsterID = 5052, cnt = 1, exp = 2000000 }, [1] = { monsterID = 5052, cnt = 1, exp = 4000000 }, [2] = { monsterID = 5052, cnt = 1, exp = 6000000 }, [3] = { monsterID = 5052, cnt = 1, exp = 10000000 }, [4] = { monsterID = 5052, cnt = 1, exp = 14000000 }, [5] = { monsterID = 5052, cnt = 1, exp = 18000000 } },
}
-- The waves of tower defence, with the experience of each band of levels.
gdExpMapInfo = {
	{ monster = { { cnt = 100, exp1 = 2000, exp2 = 3000, exp3 = 4000, exp4 = 6000, exp5 = 8000, exp6 = 10000 } } },
}
