#pragma once

#include "game/engine.h"
#include "game/track/data/record.h"

namespace game {

class DataSerializableArrayBehavior;
class IDataSerializableFactory;
struct CustomDataSerializableBehavior;

// Carries a record in a template or scene, as Base64 text. It is there as soon as the object is. The rest
// serves the authoring tool; nothing of it runs in the game.
class DataSerializableBehavior : public Component {
    DESCRIBED(DataSerializableBehavior)
public:
    static constexpr uint32_t extraHandlers = RunsInAuthoring;

    std::string encodedData;
    bool isShowGizmos = false;

    // Called with each behaviour whose record has changed; stores its SaveEncodedData.
    using EditorEvent = void (*)(DataSerializableBehavior&);
    static inline EditorEvent editorEvent = nullptr;

    DataSerializableBehavior();
    ~DataSerializableBehavior() override;

    virtual const IDataSerializableFactory* GetFactory() const { return nullptr; }
    virtual std::shared_ptr<IDataSerializable> GetDataSerializable() const { return nullptr; }
    virtual void SetDataSerializable(std::shared_ptr<IDataSerializable>) {}

    // Decodes, unless there is a record.
    void Init();
    // Leaves no record when the text holds none.
    void LoadEncodedData(const std::string& text);
    void UpdateData() { LoadEncodedData(encodedData); }
    std::string SaveEncodedData();

    // Shows the nested records as objects below this one, so that they can be moved, copied and deleted.
    void CreateProxyGameObjects();
    static void CreateProxyGameObjects(SceneObject& obj, IDataSerializable& record);
    void RemoveProxyGameObjects();
    // Back into the record. With isSaveButton plans capture what was placed below them.
    void SaveProxyGameObjects(bool isSaveButton);
    static void SaveProxyGameObjects(SceneObject& obj, IDataSerializable& record, bool isSaveButton);
    // The container of a field's records, or none.
    DataSerializableArrayBehavior* GetArrayBehavior(std::string_view fieldName);

    // One step of the authoring tool: takes over how the object has been moved, and reports what has changed.
    virtual void UpdateInEditor();
    void UpdateEncodedDataThroughSerializedObject();
    // Copies the object's local pose into the record's fields of the same names.
    void UpdateDataFromTransform(IDataSerializable* record, bool& isDirty) const;
    void OnGUI();
    virtual void OnDrawGizmos();
    virtual void OnDrawGizmosSelected();

    // For records of some types; may be none. Another type of record needs another one.
    CustomDataSerializableBehavior* GetCustomDataSerializableBehavior();
    void UpdateCustomDataSerializableBehavior();

    // Whose record holds this one's, when it is shown as an object of its own.
    virtual DataSerializableBehavior* GetParentDataSerializableBehavior() const { return nullptr; }
    // Above an object, the nearest whose record is of that type.
    static DataSerializableBehavior* FindParentWithDataOfType(const engine::Class& type,
                                                              const SceneObject& start);
    DataSerializableBehavior* FindParentWithDataOfType(const engine::Class& type) const {
        return FindParentWithDataOfType(type, object());
    }
    template <class T> std::shared_ptr<T> FindParentDataWithDataOfType() const {
        const auto* found = FindParentWithDataOfType(engine::Describe::of<T>());
        return found ? std::static_pointer_cast<T>(found->GetDataSerializable()) : nullptr;
    }

    // "startPosition" as "Start Position".
    static std::string NiceFieldName(std::string_view name);

protected:
    void onWake() override { Init(); }
    void onFrame() override;

private:
    std::unique_ptr<CustomDataSerializableBehavior> lastCustomDataSerializableBehavior;
    const engine::Class* lastCustomType = nullptr;
};

}
