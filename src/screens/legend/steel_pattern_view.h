#pragma once

#include "logic/items/legend_slot.h"
#include "logic/runtime/screen.h"

// The half of the legend equipment screen that forges steel patterns: all in "Panel_Duanzao".
class SteelPatternView : public Screen {
protected:
    explicit SteelPatternView(const OpenArgs& open);

    void showPatterns(); // of the selected slot

    LegendSlot slot{1};
    std::int64_t lastTipped = 0; // handed to the pop-up of a tier

private:
    struct Column {
        const char *title, *names[2], *values[2];
    };

    void showLevel(const Column& column, std::int64_t level);
    void showMaterials(const Value& step);
    void forge();
    void openTier(int tier);
    void write(const char* label, std::string text) { find<Label>(label, &view).setText(std::move(text)); }

    Widget& view = find<Widget>("Panel_Duanzao");
};
