#pragma once

class Host;

// The core makes the pop-ups for better equipment and new items once, as the player enters the game. Tests
// and pictures of other screens begin without them, or the sample role's better sword would put itself on.
void beginItemOffers(Host& host);
