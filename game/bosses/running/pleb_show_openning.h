#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace game {

// Stands on the road before a show, until the boss runs into it.
class PlebShowOpenning : public Component {
    DESCRIBED(PlebShowOpenning)
public:
    Ref<SceneObject> m_transformPleb;
    float m_distance = 2;
    CallBack_Void m_callback;

    void init(Ref<SceneObject> trans, CallBack_Void callback);

protected:
    void onFrame() override;
};

}
