/*
 * Checks how a Value stores, copies, removes and converts data. The heart is a model test: random
 * writes and removals go to a table and to a std::map side by side, and both must agree on size,
 * keys, order, values and list length. Halfway through a run the table is copied, and from then on
 * both copies are changed, so shared storage would show up as a difference. The other cases fix
 * what missing keys read as, how numbers and texts turn into each other, and how a real number is
 * written.
 */
#include "value/value.h"

#include <cmath>
#include <doctest/doctest.h>
#include <map>
#include <random>
#include <tuple>

TEST_CASE("a missing key on a path reads as nothing, and nothing is not 0") {
    Value row = Value::table();
    row.set("icon", 5);
    row.set(1, "one");
    CHECK(row["icon"] == Value(5));
    // The number 1 and the text "1" are different keys, so the entry written above isn't found by
    // its text.
    CHECK(row["1"].isNothing());
    // "icon" holds the number 5, which has no entries. A further step into it must give nothing,
    // and nothing reads as 0, so a path can be followed without a test at each step.
    CHECK(row["icon"]["deeper"].num() == 0);
    CHECK(Value() != Value(0));
    CHECK(Value(1) == Value(1.0));
}

TEST_CASE("a table keeps its values through any mix of writes and removals") {
    // The order of this list matters, because the runs pick keys by index. The texts have 0 to 25
    // bytes, so short and long ones are mixed. The next three have the same length and differ in a
    // single byte in the middle, so a comparison or hash that looks at the ends and the length
    // alone would confuse them.
    std::vector<Key> keys = {"", "a", "ab", "ba", "b", "level", "an icon", "8 letter", "sixteen letters!"};
    for (const char* long1 :
         {"the same ends, not middle", "the same ends, nor middle", "the same ends, no! middle"})
        keys.push_back(long1);
    // There are 12 texts before this point, so -3 lands at index 12 and 1 at index 16. The runs
    // that fill a list start at index 16; whoever adds a text above must move that number too.
    for (int number = -3; number <= 40; ++number) keys.push_back(number);
    // These are far outside a dense list: the two ends of the range, and two powers of two whose
    // low 16 bits are all 0, like those of the key 0.
    for (const std::int64_t id : {INT64_MIN, INT64_MAX, std::int64_t{1} << 32, std::int64_t{1} << 16})
        keys.push_back(id);

    // The seed fixes the whole run, since the standard prescribes the output of mt19937. A failure
    // can therefore be repeated with the captured seed alone.
    for (unsigned seed = 0; seed < 300; ++seed) {
        CAPTURE(seed);
        std::mt19937 random(seed);
        // Some runs fill a list from its start, some use only a few keys, and some use all of them.
        const std::size_t from = random() % 2 ? 16 : 0;
        // In a list run the keys are 1 up to a number between 1 and 40, at most index 16 + 39 =
        // 55, which is the key 40. Otherwise the range covers the whole list of keys.
        const std::size_t range = from ? 1 + random() % 40 : keys.size();
        // The share of removals in quarters: with 0 a run never removes, with 3 about three steps
        // in four do.
        const unsigned removals = random() % 4;
        Value table = Value::table(), copy;
        std::map<Key, int> model, modelOfCopy;
        // The sizes are compared before the walk, because next moves on once for each key and must
        // not run past the end of the model. The walk also demands that keys() gives the order in
        // which std::map sorts its keys.
        const auto check = [](const Value& real, const std::map<Key, int>& wanted) {
            REQUIRE(real.size() == wanted.size());
            auto next = wanted.begin();
            for (const Key& key : real.keys()) {
                REQUIRE(key == next->first);
                // next moves on here, after its value was read, so the comparison of the keys has
                // to stay above this line.
                REQUIRE(real[key].num() == next++->second);
            }
            // The length counts the whole numbers from 1 up to the first gap: the keys 1, 2 and 4
            // give 2, and a table without the key 1 gives 0.
            std::size_t length = 0;
            while (wanted.contains(length + 1)) ++length;
            REQUIRE(real.length() == length);
        };
        for (int step = 1; step <= 200; ++step) {
            // Two of three steps take a random key. The others go through the range in order, so
            // neighbouring keys are also met one after the other.
            const Key& key = random() % 3 ? keys[from + random() % range] : keys[from + step % range];
            if (random() % 4 < removals) {
                // Writing nothing to a key must remove it, also from size() and keys(). A key that
                // isn't there may be removed as well, and then neither side changes.
                table.set(key, {});
                model.erase(key);
            } else {
                // The step is the value, so no two writes of a run store the same one and an
                // outdated value is noticed. It is never 0, which is what a lost key would read
                // as.
                table.set(key, step);
                model[key] = step;
            }
            if (step == 100) {
                // The copy is taken after the write of step 100 and before the first swap, so both
                // tables start their separate ways with the same content.
                copy = table.copy();
                modelOfCopy = model;
            }
            if (step >= 100) { // from here on, both tables are changed alternately
                // The models must be swapped together with the tables, or each table would be
                // compared with the wrong one. Odd steps from 101 on change the copy, even ones
                // the first table.
                std::swap(table, copy);
                std::swap(model, modelOfCopy);
            }
            // After an even step from 100 on, the swap has put the copy into table. These checks
            // therefore see the first table up to step 90 and the copy from step 100 to 200.
            if (step % 10 == 0) check(table, model);
        }
        // By now this variable holds the first table, which no check has looked at since step 90.
        // Here it must still match, although the copy was changed 50 times in between.
        check(copy, modelOfCopy);
    }
}

