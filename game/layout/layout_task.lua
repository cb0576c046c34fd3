layout_task = {
	color = {
		desc0 = { r = 216, g = 206, b = 171 },
		desc1 = { r = 0, g = 255, b = 0 },
		desc2 = { r = 223, g = 208, b = 42 },
		desc3 = { r = 255, g = 0, b = 0 },
		desc4 = { r = 195, g = 195, b = 195 },
		desc5 = { r = 255, g = 119, b = 0 },
	},
	int = {
		teleportNoteLevel = 35,
		teleportSid = 40046,
		task_child_ox = 2,
	},
	label = {
		teleportNote = { text = "点击立即传送", size = 16, r = 0, g = 255, b = 0, x = 200, y = 60 },
	},
	menuItemImg = {
		teleport = { norm = "btn_task_teleport.png", sel = "btn_task_teleport_sel.png", x = 205, y = 30 },
		taskDetail = { norm = "btn_task_detail.png", sel = "btn_task_detail_sel.png", x = 115, y = 270 },
		taskGiftMenuItem = { norm = "btn_task_gift.png", sel = "btn_task_gift_sel.png", x = 205, y = 270 },
		tabTask = { norm = "btn_tab_task.png", sel = "btn_tab_task_sel.png", x = 58, y = 230 },
		tabTeam = { norm = "btn_tab_team.png", sel = "btn_tab_team_sel.png", x = 173, y = 230 },
	},
	sprite = {
		questAvailable = { path = "bg_npc_gantanhao.png" },
		questDoing = { path = "bg_npc_wenhao02.png" },
		questDone = { path = "bg_npc_wenhao.png" },
	},
	scaleSprite = {
		taskBoard = { path = "chat_bg.png", w = 230, h = 210, x = 115, y = 105 },
		taskItemBoard = { path = "chat_bg.png", w = 226, h = 62, x = 115, y = 31 },
	},
	size = {
		taskList = { w = 230, h = 205 },
	},
	point = {
		taskPanel = { x = 0, y = 300 },
	},
}
