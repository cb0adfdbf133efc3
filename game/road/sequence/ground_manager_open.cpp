/*
 * Each flight method here only passes its own name to engine::notBuilt and touches no road or
 * state. The signatures equal those of the working flight methods, so a program can link only one
 * of the two sets.
 */
#include "game/road/sequence/ground_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The callback is dropped uncalled, here as in ExitFlyScene.
void GroundManager::EnterFlyScene(std::shared_ptr<FlyThroughBase>, CallBack_Void) { engine::notBuilt("GroundManager::EnterFlyScene"); }
void GroundManager::CreateFlyScene(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::CreateFlyScene"); }
void GroundManager::ExitFlyScene(std::shared_ptr<FlyThroughBase>, CallBack_Void) { engine::notBuilt("GroundManager::ExitFlyScene"); }
int32_t GroundManager::DestroyFlyScene(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::DestroyFlyScene"); return {}; }
Routine GroundManager::FlyShowWaite(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::FlyShowWaite"); return {}; }
Routine GroundManager::FlyWaitStartAnimator(std::shared_ptr<FlyThroughBase>) { engine::notBuilt("GroundManager::FlyWaitStartAnimator"); return {}; }
Routine GroundManager::FlyStartAnimator() { engine::notBuilt("GroundManager::FlyStartAnimator"); return {}; }

}
