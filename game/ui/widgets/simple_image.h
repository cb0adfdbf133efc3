#pragma once

#include "game/engine.h"

#include "engine/ui/graphic.h"

namespace game {

// Fills its rectangle and shows nothing.
class SimpleImage : public engine::Graphic {
    DESCRIBED(SimpleImage)
protected:
    void build(engine::CanvasMesh& mesh, const engine::Rect& rect) override;
};

}
