/*
 * Turns a list of records into child objects and back, so that the list can be edited by copying,
 * moving or deleting objects. CreateProxyGameObjects makes a proxy for each record that is set,
 * and SaveProxyGameObjects collects the records again in the order of the numbers in the names. In
 * authoring, each frame compares the children with knownChilds. A difference renumbers the
 * proxies, makes the owning behaviour save its nested records and reports it as changed, so the
 * numbering must be right before anything is saved.
 */
#include "game/track/mesh/authoring/data_serializable_array_behavior.h"

#include "game/track/data/building_records.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(DataSerializableArrayBehavior, Component,
         FIELDS(factoryReflectionType, knownChilds, isArray2)
             METHODS(RemoveProxyGameObjects, RenameProxyGameObjects, UpdateInEditor))

DataSerializableArrayBehavior& DataSerializableArrayBehavior::CreateDataSerializableArray(
    SceneObject& parent, const IDataSerializableFactory& factory, const std::string& name, bool isArray2) {
    auto& array = SceneObject::create(name, &parent).add<DataSerializableArrayBehavior>();
    array.factoryReflectionType = factory.Name();
    array.isArray2 = isArray2;
    return array;
}

const IDataSerializableFactory* DataSerializableArrayBehavior::GetFactory() const {
    return IDataSerializableFactory::find(factoryReflectionType);
}

void DataSerializableArrayBehavior::CreateProxyGameObjects(const Records<IDataSerializable>& records) {
    const auto* factory = GetFactory();
    // Tested before the removal, so that an unknown factory leaves the present children alone.
    if (!factory) return;
    RemoveProxyGameObjects();
    // Empty entries get no object but still use up their number: records A, none, B give objects
    // numbered 0 and 2, which keeps their order.
    for (size_t i = 0; i < records.size(); ++i)
        if (records[i])
            DataSerializableProxyBehavior::CreateDataSerializableProxy(object(), records[i], *factory,
                                                                       engine::str(i));
}

// Takes away every child, not only proxies. The loop ends only because destroyNow detaches the
// child at once; a delayed removal would never bring the count to zero.
void DataSerializableArrayBehavior::RemoveProxyGameObjects() {
    while (object().childCount() > 0) engine::destroyNow(object().child(object().childCount() - 1));
}

Records<IDataSerializable> DataSerializableArrayBehavior::SaveProxyGameObjects(bool isSaveButton) {
    Records<IDataSerializable> records;
    for (DataSerializableProxyBehavior* proxy : GetSortedProxies()) {
        // A proxy that holds no record yet decodes it from its text here; one that still has none
        // is left out of the list.
        proxy->Init();
        const auto record = proxy->GetDataSerializable();
        if (!record) continue;
        // Only an explicit save captures what was placed below a plan, and it does so before the
        // nested records are collected. The saves that follow a changed child list pass false and
        // skip this.
        if (isSaveButton && proxy->object().childCount() > 0) {
            if (dynamic_cast<const ObstacleGroupData*>(record.get()))
                proxy->object().send("SerializeObstacles");
            else if (dynamic_cast<const BuildGroupData*>(record.get()))
                proxy->object().send("SerializeBuilds");
        }
        DataSerializableBehavior::SaveProxyGameObjects(proxy->object(), *record, isSaveButton);
        // The list shares the record with the proxy; it isn't a copy, so later edits through the
        // proxy reach it too.
        records.push_back(record);
    }
    return records;
}

// ---------------------------------------------------------------- names and order

int32_t DataSerializableArrayBehavior::NumberOf(const std::string& name) {
    // "12-Foo" gives 12. Without a dash, find returns npos and the whole name is parsed, so a bare
    // "7" gives 7.
    return engine::parseInt(name.substr(0, name.find('-')), 0);
}

int32_t DataSerializableArrayBehavior::ProxyObjectNameSorter(const DataSerializableProxyBehavior& a,
                                                             const DataSerializableProxyBehavior& b) {
    const int32_t first = NumberOf(a.object().name()), second = NumberOf(b.object().name());
    // Comparing instead of subtracting can't overflow. For 2 and 10 this is 0 - 1 = -1, so 2 comes
    // first, where sorting the names as text would put "10" first.
    return (first > second) - (first < second);
}

