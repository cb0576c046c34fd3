-- By honour rank: what its blessing and the way up to it cost, and what the blessing gives.
gdHonor = {
	[0] = { openreq = 100, openreqgold = 10, upgradereq = 0, upgradereqgold = 0, reqreborn = 0, reqlvl = 50, attr = { { data = 150 }, { data = 100 }, { data = 300 }, { data = 10 }, { data = 20 }, { data = 8 }, { data = 8 }, { data = 5 } } },
	[1] = { openreq = 200, openreqgold = 20, upgradereq = 800, upgradereqgold = 80, reqreborn = 0, reqlvl = 60, attr = { { data = 300 }, { data = 200 }, { data = 600 }, { data = 20 }, { data = 40 }, { data = 16 }, { data = 16 }, { data = 10 } } },
	[2] = { openreq = 300, openreqgold = 30, upgradereq = 1600, upgradereqgold = 160, reqreborn = 0, reqlvl = 70, attr = { { data = 450 }, { data = 300 }, { data = 900 }, { data = 30 }, { data = 60 }, { data = 24 }, { data = 24 }, { data = 15 } } },
	[3] = { openreq = 400, openreqgold = 40, upgradereq = 2400, upgradereqgold = 240, reqreborn = 0, reqlvl = 80, attr = { { data = 600 }, { data = 400 }, { data = 1200 }, { data = 40 }, { data = 80 }, { data = 32 }, { data = 32 }, { data = 20 } } },
	[4] = { openreq = 500, openreqgold = 50, upgradereq = 3200, upgradereqgold = 320, reqreborn = 1, reqlvl = 80, attr = { { data = 750 }, { data = 500 }, { data = 1500 }, { data = 50 }, { data = 100 }, { data = 40 }, { data = 40 }, { data = 25 } } },
	[5] = { openreq = 600, openreqgold = 60, upgradereq = 4000, upgradereqgold = 400, reqreborn = 2, reqlvl = 80, attr = { { data = 900 }, { data = 600 }, { data = 1800 }, { data = 60 }, { data = 120 }, { data = 48 }, { data = 48 }, { data = 30 } } },
	[6] = { openreq = 700, openreqgold = 70, upgradereq = 4800, upgradereqgold = 480, reqreborn = 3, reqlvl = 80, attr = { { data = 1050 }, { data = 700 }, { data = 2100 }, { data = 70 }, { data = 140 }, { data = 56 }, { data = 56 }, { data = 35 } } },
}
