#pragma once

#include "game/ui/localisation/auto_fit_language.h"

#include "engine/tween/tween.h"

#include <memory>

namespace game {

class TaskConfig;

// The map of the deliveries: a logo drops in, the day's cities pop up, an arrow flies to the next one, and
// its pictures unfold. It chooses what the next run delivers.
class AssignmentSceneUI : public AutoFitLanguage {
    DESCRIBED(AssignmentSceneUI)
public:
    // What begins with the next frame.
    enum class SceneType : int32_t { None, ShowLogo, ShowMap, ShowCity, ShowPicture, ShowTaskComplete };
    using Task = std::shared_ptr<TaskConfig>;

    static inline int32_t cityId = 0; // the delivery of the next run: a task's id
    static inline Ref<AssignmentSceneUI> instance;

    Ref<engine::Image> mapImage, menghui; // the latter darkens the map
    Ref<SceneObject> logo;
    Ref<engine::Image> arrowImage;    // a MeshImageCurve lets it fly
    Ref<SceneObject> dots, dotScales; // markers, each with its city's Chinese name
    Ref<SceneObject> textTip;         // all is delivered
    Ref<SceneObject> cityPic;         // three pictures
    Ref<engine::Text> NewZlandText;   // for city 2 only
    Ref<engine::Text> DeliveredTxt;

    float logoInitTime = 1.5f, startScale = 0.5f, logoTime = 1.5f, endScale = 0.3f;
    Vector3 logoSartPos{0, 480, 0}, logoEndPos{0, 226, 0};
    float alphaDefault = 0.1f, alphaTime = 1.8f; // of the map
    float scaleCity = 1.5f, scaleTime1 = 1.5f, scaleTime2 = 0.5f;
    float arrowWaitTime = 2, arrowAlphaTime = 1.8f;
    Vector2 mapScale{3.7f, 2.86f};
    float mapScaleTime = 1;
    float pictureTime = 1, picWaitTime = 2, bigPictureTime = 1;
    Vector3 picPos{0, -168, 0}; // of the large picture
    Vector2 picSizeDelta{700, 420};
    float picAutoTime = 5; // a picture stays large
    float idleTime = 5;    // until the one who hands out deliveries does something

    SceneType m_sceneState = SceneType::None;
    Vector3 firstPos; // of the map
    Vector2 firstSizeDelta;
    bool firstNotice = true;             // the pictures' places aren't known yet
    std::vector<Vector2> picFirstDeltas; // their sizes
    std::vector<Vector3> picFirstVectors;
    std::vector<Ref<engine::Image>> images;
    int32_t m_noticeIdx = 0; // the large picture
    bool picAutoAnimation = false;
    float picDeltaTime = 0, deltaTime = 0; // since it is large, and of idleness
    std::vector<Task> cityTemp;            // markers to come

    // The next delivery, or any when all are made.
    static void ChooseCity();
    void SetCityId();
    void AfterRefreshMission(); // all over again
    void ShowCityCallBack();

protected:
    void onWake() override;
    void onEnabled() override { AfterRefreshMission(); }
    void onDisabled() override { Stop(); }
    void onFrame() override;

private:
    engine::TweenHandle run(engine::TweenHandle tween); // until Stop
    engine::Delegate<void()> next(SceneType state);
    void Stop();
    void ResetPictures();
    SceneObject* markerOf(const TaskConfig& task) const;
    SceneObject* nextMarker() const; // of the next delivery

    void Act(SceneType state);
    void ShowLogo();
    void FindCity();
    void FlyArrow();
    void ShowCity();
    void DoScaleCity();
    void Enlarge(int32_t picture);
    void StepPictures();
    void StepIdle();

    std::vector<engine::TweenHandle> running;
};

}
