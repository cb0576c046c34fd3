-- Sets of soul stones: so many of this level or above.
gdStoneAttribute = {
	{ name = "一级魂石", reqlvl = 1, reqcnt = 5 },
	{ name = "二级魂石", reqlvl = 2, reqcnt = 10 },
}
