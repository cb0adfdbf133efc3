/*
 * Gives each method of BrokenLineAttribute a body that passes its own qualified name to
 * engine::notBuilt. Arguments are unnamed and unread, and no field is changed.
 */
#include "game/obstacles/broken_line_attribute.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The name is an ordinary string that the compiler does not check, so renaming a method means
// changing it here as well.
void BrokenLineAttribute::Init(Ref<ObstacleComponent>) { engine::notBuilt("BrokenLineAttribute::Init"); }
void BrokenLineAttribute::Reset() { engine::notBuilt("BrokenLineAttribute::Reset"); }
void BrokenLineAttribute::Logic() { engine::notBuilt("BrokenLineAttribute::Logic"); }
void BrokenLineAttribute::RecycleItem() { engine::notBuilt("BrokenLineAttribute::RecycleItem"); }
void BrokenLineAttribute::OnCatchItemTrigger(engine::Collider&) { engine::notBuilt("BrokenLineAttribute::OnCatchItemTrigger"); }
void BrokenLineAttribute::Deserialize(const ObstacleComponentFieldInfo&, Ref<SceneObject>, bool) { engine::notBuilt("BrokenLineAttribute::Deserialize"); }
// The empty braces give false, so a caller is told that the check did not hold.
bool BrokenLineAttribute::CheckDirection() { engine::notBuilt("BrokenLineAttribute::CheckDirection"); return {}; }
bool BrokenLineAttribute::IsBrokenLinePoint() const { engine::notBuilt("BrokenLineAttribute::IsBrokenLinePoint"); return {}; }
void BrokenLineAttribute::ChangeAnimEvent() { engine::notBuilt("BrokenLineAttribute::ChangeAnimEvent"); }
void BrokenLineAttribute::CreateItem() { engine::notBuilt("BrokenLineAttribute::CreateItem"); }
// Also false for every pair of object and name, even a matching one.
bool BrokenLineAttribute::CheckObjectName(Ref<SceneObject>, const std::string&) { engine::notBuilt("BrokenLineAttribute::CheckObjectName"); return {}; }
void BrokenLineAttribute::DrawGizmos(Ref<SceneObject>) { engine::notBuilt("BrokenLineAttribute::DrawGizmos"); }

}
