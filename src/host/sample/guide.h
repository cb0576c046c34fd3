#pragma once

class Host;

// Shows the gift icon. It opens windows and asks for a companion by itself, so tests show it only if they
// need it.
void beginGifts(Host& host);

void startAsNewRole(Host& host); // shows the opening story, and then enters the game
