#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

class PlayerControl;

// Where a level ends: the runner comes to a stop in the moment for which the camera's closing shot was made,
// behind an open gate when the goal was met, before it otherwise.
class GameOver : public Component {
    DESCRIBED(GameOver)
public:
    static constexpr int32_t State_None = 0, State_Init = 1, State_Start = 2, State_End = 3;

    float speed = 0;        // of the last stretch
    Ref<SceneObject> scene; // behind the open gate
    float curTime = 0, totalTime = 0, winCameraTime = 0;
    Vector3 start; // of the last stretch
    int32_t curState = State_None;
    Vector3 startMidPos; // on the middle line, beside the start
    bool isLevelSuccess = false;
    float delay = 0; // what is left of the closing animation after its key frame
    float successTotalTime = 0, successKeyFrame = 0, failedTotalTime = 0, faildKeyFrame = 0;
    Vector3 startPos; // of the runner
    bool isWhiteUI = false;
    Ref<engine::ClipPlayer> menAni;                     // the gate opens
    Ref<SceneObject> successStopTrans, failedStopTrans; // look ahead
    float OpenDoorDistance = 0;
    float showUITipTime = 0;
    Vector3 openDoorPos;
    bool opendoor = false;
    Vector3 showUITipPos;
    bool showUITip = false;

    void StartGameComplete();
    void ResetRunAfterPos();

protected:
    void onEnabled() override;
    void onFrame() override;

private:
    // How far the runner still has to it; 0 or less: reached.
    static float OffsetTo(Vector3 point);
    void Approach();
    void OpenGate();
    void Begin();
    void Finish();
};

}
