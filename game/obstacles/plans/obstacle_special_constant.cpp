/*
 * Copies a placed object's local position, rotation, scale and prefab name into a data record, and
 * back again. Serialize and Deserialize mirror each other field by field, so a field added to one
 * has to be added to the other.
 */
#include "game/obstacles/plans/obstacle_special_constant.h"

#include "game/track/data/obstacle_records.h"

namespace game {

DESCRIBE(ObstacleSpecialConstant, Component, FIELDS(prefabName) METHODS(Serialize))

std::shared_ptr<ObstacleSpecialConstantData> ObstacleSpecialConstant::Serialize() const {
    auto data = std::make_shared<ObstacleSpecialConstantData>();
    data->localPosition = object().localPosition();
    data->localRotation = object().localRotation();
    data->localScale = object().localScale();
    // Only the name is stored; Deserialize likewise sets the name and creates no object from it.
    data->prefabName = prefabName;
    return data;
}

void ObstacleSpecialConstant::Deserialize(const ObstacleSpecialConstantData& data) {
    object().setLocalPosition(data.localPosition);
    object().setLocalRotation(data.localRotation);
    object().setLocalScale(data.localScale);
    prefabName = data.prefabName;
}

}
