/*
 * Defines the methods of CommonPVPRank with bodies that just report their own name to
 * engine::notBuilt. Arguments are dropped, so no question is sent, no callback is stored and none
 * is called. The signatures are those of common_pvp_rank.cpp, so a program can link just one of
 * the two files, and a changed signature in the header has to be changed in both.
 */
#include "game/server/rank/common_pvp_rank.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Gives an empty reference, so a caller has to test it before use.
Ref<CommonPVPRank> CommonPVPRank::Instance() { engine::notBuilt("CommonPVPRank::Instance"); return {}; }
// The callback does not even get the empty text that a refused send gives, so a caller must not
// wait for it.
void CommonPVPRank::SetPvpArchive(const std::string&, const Callback&) { engine::notBuilt("CommonPVPRank::SetPvpArchive"); }
void CommonPVPRank::GetPvpArchive(const std::string&, const Callback&) { engine::notBuilt("CommonPVPRank::GetPvpArchive"); }
void CommonPVPRank::GetPvpRank(const std::string&, int32_t, int32_t, bool, const Callback&) { engine::notBuilt("CommonPVPRank::GetPvpRank"); }
void CommonPVPRank::SetPvpRank(const std::string&, float, const Callback&) { engine::notBuilt("CommonPVPRank::SetPvpRank"); }
void CommonPVPRank::GetPvpRival(const std::string&, const std::string&, const Callback&) { engine::notBuilt("CommonPVPRank::GetPvpRival"); }
void CommonPVPRank::GetPvpUserList(const std::string&, float, const Callback&) { engine::notBuilt("CommonPVPRank::GetPvpUserList"); }
void CommonPVPRank::getCommonPVPData(const std::string&, const std::optional<Params>&, const Callback&) { engine::notBuilt("CommonPVPRank::getCommonPVPData"); }
void CommonPVPRank::checkCommonFilter(const std::string&, const std::string&, const Callback&) { engine::notBuilt("CommonPVPRank::checkCommonFilter"); }
void CommonPVPRank::OnSetPvpArchiveCallback(const std::string&) { engine::notBuilt("CommonPVPRank::OnSetPvpArchiveCallback"); }
void CommonPVPRank::OnGetPvpArchiveCallback(const std::string&) { engine::notBuilt("CommonPVPRank::OnGetPvpArchiveCallback"); }
void CommonPVPRank::OnGetPvpRankCallback(const std::string&) { engine::notBuilt("CommonPVPRank::OnGetPvpRankCallback"); }
void CommonPVPRank::OnSetPvpRankCallback(const std::string&) { engine::notBuilt("CommonPVPRank::OnSetPvpRankCallback"); }
void CommonPVPRank::OnGetPvpRivalCallback(const std::string&) { engine::notBuilt("CommonPVPRank::OnGetPvpRivalCallback"); }
void CommonPVPRank::OnGetPvpNearUsersCallback(const std::string&) { engine::notBuilt("CommonPVPRank::OnGetPvpNearUsersCallback"); }
// Reads no actionCode and looks up no callback.
void CommonPVPRank::OnGetCommonPVPDataCallback(const std::string&) { engine::notBuilt("CommonPVPRank::OnGetCommonPVPDataCallback"); }
void CommonPVPRank::onWake() { engine::notBuilt("CommonPVPRank::onWake"); }

}
