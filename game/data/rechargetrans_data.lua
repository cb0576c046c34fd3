-- The tiers of the recharge screen, in ingots: a thousand for one yuan. The negative one is the month card.
gdRechargeHansel = {
	{ gold = 6000 },
	{ gold = 10000 },
	{ gold = 30000 },
	{ gold = 50000 },
	{ gold = 100000 },
	{ gold = 500000 },
	{ gold = 1000000 },
	{ gold = -25000 },
}
