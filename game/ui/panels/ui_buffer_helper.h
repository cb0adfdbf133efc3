#pragma once

#include "game/engine.h"

#include <unordered_map>
#include <vector>

namespace game {

// Keeps objects that will be used again, apart by what they were made from. GameHelper::InstantiateObject
// takes them back.
class UIBufferHelper : public Component {
    DESCRIBED(UIBufferHelper)
public:
    using List = std::vector<Ref<SceneObject>>;

    static inline Ref<UIBufferHelper> instance;

    static List& getListPoor(const Object* key);
    void DestroyObject(SceneObject* obj, const Object* key);
    void DestroyObject(SceneObject* obj, const Object* key, float duration); // after seconds
    void ShowChild(bool isShow);

protected:
    void onWake() override;

private:
    Routine parkLater(Ref<SceneObject> obj, uint64_t key, float duration);
    void park(SceneObject* obj, uint64_t key);

    static inline std::unordered_map<uint64_t, List> s_dictPoor;
};

}
