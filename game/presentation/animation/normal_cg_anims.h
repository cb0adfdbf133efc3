#pragma once

#include "game/presentation/animation/anim_value.h"

namespace game {

struct CGAnims2 {
    DESCRIBED(CGAnims2)
    std::shared_ptr<engine::Clip> CG1;
    animValue CG1Value;
    std::shared_ptr<engine::Clip> CG2;
    animValue CG2Value;
};

// Two clips, one after the other; then its object is gone.
class NormalCGAnims : public Component {
    DESCRIBED(NormalCGAnims)
public:
    CGAnims2 CGAnim;
    int32_t PlayID = 0; // 1 and 2 play a clip
    Ref<engine::ClipPlayer> Self;

    void AnimSet();

protected:
    void onFirstFrame() override;
    void onLateFrame() override;

private:
    bool Play(const std::shared_ptr<engine::Clip>& clip, float blend) const;
};

}
