/*
 * Gives the PK race's opening bodies that report their own names as not built.
 */
#include "game/scenes/pk_run_opening.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PKRunOpening::_InnerStartCG() { engine::notBuilt("PKRunOpening::_InnerStartCG"); }
void PKRunOpening::ResetCamera() { engine::notBuilt("PKRunOpening::ResetCamera"); }
// The co_return makes this a coroutine, which is how it comes by the Routine it returns.
Routine PKRunOpening::InitRefresh() { engine::notBuilt("PKRunOpening::InitRefresh"); co_return; }
void PKRunOpening::onWake() { engine::notBuilt("PKRunOpening::onWake"); }
void PKRunOpening::onLateFrame() { engine::notBuilt("PKRunOpening::onLateFrame"); }

}
