/*
 * Gives each method of BuildGroup a body that passes its own name to engine::notBuilt. Those with
 * a result then return false, and no list or field of the group is changed.
 */
#include "game/obstacles/build_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The data is shared and read-only; the reference passed in is not kept after the call.
void BuildGroup::CreateBuildGroup(std::shared_ptr<const BuildGroupData>) { engine::notBuilt("BuildGroup::CreateBuildGroup"); }
// The load type is not stored, so buildLoadType, which IsBuildLoadStatic reads, stays as it was.
void BuildGroup::Init(BuildLoadType) { engine::notBuilt("BuildGroup::Init"); }
void BuildGroup::ShowBuild() { engine::notBuilt("BuildGroup::ShowBuild"); }
// Showing and hiding both answer false for any position, and being const they could not change the
// group's own fields directly.
bool BuildGroup::ShowBuildInRunning(Vector3) const { engine::notBuilt("BuildGroup::ShowBuildInRunning"); return {}; }
bool BuildGroup::HideBuildInRunning(Vector3) const { engine::notBuilt("BuildGroup::HideBuildInRunning"); return {}; }
void BuildGroup::DestroyBuild() { engine::notBuilt("BuildGroup::DestroyBuild"); }
void BuildGroup::DestroyBuildExcept(Ref<SceneObject>) { engine::notBuilt("BuildGroup::DestroyBuildExcept"); }
void BuildGroup::ResetStaticMode(Ref<SceneObject>) { engine::notBuilt("BuildGroup::ResetStaticMode"); }
void BuildGroup::TransBuildGroup() { engine::notBuilt("BuildGroup::TransBuildGroup"); }
void BuildGroup::SerializeBuilds() { engine::notBuilt("BuildGroup::SerializeBuilds"); }
void BuildGroup::DeserializeBulids() { engine::notBuilt("BuildGroup::DeserializeBulids"); }
void BuildGroup::TransBuildGroupData(Ref<DataSerializableProxyBehavior>) { engine::notBuilt("BuildGroup::TransBuildGroupData"); }
// The three checks answer false whatever the group holds, so false says nothing about a particular
// building.
bool BuildGroup::CheckBuild(Ref<SceneObject>) const { engine::notBuilt("BuildGroup::CheckBuild"); return {}; }
bool BuildGroup::CheckBuilds() const { engine::notBuilt("BuildGroup::CheckBuilds"); return {}; }
bool BuildGroup::CheckBuildGroup() const { engine::notBuilt("BuildGroup::CheckBuildGroup"); return {}; }
void BuildGroup::CreateDeadZone() { engine::notBuilt("BuildGroup::CreateDeadZone"); }
void BuildGroup::CreateCollision() { engine::notBuilt("BuildGroup::CreateCollision"); }
void BuildGroup::CreateRoadChangeTrigger() { engine::notBuilt("BuildGroup::CreateRoadChangeTrigger"); }
void BuildGroup::CreateRoadSplineTrigger() { engine::notBuilt("BuildGroup::CreateRoadSplineTrigger"); }
void BuildGroup::CreateFishPushTirgger() { engine::notBuilt("BuildGroup::CreateFishPushTirgger"); }
// Neither hook calls Init or ShowBuild, so waking the group does not start it.
void BuildGroup::onWake() { engine::notBuilt("BuildGroup::onWake"); }
void BuildGroup::onFrame() { engine::notBuilt("BuildGroup::onFrame"); }

}
