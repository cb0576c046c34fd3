layout_review = {
	int = {
		IOSisInReview = 0, -- 1 in a build that is handed in for a store's review
	},
}
