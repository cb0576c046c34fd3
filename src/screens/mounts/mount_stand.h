#pragma once

// The left half of the mount's window. The window's pages use it to preview a look and to show an advance.
class MountStand {
public:
    virtual void reloadHorseModel(int look) = 0;
    virtual void refreshNameAndLevel(int look) = 0;
    virtual void awaitAdvance() = 0; // call it when sending the request

protected:
    ~MountStand() = default;
};
