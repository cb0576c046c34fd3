-- Which part of a figure is drawn above which: by job, direction, action and kind of animation.
gdAnimOrder = {
	{
		{ [0] = { [1] = 2, [2] = 3, [3] = 1 }, [2] = { [1] = 2, [2] = 1, [3] = 3 } },
		{ [0] = { [1] = 1, [2] = 2, [3] = 3 } },
	},
}
