#pragma once

class Host;

// The gift icon. It opens windows and asks for a companion by itself, so a test has it only when it asks.
void beginGifts(Host& host);

void startAsNewRole(Host& host); // with the opening story, after which it enters the game
