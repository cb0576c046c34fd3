/*
 * Runs animations and timers on nodes. An Action is a recipe that can be started many times; each
 * start builds a tree of steps that holds the progress of that one run. A node keeps its running
 * trees in a task list, feeds them elapsed seconds through Node::advance, and drops them once they
 * have ended or been stopped. A step that ends hands back the time it did not use, so a sequence
 * or repetition can spend it on what follows within the same advance. Timers are tasks of the same
 * kind, told apart by a non-zero number.
 */
#include "engine/action.h"

#include "engine/node.h"
#include "engine/stage.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <optional>
#include <utility>

namespace {
constexpr double Tiny = 1e-6; // allowance for rounding, so that sixty steps of 1/60 s add up to a second

using Curve = std::function<float(float)>;
using Change = std::function<void(float part)>; // 0 at the start, 1 at the end
} // namespace

struct Action::Step {
    struct Run {
        Node& node;
        // A reference, so that a stop made inside a callback is seen at once by the steps further
        // up that called it.
        const bool& stopped;
        bool goesOn() const { return !stopped && node.isOnStage(); }
    };

    virtual ~Step() = default;
    // Only Timed overrides this, so easing a sequence, a parallel or a repetition leaves its parts
    // as they were.
    virtual void ease(const Curve&) {}
    // Returns the time left over if the step has ended, and nothing while it is still running.
    virtual std::optional<double> advance(const Run& run, double seconds) = 0;
};

std::unique_ptr<Action::Step> Action::start() const { return makeStep(); }

namespace {
using Step = Action::Step;

class Timed final : public Step {
public:
    using Begin = std::function<Change(Node&)>;
    Timed(double length, const Begin& begin) : length(length), begin(begin) {}

    void ease(const Curve& by) override { curve = by; }

    std::optional<double> advance(const Run& run, double seconds) override {
        // Start values are read on the first advance, not when the step is built, so a move late
        // in a sequence begins where the earlier ones left the node. The exchange empties begin,
        // which makes this happen once.
        if (begin) change = std::exchange(begin, {})(run.node);
        passed += seconds;
        const bool done = passed >= length - Tiny;
        const float part = done ? 1 : static_cast<float>(passed / length);
        // The last call skips the curve and passes exactly 1, because a curve need not end there:
        // ExponentialOut gives about 0.999 at 1.
        change(done || !curve ? part : curve(part));
        if (!done) return {};
        // A length of 0.01 s advanced by 0.016 s leaves 0.006 s. The clamp keeps an end reached
        // early through Tiny from giving a negative rest.
        return std::clamp(passed - length, 0.0, seconds);
    }

private:
    double length, passed = 0;
    Begin begin;
    Change change;
    Curve curve;
};

class Sequence final : public Step {
public:
    explicit Sequence(const std::vector<Action>& actions) : actions(actions) {}

    std::optional<double> advance(const Run& run, double seconds) override {
        while (next < actions.size()) {
            if (!now) now = actions[next].start();
            const auto left = now->advance(run, seconds);
            if (!left) return {};
            now.reset();
            ++next;
            // The action just finished may have stopped the task or taken the node off the stage.
            // next has already moved on, so a node that is advanced again later continues with the
            // following action.
            if (!run.goesOn()) return {};
            seconds = *left;
        }
        return seconds;
    }

private:
    const std::vector<Action> actions;
    std::size_t next = 0;
    std::unique_ptr<Step> now;
};

class Parallel final : public Step {
public:
    explicit Parallel(const std::vector<Action>& actions) {
        for (const Action& action : actions) steps.push_back(action.start());
    }

    std::optional<double> advance(const Run& run, double seconds) override {
        // The group ends with its slowest member, so the time left is the smallest rest among
        // those ending in this advance. An empty group hands back all of it.
        double least = seconds;
        for (auto& step : steps) {
            if (!run.goesOn()) return {};
            // A step is null here if it ended in an advance that was cut short before the erase
            // below.
            const auto left = step ? step->advance(run, seconds) : std::nullopt;
            if (!left) continue;
            step.reset();
            least = std::min(least, *left);
        }
        std::erase(steps, nullptr);
        if (!steps.empty()) return {};
        return least;
    }

private:
    std::vector<std::unique_ptr<Step>> steps;
};

constexpr int Forever = -1;

class Repeat final : public Step {
public:
    Repeat(int times, const Action& action) : times(times), action(action) {}

