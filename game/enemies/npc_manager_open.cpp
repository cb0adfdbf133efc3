/*
 * Defines the manager's methods as reports: each passes its own name to engine::notBuilt and,
 * where a result is due, returns an empty one. They define the same functions as npc_manager.cpp,
 * so one program can link only one of the two.
 */
#include "game/enemies/npc_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

int32_t NPCManager::NPCAccumulateNum() { engine::notBuilt("NPCManager::NPCAccumulateNum"); return {}; }
// The value is dropped; nothing is saved.
void NPCManager::setNPCAccumulateNum(int32_t) { engine::notBuilt("NPCManager::setNPCAccumulateNum"); }
// The Ref is empty, so a caller has to test it before use.
Ref<NPCControl> NPCManager::CreateNPC(int32_t) { engine::notBuilt("NPCManager::CreateNPC"); return {}; }
Ref<NPCControl> NPCManager::GetNPC(int32_t) { engine::notBuilt("NPCManager::GetNPC"); return {}; }
void NPCManager::DestroyNPC() { engine::notBuilt("NPCManager::DestroyNPC"); }
void NPCManager::SetRoadWidth(float) { engine::notBuilt("NPCManager::SetRoadWidth"); }
void NPCManager::SetMoveSpeed(float) { engine::notBuilt("NPCManager::SetMoveSpeed"); }
void NPCManager::ResetNPCAlpha(float) { engine::notBuilt("NPCManager::ResetNPCAlpha"); }
std::string NPCManager::GetRandName() { engine::notBuilt("NPCManager::GetRandName"); return {}; }
Ref<NPCControl> NPCManager::GetFarthestNpc() { engine::notBuilt("NPCManager::GetFarthestNpc"); return {}; }
Ref<NPCControl> NPCManager::GetNeraestNpc() { engine::notBuilt("NPCManager::GetNeraestNpc"); return {}; }
Ref<NPCControl> NPCManager::GetNpcByID(int32_t) { engine::notBuilt("NPCManager::GetNpcByID"); return {}; }
float NPCManager::GetNPCRuntime(int32_t) { engine::notBuilt("NPCManager::GetNPCRuntime"); return {}; }
// Zero lies below the lowest real rank, so it can't be used as a place to insert at.
int32_t NPCManager::GetPlayerRank() { engine::notBuilt("NPCManager::GetPlayerRank"); return {}; }
// Holds not even the player's own entry.
std::vector<int32_t> NPCManager::GetPkRunRank() { engine::notBuilt("NPCManager::GetPkRunRank"); return {}; }
std::vector<std::string> NPCManager::GetPkNameStr() { engine::notBuilt("NPCManager::GetPkNameStr"); return {}; }
// Zero reads as level, whatever the two positions are.
int32_t NPCManager::ComparisonVector3_z(Ref<SceneObject>, Ref<SceneObject>) { engine::notBuilt("NPCManager::ComparisonVector3_z"); return {}; }
int32_t NPCManager::ComparisonVector3_z(Ref<NPCControl>, Ref<NPCControl>) { engine::notBuilt("NPCManager::ComparisonVector3_z"); return {}; }

}
