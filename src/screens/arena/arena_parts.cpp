/*
 * Holds what the arena windows share: the common window behaviour, the emblem with its stars and
 * the looks of a claim button.
 */
#include "screens/arena/arena_parts.h"

#include "core/common_func.h"
#include "core/layout_func.h"
#include "screens/parts/motion.h"
#include "screens/parts/tips_panel.h"

ArenaWindow::ArenaWindow(const OpenArgs& open) : Screen(open) {
    CommonFunc::addCover(*this);
    popIn(layout());
    closeOnTap("Button_Close");
}

void ArenaWindow::offerRules(int description) { offerHelp(find<Button>("Button_Tip"), *this, description); }

void showEmblem(Image& emblem, ArenaTier tier, float starStep) {
    emblem.setPicture(tier.emblem());
    // Without this, a second call on the same emblem would pile new stars on the old ones.
    emblem.removeChildren();
    for (int k = 0; k < tier.stars(); ++k) {
        auto star = LayoutFunc::getSprite("design", "wingPanelStar1");
        // Centres the row: with a step of 36, three stars sit at -36, 0 and 36 from the middle,
        // two at -18 and 18.
        star->setPosition({emblem.size().w / 2 + starStep * (k - (tier.stars() - 1) / 2.0f), 16});
        emblem.addChild(std::move(star));
    }
}

void showClaim(Button& button, ArenaClaim state) {
    // In the order of ArenaClaim, whose value is the index.
    constexpr const char* pictures[] = {"label_lingjiang_weidatiaojian.png", "label_lingjiang_kelingqu.png",
                                        "label_btn_fuli1.png"};
    button.setBright(state == ArenaClaim::Open);
    if (auto* word = dynamic_cast<Image*>(button.seek("Image_GetReward")))
        word->setPicture(pictures[static_cast<int>(state)]);
}
