#pragma once

// The data of each Host that is created after play(): the sample, or the sample with 60,000 items and a full
// bag.
enum class GameSize { Sample, Full };

struct Playing {
    GameSize size;
    int freeCells = 0; // left free for items that are received on the way to a screen
    // Whether the start reads the items from the file, as a real start does. Otherwise it reuses those of an
    // earlier start.
    bool readsItems = false;
};
void play(Playing next);
