-- Official seals, by job and level.
gdAchievementMedal = {
	{ { name = "虎纹印" }, { name = "豹纹印" }, { name = "狮纹印" } },
	{ { name = "星辉印" }, { name = "月辉印" }, { name = "日辉印" } },
	{ { name = "松风印" }, { name = "竹风印" }, { name = "梅风印" } },
}
