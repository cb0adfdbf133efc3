#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/menu/models/pos_info.h"
#include "game/menu/models/types.h"

#include "engine/base/value.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class RawImage;
class Text;
class Texture;
class TweenAnimation;
}

namespace game {

class Item;
class ModelConrolEquipment;

// Shows an item's model within a screen, with its name, text and badge. It is built with the next frame: call
// init, then what else shall hold for it.
class UIModelHelper : public Component {
    DESCRIBED(UIModelHelper)
public:
    bool isDestroyOnDis = true; // with its screen
    CallBack_Void m_callback;   // the box is open
    Ref<SceneObject> m_model;
    std::shared_ptr<Item> m_item, m_itemOld; // the second is the one whose model stands
    Ref<SceneObject> m_modelParent;          // none: its own object
    TypeModelShow m_type = TypeModelShow::Default;
    bool m_isMusicUpgrade = true, m_isMusicModel = true;
    // The second of each is for a model that came in its family's default wearer.
    PosInfo rolePos, defaultRolePos, wingPos, defaultWingPos;
    Ref<engine::Image> m_imageRoleSmallLogo;
    Ref<SceneObject> m_objectRole;               // holds that logo
    Ref<engine::TweenAnimation> m_animationRole; // a hero was unlocked
    PosInfo equipmentPos, defaultEquipmentPos, petPos, defaultPetPos, mechPos, defaultMechPos;
    PosInfo packagePos, texturePos;
    Ref<engine::Text> m_labelDescription, m_labelName;
    Ref<engine::Image> m_spriteItem; // while there is no model
    Ref<engine::Image> m_spriteGrade;
    Ref<engine::RawImage> m_textureBackground;
    std::shared_ptr<engine::Texture> m_backgroundRole, m_backgroundEquipment, m_backgroundPet;
    Vector3 m_vec3Role, m_vec3Equipment, m_vec3Pet;
    bool m_isTouch = false, m_isStandby = false;
    int32_t m_rebornCount = 0; // the stage shown
    bool m_isAnimation = true;
    bool m_isMaterialNew = false;
    bool isOnlyShowIdle = false;
    Ref<SceneObject> roleUpgradeEffect; // template
    PosInfo roleUpgradePosInfo;
    int32_t itemID_test = 0;
    bool m_isRefreshParticle = false;
    bool m_isIronvalePackage = false; // a mech without a pilot
    int32_t m_MechRoleId = 0;         // the pilot
    bool m_isRefresh = false;         // to be built
    int32_t m_renderLayer = 0;
    int32_t m_lastRoleItemID = 100;
    Ref<ModelConrolEquipment> m_modelControlEquipment;
    bool m_isStopTreasure = false;
    Ref<SceneObject> objRoleUpgrade;
    bool m_isEquipmentComplete = false;
    bool m_isWing = false; // worn, owned or not
    int32_t m_roleTemp = 0;
    float petIdleTime = 5; // seconds

    // No item clears it.
    void init(std::shared_ptr<Item> item, bool isTouch, int32_t rebornCount, bool isAniamtion);
    // -1: the current hero is the mech's pilot.
    void init(int32_t itemID, bool isTouch, bool isIronvalePackage, int32_t m_RoleID);
    void PlayRoleStandBy() { m_isStandby = true; }
    void ShowWing(bool isShown) { m_isWing = isShown; }
    void SetMaterial(bool isNew) { m_isMaterialNew = isNew; }
    void SetParticalSystem(int32_t layer);
    void ShowNow() { onFrame(); } // not with the next frame
    void RefreshAnimation(bool isTouch);
    Ref<SceneObject> getModel() const { return m_model; }
    void SendMessageByModel(const std::string& message, const engine::Value& value = {});
    void PlayTreasureAnimation(CallBack_Void callback, bool isStopAnimation, bool isParticle);
    void PlayRoleUpgradeAnimation();
    void PlayRoleUpgradeEffect();
    void PlayWingUpgrade();
    void playUpgradeAnimation();
    void PlayPetAniamtion();
    void PlayAnimatonCompelet() { m_isEquipmentComplete = true; }
    float getEquipmentTime();
    void PlaySingleOverAnimation();
    void PlayEquipmentUpgradeEffect();
    void test_modelByItemID();
    // The box has opened.
    void getPackage();
    Routine LoopPetIdle();
    Routine LoopSelection();
    Routine EquipmentSound();

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void Refresh();
    void BuildModel();
    void SetModelInfo(Ref<SceneObject> model, const PosInfo& pose);
    void Place(SceneObject& model, const PosInfo& pose) const;
    void DestroyModel();
    void PlaySelectSound();
    void Animate();
    void AnimateEquipment();
    void AnimateWing();
    void AnimateHero();
    void AnimatePet();
    void HidePetEffect();
    void SyncMaterial(bool isNew);
    void ShowBackground();
    void ShowTexts();
    void OnLevel(int32_t itemID);
    void RestBox();
    void ShowBoxParticles(bool isShown);
};

}
