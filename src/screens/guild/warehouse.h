#pragma once

#include "logic/runtime/screen.h"

// The tiers of equipment that can be destroyed in one go, numbered from 1.
inline constexpr struct DestroyTier {
    const char* text;
    int reborn, level; // at most
} destroyTiers[] = {
    {"70级及以下", 0, 70}, {"80级及以下", 0, 80}, {"1转及以下", 1, 100}, {"2转及以下", 2, 100}};

// The base of both warehouse screens. It keeps the version of the warehouse, turns the player's choices in
// the tips of items into requests, and asks for the list again after each change.
class Warehouse : public Screen {
public:
    void onEvent(const Event& event) override;

protected:
    enum class Operation { Donation, Exchange, Destruction };

    Warehouse(const OpenArgs& open, const char* contributionLabel);

    virtual void changed() = 0; // called for the first list and for each new version
    virtual void putIn(std::int64_t iid) = 0;
    virtual void destroyTier(std::int64_t) {}
    virtual void answered(Operation operation, int result); // asks for the list, or shows the refusal

    // Leaves out items that no longer exist, and sends nothing if none remain.
    static void send(Operation operation, std::vector<std::int64_t> iids);
    static void destroyPicks();

    std::int64_t itemCount() const { return count; }

private:
    void onOpened() final { askForList(); }
    void onClosed() final;
    void askForList() const;
    void readList(MessageReader& in);

    std::optional<std::int64_t> version;
    std::int64_t count = 0;
};
