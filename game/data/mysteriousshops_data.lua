-- The goods of the mysterious shop. Currencies: 2 coins, 3 ingots, 4 coupons. needgold: for each refresh of a day.
gdMysterious = {
	{ sid = 30003, cnt = 5, bind = 0, old = 120, oldbuytype = 3, new = 60, newbuytype = 3 },
	{ sid = 40005, cnt = 20, bind = 0, old = 160, oldbuytype = 3, new = 80, newbuytype = 3 },
	{ sid = 51008, cnt = 5, bind = 0, old = 198, oldbuytype = 3, new = 99, newbuytype = 3 },
	{ sid = 51009, cnt = 2, bind = 1, old = 80, oldbuytype = 4, new = 40, newbuytype = 4 },
	{ sid = 30042, cnt = 2, bind = 0, old = 240, oldbuytype = 3, new = 120, newbuytype = 3 },
	{ sid = 50154, cnt = 3, bind = 0, old = 18000, oldbuytype = 2, new = 9000, newbuytype = 2 },
	{ sid = 51031, cnt = 5, bind = 0, old = 300, oldbuytype = 3, new = 150, newbuytype = 3 },
	{ sid = 50125, cnt = 1, bind = 1, old = 100, oldbuytype = 4, new = 50, newbuytype = 4 },
	{ sid = 50261, cnt = 3, bind = 0, old = 180, oldbuytype = 3, new = 90, newbuytype = 3 },
	{ sid = 51032, cnt = 5, bind = 0, old = 300, oldbuytype = 3, new = 150, newbuytype = 3 },
	{ sid = 50278, cnt = 20, bind = 0, old = 3000, oldbuytype = 2, new = 1500, newbuytype = 2 },
	{ sid = 50127, cnt = 1, bind = 0, old = 200, oldbuytype = 3, new = 100, newbuytype = 3 },
	needgold = { 10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120, 130, 140, 150, 160, 170, 180, 190, 200 },
}
