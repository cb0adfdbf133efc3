#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

class PreviewPlayer;
class UIModelHelper;

// A stage of its own, on which screens show heroes, pets and mechs at work. It is there from the start on,
// and its picture is DataController's m_render. Screens speak with PreviewHelper.
class ScenesPreview : public Component {
    DESCRIBED(ScenesPreview)
public:
    static constexpr char c_camera[] = "Move1", c_cameraWing[] = "Move2";
    static inline Ref<ScenesPreview> instance;

    Ref<UIModelHelper> m_modelHelper; // for a weapon
    Ref<engine::ClipPlayer> m_animtionCamera;
    Ref<SceneObject> cameraTarget;    // the camera looks at it while it follows wings
    Ref<SceneObject> cameraMoveTrans; // carries the camera
    bool isPlayWingAnim = false;
    int32_t m_equipmentID = 0; // -1: none
    int32_t m_rebornCount = 0;
    float m_durationDelay = 1.5f; // seconds

    static void initPoor(); // at the start
    static void Show(bool isWing, bool isMech);
    static void Hide();

    // The weapon is shown in between, once in its first stage; the rest waits for it.
    void ShowEquipment(int32_t itemID, int32_t rebornCount);
    void ShowEquipmentAnimaiton();
    void invoke_showEquipment();
    void HideEquipment();
    void hide(); // with the next frame
    bool CheckAnimationCameraPlayFinish() const;
    bool isShowEquipment() const { return m_equipmentID != -1 && m_rebornCount == 1; }
    static Ref<PreviewPlayer> m_player();
    Routine hideLater();

protected:
    void onLateFrame() override;

private:
    void begin(bool isWing, bool isMech);
    void setSpeed(float speed);
};

}
