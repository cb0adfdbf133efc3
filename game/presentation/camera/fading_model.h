#pragma once

#include "game/presentation/camera/see_through.h"

namespace game {

// A model that the runner passes below: once it is between him and the camera, it fades. Solid again when
// it is next used.
class FadingModel : public Component {
    DESCRIBED(FadingModel)
public:
    float seconds = 0.1f, least = 0; // how fast, and what stays of it

    void Fade();
    bool isFading() const { return !parts_.empty(); } // or has faded

protected:
    void onDisabled() override;

private:
    std::vector<SeeThrough> parts_;

    Routine FadeOut();
};

}
