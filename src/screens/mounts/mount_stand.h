#pragma once

// The left half of the mount's window, on which its pages preview a look.
class MountStand {
public:
    virtual void reloadHorseModel(int look) = 0;
    virtual void refreshNameAndLevel(int look) = 0;

protected:
    ~MountStand() = default;
};
