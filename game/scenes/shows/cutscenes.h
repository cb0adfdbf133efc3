#pragma once

#include "game/engine.h"

#include <functional>

namespace engine {
class ClipPlayer;
}

namespace game {

class Ground;

// The parcel is handed over: the run stops before a child, a camera of its own watches, and on it goes.
class Cutscenes : public Component {
    DESCRIBED(Cutscenes)
public:
    Ref<SceneObject> lockTrackPoint; // from here on the runner has the middle lane and no control
    Ref<SceneObject> triggerPoint;   // where it begins
    Ref<SceneObject> cameraPoint;
    Ref<SceneObject> playerPoint; // where he stands when it ends
    Ref<SceneObject> childPoint;  // where the child begins to wave
    Ref<engine::ClipPlayer> childAnim;
    float cameraStartSpeed = 10;
    float cameraEndSpeed = 0.05f, cameraEndWaitTime = 1;
    float childAddScalePerDistance = 0.03f;        // seen from afar it is larger
    std::vector<std::function<bool()>> actionList; // what the runner still has to pass
    Ref<engine::ClipPlayer> cameraAnim;
    int32_t curState = -1;                                                  // 0 while it plays, then 1
    float cameraPercent = 0;                                                // of the way to cameraPoint
    float sayGoodByeRatio = 0, missionSucessRatio = 0, thankyouRatio = 0;   // when these lines begin
    bool isThankyou = false, isSayGoodBye = false, isMissionSucess = false; // still to be said
    Quaternion startRot;
    Ref<Ground> ground;

    void SetGround(Ref<Ground> ground) { this->ground = ground; }
    void OnStart();
    void GoToNextScnene();

protected:
    void onEnabled() override;
    void onLateFrame() override;

private:
    bool PassLock();
    bool PassTrigger();
    bool PassChild();
    bool IsPlaying(float& part) const;
    void UpdateCameraPos();
    void Speak();
    void End();
    void GoOn();
};

// Stands on the road pieces where that happens.
class CutscenesControl : public Component {
    DESCRIBED(CutscenesControl)
public:
    Routine CreateCutscenes();

protected:
    void onEnabled() override;
    void onDisabled() override;
};

}
