/*
 * Hands out scene objects from lists of parked ones and offers small helpers for finding objects,
 * layers, pictures and swipes. InstantiateObject takes from the list of a key and makes an object
 * when that is empty; DestroyObject gives objects to the UIBufferHelper, whose instance must exist
 * by then. The button versions of SetSpriteCustom find the button's image and go on to the image
 * versions.
 */
#include "game/core/helper/game_helper_objects.h"

#include "game/ui/panels/image_util.h"
#include "game/ui/panels/touch_listener.h"
#include "game/ui/panels/ui_buffer_helper.h"

#include "engine/ui/control.h"
#include "engine/ui/image.h"

namespace game {

namespace {

// A button that hasn't come up yet doesn't know its target.
Ref<engine::Image> pictureOf(const Ref<engine::Button>& button) {
    // The target wins when there is one; the button's own object is searched just when it is
    // unset.
    if (const Ref<engine::Graphic> target = button->target) return dynamic_cast<engine::Image*>(target.get());
    return button->object().get<engine::Image>();
}

}

SceneObject* GameHelper::InstantiateObject(SceneObject* obj, const Object* key,
                                           const Callback_SceneObject_V& callback, bool isUse) {
    // The object comes straight from the callback: parked ones aren't looked at, and it isn't
    // switched on here.
    if (!isUse) return callback();
    // The list is used as a stack. Empty or condemned entries are dropped from its end until a
    // usable one is last; those deeper down stay until they come to the end.
    auto& parked = getListPoor(key ? key : obj);
    while (!parked.empty() && (!parked.back() || parked.back()->isCondemned())) parked.pop_back();
    SceneObject* result = nullptr;
    if (!parked.empty()) {
        result = parked.back();
        parked.pop_back();
    } else {
        // Without a callback obj is copied, so it must be given even when a key is.
        result = callback ? callback() : &engine::clone(*Ref<SceneObject>(obj));
    }
    Ref<SceneObject>(result)->setActive(true);
    return result;
}

// InstantiateObject looks under its key, or under the template where it has none, so the key here
// has to be that same object for the parked one to be found.
void GameHelper::DestroyObject(SceneObject* obj, const Object* key) {
    s_bufferHelper()->DestroyObject(obj, key);
}

void GameHelper::DestroyObject(SceneObject* obj, const Object* key, float duration) {
    s_bufferHelper()->DestroyObject(obj, key, duration);
}

std::vector<Ref<SceneObject>>& GameHelper::getListPoor(const Object* key) {
    return UIBufferHelper::getListPoor(key);
}

UIBufferHelper* GameHelper::s_bufferHelper() {
    return &*UIBufferHelper::instance;
}

SceneObject* GameHelper::getBufferTransform() {
    return &s_bufferHelper()->object();
}

void GameHelper::ShowButtfer(bool isShow) {
    s_bufferHelper()->ShowChild(isShow);
}

SceneObject* GameHelper::FindChildByName(SceneObject* tf, std::string_view Name) {
    return Ref<SceneObject>(tf)->findDepthFirst(Name);
}

void GameHelper::sSetLayer(SceneObject* go, int32_t layer) {
    Ref<SceneObject>(go)->setLayer(layer, true);
}

bool GameHelper::isOnEnable(Component* mono) {
    const Ref<Component> component = mono;
    // Looks at the object's own local scale; a parent that was shrunk to zero doesn't change that
    // part of the answer.
    return !(component->object().localScale() == Vector3::zero()) && component->isOn();
}

void GameHelper::SetSpriteCustom(const Ref<engine::Image>& im, const std::string& st) {
    // With an empty name the old sprite stays set while the image is off; the next real name
    // switches the image on again.
    im->setEnabled(!st.empty());
    if (!st.empty()) ImageUtil::SetSprite(im, st);
}

void GameHelper::SetSpriteCustom(const Ref<engine::Image>& im, std::shared_ptr<engine::Sprite> sp) {
    im->setEnabled(sp != nullptr);
    if (sp) im->sprite = std::move(sp);
}

void GameHelper::SetSpriteCustom(const Ref<engine::Button>& button, const std::string& st) {
    SetSpriteCustom(pictureOf(button), st);
}

void GameHelper::SetSpriteCustom(const Ref<engine::Button>& button, std::shared_ptr<engine::Sprite> sp) {
    SetSpriteCustom(pictureOf(button), std::move(sp));
}

void GameHelper::setScaleBySize(const Ref<engine::Image>& us, Vector2 size) {
    if (!us->sprite) return;
    const Vector2 wanted = us->preferredSize();
    // Keeps the division below from meeting a zero; the object's size then stays as it was.
    if (wanted.x <= 0 || wanted.y <= 0) return;
    // The smaller ratio makes both sides fit: 200 x 100 into 100 x 100 gives 0.5 and 1, so 0.5 and
    // a size of 100 x 50. Small pictures are enlarged the same way.
    const float scale = std::min(size.x / wanted.x, size.y / wanted.y);
    us->object().setSize(wanted * scale);
}

void GameHelper::addTouchListener(SceneObject* obj, const CallBack_Void& callbackLeft,
                                  const CallBack_Void& callbackRight) {
    // Each call adds another pair of callbacks, so a second call for one object doesn't replace
    // the first pair.
    Ref<SceneObject>(obj)->getOrAdd<TouchListener>().mOnSliderListener +=
        OnSliderEvent([callbackLeft, callbackRight](bool isRight) {
            if (isRight)
                callbackRight();
            else
                callbackLeft();
        });
}

void GameHelper::addTouchListener(Component* component, const CallBack_Void& callbackLeft,
                                  const CallBack_Void& callbackRight) {
    addTouchListener(&Ref<Component>(component)->object(), callbackLeft, callbackRight);
}

}
