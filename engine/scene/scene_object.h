#pragma once

#include "engine/base/describe.h"
#include "engine/base/math.h"
#include "engine/base/ref.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Component;

// Where a rect transform lies in its parent's rectangle. All in canvas units.
struct RectLayout {
    Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vector2 anchoredPosition, sizeDelta{100, 100};
};

// A named thing in the scene: its pose, its place in the tree, its components. It is made by create() or
// clone() and ended by destroy(); keep it in a Ref.
class SceneObject final : public Object {
public:
    static SceneObject& create(std::string name, SceneObject* parent = nullptr);
    // For templates: lives in no scene, and none of its components ever comes up.
    static SceneObject& createPrototype(std::string name, SceneObject* parent = nullptr);
    ~SceneObject() override;

    const std::string& name() const { return name_; }
    void setName(std::string name) { name_ = std::move(name); }
    const std::string& tag() const { return tag_; }
    void setTag(std::string tag);
    int layer() const { return layer_; }
    void setLayer(int layer, bool withChildren = false);
    void setLayer(std::string_view name, bool withChildren = false);

    // The object's own flag, and whether all its ancestors are active too.
    bool activeSelf() const { return activeSelf_; }
    bool isActive() const { return isActive_; }
    void setActive(bool active);
    bool isPrototype() const { return isPrototype_; }
    // Destroyed at the end of this frame.
    bool isCondemned() const { return isCondemned_; }
    // Stays when the scene changes, with all its children. Acts on the root.
    void surviveSceneChange();
    bool survives() const { return survives_; }

    // --- tree
    Found<SceneObject> parent() const { return Found(parent_); }
    // What a handler takes out of a tree that ends lives on. What itself ends can't be moved any more.
    void setParent(SceneObject* parent, bool keepWorldPose = true);
    SceneObject& root();
    int childCount() const { return static_cast<int>(children_.size()); }
    Found<SceneObject> child(int index) const;
    // A list of its own: the children may be destroyed or moved meanwhile.
    std::vector<SceneObject*> children() const { return children_; }
    bool isChildOf(const SceneObject& other) const; // also true for itself
    int siblingIndex() const;
    void setSiblingIndex(int index); // beyond the end: last
    void setFirstSibling() { setSiblingIndex(0); }
    void setLastSibling() { setSiblingIndex(0x7fffffff); }

    // An active object anywhere in the scene, by name or by path "A/B/C" from a root.
    static Found<SceneObject> find(std::string_view path);
    // A child by name or path "A/B", inactive ones too. "" is the object itself, ".." its parent.
    Found<SceneObject> child(std::string_view path) const;
    Found<SceneObject> findDepthFirst(std::string_view name, bool withSelf = false);
    Found<SceneObject> findBreadthFirst(std::string_view name, bool withSelf = false);
    // "Root/Child/Leaf"
    std::string path() const;

    // --- pose
    Vector3 position() const { return world().position(); }
    Quaternion rotation() const;
    Vector3 eulerAngles() const { return rotation().eulerAngles(); }
    Vector3 worldScale() const;
    void setPosition(Vector3 position);
    void setRotation(Quaternion rotation);
    void setEulerAngles(Vector3 degrees) { setRotation(Quaternion::euler(degrees)); }
    void setPose(Vector3 position, Quaternion rotation) { setPosition(position), setRotation(rotation); }

    Vector3 localPosition() const;
    Quaternion localRotation() const { return localRotation_; }
    Vector3 localEulerAngles() const { return localRotation_.eulerAngles(); }
    Vector3 localScale() const { return localScale_; }
    void setLocalPosition(Vector3 position);
    void setLocalRotation(Quaternion rotation);
    void setLocalEulerAngles(Vector3 degrees) { setLocalRotation(Quaternion::euler(degrees)); }
    void setLocalScale(Vector3 scale);

    Vector3 right() const { return rotation() * Vector3::right(); }
    Vector3 up() const { return rotation() * Vector3::up(); }
    Vector3 forward() const { return rotation() * Vector3::forward(); }
    // A direction without length changes nothing.
    void setRight(Vector3 direction);
    void setForward(Vector3 direction);
    void lookAt(Vector3 point, Vector3 up = Vector3::up());
    void move(Vector3 way, bool inOwnAxes = true);
    void turn(Vector3 degrees, bool inOwnAxes = true);
    void turnAround(Vector3 point, Vector3 axis, float degrees);

    const Matrix& world() const;
    Vector3 pointToWorld(Vector3 p) const { return world().point(p); }
    Vector3 pointToLocal(Vector3 p) const { return world().inverse().point(p); }
    // Directions only turn; vectors are scaled too.
    Vector3 directionToWorld(Vector3 d) const { return rotation() * d; }
    Vector3 directionToLocal(Vector3 d) const { return rotation().inverse() * d; }
    Vector3 vectorToWorld(Vector3 v) const { return world().direction(v); }
    Vector3 vectorToLocal(Vector3 v) const { return world().inverse().direction(v); }

