layout_notification = {
	str = {
		intoPeaceArea = "您已经进入了安全区",
		outPeaceArea = "您已经离开了安全区",
		touchAnim = "data-a/animation/effect/anim_click",
	},
	label = {
		normalNote = { stroke = 1, text = "", size = 20 },
		trivialNote = { stroke = 1, text = "", size = 20 },
		rightCornerNote = { stroke = 1, text = "", size = 14, ax = 1, x = 1126, y = 20 },
		MsgInSizeNote = { stroke = 1, text = "", size = 14, ax = 1, x = 1126, y = 40 },
		MsgOutSizeNote = { stroke = 1, text = "", size = 14, ax = 1, x = 1126, y = 60 },
		MsgInFlowNote = { stroke = 1, text = "", size = 14, ax = 1, x = 1126, y = 80 },
		MsgOutFlowNote = { stroke = 1, text = "", size = 14, ax = 1, x = 1126, y = 100 },
	},
	point = {
		-- where the notes of each area stand
		noteAreaLowerRight = { x = 900, y = 150 },
		noteAreaMidRight = { x = 900, y = 320 },
		noteAreaTop = { x = 568, y = 590 },
		noteMidTop = { x = 568, y = 480 },
		noteAreaTopAnimL = { x = 308, y = 590 },
		noteAreaTopAnimR = { x = 828, y = 590 },
		noteCenterTopPos = { x = 568, y = 530 },
		noteScrollMidPos = { x = 568, y = 440 },
		noteScrollTopPos = { x = 568, y = 560 },
		start = { x = 0, y = 0 },
		offset = { x = 0, y = -25 },
	},
	size = {
		noteAreaLowerRight = { w = 400, h = 150 },
		noteAreaMidRight = { w = 400, h = 150 },
		noteAreaTop = { w = 520, h = 34 },
		noteMidTop = { w = 600, h = 150 },
	},
	scaleSprite = {
		lowerTopNoteBoard = { path = "chat_bg.png", w = 600, h = 34, x = 568, y = 530 },
		topScrollNoteBoard = { path = "chat_bg.png", w = 520, h = 34, x = 568, y = 560 },
		topNoteBoard = { path = "chat_bg.png", w = 520, h = 34, x = 568, y = 590 },
	},
	int = {
		topNoteOx = 50,
		topNoteMaxWith = 520,
		topNoteFontSize = 20,
	},
	float = {
		topNoteMovePerTime = 0.01,
	},
}
