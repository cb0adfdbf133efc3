#pragma once

#include "game/run/runner/character_control.h"

namespace engine {
class Animator;
}

namespace game {

class NpcLevelInfo;
class PlayerControl;

// A computer-run rival of the player: keeps near him, dodges, may taunt him.
class NPCControl : public CharacterControl {
    DESCRIBED(NPCControl)
public:
    std::string NPCName = "Player_198523";
    Ref<SceneObject> DestyorObsEffectPrefab;
    Ref<NpcLevelInfo> npcLevelInfo; // of a level's own rival
    Ref<PlayerControl> playerCtl;
    int32_t npcModelId = 0; // 0 to 5
    Ref<SceneObject> npcModel;
    bool canChangeSpeed = false; // to keep near the player
    bool isStart = false;
    float tempSpeed = 30;  // from before a taunt
    Ref<SceneObject> word; // shown while it's frightened
    float activitySpeed = 0;
    int32_t equipId = 0;
    Ref<engine::Animator> npcAnimator, curAnim;
    bool isCatch = false; // the player has passed it
    float changeSpeedTime = 0;
    int32_t scoffState = 0; // 0 comes, 1 taunts, 2 leaves, 3 is done
    float scoffAniTime = 1.5f, curStateTime = 0;
    float maxDis = 0; // ahead of the player, where it stands still
    bool isUsedDriver = false;
    float RunDistance = 0, RunTime = 0;
    float runDis = 0; // in the last frame
    bool pauseRunTime = false;
    Vector3 prePosition;
    bool isStopAddRuningTime = false;
    float SelfDistanceOffset = 0; // on top of maxDis
    Ref<SceneObject> cameraTarget;
    Vector3 tepmCameraTargetPos;
    Ref<NpcLevelInfo> catachNPCLevelInfo; // of the taunt
    bool isScoffNpc = false, isdead = false;

    void Init() override;
    void UpdateLate() override;
    void updateSpeed();
    void UpdateRunTime();
    float RandomMaxDis();
    void scoffPlayer(Ref<NpcLevelInfo> info);
    bool CheckStartScoff();
    void startScoff();
    void startLeave();
    void scoffOver();
    void StartPlayAnim();
    void PlayAnimal(const std::string& state);
    void PlayRandomRun(int32_t id);
    Routine PlayRandomEvent(int32_t id);
    void destroyThis();
    void SetActiveFalse();

    void OnJump() override;
    void OnRoll() override;
    void OnTurnLeft(bool isTurnBack) override;
    void OnTurnRight(bool isTurnBack) override;
    void OnBounceJump(int32_t id) override;
    void OnGround() override;
    void OnHurt() override;
    void OnPkHurt() override;
    void OnDead(DeathType deathType) override;
    void OnDestroyObstacle(bool isHurt, bool isEffect, int32_t trackId) override;

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;

private:
    void CatchUp(float z);
    void Tell(const char* what, AnimatorEventType event, int32_t param = 0);
};

}
