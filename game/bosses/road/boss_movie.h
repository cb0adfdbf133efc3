#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

namespace engine {
class Camera;
class Clip;
class ClipPlayer;
}

namespace game {

class BossControl;

// Introduces a fight boss: on a road of its own, seen by its own camera, the boss makes his entrance and the
// hero takes his pose. Then all is put back. Template "Build/BOSS_MOVIE".
class BossMovie : public Component {
    DESCRIBED(BossMovie)
public:
    float duration = 0;
    Ref<SceneObject> roadRoot; // holds the segments of its road
    Ref<engine::ClipPlayer> cameraAnim;
    Ref<engine::Camera> cam;
    std::shared_ptr<engine::Clip> Camera_bossFightClip;
    Ref<SceneObject> bossParent, playerParent; // where they stand
    Ref<BossControl> boss;
    int32_t equipId = 0;
    engine::Delegate<void()> bossEvt; // at the end, before boss and runner are put back

    // As they were before.
    Vector3 playerPos, playerScale, bossPos, bossScale;
    Quaternion playerRot, bossRot;
    Ref<SceneObject> preBossParent;

    void OnStart(Ref<BossControl> boss, engine::Delegate<void()> bossEvt);
    void CreateRoad();
    Routine PlayBossFightCG();
    void BossMovieEnd();

private:
    void PutBack();

    std::vector<Ref<SceneObject>> cuttable_; // parts of the boss
};

}
