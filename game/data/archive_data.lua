-- Cards of the handbook. color: 1 green to 5 red.
gdArchive = {
	{ name = "灰尾狼", color = 1, pic = "灰尾狼.png", getinfo = "击败[g灰尾狼]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 50 }, { job = 1, type = 5, data = 0, min = 2, max = 5 }, { job = 2, type = 1, data = 50 }, { job = 2, type = 7, data = 0, min = 2, max = 5 }, { job = 3, type = 1, data = 50 }, { job = 3, type = 9, data = 0, min = 2, max = 5 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, data = 0, min = 4, max = 10 }, { job = 2, type = 1, data = 100 }, { job = 2, type = 7, data = 0, min = 4, max = 10 }, { job = 3, type = 1, data = 100 }, { job = 3, type = 9, data = 0, min = 4, max = 10 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 150 }, { job = 1, type = 5, data = 0, min = 6, max = 15 }, { job = 2, type = 1, data = 150 }, { job = 2, type = 7, data = 0, min = 6, max = 15 }, { job = 3, type = 1, data = 150 }, { job = 3, type = 9, data = 0, min = 6, max = 15 } } },
	} },
	{ name = "岩甲兽", color = 1, pic = "岩甲兽.png", getinfo = "击败[g岩甲兽]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 50 }, { job = 1, type = 11, min = 2, max = 5 }, { job = 2, type = 1, data = 50 }, { job = 2, type = 11, min = 2, max = 5 }, { job = 3, type = 1, data = 50 }, { job = 3, type = 11, min = 2, max = 5 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 11, min = 4, max = 10 }, { job = 2, type = 1, data = 100 }, { job = 2, type = 11, min = 4, max = 10 }, { job = 3, type = 1, data = 100 }, { job = 3, type = 11, min = 4, max = 10 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 150 }, { job = 1, type = 11, min = 6, max = 15 }, { job = 2, type = 1, data = 150 }, { job = 2, type = 11, min = 6, max = 15 }, { job = 3, type = 1, data = 150 }, { job = 3, type = 11, min = 6, max = 15 } } },
	} },
	{ name = "影蝠", color = 2, pic = "影蝠.png", getinfo = "击败[g影蝠]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 4, max = 10 }, { job = 2, type = 1, data = 100 }, { job = 2, type = 7, min = 4, max = 10 }, { job = 3, type = 1, data = 100 }, { job = 3, type = 9, min = 4, max = 10 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 8, max = 20 }, { job = 2, type = 1, data = 200 }, { job = 2, type = 7, min = 8, max = 20 }, { job = 3, type = 1, data = 200 }, { job = 3, type = 9, min = 8, max = 20 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 12, max = 30 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 7, min = 12, max = 30 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 9, min = 12, max = 30 } } },
	} },
	{ name = "赤练蛇后", color = 3, pic = "赤练蛇后.png", getinfo = "击败[g赤练蛇后]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 150 }, { job = 1, type = 11, min = 6, max = 15 }, { job = 2, type = 1, data = 150 }, { job = 2, type = 11, min = 6, max = 15 }, { job = 3, type = 1, data = 150 }, { job = 3, type = 11, min = 6, max = 15 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 11, min = 12, max = 30 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 11, min = 12, max = 30 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 11, min = 12, max = 30 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 450 }, { job = 1, type = 11, min = 18, max = 45 }, { job = 2, type = 1, data = 450 }, { job = 2, type = 11, min = 18, max = 45 }, { job = 3, type = 1, data = 450 }, { job = 3, type = 11, min = 18, max = 45 } } },
	} },
	{ name = "霜岩巨人", color = 3, pic = "霜岩巨人.png", getinfo = "击败[g霜岩巨人]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 150 }, { job = 1, type = 5, min = 6, max = 15 }, { job = 2, type = 1, data = 150 }, { job = 2, type = 7, min = 6, max = 15 }, { job = 3, type = 1, data = 150 }, { job = 3, type = 9, min = 6, max = 15 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 12, max = 30 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 7, min = 12, max = 30 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 9, min = 12, max = 30 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 450 }, { job = 1, type = 5, min = 18, max = 45 }, { job = 2, type = 1, data = 450 }, { job = 2, type = 7, min = 18, max = 45 }, { job = 3, type = 1, data = 450 }, { job = 3, type = 9, min = 18, max = 45 } } },
	} },
	{ name = "焰心龙", color = 4, pic = "焰心龙.png", getinfo = "击败[g焰心龙]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 11, min = 8, max = 20 }, { job = 2, type = 1, data = 200 }, { job = 2, type = 11, min = 8, max = 20 }, { job = 3, type = 1, data = 200 }, { job = 3, type = 11, min = 8, max = 20 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 400 }, { job = 1, type = 11, min = 16, max = 40 }, { job = 2, type = 1, data = 400 }, { job = 2, type = 11, min = 16, max = 40 }, { job = 3, type = 1, data = 400 }, { job = 3, type = 11, min = 16, max = 40 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 600 }, { job = 1, type = 11, min = 24, max = 60 }, { job = 2, type = 1, data = 600 }, { job = 2, type = 11, min = 24, max = 60 }, { job = 3, type = 1, data = 600 }, { job = 3, type = 11, min = 24, max = 60 } } },
	} },
	{ name = "枯骨将军", color = 2, pic = "枯骨将军.png", getinfo = "击败[g枯骨将军]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 5, min = 4, max = 10 }, { job = 2, type = 1, data = 100 }, { job = 2, type = 7, min = 4, max = 10 }, { job = 3, type = 1, data = 100 }, { job = 3, type = 9, min = 4, max = 10 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 5, min = 8, max = 20 }, { job = 2, type = 1, data = 200 }, { job = 2, type = 7, min = 8, max = 20 }, { job = 3, type = 1, data = 200 }, { job = 3, type = 9, min = 8, max = 20 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 12, max = 30 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 7, min = 12, max = 30 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 9, min = 12, max = 30 } } },
	} },
	{ name = "沙海蝎王", color = 2, pic = "沙海蝎王.png", getinfo = "击败[g沙海蝎王]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 100 }, { job = 1, type = 11, min = 4, max = 10 }, { job = 2, type = 1, data = 100 }, { job = 2, type = 11, min = 4, max = 10 }, { job = 3, type = 1, data = 100 }, { job = 3, type = 11, min = 4, max = 10 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 200 }, { job = 1, type = 11, min = 8, max = 20 }, { job = 2, type = 1, data = 200 }, { job = 2, type = 11, min = 8, max = 20 }, { job = 3, type = 1, data = 200 }, { job = 3, type = 11, min = 8, max = 20 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 11, min = 12, max = 30 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 11, min = 12, max = 30 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 11, min = 12, max = 30 } } },
	} },
	{ name = "幽潭蛟", color = 5, pic = "幽潭蛟.png", getinfo = "击败[g幽潭蛟]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 250 }, { job = 1, type = 5, min = 10, max = 25 }, { job = 2, type = 1, data = 250 }, { job = 2, type = 7, min = 10, max = 25 }, { job = 3, type = 1, data = 250 }, { job = 3, type = 9, min = 10, max = 25 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 500 }, { job = 1, type = 5, min = 20, max = 50 }, { job = 2, type = 1, data = 500 }, { job = 2, type = 7, min = 20, max = 50 }, { job = 3, type = 1, data = 500 }, { job = 3, type = 9, min = 20, max = 50 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 750 }, { job = 1, type = 5, min = 30, max = 75 }, { job = 2, type = 1, data = 750 }, { job = 2, type = 7, min = 30, max = 75 }, { job = 3, type = 1, data = 750 }, { job = 3, type = 9, min = 30, max = 75 } } },
	} },
	{ name = "凌霄首领", color = 3, pic = "凌霄首领.png", getinfo = "击败[g凌霄首领]有几率获得。", upgrade = {
		{ cost = 10, attrs = { { job = 1, type = 1, data = 150 }, { job = 1, type = 11, min = 6, max = 15 }, { job = 2, type = 1, data = 150 }, { job = 2, type = 11, min = 6, max = 15 }, { job = 3, type = 1, data = 150 }, { job = 3, type = 11, min = 6, max = 15 } } },
		{ cost = 20, attrs = { { job = 1, type = 1, data = 300 }, { job = 1, type = 11, min = 12, max = 30 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 11, min = 12, max = 30 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 11, min = 12, max = 30 } } },
		{ cost = 30, attrs = { { job = 1, type = 1, data = 450 }, { job = 1, type = 11, min = 18, max = 45 }, { job = 2, type = 1, data = 450 }, { job = 2, type = 11, min = 18, max = 45 }, { job = 3, type = 1, data = 450 }, { job = 3, type = 11, min = 18, max = 45 } } },
	} },
}
gdArchiveTab = {
	{ bgpic = "tujian_tab1.png", titlepic = "山野异兽.png", chapter = { 1, 2 } },
	{ bgpic = "tujian_tab2.png", titlepic = "上古魔物.png", chapter = { 3 } },
}
-- upgrade: by the level that all cards of the chapter must have.
gdArchiveChapter = {
	{ name = "青溪郊野", upgrade = {
		[1] = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 10, max = 20 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 7, min = 10, max = 20 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 9, min = 10, max = 20 } },
		[3] = { { job = 1, type = 1, data = 900 }, { job = 1, type = 5, min = 30, max = 60 }, { job = 2, type = 1, data = 900 }, { job = 2, type = 7, min = 30, max = 60 }, { job = 3, type = 1, data = 900 }, { job = 3, type = 9, min = 30, max = 60 } },
	} },
	{ name = "霜火之地", upgrade = {
		[1] = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 10, max = 20 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 7, min = 10, max = 20 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 9, min = 10, max = 20 } },
		[3] = { { job = 1, type = 1, data = 900 }, { job = 1, type = 5, min = 30, max = 60 }, { job = 2, type = 1, data = 900 }, { job = 2, type = 7, min = 30, max = 60 }, { job = 3, type = 1, data = 900 }, { job = 3, type = 9, min = 30, max = 60 } },
	} },
	{ name = "荒漠深潭", upgrade = {
		[1] = { { job = 1, type = 1, data = 300 }, { job = 1, type = 5, min = 10, max = 20 }, { job = 2, type = 1, data = 300 }, { job = 2, type = 7, min = 10, max = 20 }, { job = 3, type = 1, data = 300 }, { job = 3, type = 9, min = 10, max = 20 } },
		[3] = { { job = 1, type = 1, data = 900 }, { job = 1, type = 5, min = 30, max = 60 }, { job = 2, type = 1, data = 900 }, { job = 2, type = 7, min = 30, max = 60 }, { job = 3, type = 1, data = 900 }, { job = 3, type = 9, min = 30, max = 60 } },
	} },
}
gdArchiveReverse = { { 1, 2, 3, 4 }, { 5, 6 }, { 7, 8, 9, 10 } }
