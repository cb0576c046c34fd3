#pragma once

// The left half of the mount's window, on which its pages preview a look and an advance shows.
class MountStand {
public:
    virtual void reloadHorseModel(int look) = 0;
    virtual void refreshNameAndLevel(int look) = 0;
    virtual void awaitAdvance() = 0; // as its request goes out

protected:
    ~MountStand() = default;
};
