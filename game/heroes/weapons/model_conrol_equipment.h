#pragma once

#include "game/engine.h"

#include "engine/base/ordered_map.h"

#include <string>

namespace engine {
class Animator;
class TweenAnimation;
}

namespace game {

// A weapon's model, which has a shape for each of its stages: the children "level_1", "level_2" … of its node
// equipment.
class ModelConrolEquipment : public Component {
    DESCRIBED(ModelConrolEquipment)
public:
    Ref<engine::Animator> m_animator; // of the shape that is shown
    Ref<SceneObject> m_shape;
    int32_t m_level = -1; // the number of that shape
    Ref<engine::TweenAnimation> m_animation;

    void init(int32_t level); // the stage, from 0
    bool PlayAnimation();     // of the evolution; false if the shape has none
    float getAnimationRebornTime() const;
    void PlayAniamtionComplete(); // how it stands afterwards

private:
    void collect();
    void restart();

    engine::OrderedMap<std::string, Ref<SceneObject>> shapes;
};

}
