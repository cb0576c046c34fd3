#include "host/desk/picture.h"
#include "host/desk/window.h"
#include "host/host.h"
#include "logic/runtime/event.h"

#include <filesystem>
#include <iostream>

namespace {

constexpr const char* usage = "vorlen                                          the client in a window\n"
                              "vorlen --picture FILE.png [SCREEN [VALUE...]]   one screen as a picture\n"
                              "vorlen --pictures FOLDER                        all screens as pictures\n";

Value fromText(const std::string& word) {
    const bool number = !word.empty() && word.find_first_not_of("0123456789", word[0] == '-') == word.npos;
    return number ? Value(Value(word).num()) : Value(word);
}

void report(Host& host) {
    for (const std::string& line : std::exchange(host.infos, {})) std::cout << line << std::endl;
    for (const std::string& error : std::exchange(host.errors, {})) std::cerr << "error: " << error << "\n";
}

bool draw(const std::string& file, const std::string& screen, const std::vector<Value>& values) {
    Host host;
    host.infos.clear(); // the start-up's
    const auto value = [&values](std::size_t i) { return i < values.size() ? values[i] : Value(0); };
    if (!screen.empty()) {
        openScreen(screen, value(0), value(1), value(2), value(3));
        const bool isPage = host.screens.children().empty(); // others hold it, so it has no route
        if (isPage) host.infos.clear();
        if (isPage && !host.attach(loadScene(screen, values))) {
            report(host);
            return false;
        }
    }
    for (int frame = 0; frame < 25; ++frame) host.step(1.0 / 30);
    report(host);
    const bool saved = Picture().save(file);
    if (!saved) std::cerr << "error: " << file << " cannot be written\n";
    return saved;
}

int drawAll(const std::string& folder) {
    std::filesystem::create_directories(folder);
    int failed = 0;
    for (const std::string& screen : registeredScreens())
        failed += !draw(folder + "/" + screen + ".png", screen, {});
    return failed ? 1 : 0;
}

int run(const std::string& program, const std::vector<std::string>& words) {
    if (words.empty()) {
        Host host;
        const bool shown = runWindow([&host](double seconds) {
            host.step(seconds);
            report(host);
        });
        if (shown) return 0;
        std::cerr << "There is no display. Draw a screen to a file instead:\n"
                  << program << " --picture dead.png DeadPanel\n";
        return 1;
    }
    if (words[0] == "--pictures" && words.size() == 2) return drawAll(words[1]);
    if (words[0] == "--picture" && words.size() >= 2) {
        std::vector<Value> values;
        for (std::size_t i = 3; i < words.size(); ++i) values.push_back(fromText(words[i]));
        return draw(words[1], words.size() > 2 ? words[2] : "", values) ? 0 : 1;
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
