#pragma once

#include "game/core/values/callbacks.h"

#include "engine/base/math.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Button;
class Component;
class Image;
class Object;
class Sprite;
template <class T> class Ref;
}

namespace game {

class UIBufferHelper;

namespace GameHelper {

// --- objects that are used again instead of being destroyed, kept apart by key: mostly their template

// Without a key it is the template. The callback makes an object in place of a copy of it; without isUse it
// always does.
engine::SceneObject* InstantiateObject(engine::SceneObject* obj, const engine::Object* key = nullptr,
                                       const Callback_SceneObject_V& callback = {}, bool isUse = true);
void DestroyObject(engine::SceneObject* obj, const engine::Object* key);
void DestroyObject(engine::SceneObject* obj, const engine::Object* key, float duration); // after seconds
std::vector<engine::Ref<engine::SceneObject>>& getListPoor(const engine::Object* key);
UIBufferHelper* s_bufferHelper();
engine::SceneObject* getBufferTransform(); // where they wait
void ShowButtfer(bool isShow);
inline void initPoor(engine::SceneObject*, int32_t, bool) {} // what was parked is all there is

// --- scene

// Depth-first, without tf itself.
engine::SceneObject* FindChildByName(engine::SceneObject* tf, std::string_view Name);
void sSetLayer(engine::SceneObject* go, int32_t layer); // with all below
// Screens that were shrunk to nothing count as closed.
bool isOnEnable(engine::Component* mono);

// --- pictures; none hides the image

void SetSpriteCustom(const engine::Ref<engine::Image>& im, const std::string& st);
void SetSpriteCustom(const engine::Ref<engine::Image>& im, std::shared_ptr<engine::Sprite> sp);
void SetSpriteCustom(const engine::Ref<engine::Button>& button, const std::string& st);
void SetSpriteCustom(const engine::Ref<engine::Button>& button, std::shared_ptr<engine::Sprite> sp);
// As large as fits into the size, in the sprite's proportions.
void setScaleBySize(const engine::Ref<engine::Image>& us, engine::Vector2 size);

// --- swipes, while the object is the top panel

void addTouchListener(engine::SceneObject* obj, const CallBack_Void& callbackLeft,
                      const CallBack_Void& callbackRight);
void addTouchListener(engine::Component* component, const CallBack_Void& callbackLeft,
                      const CallBack_Void& callbackRight);

}

}
