/*
 * Defines the loader methods so that each reports its own name to engine::notBuilt and leaves its
 * arguments unused. No unit changes state here, and no method calls another. Where a result is due
 * it is the empty one of its type: false, 0 or an empty list.
 */
#include "game/sdk/ads/loader.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The result is a reference, so it needs an object that outlives the call. The static one is built
// on the first call and shared by all later ones: whatever a caller puts into it is still there
// for the next.
PushDataManager::Pools& ILoader::Items() { engine::notBuilt("ILoader::Items"); static PushDataManager::Pools none; return none; }
void ILoader::addReady(AdType, const Unit&) { engine::notBuilt("ILoader::addReady"); }
bool ILoader::RemoveReady(AdType, const Unit&) { engine::notBuilt("ILoader::RemoveReady"); return {}; }
void ILoader::AddLoading(AdType, const Unit&) { engine::notBuilt("ILoader::AddLoading"); }
void ILoader::loadResult(bool, AdType, const Unit&) { engine::notBuilt("ILoader::loadResult"); }
void ILoader::ResetFailStatus() { engine::notBuilt("ILoader::ResetFailStatus"); }
int32_t ILoader::GetResetDelay() { engine::notBuilt("ILoader::GetResetDelay"); return {}; }
bool ILoader::isInLoadings(AdType, const Unit&) const { engine::notBuilt("ILoader::isInLoadings"); return {}; }
bool ILoader::isInFailList(AdType, const Unit&) const { engine::notBuilt("ILoader::isInFailList"); return {}; }
bool ILoader::isInReadyList(AdType, const Unit&) const { engine::notBuilt("ILoader::isInReadyList"); return {}; }
int32_t ILoader::getLoadFailTimes(const Unit&) const { engine::notBuilt("ILoader::getLoadFailTimes"); return {}; }
// With both this time and the count from getLoadFailTimes at 0, a unit looks as if it had never
// failed.
int64_t ILoader::getLastLoadFailTime(const Unit&) const { engine::notBuilt("ILoader::getLastLoadFailTime"); return {}; }
// An empty list, so a loop over the next units simply does not run.
AdDetails Loader_ECPM::getNextLoadItems(AdType) { engine::notBuilt("Loader_ECPM::getNextLoadItems"); return {}; }
ILoader::Unit Loader_ECPM::getNextReadyAd(AdType) { engine::notBuilt("Loader_ECPM::getNextReadyAd"); return {}; }
bool Loader_ECPM::NeedCacheNext(AdType) { engine::notBuilt("Loader_ECPM::NeedCacheNext"); return {}; }
bool Loader_ECPM::CheckCanLoadAd(AdType) { engine::notBuilt("Loader_ECPM::CheckCanLoadAd"); return {}; }
void Loader_ECPM::printStatus(AdType) { engine::notBuilt("Loader_ECPM::printStatus"); }
bool Loader_ECPM::checkCanLoad(AdType, const Unit&) { engine::notBuilt("Loader_ECPM::checkCanLoad"); return {}; }
bool Loader_ECPM::checkIsFailTimeLimit(AdType, const Unit&) { engine::notBuilt("Loader_ECPM::checkIsFailTimeLimit"); return {}; }
int32_t Loader_ECPM::getBatchSize(AdType) { engine::notBuilt("Loader_ECPM::getBatchSize"); return {}; }
int32_t Loader_ECPM::getReadyCacheSize(AdType) { engine::notBuilt("Loader_ECPM::getReadyCacheSize"); return {}; }

}
