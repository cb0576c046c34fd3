/*
 * Runs the client in a window or draws screens to files, depending on the command line. run picks
 * the mode and returns the exit code: 0 for success, 1 for a failure, 2 for words that fit no
 * mode. Each picture gets a Host and a fresh home folder of its own, so that none builds on the
 * one before. A Host collects messages and errors in lists, which report prints and empties.
 */
#include "host/desk/picture.h"
#include "host/desk/way.h"
#include "host/desk/window.h"
#include "host/host.h"
#include "host/sample/guide.h"
#include "host/sample/item_offers.h"
#include "logic/runtime/event.h"
#include "logic/runtime/router.h"

#include <filesystem>
#include <iostream>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace {

constexpr const char* usage =
    "vorlen                                       the client in a window\n"
    "vorlen --new-role                            the same, from the opening story on\n"
    "vorlen --picture FILE.png [SCREEN]           a screen, reached by its way in\n"
    "vorlen --picture FILE.png SCREEN VALUE...    a screen, opened with these values\n"
    "vorlen --pictures FOLDER [PATTERN]           all screens, or those that the expression finds\n"
    "vorlen --screens                             their names\n";

Value fromText(const std::string& word) {
    // A leading minus moves the start of the search from 0 to 1, so -5 is a number, while 5a and
    // an empty word stay texts.
    const bool number = !word.empty() && word.find_first_not_of("0123456789", word[0] == '-') == word.npos;
    return number ? Value(Value(word).num()) : Value(word);
}

void report(Host& host) {
    for (const std::string& line : std::exchange(host.infos, {})) std::cout << line << std::endl;
    for (const std::string& error : std::exchange(host.errors, {})) std::cerr << "error: " << error << "\n";
}

// A picture neither shows nor changes what the player has saved.
struct NewPhone {
    // home is initialised before this body runs. The process id in its name keeps parallel workers
    // from sharing a folder.
    NewPhone() { setenv("VORLEN_HOME", home.c_str(), 1); }
    ~NewPhone() { std::filesystem::remove_all(home); }
    const std::filesystem::path home =
        std::filesystem::temp_directory_path() / ("vorlen-picture-" + std::to_string(getpid()));
};

void openWith(Host& host, const std::string& screen, const std::vector<Value>& values) {
    // openScreen below gets four values, with 0 for those that weren't given.
    const auto value = [&values](std::size_t i) { return i < values.size() ? values[i] : Value(0); };
    if (hasRoute(screen)) openScreen(screen, value(0), value(1), value(2), value(3));
    if (!host.screen(screen)) way::sample(screen, values)(host); // a page has no route
    if (!host.screen(screen)) throw std::runtime_error("it does not open");
    way::wait(0.8)(host);
}

// Also where the way fails: the picture then shows how far it came.
bool draw(const std::string& file, const std::string& screen, const std::vector<Value>& values) {
    // Declared before the host, so the variable is set when the host starts and the folder is
    // removed after the host is gone.
    const NewPhone phone;
    Host host;
    host.infos.clear(); // the start-up's
    try {
        if (!values.empty())
            openWith(host, screen, values);
        else if (!screen.empty() && !isDrawn(reach(host, screen)))
            throw std::runtime_error("the screen draws nothing");
        host.toasts.setVisible(false); // they belong to the way, and would hide the screen
    } catch (const std::exception& failure) {
        host.errors.push_back(screen + ": " + failure.what());
    }
    if (!Picture().save(file)) host.errors.push_back(file + " cannot be written");
    // Read before report, which empties the list of errors.
    const bool sound = host.errors.empty();
    report(host);
    return sound;
}

// One stage a process, and a process for each core.
bool drawAll(const std::string& folder, const std::vector<std::string>& screens) {
    if (screens.empty()) throw std::runtime_error("no screen has such a name");
    std::filesystem::create_directories(folder);
    // hardware_concurrency may return 0, which becomes one worker; 3 screens on 8 cores get three.
    // The check for an empty list keeps the upper bound from falling under 1.
    const std::size_t workers =
        std::clamp<std::size_t>(std::thread::hardware_concurrency(), 1, screens.size());
    bool sound = true;
    for (std::size_t worker = 0; worker < workers; ++worker) {
        const pid_t child = fork();
        if (child < 0) throw std::runtime_error("no process can be started");
        if (child > 0) continue;
        // The workers take turns through the list: with four of them, worker 1 draws the screens
        // at 1, 5, 9 and so on.
        for (std::size_t i = worker; i < screens.size(); i += workers)
            sound &= draw(folder + "/" + screens[i] + ".png", screens[i], {});
        // The child has to leave here, or it would fork workers of its own. Its result becomes its
        // exit code by way of run and main, for the parent to read.
        return sound;
    }
    // wait returns -1 once no child is left. A status other than 0 covers a failed picture as well
    // as a crash.
    for (int status = 0; wait(&status) > 0;) sound &= status == 0;
    return sound;
}

int play(const std::string& program, bool asNewRole) {
    Host host;
    beginItemOffers(host);
    beginGifts(host);
    if (asNewRole) startAsNewRole(host);
    const bool shown = runWindow([&host](double seconds) {
        host.step(seconds);
        report(host);
        return !host.hasQuit;
    });
    if (shown) return 0;
    std::cerr << "There is no display. Draw a screen to a file instead:\n"
              << program << " --picture dead.png DeadPanel\n";
    return 1;
}

int run(const std::string& program, const std::vector<std::string>& words) {
    if (words.empty() || words == std::vector<std::string>{"--new-role"})
        return play(program, !words.empty());
    // The third word is a screen for --picture but a pattern for --pictures.
    const std::string screen = words.size() > 2 ? words[2] : "";
    if (words[0] == "--screens" && words.size() == 1) {
        for (const std::string& name : registeredScreens()) std::cout << name << "\n";
        return 0;
    }
    if (words[0] == "--pictures" && (words.size() == 2 || words.size() == 3))
        return drawAll(words[1], screensLike(screen)) ? 0 : 1;
    if (words[0] == "--picture" && words.size() >= 2) {
        std::vector<Value> values;
        for (std::size_t i = 3; i < words.size(); ++i) values.push_back(fromText(words[i]));
        return draw(words[1], screen, values) ? 0 : 1;
    }
    std::cerr << usage;
    return 2;
}

} // namespace

int main(int count, char** arguments) {
    try {
        return run(arguments[0], {arguments + 1, arguments + count});
    } catch (const std::exception& failure) { // such as a broken table, by file and line
        std::cerr << "error: " << failure.what() << "\n";
        return 1;
    }
}
