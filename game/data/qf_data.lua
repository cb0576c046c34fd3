-- Row k is the k-th prayer.
gdQFData = {
	{ required_gold = 0, money = 50000, ticket = 20 },
	{ required_gold = 10, money = 60000, ticket = 30 },
	{ required_gold = 20, money = 70000, ticket = 40 },
	{ required_gold = 30, money = 80000, ticket = 50 },
	{ required_gold = 40, money = 90000, ticket = 60 },
	{ required_gold = 50, money = 100000, ticket = 70 },
	{ required_gold = 60, money = 110000, ticket = 80 },
	{ required_gold = 70, money = 120000, ticket = 90 },
	{ required_gold = 80, money = 130000, ticket = 100 },
	{ required_gold = 90, money = 140000, ticket = 110 },
}
-- The prayers allowed, by VIP level.
gdQFVipData = { [0] = 3, 4, 5, 6, 7, 8, 9, 10, 10, 10, 10, 10, 10 }
