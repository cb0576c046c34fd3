layout_red_envelop = {
	str = {
		sendEnvelopGoldCnt = "请输入发放元宝总数",
		sendEnvelopCnt = "请输入发放红包个数",
		myget_str = "[y%s][l抢到了][g%d元宝]",
		redBagTips = "[l1.行会成员可发放元宝红包，供他人抢取]\n[l2.每个红包每人只能抢一次]\n[l3.超过24小时未领取的红包将退回]",
	},
	label = {
		left_label1 = { text = "发放元宝总数:", size = 20, ax = 0, x = 60, y = 420 },
		left_label2 = { text = "发放红包个数:", size = 20, ax = 0, x = 60, y = 360 },
		left_label3 = { text = "我要留言:", size = 20, ax = 0, x = 60, y = 300 },
		gold_label = { text = "点击输入", size = 20, x = 300, y = 420 },
		envelop_label = { text = "点击输入", size = 20, x = 300, y = 360 },
		myget_title = { text = "我的领取", size = 22, x = 700, y = 500 },
		record_list_title = { text = "领取记录", size = 22, x = 700, y = 330 },
		list_title_word = { text = "红包列表", size = 22, x = 235, y = 500 },
		grap_record_title = { text = "抢红包", size = 24, x = 568, y = 460 },
		grap_sucess_label = { text = "恭喜你抢到", size = 24, x = 568, y = 350 },
		grap_failed_label = { text = "真遗憾，您手慢了！", size = 24, x = 568, y = 350 },
		record_list_item_name = { text = "", size = 18, ax = 0, x = 10, y = 20 },
		pass_time = { text = "", size = 18, ax = 1, x = 370, y = 20 },
	},
	int = {
		left_label_cnt = 3,
		message_maxlen = 60,
		list_width = 383,
		record_list_width = 383,
	},
	float = {
		list_gap = 4,
		label_fontsize = 20,
		list_fontsize = 18,
	},
}
