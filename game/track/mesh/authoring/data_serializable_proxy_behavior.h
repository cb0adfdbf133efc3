#pragma once

#include "game/track/mesh/authoring/data_serializable_behavior.h"

namespace game {

// Carries a record that is part of another one, such as a plan of a road piece.
class DataSerializableProxyBehavior : public DataSerializableBehavior {
    DESCRIBED(DataSerializableProxyBehavior)
public:
    std::string factoryReflectionType; // name of the record's factory
    std::shared_ptr<IDataSerializable> dataSerializable;

    // Where the record says, with what is nested in it. The record may be none.
    static DataSerializableProxyBehavior&
    CreateDataSerializableProxy(SceneObject& parent, std::shared_ptr<IDataSerializable> record,
                                const IDataSerializableFactory& factory, const std::string& name);
    // Above an object, the nearest behaviour that isn't a proxy.
    static DataSerializableBehavior* FindOwner(const SceneObject& start);

    const IDataSerializableFactory* GetFactory() const override;
    std::shared_ptr<IDataSerializable> GetDataSerializable() const override { return dataSerializable; }
    void SetDataSerializable(std::shared_ptr<IDataSerializable> record) override {
        dataSerializable = record;
    }
    DataSerializableBehavior* GetParentDataSerializableBehavior() const override {
        return FindOwner(object());
    }
    bool IsInsideArray() const;
    // In a container: its number and the kind of its record.
    void UpdateName();
    // What of its place no record keeps goes back.
    void UpdateInEditor() override;

protected:
    void onFrame() override;

private:
    void HoldPlace(const CustomDataSerializableBehavior* custom);
};

}
