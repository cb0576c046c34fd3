-- When functions open. Those with an icon are announced: by their level, or during their noticeQuest.
gdFunctionList = {
	duan_zao = { name = "锻造", needLevel = 0, needReborn = 0, needQuest = 1010, closeNPCPanel = 1, guideIcon = "锻造.png" },
	warsoul = { name = "战魂", needLevel = 0, needReborn = 0, needQuest = 10, noticeQuest = 10, icon = "战魂.png", openPic = "战魂.png", openTitle = "战魂觉醒.png", openDescWord = "并肩作战.png", openDesc = "完成[y主线任务]，唤醒与你并肩作战的战魂。" },
	privilege = { name = "特权", needLevel = 60, needReborn = 0, needQuest = 0 },
	sheng_yu = { name = "圣域", needLevel = 95, needReborn = 0, needQuest = 0, icon = "圣域.png", openPic = "圣域.png", openTitle = "圣域试炼.png", openDescWord = "更强的首领.png", openDesc = "挑战圣域中的首领，赢取[y稀有装备]与大量经验。" },
	tian_jie = { name = "天劫", needLevel = 0, needReborn = 3, needQuest = 0, icon = "天劫.png", openPic = "天劫.png", openTitle = "九重天劫.png", openDescWord = "脱胎换骨.png", openDesc = "渡过天劫，[y全部属性]大幅提升。" },
}

-- The steps of guides. dir: the arrow points 0 up, 1 left, 2 down, 3 right. With guide_type 4 the icon flies in.
gdGuide = {
	duan_zao = {
		{ x = 952, y = 300, width = 56, height = 34, dir = 3, guide_type = 4 },
		{ x = 952, y = 300, width = 56, height = 34, dir = 3, guide_type = 0, desc = "点击打开锻造" },
		{ x = 1008, y = 556, width = 52, height = 52, dir = 3, guide_type = 0, desc = "看完后点此关闭" },
	},
}

gdNPCGuideList = {}

-- The gifts, in the order in which they are claimed.
gdFunctionGet = {
	{ icon = "礼包.png", panelIcon = "礼包.png", word = "成长礼包.png", desc = "一份盘缠，助你踏上征途。", needNoticeLevel = 5, needNoticeReborn = 0, needLevel = 10, needReborn = 0, rewardid = 1 },
	{ icon = "礼包.png", panelIcon = "礼包.png", word = "进阶礼包.png", desc = "勇士已小有名气，这是城主的赏赐。", needNoticeLevel = 10, needNoticeReborn = 0, needLevel = 30, needReborn = 0, rewardid = 2 },
	{ icon = "龙魂.png", panelIcon = "龙魂.png", word = "远古龙魂.png", desc = "激活龙魂，大幅提升攻击。", needNoticeLevel = 30, needNoticeReborn = 0, needLevel = 50, needReborn = 0 },
	{ icon = "秘籍.png", panelIcon = "秘籍.png", word = "变强秘籍.png", desc = "小助手为你指明变强之路。", needNoticeLevel = 50, needNoticeReborn = 0, needLevel = 85, needReborn = 0, stepPanel = "SmallAssistant" },
}

-- What maps tell once. pic_dir: 0 left, 1 right.
gdStory = {
	[71] = { storyType = "map", storyData = 1371, step = {
		{ pic_dir = 0, is_role = 0, pic = "守墓老人.png", text = "百年之前，人族与魔族在此决战。那一夜，连月亮都是红的。", skip = 0 },
		{ pic_dir = 1, is_role = 1, text = "老人家，魔王的封印就在这里吗？", skip = 1 },
		{ pic_dir = 0, is_role = 0, pic = "守墓老人.png", text = "封印已碎。去吧，年轻人，别让那一夜重来。", skip = 1 },
	} },
}
