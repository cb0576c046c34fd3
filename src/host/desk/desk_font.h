#pragma once

// From the package fonts-wqy-microhei.
inline constexpr char deskFont[] = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";
