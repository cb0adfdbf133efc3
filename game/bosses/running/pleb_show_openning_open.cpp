/*
 * Makes init and onFrame only report their names to engine::notBuilt, so no callback is stored or
 * called.
 */
#include "game/bosses/running/pleb_show_openning.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlebShowOpenning::init(Ref<SceneObject>, CallBack_Void) { engine::notBuilt("PlebShowOpenning::init"); }
void PlebShowOpenning::onFrame() { engine::notBuilt("PlebShowOpenning::onFrame"); }

}
