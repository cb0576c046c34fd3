// How this client was built and shipped.
#include "core/common_func.h"

bool CommonFunc::checkIOSisInReview() { return NewCheckIOSisInReview(); }
bool CommonFunc::isDebugMode() { return false; }
bool CommonFunc::isHideNameDebugInfo() { return false; }
