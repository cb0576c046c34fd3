/*
 * Gives access to the festivals' red points in two ways: a g_check function takes the tab number
 * at run time, and a named constant has the number built in. Both ask the same EventMarks object,
 * so they can't disagree about a tab. The numbers are tab numbers and not positions in the list,
 * so a tab that is renumbered in the source file has to be renumbered here too. Part of the answer
 * depends on unviewedPages, whose flags start as true and are shared by the tests of the
 * festivals.
 */
#pragma once

#include "logic/events/reward_track.h"
#include "value/run.h"

// The festivals, and whether each of their tabs has something to claim, to buy or to look at. A tab's number
// is its entry in `sequenceID` of the festival's table. `timeID` has the world property that holds its dates.

// These pages have a red point until the player has seen them. The flags are not saved.
struct UnviewedPages {
    // g_d_os_Summer_tehui is one of several conditions of its tab, and g_d_os_Summer_Cj counts
    // only while attr_summer_by_fashion is 0. For g_d_os_Summer_doubelExp the flag and the window
    // decide alone.
    bool g_d_os_Summer_tehui = true, g_d_os_Summer_Cj = true, g_d_os_Summer_doubelExp = true;
    // Clearing one of these flags is enough to take the red point off its tab.
    bool g_d_os_Valentine_JinZhu = true, g_d_os_Valentine_doubelExp = true;
    bool g_d_os_TeachersDay_doubelExp = true, g_d_os_TeachersDay_Clothshow = true;
    bool g_d_os_midAutumnFestival_JinZhu = true, g_os_midAutumnFestival_shuangbei = true;
    bool g_d_os_nationalday_double = true;
    // g_d_os_chongyangda_Cj counts only while attr_ninthday_by_fashion is 0; the other two decide
    // alone within the window.
    bool g_d_od_chongyangday_JinZhu = true, g_d_od_chongyangday_double = true, g_d_os_chongyangda_Cj = true;
    bool g_d_od_wansheng_JinZhu = true, g_d_od_wansheng_double = true;
    bool g_d_os_shuangshier_KuangHuan = true;
    bool g_d_od_xinchun_RedBag = true;
    bool g_d_od_thanks_JinZhu = true, g_d_od_thanks_double = true;
};
// Being inline, this is one object for the whole program, so a flag cleared in one source file is
// seen by the tests in another.
inline Run<UnviewedPages> unviewedPages{Until::Reload};

// Each row of a double recharge also has the key of its tier, as "amount".
extern const RewardTrack doubleTwelveDoubleRecharge, springDoubleRecharge;
// The online rewards have a flag for each row, while the daily recharges compare one value with
// the row number.
extern const RewardTrack springOnlineRewards, springDailyRecharges;
// These tracks aren't listed in nationalDayMarks, so a reward that waits in them doesn't show
// through the functions below.
extern const RewardTrack nationalDayRecharge, nationalDayDailyRecharges;

// National Day has no red points.
extern const EventMarks nationalDayMarks;
// The list behind this is empty, so the tab number makes no difference to the answer.
inline bool g_check_nationalday_IsVisible(int tab) { return nationalDayMarks.isMarked(tab); }
// The marks are bound as an object and not by their content, which is why a list that is filled at
// startup can be used as a template argument.
inline constexpr auto g_get_os_canget_guoqing_lxcz = isMarked<nationalDayMarks, 2>;
inline constexpr auto g_get_os_nationalday_zjd = isMarked<nationalDayMarks, 3>;
inline constexpr auto g_get_os_nationalday_double = isMarked<nationalDayMarks, 4>;

extern const EventMarks summerMarks;
inline bool g_check_SummerAct_IsVisible(int tab) { return summerMarks.isMarked(tab); }
// Depends on gold as well: the mark can go out when the player spends gold and come back when
// there is enough for the day's price.
inline constexpr auto g_get_os_SummerAvt_tehui = isMarked<summerMarks, 1>;
inline constexpr auto g_get_os_Summer_Cj = isMarked<summerMarks, 2>;
inline constexpr auto g_get_os_Summer_doubelExp = isMarked<summerMarks, 3>;
// The same test serves several festivals; here it counts only inside the summer window.
inline constexpr auto g_get_os_SummerAvt_zjd = isMarked<summerMarks, 4>;

