#pragma once

#include "game/engine.h"

namespace game {

// Stays with its target, on the axes that are switched on.
class TobrinFollow : public Component {
    DESCRIBED(TobrinFollow)
public:
    Ref<SceneObject> target;
    bool isGlobal = true; // or both measured from their parents
    bool isRot = true;
    bool isPosX = true, isPosY = true, isPosZ = true;

    // At once, after the target was changed.
    void SetFollow();

protected:
    void onWake() override;
    void onFrame() override;

private:
    Vector3 place(const SceneObject& of) const;

    Vector3 selfVec;
};

}
