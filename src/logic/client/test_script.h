#pragma once

#include <string>
#include <vector>

// For trying out new animations. `reload_script_data("script/test")` assigns them to four items, and the
// commands below give these items to the role.
namespace TestScript {
inline const std::vector<std::string> commands = {"al 30", "ai 70000", "ai 70001", "ai 70002", "ai 80000"};

void sendCommands(const std::vector<std::string>& list = commands); // to the core's command panel
void reloadLayout();
} // namespace TestScript
