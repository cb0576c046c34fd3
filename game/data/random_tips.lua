-- Shown one at a time while the client loads.
gdRandomTips = {
	"强化装备可以大幅提升战斗力。",
	"背包满了就捡不起地上的装备，记得及时回收。",
	"加入行会后可以领取行会福利。",
	"每日活动的奖励不会补发，别忘了参加。",
	"不要把账号和密码告诉任何人。",
}
