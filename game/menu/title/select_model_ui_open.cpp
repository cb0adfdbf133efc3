/*
 * Reports the hub screen as not built and starts an endless run instead, with InitEndless before
 * StartLoadGame.
 */
#include "game/menu/title/select_model_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"

#include "engine/base/log.h"

namespace game {

// Without the hub a run begins.
void SelectModelUI::OpenHub() {
    engine::notBuilt("UIMain::Show");
    UIInterface& run = *KVUIInterface::instance->mInf;
    run.InitEndless();
    run.StartLoadGame();
}

}
