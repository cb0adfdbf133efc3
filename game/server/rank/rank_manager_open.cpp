/*
 * Bodies for RankManager and SDKLevelFunction that do no ranking work. Each one passes its own
 * qualified name to engine::notBuilt and, where a result is due and control comes back, returns an
 * empty value. No argument is read and no field is changed, so nothing here links one call to the
 * next.
 */
#include "game/server/rank/rank_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The result is false whatever the score, which a caller reads as no new best.
bool RankManager::SaveScore(int32_t) { engine::notBuilt("RankManager::SaveScore"); return {}; }
bool RankManager::SaveDistance(int32_t) { engine::notBuilt("RankManager::SaveDistance"); return {}; }
void RankManager::HandlePlayerScoreOnGameOver(int32_t) { engine::notBuilt("RankManager::HandlePlayerScoreOnGameOver"); }
// Gives 0 even after setMaxScore(50), since the setter stores nothing.
float RankManager::MaxScore() { engine::notBuilt("RankManager::MaxScore"); return {}; }
void RankManager::setMaxScore(float) { engine::notBuilt("RankManager::setMaxScore"); }
float RankManager::MaxDistance() { engine::notBuilt("RankManager::MaxDistance"); return {}; }
void RankManager::setMaxDistance(float) { engine::notBuilt("RankManager::setMaxDistance"); }
void RankManager::HandlePlayerScoreOnDie(const OnHandlePlayerScoreOnDieCallback&) { engine::notBuilt("RankManager::HandlePlayerScoreOnDie"); }
float RankManager::getBeatInfo(int32_t) { engine::notBuilt("RankManager::getBeatInfo"); return {}; }
void RankManager::setBeatInfo(int32_t, int32_t) { engine::notBuilt("RankManager::setBeatInfo"); }
void RankManager::onGotBeatOver(const std::string&) { engine::notBuilt("RankManager::onGotBeatOver"); }
// The callback is neither kept nor called here, so a caller must not wait for it.
void RankManager::GetGameRank(const OnServiceCallback&) { engine::notBuilt("RankManager::GetGameRank"); }
void RankManager::onGotRankInfo(const std::string&) { engine::notBuilt("RankManager::onGotRankInfo"); }
std::string RankManager::GetTimeFormatStr(int32_t) { engine::notBuilt("RankManager::GetTimeFormatStr"); return {}; }
void RankManager::onWake() { engine::notBuilt("RankManager::onWake"); }
void RankManager::onFirstFrame() { engine::notBuilt("RankManager::onFirstFrame"); }
void SDKLevelFunction::GPSetRanks(const std::string&, int32_t) { engine::notBuilt("SDKLevelFunction::GPSetRanks"); }
void SDKLevelFunction::onWake() { engine::notBuilt("SDKLevelFunction::onWake"); }

}
