-- n is the look up to level 60, s the one above.
gdPets = {
	[1] = { name = "小灵狐", anim = { n = "p_001", s = "p_101" } },
	[2] = { name = "岩龟", anim = { n = "p_002", s = "p_102" } },
	[3] = { name = "云雀", anim = { n = "p_003" } },
}
