gdArtifactData = {
	{ name = "照夜灯", anim = "shenqi_001", effect = "e_sq_001" },
	{ name = "定风珠", anim = "shenqi_002", effect = "e_sq_002" },
}
