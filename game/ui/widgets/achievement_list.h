#pragma once

#include "game/engine.h"

namespace game {

// A list that glides after the finger and stays within its panel.
class AchievementList : public Component {
    DESCRIBED(AchievementList)
public:
    Ref<SceneObject> _trans; // none: its own object
    Vector3 targetPos;
    float maxHeight = 800, panelHeight = 680;
    bool isRegisterHeight = false; // it may move
    bool isFixed = false;

    Routine generalCollider(float height);
    void OnDrag(Vector2 delta) { targetPos.y += delta.y; }
    void OnPress(bool pressed);

protected:
    void onWake() override;
    void onFrame() override;
};

}
