-- The days of the events after a merge, by event; the day of the merge is the first.
gdMergeEventTime = {
	[2] = { begin_day = 1, end_day = 7 },
	[3] = { begin_day = 1, end_day = 7 },
	[4] = { begin_day = 1, end_day = 7 },
	[5] = { begin_day = 1, end_day = 7 },
	[6] = { begin_day = 1, end_day = 7 },
	[7] = { begin_day = 1, end_day = 7 },
	[8] = { begin_day = 1, end_day = 7 },
	[9] = { begin_day = 1, end_day = 7 },
	[10] = { begin_day = 1, end_day = 7 },
	[15] = { begin_day = 1, end_day = 7 },
}
