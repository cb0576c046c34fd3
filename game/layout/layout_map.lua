layout_map = {
	label = {
		listItemName = { text = "", size = 18, x = 90, y = 20 },
		listItemNameCurMap = { text = "", size = 18, r = 0, g = 255, b = 0, x = 90, y = 20 },
		listItemNameDisable = { text = "", size = 18, r = 166, g = 166, b = 166, x = 90, y = 20 },
		miniMapName = { text = "", size = 16, stroke = 1, x = 75, y = 125 },
		miniMapCoordinate = { text = "", size = 14, stroke = 1, x = 75, y = 10 },
		worldMapName = { text = "", size = 20, stroke = 1, r = 255, g = 211, b = 0 },
		portalBigName = { text = "", size = 20, stroke = 1, r = 0, g = 255, b = 0 },
		portalName = { text = "", size = 14, stroke = 1, r = 0, g = 255, b = 0 },
		playerName = { text = "", size = 14, stroke = 1, r = 0, g = 138, b = 232 },
		bossName = { text = "", size = 14, stroke = 1, r = 255, g = 0, b = 0 },
	},
	int = {
		worldMapAmount = 15,
		rightItemText = 5,
	},
	float = {
		blinkDT = 0.5,
		myAnimScale = 0.7,
		minimap_disx = 0,
	},
}