extern const EventMarks qixiMarks;
inline bool g_check_ValentineAct_IsVisible(int tab) { return qixiMarks.isMarked(tab); }
// Stays on until the box is taken; viewing the page doesn't clear it.
inline constexpr auto g_get_os_Valentine_Box = isMarked<qixiMarks, 1>;
inline constexpr auto g_get_os_Valentine_JinZhu = isMarked<qixiMarks, 2>;
inline constexpr auto g_get_os_Valentine_doubelExp = isMarked<qixiMarks, 3>;

extern const EventMarks teachersDayMarks;
// Tabs 4 and 6 have no named constant below and are reached by number.
inline bool g_check_TeachersDayAct_IsVisible(int tab) { return teachersDayMarks.isMarked(tab); }
inline constexpr auto g_get_os_TeachersDay_doubelExp = isMarked<teachersDayMarks, 1>;
inline constexpr auto g_get_os_TeachersDay_Clothshow = isMarked<teachersDayMarks, 2>;

extern const EventMarks midAutumnMarks;
inline bool g_check_midAutumnFestival_IsVisible(int tab) { return midAutumnMarks.isMarked(tab); }
inline constexpr auto g_get_os_midAutumnFestival_JinZhu = isMarked<midAutumnMarks, 1>;
inline constexpr auto g_get_os_midAutumnFestival_shuangbei = isMarked<midAutumnMarks, 2>;
// Goes by the state of the gift, unlike the two above, which go by whether the page was viewed.
inline constexpr auto g_get_os_midAutumnFestival_zhuzai = isMarked<midAutumnMarks, 3>;

extern const EventMarks doubleNinthMarks;
inline bool g_check_Dounf_IsVisible(int tab) { return doubleNinthMarks.isMarked(tab); }
// Not tied to the festival's dates, unlike the other tabs of this list.
inline constexpr auto g_get_os_DouNF_zjd = isMarked<doubleNinthMarks, 1>;
inline constexpr auto g_get_os_DouNF_JinZhu = isMarked<doubleNinthMarks, 2>;
inline constexpr auto g_get_os_DouNF_double = isMarked<doubleNinthMarks, 3>;
// Can stay on after the page was viewed, if attr_ninthday_by_fashion is neither 0 nor 1.
inline constexpr auto g_get_os_DouNF_CJ = isMarked<doubleNinthMarks, 4>;
inline constexpr auto g_get_os_DouNF_Box = isMarked<doubleNinthMarks, 5>;
inline constexpr auto g_get_os_DouNF_zktm = isMarked<doubleNinthMarks, 6>;

extern const EventMarks halloweenMarks;
inline bool g_check_wansheng_IsVisible(int tab) { return halloweenMarks.isMarked(tab); }
// Its entry has no festival window, so the shared test decides alone.
inline constexpr auto g_get_os_wansheng_zjd = isMarked<halloweenMarks, 1>;
inline constexpr auto g_get_os_wansheng_JinZhu = isMarked<halloweenMarks, 2>;
inline constexpr auto g_get_os_wansheng_double = isMarked<halloweenMarks, 3>;
inline constexpr auto g_get_os_wansheng_Box = isMarked<halloweenMarks, 4>;
inline constexpr auto g_get_os_wansheng_zktm = isMarked<halloweenMarks, 5>;

