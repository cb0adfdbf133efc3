#pragma once

#include "game/engine.h"
#include "game/track/data/record.h"

namespace game {

class DataSerializableBehavior;
class DataSerializableProxyBehavior;
class IDataSerializableFactory;

// Holds the objects that stand for a list of records while somebody edits them. Their names begin with their
// numbers, which is their order.
class DataSerializableArrayBehavior : public Component {
    DESCRIBED(DataSerializableArrayBehavior)
public:
    static constexpr uint32_t extraHandlers = RunsInAuthoring;

    std::string factoryReflectionType;         // name of the records' factory
    std::vector<Ref<SceneObject>> knownChilds; // as the last step found them
    bool isArray2 = false;                     // its children are containers

    static DataSerializableArrayBehavior& CreateDataSerializableArray(SceneObject& parent,
                                                                      const IDataSerializableFactory& factory,
                                                                      const std::string& name, bool isArray2);
    const IDataSerializableFactory* GetFactory() const;
    void CreateProxyGameObjects(const Records<IDataSerializable>& records);
    void RemoveProxyGameObjects();
    Records<IDataSerializable> SaveProxyGameObjects(bool isSaveButton);

    // The number that a name begins with, or 0.
    static int32_t NumberOf(const std::string& name);
    // By these numbers: -1, 0 or 1.
    static int32_t ProxyObjectNameSorter(const DataSerializableProxyBehavior& a,
                                         const DataSerializableProxyBehavior& b);
    std::vector<DataSerializableProxyBehavior*> GetSortedProxies() const;
    // Its place among them, or -1.
    int32_t GetIndex(const DataSerializableBehavior& proxy) const;
    void RenameProxyGameObjects();
    // Behind the others. None without a factory.
    DataSerializableProxyBehavior* AddEmptyProxy();
    DataSerializableArrayBehavior& AddEmptyArray();
    // Whose record all of this belongs to.
    DataSerializableBehavior* GetParentDataSerializableBehavior() const;

    // One step of the authoring tool: saves when children have come or gone.
    void UpdateInEditor();

protected:
    void onFrame() override;

private:
    bool HaveChildrenChanged();
};

}
