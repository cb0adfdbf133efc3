#include "game/levels/bridge/model_level_interface.h"

#include "engine/base/log.h"

namespace game {

ModelLevelInterface& ModelLevelUIController::ModelLevelImpl() {
    if (!impl) throw engine::Missing("ModelLevelUIController: nothing is installed");
    return *impl;
}

}
