#pragma once

#include "game/scenes/openning_base.h"

namespace game {

// The start of a PK race.
class PKRunOpening : public OpenningBase {
    DESCRIBED(PKRunOpening)
public:
    static inline Ref<PKRunOpening> instance;

    Ref<SceneObject> CamPo; // carries the camera along, while ismove
    float InitialFiedOfView = 65;
    Ref<SceneObject> Tower;
    // The camera at rest.
    Vector3 CameraInitPos;
    Quaternion CameraInitRot;
    Vector3 PlayerOpeningPos;
    std::vector<Vector3> NPCOpeningPos; // of the two rivals
    bool ismove = false;

    void _InnerStartCG() override;
    void ResetCamera();
    Routine InitRefresh();

protected:
    void onWake() override;
    void onLateFrame() override;
};

}
