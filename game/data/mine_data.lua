-- The score that a piece of ore brings.
gdMineStoneExchange = { [51003] = 10, [51004] = 20, [51005] = 40, [51006] = 100, [51007] = 200 }

-- What score buys. The sample server gives `count` of `item`.
gdMineScoreExchange = {
	{ id = 1, needScore = 10, item = 2, count = 1000 },
	{ id = 2, needScore = 20, item = 40005, count = 1 },
}
