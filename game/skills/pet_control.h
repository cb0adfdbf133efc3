#pragma once

#include "game/enemies/movement_behaviour.h"

namespace game {

class SkillPet;

// A step of a burst.
struct PetSkillConfig {
    DESCRIBED(PetSkillConfig)
    int32_t trackType = 0; // lane: -1 left, 0 middle, 1 right
    float scale = 1;
    float interval = 0; // before it
};

// Keeps the pet beside the runner in enemy levels, and lets it send a burst of pets along the road.
class PetControl : public MovementBehaviour {
    DESCRIBED(PetControl)
public:
    static inline Ref<PetControl> instance;
    Ref<SceneObject> petEffect;                 // template of what it sends
    Vector3 runOffset;                          // from the runner: to the right, up, along the road
    std::vector<PetSkillConfig> petSkillConfig; // used in turn
    PetSkillConfig curSkillConfig;
    Ref<SceneObject> tr;
    bool isSkill = false;
    float curTime = 0;
    int32_t skillCount = 0;                     // still to come
    std::vector<Ref<SceneObject>> skillObjList; // alive
    int32_t count = 0;                          // came so far
    float duration = 0;                         // of each

    // False when it can't now.
    bool UseSkill(int32_t skillCount, float duration);
    // Once a frame, by whoever used the skill.
    void PetSkillLogic();
    // What is on its way lives on.
    void Reset();

protected:
    void onWake() override;
    void onLateFrame() override;

private:
    void SendPet();
    void Dress(SceneObject& pet);
    void Forget(Ref<SkillPet> pet);
};

}
