#include "screens/parts/tip.h"

#include "core/common_func.h"

Tip::Tip(const OpenArgs& open) : Screen(open) {
    CommonFunc::addCover(*this);
    closeOnTouchOutside();
    layout().onTap([this] { close(); });
    for (const char* name : {"Button_Close", "Button_close"})
        if (auto* button = dynamic_cast<Button*>(seek(name))) button->onTap([this] { close(); });
}
