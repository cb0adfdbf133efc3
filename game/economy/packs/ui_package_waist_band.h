/*
 * Declares a panel for pack 128 that overrides init() to run a film before the rest appears.
 */
#pragma once

#include "game/economy/packs/ui_package_basic.h"

namespace engine {
class Animator;
class TweenAnimation;
}

namespace game {

// A film of the belt at work, then the belt itself.
class UIPackageWaistBand : public PackagePanel<UIPackageWaistBand> {
    DESCRIBED(UIPackageWaistBand)
public:
    static constexpr char c_name[] = "UIPackageWaistBand";
    static constexpr int32_t c_pack = 128;
    static constexpr bool isTranslated = false;

    Ref<engine::Animator> m_animatorMovie, m_animatorAfter;
    // Hidden by init() and shown once the film has run its length.
    Ref<SceneObject> m_objectMoviveAfter;
    // Restarted at that same moment.
    std::vector<Ref<engine::TweenAnimation>> m_listTween;

    void init(int32_t itemID, const std::string& name, const CallBack_Void_B& callback, bool hasSound,
              bool isAutoClose) override;

private:
    Routine film();
};

}
