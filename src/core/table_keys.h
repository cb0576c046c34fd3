#pragma once

#include "value/value.h"

// The core asks for the keys of a table with parse_prop::startSetId and takes them here.
void setId(const Key& key);
void setIdEnd();
