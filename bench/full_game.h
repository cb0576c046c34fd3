#pragma once

// What a Host that starts from now on plays: the sample, or the sample with 60,000 items and a full bag.
enum class GameSize { Sample, Full };

struct Playing {
    GameSize size;
    int freeCells = 0;       // for what a way puts into the bag
    bool readsItems = false; // as a real start does; else it has those that an earlier one has read
};
void play(Playing next);
