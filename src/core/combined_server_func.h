#pragma once

namespace CombinedServerFunc {
// Puts the configuration of an activity, which the server has sent, into the tables, and notes its version.
void fetchDoScript(int activity);
} // namespace CombinedServerFunc
