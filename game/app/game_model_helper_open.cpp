/*
 * Supplies bodies for the asset-download, version and listener calls that do no work beyond
 * passing their own name to engine::notBuilt. Where a result is due it is fixed: progress is 0 and
 * the version is 1. Nothing is stored, so addVersionByItemID has no effect on what
 * getVersionByItemID returns.
 */
#include "game/app/game_model_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameModelHelper::addListener(const CallBack_Void_I&) { engine::notBuilt("GameModelHelper::addListener"); }
void GameModelHelper::removeListener(const CallBack_Void_I&) { engine::notBuilt("GameModelHelper::removeListener"); }
void GameModelHelper::DownloadAsset(int32_t) { engine::notBuilt("GameModelHelper::DownloadAsset"); }
void GameModelHelper::DownloadAllAssetWithClear(bool) { engine::notBuilt("GameModelHelper::DownloadAllAssetWithClear"); }
void GameModelHelper::CancelDownLoadAsset() { engine::notBuilt("GameModelHelper::CancelDownLoadAsset"); }
float GameModelHelper::ProgressWWW() const { engine::notBuilt("GameModelHelper::ProgressWWW"); return {}; }
int32_t GameModelHelper::getVersionByItemID(int32_t) const { engine::notBuilt("GameModelHelper::getVersionByItemID"); return 1; }
void GameModelHelper::addVersionByItemID(int32_t) { engine::notBuilt("GameModelHelper::addVersionByItemID"); }

}
