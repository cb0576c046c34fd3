gdItems = {
	[51009] = { name = "复活丹", icon = "51009.png", shopprice = 20 },
}
