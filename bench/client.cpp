#include "bench.h"
#include "full_game.h"

#include "host/desk/moves.h"
#include "host/desk/way.h"
#include "host/host.h"
#include "host/sample/guide.h"
#include "host/sample/item_offers.h"
#include "logic/items/bag_items.h"
#include "value/random.h"
#include "value/text.h"

#include <algorithm>
#include <cstdio>
#include <numeric>

namespace {

constexpr double never = 1e9;

void printTimes(const std::string& what, double sample, double full) {
    printRow(what, milliseconds(sample), milliseconds(full));
}

// These screens show or recycle all items in the bag, or close its window when they open. Their opening time
// may therefore grow with the bag.
const std::vector<std::string> opensWithWholeBag = split(
    "BagMainPanel BagPanel TakeShopPanel WarehousePanel WarehouseBagPanel RecyclePanel RecycleEffectPanel "
    "RandomStoneBoxPanel",
    ' ');

double timeOf(const Callback& code) {
    const double start = seconds();
    code();
    return seconds() - start;
}

void requireSound(const Host& host) {
    if (!host.errors.empty()) throw std::runtime_error(host.errors[0]);
}

double startUp(GameSize size) {
    play({.size = size, .readsItems = true});
    double shortest = never;
    for (int run = 0; run < 7; ++run) {
        std::optional<Host> host;
        shortest = std::min(shortest, timeOf([&host] { host.emplace(); }));
    }
    return shortest;
}

struct MainScreen {
    double meanStep, longestStep, event;
};

// Measures a minute of the main screen. All runs do the same work in the same frame, so each frame keeps its
// shortest time.
MainScreen mainScreen(GameSize size) {
    play({size});
    std::vector<double> steps(3600, never);
    double event = never;
    for (int run = 0; run < 5; ++run) {
        Host host;
        beginItemOffers(host);
        beginGifts(host);
        for (double& step : steps) step = std::min(step, timeOf([&host] { host.step(1.0 / 60); }));
        event = std::min(event, each([] { g_dispatcherEvent("msg_change", "Bench", "", {1, 2, 3, 4, 5}); }));
        requireSound(host);
    }
    return {std::reduce(steps.begin(), steps.end()) / steps.size(), std::ranges::max(steps), event};
}

struct Visit {
    double opening = never; // time of the action that brought the screen onto the stage
    double filling = 0;     // longest frame after that, while answers and rows arrive
    int cellsTaken = 0;     // bag cells that were filled on the way to the screen
};

Visit visit(const std::string& screen, Playing game) {
    play(game);
    Host host;
    seedRandom(1);
    const bool isOpenFromStart = host.screen(screen);
    if (isOpenFromStart) host.screen(screen)->close();
    const int carried = static_cast<int>(bagItems().size());
    Visit seen;
    double within = 0; // time spent in nested moves
    const auto untimed = std::exchange(runStep, [&](const Callback& move) {
        const double start = seconds(), before = std::exchange(within, 0);
        const bool wasOpen = seen.opening != never;
        const double whole = timeOf(move), own = whole - within;
        if (wasOpen)
            seen.filling = std::max(seen.filling, own);
        else if (seen.opening == never && host.screen(screen))
            seen.opening = own;
        seen.cellsTaken = std::max(seen.cellsTaken, static_cast<int>(bagItems().size()) - carried);
        within = before + seconds() - start;
    });
    if (isOpenFromStart)
        runStep([&screen] { openScreen(screen); });
    else
        reach(host, screen);
    runStep = untimed;
    requireSound(host);
    if (seen.opening == never) throw std::runtime_error(screen + " does not open");
    return seen;
}

struct Opening {
    std::string screen;
    double sample = never, full = never, filling = never;
    std::vector<double> growths; // of each run, sorted

    double longest() const { return std::max(sample, full); }
    // The median. The two visits of one run happen under the same load, while the two best times may not.
    double growth() const { return growths[growths.size() / 2]; }

