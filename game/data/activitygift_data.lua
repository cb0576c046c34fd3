-- The festivals. timeID: by tab, the world property with its begin and its end.
gdSummerActData = {
	timeID = { 7871, 7872, 7870, 7869 },
}
gdValentineActData = {
	timeID = { 7873, 7873, 7870 },
}
gdTeachersDayActData = {
	timeID = { 7875, 7874, 7874, 7874, 7876, 7869 },
}
gdMidAutumnData = {
	timeID = { 7877, 7878, 7877 },
}
gdnationalday_data = {
	timeID = { 7880, 7879, 7882, 7881 },
}
gdDouNfData = {
	timeID = { 7883, 7885, 7884, 7888, 7886, 7887 },
}
gdHalloweenData = {
	timeID = { 7890, 7892, 7891, 7893, 7894 },
}
gdThanksgivingData = {
	timeID = { 7896, 7898, 7897, 7899, 7900 },
}
gdDoubleElevenData = {
	timeID = { 7903, 7905, 7902, 7902, 7902, 7902, 7902, 7902, 7902, 7906, 7902, 7902, 7904, 7902 },
}
gdDoubledenierData = {
	timeID = { 7910, 7907, 7912, 7912, 7912, 7909, 7908, 7913, 7914, 7911 },
}
gdHappyNewYearData = {
	timeID = { 7920, 7917, 7922, 7922, 7922, 7919, 7918, 7926, 7927, 7923, 7925, 7921, 7924, 7931, 7930 },
}
