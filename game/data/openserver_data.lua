-- From and to, in seconds after the midnight before the server opened, by event.
gdOpenServerTime = {
	activitytime = {
		[1] = { 0, 604800 },
		[19] = { 0, 604800 },
		[28] = { 0, 2592000 },
	},
}
