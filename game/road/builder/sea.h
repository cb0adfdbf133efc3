#pragma once

#include "game/engine.h"

namespace game {

class TrackMaterial;

// Water below every road, as far as one sees. It lies still while the runner moves on.
class Sea : public Component {
    DESCRIBED(Sea)
public:
    float depth = 2.8f; // below the start of the current piece
    float reach = 320;
    float cell = 20; // of the mesh, which bends with the world
    float tile = 10; // of the texture

protected:
    void onFirstFrame() override;
    void onLateFrame() override;

private:
    Ref<TrackMaterial> water;
};

}
