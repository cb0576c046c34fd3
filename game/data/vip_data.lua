-- revive: free revives a day
gdVIP = {
	{ revive = 0, godwelfareexcnt = 1 },
	{ revive = 1, godwelfareexcnt = 1 },
	{ revive = 1, godwelfareexcnt = 2 },
	{ revive = 2, godwelfareexcnt = 3 },
	{ revive = 3, godwelfareexcnt = 3 },
	{ revive = 5, godwelfareexcnt = 5 },
}
