#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
}

namespace game {

// A slingshot that takes the runner in, waits until he draws and lets go, and throws him along the road. Its
// clips move the bone that carries him and say when he is free again.
class SlingShotControl : public Component {
    DESCRIBED(SlingShotControl)
public:
    float waitTime = 3; // seconds without the player; then it goes on by itself
    Ref<SceneObject> playerBones, playerTrans;
    Ref<engine::Animator> ani;
    bool isPlayerInSlingShot = false; // and listens to the player
    bool isInSlingShotReady = false;  // is drawn
    bool isEnable = true;
    Vector3 orignalPos, orignalQua;
    Ref<SceneObject> orignalParent;
    float curTime = 0;
    Vector2 tPos; // where the finger came down
    bool canShot = false;

    void letPlayerInto();
    // Draws it, then fires.
    void shot();
    void slideBehind();
    void onShotAniOver();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void ReadKeys();
    void ReadFinger();
    void LetGo();
};

}
