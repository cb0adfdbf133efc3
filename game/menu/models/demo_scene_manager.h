#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
class MeshRenderer;
}

namespace game {

class UIModelHelper;

// A stage of its own for one hero who sits there, with a camera that comes closer. It is made when it's first
// asked for. Heroes are named by item or by index.
class DemoSceneManager : public Component {
    DESCRIBED(DemoSceneManager)
public:
    static inline Ref<DemoSceneManager> instance;

    Ref<UIModelHelper> m_UIModelHelper;
    Ref<SceneObject> m_Morv2Model; // who may sit beside
    Ref<SceneObject> m_Camera;
    Ref<engine::ClipPlayer> m_CameraAnimation; // "MoveNear", "MoveFar"
    Ref<engine::ClipPlayer> m_RoleAnimation;   // "Sit1" …, "Idle1" …, "Idle", "LookLeft"
    Ref<engine::MeshRenderer> m_FloorMesh;

    static Ref<DemoSceneManager> Instance();
    void ShowRoleModel(int32_t _roleId);
    void IsShowMorv2(bool _isShow);
    void CameraMoveNear();
    void CameraMoveFar();
    void IsShowLight(bool _isShow);
    void PlaySit(int32_t _roleId);
    void PlayIdle(int32_t _roleId);
    void PlaySpecialIdle(int32_t _roleId);
    void IsShowUICamera(bool _isShow);
    // The hero is startled, and the camera leaves him.
    void StartGameAnim();

protected:
    void onWake() override;

private:
    Routine Startle();
};

}
