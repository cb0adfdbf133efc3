#pragma once

#include "game/presentation/animation/anim_value.h"

namespace engine {
class ClipPlayer;
}

namespace game {

struct enemyAnim {
    DESCRIBED(enemyAnim)
    std::shared_ptr<engine::Clip> Swim;
    animValue SwimValue;
    std::shared_ptr<engine::Clip> Eat;
    animValue EatValue;
};

// An enemy in the water, as the older follow camera shows it.
class EnemyAnimSc : public Component {
    DESCRIBED(EnemyAnimSc)
public:
    enemyAnim EnemyAnim;
    int32_t PlayID = 0; // 1 swims, 2 eats
    Ref<engine::ClipPlayer> Self;

    void AnimSet();
    void PlayAnims();

protected:
    void onFirstFrame() override;
};

}