    // Spends the rest of each round on the next: an action of 0.005 s runs three times in a step
    // of 1/60 s, and a fourth round starts with the remaining 0.0017 s. Zero times ends at once
    // without running the action.
    std::optional<double> advance(const Run& run, double seconds) override {
        while (times != 0) {
            if (!now) now = action.start();
            const auto left = now->advance(run, seconds);
            if (!left) return {};
            now.reset();
            if (times != Forever) --times;
            // An action without duration would otherwise repeat forever within this step.
            if (!run.goesOn() || (times == Forever && *left >= seconds - Tiny)) return {};
            seconds = *left;
        }
        return seconds;
    }

private:
    int times;
    const Action action;
    std::unique_ptr<Step> now;
};

template <class Kind, class... Args> Action make(Args... args) {
    // The arguments are captured by value and copied into a new step at each start, so runs of the
    // same action share no progress.
    return Action([=] { return std::make_unique<Kind>(args...); });
}

Action timed(double seconds, Timed::Begin begin) { return make<Timed>(seconds, std::move(begin)); }

Action atOnce(std::function<void(Node&)> change) {
    return timed(
        0, [change = std::move(change)](Node& node) { return [&node, change](float) { change(node); }; });
}

Point between(Point from, Point to, float part) {
    return {std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part)};
}

Change moving(Node& node, Point to) {
    // Writes an absolute position each time. Two moves running on one node therefore don't add up;
    // the one advanced later in the step wins.
    return [&node, from = node.position(), to](float part) { node.setPosition(between(from, to, part)); };
}

Change scaling(Node& node, Point to) {
    return [&node, from = node.scale(), to](float part) {
        const Point scale = between(from, to, part);
        node.setScale(scale.x, scale.y);
    };
}

Change turning(Node& node, float to) {
    return [&node, from = node.rotation(), to](float part) { node.setRotation(std::lerp(from, to, part)); };
}

Change fading(Node& node, int to) {
    return [&node, from = node.opacity(), to](float part) {
        const float opacity = std::lerp(static_cast<float>(from), static_cast<float>(to), part);
        // BackOut rises to about 1.1 before it settles, so a fade from 0 to 255 would reach about
        // 280 without the clamp.
        node.setOpacity(static_cast<int>(std::lround(std::clamp(opacity, 0.0f, 255.0f))));
    };
}

Curve curveOf(Ease kind, float rate) {
    constexpr float pi = std::numbers::pi_v<float>;
    switch (kind) {
    case Ease::SineOut:
        return [](float part) { return std::sin(part * pi / 2); };
    case Ease::ExponentialOut:
        return [](float part) { return 1 - std::exp2(-10 * part); };
    case Ease::RatedOut:
        // A rate above 1 makes the start faster: with rate 2, a quarter of the time already gives
        // half of the change. The other curves ignore the rate.
        return [rate](float part) { return std::pow(part, 1 / rate); };
    case Ease::BackOut:
        return [](float part) {
            constexpr float overshoot = 1.70158f;
            const float rest = part - 1;
            return rest * rest * ((overshoot + 1) * rest + overshoot) + 1;
        };
    }
    // An empty curve makes Timed run linearly.
    return {};
}
} // namespace

Action moveTo(double seconds, Point to) {
    return timed(seconds, [to](Node& node) { return moving(node, to); });
}

Action moveBy(double seconds, Point by) {
    return timed(seconds, [by](Node& node) { return moving(node, node.position() + by); });
}

Action jumpTo(double seconds, Point to, float height) {
    return timed(seconds, [to, height](Node& node) -> Change {
        return [&node, from = node.position(), to, height](float part) {
            // The added arc is 0 at both ends and reaches height halfway: with height 40 it is 30
            // at a quarter of the way and 40 at the middle.
            node.setPosition(between(from, to, part) + Point{0, 4 * height * part * (1 - part)});
        };
    });
}

Action scaleTo(double seconds, float both) { return scaleTo(seconds, both, both); }

Action scaleTo(double seconds, float x, float y) {
    return timed(seconds, [x, y](Node& node) { return scaling(node, {x, y}); });
}

Action scaleBy(double seconds, float both) {
    return timed(seconds, [both](Node& node) { return scaling(node, node.scale() * both); });
}

Action rotateTo(double seconds, float degrees) {
    return timed(seconds, [degrees](Node& node) { return turning(node, degrees); });
}

Action rotateBy(double seconds, float degrees) {
    return timed(seconds, [degrees](Node& node) { return turning(node, node.rotation() + degrees); });
}

Action fadeTo(double seconds, int opacity) {
    return timed(seconds, [opacity](Node& node) { return fading(node, opacity); });
}

Action fadeIn(double seconds) { return fadeTo(seconds, 255); }
Action fadeOut(double seconds) { return fadeTo(seconds, 0); }

Action delay(double seconds) {
    return timed(seconds, [](Node&) { return [](float) {}; });
}

Action call(std::function<void()> then) {
    // The callback is shared, so that the state it keeps lasts from one run to the next.
    return atOnce([code = std::make_shared<std::function<void()>>(std::move(then))](Node&) {
        Stage::current().attempt(*code);
    });
}

