#pragma once

#include "game/engine.h"

namespace game {

struct ObstacleSpecialConstantData;

// Where a plan puts an object of a template of its own, from "Obstacle/Special/".
class ObstacleSpecialConstant : public Component {
    DESCRIBED(ObstacleSpecialConstant)
public:
    std::string prefabName;

    std::shared_ptr<ObstacleSpecialConstantData> Serialize() const;
    void Deserialize(const ObstacleSpecialConstantData& data);
};

}