std::vector<DataSerializableProxyBehavior*> DataSerializableArrayBehavior::GetSortedProxies() const {
    std::vector<DataSerializableProxyBehavior*> proxies;
    for (SceneObject* child : object().children())
        if (const auto proxy = child->get<DataSerializableProxyBehavior>()) proxies.push_back(proxy);
    // Stable, because a copied object can carry the same number as its original; equal numbers
    // then keep the order of the children.
    std::ranges::stable_sort(proxies,
                             [](const auto* a, const auto* b) { return ProxyObjectNameSorter(*a, *b) < 0; });
    return proxies;
}

// Counts places in the sorted list and ignores the numbers themselves: proxies numbered 0, 2 and 5
// have the indices 0, 1 and 2.
int32_t DataSerializableArrayBehavior::GetIndex(const DataSerializableBehavior& proxy) const {
    const auto proxies = GetSortedProxies();
    const auto found = std::ranges::find(proxies, &proxy);
    return found == proxies.end() ? -1 : static_cast<int32_t>(found - proxies.begin());
}

void DataSerializableArrayBehavior::RenameProxyGameObjects() {
    const auto proxies = GetSortedProxies();
    for (size_t i = 0; i < proxies.size(); ++i) {
        // The bare number has to be set first, since UpdateName reads it back from the name and
        // adds the record's type. The order was fixed before the loop, so renaming can't disturb
        // it.
        proxies[i]->object().setName(engine::str(i));
        proxies[i]->UpdateName();
    }
}

DataSerializableProxyBehavior* DataSerializableArrayBehavior::AddEmptyProxy() {
    // Closes gaps first, so that the child count is a number behind all others: proxies 0, 1 and 2
    // are followed by 3.
    RenameProxyGameObjects();
    const auto* factory = GetFactory();
    if (!factory) return nullptr;
    const auto& types = factory->GetTypes();
    // With exactly one type to choose from, the record is made at once. Otherwise the proxy starts
    // without one and its name ends in "null".
    return &DataSerializableProxyBehavior::CreateDataSerializableProxy(
        object(), types.size() == 1 ? factory->GetInstance(types[0].type) : nullptr, *factory,
        engine::str(object().childCount()));
}

DataSerializableArrayBehavior& DataSerializableArrayBehavior::AddEmptyArray() {
    return CreateDataSerializableArray(object(), *GetFactory(),
                                       engine::str(object().childCount(), "-", object().name()), false);
}

DataSerializableBehavior* DataSerializableArrayBehavior::GetParentDataSerializableBehavior() const {
    return DataSerializableProxyBehavior::FindOwner(object());
}

// ---------------------------------------------------------------- editing

bool DataSerializableArrayBehavior::HaveChildrenChanged() {
    std::vector<Ref<SceneObject>> present;
    for (SceneObject* child : object().children())
        if (child->get<DataSerializableProxyBehavior>() || child->get<DataSerializableArrayBehavior>())
            present.emplace_back(child);
    // Only arrivals and departures count; renaming or reordering children doesn't. If knownChilds
    // is empty, the children already there count as new.
    const auto isGone = [&](const auto& known) { return std::ranges::find(present, known) == present.end(); };
    bool hasChanged = std::erase_if(knownChilds, isGone) > 0;
    for (const auto& child : present) {
        if (std::ranges::find(knownChilds, child) != knownChilds.end()) continue;
        knownChilds.push_back(child);
        hasChanged = true;
    }
    return hasChanged;
}

void DataSerializableArrayBehavior::onFrame() {
    if (!engine::frame::isPlaying()) UpdateInEditor();
}

void DataSerializableArrayBehavior::UpdateInEditor() {
    // The container stays at its parent's origin, so a child's local pose, which is what goes into
    // its record, is also its pose relative to the container's parent.
    object().setLocalPosition({});
    object().setLocalRotation({});
    object().setLocalScale(Vector3::one());
    if (!HaveChildrenChanged()) return;
    if (auto* owner = GetParentDataSerializableBehavior()) {
        // Copies get numbers of their own before the save reads the order.
        RenameProxyGameObjects();
        owner->SaveProxyGameObjects(false);
        owner->UpdateEncodedDataThroughSerializedObject();
    }
    // Proxies take their own step at once. Nested containers are named by their place in
    // knownChilds, in the same pattern that AddEmptyArray uses, such as "2-" and this object's
    // name.
    for (size_t i = 0; i < knownChilds.size(); ++i)
        if (const auto record = knownChilds[i]->get<DataSerializableBehavior>())
            record->UpdateInEditor();
        else
            knownChilds[i]->setName(engine::str(i, "-", object().name()));
}

}