    // --- rectangle; without setLayout the object has none and `layout` is the default
    bool hasRect() const { return layout_ != nullptr; }
    const RectLayout& layout() const;
    void setLayout(const RectLayout& layout);
    Vector2 anchoredPosition() const { return layout().anchoredPosition; }
    void setAnchoredPosition(Vector2 position);
    Vector2 sizeDelta() const { return layout().sizeDelta; }
    void setSizeDelta(Vector2 size);
    // In local units around the pivot.
    Rect rect() const;
    // Keeps the anchors.
    void setSize(Vector2 size);

    // --- components
    template <class T> T& add() { return static_cast<T&>(add(Describe::of<T>())); }
    Component& add(const Class& type);
    template <class T> Found<T> get() const {
        for (Component* component : components_)
            if (T* found = as<T>(component)) return Found(found);
        return nullptr;
    }
    template <class T> T& getOrAdd() {
        const auto found = get<T>();
        return found ? *found : add<T>();
    }
    template <class T> std::vector<T*> getAll() const {
        std::vector<T*> result;
        for (Component* component : components_)
            if (T* found = as<T>(component)) result.push_back(found);
        return result;
    }
    template <class T> Found<T> getInParents() const {
        for (const SceneObject* object = this; object; object = object->parent_)
            if (const auto found = object->get<T>()) return found;
        return nullptr;
    }
    // On this object or below, depth-first in child order.
    template <class T> Found<T> getBelow(bool withInactive = false) const {
        if (!withInactive && !isActive_) return nullptr;
        if (const auto found = get<T>()) return found;
        for (SceneObject* child : children_)
            if (const auto found = child->getBelow<T>(withInactive)) return found;
        return nullptr;
    }
    template <class T> std::vector<T*> getAllBelow(bool withInactive = false) const {
        std::vector<T*> result;
        collectBelow(result, withInactive);
        return result;
    }
    // First or all active ones in the scene.
    template <class T> static Found<T> findComponent() {
        for (SceneObject* root : roots())
            if (const auto found = root->getBelow<T>()) return found;
        return nullptr;
    }
    template <class T> static std::vector<T*> findComponents() {
        std::vector<T*> result;
        for (SceneObject* root : roots()) root->collectBelow(result, false);
        return result;
    }
    // May hold empty places where components were removed this frame.
    const std::vector<Component*>& components() const { return components_; }
    static const std::vector<SceneObject*>& roots();

    // --- messages: to every component of this object that has the method, also when it is inactive.
    // False when none has it.
    bool send(std::string_view method, const Value& argument = {}, bool mustArrive = false);
    // To this object, then to each parent.
    bool sendUpwards(std::string_view method, const Value& argument = {}, bool mustArrive = false);

    // Parts of the engine that keep poses of their own (physics, drawing) watch objects and take the list of
    // those that moved since they last asked.
    enum class Watcher : uint8_t { Physics, Drawing, Count };
    void watchMoves(Watcher watcher);
    static void takeMoved(Watcher watcher, std::vector<Ref<SceneObject>>& into);

private:
    friend class Component;
    friend class World;

    explicit SceneObject(std::string name);
    template <class T> static T* as(Component* component);
    template <class T> void collectBelow(std::vector<T*>& result, bool withInactive) const {
        if (!withInactive && !isActive_) return;
        for (Component* component : components_)
            if (T* found = as<T>(component)) result.push_back(found);
        for (SceneObject* child : children_) child->collectBelow(result, withInactive);
    }
    void markMoved();
    void place(SceneObject* parent);
    void updateActivity();

    std::string name_, tag_ = "Untagged";
    SceneObject* parent_ = nullptr;
    std::vector<SceneObject*> children_, condemnedChildren_;
    std::vector<Component*> components_;

    Vector3 localPosition_, localScale_{1, 1, 1};
    Quaternion localRotation_;
    std::unique_ptr<RectLayout> layout_;
    mutable Matrix world_;
    mutable Quaternion worldRotation_;
    mutable bool isStale_ = true;

    uint8_t watched_ = 0, reported_ = 0;
    int8_t layer_ = 0;
    bool activeSelf_ = true, isActive_ = false, isPrototype_ = false, isCondemned_ = false, survives_ = false;
    bool isEnding_ = false;       // stays asleep and where it is
    SceneObject* copy_ = nullptr; // while a clone is made
};

// Copies an object or template with all below it. The copy is named name + "(Clone)", keeps the active flag,
// and its inner references point into itself.
SceneObject& clone(const SceneObject& source, SceneObject* parent = nullptr, bool keepWorldPose = false);
SceneObject& clone(const SceneObject& source, Vector3 position, Quaternion rotation,
                   SceneObject* parent = nullptr);
// Copies the component's object and returns the component's copy.
template <class T> T& cloneOf(const T& component, SceneObject* parent = nullptr);

// At the end of the frame, or after scaled seconds. Until then the target goes on working.
void destroy(SceneObject* object, float seconds = 0);
void destroy(Component* component, float seconds = 0);
void destroyNow(SceneObject* object);
void destroyNow(Component* component);

// What objects can be tagged as. An unknown tag is an error line, once; without any names all are fine.
namespace tags {
void name(std::initializer_list<std::string_view> names);
}

// Layers are numbers 0 to 31 with names.
namespace layers {
void name(int layer, std::string name);
std::string nameOf(int layer);
// An unknown name is an error line and layer 0.
int find(std::string_view name);
LayerMask mask(std::initializer_list<std::string_view> names);
}

}
