#pragma once

#include "game/enemies/enemy_track_info.h"
#include "game/enemies/movement_behaviour.h"

#include "engine/base/delegate.h"

#include <array>

namespace game {

class PetModelController;

// Made for one use: runs along its lane for a time, knocks away what it touches, and ends.
class SkillBase : public MovementBehaviour {
    DESCRIBED(SkillBase)
public:
    float moveSpeed = 0;
    float startDistance = 0; // ahead of the runner
    float moveDistance = 0;
    EnemyTrackInfo trackInfo;
    std::array<Vector3, 3> hitpoints; // on the ground, left to right
    int32_t trackId = 0;              // lane: -1 left, 0 middle, 1 right
    float duration = 0, curTime = 0;

    void setDuration(float seconds) { duration = seconds; }
    virtual void OnSkillDestroy() = 0;
    virtual void Logic() = 0;

protected:
    void Initalization();
    // isSingle: its height is that of the ground below it, not of the highest lane.
    void UpdateSkill(bool isSingle);
    void onTriggerEnter(engine::Collider& other) override;

    std::array<bool, 3> hasGround{}; // below the lanes
private:
    void StandOnGround(bool isSingle);
};

class SkillMove : public SkillBase {
    DESCRIBED(SkillMove)
public:
    void OnSkillDestroy() override;
    void Logic() override {}

protected:
    void onEnabled() override { Initalization(); }
    void onFrame() override { UpdateSkill(false); }
};

// The pet, running ahead by itself.
class SkillPet : public SkillBase {
    DESCRIBED(SkillPet)
public:
    using RemoveSkillPet = engine::Delegate<void(Ref<SkillPet>)>;

    RemoveSkillPet removeEvent; // once
    std::vector<Ref<SceneObject>> petDress;

    void SetTrackID(int32_t trackId, RemoveSkillPet evt);
    void OnSkillDestroy() override;
    void Logic() override {}

protected:
    void onEnabled() override;
    void onFrame() override { UpdateSkill(true); }

private:
    void ShowLevel(const PetModelController& pet);
};

// Lays rows of coins over all lanes.
class SkillCoin : public SkillBase {
    DESCRIBED(SkillCoin)
public:
    float coinMinDistance = 0, coinDeltaDistance = 0; // before the first row, and between rows
    int32_t row = 0;

    void OnSkillDestroy() override;
    void Logic() override;

protected:
    void onEnabled() override;
    void onFrame() override { UpdateSkill(false); }
};

}
