-- What the client says when it refuses something itself; the server's refusals have codes of their own.
layout_errorcode = {
	-- filled in by the screens
	error_lvlopenfunction = "%d级开启",
	error_rebornopenfunction = "%d转%d级开启",

	-- functions and levels
	error_function_Unopen = "功能尚未开启",
	error_warsoulopenlevel = "功能暂未开启!",
	error_qirimubiao_not_open = "暂未开放，敬请期待！",
	error_level_not_enough = "注魂功能2转开启！",
	error_zhuanyi_level_not_enough = "转移功能7转开启！",
	error_zhuzao_level_not_enough = "铸造功能1转开启！",
	error_isZuozaoLvNotEnough = "铸造等级不足！",
	error_isZuozaoLvIsOver = "铸造等级已达上限！",
	errer_role_level_not_enough = "等级不足！",
	errer_Recycle_Function_open = "该功能将在44级开启！",
	error_cannotsetskilllnotify = "12级开启技能！",
	error_chumoquestlevelnotenough = "70级开启此功能!",
	error_combinequestlevelnotenough = "50级开启此功能!",
	error_isRealMoneyNotEnough = "充值100元开放该功能!",

	-- moving and fighting
	error_stopMovefunction = "再次点击地面停止寻路!",
	error_stop_on_Hookfunction = "再次点击地面停止挂机!",
	error_has_in_target_map = "已经在目标地图！",
	error_guild_pkmode_cant_change = "必须加入行会才可以切换敌对模式！",
	errer_PBing_Scu = "屏蔽成功！",
	errer_Txdy_Setting = "天下第一活动期间禁止使用屏蔽功能！",
	error_txdy_cannot_team = "天下第一活动期间无法组队！",

	-- the companion
	error_hero_Unopen = "战魂未开启",
	error_warsoulcannot_fight = "战魂在温泉泡点活动期间无法出战！",
	error_cannot_merge = "当前状态无法合体！",
	error_warsoul_die_notify_up = "战魂已死亡，无法升级！",
	error_warsoul_die_notify_xl = "战魂已死亡，无法洗炼！",
	error_warsoul_merge_notify_up = "战魂合体期间无法升级！",
	error_warsoul_merge_notify_xl = "战魂合体期间无法洗炼！",
	error_warsoul_talent_notenough = "天赋洗炼丹不足",
	error_warsoul_aptitude_notenough = "资质丹不足",

	-- equipment
	error_fuling_equip_not_enough = "缺少附灵必须物品！",
	error_fuling_equip_same = "不能投入相同的装备！",
	error_take_out_soul_equip = "请先停止自动注魂，再卸下装备！",

	-- trade
	error_stallwronglevel = "80级开启摆摊功能!",
	error_stallwrongarea = "当前区域禁止摆摊!请至土城摆摊区",
	error_youCanDeal_waitOthre = "您已确认交易，请等待对方确认！",
	error_OtherCanDeal_waitYou = "对方已确认交易，请您确认！",
	error_TradeIsNoHave = "交易物品不存在！",
	error_TradeLockOfPlayer = "请先锁定交易物品！",

	-- other players
	error_unLine_player = "对方不在线！",
	error_cannotopenSendGift = "无法向该玩家赠送礼物！",
	error_blackInyourMD = "对方在您的黑名单中!",
	error_blackInyourMD_noDeal = "对方在您的黑名单中无法交易!",
	error_yourInothreMD_noDeal = "您在对方的黑名单中无法交易!",
	error_blackInyourMD_noChat = "对方在您的黑名单中无法私聊!",
	error_yourInothreMD_noChat = "您在对方的黑名单中无法私聊!",
	error_blackInyourMD_noYQGuild = "对方在您的黑名单中无法邀请入会!",
	error_yourInothreMD_noYQGuild = "您在对方的黑名单中无法邀请入会!",
	error_blackInyourMD_noYQteam = "对方在您的黑名单中无法邀请组队!",
	error_yourInothreMD_noYQteam = "您在对方的黑名单中无法邀请组队!",
	error_yourInothreMD_noYQfriend = "您在对方的黑名单中无法申请好友!",
	error_haveguildTeam = "您已经在行会队伍中！",
	error_OutGuildTeam = "您已离开行会队伍！",

	-- events and rewards
	error_Qixi_Box_Has_Get = "宝箱已经领取过了！",
	error_countisOver = "剩余次数不足！",
	error_expisOver = "经验已全部领取！",
	error_cant_get_wuxinglingpai = "当前无法领取五行令牌！",
	error_Vip3_xwd = "今日次数已达上限，VIP3可额外增加10次",
	error_Vip6_xwd = "今日次数已达上限，VIP6可额外增加10次",
	error_Vip9_xwd = "今日次数已达上限，VIP9可额外增加10次",
	error_Vip12_xwd = "今日次数已达上限!",

	-- the cross-server island
	error_CrossServerCantuse = "跨服期间无法进行此操作!",
	error_CrossServerCantRecharge = "跨服期间无法充值!",
	error_CrossServerInWrongArea = "当前状态无法进入跨服!",
	error_CrossServerIsMarketing = "摆摊时无法进入跨服!",
	error_CrossServerIsCoolDown = "跨服正在冷却中!",
	error_CrossServerMaterialNotEnough = "鱼饵不足!",
	error_CrossServerBuyCntNotEnough = "无购买次数!",
	error_CrossServerEnterFirearea = "您已进入篝火区域!",
	error_CrossServerLeaveFirearea = "您已离开篝火区域!",
}
