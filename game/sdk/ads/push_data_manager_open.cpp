/*
 * Gives the PushDataManager methods bodies that hand their own qualified name to engine::notBuilt
 * and use none of their arguments. Where a result is due, an empty one follows. The static maps
 * are neither read nor changed here, so addAdPoolDatas has no effect on what a later lookup
 * returns.
 */
#include "game/sdk/ads/push_data_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PushDataManager::addConvertItem(const std::optional<AdCoverParam>&) { engine::notBuilt("PushDataManager::addConvertItem"); }
// For a pointer {} is null, so a caller has to test the result before reading a rule through it.
const AdCoverParam* PushDataManager::findConvertParam(int32_t) { engine::notBuilt("PushDataManager::findConvertParam"); return {}; }
void PushDataManager::addAdPoolDatas(AdType, const AdDetails&, const std::string&) { engine::notBuilt("PushDataManager::addAdPoolDatas"); }
std::string PushDataManager::getPosStr(AdType) { engine::notBuilt("PushDataManager::getPosStr"); return {}; }
void PushDataManager::sort() { engine::notBuilt("PushDataManager::sort"); }
std::shared_ptr<AdDetail> PushDataManager::findAdDetail(AdType, const std::string&, const std::string&) { engine::notBuilt("PushDataManager::findAdDetail"); return {}; }
// For an int32_t {} is 0, whatever pool or unit was passed.
int32_t PushDataManager::findAdDetailIndex(AdType, const std::shared_ptr<AdDetail>&) { engine::notBuilt("PushDataManager::findAdDetailIndex"); return {}; }
// For a bool {} is false: the answer is no for each position and pool.
bool PushDataManager::checkCanPlayToday(int32_t, AdType) { engine::notBuilt("PushDataManager::checkCanPlayToday"); return {}; }
std::shared_ptr<AdDetail> PushDataManager::getFirstCanPlayVideoAd() { engine::notBuilt("PushDataManager::getFirstCanPlayVideoAd"); return {}; }
std::shared_ptr<AdDetail> PushDataManager::getAdDetailByUnitId(const std::string&) { engine::notBuilt("PushDataManager::getAdDetailByUnitId"); return {}; }
int32_t PushDataManager::getTotalCanPlayVideoTimes() { engine::notBuilt("PushDataManager::getTotalCanPlayVideoTimes"); return {}; }
bool PushDataManager::HasData() { engine::notBuilt("PushDataManager::HasData"); return {}; }
PushDataManager::Pools PushDataManager::copyAds() { engine::notBuilt("PushDataManager::copyAds"); return {}; }

}
