/*
 * Puts rune pictures on the slices of a wheel and opens a rune's tip when its slice is tapped.
 */
#include "screens/parts/rune_wheel.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "screens/parts/effect.h"
#include "screens/parts/numbered.h"
#include "screens/parts/pictures.h"
#include "screens/parts/wheel.h"

void showRuneSlices(Widget& wheel, const WheelRunes& runes) {
    int slice = 0;
    for (const std::int64_t rune : runes) {
        auto* image = numbered<Image>(wheel, "Image_Rune%d", ++slice);
        if (!image) continue;
        image->setEnabled(rune != 0);
        if (rune) image->setPicture(loosePicture(gdItems[rune]["pic"].text()));
    }
}

void showRuneWheel(Widget& wheel, const WheelRunes& runes, int tip) {
    showRuneSlices(wheel, runes);
    // The attached value marks a wheel that already glows, so filling it again doesn't add a
    // second effect.
    if (!wheel.attachedValue("glows")) addEffect(wheel, Effect::runeSetGlow);
    wheel.attachValue("glows", true);
    // The callback keeps its own copy of the runes. Slices count from 1, so slice 3 reads
    // runes[2].
    onSliceTap(wheel, [runes, tip](int picked) {
        if (runes[picked - 1]) CommonFunc::showItemTips(runes[picked - 1], false, tip);
    });
}
