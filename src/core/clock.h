#pragma once

// The client's only clock. Timers and actions advance with it.
namespace Clock {
double world();  // server time, in seconds since 1970
double device(); // the phone's own time, also since 1970
int zone();      // offset of local time from UTC, in seconds
} // namespace Clock
