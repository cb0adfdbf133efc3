#pragma once

#include "game/economy/packs/ui_package_basic.h"

namespace engine {
class TweenAnimation;
}

namespace game {

class PreviewHelper;

// A mech drives its course in the picture, and comes out of it.
class UIPackageMech : public PackagePanel<UIPackageMech> {
    DESCRIBED(UIPackageMech)
public:
    static constexpr char c_name[] = "UIPackageMech";
    static constexpr int32_t c_pack = 132;
    static int32_t depth() { return top() + 100; }

    Ref<SceneObject> m_transformParentModel; // of the one that came out
    Ref<engine::TweenAnimation> m_animationModel;
    float m_moveTime = 1; // until it stands there
    Ref<SceneObject> m_objectModel;
    Ref<PreviewHelper> preview;
    float courseTime = 7; // in the picture

    static bool isOpen() { return instance && instance->object().isActive(); }
    static void MoveModel(Ref<SceneObject> model);
    void MoveModel2();
    void CallOut();

    void init(int32_t itemID, const std::string& name, const CallBack_Void_B& callback, bool hasSound,
              bool isAutoClose) override;
    void OnClose() override;
};

}
