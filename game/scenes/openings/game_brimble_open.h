#pragma once

#include "game/scenes/openning_base.h"

namespace game {

// Before most runs: the hero transforms, seen by a camera of his own. A double tap skips it.
class GameBrimbleOpen : public OpenningBase {
    DESCRIBED(GameBrimbleOpen)
public:
    Ref<SceneObject> roleStartPos;
    float m_jumpTs = 0;                          // part of the transformation after which the hero laughs
    float m_WaitTime = 0;                        // the effect's
    std::vector<Ref<SceneObject>> m_openObjects; // camera rigs by hero
    float m_ts = 0;
    bool m_lock = false; // m_ts stands
    bool m_open = false; // may be skipped
    Ref<SceneObject> openningEffect;
    int32_t playerId = -1;    // whose rig and effect these are
    double t1 = 0, t2 = 0;    // of the last two presses
    bool m_musicJump = false; // the laugh is still to come
    Vector3 cameraPos;        // as in the template, as the next three
    Quaternion cameraRot;
    Vector3 cameraScale;
    Ref<SceneObject> cameraParent;
    std::vector<float> talkAudioNormalizedTime; // by hero, part of the transformation
    bool isPlayed = false;                      // that line
    Ref<SceneObject> openingCam;

    void _InnerStartCG() override;
    void LoadOpeningCam();
    void CreateOpenningEffect();
    void GotoGameStart();
    Routine PlayCG();

protected:
    void onWake() override;
    void onFrame() override;

private:
    bool IsTransforming(float& part) const;
    void UpdateCameraFollowData();
    static void CountShow();

    double realTime_ = 0;
};

}
