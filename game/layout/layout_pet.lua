layout_pet = {
	str = {
		petJie = "阶",
		petXin = "星",
		petReborn = "转",
		petLevel = "等级:",
		petQuality0 = "普通",
		petQuality1 = "普通",
		petQuality2 = "良好",
		petQuality3 = "优秀",
		petQuality4 = "稀有",
		petQuality5 = "完美",
		switchMenu0 = "宠物信息",
		switchMenu1 = "成长提升",
		switchMenu2 = "宠物设置",
		switchMenu3 = "宠物摆摊",
		switchMenu4 = "技能学习",
		switchMenu5 = "宠物进化",
		switchMenu6 = "宠物进化",
		petAttr0 = "最大攻击",
		petAttr1 = "最大防御",
		petAttr2 = "生命值上限",
		petAttr3 = "魔法值上限",
		combatNumPath = "data-a/ui/unplist/num.png",

		-- information
		petInfoTitle1 = "宠物属性",
		petInfoTitle2 = "宠物技能",
		petInfoTitle3 = "角色加成",
		petInfoAttr0 = "最大攻击",
		petInfoAttr1 = "最大防御",
		petInfoAttr2 = "生命值上限",
		petInfoAttr3 = "魔法值上限",
		petInfoSpeed = "速度:%.2f",
		petInfoBattle = "出战",
		petInfoSleep = "休息",
		petInfoExplainText = "说明：\n1）宠物出战后会跟随角色一起战斗\n2）宠物的属性会按比例加到角色身上\n3）休息中的宠物可以传承和进化",

		-- growth
		petGrowName = "成长",
		petGrowResCnt1 = "剩余次数:",
		petGrowResCnt_Money = "金币培养次数:",
		petGrowResCnt_Honor = "剩余荣誉:",
		petGrowUpgrade_Money = "金币培养",
		petGrowUpgrade_Honor = "荣誉培养",
		petGrowUpgrade_XiangQuan = "项圈培养",
		petGrowUpgrade_Gold = "元宝培养",
		petGrowExplainText = "说明：\n1）培养宠物可以获得经验，经验满后宠物升级\n2）每日的金币培养次数有限，用完后可使用荣誉培养\n3）项圈不足时可使用元宝培养",

		-- quality
		petQualityQuality = "资质:",
		petQualityExpTitle0 = "攻击资质:",
		petQualityExpTitle1 = "防御资质:",
		petQualityExpTitle2 = "生命资质:",
		petQualityExpTitle3 = "魔法资质:",
		petQualityUpByCoupon = "礼券洗髓",
		petQualityUpByGold = "元宝洗髓",
		petQualityExplainText = "1.宠物升满5星后，品质自动提升。\n2.品质达到优秀后，宠物外观会发生变化。\n3.资质全满后，按比例增加宠物的基础属性。",

		-- skills
		petSkillExplainText = "说明：\n1）宠物技能随着宠物的等级随机获得，宠物技能可以洗练，通过宠物碎片\n2）不同阶段的宠物技能消耗的洗练材料不同，一阶宠物技能洗练和升级消耗低级宠物技能，二阶和三阶的宠物技能洗练和升级需要高级宠物技能\n3）宠物技能等级洗练后不会消失保持原来等级\n4）阶级越高技能越好，每阶都有幸运技能出现",
		petSkillSkillExpLow = "需要低级碎片:",
		xilianConsumeLower = "低级碎片x%d",
		xilianConsumeSenior = "高级碎片x%d",
		needLowerMateria = "需要低级碎片:",
		needSeniorMateria = "需要高级碎片:",

		-- evolution and inheritance
		petEvolutionExpalinText = "进化后宠物的转生次数加一，副宠物与材料会被消耗",
		petEvolutionText2 = "进化后主宠物获得副宠物%d%%的属性",
		petInheritExpalinText1 = "传承后，两只宠物的等级与经验互换",
		petInheritExpalinText2 = "出战中的宠物无法传承，请先让两只宠物休息",
	},
	int = {
		guidePetEggSid = 38000,
	},
	sprite = {
		selectPetItem = { path = "pet_head_bg.png" },
		selectPetFrame = { path = "pet_head_selected.png" },
	},
	scaleSprite = {
		noBoothBkg = { path = "bg_tip.png", w = 420, h = 120, x = 337, y = 277 },
	},
}
