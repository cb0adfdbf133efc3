#include "game/menu/stage/select_scene_control.h"

#include "engine/base/log.h"

namespace game {

// Its list of cities stands over the board's collect button.
void SelectSceneControl::PlaceCityInfo() {
    engine::notBuilt("UIAssignment::collectTransParent");
}

}
