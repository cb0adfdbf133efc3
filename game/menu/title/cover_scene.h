#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// The flying base behind the title: the heroes' planes come home, the camera goes on into the hub, and planes
// leave for a run.
class CoverScene : public Component {
    DESCRIBED(CoverScene)
public:
    static inline Ref<CoverScene> instance;

    Ref<SceneObject> scenes; // shown while something plays
    Ref<engine::ClipPlayer> startCameraAnim, startBaseAnim;
    Ref<engine::ClipPlayer> startPlaneAnim; // a child for each hero's plane, and "player" for the runner's
    Ref<engine::ClipPlayer> cutCameraAnim, cutPlaneAnim;
    float whiteScreenKeyframe = 0.5f;    // the white flash begins after this part of the camera's way
    std::vector<float> destroyPlaneTime; // when each hero's plane is inside, in seconds
    Ref<SceneObject> rotateTarget;
    Vector3 startCoverRotate, startGameRotate; // degrees: behind the title, and for who leaves
    Ref<SceneObject> cloud;
    std::vector<Ref<SceneObject>> planes;
    static inline bool isFirstShowCover = true;
    CallBack_Void startGameCallback, enterCutSceneCallback, exitCutSceneCallback;
    bool isWaySkipped = false;   // a tap on the way to a run skips all of it: out, over the earth and down
    CallBack_Void titleCallback; // once, as soon as the title is there: what it calls opens over it
    std::string PanelBannerPushTime; // of the day's first offer
    int32_t PanelBannerPushNum = 1;  // of the day's next one

    // Once with the planes' arrival, from then on at rest, with the title on top.
    void StartCoverScene();
    // From the title into the hub.
    void OnEnterSelectScene();
    void RegisterStartGameCallback(CallBack_Void callback) { startGameCallback = std::move(callback); }
    // Out of the base into a run. The callback is called once the run's cut begins.
    void OnEnterGameScene(CallBack_Void callback);
    // The cuts into a run, and within it.
    void StartGame(CallBack_Void callback);
    void OnEnterCutScene(CallBack_Void callback);

    bool SkipsWay();

    void ShowStartCamera(bool isStart);
    void CreateCoverPlanes();
    void DestroyCoverPlanes();
    void ShowPush();
    Routine ShowMainUI();
    Routine EnterSelectScene();
    Routine EnterCutScene();
    Routine StartCutScene();

protected:
    void onWake() override;

private:
    Routine StartRun(CallBack_Void callback);
    Routine PlayCut();
    void OpenTitle();
};

}
