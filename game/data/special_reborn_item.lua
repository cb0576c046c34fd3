-- The items that rebirth forging accepts, by id. Only a window of the core asks, which the stand-in doesn't play.
gdItemReBorn = {}
