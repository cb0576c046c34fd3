-- Words that no player may write, matched as they stand. The game's own list has thousands.
gdFilter = { "外挂", "代练", "私服", "刷元宝", "加微信", "www." }
