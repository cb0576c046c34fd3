#include "core/table_keys.h"

// The stand-in never requests the keys of a table.
void setId(const Key&) {}
void setIdEnd() {}
