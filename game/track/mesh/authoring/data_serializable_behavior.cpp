/*
 * Keeps a record, its encoded text and the pose of its object in step. The record is decoded from
 * the text when there is none yet. In authoring, each frame copies the local pose into the record
 * and lets the custom behaviour for its type adjust it. If that changed something, the record is
 * set again and editorEvent is called for this behaviour and then for its parent. SaveEncodedData
 * goes the other way, from the nested objects through the record to text.
 */
#include "game/track/mesh/authoring/data_serializable_behavior.h"

#include "game/track/data/data_serializer.h"
#include "game/track/data/string_util.h"
#include "game/track/mesh/authoring/custom_data_serializable_behavior.h"
#include "game/track/mesh/authoring/reflection_utils.h"

#include "engine/base/log.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(DataSerializableBehavior, Component,
         FIELDS(encodedData, isShowGizmos) METHODS(UpdateData, RemoveProxyGameObjects))

std::unique_ptr<CustomDataSerializableBehavior>
CustomDataSerializableBehaviorFactory::GetCustomBehavior(const IDataSerializable* record) {
    // The first matching entry wins. Because isA also accepts derived types, an entry for a base
    // type can hide a more specific one that comes later in the list. No record means no
    // behaviour.
    for (const Entry* entry = record ? Entry::first : nullptr; entry; entry = entry->next)
        if (engine::classOf(*record).isA(entry->record())) return entry->make();
    return nullptr;
}

// Both are defined here because the header only declares CustomDataSerializableBehavior, and the
// unique_ptr needs the complete type to delete it.
DataSerializableBehavior::DataSerializableBehavior() = default;
DataSerializableBehavior::~DataSerializableBehavior() = default;

void DataSerializableBehavior::Init() {
    if (!GetDataSerializable()) UpdateData();
}

void DataSerializableBehavior::LoadEncodedData(const std::string& text) {
    const auto* factory = GetFactory();
    const std::string bytes = StringUtil::DecodeFrom64ToByteArray(text);
    // Without a factory or bytes the record is set to none, so that an earlier one doesn't outlive
    // the text it came from.
    SetDataSerializable(factory && !bytes.empty()
                            ? DataSerializer::Deserialize(bytes, *factory, "The record of " + object().path())
                            : nullptr);
}

std::string DataSerializableBehavior::SaveEncodedData() {
    const auto* factory = GetFactory();
    const auto record = GetDataSerializable();
    // Nested objects are written back first; otherwise the text would lack what was edited in
    // them.
    if (record) SaveProxyGameObjects(false);
    return factory && record ? StringUtil::EncodeTo64(DataSerializer::Serialize(*record, *factory)) : "";
}

void DataSerializableBehavior::onFrame() {
    if (!engine::frame::isPlaying()) UpdateInEditor();
}

void DataSerializableBehavior::UpdateInEditor() {
    // Must come before the record is read, as this call runs Init, which may be what decodes it.
    auto* custom = GetCustomDataSerializableBehavior();
    auto record = GetDataSerializable();
    if (!record) return;
    bool isDirty = false;
    UpdateDataFromTransform(record.get(), isDirty);
    // Runs after the pose was copied, so it sees where the object has been moved to, and may
    // return a different record.
    if (custom) record = custom->Update(*this, record, isDirty);
    if (!isDirty) return;
    SetDataSerializable(record);
    UpdateEncodedDataThroughSerializedObject();
    // A nested record is also part of its parent's text, so that text is out of date as well.
    if (auto* parent = GetParentDataSerializableBehavior())
        parent->UpdateEncodedDataThroughSerializedObject();
}

void DataSerializableBehavior::UpdateEncodedDataThroughSerializedObject() {
    // Nothing is stored here: encodedData changes only if the handler does it. Without a handler
    // the change is just logged as an error.
    editorEvent ? editorEvent(*this) : engine::logError("Editor event is not exist!!");
}

void DataSerializableBehavior::UpdateDataFromTransform(IDataSerializable* record, bool& isDirty) const {
    const auto take = [&](auto value, std::string_view name) {
        auto* field = ReflectionUtils::GetField<decltype(value)>(record, name);
        // A record without a field of this name ignores that part of the pose. Equal values leave
        // isDirty alone, so an object at rest isn't saved every frame.
        if (!field || *field == value) return;
        *field = value;
        isDirty = true;
    };
    take(object().localPosition(), "position");
    take(object().localScale(), "scale");
    take(object().localRotation(), "rotation");
}

void DataSerializableBehavior::UpdateCustomDataSerializableBehavior() {
    Init();
    const auto record = GetDataSerializable();
    const engine::Class* type = record ? &engine::classOf(*record) : nullptr;
    // The behaviour is kept as long as the type stays the same, even if the record is a new one,
    // and its Init isn't repeated. Losing the record makes the type null, which drops the
    // behaviour.
    if (type == lastCustomType) return;
    // Set before Init below, so that asking for the behaviour from within Init returns it and
    // doesn't start over.
    lastCustomType = type;
    lastCustomDataSerializableBehavior =
        CustomDataSerializableBehaviorFactory::GetCustomBehavior(record.get());
    if (lastCustomDataSerializableBehavior) lastCustomDataSerializableBehavior->Init(*this, *record);
}

CustomDataSerializableBehavior* DataSerializableBehavior::GetCustomDataSerializableBehavior() {
    UpdateCustomDataSerializableBehavior();
    return lastCustomDataSerializableBehavior.get();
}

void DataSerializableBehavior::OnGUI() {
    // A behaviour exists only while there is a record, so the record needs no test of its own here
    // or when drawing.
    if (auto* custom = GetCustomDataSerializableBehavior()) custom->OnGUI(*this, *GetDataSerializable());
}

void DataSerializableBehavior::OnDrawGizmos() {
    auto* custom = GetCustomDataSerializableBehavior();
    if (custom && isShowGizmos) custom->OnDrawGizmos(*this, *GetDataSerializable());
}

void DataSerializableBehavior::OnDrawGizmosSelected() {
    auto* custom = GetCustomDataSerializableBehavior();
    if (custom && isShowGizmos) custom->OnDrawGizmosSelected(*this, *GetDataSerializable());
}

DataSerializableBehavior* DataSerializableBehavior::FindParentWithDataOfType(const engine::Class& type,
                                                                             const SceneObject& start) {
    // Starts at the parent, so the object's own record is never the answer. Records of derived
    // types match too.
    for (const SceneObject* above = start.parent(); above; above = above->parent()) {
        const auto behavior = above->get<DataSerializableBehavior>();
        const auto record = behavior ? behavior->GetDataSerializable() : nullptr;
        if (record && engine::classOf(*record).isA(type)) return behavior;
    }
    return nullptr;
}

std::string DataSerializableBehavior::NiceFieldName(std::string_view name) {
    std::string nice;
    for (const char c : name) {
        const bool isUpper = c >= 'A' && c <= 'Z';
        // Each capital after the start gets a space, also within a run: "roadID" becomes "Road I
        // D".
        if (isUpper && !nice.empty()) nice += ' ';
        nice += nice.empty() && c >= 'a' && c <= 'z' ? static_cast<char>(c - 'a' + 'A') : c;
    }
    return nice;
}

}
