#include "screens/parts/rest.h"

#include "engine/stage.h"

void letRest(Widget& widget, double seconds) {
    if (widget.isPressed()) Stage::current().touch(TouchPhase::Cancelled, {}); // the second tap has begun
    // A cover also protects the rows of a list, which may be filled again meanwhile.
    auto& cover = widget.parent()->add<Panel>(widget.size());
    cover.setAnchor(widget.anchor());
    cover.setPosition(widget.position());
    cover.setZOrder(widget.zOrder());
    cover.setTouchable(true);
    cover.after(seconds, [&cover] { cover.remove(); });
}

void restAfterRun(Button& button) { letRest(button, 1); }
