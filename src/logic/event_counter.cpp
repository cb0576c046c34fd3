/*
 * Reads the three counters of one event from the store on each call.
 */
#include "logic/event_counter.h"

#include "logic/store.h"

EventCounter eventCounter(int event) {
    const Value row = gdvorlen::get_data("activity", "ex_data_list")[event];
    return {row["ex_data_x"].num(), row["ex_data_y"].num(), row["ex_data_z"].num()};
}
