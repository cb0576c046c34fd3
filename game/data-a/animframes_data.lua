-- The frames in each animation sheet, as the art build counts them. The game's art brings the full table.
animframes = {
	b_000_0 = 20,
	b_000_1 = 30,
	b_000_4 = 30,
	c_001_0 = 20,
	c_001_2 = 40,
	c_001_4 = 35,
	c_001_5 = 35,
	c_001_7 = 20,
	c_zh_00_0 = 20,
	c_zh_00_2 = 40,
	c_zh_00_4 = 35,
}
