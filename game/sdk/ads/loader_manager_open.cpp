/*
 * Defines LoaderManager methods that load nothing: each passes its own name to engine::notBuilt,
 * and those with a result then give a null unit or false, which callers must be ready for.
 */
#include "game/sdk/ads/loader_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LoaderManager::startInit() { engine::notBuilt("LoaderManager::startInit"); }
void LoaderManager::startLoad(AdType, const std::string&) { engine::notBuilt("LoaderManager::startLoad"); }
std::shared_ptr<AdDetail> LoaderManager::getReadyAd(AdType) { engine::notBuilt("LoaderManager::getReadyAd"); return {}; }
bool LoaderManager::removeReady(AdType, const std::shared_ptr<AdDetail>&) { engine::notBuilt("LoaderManager::removeReady"); return {}; }
void LoaderManager::notifyLog(const std::string&) { engine::notBuilt("LoaderManager::notifyLog"); }

}
