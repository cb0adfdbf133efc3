// How the records inside a record become objects, and objects records again.
#include "game/track/data/data_serializer.h"
#include "game/track/mesh/authoring/data_serializable_array_behavior.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/authoring/reflection_utils.h"

#include "engine/base/text.h"

namespace game {

using engine::Kind;

// Starts from an empty object, so nothing of an earlier record stays behind. Without a record the
// object simply ends up with no children.
void DataSerializableBehavior::CreateProxyGameObjects() {
    RemoveProxyGameObjects();
    if (const auto record = GetDataSerializable()) CreateProxyGameObjects(object(), *record);
}

void DataSerializableBehavior::RemoveProxyGameObjects() {
    while (object().childCount() > 0) engine::destroyNow(object().child(object().childCount() - 1));
}

// Gives one list field its child object and fills that with copies of the list's records. A hidden
// field gets none, and an empty list gets one only where authors may add to it.
static void createArrays(SceneObject& obj, const DataSerializableArrayInfo& info) {
    const engine::Type& list = info.field->type();
    const size_t size = list.list->size(info.place);
    if (!info.visible || (size == 0 && !info.editable)) return;
    const auto existing = obj.child(info.niceFieldName);
    const bool isArray2 = info.elementType->kind == Kind::List;
    // Rows of a list of lists are only ever appended below, so an old object has to go first, or
    // its rows would stay in front of the new ones. A plain list keeps its object and is filled
    // again.
    if (existing && isArray2) engine::destroyNow(existing);
    auto* array = existing && !isArray2 ? existing->get<DataSerializableArrayBehavior>().get() : nullptr;
    if (!array)
        array = &DataSerializableArrayBehavior::CreateDataSerializableArray(obj, *info.factory,
                                                                            info.niceFieldName, isArray2);
    if (!isArray2)
        return array->CreateProxyGameObjects(ReflectionUtils::GetRecords(list, info.place, *info.factory));
    // One inner array per row: a list with rows of 2 and 3 records gives two child arrays, filled
    // with 2 and 3 records.
    for (size_t i = 0; i < size; ++i)
        array->AddEmptyArray().CreateProxyGameObjects(
            ReflectionUtils::GetRecords(*info.elementType, list.list->at(info.place, i), *info.factory));
}

void DataSerializableBehavior::CreateProxyGameObjects(SceneObject& obj, IDataSerializable& record) {
    for (const auto& info : ReflectionUtils::GetArrayFields(record)) createArrays(obj, info);
    for (const auto& info : ReflectionUtils::GetNonInlineFields(record)) {
        // The proxy works on a copy. What authors change there reaches the owner's record only
        // through SaveProxyGameObjects.
        const auto nested = ReflectionUtils::GetCopy(info.Nested(), *info.factory);
        const auto existing = obj.child(info.niceFieldName);
        if (!existing) {
            DataSerializableProxyBehavior::CreateDataSerializableProxy(obj, nested, *info.factory,
                                                                       info.niceFieldName);
            continue;
        }
        // An object that is already there takes the new copy first, and the walk then goes down
        // into that same copy, so objects and record match at each depth.
        existing->get<DataSerializableProxyBehavior>()->SetDataSerializable(nested);
        CreateProxyGameObjects(*existing, *nested);
    }
}

void DataSerializableBehavior::SaveProxyGameObjects(bool isSaveButton) {
    if (const auto record = GetDataSerializable()) SaveProxyGameObjects(object(), *record, isSaveButton);
}

void DataSerializableBehavior::SaveProxyGameObjects(SceneObject& obj, IDataSerializable& record,
                                                    bool isSaveButton) {
    for (const auto& info : ReflectionUtils::GetArrayFields(record)) {
        const auto child = obj.child(info.niceFieldName);
        const auto array = child ? child->get<DataSerializableArrayBehavior>() : nullptr;
        // A field without an array object, such as a hidden one, keeps the list it has stored.
        if (!array) continue;
        const engine::Type& list = info.field->type();
        if (!array->isArray2) {
            ReflectionUtils::SetRecords(list, info.place, array->SaveProxyGameObjects(isSaveButton));
            continue;
        }
        // The child objects decide how many rows there are, so rows added or removed in the scene
        // carry over. The resize must come before the loop, which asks for the place of each row.
        list.list->resize(info.place, static_cast<size_t>(child->childCount()));
        size_t row = 0;
        for (SceneObject* inner : child->children())
            ReflectionUtils::SetRecords(
                *info.elementType, list.list->at(info.place, row++),
                inner->get<DataSerializableArrayBehavior>()->SaveProxyGameObjects(isSaveButton));
    }
    for (const auto& info : ReflectionUtils::GetNonInlineFields(record)) {
        const auto child = obj.child(info.niceFieldName);
        const auto proxy = child ? child->get<DataSerializableProxyBehavior>() : nullptr;
        if (!proxy) continue;
        // The order matters: the proxy brings its record up to date, the objects below it are
        // saved into that record, and only then is the record copied into the owner. Copying
        // earlier would lose the deeper changes.
        proxy->UpdateData();
        const auto nested = proxy->GetDataSerializable();
        if (!nested) continue;
        SaveProxyGameObjects(*child, *nested, isSaveButton);
        info.Nested().SetData(*nested);
    }
}

// Compares the field's own name, not the nice one its object bears. The lists of nested records
// are searched too, by their inner name, and the first match decides, even if it has no object.
DataSerializableArrayBehavior* DataSerializableBehavior::GetArrayBehavior(std::string_view fieldName) {
    const auto record = GetDataSerializable();
    if (!record) return nullptr;
    for (const auto& info : ReflectionUtils::GetArrayFields(*record)) {
        if (info.field->name != fieldName) continue;
        const auto child = object().child(info.niceFieldName);
        return child ? child->get<DataSerializableArrayBehavior>().get() : nullptr;
    }
    return nullptr;
}

}
