/*
 * Reads an event's counters and state from the store, where each state has its own key, such as
 * event_state_127.
 */
#include "logic/events/event_counter.h"

#include "logic/runtime/store.h"

EventCounter eventCounter(int event) {
    const Value row = gdvorlen::get_data("activity", "ex_data_list")[event];
    return {row["ex_data_x"].num(), row["ex_data_y"].num(), row["ex_data_z"].num(), row["ex_data_u"].num()};
}

int eventState(std::int64_t event) {
    return static_cast<int>(gdvorlen::get_data("activity", "event_state_" + std::to_string(event)).num());
}
