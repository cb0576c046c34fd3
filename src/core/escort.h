#pragma once

namespace GameData {
void isgoDistanecCanYB(); // checks how far the role is from its cart
void setRoleAutoType();   // the role goes on with the cart by itself
void setBuffIconHide();
} // namespace GameData
