#pragma once

#include "game/modes/fly/fly_through_base.h"

namespace engine {
class Camera;
}

namespace game {

class FlyCoinsRoad;
class PickupSpawnGroup;

// A show on a road that travels with the runner, a stretch in the sky, and then a flight over the next scene.
struct ShuttleFly : FlyThroughBase {
    DESCRIBED(ShuttleFly)
    float shuttleFlyspeed = 20, shuttleFlycurrentspeed = 20;
    Ref<engine::Camera> _camera;
    Ref<SceneObject> target; // that it looks at
    Ref<SceneObject> cameraparentani, playertargetani;
    std::vector<Ref<SceneObject>> playerRoad;
    Vector3 playerlocalpos; // as the show began
    float firstCoinOffset = 0;
    std::vector<Ref<SceneObject>> coinsRoadPrefabs;
    Ref<SceneObject> flyEffect;
    float normalFlyTime = 0;
    Ref<SceneObject> shuttltroad;
    Quaternion anicamerarotate;
    std::vector<Ref<PickupSpawnGroup>> pickupGroups;
    Vector3 startCharacterControllerCenter;
    Ref<SceneObject> playerRootBone;
    Vector3 startPlayerRootBonePos;
    bool isNormalFly = false; // the last part
    std::vector<Ref<FlyCoinsRoad>> roadList;
    Vector3 endRoadPos; // of the coins laid so far

    void UpdateExceptRunning() override;
    void OnGamePause() override;
    void OnGameResume() override;
    void OnThroughStart() override;
    void OnThroughUpdate() override;
    void OnThroughDestroy() override;
    void OnFlySceneEnter() override;
    float Gravity(float own) const override { return isNormalFly ? 0 : own; }

    void PlayerRoadShow();
    void PlayerRoadHide() {}
    void HidePickupGroups();
    void CreateCoinsRoad();
    void RemoveRoadList(Ref<FlyCoinsRoad> road);

private:
    void FollowRootBone();
    void RestoreCenter();
    void SetShow(bool isOn);
    void SetShowSpeed(float speed);
    void StartNormalFly();
    void EndNormalFly();
};

}
