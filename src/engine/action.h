#pragma once

#include "engine/geometry.h"

#include <functional>
#include <memory>
#include <vector>

class Node;

// Describes what a node does over time. Many nodes can run the same action.
//
//     node.run(sequence({delay(1), moveTo(0.3, {568, 320}), call(done)}));
class Action {
public:
    struct Step; // the running form, in action.cpp
    using Make = std::function<std::unique_ptr<Step>()>;
    explicit Action(Make make) : makeStep(std::move(make)) {}
    std::unique_ptr<Step> start() const;

private:
    Make makeStep;
};

Action moveTo(double seconds, Point to);
Action moveBy(double seconds, Point by);
Action jumpTo(double seconds, Point to, float height); // in one arc
Action scaleTo(double seconds, float both);
Action scaleTo(double seconds, float x, float y);
Action scaleBy(double seconds, float both);
Action rotateTo(double seconds, float degrees);
Action rotateBy(double seconds, float degrees);
Action fadeTo(double seconds, int opacity);
Action fadeIn(double seconds);
Action fadeOut(double seconds);
Action delay(double seconds);
Action call(std::function<void()> then);
Action hide();
Action removeSelf();
Action sequence(std::vector<Action> actions);
Action parallel(std::vector<Action> actions);
Action repeat(int times, Action action);
Action forever(Action action); // an action without duration runs once per frame

enum class Ease { SineOut, ExponentialOut, RatedOut, BackOut };
// Applies to a single move, scale, rotation or fade. Only RatedOut uses the rate.
Action ease(Ease kind, Action action, float rate = 2);
