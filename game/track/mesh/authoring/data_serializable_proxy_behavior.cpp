#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

#include "game/track/data/data_serializer.h"

namespace game {

DESCRIBE(DataSerializableProxyBehavior, DataSerializableBehavior, FIELDS(factoryReflectionType))

const IDataSerializableFactory* DataSerializableProxyBehavior::GetFactory() const {
    return IDataSerializableFactory::find(factoryReflectionType);
}

}
