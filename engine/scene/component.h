#pragma once

#include "engine/scene/costs.h"
#include "engine/scene/routine.h"
#include "engine/scene/scene_object.h"

namespace engine {

class Collider;
struct ControllerHit;

// A piece of behaviour on a SceneObject. Override the handlers you need; only those that a class has cost
// anything.
class Component : public Object {
    DESCRIBED(Component)
public:
    SceneObject& object() const {
        if (!object_) detail::missing<SceneObject>();
        return *object_;
    }
    bool hasObject() const { return object_ != nullptr; }
    const Class& classOf() const;

    // The component's own flag; isOn adds that its object is active.
    bool isEnabled() const { return isEnabled_; }
    void setEnabled(bool enabled);
    bool isOn() const { return isOn_; }
    bool isCondemned() const { return isCondemned_; }

    // --- calls by method name after scaled seconds; they go on while the object is inactive.
    void callLater(std::string_view method, float seconds);
    void callRepeating(std::string_view method, float seconds, float period);
    bool isCallPending(std::string_view method = {}) const;
    void cancelCalls(std::string_view method = {}); // all without a name

    // --- routines: run up to their first wait at once. They end with the component, or when its object
    // becomes inactive.
    RoutineHandle startRoutine(Routine routine, std::string_view name = {});
    RoutineHandle startRoutine(std::string_view method, const Value& argument = {});
    void stopRoutines(std::string_view method = {}); // all without a name

protected:
    friend class SceneObject;
    friend class World;

    // Once, in the call that makes it or first activates its object; also when the component is disabled.
    virtual void onWake() {}
    virtual void onEnabled() {}
    virtual void onDisabled() {}
    // Once, before the first step of any kind.
    virtual void onFirstFrame() {}
    virtual void onFixedStep() {}
    virtual void onFrame() {}
    virtual void onLateFrame() {}
    // Only for what has come up.
    virtual void onRemoved() {}

    virtual void onTriggerEnter(Collider&) {}
    virtual void onTriggerStay(Collider&) {}
    virtual void onTriggerExit(Collider&) {}
    virtual void onControllerHit(const ControllerHit&) {}
    // Seen by a first camera, and by none any more: to components on the renderer's own object.
    virtual void onSeen() {}
    virtual void onUnseen() {}
    virtual void onGui() {}
    virtual void onPaused(bool) {}
    virtual void onQuit() {}

public:
    enum Handler : uint32_t {
        FirstFrame = 1,
        FixedStep = 2,
        Frame = 4,
        LateFrame = 8,
        Gui = 16,
        TriggerEnter = 32,
        TriggerStay = 64,
        TriggerExit = 128,
        ControllerTouch = 256,
        Seen = 512,
        Unseen = 1024,
        Paused = 2048,
        Quit = 4096,
        RunsLast = 1u << 30,        // after all others of its phase
        RunsInAuthoring = 1u << 31, // also when the game isn't playing
    };
    bool has(Handler handler) const { return classOf().handlers & handler; }
    // Runs a handler for an engine part, with its errors caught.
    template <class Call> void run(const char* handler, Call&& call) {
        const costs::Scope cost(classOf().name);
        try {
            call(*this);
        } catch (...) {
            reportError(handler);
        }
    }
    // What the physics and rendering parts raise.
    void raiseTriggerEnter(Collider& other);
    void raiseTriggerStay(Collider& other);
    void raiseTriggerExit(Collider& other);
    void raiseControllerHit(const ControllerHit& hit);
    void raiseSeen(bool isSeen);

private:
    void reportError(const char* handler) const;

    SceneObject* object_ = nullptr;
    mutable const Class* class_ = nullptr;
    uint64_t order_ = 0; // in which it came up
    bool isEnabled_ = true, isUp_ = false, isOn_ = false, isStarted_ = false, isCondemned_ = false,
         isEnding_ = false;
    Component* copy_ = nullptr; // while a clone is made
};

// A component class that wants to run last in its phases, or in the authoring tool too, says so:
//     static constexpr uint32_t extraHandlers = RunsLast;
template <class T> uint32_t Describe::handlersOf() {
    uint32_t bits = 0;
#define ENGINE_HAS(handler, bit, ...)                                                                        \
    if (!std::is_same_v<decltype(&T::handler), void (Component::*)(__VA_ARGS__)>) bits |= Component::bit;
    ENGINE_HAS(onFirstFrame, FirstFrame)
    ENGINE_HAS(onFixedStep, FixedStep)
    ENGINE_HAS(onFrame, Frame)
    ENGINE_HAS(onLateFrame, LateFrame)
    ENGINE_HAS(onGui, Gui)
    ENGINE_HAS(onTriggerEnter, TriggerEnter, Collider&)
    ENGINE_HAS(onTriggerStay, TriggerStay, Collider&)
    ENGINE_HAS(onTriggerExit, TriggerExit, Collider&)
    ENGINE_HAS(onControllerHit, ControllerTouch, const ControllerHit&)
    ENGINE_HAS(onSeen, Seen)
    ENGINE_HAS(onUnseen, Unseen)
    ENGINE_HAS(onPaused, Paused, bool)
    ENGINE_HAS(onQuit, Quit)
#undef ENGINE_HAS
    if constexpr (requires { T::extraHandlers; }) bits |= T::extraHandlers;
    return bits;
}

template <class T> T* SceneObject::as(Component* component) {
    if (!component || component->isCondemned()) return nullptr;
    if constexpr (std::is_same_v<T, Component>)
        return component;
    else if constexpr (std::is_base_of_v<Component, T> && Describe::isDescribed<T>) {
        return component->classOf().isA(Describe::of<T>()) ? static_cast<T*>(component) : nullptr;
    } else
        return dynamic_cast<T*>(component);
}

// The copy of `component` in a cloned tree `copy` of its object `source`.
Component& sameComponent(const Component& component, const SceneObject& source, SceneObject& copy);

template <class T> T& cloneOf(const T& component, SceneObject* parent) {
    SceneObject& source = component.object();
    return static_cast<T&>(sameComponent(component, source, clone(source, parent)));
}

}
