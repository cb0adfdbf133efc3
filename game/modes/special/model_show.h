#pragma once

#include "game/engine.h"

namespace game {

// With all below it.
void setAllActive(SceneObject& object, bool isActive);

// Shows one model of several.
class ModelShow : public Component {
    DESCRIBED(ModelShow)
public:
    std::vector<Ref<SceneObject>> Models;
    int32_t ID = 0;

    void Show(int32_t index);
    void PreBtn() { Turn(-1); }
    void NextBtn() { Turn(1); }

protected:
    void onWake() override { Show(ID); }

private:
    void Turn(int32_t step);
};

}
