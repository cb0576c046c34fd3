-- seconds between the frames of an effect
EffectSpriteDelay = {
	["data-a/animation/effect/e_755"] = 0.2,
	["data-a/animation/effect/e_943"] = 0.05,
	["data-a/animation/effect/e_944"] = 0.05,
	["data-a/animation/effect/e_941"] = 0.2,
	["data-a/animation/effect/e_313"] = 0.05,
	["data-a/animation/effect/e_312"] = 0.05,
	["data-a/animation/effect/e_901"] = 0.05,
	["data-a/animation/effect/e_952"] = 0.11,
	["data-a/animation/effect/tequan"] = 0.13,
}
