#pragma once

#include "game/engine.h"

#include <memory>

namespace game {

class BezierUtil;

// The hero flies in for a new best score.
class HighScoreScene : public Component {
    DESCRIBED(HighScoreScene)
public:
    static inline Ref<HighScoreScene> instance;

    Ref<SceneObject> roleParent; // flies
    Ref<SceneObject> roleEndPos;
    Ref<SceneObject> role;
    float time = 0;
    Ref<SceneObject> RunningBg;
    std::shared_ptr<BezierUtil> flyBezier;
    std::vector<Ref<SceneObject>> flyPoint; // his way
    Vector3 roleStartVec3;
    float EnterSpeed = 0, _EnterSpeed = 0;
    float dis = 1;
    Vector3 pre_pos;
    float changeSpeed = 0, MinSpeed = 0; // slowing down, and to what
    float aniSpeed = 1;                  // of his running once he is there
    float AccTime = 0.5f;                // until he slows down
    bool isUpdatePos = false;            // he has arrived
    bool isStartAcc = false;
    int32_t roleid = 0; // of the model, from 1

    HighScoreScene();

    void ShowHighScoreScene();
    void CreatPlayer();
    void RoleMove();
    void SetIsStartAcc() { isStartAcc = true; }
    void UpdateDirection();
    void DestroyPlayer();

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;

private:
    Routine Cheer();
    void Arrive();
};

}
