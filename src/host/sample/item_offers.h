#pragma once

class Host;

// Creates the pop-ups for better equipment and new items, as a real core does once when the player enters the
// game. Tests and pictures of other screens start without them, because the sample role would otherwise put
// on its better sword by itself.
void beginItemOffers(Host& host);

void fillPills(); // the internal-power pills in the bag, one after another, until the role leaves the map
