layout_mail = {
	str = {
		mail_dead_line1 = "剩余时间：%d天%d小时%d分",
		mail_dead_line2 = "剩余时间：%d小时%d分",
		mail_dead_line3 = "剩余时间：%d分",
		mail_info = "[l1.一键领取可以领取所有邮件的奖励]\n[l2.已读且奖励已领取的邮件会被系统删除]\n[l3.普通邮件保留1天，带附件的邮件永久保留]\n[l4.附件领取后，邮件在1天后删除]",
	},
	label = {
		mail_sender = { text = "发件人：", size = 20, ax = 0, x = 420, y = 490 },
		mail_title = { text = "主题：", size = 20, ax = 0, x = 420, y = 455 },
		mail_content = { text = "内容：", size = 20, ax = 0, x = 420, y = 420 },
		mail_sender_value = { text = "XXXXXX", size = 20, ax = 0, x = 500, y = 490 },
		mail_title_value = { text = "XXXXXX", size = 20, ax = 0, x = 500, y = 455 },
		mail_content_value = { text = "XXXXXX", size = 20, align = 0, w = 440, h = 180, ax = 0, ay = 1, x = 500, y = 432 },
		mail_dead_line = { text = "XXXXXX", size = 18, ax = 1, x = 950, y = 100 },
		list_title = { text = "", size = 20, ax = 0, x = 80, y = 35 },
	},
	menuItemLabelImg = {
		one_key_remove = { norm = "btn_n1_04.png", sel = "btn_n1_04_sel.png", text = "一键删除", size = 20, w = 150, h = 50, x = 110, y = 45 },
		one_key_get_attachment = { norm = "btn_n1_04.png", sel = "btn_n1_04_sel.png", text = "一键领取", size = 20, w = 150, h = 50, x = 290, y = 45 },
		lingqu = { norm = "btn_n1_04.png", sel = "btn_n1_04_sel.png", dis = "btn_n1_04_dis.png", text = "提取附件", size = 20, w = 150, h = 50, x = 880, y = 45 },
		track_enemy = { norm = "btn_n1_04.png", sel = "btn_n1_04_sel.png", text = "追踪仇人", size = 20, w = 150, h = 50, x = 700, y = 45 },
		back = { norm = "btn_n1_04.png", sel = "btn_n1_04_sel.png", text = "删除", size = 20, w = 150, h = 50, x = 520, y = 45 },
	},
	menuItemImg = {
		close = { norm = "btn_close.png", sel = "btn_close_sel.png", x = 970, y = 550 },
		help = { norm = "btn_help.png", sel = "btn_help_sel.png", x = 30, y = 550 },
	},
	sprite = {
		mail_read = { path = "mail_read.png", x = 40, y = 35 },
		mail_unread = { path = "mail_unread.png", x = 40, y = 35 },
		mail_attachment = { path = "mail_attachment.png", x = 350, y = 35 },
	},
	scaleSprite = {
		list_board = { path = "bg_panel.png", w = 390, h = 440, x = 200, y = 300 },
		content_board = { path = "bg_panel.png", w = 570, h = 440, x = 690, y = 300 },
		list_item = { path = "weileftboard.png", w = 380, h = 66, x = 190, y = 35 },
		list_item_sel = { path = "list_selected.png", w = 380, h = 70, x = 190, y = 35 },
	},
	editBox = {
		extraGold = { path = "chat_input_bg.png", lenmax = 8, size = 20, w = 160, h = 44, x = 690, y = 130 },
	},
	size = {
		mail_list = { w = 380, h = 430 },
		mail_list_item = { w = 380, h = 70 },
	},
	point = {
		mail_list = { x = 10, y = 85 },
		mail_attachments = { x = 430, y = 150 },
	},
	int = {
		mail_content_width = 702,
	},
	float = {
		vipPanelFullPercent = 100,
		vipPanelScaleNum = 0.6,
		fontsize = 20,
	},
}
