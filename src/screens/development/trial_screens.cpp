// Nothing opens these: developers load them by hand.
#include "core/common_func.h"
#include "core/drag_node.h"
#include "core/layout_func.h"
#include "core/log.h"
#include "core/system_func.h"
#include "logic/runtime/screen.h"
#include "screens/parts/motion.h"
#include "value/text.h"

namespace {

// Tries out a draggable node: puts a sprite in the middle of the canvas and logs the end of each
// drag.
class VLDragNodeTest final : public Screen {
public:
    explicit VLDragNodeTest(const OpenArgs& open) : Screen(open) {
        auto node = VLDragNode::create(SystemFunc::getSprite("ui_NPCbag_close"));
        // Without a node the screen simply stays empty.
        if (!node) return;
        Log::info(">>>>VLDragNode create");
        node->setName("VLDragNode");
        node->setPosition(canvasCentre);
        // The handler is static and so holds no pointer to this screen.
        node->registerDragEndScriptHandler(logDrag);
        // Must come last, since the node is moved away here.
        addChild(std::move(node));
    }

private:
    static void logDrag(VLDragNode& node) {
        Log::info("VLDragNode event listener");
        // With no dragged item, only the line above is logged.
        if (const Node* dragged = node.getDragItemSubNode())
            Log::info(format("subnode contentsize, position\t%d\t%d\t%d\t%d", dragged->size().w,
                             dragged->size().h, dragged->position().x, dragged->position().y));
    }
};

class GameUIShop final : public Screen {
public:
    explicit GameUIShop(const OpenArgs& open) : Screen(open) {
        CommonFunc::addCover(*this);
        // The negative orders put both pictures behind the layout's own widgets, the background
        // lowest.
        layout().addChild(LayoutFunc::getScale9Sprite("design", "wingPanelBkg"), -2);
        layout().addChild(LayoutFunc::getSprite("vip", "rechargePanelBarImg"), -1);
        closeOnTap("Button_close");
        find<Button>("Button_test").onTap([] { Log::info("click test_Click"); });
        popIn(layout());
    }
};

const ScreenOf<VLDragNodeTest> dragTest{{"VLDragNodeTest", nullptr, ""}};
const ScreenOf<GameUIShop> shop{"GameUIShop"};

} // namespace
