#pragma once

#include "engine/base/math.h"

namespace engine {

// A component with a colour that tweens and clips can change: images, texts, groups that fade as one (white,
// with their alpha).
class Tintable {
public:
    virtual ~Tintable() = default;
    virtual Color tint() const = 0;
    virtual void setTint(Color color) = 0;
};

}
