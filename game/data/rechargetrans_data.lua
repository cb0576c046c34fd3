-- The daily recharge, in bands up to a day of the server. A tier asks for today's amount and gives a pack.
gdMRCZ = {
	{ reqdays = 7, rewards = { { req = 60, sid = 50102 }, { req = 300, sid = 40081 } } },
	{ reqdays = 30, rewards = { { req = 60, sid = 50102 }, { req = 300, sid = 40081 }, { req = 980, sid = 40081 } } },
}
