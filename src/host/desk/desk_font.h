#pragma once

inline constexpr char deskFont[] = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc"; // fonts-wqy-microhei
