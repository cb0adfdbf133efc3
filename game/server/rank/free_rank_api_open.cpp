/*
 * Defines LCFreeRankAPI's questions and RandStr as bodies that just report their own name to
 * engine::notBuilt. The callbacks are unnamed parameters and are not called, so nobody waiting for
 * a result hears from here.
 */
#include "game/server/rank/free_rank_api.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LCFreeRankAPI::GetRankConfig(const Callback<LCFreeRankConfig>&) { engine::notBuilt("LCFreeRankAPI::GetRankConfig"); }
void LCFreeRankAPI::GetRanks(const std::string&, int32_t, int32_t, const Callback<LCFreeRankList>&) { engine::notBuilt("LCFreeRankAPI::GetRanks"); }
void LCFreeRankAPI::GetTop3AndNearRanks(const std::string&, int32_t, const Callback<LCFreeRankList>&) { engine::notBuilt("LCFreeRankAPI::GetTop3AndNearRanks"); }
void LCFreeRankAPI::UploadRank(const std::string&, int32_t, const std::string&, const Callback<LCFreeRankUploadResult>&) { engine::notBuilt("LCFreeRankAPI::UploadRank"); }
void LCFreeRankAPI::IncreaseRank(const std::string&, int32_t, const std::string&, const Callback<LCFreeRankUploadResult>&) { engine::notBuilt("LCFreeRankAPI::IncreaseRank"); }
// If notBuilt returns, the caller gets an empty string whatever length was asked for.
std::string LCFreeRankAPI::RandStr(int32_t) { engine::notBuilt("LCFreeRankAPI::RandStr"); return {}; }

}
