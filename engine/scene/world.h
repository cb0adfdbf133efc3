#pragma once

#include "engine/scene/component.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// The bookkeeping behind objects, components, routines and timed calls. Only engine/scene uses it.
class World {
public:
    // Never taken down: what lives when the program ends isn't lost.
    static std::vector<SceneObject*>& roots;

    static void wake(SceneObject& object); // an object has become active
    // A new scene: all of it is active before the first component comes up.
    static void release(const std::vector<SceneObject*>& prototypes);
    static void sleep(SceneObject& object);  // or inactive
    static void raise(Component& component); // comes up and is enabled, as far as its flags say
    static void lower(Component& component);
    static void attach(SceneObject& object, Component& component, const Class& type);
    static void setCopy(SceneObject& from, SceneObject* to) { from.copy_ = to; }
    static SceneObject* copyOf(const SceneObject& from) { return from.copy_; }
    static void setCopy(Component& from, Component* to) { from.copy_ = to; }
    static Component* copyOf(const Component& from) { return from.copy_; }
    static void setFlags(SceneObject& object, bool activeSelf, bool isPrototype);
    static void setEnabledFlag(Component& component, bool enabled) { component.isEnabled_ = enabled; }
    static SceneObject& make(std::string name, bool isPrototype);
    static void place(SceneObject& object, SceneObject* parent) { object.place(parent); }
    static void activate(SceneObject& object) { object.updateActivity(); }

    static void condemn(SceneObject& object);
    static void condemn(Component& component);
    static void end(SceneObject& object);
    static void end(Component& component);
    static void unlist(SceneObject& object);

    // --- steps of a frame
    static void runStarts();
    static void runPhase(Component::Handler phase);
    static void runDestroys();
    static void freeMemory();
    static void notifyPaused(bool paused);
    static void notifyQuit();

private:
    static void collectActive(SceneObject& object);
    static void raiseWalked(size_t begin);
};

// Routines and timed calls.
enum class Moment { BeforeAnimators, AfterAnimators, EndOfFrame };
void runRoutines(Moment moment);
void runTimedCalls();
void endRoutinesOf(const SceneObject& object);
void endCallsAndRoutinesOf(const Component& component);

}
