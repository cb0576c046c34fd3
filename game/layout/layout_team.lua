layout_team = {
	str = {
		teamLeader = "【队】",
		teamNearLvlStr = "%d转%d级",
	},
	label = {
		memberName = { text = "", size = 18, ax = 0, x = 60, y = 40 },
	},
	menuItemImg = {
		exitTeam = { norm = "btn_team_exit.png", sel = "btn_team_exit_sel.png", x = 180, y = 20 },
		buildTeam = { norm = "btn_team_create.png", sel = "btn_team_create_sel.png", x = 115, y = 120 },
	},
	scaleSprite = {
		listSel = { path = "list_selected.png", w = 230, h = 62, x = 115, y = 31 },
	},
	size = {
		teamList = { w = 230, h = 250 },
		teamListItem = { w = 230, h = 62 },
	},
	point = {
		teamList = { x = 0, y = 250 },
	},
}
