/*
 * Holds the tree of scene objects with their activity, poses, rectangles and messages to
 * components. Pose setters store local values and call markMoved, which makes the object and all
 * below it stale and reports it to its watchers; world() computes a stale matrix only when asked,
 * parents first. Hence an up-to-date object has up-to-date parents, and markMoved may stop at a
 * stale one. Roots are listed in World::roots and other objects with their parent, while World
 * does the waking, sleeping and attaching.
 */
#include "engine/scene/scene_object.h"

#include "engine/base/log.h"
#include "engine/scene/world.h"

#include <algorithm>
#include <array>
#include <set>
#include <utility>

namespace engine {
namespace {

// For each watcher, what has moved since it last asked. These are Refs because an object may be
// gone by the time the list is taken.
std::array<std::vector<Ref<SceneObject>>, size_t(SceneObject::Watcher::Count)> movedObjects;

std::array<std::string, 32>& layerNames() {
    static std::array<std::string, 32> names{"Default"};
    return names;
}

// Those that were found unknown too: they are said once.
std::set<std::string, std::less<>>& knownTags() {
    static std::set<std::string, std::less<>> names;
    return names;
}

// "A/B/C" → "A", leaving "B/C"
std::string_view takeStep(std::string_view& path) {
    // Without a slash the whole path is the step and nothing is left, so "C" gives "C" and an
    // empty rest.
    const size_t slash = path.find('/');
    const std::string_view step = path.substr(0, slash);
    path.remove_prefix(slash == path.npos ? path.size() : slash + 1);
    return step;
}

// Depth first. An inactive object hides all that lies below it.
SceneObject* findActive(SceneObject& object, std::string_view name) {
    if (!object.isActive()) return nullptr;
    if (object.name() == name) return &object;
    for (int i = 0; i < object.childCount(); ++i)
        if (SceneObject* found = findActive(*object.child(i), name)) return found;
    return nullptr;
}

SceneObject* findActive(std::string_view name) {
    for (SceneObject* root : World::roots)
        if (SceneObject* found = findActive(*root, name)) return found;
    return nullptr;
}

}

SceneObject::SceneObject(std::string name) : name_(std::move(name)) {}
SceneObject::~SceneObject() = default;

SceneObject& SceneObject::create(std::string name, SceneObject* parent) {
    // What is made below a prototype becomes a prototype too, so updateActivity leaves it asleep.
    SceneObject& object = World::make(std::move(name), parent && parent->isPrototype_);
    object.place(parent);
    object.updateActivity();
    return object;
}

SceneObject& SceneObject::createPrototype(std::string name, SceneObject* parent) {
    SceneObject& object = World::make(std::move(name), true);
    if (parent) object.place(parent);
    return object;
}

void SceneObject::setTag(std::string tag) {
    // While no tags have been named the set is empty and any tag passes. An unknown tag is logged
    // but still set.
    if (tag != tag_ && !knownTags().empty() && knownTags().insert(tag).second)
        logError("There is no tag \"" + tag + "\"");
    tag_ = std::move(tag);
}

void SceneObject::setLayer(int layer, bool withChildren) {
    const auto wanted = static_cast<int8_t>(clamp(layer, 0, 31));
    if (std::exchange(layer_, wanted) != wanted) markMoved(); // who watches it looks again
    if (withChildren)
        for (SceneObject* child : children_) child->setLayer(layer, true);
}

void SceneObject::setLayer(std::string_view name, bool withChildren) {
    setLayer(layers::find(name), withChildren);
}

void SceneObject::setActive(bool active) {
    activeSelf_ = active;
    updateActivity();
}

void SceneObject::updateActivity() {
    if (isPrototype_) return;
    // The object's own flag is only a wish: a child with activeSelf_ set stays inactive while its
    // parent is, and keeps the flag for when the parent wakes.
    const bool active = activeSelf_ && !isEnding_ && (!parent_ || parent_->isActive_);
    if (active == isActive_) return;
    if (active)
        World::wake(*this);
    else
        World::sleep(*this);
}

void SceneObject::surviveSceneChange() {
    // Kept on the root, because a scene change ends or spares whole trees by looking at their
    // roots.
    root().survives_ = true;
}

// ---------------------------------------------------------------- tree

void SceneObject::place(SceneObject* parent) {
    // Only adds to the new list, so setParent takes the object off its old one first. A prototype
    // without parent goes into no list, and searches from the roots don't meet it.
    parent_ = parent;
    if (parent)
        (isCondemned_ ? parent->condemnedChildren_ : parent->children_).push_back(this);
    else if (!isPrototype_ && !isCondemned_)
        World::roots.push_back(this);
}

void SceneObject::setParent(SceneObject* parent, bool keepWorldPose) {
    if (parent == parent_) return;
    if (isEnding_) {
        logError("\"" + name_ + "\" can't be moved: it ends");
        return;
    }
    // isChildOf counts the object itself, so this also refuses to make it its own parent. A loop
    // here would leave root() and path() without an end.
    if (parent && parent->isChildOf(*this)) {
        logError("\"" + name_ + "\" can't become a child of \"" + parent->name_ + "\", which lies below it");
        return;
    }
    // Read while the old parents still apply; after place() the same calls would give the pose
    // under the new one.
    const Vector3 position = this->position(), scale = worldScale();
    const Quaternion rotation = this->rotation();
    World::unlist(*this);
    place(parent);
    markMoved();
    if (keepWorldPose) {
        const Vector3 outer = parent ? parent->worldScale() : Vector3::one();
        // The local scale is the world scale divided by the new parent's: 6 under a parent of 3
        // becomes 2. A parent scaled to 0 on an axis can't be made up for, so that axis gets 0.
        const auto ratio = [](float a, float b) { return b == 0 ? 0.0f : a / b; };
        setLocalScale({ratio(scale.x, outer.x), ratio(scale.y, outer.y), ratio(scale.z, outer.z)});
        setRotation(rotation);
        setPosition(position);
    }
    // Comes last, so that an object that wakes by the move is already in its new place and pose.
    updateActivity();
}

SceneObject& SceneObject::root() {
    SceneObject* object = this;
    while (object->parent_) object = object->parent_;
    return *object;
}

Found<SceneObject> SceneObject::child(int index) const {
    // An index out of range gives an empty result.
    return Found(index >= 0 && index < childCount() ? children_[static_cast<size_t>(index)] : nullptr);
}

// An object counts as a child of itself.
bool SceneObject::isChildOf(const SceneObject& other) const {
    for (const SceneObject* object = this; object; object = object->parent_)
        if (object == &other) return true;
    return false;
}

int SceneObject::siblingIndex() const {
    const auto& siblings = parent_ ? parent_->children_ : World::roots;
    // An object that isn't in the list, such as a prototype without parent, gets the list's size.
    return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void SceneObject::setSiblingIndex(int index) {
    auto& siblings = parent_ ? parent_->children_ : World::roots;
    // Taken out first, so the index counts among the others: in A, B, C, moving A to 1 gives B, A,
    // C. An object that isn't listed stays as it is.
    if (std::erase(siblings, this) == 0) return;
    const int place = clamp(index, 0, static_cast<int>(siblings.size()));
    siblings.insert(siblings.begin() + place, this);
}

const std::vector<SceneObject*>& SceneObject::roots() {
    return World::roots;
}

Found<SceneObject> SceneObject::find(std::string_view path) {
    std::string_view rest = path;
    const std::string_view first = takeStep(rest);
    // A single name is searched at any depth, roots in their order.
    if (rest.empty()) return Found(findActive(first));
    // A path may begin at any active object, roots first.
    for (SceneObject* root : World::roots)
        if (root->isActive_ && root->name_ == first)
            if (const auto found = root->child(rest); found && found->isActive_) return found;
    // The roots led nowhere. The first active object of that name, depth first, is the one other
    // start that is tried.
    const SceneObject* start = findActive(first);
    const auto found = start ? start->child(rest) : nullptr;
    return found && found->isActive_ ? found : nullptr;
}

Found<SceneObject> SceneObject::child(std::string_view path) const {
    const SceneObject* object = this;
    // An empty path gives the object itself, and ".." from a root gives nothing. Unlike find, this
    // also passes through and returns inactive objects.
    while (object && !path.empty()) {
        const std::string_view step = takeStep(path);
        if (step == "..") {
            object = object->parent_;
            continue;
        }
        const auto found = std::find_if(object->children_.begin(), object->children_.end(),
                                        [step](const SceneObject* child) { return child->name_ == step; });
        object = found == object->children_.end() ? nullptr : *found;
    }
    return Found(const_cast<SceneObject*>(object));
}

Found<SceneObject> SceneObject::findDepthFirst(std::string_view name, bool withSelf) {
    if (withSelf && name_ == name) return Found(this);
    for (SceneObject* child : children_)
        if (const auto found = child->findDepthFirst(name, true)) return found;
    return nullptr;
}

Found<SceneObject> SceneObject::findBreadthFirst(std::string_view name, bool withSelf) {
    if (withSelf && name_ == name) return Found(this);
    // The queue grows while it is read, so each level is searched in full before the next. The
    // loop goes by index because inserting may move the storage.
    std::vector<SceneObject*> queue = children_;
    for (size_t i = 0; i < queue.size(); ++i) {
        if (queue[i]->name_ == name) return Found(queue[i]);
        const std::vector<SceneObject*>& next = queue[i]->children_;
        queue.insert(queue.end(), next.begin(), next.end());
    }
    return nullptr;
}

std::string SceneObject::path() const {
    return parent_ ? parent_->path() + "/" + name_ : name_;
}

// ---------------------------------------------------------------- pose

void SceneObject::markMoved() {
    // All below is stale already, so several moves between two reads walk the tree once.
    if (isStale_) return;
    isStale_ = true;
    // Ends when no higher bit is left: a watched_ of binary 101 looks at 0, 1 and 2 and skips 1. A
    // bit in reported_ means that the object is already in that watcher's list, which keeps it
    // from being listed twice.
    for (int i = 0; watched_ >> i; ++i) {
        const uint8_t bit = static_cast<uint8_t>(1 << i);
        if (!(watched_ & bit) || reported_ & bit) continue;
        reported_ |= bit;
        movedObjects[static_cast<size_t>(i)].emplace_back(this);
    }
    for (SceneObject* child : children_) child->markMoved();
    // Condemned children still take their pose from this object, so they go stale with it.
    for (SceneObject* child : condemnedChildren_) child->markMoved();
}

void SceneObject::watchMoves(Watcher watcher) {
    const uint8_t bit = static_cast<uint8_t>(1 << static_cast<int>(watcher));
    if (watched_ & bit) return;
    watched_ |= bit;
    // Reported at once, so that a new watcher gets the object in its next takeMoved even if it
    // hasn't moved.
    reported_ |= bit;
    movedObjects[static_cast<size_t>(watcher)].emplace_back(this);
}

void SceneObject::takeMoved(Watcher watcher, std::vector<Ref<SceneObject>>& into) {
    into.clear();
    // The caller gets the full list, and its own emptied vector stays behind for the next moves,
    // which reuses the memory.
    std::swap(into, movedObjects[static_cast<size_t>(watcher)]);
    for (const Ref<SceneObject>& object : into) {
        if (!object) continue;
        object->reported_ &= static_cast<uint8_t>(~(1 << static_cast<int>(watcher)));
        object->world(); // only what is up to date reports its next move
    }
}

const Matrix& SceneObject::world() const {
    if (!isStale_) return world_;
    world_ = Matrix::pose(localPosition(), localRotation_, localScale_);
    worldRotation_ = localRotation_;
    if (parent_) {
        world_ = parent_->world() * world_;
        // The call of the parent's world() just before has also renewed its worldRotation_, so the
        // field can be read directly.
        worldRotation_ = parent_->worldRotation_ * localRotation_;
    }
    isStale_ = false;
    return world_;
}

Quaternion SceneObject::rotation() const {
    world();
    return worldRotation_;
}

Vector3 SceneObject::worldScale() const {
    if (!parent_) return localScale_;
    const Matrix& matrix = world();
    const Quaternion back = worldRotation_.inverse();
    // Turned back by the world rotation, each column lies along its own axis, where its component
    // is the scale. Unlike a length, this keeps the sign of a mirrored axis.
    return {(back * matrix.column(0)).x, (back * matrix.column(1)).y, (back * matrix.column(2)).z};
}

void SceneObject::setPosition(Vector3 position) {
    setLocalPosition(parent_ ? parent_->pointToLocal(position) : position);
}

void SceneObject::setRotation(Quaternion rotation) {
    // World rotation is the parent's times the local one, so the parent's inverse on the left
    // leaves the local one.
    setLocalRotation(parent_ ? parent_->rotation().inverse() * rotation.normalized() : rotation);
}

Vector3 SceneObject::localPosition() const {
    if (!layout_) return localPosition_;
    const Rect outer = parent_ ? parent_->rect() : Rect{};
    const Vector2 anchor =
        layout_->anchorMin + Vector2{(layout_->anchorMax.x - layout_->anchorMin.x) * layout_->pivot.x,
                                     (layout_->anchorMax.y - layout_->anchorMin.y) * layout_->pivot.y};
    // The anchor is a point in the parent's rectangle: with x -100, width 200 and anchors 0 and 1
    // at pivot 0.5, it lies at -100 + 200 * 0.5 = 0, and an anchoredPosition of 10 gives x = 10.
    return {outer.x + outer.width * anchor.x + layout_->anchoredPosition.x,
            outer.y + outer.height * anchor.y + layout_->anchoredPosition.y, localPosition_.z};
}

void SceneObject::setLocalPosition(Vector3 position) {
    // With a layout x and y follow from the anchors, so the difference goes into anchoredPosition:
    // at x = 10, asking for 25 adds 15. Only z is read from localPosition_ then.
    if (layout_) {
        const Vector3 now = localPosition();
        layout_->anchoredPosition += Vector2{position.x - now.x, position.y - now.y};
    }
    localPosition_ = position;
    markMoved();
}

void SceneObject::setLocalRotation(Quaternion rotation) {
    localRotation_ = rotation.normalized();
    markMoved();
}

void SceneObject::setLocalScale(Vector3 scale) {
    localScale_ = scale;
    markMoved();
}

void SceneObject::setRight(Vector3 direction) {
    // A direction without length gives no rotation and leaves the present one.
    if (direction.normalized().lengthSquared() > 0)
        setRotation(Quaternion::fromTo(Vector3::right(), direction));
}

void SceneObject::setForward(Vector3 direction) {
    if (direction.normalized().lengthSquared() > 0) setRotation(Quaternion::lookRotation(direction));
}

void SceneObject::lookAt(Vector3 point, Vector3 up) {
    const Vector3 way = point - position();
    if (way.normalized().lengthSquared() > 0) setRotation(Quaternion::lookRotation(way, up));
}

void SceneObject::move(Vector3 way, bool inOwnAxes) {
    setPosition(position() + (inOwnAxes ? rotation() * way : way));
}

void SceneObject::turn(Vector3 degrees, bool inOwnAxes) {
    const Quaternion turn = Quaternion::euler(degrees);
    // A turn multiplied on the right is about the object's own axes, on the left about the
    // world's.
    if (inOwnAxes)
        setLocalRotation(localRotation_ * turn);
    else
        setRotation(turn * rotation());
}

void SceneObject::turnAround(Vector3 point, Vector3 axis, float degrees) {
    const Quaternion turn = Quaternion::angleAxis(degrees, axis);
    // The offset from the point is turned, then the object itself by as much, so it keeps facing
    // the point as before: from (2, 0, 0), half a turn about the y axis through the origin leads
    // to (-2, 0, 0).
    setPosition(point + turn * (position() - point));
    setRotation(turn * rotation());
}

// ---------------------------------------------------------------- rectangle

const RectLayout& SceneObject::layout() const {
    // What an object without a layout reports. setAnchoredPosition and setSizeDelta start from a
    // copy of it, so calling them gives the object a layout.
    static const RectLayout none{{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0.5f}, {}, {0, 0}};
    return layout_ ? *layout_ : none;
}

void SceneObject::setLayout(const RectLayout& layout) {
    if (layout_)
        *layout_ = layout;
    else
        layout_ = std::make_unique<RectLayout>(layout);
    // Children place themselves by this rectangle, so their poses go stale too, even if this
    // object stays where it is.
    markMoved();
}

void SceneObject::setAnchoredPosition(Vector2 position) {
    RectLayout changed = layout();
    changed.anchoredPosition = position;
    setLayout(changed);
}

void SceneObject::setSizeDelta(Vector2 size) {
    RectLayout changed = layout();
    changed.sizeDelta = size;
    setLayout(changed);
}

Rect SceneObject::rect() const {
    if (!layout_) return {};
    Vector2 size = layout_->sizeDelta;
    const Vector2 span = layout_->anchorMax - layout_->anchorMin;
    // Where the anchors lie apart, their share of the parent's size is added: a span of 0.5 in a
    // width of 400 and a sizeDelta of 20 make 220. Where they coincide, sizeDelta is the size.
    if (parent_ && (span.x != 0 || span.y != 0)) {
        const Rect outer = parent_->rect();
        size += Vector2{outer.width * span.x, outer.height * span.y};
    }
    // The pivot is the origin of the rectangle: a width of 200 with pivot 0.5 begins at x = -100.
    return {-layout_->pivot.x * size.x, -layout_->pivot.y * size.y, size.x, size.y};
}

void SceneObject::setSize(Vector2 size) {
    const Rect now = rect();
    // Changes sizeDelta by what is missing, since the parent's share stays: with a sizeDelta of 20
    // and a width of 220, asking for 300 sets 100.
    setSizeDelta(sizeDelta() + size - now.size());
}

// ---------------------------------------------------------------- components and messages

Component& SceneObject::add(const Class& type) {
    // The cast below holds only for classes derived from Component, and one without a create
    // function can't be made.
    if (!type.create || !type.isA(Describe::of<Component>()))
        throw Missing(std::string(type.name) + " can't be added to an object");
    auto& component = static_cast<Component&>(*type.toObject(type.create()));
    World::attach(*this, component, type);
    // Attached first, so that it belongs to its object when it is raised. On an inactive object it
    // isn't raised here.
    if (isActive_) World::raise(component);
    return component;
}

bool SceneObject::send(std::string_view method, const Value& argument, bool mustArrive) {
    bool arrived = false;
    // Handlers may change the list, so the size is read anew each time and empty places are
    // skipped. One receiver doesn't keep the message from the next.
    for (size_t i = 0; i < components_.size(); ++i)
        if (components_[i]) arrived |= callMethod(*components_[i], method, argument);
    if (!arrived && mustArrive) logError("\"" + path() + "\" has no receiver for " + std::string(method));
    return arrived;
}

bool SceneObject::sendUpwards(std::string_view method, const Value& argument, bool mustArrive) {
    bool arrived = false;
    // A handler may end this object; the Ref tells whether path() can still be asked.
    const Ref<SceneObject> start = this;
    for (SceneObject* object = this; object; object = object->parent_)
        arrived |= object->send(method, argument);
    if (!arrived && mustArrive && start)
        logError("\"" + path() + "\" has no receiver for " + std::string(method));
    return arrived;
}

// ---------------------------------------------------------------- tags and layers

void tags::name(std::initializer_list<std::string_view> names) {
    // Fills the set, which turns on the check in setTag.
    knownTags().insert("Untagged");
    knownTags().insert(names.begin(), names.end());
}

void layers::name(int layer, std::string name) {
    // A number outside 0 to 31 throws std::out_of_range; a negative one becomes a huge size_t and
    // is caught too.
    layerNames().at(static_cast<size_t>(layer)) = std::move(name);
}
std::string layers::nameOf(int layer) {
    return layerNames().at(static_cast<size_t>(layer));
}

int layers::find(std::string_view name) {
    const auto& names = layerNames();
    const auto found = std::find(names.begin(), names.end(), name);
    if (found != names.end()) return static_cast<int>(found - names.begin());
    logError("There is no layer \"" + std::string(name) + "\"");
    // An unknown name falls back to layer 0.
    return 0;
}

LayerMask layers::mask(std::initializer_list<std::string_view> names) {
    LayerMask mask{0};
    // One bit for each layer: layers 0 and 3 give 1 + 8 = 9.
    for (std::string_view name : names) mask.bits |= 1u << find(name);
    return mask;
}

}
