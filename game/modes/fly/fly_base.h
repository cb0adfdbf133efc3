#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class Animator;
}

namespace game {

class CameraParameterRecorder;
class PlayerControl;

// What carries the runner away from his lanes for a while. He holds one at most.
struct FlyBase {
    DESCRIBED(FlyBase)
    std::string flyPrefabName; // empty: he flies by himself
    Ref<SceneObject> flyBonePoint;
    Ref<CameraParameterRecorder> cameraParam;
    float flySpeed = 0;
    bool isPlayRandomAnim = true;
    float minRandomAnimTime = 5, maxRandomAnimTime = 10;
    Ref<PlayerControl> playerCtrl;
    float flyTime = 0, curFlyTime = 0;
    CallBack_Void onFlyComplete;
    Ref<SceneObject> flyingObject;
    Ref<engine::Animator> flyingAnimator;
    float randomAnimTime = 0, curRandomAnimTime = 0;

    virtual ~FlyBase() = default;
    virtual void UpdateExceptRunning() {}
    virtual void OnLateUpdate() {}
    virtual void OnGamePause() {}
    virtual void OnGameResume() {}
    virtual void OnDrawGizmos() {}
    virtual void OnStart() = 0;
    virtual void OnUpdate() = 0;
    virtual void OnDestroy() = 0;
    virtual float Gravity(float own) const { return own; }

    // Whoever is carried already, or fights a boss, stays where he is.
    static bool CanBegin(const PlayerControl& player);
    static void Begin(PlayerControl& player, std::shared_ptr<FlyBase> flight);
    void Init(Ref<PlayerControl> player, int32_t propId, CallBack_Void onFlyComplete);
    // Each frame, whatever the game's state.
    void Update();
    void PauseAnimator();
    void ResumeAnimator();
    // Wherever it is.
    void Destroy();
    // Shares of what he earns meanwhile.
    float GetCoinsAddition() const { return 1.5f; }
    float GetScoresAddition() const { return 1.5f; }
    void CreateFlyingObject();
    void DestroyFlyingObject();
    void PlayEffect(Ref<SceneObject> effect);
    void FlyobjectLeftAnimator() { Pulse("turnleft"); }
    void FlyobjectRightAnimator() { Pulse("turnright"); }

protected:
    engine::Animator* Hero() const;
    // Triggers that count in this frame only.
    void Pulse(const char* trigger);
    void ShowAircraft(int32_t id);

private:
    void ShowRandomAnimation();
};

}
