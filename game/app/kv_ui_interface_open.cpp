#include "game/app/kv_ui_interface.h"

#include "game/app/data_controller.h"
#include "game/app/ui_interface.h"
#include "game/hud/results/ui_game_over.h"
#include "game/run/rules/game_control.h"

#include "engine/base/log.h"
#include "engine/scene/scene.h"

// clang-format off
namespace game {

int32_t KVUIInterface::GetNextCardDistance() { engine::notBuilt("KVUIInterface::GetNextCardDistance"); return {}; }
Ref<SceneObject> KVUIInterface::GetMaxRoleModel() { engine::notBuilt("KVUIInterface::GetMaxRoleModel"); return {}; }
Ref<SceneObject> KVUIInterface::GetBoatModelByLevel(int32_t) { engine::notBuilt("KVUIInterface::GetBoatModelByLevel"); return {}; }
void KVUIInterface::ShowResult() { UIGameOver::Show(); }
// The next run begins without them.
void KVUIInterface::OpenMenu(int32_t) {
    engine::notBuilt("UIMain, UIActivity, SelectModelUI");
    const Ref<GameControl> game = GameControl::instance;
    if (!game) return;
    if (game->isLevelMode) {
        engine::scene::load(engine::scene::name());
        return;
    }
    DataController::isPkMode() ? mInf->InitPKRun() : mInf->InitEndless();
    mInf->StartLoadGame();
}

}
