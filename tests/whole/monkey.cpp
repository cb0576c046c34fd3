/*
 * Drives the game with random touches and plays a server that may answer late, twice, with a
 * refusal or not at all. move() draws one action; most of them let time pass through wait(), which
 * steps the host and hands new requests to takeRequests(). The two observe() methods collect
 * messages to repeat and learn which source belongs to which request, and refuse() needs the
 * latter. Random choices come from the one generator, so an added or reordered draw changes the
 * whole run for a given seed.
 */
#include "whole/monkey.h"

#include "host/sample/server.h"
#include "whole/every_screen.h"
#include "whole/losses.h"

namespace {

constexpr double frame = 1.0 / 30;
// A pending request times out after ten seconds.
constexpr double pauses[] = {frame, 0.2, 0.2, 0.5, 1.1, 3, 11};
constexpr int refusals[] = {Error::NotEnoughGold, Error::NotEnoughItem, Error::NotEnoughLevel};
constexpr const char* words[] = {"0", "7", "-1", "99999999999999999999", "云中客", " ", "%s%d", "<a|[#"};

} // namespace

void Monkey::move(Screen* screen) {
    // The limits are cumulative: below 45 is a tap, 45 to 57 a double tap with a chance of 13 in
    // 100. A roll of 92 to 94 falls through to leave() as long as no message has been heard.
    const std::size_t roll = below(100);
    if (roll < 45)
        tap(aim(screen));
    else if (roll < 58)
        tapTwice(aim(screen));
    else if (roll < 68)
        drag(aim(screen), screen);
    else if (roll < 72)
        type();
    else if (roll < 82)
        touchWhatGoes(screen);
    else if (roll < 90)
        wait(anyOf(pauses));
    else if (roll < 92)
        raiseCommonEvents(game);
    else if (roll < 95 && !heard.empty())
        host.deliver(Message(heard[below(heard.size())]));
    else if (roll < 97)
        leave(screen);
    else
        host.answers = !host.answers; // payments and web services only answer on their own
    takeRequests();
    if (!oneIn(4)) wait(frame);
}

void Monkey::repeatAllMessages() {
    // Runs over a copy, since observe() appends to heard while messages arrive.
    for (const Message& message : std::deque(heard)) host.deliver(message);
}

Point Monkey::anywhere() {
    return {static_cast<float>(below(static_cast<std::size_t>(canvasSize.w))),
            static_cast<float>(below(static_cast<std::size_t>(canvasSize.h)))};
}

// A point that a finger can reach, on the screen or else on something above it.
Point Monkey::aim(const Screen* screen) {
    for (const Node* area : std::initializer_list<const Node*>{screen, &host.stage.root()}) {
        if (!area || oneIn(15)) continue;
        const std::vector<Widget*> widgets = touchables(*area);
        for (int tries = 0; tries < 8 && !widgets.empty(); ++tries) {
            const Widget* widget = anyOf(widgets);
            const auto part = [this] { return static_cast<float>(1 + below(9)) / 10; };
            // Braces evaluate their parts from left to right, so the two draws keep their order
            // under any compiler. Each part is 0.1 to 0.9, which stays off the edges.
            const Point at = widget->toWorld({widget->size().w * part(), widget->size().h * part()});
            if (Rect{0, 0, canvasSize.w, canvasSize.h}.contains(at) && host.stage.widgetAt(at) == widget)
                return at;
        }
    }
    return anywhere();
}

void Monkey::tap(Point at) {
    host.stage.touch(TouchPhase::Began, at);
    host.stage.touch(TouchPhase::Ended, at);
}

void Monkey::tapTwice(Point at) {
    tap(at);
    if (oneIn(2)) wait(0.1);
    tap(at);
}

// The game continues during the drag, and the screen may close under the finger.
void Monkey::drag(Point from, Screen* screen) {
    // The screen may be destroyed during wait(), so later steps ask this reference instead of the
    // raw pointer.
    const NodeRef<Screen> held = screen ? NodeRef(*screen) : NodeRef<Screen>();
    // Staying in place, another target and any point have a chance of one third each.
    const Point to = oneIn(3) ? from : oneIn(2) ? aim(screen) : anywhere();
    host.stage.touch(TouchPhase::Began, from);
    for (const float part : {0.1f, 0.5f, 1.0f}) {
        wait(oneIn(6) ? 0.7 : frame);
        if (oneIn(30)) leave(held.get());
        if (oneIn(15)) loseSomething();
        host.stage.touch(TouchPhase::Moved,
                         {from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part});
    }
    host.stage.touch(oneIn(8) ? TouchPhase::Cancelled : TouchPhase::Ended, to);
}

