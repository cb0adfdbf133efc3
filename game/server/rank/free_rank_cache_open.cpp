/*
 * Defines the same members as free_rank_cache.cpp, so a program can link just one of the two. Each
 * body reports its name to engine::notBuilt; nothing is stored in or read from Cache.
 */
#include "game/server/rank/free_rank_cache.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool LCFreeRankCacheItem::Valid() const { engine::notBuilt("LCFreeRankCacheItem::Valid"); return {}; }
// A null here means the place is not known.
const LCFreeRankItem* LCFreeRankCacheItem::Get(int32_t) const { engine::notBuilt("LCFreeRankCacheItem::Get"); return {}; }
void LCFreeRankCacheItem::Add(const LCFreeRankItem&) { engine::notBuilt("LCFreeRankCacheItem::Add"); }
int64_t LCFreeRankCache::CurrentServerTime() { engine::notBuilt("LCFreeRankCache::CurrentServerTime"); return {}; }
void LCFreeRankCache::OnGotServerConfig(const LCFreeRankConfig*) { engine::notBuilt("LCFreeRankCache::OnGotServerConfig"); }
// An empty optional tells the caller that the server must be asked.
std::optional<std::string> LCFreeRankCache::GetFromCache(const std::string&, int32_t, int32_t) { engine::notBuilt("LCFreeRankCache::GetFromCache"); return {}; }
std::optional<std::string> LCFreeRankCache::GetTop3AndNearFromCache(const std::string&, int32_t) { engine::notBuilt("LCFreeRankCache::GetTop3AndNearFromCache"); return {}; }
void LCFreeRankCache::AddCache(const std::string&, const LCFreeRankList*) { engine::notBuilt("LCFreeRankCache::AddCache"); }

}
