gdLootnametoID = {
	loot_wolf = 9001,
	loot_bat = 9002,
	loot_giant = 9003,
	loot_queen = 9004,
	loot_dragon = 9005,
}
