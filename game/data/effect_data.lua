-- How the core draws an effect, by its name. One without a row is drawn as it is.
gdEffectAddMode = { e_952 = 1 }
gdEffectScale = { e_952 = 1.5 }
gdEffectType = { e_952 = 1 }
