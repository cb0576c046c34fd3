#pragma once

#include "engine/widget.h"
#include "logic/enums.h"

// The still picture of a role in what it wears, back to front. The layers are members of HeroModelType.
class Figure : public Node {
public:
    static constexpr int layers[] = {HeroModelType::Type_Wing, HeroModelType::Type_Cloth,
                                     HeroModelType::Type_Weapon, HeroModelType::Type_Shield};

    // A layer is drawn anew only when its model changes; "" takes it off.
    void wear(int layer, const std::string& model);
    void wearViewed(); // all that the player wears who was fetched last

private:
    void draw(Canvas& canvas) const override;

    std::map<int, std::string> worn;
};

// The model of a look: one that the role has collected (ids below 100, for the companion hero up to 10), an
// item, or below 0 the bare body.
std::string modelOfRole(int layer, std::int64_t look, int gender);
std::string modelOfHero(int layer, std::int64_t look, int gender);

std::string modelOfPlayer(int layer); // as they stand now
std::string modelOfViewed(int layer);
