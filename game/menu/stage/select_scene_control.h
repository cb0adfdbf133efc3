#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class Animator;
class Camera;
class ClipPlayer;
}

namespace game {

class MechModelControl;
class PlayerModelController;
class SmoothShakeEffect;
enum class CameraType : int32_t;

// The stage behind the menus. It shows the hero, or the hero on the mech, and its camera travels between
// them, the task board, the title and the run.
class SelectSceneControl : public Component {
    DESCRIBED(SelectSceneControl)
public:
    // What the camera does. The two views and the way off are the mech's.
    enum State : int32_t { Opening, RobotView, CarView, Leaving, IntoRun, ToTask, FromTask };
    static constexpr int32_t BackToCover = RobotView; // the same number, in the hero's display

    static inline Ref<SelectSceneControl> instance;
    static Ref<SelectSceneControl> Insatance();

    Ref<SceneObject> selectScene; // all of it
    Ref<SceneObject> selectCenter;
    Ref<engine::Camera> camera;
    Ref<SceneObject> rt; // the camera's
    Ref<SmoothShakeEffect> smoothShake;
    Ref<SceneObject> levelUpEffect;
    float levelUpEffectDelay = 0;
    Ref<engine::Animator> TavikAnim;  // in the control tower
    Ref<SceneObject> CityInfoListOBJ; // the screen with the map and the cities

    // Where the camera goes.
    Ref<SceneObject> backToCoverCameraPoint, enterGameCameraPoint, enterTaskCameraPoint;
    Ref<SceneObject> mechaCameraPoint, carCameraPoint;               // on the mech screen
    Ref<SceneObject> prepareMechaCameraPoint, prepareCarCameraPoint; // before a run
    float backToCoverCameraMoveTime = 0.5f, whitScreenBackToCoverTime = 0.25f;
    float enterGameCameraMoveTime = 0.5f, whiteScreenStartTime = 0.25f;
    float enterTaskCameraMoveTime = 0.5f;

    // By hero, in seconds of the select animation: when the camera shakes, and where a skipped one goes on.
    std::vector<float> m_shakeTs, selectAnimKeyTime;
    std::string animatorTagStand = "Stand"; // the hero's lights are on in these states

    // The jump onto the mech and off it.
    Ref<SceneObject> startPlayerPoint, endPlayerPoint;
    std::vector<float> startPlayerAnimKeyframes; // by hero, as a part of the mech's opening
    float maxPlayerJumpHeight = 0;
    float startCameraMoveTime = 0, carToMechaCameraMoveTime = 0;
    float endCameraMoveTime = 0; // 0: the hero jumps off
    float mechaRecycleTime = 0;  // after the leave began
    Ref<SceneObject> mechaRecycleEffect;

    Ref<engine::Animator> VideoBoxAnim; // on the box itself
    Ref<SceneObject> videoBoxShadow, Corner;
    int32_t ShowBoxProbility = 0; // percent

    CameraType type{};
    int32_t curState = 0, preState = 0; // see State; the latter is from before the task board
    bool isSceneActive = false;
    bool isJustShow = false;   // the first late frame of a display is still to come
    bool backToRoleUI = false; // the hero comes from the mech
    bool m_isShow = false;     // the camera will shake
    float m_ts = 0, curShakeTs = 0;
    float curCameraMoveTime = 0;
    Vector3 startCameraPos;
    Quaternion startCameraRot;
    bool isWhiteScreen = false;
    Vector3 firstPosition, firstRoate; // the camera at home
    CallBack_Void OnBackEvent;
    float curTime = 0, totalTime = 0, gravity = 0, startSpeed = 0; // of the jump
    Vector3 targetPlayerPos;
    Quaternion targetPlayerRot;
    bool isshow = true;      // the box may still come
    bool isCameraOn = false; // on the mech, as the screens say; the stage goes by its type

    void ShowSelectScene(bool isShow, CameraType type, bool isStrightShowTavik);
    void SetBGSceneVisiable(bool isShow);
    void CameraTransition(bool isState);
    void ShowLevelUpEffect();
    void PlayTavikRandomAni();

    // The select animation: skipped, and begun again.
    void DoCameraEffect();
    void ResetShakeCamera();
    // Between plane and person.
    void OnRolePressed();

    void OnEnterTask();
    void OnExitTask();
    void OnEnterGame();
    void OnExitGame();
    void EnterCoverScene();
    void EnterCutScene();
    void BackToCoverUI();
    void BackCoverScene();
    Vector3 GetCityInfoUIPos();

    // The mech: between robot and car, and off it. Both wait for a camera at rest.
    void OnPressed();
    void OnBack(CallBack_Void callback);
    void PlayAnim(const std::string& animName, float normalizedTime);

    void ShowVideoBox();
    void timeShowVideoBox();
    void OnPointDownVideoBox();
    void OnclickVideoBox();
    void SetvideoBoxShadow(bool enable);

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;
    void onLateFrame() override;

private:
    Ref<SceneObject> leftPanel; // takes no input until the hero is off the mech
    static Ref<PlayerModelController> Hero();
    static Ref<MechModelControl> Mech();
    static float ofHero(const std::vector<float>& values); // 0 for one without

    void FitTallScreens();
    void PlaceCityInfo();
    Routine LevelUp();
    void ResumeSelectAnimation();
    void BeginHeroDisplay();
    void StepHeroDisplay();

    // The camera's way starts where it stands.
    void StartMove();
    bool Advance(float duration);
    bool MoveCamera(const Ref<SceneObject>& target, float duration);
    void MoveCameraHome(float duration);
    void StepIntoRun();
    void StepFromTask();
    void Board(const Ref<engine::ClipPlayer>& plane);

    void StepMechDisplay();
    void BeginMechDisplay();
    void StepJumpOn();
    void StepLeaving();
    void EndLeave();
    void BarLeftPanel(bool isBarred);
    const Ref<SceneObject>& Framing(int32_t state) const;
    void OnVideo(bool isSuccess);
    void HideVideoBox();
    void PrepareJump(float landing, float top, float duration);
    void StepJump(Vector3 from, Quaternion fromRot, Vector3 to, Quaternion toRot);
};

}
