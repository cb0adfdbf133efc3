#include "game/enemies/npc_manager.h"

namespace game {

DESCRIBE(NPCManager, Component,
         FIELDS(Checkistance, parent, NPCCount, preid, npcid, tempid)
             METHODS(NPCAccumulateNum, setNPCAccumulateNum, DestroyNPC, SetRoadWidth, SetMoveSpeed,
                     ResetNPCAlpha, GetRandName, GetNPCRuntime, GetPlayerRank, GetPkRunRank, GetPkNameStr,
                     OnstartGetNPCContol)
                 OVERLOAD(ComparisonVector3_z, int32_t(Ref<SceneObject>, Ref<SceneObject>)))

void NPCManager::onWake() {
    instance = this;
}

}
