#include "game/app/kv_ui_interface.h"

#include "game/menu/title/cover_scene.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Until there is a hub, the title leads on.
void KVUIInterface::OpenHub(bool) { engine::notBuilt("UIMain::Show"); CoverScene::instance->StartCoverScene(); }

}
