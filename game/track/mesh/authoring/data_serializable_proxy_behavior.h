#pragma once

#include "game/track/mesh/authoring/data_serializable_behavior.h"

namespace game {

// Carries a record that is part of another one, such as a plan of a road piece.
class DataSerializableProxyBehavior : public DataSerializableBehavior {
    DESCRIBED(DataSerializableProxyBehavior)
public:
    std::string factoryReflectionType; // name of the record's factory
    std::shared_ptr<IDataSerializable> dataSerializable;

    const IDataSerializableFactory* GetFactory() const override;
    std::shared_ptr<IDataSerializable> GetDataSerializable() const override { return dataSerializable; }
    void SetDataSerializable(std::shared_ptr<IDataSerializable> record) override {
        dataSerializable = record;
    }
};

}
