layout_login = {
	str = {
		-- by job and gender
		headPic11 = "data-a/ui/unplist/team_nanzhanshi.png",
		headPic12 = "data-a/ui/unplist/team_nvzhanshi.png",
		headPic21 = "data-a/ui/unplist/team_nanfashi.png",
		headPic22 = "data-a/ui/unplist/team_nvfashi.png",
		headPic31 = "data-a/ui/unplist/team_nandaoshi.png",
		headPic32 = "data-a/ui/unplist/team_nvdaoshi.png",
	},
	int = {
		selRoleCnt = 3,
		createRolePer = 1,
		createRoleCnt = 3,
		maxRoleCnt = 4,
		serverListCountPerLine = 3,
		serverNameFontSize = 20,
		roleNameFontSize = 22,

		ac_register = 1,
		ac_loginPlatform = 4,
		ac_loginGame = 5,

		-- the skills that a new role is shown with, by job
		skillId10 = 134, skillId11 = 115, skillId12 = 144, skillId13 = 155,
		skillId20 = 204, skillId21 = 274, skillId22 = 244, skillId23 = 285,
		skillId30 = 324, skillId31 = 304, skillId32 = 365, skillId33 = 333,

		-- what the advertising service knows each channel by
		uaid_51 = 6, uwid_51 = 17, uadid_51 = 0, usite_51 = 0,
		uaid_52 = 16, uwid_52 = 43, uadid_52 = 0, usite_52 = 0,
		uaid_53 = 5, uwid_53 = 13, uadid_53 = 0, usite_53 = 0,
		uaid_54 = 8, uwid_54 = 18, uadid_54 = 0, usite_54 = 0,
		uaid_55 = 13, uwid_55 = 36, uadid_55 = 0, usite_55 = 0,
		uaid_56 = 105, uwid_56 = 262, uadid_56 = 0, usite_56 = 0,
		uaid_57 = 123, uwid_57 = 296, uadid_57 = 0, usite_57 = 0,
		uaid_58 = 12, uwid_58 = 28, uadid_58 = 0, usite_58 = 0,
		uaid_59 = 86, uwid_59 = 233, uadid_59 = 0, usite_59 = 0,
		uaid_60 = 118, uwid_60 = 286, uadid_60 = 0, usite_60 = 0,
		uaid_62 = 86, uwid_62 = 295, uadid_62 = 0, usite_62 = 0,
		uaid_63 = 86, uwid_63 = 298, uadid_63 = 0, usite_63 = 0,
		uaid_65 = 86, uwid_65 = 331, uadid_65 = 0, usite_65 = 0,
	},
	point = {
		serverList = { x = 568, y = 320 },
		createRole = { x = 568, y = 220 },
	},
	float = {
		rolePicScale = 1,
		roleEffectScale = 1.2,
	},
}
