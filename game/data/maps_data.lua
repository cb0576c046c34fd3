-- The maps of the sample world. type: 0 town, 1 field, 2 instance. Places are tiles.
gdMaps = {
	[1] = { id = 1, name = "青溪村", resource = "qingxicun", type = 0, sound = "music_xinshoucun", worldorder = 1, area = { 1 }, portals = { { id = 2, srcx = 88, srcy = 40, tgtx = 12, tgty = 60 } }, npcs = { { id = 101, posx = 30, posy = 34 }, { id = 102, posx = 42, posy = 30 } }, monsters = { { id = 201, posx = 60, posy = 52, showInMinMap = 1 }, { id = 202, posx = 74, posy = 48, showInMinMap = 1 } } },
	[2] = { id = 2, name = "落霞城", resource = "luoxiacheng", type = 0, sound = "music_tucheng", worldorder = 2, area = { 2, 3 }, portals = { { id = 1, srcx = 10, srcy = 62, tgtx = 86, tgty = 42 }, { id = 1001, srcx = 150, srcy = 96, tgtx = 8, tgty = 20, tag = 1 }, { id = 7, srcx = 80, srcy = 150, tgtx = 40, tgty = 10 } }, npcs = { { id = 2000, posx = 30, posy = 60 }, { id = 2001, posx = 38, posy = 63 }, { id = 2002, posx = 46, posy = 66 }, { id = 2003, posx = 54, posy = 60 }, { id = 2004, posx = 62, posy = 63 }, { id = 11127, posx = 70, posy = 66 }, { id = 2006, posx = 78, posy = 60 }, { id = 2007, posx = 86, posy = 63 }, { id = 2008, posx = 94, posy = 66 }, { id = 2009, posx = 102, posy = 60 }, { id = 2010, posx = 110, posy = 63 }, { id = 2011, posx = 118, posy = 66 }, { id = 11125, posx = 80, posy = 70 }, { id = 11122, posx = 74, posy = 74 }, { id = 104, posx = 86, posy = 74 }, { id = 105, posx = 92, posy = 70 }, { id = 12106, posx = 70, posy = 82 }, { id = 143, posx = 80, posy = 90 }, { id = 144, posx = 76, posy = 88 } }, monsters = { { id = 201, posx = 130, posy = 40, showInMinMap = 1 } } },
	[3] = { id = 3, name = "荒石岭", resource = "huangshiling", type = 1, worldorder = 3, lvl = 20, mine = 1, portals = { { id = 2, srcx = 5, srcy = 50, tgtx = 140, tgty = 90 } }, monsters = { { id = 203, posx = 40, posy = 44, showInMinMap = 1 }, { id = 3206, posx = 90, posy = 70, showInMinMap = 1 } } },
	[4] = { id = 4, name = "盘龙岛", resource = "panlongdao", type = 2, hideInWorldMap = 1, eventid = 30002 },
	[7] = { id = 7, name = "龙城", resource = "longcheng", type = 1, sound = "music_wangcheng", worldorder = 4, pkred = 0, npcs = { { id = 106, posx = 44, posy = 52 } }, monsters = { { id = 2168, posx = 60, posy = 60 } } },
	[1001] = { id = 1001, name = "幽影洞一层", resource = "youyingdong1", type = 1, worldorder = 5, lvl = 30, portals = { { id = 2, srcx = 6, srcy = 18, tgtx = 148, tgty = 94 }, { id = 1002, srcx = 90, srcy = 88, tgtx = 10, tgty = 12 } }, npcs = { { id = 107, posx = 14, posy = 22 } }, monsters = { { id = 204, posx = 40, posy = 36, showInMinMap = 1 }, { id = 204, posx = 72, posy = 60, showInMinMap = 1 }, { id = 4105, posx = 82, posy = 80, showInMinMap = 1 } } },
	[1002] = { id = 1002, name = "幽影洞二层", resource = "youyingdong2", type = 1, worldorder = 6, lvl = 45, portals = { { id = 1001, srcx = 8, srcy = 10, tgtx = 88, tgty = 86 } }, monsters = { { id = 205, posx = 52, posy = 40, showInMinMap = 1 } } },
	[1005] = { id = 1005, name = "焰心谷", resource = "yanxingu", type = 1, worldorder = 7, reborn = 1, lvl = 80, monsters = { { id = 5052, posx = 60, posy = 64, showInMinMap = 1 } } },
	[1008] = { id = 1008, name = "寒霜台", resource = "hanshuangtai", type = 1, worldorder = 8, reborn = 2, lvl = 80 },
	[1039] = { id = 1039, name = "通天关一关", resource = "tongtianguan", type = 2, special = 4, sp_datax = 1, eventid = 30015, hideInWorldMap = 1, monsters = { { id = 4903, posx = 20, posy = 24 } } },
	[1040] = { id = 1040, name = "主宰之路一关", resource = "zhuzaizhilu", type = 2, eventid = 1040, lvl = 60, hideInWorldMap = 1 },
	[1101] = { id = 1101, name = "试炼之地", resource = "shilianzhidi", type = 2, hideInWorldMap = 1, portals = { { id = 2, srcx = 10, srcy = 10, tgtx = 60, tgty = 70 } } },
}

-- The icons of the world map.
gdWorldMap = {
	{ name = "青溪村", btn = "worldmap_1.png", x = 180, y = 150, radius = 40 },
	{ name = "落霞城", btn = "worldmap_2.png", x = 420, y = 260, radius = 60 },
	{ name = "荒石岭", btn = "worldmap_3.png", x = 640, y = 210, radius = 45 },
	{ name = "龙城", btn = "worldmap_7.png", x = 480, y = 430, radius = 60 },
	{ name = "幽影洞", btn = "worldmap_1001.png", x = 760, y = 360, radius = 40 },
}
