gdHeadTitle = {
	{ type = 2, ispicture = 1, attrstring = { "生命上限+100", "攻击+5-12" }, desc = "开通特权获得" },
	{ type = 2, ispicture = 1, attrstring = { "生命上限+200", "攻击+10-24" }, desc = "开通特权获得" },
	{ type = 2, ispicture = 1, attrstring = { "生命上限+300", "攻击+15-36" }, desc = "开通特权获得" },
	{ type = 1, ispicture = 1, durationgene = 52790, attrstring = { "生命上限+400", "攻击+20-48" }, desc = "活动获得" },
	{ type = 3, ispicture = 1, attrstring = { "生命上限+500", "攻击+25-60" }, desc = "活动获得" },
	{ type = 4, ispicture = 1, attrstring = { "生命上限+600", "攻击+30-72" }, desc = "活动获得" },
}
