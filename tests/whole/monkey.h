#pragma once

#include "game.h"
#include "logic/runtime/event_observer.h"

#include <deque>
#include <random>

// A player who does random things, connected to a server that answers at random. The seed alone decides what
// happens.
class Monkey final : EventObserver {
public:
    Monkey(Game& played, std::seed_seq& seed) : game(played), host(played.host), dice(seed) {}

    void move(Screen* screen); // mostly on this screen, as long as it is open
    void repeatAllMessages();
    bool oneIn(std::size_t count) { return below(count) == 0; }

private:
    std::size_t below(std::size_t count) { return dice() % count; }
    template <class List> auto anyOf(const List& list) { return std::data(list)[below(std::size(list))]; }

    Point anywhere();
    Point aim(const Screen* screen);
    void tap(Point at);
    void tapTwice(Point at);
    void drag(Point from, Screen* screen);
    void type();
    void wait(double seconds);
    void leave(Screen* screen);
    void loseSomething();
    void touchWhatGoes(Screen* screen);

    void takeRequests();
    void answer(const Message& request);
    void refuse(const Message& request);
    void observe(const Event& event) override;
    void observe(std::uint32_t message) override;

    Game& game;
    Host& host;
    std::mt19937 dice;
    bool waitsForLists = false;
    std::deque<Message> heard;            // a deque keeps its elements in place while they are being read
    std::optional<std::uint32_t> serving; // the request that the sample server is answering
    std::map<std::uint32_t, std::string> responses; // by request, as far as the sample server has shown them
};
