/*
 * Describes the welfare window as a table of five tabs and leaves their handling to TabHub.
 * WelfarePanel adds only the events that close the window, the tab to start with, and the
 * conditions under which a tab is listed.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/events/event_counter.h"
#include "logic/events/welfare_marks.h"
#include "screens/parts/news.h"
#include "screens/tabs/tab_hub.h"

#include <algorithm>

namespace {

enum Tab { Calendar = 1, SevenDays, Online, GiftCode, Recovery };

const Hub welfare{
    .screen = "WelfarePanel",
    .tabs = {{Calendar, "DailyCheckInPanel", "", "word_fuli_qiandao", "", g_get_fl_canget_signin},
             {SevenDays, "LandingSevenPanel", "", "word_fuli_denglu", "", g_get_fl_canget_7_login},
             {Online, "OnlineRewardPanel", "", "word_fuli_zaixian", "", g_get_fl_canget_online},
             {GiftCode, "ACodeExchangePanel", "", "word_fuli_jihuoma"},
             {Recovery, "ResourceBack", "Resource_Back", "word_fuli_zhaohui", "",
              g_get_fl_canget_resourceback}},
    .closeButton = "Button_exit",
    .pageAt = {298, 15},
    .sources = {functionAnswered, "refreshTimeLabel", "MsgReSignDayResponse"},
    .alsoOpenedAs = "EveryDaySalaryPanel",
    .reloadsFirstTab = true,
};

class WelfarePanel final : public TabHub {
public:
    explicit WelfarePanel(const OpenArgs& open) : TabHub(open, welfare) { build(); }

    void onEvent(const Event& event) override {
        // Returns before TabHub sees the event, as the screen is closing.
        if (event.is("msg_change", "CloseWelfarePanel") || event.is("ui_change", "CloseWelfarePanel") ||
            event.is("ui_msg", "Close_Some_Ui_By_New_Fun"))
            return close();
        TabHub::onEvent(event);
    }

private:
    // Tabs count from 1, so a wanted tab of 0 becomes Calendar, while 4 stays GiftCode.
    int firstTab(int wanted) const override { return std::max<int>(wanted, Calendar); }

    bool isListed(const HubTab& listing) const override {
        constexpr int allGifts = 0b1111111;
        const EventCounter logins = eventCounter(EID::gfmrdllb1);
        // Hidden only when z has reached 7 and the lowest seven bits of y are all set. With z = 7
        // and y = 0b0111111 the tab is still listed. This tab and GiftCode bypass the check of
        // TabHub.
        if (listing.number == SevenDays) return logins.z < 7 || (logins.y & allGifts) != allGifts;
        if (listing.number == GiftCode) return !CommonFunc::NewCheckIOSisInReview();
        return TabHub::isListed(listing) && (listing.number != Recovery || listing.hasRedPoint());
    }
};

const ScreenOf<WelfarePanel> registered{"WelfarePanel"};

} // namespace
