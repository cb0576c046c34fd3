-- Junk equipment. The bag's filter looks at the keys and ItemCheckRubish at the values, so a row is
-- [id] = id. The sample has no junk.
gdRubishEquipResList = {}