extern const EventMarks doubleTwelveMarks;
inline bool g_check_shuangshier_IsVisible(int tab) { return doubleTwelveMarks.isMarked(tab); }
// Has neither dates nor a state to check, so it doesn't go out.
inline constexpr auto g_get_os_shuangshier_zjd = isMarked<doubleTwelveMarks, 1>;
inline constexpr auto g_get_os_shuangshier_Box = isMarked<doubleTwelveMarks, 2>;
inline constexpr auto g_get_os_shuangshier_LingZhu = isMarked<doubleTwelveMarks, 3>;
inline constexpr auto g_get_os_shuangshier_ZhuZai = isMarked<doubleTwelveMarks, 4>;
inline constexpr auto g_get_os_shuangshier_YuMao = isMarked<doubleTwelveMarks, 5>;
inline constexpr auto g_get_os_shuangshier_QiLin = isMarked<doubleTwelveMarks, 6>;
inline constexpr auto g_get_os_shuangshier_WuXing = isMarked<doubleTwelveMarks, 7>;
inline constexpr auto g_get_os_shuangshier_ZhuHun = isMarked<doubleTwelveMarks, 8>;
// The only mark of this festival that goes out by viewing a page.
inline constexpr auto g_get_os_shuangshier_JinZhu = isMarked<doubleTwelveMarks, 9>;
// The list has no entry for tab 10, so the numbers go from 9 to 11.
inline constexpr auto g_get_os_shuangshier_QiangHua = isMarked<doubleTwelveMarks, 11>;
inline constexpr auto g_get_os_shuangshier_XiuWei = isMarked<doubleTwelveMarks, 12>;
// The number comes from the window of doubleTwelveDoubleRecharge and has to change together with
// it.
inline constexpr auto g_get_os_shuangshier_double = isMarked<doubleTwelveMarks, 13>;
// Nothing the player does clears this mark; it lasts as long as its window.
inline constexpr auto g_get_os_shuangshier_Adver = isMarked<doubleTwelveMarks, 14>;

extern const EventMarks christmasMarks;
inline bool g_check_shuangdan_IsVisible(int tab) { return christmasMarks.isMarked(tab); }
inline constexpr auto g_get_os_shuangdan_Box = isMarked<christmasMarks, 1>;
inline constexpr auto g_get_os_shuangdan_zjd = isMarked<christmasMarks, 2>;
inline constexpr auto g_get_os_shuangdan_ShiZhuang = isMarked<christmasMarks, 3>;
inline constexpr auto g_get_os_shuangdan_HuanWu = isMarked<christmasMarks, 4>;
inline constexpr auto g_get_os_shuangdan_ChengHao = isMarked<christmasMarks, 5>;
// The numbers jump from 5 to 10, as they do in the list.
inline constexpr auto g_get_os_shuangdan_ZhuZai = isMarked<christmasMarks, 10>;

extern const EventMarks springFestivalMarks;
inline bool g_check_xinchun_IsVisible(int tab) { return springFestivalMarks.isMarked(tab); }
inline constexpr auto g_get_os_xinchun_Box = isMarked<springFestivalMarks, 1>;
inline constexpr auto g_get_os_xinchun_zjd = isMarked<springFestivalMarks, 2>;
// Tabs 3, 4 and 5 read flags 1, 2 and 3 of the same property, so tab 4 depends on flag 2.
inline constexpr auto g_get_os_xinchun_ShiZhuang = isMarked<springFestivalMarks, 3>;
inline constexpr auto g_get_os_xinchun_HuanWu = isMarked<springFestivalMarks, 4>;
inline constexpr auto g_get_os_xinchun_ChengHao = isMarked<springFestivalMarks, 5>;
inline constexpr auto g_get_os_xichun_redbag = isMarked<springFestivalMarks, 10>;
// This number and the next two come from the windows of the spring tracks and not from entries
// written in the list.
inline constexpr auto g_get_os_xichun_double = isMarked<springFestivalMarks, 11>;
inline constexpr auto g_get_os_xichun_online = isMarked<springFestivalMarks, 12>;
inline constexpr auto g_get_os_xichun_chongzhi = isMarked<springFestivalMarks, 15>;

extern const EventMarks thanksgivingMarks;
inline bool g_check_thanks_IsVisible(int tab) { return thanksgivingMarks.isMarked(tab); }
// Not limited to the festival's window, while the four below are.
inline constexpr auto g_get_os_thanks_zjd = isMarked<thanksgivingMarks, 1>;
inline constexpr auto g_get_os_thanks_JinZhu = isMarked<thanksgivingMarks, 2>;
inline constexpr auto g_get_os_thanks_double = isMarked<thanksgivingMarks, 3>;
inline constexpr auto g_get_os_thanks_Box = isMarked<thanksgivingMarks, 4>;
inline constexpr auto g_get_os_thanks_zktm = isMarked<thanksgivingMarks, 5>;
