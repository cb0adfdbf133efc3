#include "game/app/loading/loading_game_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"

#include "engine/base/log.h"

namespace game {

// Until the menus have a cover, the first run begins.
void LoadingGameUI::StartCover() {
    engine::notBuilt("CoverScene::StartCoverScene");
    UIInterface& run = *KVUIInterface::instance->mInf;
    run.InitEndless();
    run.StartLoadGame();
}

}
