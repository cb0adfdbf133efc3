#pragma once

#include <cstdint>
#include <vector>

namespace engine {

enum class CurveEnd : int32_t { Clamp, Loop, PingPong };

struct CurveKey {
    float time = 0, value = 0, inTangent = 0, outTangent = 0;
};

// A smooth cubic through keys in order of time.
struct Curve {
    std::vector<CurveKey> keys;
    CurveEnd before = CurveEnd::Clamp, after = CurveEnd::Clamp;

    static Curve constant(float value);
    static Curve linear(float fromTime, float fromValue, float toTime, float toValue);
    // From 0 to 1 with flat ends.
    static Curve ease();

    // 0 without keys.
    float evaluate(float time) const;
    float lastTime() const { return keys.empty() ? 0.0f : keys.back().time; }
    // Keeps the order; returns the key's place.
    int add(CurveKey key);
    void remove(int index);
};

}
