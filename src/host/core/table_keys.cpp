#include "core/table_keys.h"

// The sample core never asks for the keys of a table.
void setId(const Key&) {}
void setIdEnd() {}
