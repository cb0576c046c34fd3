layout_main_ui = {
	sprite = {
		com_god_icon = { path = "com_god_icon.png", x = 62, y = 62 },
		com_holy_icon = { path = "com_holy_icon.png", x = 62, y = 62 },
		com_up_icon2 = { path = "com_up_icon2.png", x = 62, y = 14 },
	},
	scaleSprite = {
		pkBtnSel = { path = "list_selected.png", w = 190, h = 56, x = 95, y = 28 },
	},
	comboBox = {
		pkMode = { norm = "combobox_bg.png", sel = "combobox_bg_sel.png", flag = "combobox_arrow.png", size = 18, x = 60, y = 560 },
	},
	label = {
		headPanelMyHPMP = { text = "0/1", size = 14, stroke = 1 },
		jobIcon1 = { text = "战", size = 20, r = 255, g = 127, b = 0 },
		jobIcon2 = { text = "法", size = 20, r = 0, g = 138, b = 232 },
		jobIcon3 = { text = "道", size = 20, r = 0, g = 255, b = 0 },
		pkModeDesc = { text = "恶意击杀其他玩家会受到系统惩罚", size = 18, r = 255, g = 0, b = 0 },
		pkModeDesc0 = { text = "不可攻击任何玩家", size = 18 },
		pkModeDesc1 = { text = "可攻击队友以外玩家", size = 18 },
		pkModeDesc2 = { text = "可攻击其他行会玩家", size = 18 },
		pkModeDesc3 = { text = "可攻击红名和灰名玩家", size = 18 },
		pkModeDesc4 = { text = "可攻击任何玩家", size = 18 },
		pkModeDesc5 = { text = "可攻击敌对行会玩家", size = 18 },
	},
	int = {
		miniChatRecordMax = 3,
		ChatRecordMax = 60,
		controltimecnt = 60,
		recordnum = 30,
		recordlvel = 59,
		portalStonePerLine = 3,
		saiMaChangSkillCnt = 2,
		topIconNumPerLine = 5,
		pkModeCnt = 5,
		bossBarPerHp = 10000000,

		-- on the settings screen, by channel
		showAccountManagementBtn23 = 1,
		showAccountManagementBtn31 = 1,
		showAccountManagementBtn35 = 1,
		showBBSBtn12 = 1,
	},
	float = {
		miniChatDelayTime = 180,
		skillNodeRadius = 151,
		skillIconScale = 0.9,
		headIconScale = 0.8,
	},
}