    void measure() {
        const Visit few = visit(screen, {GameSize::Sample});
        // Activities with rewards ask for one more free cell at the entry.
        const Visit many = visit(screen, {GameSize::Full, few.cellsTaken + 1});
        sample = std::min(sample, few.opening);
        full = std::min(full, many.opening);
        filling = std::min(filling, std::max(few.filling, many.filling));
        growths.push_back(many.opening / few.opening);
        std::ranges::sort(growths);
    }
};

// One run is enough for most screens. The leaders are measured again until each has had ten runs, so that
// none of them leads because of a hiccup of the machine.
std::vector<Opening> leaders(std::vector<Opening>& all, std::size_t count, const auto& measure) {
    const auto last = all.begin() + static_cast<std::ptrdiff_t>(std::min(count, all.size()));
    for (;;) {
        std::ranges::sort(all, std::greater(), measure);
        const auto unsure =
            std::find_if(all.begin(), last, [](const Opening& one) { return one.growths.size() < 10; });
        if (unsure == last) return {all.begin(), last};
        unsure->measure();
    }
}

double itemsInBag(GameSize size) {
    play({size});
    const Host host;
    return static_cast<double>(bagItems().size());
}

void checkGrowth(const std::string& limit, std::vector<Opening> some, double most) {
    if (some.empty()) return;
    const Opening worst = leaders(some, 1, &Opening::growth)[0];
    checkLimit(limit, worst.growth() <= most, format("%s, %.2f times", worst.screen, worst.growth()));
}

void benchMainScreen(double frame) {
    const MainScreen sample = mainScreen(GameSize::Sample), full = mainScreen(GameSize::Full);
    printTimes("the average step of the main screen", sample.meanStep, full.meanStep);
    printTimes("  the longest in a minute", sample.longestStep, full.longestStep);
    printTimes("an event past the screens that live there", sample.event, full.event);
    const double longest = std::max(sample.longestStep, full.longestStep);
    const double mean = std::max(sample.meanStep, full.meanStep);
    checkLimit("each step of the main screen fits into a frame", longest <= frame, milliseconds(longest));
    checkLimit("its average step takes at most a tenth of a frame", mean <= frame / 10, milliseconds(mean));
}

void benchOpenings(const std::vector<std::string>& screens, double frame) {
    std::vector<Opening> all;
    for (const std::string& screen : screens) all.emplace_back(screen).measure();

    printRow(format("of %d screens, the longest to open:", all.size()), "");
    const std::vector<Opening> slowest = leaders(all, 5, &Opening::longest);
    for (const Opening& one : slowest) printTimes("  " + one.screen, one.sample, one.full);
    const Opening filled = leaders(all, 1, &Opening::filling)[0];

    checkLimit("each screen opens within a frame", slowest[0].longest() <= frame,
               slowest[0].screen + ", " + milliseconds(slowest[0].longest()));
    checkLimit("each step that fills a screen fits into a frame", filled.filling <= frame,
               filled.screen + ", " + milliseconds(filled.filling));

    std::vector<Opening> walkers, others;
    for (const Opening& one : all)
        (std::ranges::count(opensWithWholeBag, one.screen) ? walkers : others).push_back(one);
    const double bagGrowth = itemsInBag(GameSize::Full) / itemsInBag(GameSize::Sample);
    checkGrowth("at full size, screens take at most twice as long", others, 2);
    // Leaves room for noise. Walking the bag once per row would be quadratic, about 8 times.
    const double most = 1.5 * bagGrowth;
    checkGrowth(format("screens that read the bag may take %.2f times, as it has %.2f times the items", most,
                       bagGrowth),
                walkers, most);
}

} // namespace

void benchClient(const std::vector<std::string>& screens, double frame) {
    std::puts("");
    printRow("the finished client", "sample", "full size");
    printTimes("start-up", startUp(GameSize::Sample), startUp(GameSize::Full));
    benchMainScreen(frame);
    benchOpenings(screens, frame);
}
