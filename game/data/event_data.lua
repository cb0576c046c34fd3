gdWorldMonEvent = {
	{ id = 301, mapid = 1005, bossid = 5052, x = 60, y = 64, interval = 7200 },
	{ id = 302, mapid = 3, bossid = 3206, x = 90, y = 70, interval = 3600 },
}
-- What an activity gives a day: datax turns, and for the escort datay.
gdEventData = {
	[113] = { datay = 3 },
	[10013] = { datax = 3 },
}
gdEventAbbr = {
	tjjj = 10690,
}
