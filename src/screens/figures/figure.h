#pragma once

#include "engine/widget.h"
#include "logic/enums.h"

// The still picture of a role with what it wears. The layers are members of HeroModelType, from back to
// front.
class Figure : public Node {
public:
    static constexpr int layers[] = {HeroModelType::Type_Wing, HeroModelType::Type_Cloth,
                                     HeroModelType::Type_Weapon, HeroModelType::Type_Shield};

    // Changes the model of a layer; "" removes it. Nothing is redrawn if the layer has that model already.
    void wear(int layer, const std::string& model);
    void wearViewed(); // everything that the viewed player wears: the one fetched last

private:
    void draw(Canvas& canvas) const override;

    std::map<int, std::string> worn;
};

// The model for the id of a look. Ids below 100 (for the companion hero up to 10) are looks that the role has
// collected, higher ones are items, and negative ones are the bare body.
std::string modelOfRole(int layer, std::int64_t look, int gender);
std::string modelOfHero(int layer, std::int64_t look, int gender);

// The models that the player and the viewed player wear now.
std::string modelOfPlayer(int layer);
std::string modelOfViewed(int layer);
