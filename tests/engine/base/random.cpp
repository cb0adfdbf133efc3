/*
 * Checks that a seed fixes the whole run of numbers and that ranges keep their bounds, also when
 * empty, reversed or as wide as `int` allows.
 */
#include "engine/base/random.h"

#include <gtest/gtest.h>

#include <array>
#include <climits>

using namespace engine;

TEST(Random, SameSeedSameRun) {
    const auto draw = [] {
        random::seed(7);
        std::array<float, 6> run;
        for (float& v : run) v = static_cast<float>(random::range(0, 1000)) + random::value();
        return run;
    };
    const auto first = draw();
    EXPECT_EQ(draw(), first);
    EXPECT_NE(first[0], first[1]);
    RandomSource a(1), b(2);
    EXPECT_NE(a.next(), b.next());
}

TEST(Random, BoundsHold) {
    RandomSource source(3);
    std::array<int, 6> counts{};
    // The upper bound is left out: -2 to 3 are six values, about 10,000 draws each. `at` throws on
    // any other.
    for (int i = 0; i < 60000; ++i) ++counts.at(static_cast<size_t>(source.range(-2, 4) + 2));
    for (const int count : counts) EXPECT_NEAR(count, 10000, 500);
    for (int i = 0; i < 1000; ++i) {
        EXPECT_LE(source.range(1.0f, 1.0000001f), 1.0000002f);
        EXPECT_LE(source.insideUnitSphere().length(), 1.00001f);
        EXPECT_NEAR(source.onUnitSphere().length(), 1, 1e-5f);
    }
    EXPECT_EQ(source.range(5, 5), 5);
    // An empty or reversed range gives its first bound.
    EXPECT_EQ(source.range(5, 1), 5);
    EXPECT_EQ(source.range(5.0f, 1.0f), 5.0f);
    // The width, 2^32 - 1, does not fit in an `int`, so it cannot be computed as one.
    const int wide = source.range(INT_MIN, INT_MAX);
    EXPECT_LT(wide, INT_MAX);
}
