#pragma once

int g_user_hero_get_count(); // companion heroes that the player has
