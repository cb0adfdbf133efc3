#pragma once

#include "game/engine.h"
#include "game/pickups/types.h"

namespace engine {
class Collider;
}

namespace game {

// A row or curve of pickups on a road piece. Once shown it takes them from the pools, a slot a frame. The
// first slot is special: it may get a prop, a fly prop or a collectable, or stay empty.
class PickupSpawnGroup : public Component {
    DESCRIBED(PickupSpawnGroup)
public:
    SpawnGroupType spawnGroupType = SpawnGroupType::曲线;
    SpawnGroupTriggerType spawnGroupTriggerType = SpawnGroupTriggerType::默认距离激活;
    SpawnGroupShowType spawnGroupShowType = SpawnGroupShowType::同时出现;
    // Of each pickup, as in PickupSpawn::SetParabolaAttribute.
    SpawnGroupEffectType spawnGroupEffectType = SpawnGroupEffectType::原地生成;
    float startSpeed = 0, height = 0, time = 0, shift = 0, forward = 0;
    float distance = 0; // that shows it, with 自定义距离激活
    float interval = 0; // between slots, with 顺序出现
    int32_t containerId = 0;
    std::vector<Vector3> position; // the slots
    SpawnType spawnType = SpawnType::Shikuai1;
    int32_t spawnID = 0; // of the ordinary slots
    float fruitRate = 0;
    bool isAllFruit = false;
    int32_t minFruitIndex = 0, maxFruitIndex = 0;
    bool isTriggerCreate = false; // something else shows it
    std::vector<Vector3> splinePointsPos;
    bool allowCreateFlyProp = true;
    bool isAutoAbsorb = false; // its pickups are pulled from afar
    bool isSpawned = false;
    bool isInvitation = false, isTelephoneFare = false;
    std::string money;
    std::vector<Ref<SceneObject>> pickupArr; // one entry a slot
    Ref<SceneObject> Self;
    int32_t boxPosId = -1; // the special slot

    // Of the first slot, in the world.
    Vector3 StartPickupPosition();
    void ShowPickup(float startTime);
    void HidePickup(int32_t slot);
    Routine InitPickUp(float startTime);
    bool IsCreateProp();
    int32_t GetFlyPropIndex();
    int32_t GetFragmentPropIndex(int32_t slot);

    // For the road editor.
    void Serialize();
    void SplineSerialize();
    void ManualSerialize();
    void Deserialize();
    // The way on which a pickup arrives at the first slot.
    void OnDrawGizmosSelected();

protected:
    void onWake() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    void Place(SceneObject& object, Vector3 place, float turnTime);
    int32_t ChooseSpecial();
    bool CanFly() const;
};

}
