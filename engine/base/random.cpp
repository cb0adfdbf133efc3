/*
 * Draws numbers from a state that one multiply and add moves on, and shapes them into floats,
 * ranges and points. Everything goes through next(), so the order of calls decides what comes out.
 */
#include "engine/base/random.h"

#include <algorithm>
#include <random>

namespace engine {

// A permuted congruential generator: 64 bits of state, 32 bits a draw.
void RandomSource::seed(uint64_t seed) {
    state_ = seed + 0x14057B7EF767814Full;
    next();
}

uint32_t RandomSource::next() {
    const uint64_t old = state_;
    state_ = old * 6364136223846793005ull + 0x14057B7EF767814Full;
    const auto mixed = static_cast<uint32_t>((old >> 18 ^ old) >> 27);
    const auto turn = static_cast<uint32_t>(old >> 59);
    return mixed >> turn | mixed << (-turn & 31);
}

float RandomSource::value() {
    return static_cast<float>(next() >> 8) / 16777215.0f;
}

int32_t RandomSource::range(int32_t from, int32_t to) {
    // Drawn before the bounds are looked at, so an empty range uses up a draw too.
    const uint64_t draw = next();
    if (to <= from) return from;
    const auto width = static_cast<uint64_t>(int64_t{to} - from);
    // With a width of 6, a draw of 2^31 gives 3; the product fits into 64 bits.
    return static_cast<int32_t>(from + static_cast<int64_t>(draw * width >> 32));
}

float RandomSource::range(float from, float to) {
    const double part = next() / 4294967295.0;
    if (!(to > from)) return from;
    return static_cast<float>(from + (double{to} - from) * part);
}

Vector3 RandomSource::onUnitSphere() {
    const float z = range(-1.0f, 1.0f), turn = range(0.0f, 2 * pi),
                radius = std::sqrt(std::max(0.0f, 1 - z * z));
    return {radius * std::cos(turn), radius * std::sin(turn), z};
}

Vector3 RandomSource::insideUnitSphere() {
    const Vector3 direction = onUnitSphere();
    // The cube root spreads points evenly by volume: half the radius holds an eighth of it, and
    // 0.125 gives 0.5.
    return direction * std::cbrt(value());
}

RandomSource& random::shared() {
    static RandomSource source(std::random_device{}());
    return source;
}

}
