/*
 * Puts a cover behind the pop-up and lets the layout, a touch outside it and a close button of
 * either spelling close it.
 */
#include "screens/parts/tip.h"

#include "core/common_func.h"

Tip::Tip(const OpenArgs& open) : Screen(open) {
    CommonFunc::addCover(*this);
    closeOnTouchOutside();
    closeOnTap(layout());
    for (const char* name : {"Button_Close", "Button_close"})
        if (auto* button = dynamic_cast<Button*>(seek(name))) closeOnTap(*button);
}