TEST_CASE("numbers and texts are converted into each other without loss") {
    // Each row gives a value and its reading as whole number, real number and text.
    // 9007199254740993 is 2^53 + 1, which a double can't hold, so the whole number must not be
    // made from the real one. -0.5 becomes -1 because fractions are rounded down, and 1e22 stops
    // at the largest whole number. A text counts as a number only if it is one from end to end and
    // fits a double; otherwise it reads as 0 but keeps its text.
    const std::tuple<Value, std::int64_t, double, std::string> cases[] = {
        {"9007199254740993", 9007199254740993, 9007199254740992.0, "9007199254740993"},
        {9007199254740993, 9007199254740993, 9007199254740992.0, "9007199254740993"},
        {-0.5, -1, -0.5, "-0.5"},
        {1e22, INT64_MAX, 1e22, "10000000000000000000000"},
        {"2.5", 2, 2.5, "2.5"},
        {"12 coins", 0, 0, "12 coins"},
        {"-1e999", 0, 0, "-1e999"},
        {"0x10", 0, 0, "0x10"},
        {true, 0, 0, ""},
    };
    for (const auto& [value, whole, real, text] : cases) {
        CAPTURE(text);
        CHECK(value.num() == whole);
        CHECK(value.real() == real);
        CHECK(value.text() == text);
    }
}

TEST_CASE("a real number is shown without rounding errors") {
    // Fractions are shown with 14 significant digits and without zeros at their end, so 0.1 + 0.2
    // gives 0.3. 12345678901234.56 already has 14 digits before the point and is rounded to a
    // whole number. Zeros that belong to a whole number stay, as in 1200, and a small number is
    // written out instead of with an exponent.
    const std::pair<double, std::string> cases[] = {
        {945.0000000000001, "945"},
        {0.1 + 0.2, "0.3"},
        {-2 / 3.0, "-0.66666666666667"},
        {9.999999999999999, "10"},
        {12345678901234.56, "12345678901235"},
        {1234567890123456, "1234567890123456"}, // whole numbers keep all their digits
        {0.0000125, "0.0000125"},
        {1200, "1200"},
        {0, "0"},
        {INFINITY, "inf"},
    };
    for (const auto& [number, text] : cases) {
        CAPTURE(text);
        CHECK(Value(number).text() == text);
    }
}
