/*
 * Draws random values from ranges.
 */
#include "game/run/runner/ranges.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(FloatRange, void, FIELDS(min, max) METHODS(GetValue))
DESCRIBE(IntRange, void, FIELDS(min, max) METHODS(GetValue))

float FloatRange::GetValue() const {
    return engine::random::range(min, max);
}

int32_t IntRange::GetValue() const {
    // The whole-number draw leaves out its upper end: 2 to 4 asks for range(2, 5).
    return engine::random::range(min, max + 1);
}

}
