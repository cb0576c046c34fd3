#pragma once

#include "value/value.h"

// When the core asks for the keys of a table with parse_prop::startSetId, the layer passes them back here.
void setId(const Key& key);
void setIdEnd();
