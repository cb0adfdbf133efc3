/*
 * Entering the volume shows no gesture and only calls engine::notBuilt.
 */
#include "game/run/rules/tutorial_show.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void TutorialShow::onTriggerEnter(engine::Collider&) { engine::notBuilt("TutorialShow::onTriggerEnter"); }

}
