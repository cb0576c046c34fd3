#pragma once

class Host;

void clearListsOfRole(); // the lists that the server sends again when the role enters the game
void releaseRole(Host& host);
