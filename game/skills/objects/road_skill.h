#pragma once

#include "game/engine.h"

namespace game {

class SkillRabbit;

// A skill that lies on the road: whoever takes it sends off what waits below `waiting`, each in its own way.
class RoadSkill : public Component {
    DESCRIBED(RoadSkill)
public:
    Ref<SceneObject> waiting;
    float reach = 90; // how far ahead shots look for obstacles

    void Use();

private:
    void Shoot(const std::vector<Ref<SkillRabbit>>& shots) const;
};

}
