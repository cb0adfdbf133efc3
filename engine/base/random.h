#pragma once

#include "engine/base/math.h"

#include <cstdint>

namespace engine {

// The same seed and the same draws give the same numbers, on every machine. Each call is one draw, whatever
// its bounds (points on and in the sphere: two and three).
class RandomSource {
public:
    explicit RandomSource(uint64_t seed = 1) { this->seed(seed); }
    void seed(uint64_t seed);

    uint32_t next();
    // 0 to 1, both included.
    float value();
    // The upper bound is excluded. Equal or inverted bounds give the first.
    int32_t range(int32_t from, int32_t to);
    // Both bounds are included. Equal or inverted ones give the first.
    float range(float from, float to);
    Vector3 onUnitSphere();
    Vector3 insideUnitSphere();

private:
    uint64_t state_ = 0;
};

// The game's one shared source. Until seeded it differs from start to start. The engine itself never draws
// from it: what needs chance for looks alone keeps a RandomSource of its own.
namespace random {

RandomSource& shared();
inline void seed(uint64_t seed) {
    shared().seed(seed);
}
inline float value() {
    return shared().value();
}
inline int32_t range(int32_t from, int32_t to) {
    return shared().range(from, to);
}
inline float range(float from, float to) {
    return shared().range(from, to);
}
// A place in a list that isn't empty, and what stands there.
template <class List> int32_t place(const List& list) {
    return range(0, static_cast<int32_t>(list.size()));
}
template <class List> auto& pick(List& list) {
    return list[static_cast<size_t>(place(list))];
}
inline Vector3 onUnitSphere() {
    return shared().onUnitSphere();
}
inline Vector3 insideUnitSphere() {
    return shared().insideUnitSphere();
}

}

}
