/*
 * Gives a record that is part of another one an object of its own. Creation goes from the record
 * to the object: pose, encoded text, name, nested objects and, for two kinds of group, a component
 * that sets the group up. After that, each authoring frame goes from the object to the record
 * through the base class, and HoldPlace then resets the parts of the pose that nothing keeps.
 * While the game plays, only the resetting is done.
 */
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/track/data/data_serializer.h"
#include "game/track/mesh/authoring/custom_data_serializable_behavior.h"
#include "game/track/mesh/authoring/data_serializable_array_behavior.h"
#include "game/track/mesh/authoring/reflection_utils.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {

// The record itself isn't a described field; Init decodes it from encodedData with the factory
// named here.
DESCRIBE(DataSerializableProxyBehavior, DataSerializableBehavior, FIELDS(factoryReflectionType))

const IDataSerializableFactory* DataSerializableProxyBehavior::GetFactory() const {
    return IDataSerializableFactory::find(factoryReflectionType);
}

DataSerializableProxyBehavior& DataSerializableProxyBehavior::CreateDataSerializableProxy(
    SceneObject& parent, std::shared_ptr<IDataSerializable> record, const IDataSerializableFactory& factory,
    const std::string& name) {
    engine::logGame("addcomponent11111111");
    SceneObject& place = SceneObject::create(name, &parent);
    const auto valueOf = [&]<class T>(const char* field, T otherwise) {
        return ReflectionUtils::GetFieldValue<T>(record.get(), field, otherwise);
    };
    place.setLocalPosition(valueOf("position", Vector3{}));
    place.setLocalRotation(valueOf("rotation", Quaternion{}));
    place.setLocalScale(valueOf("scale", Vector3::one()));
    auto& proxy = place.add<DataSerializableProxyBehavior>();
    // Factory and record must both be set before the next steps: SaveEncodedData gives an empty
    // text if either is missing, and UpdateName takes the type from the record.
    proxy.factoryReflectionType = factory.Name();
    proxy.dataSerializable = record;
    proxy.encodedData = proxy.SaveEncodedData();
    proxy.UpdateName();
    engine::logGame(engine::str("addcomponent2222222", factory.Name()));
    if (!record) return proxy;
    static_cast<DataSerializableBehavior&>(proxy).CreateProxyGameObjects();
    // Comes after the nested objects have been created, so the group component finds them in
    // place.
    if (proxy.factoryReflectionType == "ObstacleGroupFactory")
        place.add<ObstacleGroup>().TransObstacleGroup();
    else if (proxy.factoryReflectionType == "BuildGroupFactory")
        place.add<BuildGroup>().TransBuildGroup();
    return proxy;
}

// Passes over proxies, so a record nested several levels deep reports to the behaviour at the top,
// not to the proxy directly above. Containers are passed over as well, since they aren't
// DataSerializableBehaviors.
DataSerializableBehavior* DataSerializableProxyBehavior::FindOwner(const SceneObject& start) {
    for (const SceneObject* above = start.parent(); above; above = above->parent()) {
        const auto behavior = above->get<DataSerializableBehavior>();
        if (behavior && !dynamic_cast<const DataSerializableProxyBehavior*>(behavior.get())) return behavior;
    }
    return nullptr;
}

bool DataSerializableProxyBehavior::IsInsideArray() const {
    return object().parent() && object().parent()->get<DataSerializableArrayBehavior>();
}

void DataSerializableProxyBehavior::UpdateName() {
    if (!IsInsideArray()) return;
    // Decodes first, so that "null" is used only when there really is no record. The number stays
    // and the rest is replaced: "4-Foo" becomes "4-Bar" once the record is a Bar.
    Init();
    object().setName(engine::str(DataSerializableArrayBehavior::NumberOf(object().name()), "-",
                                 dataSerializable ? engine::classOf(*dataSerializable).name : "null"));
}

void DataSerializableProxyBehavior::UpdateInEditor() {
    DataSerializableBehavior::UpdateInEditor();
    // Asked for after the base step, which may have put in a record of another type.
    HoldPlace(GetCustomDataSerializableBehavior());
}

void DataSerializableProxyBehavior::onFrame() {
    // In play no custom behaviour is consulted and nothing is written to the record; its fields
    // alone decide what stays.
    engine::frame::isPlaying() ? HoldPlace(nullptr) : UpdateInEditor();
}

void DataSerializableProxyBehavior::HoldPlace(const CustomDataSerializableBehavior* custom) {
    // An entry without a record keeps whatever pose it was given.
    if (!dataSerializable) return;
    // A custom behaviour decides alone if there is one; otherwise a part stays if the record has a
    // field of that name and type. With only a position field, the position stays, the scale
    // returns to one and the rotation to its default. The second argument serves only to deduce
    // the type.
    const auto isKept = [&]<class T>(const char* field, const T&, bool isManaged) {
        return custom ? isManaged : ReflectionUtils::GetField<T>(dataSerializable.get(), field) != nullptr;
    };
    SceneObject& place = object();
    if (!isKept("position", Vector3{}, custom && custom->UseTransformPosition())) place.setLocalPosition({});
    if (!isKept("scale", Vector3{}, custom && custom->UseTransformScale()))
        place.setLocalScale(Vector3::one());
    if (!isKept("rotation", Quaternion{}, custom && custom->UseTransformRotation()))
        place.setLocalRotation({});
}

}
