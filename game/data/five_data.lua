-- The five elements: wood, water, fire, earth, metal. Their lowest level is the power level.
gdFivePowerOpen = { [0] = 1, 10, 20, 30, 40, 50 }
-- By tier and power level, in hundredths of a percent.
gdFivePowerTypeData = {
	[0] = { [1] = { all = 100 }, [2] = { all = 120, mdmg = 50 }, [3] = { all = 150, mdmg = 75, exp = 200 } },
}
