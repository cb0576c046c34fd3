#include "host/core/guide_panel.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "engine/palette.h"
#include "host/sample/quests.h"
#include "logic/guide/guide.h"
#include "logic/quests/quest_data.h"
#include "logic/runtime/router.h"
#include "logic/world/scene_props.h"
#include "value/run.h"
#include "value/text.h"

using guidehelper::getGuideData;

namespace {

enum Mode { Welcome = 1, ToNpc = 2, FlyIn = 20 };
constexpr double guideTimeout = 30;
constexpr char flyIn[] = "NewFunctionPrePanel";

Run<NodeRef<>> shown;

float stored(const char* key) { return static_cast<float>(getGuideData(key).real()); }

void confirm() { raiseWithZeros("lgc_guide", "GuidePanel::ccTouchBegan", "", "Yes"); }

void hidePanel(Host& host) {
    if (*shown) (*shown)->remove();
    if (Screen* flying = host.screen(flyIn)) flying->close();
}

// Returns the file of the screen that a touch at this point would reach, or "" for the main screen.
std::string screenAt(const Host& host, Point at) {
    for (const Node* node = host.stage.widgetAt(at); node; node = node->parent()) {
        if (const auto* screen = dynamic_cast<const Screen*>(node)) return screen->info().file;
        if (node == &host.tips || node == &host.screens) return "a window of the core";
    }
    return "";
}

// The panel points at something on one screen, so it hides while another screen covers that one.
void stayWithScreen(const Host& host, Node& panel, Point shown) {
    constexpr double settles = 0.3; // time for windows to open or close as the step begins
    const auto behind = [&host, &panel, shown] {
        panel.setVisible(false);
        return screenAt(host, shown);
    };
    panel.after(settles, [&panel, behind] {
        const std::string screen = behind();
        panel.setVisible(true);
        panel.every(0, [&panel, behind, screen] { panel.setVisible(behind() == screen); });
    });
}

Widget& addLayout(Node& panel, const char* name) {
    return static_cast<Widget&>(panel.addChild(loadWidget(name)));
}

void setText(const Node& in, const char* label, std::string text) {
    static_cast<Label*>(in.seek(label))->setText(std::move(text));
}

// Shows only a hint, because the player taps the quest tracker to walk to the NPC. The hint also disappears
// if the player finds the NPC without it.
void leadToNpc(const Host& host, Node& panel) {
    const std::int64_t id = getMainLineQuest().id;
    const Value quest = gdQuests[id];
    Widget& hint = addLayout(panel, "CoreGuideLead");
    setText(hint, "guide_note", format("← 点击任务，去找%s", gdNPC[quest["npc_src"].num()]["name"].text()));
    stayWithScreen(host, panel, hint.toWorld({hint.size().w / 2, hint.size().h / 2}));
    panel.every(0, [&panel, id] {
        if (getMainLineQuest().id != id) panel.remove();
    });
}

// A tap on the frame also taps the widget inside it.
void addFrame(Host& host, Node& panel) {
    constexpr float stroke = 3;
    const Size size{stored("function_area_w"), stored("function_area_h")};
    auto& frame = panel.add<Panel>(size);
    frame.setName("guide_frame");
    frame.setAnchor({0, 0});
    frame.setPosition({stored("function_area_x"), stored("function_area_y")});
    for (const Rect side : {Rect{0, 0, size.w, stroke}, Rect{0, size.h - stroke, size.w, stroke},
                            Rect{0, 0, stroke, size.h}, Rect{size.w - stroke, 0, stroke, size.h}}) {
        auto& line = frame.add<Panel>(Size{side.w, side.h});
        line.setAnchor({0, 0});
        line.setPosition({side.x, side.y});
        line.setFill(palette::Green);
    }
    frame.onTap([&host, frame = NodeRef<Panel>(frame), size] {
        frame->setTouchable(false);
        host.stage.tap(frame->toWorld({size.w / 2, size.h / 2}));
        if (frame) confirm();
    });
    stayWithScreen(host, panel, frame.toWorld({size.w / 2, size.h / 2}));
}

void addBoard(Host& host, Node& panel) {
    constexpr const char* arrows[] = {"↑", "←", "↓", "→"};
    constexpr Point outwards[] = {{0, 32}, {-32, 0}, {0, -36}, {36, 0}};
    Widget& board = addLayout(panel, "CoreGuideBoard");
    board.setSize({stored("arrow_board_w"), stored("arrow_board_h")});
    board.setPosition({stored("arrow_board_x"), stored("arrow_board_y")});
    setText(board, "guide_note", getGuideData("arrow_note").text());
    if (const auto direction = static_cast<std::size_t>(stored("arrow_direction"));
        direction < std::size(arrows)) {
        setText(board, "guide_arrow", arrows[direction]);
        board.seek("guide_arrow")
            ->setPosition(Point{stored("arrow_x"), stored("arrow_y")} + outwards[direction]);
    }
    auto& skip = panel.add<Button>("", "跳过引导");
    skip.setName("guide_skip");
    skip.setTitleSize(16);
    skip.setSize({96, 32});
    skip.setPosition({960, 20}); // below the windows, and between the main screen's buttons
    skip.onTap([&host] {
        hidePanel(host);
        raiseWithZeros("lgc_guide", "ResetGuide");
    });
}

void showPanel(Host& host) {
    hidePanel(host);
    Node& panel = host.stage.root().add<Node>();
    panel.setName("GuidePanel");
    *shown = panel;
    const std::int64_t mode = getGuideData("guide_type").num();
    if (mode == Welcome) return addLayout(panel, "CoreGuideWelcome").onTap(confirm);
    if (mode == ToNpc) return leadToNpc(host, panel);
    if (getGuideData("guide_cancel_autohide") != 1)
        panel.after(guideTimeout, [] { raiseWithZeros("lgc_guide", "GuidePanel::onTimeOut"); });
    if (mode == FlyIn) return void(host.attach(getGameUIShowPanelByName(flyIn)));
    addFrame(host, panel);
    addBoard(host, panel);
}

} // namespace

void actOnGuideEvent(Host& host, const Event& event) {
    if (event.is("ui_notify", "showNextGuideStep")) return confirm();
    if (event.name != "lgc_guide") return;
    if (event.target == "GuidePanel") return event.value(1) == "show" ? showPanel(host) : hidePanel(host);
    if (event.target == "StoryOver") return host.enterMap(host.role.map, host.role.cell);
    if (event.target != "GameUI") return;
    host.called(format("%s %d", event.source, event.value(1)));
    // The layer also requests this when the game starts, but then the player should look around first.
    if (event.source == "guide:startQuest" && hasEnteredGame()) followQuestLine(QuestProp::line_Main);
}

int CommonFunc::getGuideNowState() { return *shown ? static_cast<int>(getGuideData("guide_type").num()) : 0; }
