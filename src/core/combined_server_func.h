#pragma once

namespace CombinedServerFunc {
// Copies the configuration that the server has sent for an activity into the tables, and stores its version.
void fetchDoScript(int activity);
} // namespace CombinedServerFunc
