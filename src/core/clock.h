#pragma once

// The one clock of the client. Timers and actions advance with it.
namespace Clock {
double world();  // server time, in seconds since 1970
double device(); // the phone's own time, likewise
int zone();      // seconds that local time is ahead of UTC
} // namespace Clock
