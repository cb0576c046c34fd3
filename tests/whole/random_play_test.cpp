#include "whole/every_screen.h"
#include "whole/monkey.h"

#include "host/desk/menu_frame.h"
#include "host/desk/picture.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/runtime/router.h"
#include "screens/parts/news.h"

#include <chrono>
#include <csignal>
#include <iostream>
#include <sanitizer/lsan_interface.h>
#include <sys/time.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr std::uint32_t usualSeed = 1; // its plays are short, for every run of the tests has them
constexpr int watchdogSeconds = 20;    // of the processor, so that a busy machine changes nothing

// A screen that declines to open without its rows is opened with them, and loses them then.
enum class Tables { Sample, Empty, EmptiedOnceOpen };
// The exit code of a play. The sanitizers end it with 1.
enum Outcome { Played = 0, Failed = 1, NotOpened = 2 };

struct Play {
    std::string screen;
    std::uint32_t seed;
    Tables tables;
};

// By its way in. Where that is shut, by empty tables or by what was played, it is built without values.
Screen* openAnyhow(Game& game, const std::string& screen) {
    const bool answers = std::exchange(game.host.answers, true);
    try {
        reach(game.host, screen);
    } catch (const std::runtime_error&) {
    } catch (const Refusal&) {
    }
    game.allSent();
    game.host.answers = answers;
    if (game.isOpen(screen)) return game.host.screen(screen);
    if (std::ranges::count(routedScreens(), screen))
        way::sample(screen)(game.host);
    else
        showInMenuFrame(game.host, loadScene(screen)); // a page relies on the window around it
    return game.host.screen(screen);
}

Screen* anyScreenIn(const Node& below) {
    for (const NodePtr& child : below.children()) {
        if (auto* screen = dynamic_cast<Screen*>(child.get())) return screen;
        if (Screen* inner = anyScreenIn(*child)) return inner;
    }
    return nullptr;
}

void closeEverything(Game& game) {
    game.host.closeScreens();
    while (Screen* screen = anyScreenIn(game.host.stage.root())) screen->close();
}

void passSeconds(Game& game, int seconds) {
    for (int i = 0; i < 3; ++i) game.host.step(seconds / 3.0);
}

// The server moves the role and ends its activity when it likes, as when a map's time is up. The core then
// opens its bars anew, or shows how the activity went.
struct Arrival final : Overhearer {
    bool happened = false;

    void overhear(const Event& event) override {
        happened |= event.is("ui_open", "Game") || changesProperty(event, EntityProp::attr_event_in);
    }
    void overhear(std::uint32_t) override {}
};

// A timer, listener or reader that has outlived its screen meets the sanitizer here.
std::vector<std::string> leftBehind(Game& game, Monkey& monkey) {
    game.host.answers = false;
    closeEverything(game);
    passSeconds(game, 24); // the late answers come, and may open something
    Arrival arrival;
    do {
        closeEverything(game);
        passSeconds(game, 1);
        game.allSent();
        passSeconds(game, 12);
    } while (std::exchange(arrival.happened, false));

    std::vector<std::string> left;
    if (!game.allSent().empty()) left.push_back("a timer that sends requests");
    if (const Screen* screen = anyScreenIn(game.host.stage.root())) left.push_back(screen->info().file);
    for (const std::string& name : registeredScreens())
        if (vlscene::listener(name)) left.push_back("the listener " + name);
    if (g_get_doublepanel().num() != 0) left.push_back("a modal layer");
    if (!game.host.interface.isVisible() || game.host.hidesInterface)
        left.push_back("a hidden main interface");
    raiseCommonEvents(game);
    monkey.repeatAllMessages();
    return left;
}

// Complaints about a short message, a missing row or a missing record are in order; an exception never is.
bool isFault(const std::string& error, Tables tables) {
    const auto says = [&error](const char* words) { return error.find(words) != std::string::npos; };
    if (says(Networks::PastEnd().what()) || says("has no hero")) return false;
    return tables == Tables::Sample || says(" failed on ") || says(" could not ") || says("wrong width");
}

