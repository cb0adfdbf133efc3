/*
 * Parks objects instead of destroying them: each is switched off and put on the list of the key it
 * was made from, where getListPoor finds it again. The lists are static, so they are shared and
 * don't depend on which helper is alive.
 */
#include "game/ui/panels/ui_buffer_helper.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIBufferHelper, Component, METHODS(ShowChild))

namespace {

uint64_t idOf(const Object* key) {
    // Objects without a key share list 0.
    return key ? key->id() : 0;
}

}

void UIBufferHelper::onWake() {
    if (instance && instance != this) return engine::destroy(&object());
    instance = this;
    object().surviveSceneChange();
}

UIBufferHelper::List& UIBufferHelper::getListPoor(const Object* key) {
    return s_dictPoor[idOf(key)];
}

void UIBufferHelper::DestroyObject(SceneObject* obj, const Object* key) {
    park(obj, idOf(key));
}

void UIBufferHelper::DestroyObject(SceneObject* obj, const Object* key, float duration) {
    startRoutine(parkLater(obj, idOf(key), duration));
}

// Holds a reference and the key's id, not plain pointers, because either object may be gone after
// the wait; park skips an empty reference.
Routine UIBufferHelper::parkLater(Ref<SceneObject> obj, uint64_t key, float duration) {
    co_await engine::seconds(duration);
    park(obj, key);
}

void UIBufferHelper::park(SceneObject* obj, uint64_t key) {
    if (!obj) return;
    // One that is already inactive in the scene keeps its parent.
    if (obj->isActive()) obj->setParent(&object());
    obj->setActive(false);
    s_dictPoor[key].push_back(obj);
}

void UIBufferHelper::ShowChild(bool isShow) {
    for (SceneObject* child : object().children()) child->setActive(isShow);
}

}
