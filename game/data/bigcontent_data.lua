-- Help texts, shown behind question marks. Words in brackets are coloured.
gddescription = {
	[27] = { content = "每件装备可镶嵌五颗[g魂石]。\n魂石越多、等级越高，获得的加成越多。" },
	[54] = { content = "击败首领可获得技能残页。\n集齐残页后，可在这里[g兑换]或[g合成]技能书。" },
	[84] = { content = "[y元宝]：充值获得，可在商城购买任何物品。\n[y金币]：打怪和出售物品获得，可以交易。\n[y礼券]：参加活动获得，可在礼券商店使用。\n[y绑金]：只能自己使用，不能交易。" },
}
