/*
 * Sends a tap on the ranking button to ClosedPlace as "PKUIRank".
 */
#include "game/arena/pk/pk_run_start_panel.h"

#include "game/menu/hub/closed_place.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PKRunStartPanel::OnclickPkRank() { ClosedPlace::Visit("PKUIRank"); }

}
