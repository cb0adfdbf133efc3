#include "game/arena/pk/pk_run_start_panel.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// All heroes are in the game.
bool PKRunStartPanel::IsPackOnDevice(const std::string&) { engine::notBuilt("AppBundleAgent::HasAssetInLocal"); return true; }
void PKRunStartPanel::OfferDownload() { engine::notBuilt("UIUniversalViewDownload::Show"); UseStandIns(); }
void PKRunStartPanel::OnclickPkRank() { engine::notBuilt("PKUIRank::Show"); }

}
