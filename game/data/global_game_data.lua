-- Settings of the whole game.
gdGame = {
	playerattackinterval = 900, -- milliseconds between two skills
}
