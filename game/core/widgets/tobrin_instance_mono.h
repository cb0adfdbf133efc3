#pragma once

#include "game/engine.h"

#include "engine/base/describe.h"

namespace game {

// Base of a component T that exists once, and is made when first asked for:
//     class Weather : public TobrinInstanceMono<Weather> { DESCRIBED(Weather) … };
//     Weather::Instance().rain = true;
// Describe it with Component as its base.
template <class T> class TobrinInstanceMono : public Component {
public:
    static T& Instance() {
        if (!mInstance) establish(SceneObject::findComponent<T>());
        if (!mInstance) SceneObject::create(engine::Describe::of<T>().name).template add<T>();
        return *mInstance;
    }
    static bool HasInstance() { return mInstance; }

protected:
    virtual void OnInstance() {}
    void onWake() override {
        if (!mInstance) establish(this);
    }

private:
    static void establish(TobrinInstanceMono* instance) {
        mInstance = static_cast<T*>(instance);
        if (instance) instance->OnInstance();
    }

    static inline Ref<T> mInstance;
};

}
