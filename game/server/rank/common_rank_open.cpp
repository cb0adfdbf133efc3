/*
 * Defines the methods of CommonRank and CommonRankItem with bodies that report their name to
 * engine::notBuilt and ignore their arguments. No score is sent, nothing is queued and no callback
 * is called. common_rank.cpp defines the same methods, so just one of the two files can be linked.
 */
#include "game/server/rank/common_rank.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The row keeps the values it had.
void CommonRankItem::Parse(const engine::Json&) { engine::notBuilt("CommonRankItem::Parse"); }
std::string CommonRankItem::ToString() const { engine::notBuilt("CommonRankItem::ToString"); return {}; }
// Gives an empty reference, to be tested before use.
Ref<CommonRank> CommonRank::Instance() { engine::notBuilt("CommonRank::Instance"); return {}; }
void CommonRank::SetRanks(const std::string&, float, const std::string&, const SetRanksCallback&) { engine::notBuilt("CommonRank::SetRanks"); }
void CommonRank::SetRanks(const std::string&, float, float, const std::string&, const SetRanksCallback&) { engine::notBuilt("CommonRank::SetRanks"); }
void CommonRank::SetRanks(const std::string&, float, float, const std::string&, const std::string&, const SetRanksCallback&) { engine::notBuilt("CommonRank::SetRanks"); }
void CommonRank::GetRanks(const std::string&, int32_t, const std::string&, const GetRanksCallback&) { engine::notBuilt("CommonRank::GetRanks"); }
void CommonRank::GetRankR100(const std::string&, const std::string&, const GetRanksCallback&) { engine::notBuilt("CommonRank::GetRankR100"); }
void CommonRank::getNearRanks(const std::string&, int32_t, const GetRanksCallback&) { engine::notBuilt("CommonRank::getNearRanks"); }
void CommonRank::OnSetRanksCallback(const std::string&) { engine::notBuilt("CommonRank::OnSetRanksCallback"); }
void CommonRank::OnGetRanksCallback(const std::string&) { engine::notBuilt("CommonRank::OnGetRanksCallback"); }
// Gives a board with no rows, no own row and an empty data text, whatever was passed in.
CommonRankData CommonRank::ParseCommonRankData(const std::string&) { engine::notBuilt("CommonRank::ParseCommonRankData"); return {}; }
void CommonRank::onWake() { engine::notBuilt("CommonRank::onWake"); }

}
