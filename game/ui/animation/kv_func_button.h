#pragma once

#include "game/engine.h"

#include "engine/ui/control.h"

namespace game {

// A button under a name of its own, for templates.
class KVFuncButton : public engine::Button {
    DESCRIBED(KVFuncButton)
};

}
