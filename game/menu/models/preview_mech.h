#pragma once

#include "game/engine.h"

namespace game {

// Shows a robot on the preview stage: it drives along a course of obstacles and smashes them.
class PreviewMech : public Component {
    DESCRIBED(PreviewMech)
public:
    static inline Ref<PreviewMech> instance;

    float moveSpeed = 0;
    Vector3 cameraPos, cameraRot; // where the camera's rig begins
    Ref<SceneObject> obstacle;    // holds the course
    float carMoveTime = 0, personMoveTime = 0;
    std::vector<Vector3> obstaclesPos;
    std::vector<Quaternion> obstaclesRot;
    int32_t m_itemID = 0;
    Ref<SceneObject> m_model;

    void init(int32_t itemID);
    void CreateModel();
    void DestroyModel();
    void Reset();
    void UpdatCameraPos();
    void PlayMechOut();
    void PlayMusic(int32_t index);

protected:
    void onWake() override;
    void onDisabled() override { DestroyModel(); }

private:
    void PutObstaclesBack(bool isShown);
    Ref<SceneObject> Rig();
};

}
