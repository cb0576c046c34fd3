// A slow line: the answer is held back while the player taps again.
#include "play.h"

#include "host/desk/way.h"
#include "host/sample/changes.h"

using namespace EntityProp;

namespace {

using Act = std::function<void(Game&)>;

struct Payment {
    const char* what;
    const char* screen;
    Act setUp; // before the screen is reached
    Act tap;   // up to the question, if there is one
    std::function<Message()> request;
    Act refuse;
    bool outlastsScreen = true; // it is still held when the player comes to the screen anew
};

void rich(Game&) { setProps({{attr_gold, 90000}, {attr_money, 900000}}); }

Act taps(std::vector<const char*> widgets) { // by name or caption
    return [=](Game& game) {
        for (const char* widget : widgets) way::tap(widget)(game.host);
    };
}

std::function<Message()> asks(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0) {
    return [=] { return functionRequest(function, x, y, z); };
}

Act refuses(int function) {
    return [=](Game& game) { game.refuse(function, Error::NotEnoughGold); };
}
Act refuses(const char* source) {
    return [=](Game&) { g_dispatcherEvent("msg_finish", source, "", {Error::NotEnoughItem, 0, 0, 0, 0}); };
}

// Says yes to whichever question is open, and tells whether there was one.
bool agree(Game& game) {
    game.wait(0.4);
    const bool isFloating = game.isOpen("FloatPanel"), isShop = game.isOpen("mysteriousshoptip");
    if (isFloating) sayYes(game);
    if (isShop) game.tap("mysteriousshoptip", "Button_confirm");
    game.wait(0.4);
    return isFloating || isShop;
}

void checkSends(Game& game, const Act& tap, const Message& request) {
    tap(game);
    agree(game);
    CHECK(game.allSent() == std::vector{request});
}

void checkHeld(Game& game, const Act& tap) {
    tap(game);
    CHECK_FALSE(agree(game));
    CHECK(game.allSent().empty());
}

void comeAnew(Game& game, const char* screen) {
    game.host.closeScreens();
    reach(game.host, screen);
    game.allSent();
}

Message coinFeeding() { return Message(Network::MsgFeedPetRequest).int32(901).int16(attr_money); }

std::vector<Payment> payments() {
    using namespace FuncProp;
    return {
        {"the card for ingots", "ExtremePrivilegePanel", rich, taps({"Button_buy3"}), asks(privilege_buy, 3),
         refuses(privilege_buy)},
        {"a pet's coin feeding", "PetGrowPanel", rich, taps({"Button_HonorOrMoneyUp"}), coinFeeding,
         refuses("HandleMessageFeedPetResponse")},
    };
}

} // namespace

TEST_CASE("what is paid for goes out once, and again after a refusal or ten silent seconds") {
    for (const Payment& is : payments()) {
        INFO(std::string(is.what));
        Game game;
        if (is.setUp) is.setUp(game);
        game.reach(is.screen);
        checkSends(game, is.tap, is.request());
        checkHeld(game, is.tap);

        is.refuse(game);
        checkSends(game, is.tap, is.request());
        if (is.outlastsScreen) comeAnew(game, is.screen);
        checkHeld(game, is.tap);

        game.wait(10);
        checkSends(game, is.tap, is.request());
    }
}
