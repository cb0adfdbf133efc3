/*
 * Turns the share of time that has passed into the share of the way covered. The family functions
 * give the In form alone, and eased() derives Out and InOut from it by mirroring. It finds family
 * and form by arithmetic on the enum's number, so the enum must keep Linear first, then In, Out,
 * InOut for each family in the order of the table.
 */
#include "engine/tween/ease.h"

#include "engine/base/math.h"

namespace engine {
namespace {

// The families by the way they start; ends are the same turned around.
float sine(float t) {
    return 1 - std::cos(t * pi / 2);
}
float quad(float t) {
    return t * t;
}
float cubic(float t) {
    return t * t * t;
}
float quart(float t) {
    return t * t * t * t;
}
float quint(float t) {
    return t * t * t * t * t;
}
float expo(float t) {
    // Without the case for 0 the power would give 2^-10 there, a small step at the start.
    return t <= 0 ? 0 : std::exp2(10 * (t - 1));
}
float circ(float t) {
    return 1 - std::sqrt(std::max(0.0f, 1 - t * t));
}
float elastic(float t) {
    return t <= 0 || t >= 1 ? t : -std::exp2(10 * (t - 1)) * std::sin((t - 1.075f) * 2 * pi / 0.3f);
}
float back(float t) {
    return t * t * (2.70158f * t - 1.70158f);
}
float bounce(float t) {
    float left = 1 - t;
    constexpr float k = 7.5625f, part = 1 / 2.75f;
    if (left < part) return 1 - k * left * left;
    if (left < 2 * part) return left -= 1.5f * part, 1 - (k * left * left + 0.75f);
    if (left < 2.5f * part) return left -= 2.25f * part, 1 - (k * left * left + 0.9375f);
    return left -= 2.625f * part, 1 - (k * left * left + 0.984375f);
}

}

DESCRIBE_ENUM(Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic,
              InOutCubic, InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo,
              InOutExpo, InCirc, OutCirc, InOutCirc, InElastic, OutElastic, InOutElastic, InBack, OutBack,
              InOutBack, InBounce, OutBounce, InOutBounce)

float eased(Ease ease, float t) {
    if (ease == Ease::Linear) return t;
    static constexpr float (*families[])(float) = {sine, quad, cubic,   quart, quint,
                                                   expo, circ, elastic, back,  bounce};
    // InOutQuad is 6, so place is 5: 5 / 3 = 1 picks quad and 5 % 3 = 2 the two-sided form, where
    // t = 0.25 gives quad(0.5) / 2 = 0.125.
    const int place = static_cast<int>(ease) - 1;
    const auto family = families[place / 3];
    if (place % 3 == 0) return family(t);
    if (place % 3 == 1) return 1 - family(1 - t);
    return t < 0.5f ? family(2 * t) / 2 : 1 - family(2 - 2 * t) / 2;
}

}
