/*
 * Brings components up and down as their objects wake, sleep and end, and runs their handlers
 * phase by phase. raise enters a component in the phase lists and queues its start; runStarts then
 * marks it started, without which runPhase skips it. Destruction takes three steps: condemn only
 * queues, runDestroys calls end, which runs the last handlers, and freeMemory deletes. Handlers
 * may create, move or end objects at any point, so loops go by index, hold Refs and look at the
 * flags again after each call.
 */
#include "engine/scene/world.h"

#include "engine/base/log.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <cassert>
#include <utility>

namespace engine {
namespace {

// The components of one phase in the order in which they came up.
struct PhaseList {
    struct Entry {
        uint64_t order;
        Component* component;
        bool operator<(const Entry& other) const { return order < other.order; }
    };
    // entries stays sorted by order, with no order twice. incoming is unsorted and joins it only
    // in tidy, so a running phase never sees entries grow or shift.
    std::vector<Entry> entries, incoming;
    bool hasHoles = false;

    // Finds holes too, since the order stays when the component is nulled. That lets add refill
    // the old place.
    Entry* find(uint64_t order) {
        const auto found = std::lower_bound(entries.begin(), entries.end(), Entry{order, nullptr});
        return found != entries.end() && found->order == order ? &*found : nullptr;
    }
    // Off and on again within a frame costs it no step.
    void add(uint64_t order, Component* component) {
        if (Entry* known = find(order))
            known->component = component;
        else
            incoming.push_back({order, component});
    }
    // Leaves a hole instead of erasing, because runPhase may be walking entries by index right
    // now. What is still in incoming is under no walk and can go at once.
    void remove(uint64_t order) {
        if (Entry* known = find(order)) {
            known->component = nullptr;
            hasHoles = true;
        } else {
            std::erase_if(incoming, [order](const Entry& entry) { return entry.order == order; });
        }
    }
    // Closes holes, then merges the newcomers in. With orders 1, 4, 7 where 4 is a hole, and 9, 3
    // incoming, the result is 1, 3, 7, 9. The sort is needed because a component switched on again
    // comes back with its old, lower order.
    void tidy() {
        if (hasHoles) std::erase_if(entries, [](const Entry& entry) { return !entry.component; });
        hasHoles = false;
        if (incoming.empty()) return;
        std::sort(incoming.begin(), incoming.end());
        const auto middle = static_cast<std::ptrdiff_t>(entries.size());
        entries.insert(entries.end(), incoming.begin(), incoming.end());
        std::inplace_merge(entries.begin(), entries.begin() + middle, entries.end());
        incoming.clear();
    }
};

PhaseList fixedSteps, frames, lateFrames, guis;
uint64_t nextOrder = 1;
// May name a component twice, when it went off and on before its start; runStarts skips the second
// by isStarted_.
std::vector<Ref<Component>> starting;

struct Deadline {
    Ref<Object> target;
    double time;
};
std::vector<Deadline> deadlines;
auto& condemned = *new std::vector<Ref<Object>>; // what the end of the program finds here counts as held
// Ended but not yet deleted. Handlers further up the call stack may still be running in these, so
// the memory stays until freeMemory.
auto& endedObjects = *new std::vector<SceneObject*>;
auto& endedComponents = *new std::vector<Component*>;
std::vector<Ref<SceneObject>> withHoles; // in their component lists

// Walks keep their objects here, so that steady running allocates nothing.
std::vector<Ref<SceneObject>> walked;

// A stretch of walked used like a stack: a walk begun inside a handler lies above the outer one
// and is cut off when it ends. If the outer holds places 0 to 2, a nested one starts at 3 and
// shrinks the list back to 3. The list may reallocate meanwhile, so keep indexes, not references
// into it.
struct Walk {
    size_t begin = walked.size(), end = begin;
    ~Walk() { walked.resize(begin); }
};

template <class Visit> void eachList(uint32_t handlers, Visit&& visit) {
    if (handlers & Component::FixedStep) visit(fixedSteps);
    if (handlers & Component::Frame) visit(frames);
    if (handlers & Component::LateFrame) visit(lateFrames);
    if (handlers & Component::Gui) visit(guis);
}

// Set as a high bit in the order, it sorts a component behind all those without it: order 5
// becomes 2^62 + 5. Among themselves the last runners keep the order in which they came up.
constexpr uint64_t lastRunners = uint64_t(1) << 62;

SceneObject* findLiving(const std::vector<SceneObject*>& objects) {
    for (SceneObject* object : objects)
        if (Ref<SceneObject>(object)) return object;
    return nullptr;
}

}

std::vector<SceneObject*>& World::roots = *new std::vector<SceneObject*>;

SceneObject& World::make(std::string name, bool isPrototype) {
    auto* object = new SceneObject(std::move(name));
    object->isPrototype_ = isPrototype;
    return *object;
}

// Changes the flags alone; no component comes up or goes down through it.
void World::setFlags(SceneObject& object, bool activeSelf, bool isPrototype) {
    object.activeSelf_ = activeSelf;
    object.isPrototype_ = isPrototype;
}

void World::attach(SceneObject& object, Component& component, const Class& type) {
    component.object_ = &object;
    component.class_ = &type;
    object.components_.push_back(&component);
}

// Marks the whole subtree active before the first handler runs, so that an onWake already finds
// its children active. The top's own flag and its parent's state are not looked at here; the
// caller answers for them.
void World::wake(SceneObject& top) {
    Walk walk;
    collectActive(top);
    raiseWalked(walk.begin);
}

// Turns templates into living objects. The prototype flag must be off before raiseWalked, as raise
// asserts it. All of them are placed and marked active first, so handlers of the first one can
// already find the last.
void World::release(const std::vector<SceneObject*>& prototypes) {
    const auto settle = [](auto& self, SceneObject& object) -> void {
        object.isPrototype_ = false;
        for (SceneObject* child : object.children_) self(self, *child);
    };
    Walk walk;
    for (SceneObject* object : prototypes) {
        unlist(*object);
        settle(settle, *object);
        object->place(nullptr);
        if (object->activeSelf_) collectActive(*object);
    }
    raiseWalked(walk.begin);
}

// Parents come before their children, and a child switched off hides all below it. Condemned
// children are included, because they go on working until they end.
void World::collectActive(SceneObject& object) {
    object.isActive_ = true;
    walked.emplace_back(&object);
    for (SceneObject* child : object.children_)
        if (child->activeSelf_) collectActive(*child);
    for (SceneObject* child : object.condemnedChildren_)
        if (child->activeSelf_) collectActive(*child);
}

// The end is fixed up front, since walks nested in handlers grow and shrink the list behind it.
// isActive_ is asked again before each component: a handler may have put the object back to sleep.
void World::raiseWalked(size_t begin) {
    const size_t end = walked.size();
    for (size_t i = begin; i < end; ++i) {
        SceneObject* object = walked[i];
        if (!object) continue;
        // Handlers may add components; those have come up by themselves.
        for (size_t k = 0; object->isActive_ && k < object->components_.size(); ++k)
            if (Component* component = object->components_[k]) raise(*component);
    }
}

// Clears the flags of the whole subtree first, then calls the handlers. It stops at an object that
// is already inactive, as nothing below that one can be active.
void World::sleep(SceneObject& top) {
    Walk walk;
    const auto collect = [](auto& self, SceneObject& object) -> void {
        if (!object.isActive_) return;
        object.isActive_ = false;
        walked.emplace_back(&object);
        for (SceneObject* child : object.children_) self(self, *child);
        for (SceneObject* child : object.condemnedChildren_) self(self, *child);
    };
    collect(collect, top);
    walk.end = walked.size();
    for (size_t i = walk.begin; i < walk.end; ++i) {
        SceneObject* object = walked[i];
        if (!object) continue;
        // When a handler wakes the object again, the remaining components stay on and its routines
        // are kept.
        for (size_t k = 0; !object->isActive_ && k < object->components_.size(); ++k)
            if (Component* component = object->components_[k]) lower(*component);
        if (!object->isActive_) endRoutinesOf(*object);
    }
}

// Wakes a component once in its life, even a disabled one, and switches it on if it is enabled and
// its object active. Calling it again on one that is on does nothing.
void World::raise(Component& component) {
    const Ref<Component> alive = &component;
    const uint32_t handlers = component.classOf().handlers;
    assert(component.object_ && !component.object_->isPrototype_);
    if (component.isEnding_) return;
    if (!frame::isPlaying() && !(handlers & Component::RunsInAuthoring)) return;
    if (!component.isUp_) {
        // Set before the handler, so that a raise from within onWake doesn't wake it a second
        // time.
        component.isUp_ = true;
        component.order_ = nextOrder++ | (handlers & Component::RunsLast ? lastRunners : 0);
        component.run("onWake", [](Component& c) { c.onWake(); });
        if (!alive) return;
    }
    if (component.isOn_ || !component.isEnabled_ || !component.object_->isActive_) return;
    component.isOn_ = true;
    // Listed before onEnabled runs, so that a handler which switches the component off again finds
    // the entries to remove.
    eachList(handlers, [&](PhaseList& list) { list.add(component.order_, &component); });
    if (!component.isStarted_) starting.emplace_back(&component);
    component.run("onEnabled", [](Component& c) { c.onEnabled(); });
}

// The counterpart of raise. isOn_ is cleared before the handler, so onDisabled comes once for each
// time the component was on. order_ and isUp_ stay, ready for the next raise.
void World::lower(Component& component) {
    if (!component.isOn_) return;
    component.isOn_ = false;
    eachList(component.classOf().handlers, [&](PhaseList& list) { list.remove(component.order_); });
    component.run("onDisabled", [](Component& c) { c.onDisabled(); });
}

void World::runStarts() {
    // Starts may make new objects, whose starts follow at once.
    for (size_t i = 0; i < starting.size(); ++i) {
        Component* component = starting[i];
        // One that is off now drops out of the list without a start; the next raise queues it
        // again because isStarted_ is still false.
        if (!component || !component->isOn_ || component->isStarted_) continue;
        // Set for components without a first-frame handler too, since runPhase waits for it.
        component->isStarted_ = true;
        if (component->has(Component::FirstFrame))
            component->run("onFirstFrame", [](Component& c) { c.onFirstFrame(); });
    }
    starting.clear();
}

void World::runPhase(Component::Handler phase) {
    PhaseList& list = phase == Component::FixedStep   ? fixedSteps
                      : phase == Component::Frame     ? frames
                      : phase == Component::LateFrame ? lateFrames
                                                      : guis;
    // The only place where entries changes its length. What comes up during the phase waits in
    // incoming for the next run, and what goes off is a hole and gets no step any more.
    list.tidy();
    for (size_t i = 0; i < list.entries.size(); ++i) {
        Component* component = list.entries[i].component;
        if (!component || !component->isStarted_) continue;
        switch (phase) {
        case Component::FixedStep:
            component->run("onFixedStep", [](Component& c) { c.onFixedStep(); });
            break;
        case Component::Frame:
            component->run("onFrame", [](Component& c) { c.onFrame(); });
            break;
        case Component::LateFrame:
            component->run("onLateFrame", [](Component& c) { c.onLateFrame(); });
            break;
        default:
            component->run("onGui", [](Component& c) { c.onGui(); });
        }
    }
}

void World::condemn(SceneObject& object) {
    if (object.isCondemned_ || object.isEnding_) return;
    object.isCondemned_ = true;
    // Out of its parent's list, but still below it: its pose and activity go on until the end.
    if (object.parent_) {
        std::erase(object.parent_->children_, &object);
        object.parent_->condemnedChildren_.push_back(&object);
    } else {
        std::erase(roots, &object);
    }
    condemned.emplace_back(&object);
}

void World::condemn(Component& component) {
    if (component.isCondemned_) return;
    component.isCondemned_ = true;
    condemned.emplace_back(&component);
}

// Looks in both lists of the parent, as a condemned child has moved from one to the other. parent_
// itself stays set.
void World::unlist(SceneObject& object) {
    if (object.parent_) {
        std::erase(object.parent_->children_, &object);
        std::erase(object.parent_->condemnedChildren_, &object);
    } else {
        std::erase(roots, &object);
    }
}

// Ends a whole tree at once: first every onDisabled, then, parents before children, each object's
// onRemoved calls. isEnding_ is set ahead of all handlers, so a later condemn of the top is
// ignored.
void World::end(SceneObject& top) {
    unlist(top);
    top.isEnding_ = true;
    Walk walk;
    const auto collect = [](auto& self, SceneObject& object) -> void {
        walked.emplace_back(&object);
        for (SceneObject* child : object.children_) self(self, *child);
        for (SceneObject* child : object.condemnedChildren_) self(self, *child);
    };
    sleep(top);
    // Collected only after sleep, whose handlers may have moved objects in or out, and because
    // sleep's own walk leaves out inactive objects.
    collect(collect, top);
    walk.end = walked.size();
    for (size_t i = walk.begin; i < walk.end; ++i) {
        SceneObject* object = walked[i];
        // A handler may have taken it out, or ended it already.
        if (!object || !object->isChildOf(top)) continue;
        object->isCondemned_ = object->isEnding_ = true;
        for (size_t k = 0; k < object->components_.size(); ++k)
            if (Component* component = object->components_[k]) end(*component);
        // Empty when an onRemoved has ended this object itself. Going on would enter it in
        // endedObjects twice and delete it twice.
        if (!walked[i]) continue;
        // Where a handler has put it below something that may still be taken out.
        if (object->parent_ && Ref<SceneObject>(object->parent_)) unlist(*object);
        assert(!object->isActive_);
        object->retire();
        endedObjects.push_back(object);
    }
}

// Runs onDisabled if the component is on and onRemoved if it ever woke. Should onRemoved call
// destroyNow on its own component, the inner call finds isUp_ false and finishes the work; the
// outer one then sees alive empty and returns.
void World::end(Component& component) {
    const Ref<Component> alive = &component;
    component.isEnding_ = true;
    lower(component);
    if (alive && component.isUp_) {
        component.isUp_ = false;
        component.run("onRemoved", [](Component& c) { c.onRemoved(); });
    }
    if (!alive) return;
    endCallsAndRoutinesOf(component);
    component.isCondemned_ = true;
    if (component.object_) {
        // Nulled, not erased: raiseWalked, sleep and the ending of the object may be walking this
        // list by index. freeMemory closes the gaps.
        for (Component*& place : component.object_->components_)
            if (place == &component) place = nullptr;
        withHoles.emplace_back(component.object_);
    }
    component.retire();
    endedComponents.push_back(&component);
}

void World::runDestroys() {
    // With destroy(x, 2) at time 10 the deadline is 12, and it stays in the list until now reaches
    // 12. An entry whose target is already gone fails both casts and is just dropped. condemn
    // calls no handlers, so nothing adds deadlines during the erase.
    std::erase_if(deadlines, [](const Deadline& deadline) {
        if (deadline.target && deadline.time > frame::now()) return false;
        if (auto* object = dynamic_cast<SceneObject*>(deadline.target.get())) condemn(*object);
        if (auto* component = dynamic_cast<Component*>(deadline.target.get())) condemn(*component);
        return true;
    });
    // The size is read anew each time: what handlers condemn here still ends in this same run.
    for (size_t i = 0; i < condemned.size(); ++i) {
        Object* target = condemned[i];
        if (auto* object = dynamic_cast<SceneObject*>(target))
            end(*object);
        else if (auto* component = dynamic_cast<Component*>(target))
            end(*component);
    }
    condemned.clear();
}

// Must be called outside all handlers, since it deletes what they might still stand in.
void World::freeMemory() {
    assert(walked.empty() && "a handler still runs");
    // What handlers still put on or below an object that had ended goes with it.
    for (size_t i = 0; i < endedObjects.size(); ++i) {
        const SceneObject& object = *endedObjects[i];
        for (size_t k = 0; k < object.components_.size(); ++k)
            if (Component* component = object.components_[k]) end(*component);
        while (SceneObject* child = findLiving(object.children_)) end(*child);
        while (SceneObject* child = findLiving(object.condemnedChildren_)) end(*child);
    }
    for (const Ref<SceneObject>& object : withHoles)
        if (object) std::erase(object->components_, nullptr);
    withHoles.clear();
    // Components go before objects, so a component's destructor still finds its object's memory.
    // The exchange empties the list first, which keeps the loop apart from anything a destructor
    // adds.
    for (Component* component : std::exchange(endedComponents, {})) delete component;
    for (SceneObject* object : std::exchange(endedObjects, {})) delete object;
}

// Reaches components on active objects, disabled ones too, since isUp_ counts and not isOn_. The
// roots are copied because handlers may change them; a component ended meanwhile has isUp_ false
// and is passed over.
void World::notifyPaused(bool paused) {
    for (SceneObject* root : std::vector(roots))
        for (Component* component : root->getAllBelow<Component>())
            if (component->isUp_ && component->has(Component::Paused))
                component->run("onPaused", [paused](Component& c) { c.onPaused(paused); });
}

void World::notifyQuit() {
    for (SceneObject* root : std::vector(roots))
        for (Component* component : root->getAllBelow<Component>())
            if (component->isUp_ && component->has(Component::Quit))
                component->run("onQuit", [](Component& c) { c.onQuit(); });
}

// Zero or negative seconds condemn at once, which takes the object out of its parent's child list.
// With a delay it stays there until the time is up.
void destroy(SceneObject* object, float seconds) {
    if (!object) return;
    if (seconds > 0)
        deadlines.push_back({object, frame::now() + seconds});
    else
        World::condemn(*object);
}

void destroy(Component* component, float seconds) {
    if (!component) return;
    if (seconds > 0)
        deadlines.push_back({component, frame::now() + seconds});
    else
        World::condemn(*component);
}

// The handlers have run when this returns, but the memory remains until freeMemory, so a component
// may end its own object and still return from its handler.
void destroyNow(SceneObject* object) {
    if (object) World::end(*object);
}

void destroyNow(Component* component) {
    if (component) World::end(*component);
}

}
