#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// The way to a run: the hero flies over the globe, and hears which city gets the parcel.
class FlyEarthControl : public Component {
    DESCRIBED(FlyEarthControl)
public:
    static inline Ref<FlyEarthControl> instance;

    Ref<engine::ClipPlayer> startPlaneAnim;
    Ref<SceneObject> parent; // where the hero flies
    Ref<SceneObject> Boat;   // the hero
    CallBack_Void m_callBack;

    static Ref<FlyEarthControl> Insatance();
    // Without a hero or a globe the way is short.
    static bool canFly();
    void ShowScene(bool isVisiable);
    // The callback begins the run.
    void CreateCoverPlanes(CallBack_Void callback);

protected:
    void onWake() override;

private:
    Routine PlaySounds();
    Routine Fly();
};

}
