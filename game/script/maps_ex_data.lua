-- Where monsters gather on maps whose own data doesn't say. They join the monsters of gdMaps.
t_maps_ex_data = {
	[2] = { monsters = {
		{ posx = 106, posy = 76 }, { posx = 110, posy = 56 }, { posx = 116, posy = 100 }, { posx = 136, posy = 118 },
		{ posx = 134, posy = 78 }, { posx = 18, posy = 118 }, { posx = 74, posy = 110 }, { posx = 136, posy = 42 },
		{ posx = 98, posy = 18 }, { posx = 130, posy = 32 }, { posx = 30, posy = 58 }, { posx = 76, posy = 42 },
	} },
	[3] = { monsters = {
		{ posx = 64, posy = 80 }, { posx = 28, posy = 84 }, { posx = 46, posy = 12 }, { posx = 108, posy = 38 },
		{ posx = 68, posy = 46 }, { posx = 38, posy = 110 }, { posx = 64, posy = 32 },
	} },
	[1005] = { monsters = {
		{ posx = 112, posy = 114 }, { posx = 24, posy = 28 }, { posx = 94, posy = 90 },
	} },
	[1002] = { monsters = {
		{ posx = 72, posy = 28 },
	} },
	[1008] = { monsters = {
		{ posx = 32, posy = 12 }, { posx = 140, posy = 12 }, { posx = 42, posy = 110 }, { posx = 42, posy = 32 },
	} },
	[1009] = { monsters = {
		{ posx = 126, posy = 32 }, { posx = 52, posy = 52 },
	} },
	[1015] = { monsters = {
		{ posx = 138, posy = 36 },
	} },
	[1130] = { monsters = {
		{ posx = 84, posy = 98 }, { posx = 96, posy = 38 }, { posx = 38, posy = 100 },
	} },
	[1143] = { monsters = {
		{ posx = 40, posy = 60 }, { posx = 54, posy = 14 }, { posx = 62, posy = 64 },
	} },
	[1144] = { monsters = {
		{ posx = 36, posy = 30 }, { posx = 48, posy = 20 }, { posx = 58, posy = 50 },
	} },
	[1145] = { monsters = {
		{ posx = 120, posy = 88 }, { posx = 90, posy = 12 }, { posx = 92, posy = 98 },
	} },
	[1132] = { monsters = {
		{ posx = 106, posy = 54 }, { posx = 24, posy = 50 }, { posx = 60, posy = 116 }, { posx = 54, posy = 72 },
		{ posx = 38, posy = 72 }, { posx = 76, posy = 102 }, { posx = 38, posy = 18 }, { posx = 136, posy = 106 },
		{ posx = 66, posy = 14 }, { posx = 86, posy = 112 },
	} },
}
