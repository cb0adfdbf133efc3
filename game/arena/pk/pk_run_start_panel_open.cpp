#include "game/arena/pk/pk_run_start_panel.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PKRunStartPanel::OnclickPkRank() { engine::notBuilt("PKUIRank::Show"); }

}
