/*
 * Keeps the state of the guide and passes each event to the handler that fits this state. A table
 * lists the states, event name and source that a handler accepts, and the first matching row ends
 * the search. Handlers change what the player sees by writing to module "guide" of the store and
 * then raising lgc_guide for GuidePanel. The functions that show or hide the panel also set the
 * state, so the two change together.
 */
#include "logic/guide/parts.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/world/scene_props.h"
#include "value/run.h"

using namespace vlguide;

namespace {

const StartupStep loaded("script/guide_fun");

// Each state is a bit of its own, so that a handler's row can accept several: Normal | Welcome is
// 3, which matches 1 and 2 but not 4.
enum State { Normal = 1, Welcome = 2, FuncGuide = 4 };
struct Machine {
    State state = Normal;
};
Run<Machine> machine{Until::Reload};

constexpr int welcomeMode = 1, toNpcMode = 2;
constexpr char touched[] = "GuidePanel::ccTouchBegan";

// The mode has to be stored before the event goes out, because the panel draws what it finds in
// the store.
void show(const Value& mode, State next) {
    put("guide_type", mode);
    machine->state = next;
    raiseWithZeros("lgc_guide", "vlguide", "GuidePanel", "show");
}

// Also checks which picture is shown, because a new item ends the state Welcome but leaves the picture.
void leaveWelcome(const Event&) {
    // After the first touch the state is Normal and the mode 2, so further touches stop here.
    if (machine->state != Welcome && guidehelper::getGuideData("guide_type") != welcomeMode) return;
    show(toNpcMode, Normal);
    raiseWithZeros("ui_clean", "guide:cleanResource", "GameUI", "bg_huanyinglaidao.png");
}

// A touch without "Yes" leaves the guide at its step.
void confirm(const Event& event) {
    if (event.value(1).isText("Yes")) advance();
}

void end(const Event&) { hideAndReset(); }

constexpr struct {
    int states;
    std::string_view event, source; // an empty source matches any
    void (*handle)(const Event&);
} handlers[] = {
    {Normal, "ui_open", "Game", onGameEntered},
    {Normal, "ui_open", "NPCTalkPanel", onNpcTalk},
    {Normal, "ui_msg", "", onGuideRequested},
    {Normal | FuncGuide, "msg_change", "", onProgress},
    {Normal | Welcome, "lgc_guide", touched, leaveWelcome},
    {FuncGuide, "lgc_guide", touched, confirm},
    {FuncGuide, "lgc_guide", "GuidePanel::onTimeOut", end},
    {FuncGuide, "ui_notify", "closeGuidAutoFightNotice", end},
    {Normal | Welcome | FuncGuide, "ui_close", "Game", end},
};

} // namespace

void vlguide::on_vl_event(const Event& event) {
    // The server may send progress before the role is in the game. Such events must not start a
    // guide yet.
    if (event.name == "msg_change" && !hasEnteredGame()) return;
    if (event.source == "ResetGuide") {
        machine->state = Normal;
        put("hide_npc_panel", 0);
    }
    // Must come before the search, because no row accepts msg_change in the state Welcome. With
    // Normal set, this same event still reaches onProgress.
    if (machine->state == Welcome && event.source == "HandleMessageItemAddNotifyEx") machine->state = Normal;
    for (const auto& row : handlers)
        if (row.states & machine->state && row.event == event.name &&
            (row.source.empty() || row.source == event.source))
            return row.handle(event);
}

void vlguide::put(const Key& key, const Value& value) { gdvorlen::set_data("guide", key, value); }
Value guidehelper::getGuideData(const Key& key) { return gdvorlen::get_data("guide", key); }

// Empties the whole module, so the values of the notices go along with the guide's name and step.
// A caller that still needs one of them must read it before.
void vlguide::hideAndReset() {
    gdvorlen::clear_module("guide");
    machine->state = Normal;
    raiseWithZeros("lgc_guide", "vlguide", "GuidePanel", "hide");
}

void vlguide::showWelcome() { show(welcomeMode, Welcome); }
void vlguide::showStepPanel(const Value& mode) { show(mode, FuncGuide); }
