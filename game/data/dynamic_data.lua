-- Lists that replace the usual ones for a day: [1] by the server's day, [2] by the day since its merge.
-- The sample shows the same on all days.
gdMonsterShowDynamic = { boss = {} } -- drops, by monster
gdTreasureShowDynamic = { {}, {} }   -- the treasure hunt's showcase