Outcome run(const Play& play) {
    Game game;
    game.host.stage.onFailure([&game](const std::string& what) {
        game.host.errors.push_back("a touch or timer failed on " + what);
    });
    std::vector<std::uint32_t> numbers(play.screen.begin(), play.screen.end());
    numbers.insert(numbers.end(), {play.seed, static_cast<std::uint32_t>(play.tables)});
    std::seed_seq seed(numbers.begin(), numbers.end());
    Monkey monkey(game, seed);

    if (!monkey.oneIn(16)) dropRedPointsOfMenu(game);
    if (play.tables == Tables::Empty) emptyTables();
    const bool opened = openAnyhow(game, play.screen);
    if (play.tables == Tables::EmptiedOnceOpen) emptyTables();
    const int moves = play.seed == usualSeed ? 60 : 200;
    for (int move = 0, away = 0; opened && move < moves; ++move) {
        Screen* screen = game.host.screen(play.screen);
        away = screen ? 0 : away + 1;
        if (away % 4 == 3) { // what it led to has had its taps
            game.host.closeScreens();
            screen = openAnyhow(game, play.screen);
        }
        monkey.move(screen);
        if (move == moves / 2) Picture();
    }

    std::set<std::string> faults;
    for (const std::string& left : leftBehind(game, monkey)) faults.insert("left behind: " + left);
    closeEverything(game);
    for (const std::string& error : game.takeErrors())
        if (isFault(error, play.tables)) faults.insert("error line: " + error);
    for (const std::string& fault : faults) std::cerr << fault << "\n";
    return !faults.empty() ? Failed : opened ? Played : NotOpened;
}

void tellWhere(int signal) {
    std::cerr << (signal == SIGPROF ? "endless loop:\n" : "aborted:\n");
    __sanitizer_print_stack_trace();
    _exit(Failed);
}

void startWatchdog() {
    for (const int signal : {SIGPROF, SIGABRT, SIGILL}) std::signal(signal, tellWhere);
    const itimerval once{.it_value = {.tv_sec = watchdogSeconds}};
    setitimer(ITIMER_PROF, &once, nullptr);
}

// In a process of its own: no play depends on those before it, and a crash ends only this one.
Outcome runApart(const Play& play) noexcept {
    std::cout.flush();
    const pid_t child = fork();
    if (child == 0) {
        startWatchdog();
        const Outcome outcome = run(play);
        _exit(__lsan_do_recoverable_leak_check() ? Failed : outcome);
    }
    int status = 0;
    if (child < 0 || waitpid(child, &status, 0) != child || !WIFEXITED(status)) return Failed;
    return WEXITSTATUS(status) == Played ? Played : WEXITSTATUS(status) == NotOpened ? NotOpened : Failed;
}

struct Tally {
    std::map<Tables, int> played;
    int screens = 0, failures = 0;

    void play(const std::string& screen, std::uint32_t seed) {
        ++screens;
        for (Tables tables : {Tables::Sample, Tables::Empty}) {
            Outcome outcome = runApart({screen, seed, tables});
            if (outcome == NotOpened && tables == Tables::Empty)
                outcome = runApart({screen, seed, tables = Tables::EmptiedOnceOpen});
            if (outcome != NotOpened) ++played[tables];
            if (outcome == Played) continue;
            ++failures;
            std::cout << "FAILED " << (outcome == NotOpened ? "to open " : "") << "with "
                      << (tables == Tables::Sample ? "the sample" : "empty tables") << ": SCREENS='^"
                      << screen << "$' SEED=" << seed << " make test AREA=whole/random_play" << std::endl;
        }
    }
};

double setting(const char* name, double otherwise) {
    const char* text = std::getenv(name);
    return text ? std::stod(text) : otherwise;
}

} // namespace

// A play is short: what it frees need not be held back by the hundred megabytes.
extern "C" const char* __asan_default_options() { return "quarantine_size_mb=64"; }
extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }

// With $SOAK_MINUTES it goes on with the seeds after $SEED for that long.
TEST_CASE("every screen holds under random play, with the sample and with empty tables") {
    const std::vector<std::string> screens = chosenScreens();
    const auto firstSeed = static_cast<std::uint32_t>(setting("SEED", usualSeed));
    const std::chrono::duration<double, std::ratio<60>> soak(setting("SOAK_MINUTES", 0));
    const auto end = std::chrono::steady_clock::now() + soak;
    REQUIRE(tableNames().size() > 300);

    Tally tally;
    for (std::size_t i = 0; !screens.empty(); ++i) {
        if (soak.count() > 0 ? std::chrono::steady_clock::now() > end : i == screens.size()) break;
        // Short soaks begin at different screens.
        tally.play(screens[(firstSeed + i) % screens.size()],
                   firstSeed + static_cast<std::uint32_t>(i / screens.size()));
    }
    std::cout << "Played " << tally.played[Tables::Sample] << " with the sample, "
              << tally.played[Tables::Empty] << " with empty tables and "
              << tally.played[Tables::EmptiedOnceOpen] << " with tables emptied once the screen was open"
              << std::endl;
    CHECK(tally.failures == 0);
    if (tally.screens >= 50) CHECK(tally.played[Tables::Empty] >= tally.screens * 3 / 4);
}
