-- The money tree: what a watering costs, and the growth at which it bears each red packet.
gdYQSConfig = { yqs_each_cost = 20, yqs_each_cost_yuanbao = 20, yqs_total_exp = 200 }
gdYQSExpSegment = { { exp = 40 }, { exp = 80 }, { exp = 120 }, { exp = 160 }, { exp = 200 } }
