-- Ingredients, by what is made of them. A skill book without any is had for three low books.
gdItemMerge = {
	[50043] = {},
	[50044] = { { id = 50043, cnt = 3 } },
	[50045] = { { id = 50044, cnt = 3 } },
	[50051] = { { id = 30501, cnt = 3 } },
	[50052] = { { id = 50051, cnt = 3 } },
	[50053] = {},
	[50054] = { { id = 50053, cnt = 3 } },
	[50055] = { { id = 50054, cnt = 3 } },
	[50056] = {},
	[50057] = { { id = 50056, cnt = 3 } },
	[50058] = { { id = 50057, cnt = 3 } },
	[50059] = {},
	[50060] = { { id = 50059, cnt = 3 } },
	[50061] = { { id = 50060, cnt = 3 } },
}
