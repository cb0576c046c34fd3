#pragma once

// The composition master's window has a tab for each kind of recipe. The tab Goods is divided into sections.
namespace Composition {

inline constexpr int master = 12106; // the NPC

enum Tab { Equipment = 1, Goods, HolyEquipment, LegendEquipment, JadeGear };
enum Section { Fragments = 1, Books, Fashion, Weapons, Materials };

// Teleports the player to the master, whose window then opens on the given tab.
void goToMaster(Tab tab);
void goToMaster(Section section, int entry = 0); // opens on Goods; `entry` counts the section's rows from 1

} // namespace Composition
