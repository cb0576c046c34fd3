#include "logic/runtime/screen.h"

namespace {

constexpr int dailyPage = 1, materialPage = 2, materialPageAlias = 3, embedded = 1;

// The frame of the daily activities. It shows only the page that it is opened with, and never its tabs.
class ActivityMainPanel final : public Screen {
public:
    explicit ActivityMainPanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_Close");
        const std::int64_t page = open.event.value(2).num();
        if (page <= dailyPage) show("RichangPanel", {}, "activity_word.png");
        if (page == materialPage || page == materialPageAlias)
            show("CailiaoPanel", {embedded}, "word_clfb.png");
    }

private:
    void show(const char* page, std::vector<Value> values, const char* title) {
        find<Image>("Image_15").setPicture(title);
        addScene(*this, page, std::move(values));
    }
};

const ScreenOf<ActivityMainPanel> registered{"ActivityMainPanel"};

} // namespace
