/*
 * Gives these QuorlinManager methods bodies that pass their name to engine::notBuilt and keep
 * nothing they are given.
 */
#include "game/server/quorlin_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Gives an empty Ref, so the caller has to test it before use.
Ref<QuorlinManager> QuorlinManager::Instance() { engine::notBuilt("QuorlinManager::Instance"); return {}; }
void QuorlinManager::InitQuorlinManager(UIInf&) { engine::notBuilt("QuorlinManager::InitQuorlinManager"); }
void QuorlinManager::RegisterUIInf(UIInf&) { engine::notBuilt("QuorlinManager::RegisterUIInf"); }
void QuorlinManager::RegisterLanguageInf(std::shared_ptr<LanguageInf>) { engine::notBuilt("QuorlinManager::RegisterLanguageInf"); }
void QuorlinManager::RegisterSDKEvents(std::shared_ptr<SDKEvents>) { engine::notBuilt("QuorlinManager::RegisterSDKEvents"); }
void QuorlinManager::SDKDialogShow(const std::string&) { engine::notBuilt("QuorlinManager::SDKDialogShow"); }
bool QuorlinManager::isLandscape() const { engine::notBuilt("QuorlinManager::isLandscape"); return {}; }
// Neither sets instance nor calls InitQuorlinManager, so quorlinSDK and logSender aren't filled
// from here.
void QuorlinManager::onWake() { engine::notBuilt("QuorlinManager::onWake"); }

}
