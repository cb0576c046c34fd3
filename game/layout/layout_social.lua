layout_social = {
	editBox = {
		addFriendInput = { path = "chat_input_bg.png", lenmax = 30, size = 20, w = 260, h = 44, x = 600, y = 330 },
	},
	label = {
		addFriendConfirm = { text = "[ %s ]想加你为好友，是否同意?", size = 20, x = 568, y = 350 },
		addMasterConfirm = { text = "[ %s ]想拜你为师，是否同意?", size = 20, x = 568, y = 350 },
		addApprenticeConfirm = { text = "[ %s ]想收你为徒，是否同意?", size = 20, x = 568, y = 350 },
		addCoupleConfirm1 = { text = "%s想你求婚，是否接受他的求婚?", size = 20, x = 568, y = 350 },
		addCoupleConfirm0 = { text = "亲爱的%s，从相识的那一天起，我便认定了你。愿与你并肩走过每一座城池、每一片战场，无论顺境逆境，都不离不弃。你愿意与我结为夫妻吗？", size = 20, align = 0, w = 400, h = 160, x = 568, y = 340 },
		addFriendInput = { text = "请输入要添加好友的名字:", size = 20, x = 568, y = 390 },
		addFriendlabel = { text = "角色名:", size = 20, x = 430, y = 330 },
		addFriendError = { text = "", size = 18, r = 255, g = 0, b = 0, x = 568, y = 280 },
	},
	int = {
		listPerPage = 6,
		buttonCnt = 4,
		buttonPerLine = 2,
	},
}
