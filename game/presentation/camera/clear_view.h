#pragma once

#include "game/presentation/camera/see_through.h"

namespace game {

// While it is enabled, what stands between the camera and the runner fades.
class ClearView : public Component {
    DESCRIBED(ClearView)
public:
    float seconds = 0.25f, room = 0.5f; // how fast, and how wide the view shall be
    float least = 0;                    // what stays of them

protected:
    void onLateFrame() override;
    void onDisabled() override;

private:
    struct Cover {
        SeeThrough part;
        float alpha = 1;
    };
    std::vector<Cover> covers_;

    void FindCovers();
    void Add(engine::Renderer& renderer);
};

}
