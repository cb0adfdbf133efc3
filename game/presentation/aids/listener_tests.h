#pragma once

#include "game/engine.h"

namespace engine {
class PolygonCollider2D;
}

namespace game {

// For developers: hides an object when a flat outline touches its own.
class Testbox2d : public Component {
    DESCRIBED(Testbox2d)
public:
    Ref<SceneObject> m_object;

    void onTriggerEnter2D(engine::PolygonCollider2D* other);
};

// For developers: tells of every change of an item.
class testEnable : public Component {
    DESCRIBED(testEnable)
public:
    void onCount(int32_t id);
    void onLevel(int32_t id);

protected:
    void onEnabled() override;
    void onDisabled() override;
};

}
