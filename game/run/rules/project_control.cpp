/*
 * Stays alive across scenes and on its first frame hands a DrevanUIGameInterface to KVUIInterface,
 * whose instance must exist by then.
 */
#include "game/run/rules/project_control.h"

#include "game/app/drevan_ui_game_interface.h"
#include "game/app/kv_ui_interface.h"

namespace game {

DESCRIBE(ProjectControl, Component)

void ProjectControl::onWake() {
    object().surviveSceneChange();
}

void ProjectControl::onFirstFrame() {
    KVUIInterface::instance->SetUIInterface(std::make_shared<DrevanUIGameInterface>());
}

}
