#pragma once

#include "engine/widget.h"
#include "logic/activity/arena.h"
#include "logic/runtime/screen.h"

// A window of the arena: it pops in, and only its button closes it.
class ArenaWindow : public Screen {
protected:
    explicit ArenaWindow(const OpenArgs& open);
    void offerRules(int description); // a row of gddescription
};

// Shows the emblem of a tier, with the tier's stars in a row below the middle.
void showEmblem(Image& emblem, ArenaTier tier, float starStep);

enum class ArenaClaim { NotReached, Open, Claimed };
void showClaim(Button& button, ArenaClaim state);
