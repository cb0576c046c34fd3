-- What can befall a player on the emigration; a toast names it.
gdEmigrated = {
    { name = "天降横财" },
    { name = "迷失方向" },
}
