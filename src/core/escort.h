#pragma once

namespace GameData {
void isgoDistanecCanYB(); // checks how far the role is from its cart
void setRoleAutoType();   // the role continues with the cart on its own
void setBuffIconHide();
} // namespace GameData
