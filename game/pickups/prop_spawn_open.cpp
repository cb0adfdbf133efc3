#include "game/pickups/prop_spawn.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PropSpawn::Init() { engine::notBuilt("PropSpawn::Init"); }
void PropSpawn::GetProp(Ref<CharacterControl>) { engine::notBuilt("PropSpawn::GetProp"); }
void PropSpawn::AskBrimblesHelp(int32_t) { engine::notBuilt("PropSpawn::AskBrimblesHelp"); }
Ref<BoxGroupHitFly> PropSpawn::GetNearstBoxGroup() { engine::notBuilt("PropSpawn::GetNearstBoxGroup"); return {}; }
std::shared_ptr<PropSpawnInfo> PropSpawn::Serialize() { engine::notBuilt("PropSpawn::Serialize"); return {}; }
void PropSpawn::DeSerialize(const PropSpawnInfo&) { engine::notBuilt("PropSpawn::DeSerialize"); }
void PropSpawn::hideAllChildRender(Ref<SceneObject>) { engine::notBuilt("PropSpawn::hideAllChildRender"); }
void PropSpawn::onEnabled() { engine::notBuilt("PropSpawn::onEnabled"); }
void PropSpawn::onFirstFrame() { engine::notBuilt("PropSpawn::onFirstFrame"); }

}
