#pragma once

#include "game/engine.h"

#include "engine/base/log.h"

namespace game {

// The one component of that class; answers reach it on "SDKLinkUI". Without that object questions still go
// out, but nobody hears the answers.
template <class T> Ref<T> rankFront(Ref<T>& known) {
    if (!known) known = SceneObject::findComponent<T>();
    if (known) return known;
    if (SceneObject* const link = SceneObject::find("SDKLinkUI")) return known = &link->add<T>();
    engine::logError("你的场景中必须要有一个SDKLinkUI对象");
    static T* const loose = new T; // outlives whoever holds it
    return loose;
}

}