Action hide() {
    return atOnce([](Node& node) { node.setVisible(false); });
}

Action removeSelf() {
    return atOnce([](Node& node) { node.remove(); });
}

Action sequence(std::vector<Action> actions) { return make<Sequence>(std::move(actions)); }
Action parallel(std::vector<Action> actions) { return make<Parallel>(std::move(actions)); }
// Negative counts become 0, as -1 would otherwise be taken for Forever.
Action repeat(int times, Action action) { return make<Repeat>(std::max(times, 0), std::move(action)); }
Action forever(Action action) { return make<Repeat>(Forever, std::move(action)); }

Action ease(Ease kind, Action action, float rate) {
    return Action([action = std::move(action), curve = curveOf(kind, rate)] {
        auto step = action.start();
        // Set after the inner action has built its step, so with nested eases the outer curve
        // replaces the inner one.
        step->ease(curve);
        return step;
    });
}

struct Node::Work {
    struct Task {
        int tag, timer; // timer is 0 for an action
        std::unique_ptr<Step> step;
        bool stopped = false;
    };
    // Tasks are held by pointer so that a callback can start another one while its own is being
    // advanced: the vector may reallocate, but the task stays in place.
    std::vector<std::unique_ptr<Task>> tasks;

    template <class Chosen> void stop(const Chosen& chosen) {
        // Only marks the tasks. Node::advance erases them afterwards, since the one being stopped
        // may be the one whose step is running right now.
        for (const auto& task : tasks)
            if (chosen(*task)) task->stopped = true;
    }
};

Node::Node() = default;

// Defined here because deleting the Work needs its complete type.
Node::~Node() = default;

// Copies the looks, the values and, through clone, the children. Running actions and timers are
// not carried over to the copy.
Node::Node(const Node& other)
    : at(other.at), pivot(other.pivot), scaling(other.scaling), extent(other.extent), turned(other.turned),
      fade(other.fade), ownFade(other.ownFade), tint(other.tint), shown(other.shown), enabled(other.enabled),
      clips(other.clips), floats(other.floats), order(other.order), number(other.number),
      called(other.called) {
    for (const Key& key : other.values.keys()) attachValue(key, other.values[key]);
    for (const auto& child : other.below) insert(child->clone());
}

int Node::start(const Action& action, int tag, bool isTimer) {
    static int lastTimer = 0;
    if (!work) work = std::make_unique<Work>();
    // Numbers start at 1 and are shared by all nodes, which leaves 0 free to mark an action.
    const int timer = isTimer ? ++lastTimer : 0;
    work->tasks.push_back(std::make_unique<Work::Task>(tag, timer, action.start()));
    // Only the first task wakes the stage; with others in the list, the node is already busy.
    if (stage && work->tasks.size() == 1) stage->wake(*this);
    return timer;
}

bool Node::isBusy() const { return work && !work->tasks.empty(); }

// Needs an existing work list, so isBusy must hold before the call. The loop ends early if a task
// takes the node off the stage, and the tasks not reached keep their progress.
void Node::advance(double seconds) {
    auto& tasks = work->tasks;
    const std::size_t count = tasks.size(); // tasks that start during this step begin with the next one
    for (std::size_t i = 0; i < count && stage; ++i) {
        Work::Task& task = *tasks[i];
        if (!task.stopped && task.step->advance({*this, task.stopped}, seconds)) task.stopped = true;
    }
    std::erase_if(tasks, [](const auto& task) { return task->stopped; });
}

void Node::run(Action action, int tag) { start(action, tag, false); }

void Node::stopActions() {
    if (work) work->stop([](const Work::Task& task) { return !task.timer; });
}

void Node::stopActions(int tag) {
    if (work) work->stop([tag](const Work::Task& task) { return !task.timer && task.tag == tag; });
}

bool Node::isRunningActions() const {
    return work &&
           std::ranges::any_of(work->tasks, [](const auto& task) { return !task->timer && !task->stopped; });
}

int Node::every(double seconds, Callback tick) {
    // The rest of each delay passes through the call into the next round, so ticks don't drift:
    // one that comes 0.01 s late shortens the next wait by 0.01 s. With 0 seconds it ticks once
    // per advance.
    return start(forever(sequence({delay(seconds), call(std::move(tick))})), -1, true);
}

int Node::after(double seconds, Callback then) {
    return start(sequence({delay(seconds), call(std::move(then))}), -1, true);
}

void Node::stop(int timer) {
    // The first check keeps a timer number of 0 from matching the actions, which all carry 0.
    if (work) work->stop([timer](const Work::Task& task) { return task.timer && task.timer == timer; });
}
