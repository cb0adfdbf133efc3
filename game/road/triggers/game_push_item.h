#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
}

namespace game {

// Stands on the road during the guides for flight and mech: whoever runs into it flies or becomes a robot.
class GamePushItem : public Component {
    DESCRIBED(GamePushItem)
public:
    enum class PushType : int32_t { 机甲, 飞行 };

    Ref<SceneObject> icon; // while it stands
    PushType pushType = PushType::机甲;
    bool isShown = false; // the runner has seen what it is

    void Init();
    void Recycle();

protected:
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    void ShowItself();
    void PushMecha();
};

}
