/*
 * Reduces the opening show to reports: each method gives its own name to engine::notBuilt and
 * touches no camera, canvas or boss. m_isWhite also returns false, and init stores none of its
 * arguments.
 */
#include "game/bosses/running/pleb_openning_show.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlebOpenningShow::init(Ref<PlebControl>, Ref<AnimatorControl>, int32_t) { engine::notBuilt("PlebOpenningShow::init"); }
void PlebOpenningShow::initCamera() { engine::notBuilt("PlebOpenningShow::initCamera"); }
void PlebOpenningShow::initAnimationCamera() { engine::notBuilt("PlebOpenningShow::initAnimationCamera"); }
void PlebOpenningShow::callback_continue() { engine::notBuilt("PlebOpenningShow::callback_continue"); }
bool PlebOpenningShow::m_isWhite() const { engine::notBuilt("PlebOpenningShow::m_isWhite"); return {}; }
void PlebOpenningShow::onFrame() { engine::notBuilt("PlebOpenningShow::onFrame"); }

}
