#pragma once

#include "game/engine.h"

namespace game {

// On an animal that is lent for a while: its rider moves with its back.
class Saddle : public Component {
    DESCRIBED(Saddle)
public:
    std::string seat = "driverBone";

    // `rider` is the lowest bone of whoever sits down.
    void Take(Ref<SceneObject> rider);

protected:
    void onLateFrame() override;
    void onRemoved() override;

private:
    Ref<SceneObject> bone, rider;
};

}
