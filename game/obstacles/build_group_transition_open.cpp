/*
 * Gives each conversion between live building parts and their stored data a body that passes its
 * own name to engine::notBuilt. The methods come in pairs, one for each direction.
 */
#include "game/obstacles/build_group_transition.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The destination comes first and the source second. Names ending in Data fill the stored record
// and the others fill the live side; here the destination keeps whatever it held before the call.
void BuildGroupTransition::TransBuildInfo(BuildInfo&, const BuildInfoData&) { engine::notBuilt("BuildGroupTransition::TransBuildInfo"); }
void BuildGroupTransition::TransBuildInfoData(BuildInfoData&, const BuildInfo&) { engine::notBuilt("BuildGroupTransition::TransBuildInfoData"); }
void BuildGroupTransition::TransDeadTriggerInfo(Ref<DeadTrigger>, const DeadTriggerData&) { engine::notBuilt("BuildGroupTransition::TransDeadTriggerInfo"); }
void BuildGroupTransition::TransDeadTriggerData(DeadTriggerData&, Ref<DeadTrigger>) { engine::notBuilt("BuildGroupTransition::TransDeadTriggerData"); }
void BuildGroupTransition::TransBoxColliderInfo(Ref<SceneObject>, const BoxColliderData&) { engine::notBuilt("BuildGroupTransition::TransBoxColliderInfo"); }
void BuildGroupTransition::TransBoxColliderData(BoxColliderData&, Ref<SceneObject>) { engine::notBuilt("BuildGroupTransition::TransBoxColliderData"); }
void BuildGroupTransition::TransRoadChangeInfo(Ref<RoadChangeTrigger>, const RoadChangeData&) { engine::notBuilt("BuildGroupTransition::TransRoadChangeInfo"); }
void BuildGroupTransition::TransRoadChangeData(RoadChangeData&, Ref<RoadChangeTrigger>) { engine::notBuilt("BuildGroupTransition::TransRoadChangeData"); }

}
