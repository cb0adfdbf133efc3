/*
 * Declares the component that keeps a wing model while it is enabled; init calls two virtual
 * methods, so subclasses can change what is built and removed.
 */
#pragma once

#include "game/engine.h"

#include <memory>

namespace game {

class WingConfig;

// Shows the current hero's wings by themselves.
class UIModelWing : public Component {
    DESCRIBED(UIModelWing)
public:
    Ref<SceneObject> m_modelParent;
    Vector3 m_vec3Pos, m_vec3Rotation, m_vec3Scale = Vector3::one();
    // Null until build has cloned a template, and after destroy_model.
    Ref<SceneObject> m_model;
    bool m_isShowTrue = false; // only wings that he has

    virtual void destroy_model();
    virtual void createModel();
    void init();

protected:
    void onEnabled() override { init(); }
    void onDisabled() override { destroy_model(); }

    static std::shared_ptr<WingConfig> wing();
    void build(const WingConfig& wing);
};

}
