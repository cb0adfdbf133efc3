#pragma once

#include <cstdint>

namespace game {

// The road's own random numbers: equal seeds give equal roads. Every draw is one step.
class RandomGenerator {
public:
    static constexpr uint64_t A = 16807, M = 2147483647;

    void Init(int32_t seed) { this->seed = originalSeed = static_cast<uint64_t>(int64_t{seed}); }
    void Reset() { seed = originalSeed; }
    uint64_t NextRandom() { return seed = seed * A % M; }

    int32_t randomSeed() { return static_cast<int32_t>(NextRandom()); }
    int32_t valueInt() { return randomSeed(); }
    // From 0 to 1, the latter included.
    float value() { return static_cast<float>(static_cast<double>(NextRandom()) / 2147483647.0); }
    float Range(float min, float max) { return min + (max - min) * value(); }
    int32_t Range(int32_t min, int32_t max) {
        return min + static_cast<int32_t>(static_cast<float>(max - min) * value());
    }

private:
    uint64_t originalSeed = 0, seed = 0;
};

}
