/*
 * Keeps one shared reference per component class and sees that its set-up runs once per lifetime.
 * The component registers itself on waking, or is found earlier by the first caller that asks for
 * it; both ways lead through the same guarded initialisation. Removal or disposal clears the
 * reference and re-arms the guard, so a later component is set up afresh.
 */
#pragma once

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/component.h"

namespace game {

// Base of a component that a scene holds once: class Factory : public SceneComponentSingleton<Factory>.
template <class T> class SceneComponentSingleton : public engine::Component {
public:
    // Searched in the scene when it hasn't come up yet. None, with an error, when there never was one.
    static T* Instance() {
        if (!instance) instance = engine::SceneObject::findComponent<T>();
        if (instance)
            instance->InitializeOnce();
        else if (!initializedAtLeastOnce)
            engine::logError(engine::str("Missing Singleton '", Name(), "'"));
        return instance;
    }
    static bool IsInitialized() { return instance; }
    static bool IsAvailable() { return instance || engine::SceneObject::findComponent<T>(); }
    static bool Destroyed() { return !instance; }
    // The reference is cleared here without waiting for onRemoved, so callers stop seeing the old
    // object at once.
    static void Dispose() {
        if (instance) engine::destroy(&instance->object());
        instance = nullptr;
        needInitialization = true;
    }

protected:
    virtual void Initialize() {}
    virtual void Destroy() {}

    void onWake() override {
        // The first instance keeps its place. The second one's InitializeOnce call below does
        // nothing, because the guard is shared by the class.
        if (instance && instance != this)
            engine::logError(
                engine::str("Two instances of the same singleton '", object().name(), " (", Name(), ")'"));
        else
            instance = static_cast<T*>(this);
        InitializeOnce();
    }
    void onRemoved() override {
        // Runs for a surplus instance too, but only the registered one may clear the shared state.
        Destroy();
        if (instance != this) return;
        instance = nullptr;
        needInitialization = true;
    }

private:
    static std::string_view Name() { return engine::Describe::of<T>().name; }
    void InitializeOnce() {
        if (!needInitialization) return;
        // Cleared before the call, so an Initialize that itself asks for Instance() doesn't start
        // over.
        needInitialization = false;
        initializedAtLeastOnce = true;
        Initialize();
    }

    static inline engine::Ref<T> instance;
    static inline bool initializedAtLeastOnce = false, needInitialization = true;
};

}
