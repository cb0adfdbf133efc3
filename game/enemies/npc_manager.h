#pragma once

#include "game/engine.h"

namespace game {

class NPCControl;

// The computer-run rivals of a race.
class NPCManager : public Component {
    DESCRIBED(NPCManager)
public:
    static inline Ref<NPCManager> instance;
    // In the order of their making, until a question about ranks sorts them.
    static inline std::vector<Ref<NPCControl>> CurRunningNPCList;

    float Checkistance = 0;
    Ref<SceneObject> parent;
    int32_t NPCCount = 10;
    int32_t preid = -1;
    std::vector<int32_t> npcid;
    int32_t tempid = 0; // the last random name's number

    // Rivals ever made on this device.
    int32_t NPCAccumulateNum();
    void setNPCAccumulateNum(int32_t value);

    // Inactive; ids 1 to 6.
    Ref<NPCControl> CreateNPC(int32_t npcId);
    // Makes one and lists it for the race.
    Ref<NPCControl> GetNPC(int32_t index);
    void DestroyNPC();
    static void SetRoadWidth(float width);
    void SetMoveSpeed(float speed);
    void ResetNPCAlpha(float alpha);
    std::string GetRandName();
    // None without rivals.
    Ref<NPCControl> GetFarthestNpc();
    Ref<NPCControl> GetNeraestNpc();
    // By place in the list, from 1.
    Ref<NPCControl> GetNpcByID(int32_t id);
    // By model, from 0.
    float GetNPCRuntime(int32_t id);
    // 1 to 3.
    int32_t GetPlayerRank();
    std::vector<int32_t> GetPkRunRank();
    std::vector<std::string> GetPkNameStr();
    // -1 when a is farther along z.
    int32_t ComparisonVector3_z(Ref<SceneObject> a, Ref<SceneObject> b);
    int32_t ComparisonVector3_z(Ref<NPCControl> a, Ref<NPCControl> b);
    void OnstartGetNPCContol() {}

protected:
    void onWake() override;
};

}
