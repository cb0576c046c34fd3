#pragma once

// The includes that the welfare screens share.

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/money/welfare.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/usable.h"
#include "value/text.h"
