/*
 * Declares a view that works on the widgets of a screen it does not own, is redrawn by show() and
 * reports tapped tiers through a callback.
 */
#pragma once

#include "engine/widget.h"
#include "logic/items/legend_slot.h"
#include "logic/runtime/screen.h"

// The half of the legend equipment screen that forges steel patterns. Its widgets are in "Panel_Duanzao".
class SteelPatternView {
public:
    SteelPatternView(Screen& screen, std::function<void(int tier)> openTier);
    // The tap handlers hold this, so a copy would leave them pointing at the first view.
    SteelPatternView(const SteelPatternView&) = delete;

    void show(LegendSlot selected);
    void setVisible(bool on) { panel.setVisible(on); }

private:
    // The label names of one column, either the present level or the next.
    struct Column {
        const char *title, *names[2], *values[2];
    };

    template <class T> T& find(std::string_view name) { return screen.find<T>(name, &panel); }
    void write(const char* label, std::string text) { find<Label>(label).setText(std::move(text)); }

    void showLevel(const Column& column, std::int64_t level);
    void showMaterials(const Value& step);
    void forge();
    void tapTier(int tier);

    Screen& screen;
    Widget& panel;
    const std::function<void(int tier)> openTier;
    // Gives redraws a valid slot before the first show().
    LegendSlot slot{1};
};
