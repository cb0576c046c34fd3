-- Cards of the handbook. color: 1 green to 5 red.
gdArchive = {
	{ name = "灰尾狼", color = 1 },
	{ name = "岩甲兽", color = 1 },
	{ name = "影蝠", color = 2 },
	{ name = "赤练蛇后", color = 3 },
	{ name = "霜岩巨人", color = 3 },
	{ name = "焰心龙", color = 4 },
}
