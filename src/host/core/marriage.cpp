#include "core/marriage.h"

Partner CommonFunc::getMarryObjectInfo() { return {}; } // the sample role is single
