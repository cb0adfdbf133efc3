#pragma once

#include "game/engine.h"

namespace game {

class DeadTrigger;
class RoadChangeTrigger;
struct BoxColliderData;
struct BuildInfo;
struct BuildInfoData;
struct DeadTriggerData;
struct RoadChangeData;

// Between a building plan's stored records and what it works with. The target comes first; the operations
// called …Data fill the stored record.
struct BuildGroupTransition {
    static void TransBuildInfo(BuildInfo& info, const BuildInfoData& data);
    static void TransBuildInfoData(BuildInfoData& data, const BuildInfo& info);
    static void TransDeadTriggerInfo(Ref<DeadTrigger> trigger, const DeadTriggerData& data);
    static void TransDeadTriggerData(DeadTriggerData& data, Ref<DeadTrigger> trigger);
    static void TransBoxColliderInfo(Ref<SceneObject> obj, const BoxColliderData& data);
    static void TransBoxColliderData(BoxColliderData& data, Ref<SceneObject> obj);
    static void TransRoadChangeInfo(Ref<RoadChangeTrigger> trigger, const RoadChangeData& data);
    static void TransRoadChangeData(RoadChangeData& data, Ref<RoadChangeTrigger> trigger);
};

}
