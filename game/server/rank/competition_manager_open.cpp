/*
 * Defines the methods of CompetitionManager and Competition_Editor so that they report their name
 * to engine::notBuilt and do no more. No callback is called, not even with an empty pointer.
 */
#include "game/server/rank/competition_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The empty braces give false, which means not sent.
bool ServerLib_Competition::Competition_Editor::addCompetitionData(const std::string&) { engine::notBuilt("ServerLib_Competition::Competition_Editor::addCompetitionData"); return {}; }
// Gives an empty reference.
Ref<CompetitionManager> CompetitionManager::Instance() { engine::notBuilt("CompetitionManager::Instance"); return {}; }
void CompetitionManager::getCompetitionData(const GetCompetitionDataCallback&) { engine::notBuilt("CompetitionManager::getCompetitionData"); }
void CompetitionManager::addCompetitionData(const GetCompetitionDataCallback&, float, float, float) { engine::notBuilt("CompetitionManager::addCompetitionData"); }
void CompetitionManager::onGotCompetitionData(const std::string&) { engine::notBuilt("CompetitionManager::onGotCompetitionData"); }
void CompetitionManager::onGotRankDataAfterUpload(const std::string&) { engine::notBuilt("CompetitionManager::onGotRankDataAfterUpload"); }

}
