/*
 * Rebuilds everything under host.world: coloured bands as the ground, then a sideways scrolling
 * view with a panel for each figure of the role's current map. The passers are collected first,
 * since their number decides the width of the view; then each becomes a named panel whose tap runs
 * its callback. The list ends with buildStreet, so the panels keep copies of what they need.
 */
#include "host/desk/street.h"

#include "core/tables.h"
#include "host/core/world.h"
#include "host/sample/players.h"
#include "logic/tables/static_data.h"
#include "logic/world/name_label.h"
#include "value/text.h"

namespace {

constexpr float pitch = 128;
constexpr Point corner{268, 140}; // between the controls of the main screen
constexpr Size inSight{676, 300};

struct Passer {
    GhostName who;
    Colour colour;
    Callback tapped;
};

void paintWorld(Host& host) {
    struct Band {
        float bottom, height;
        Colour colour;
    };
    // Each band begins where the one below it ends: 0 + 260 = 260, 260 + 90 = 350.
    constexpr Band bands[] = {{0, 260, {58, 74, 52}}, {260, 90, {72, 92, 74}}, {350, 290, {96, 118, 132}}};
    for (const Band& band : bands) {
        auto& ground = host.world.add<Panel>(Size{canvasSize.w, band.height});
        ground.setAnchor({0, 0});
        ground.setPosition({0, band.bottom});
        ground.setFill(band.colour);
    }
}

// The figures on the street and what a tap does: an NPC opens its service, the monster kills the role, the
// other player can be viewed, and a gate leads to its map.
std::vector<Passer> passers(Host& host) {
    constexpr int beast = 5052;
    const GhostName monster{GhostType::Monster, beast, g_get_monster_name(beast), g_get_monster_level(beast)};
    // The callback outlives the local monster, so it holds a copy of the name.
    std::vector<Passer> all = {{monster, {150, 60, 44}, [&host, name = monster.name] { host.die(name); }},
                               {{GhostType::OtherPlayer, 0, host.passerBy.name}, {70, 104, 150}, [&host] {
                                    viewPlayer(host.passerBy.id); // also loads the player's equipment
                                    host.viewed = host.passerBy;
                                    host.attach(loadScene("TargetRolePanel"));
                                }}};
    const Value map = gdMaps[host.role.map];
    for (const Value& place : map["npcs"].list()) {
        const int npc = static_cast<int>(place["id"].num());
        // An NPC with an empty nFunction gets no figure.
        if (gdNPC[npc]["nFunction"].length() == 0) continue;
        all.push_back({{GhostType::Npc, npc, gdNPC[npc]["name"].text()}, {104, 92, 140}, [&host, npc] {
                           host.touchNpc(npc);
                       }});
    }
    for (const Value& gate : map["portals"].list()) {
        const int to = static_cast<int>(gate["id"].num());
        // A gate has no NPC id, so it goes in as an NPC with id 0 and brings its own name.
        all.push_back({{GhostType::Npc, 0, "往" + gdMaps[to]["name"].text()}, {70, 110, 130}, [&host, to] {
                           host.enterMap(to);
                       }});
    }
    return all;
}

void addFigure(Host& host, Node& street, const Passer& passer, int index) {
    auto& figure = street.add<Panel>(Size{54, 96});
    figure.setName(passer.who.name);
    figure.setFill(passer.colour);
    // Two figures share a column, the even index above. Index 5 is in column 2: x = 128 * 2.5 =
    // 320, y = 60.
    figure.setPosition({pitch * (static_cast<float>(index / 2) + 0.5f), index % 2 ? 60.0f : 210.0f});
    // Checks for death at the time of the tap, because the street stays up while the role is dead.
    figure.onTap([&host, tapped = passer.tapped] {
        if (!host.role.dead) tapped();
    });
    auto& name = figure.add<Label>("", 18);
    name.setPosition({27, 110});
    name.setOutline(Colour{0, 0, 0});
    getAliveGhostNameLabel(&name, {}, passer.who);
}

} // namespace

void buildStreet(Host& host) {
    host.world.removeChildren();
    paintWorld(host);
    const std::vector<Passer> all = passers(host);
    // Rounds up, so that an odd last figure gets a column: 5 figures need 3.
    const int columns = static_cast<int>(all.size() + 1) / 2;
    auto& street = host.world.add<ScrollView>(inSight, Direction::Horizontal);
    street.setName("Street");
    street.setAnchor({0, 0});
    street.setPosition(corner);
    // Five columns take 640 and fit into 676. An eleventh figure needs a sixth column, 768 in all,
    // and the street can be dragged.
    street.setInnerSize({pitch * static_cast<float>(columns), inSight.h});
    int index = 0;
    for (const Passer& passer : all) addFigure(host, street, passer, index++);
    if (street.range().x > 0)
        host.world.add<Label>("< 左右拖动街道 >", 16).setPosition(corner + Point{inSight.w / 2, -12});
}
