layout_chat = {
	str = {
		-- "[" would open a link here
		gmtitleHead = "【",
		gmtitle1 = "客服",
		gmtitle2 = "新手指导员",
		gmtitle3 = "游戏管理员",
		gmtitleTail = "】",
	},
	color = {
		-- channels
		channel1 = { r = 255, g = 255, b = 255 },
		channel2 = { r = 246, g = 255, b = 0 },
		channel3 = { r = 0, g = 255, b = 0 },
		channel4 = { r = 0, g = 138, b = 232 },
		channel5 = { r = 255, g = 127, b = 0 },
		channel6 = { r = 255, g = 105, b = 180 },
		channel7 = { r = 255, g = 0, b = 0 },
		channel8 = { r = 204, g = 193, b = 189 },
		channel9 = { r = 255, g = 211, b = 0 },

		-- links
		normal = { r = 255, g = 255, b = 255 },
		item = { r = 255, g = 127, b = 0 },
		monster = { r = 255, g = 0, b = 0 },
		npc = { r = 246, g = 255, b = 0 },
		scene = { r = 0, g = 255, b = 0 },
		position = { r = 0, g = 255, b = 0 },
		activity = { r = 253, g = 168, b = 35 },
		player = { r = 0, g = 138, b = 232 },
		team = { r = 0, g = 255, b = 0 },
		gm = { r = 255, g = 0, b = 0 },
	},
	editBox = {
		input = { path = "chat_input_bg.png", lenmax = 30, text = "说点什么吧...", size = 20, w = 360, h = 40, x = 250, y = 30 },
		newinput = { path = "chat_input_bg.png", lenmax = 30, text = "说点什么吧...", size = 20, w = 420, h = 44, x = 280, y = 32 },
		inputName = { path = "chat_input_bg.png", lenmax = 10, size = 20, w = 164, h = 44, x = 496, y = 380 },
		inputReportDesc = { path = "chat_input_bg.png", lenmax = 200, text = "请描述对方不良发言(不超过200字)", size = 18, w = 420, h = 130, x = 496, y = 260 },
	},
	float = {
		vipIconScale = 0.75,
		chatpanelPositionX = 50,
		chatduration = 0.3,
	},
}