void Monkey::type() {
    for (Widget* widget : touchables(host.stage.root())) {
        if (!dynamic_cast<TextField*>(widget) || oneIn(3)) continue;
        const Point at = widget->toWorld({widget->size().w / 2, widget->size().h / 2});
        if (host.stage.widgetAt(at) != widget) continue;
        tap(at);
        // After the tap the listed widgets may be gone, so the loop must not go on.
        break;
    }
    for (std::size_t letters = below(4); letters > 0; --letters) host.stage.erase();
    host.stage.type(anyOf(words));
}

// Uses few frames of uneven length, like a phone that stalls.
void Monkey::wait(double seconds) {
    // The step doubles up to one second and the last one is cut to fit: 0.2 seconds become about
    // 0.033, 0.067 and 0.1. The small limit keeps a rounding remainder from adding a step.
    for (double step = frame; seconds > 1e-6; seconds -= step, step = std::min(2 * step, 1.0)) {
        host.step(std::min(step, seconds));
        takeRequests();
    }
}

void Monkey::leave(Screen* screen) {
    if (screen && oneIn(2))
        screen->close();
    else
        host.hideAll();
}

void Monkey::loseSomething() {
    // While the lists are away only single things are lost. A second loseAllLists() would keep the
    // emptied lists and later restore those.
    if (waitsForLists || !oneIn(3)) return loseOneThing(dice());
    waitsForLists = true;
    // The lists are cleared right here, when the capture is initialised, and come back after 1,
    // 1.5 or 2 seconds.
    host.later(1 + static_cast<double>(below(3)) / 2, [this, list = loseAllLists()] {
        list();
        waitsForLists = false;
    });
}

// What the screen showed here may be gone at the second touch.
void Monkey::touchWhatGoes(Screen* screen) {
    const NodeRef<Screen> held = screen ? NodeRef(*screen) : NodeRef<Screen>();
    // The point is chosen before the loss, so the second touch lands where the thing used to be.
    const Point at = aim(screen);
    if (oneIn(2)) tap(at);
    loseSomething();
    if (!oneIn(4)) wait(oneIn(2) ? frame : 0.5);
    if (oneIn(2))
        tap(at);
    else
        drag(at, held.get());
}

void Monkey::takeRequests() {
    for (const Message& request : game.allSent()) {
        // When the host answers by itself the monkey stays out; otherwise one request in eight
        // gets no reply.
        if (host.answers || oneIn(8)) continue;
        const double delay = oneIn(5) ? anyOf(pauses) : 0;
        const bool refused = oneIn(4);
        const Callback reply = [=, this] {
            if (refused)
                refuse(request);
            else
                answer(request);
        };
        host.later(delay, reply);
        // The same reply may come a second time, when the game no longer waits for it.
        if (oneIn(6)) host.later(delay + anyOf(pauses), reply);
    }
}

void Monkey::answer(const Message& request) {
    serving = request.id;
    serve(request);
    serving.reset();
}

void Monkey::refuse(const Message& request) {
    const int result = anyOf(refusals);
    // Prefers the function named in the request, then the source learned from an earlier answer,
    // and else a notice without a source.
    if (request.id == Network::MsgFuncDataOperatorRequest)
        game.refuse(static_cast<int>(request.fields[0].value.num()), result);
    else if (responses.contains(request.id))
        finish(responses[request.id].c_str(), result);
    else
        uiNotify("", "", result);
}

void Monkey::observe(const Event& event) {
    if (serving && event.name == "msg_finish") responses[*serving] = event.source;
}

void Monkey::observe(std::uint32_t) {
    const Message whole = *host.reading.message;
    heard.push_back(whole);
    if (whole.fields.empty() || !oneIn(4)) return;
    Message& cut = heard.emplace_back(whole);
    // At least one field goes: of three fields, zero to two remain. The reader is then pointed at
    // the shortened copy, which must stay in place in heard.
    cut.fields.resize(below(whole.fields.size()));
    host.reading.message = &cut;
}
