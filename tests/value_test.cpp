/*
 * Checks that missing keys read as nothing, that nothing differs from 0, and that number and text
 * keys stay apart.
 */
#include "value/value.h"

#include <doctest/doctest.h>

TEST_CASE("a missing step reads as nothing, and nothing is not 0") {
    Value row = Value::table();
    row.set("icon", 5);
    row.set(1, "one");
    CHECK(row["icon"] == Value(5));
    CHECK(row["1"].isNothing());
    CHECK(row["icon"]["deeper"].num() == 0);
    CHECK(Value() != Value(0));
    CHECK(Value(1) == Value(1.0));
}
