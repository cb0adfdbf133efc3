#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}

namespace game {

class ButtonPayConfig;
class IPayData;
class PreviewHelper;
class RoleAttr;
class UIModelHelper;

// What is offered before the special level, one after the other.
enum class TypeSpecailPush : int32_t { Role, Wing, Gold, Equipment, None };
ENUM_NAMES(TypeSpecailPush)

// The lower part of a level's page: the start, and beside it something that would help.
class ModelLevelPushHelper : public Component {
    DESCRIBED(ModelLevelPushHelper)
public:
    bool m_isRole = false;               // heroes are offered
    std::shared_ptr<IPayData> m_payData; // the offer
    TypeSpecailPush m_typeSpcailPush = TypeSpecailPush::None;
    bool m_isPushCurrentEquipment = false;
    std::string m_stringStart;
    CallBack_Void m_callback;    // the start
    Ref<UIModelHelper> m_model;  // shows a hero
    Ref<PreviewHelper> m_helper; // shows all else at work
    std::vector<Ref<SceneObject>> m_listObjectRole, m_listObjectRoleNot;
    Ref<ButtonPayConfig> m_buttonStart, m_buttonUnlockQuickUpgrade;
    std::string m_stringUnlock, m_stringUnlockWing, m_stringUnlockGold, m_stringUnlockRole;
    std::string m_stringQuickUpgrade, m_stringQuickReborn, m_stringUpgradeMax;
    Ref<engine::Text> m_textItemName;
    Ref<engine::Image> m_imageItemGrade;

    void init(bool isRole, const std::string& stringStart, const CallBack_Void& callback);
    void Refresh();
    void RefreshPayData();
    static bool isSpecailLevel();

    void OnClickUnlockRole(); // the start
    void OnClickUnlockPetEquipment();
    void OnClickUnlockRoleCheck();
    void OnClickUnlockPetEquipmentCheck();
    void OnClickPreRole();
    void OnClickNextRole();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void Choose();
    void ChooseSpecial();
    void ChooseAny();
    void RefreshModel();
    void RefreshObjects() const;
    void RefreshButtons();
    void OfferUsual();
    void RefreshItem();
    void Speak() const;
    void AskForHero();
    void TurnTo(int32_t showIndex);
    void OnLevel(int32_t itemID);
    bool isHeroShown() const { return m_typeSpcailPush == TypeSpecailPush::None && m_isRole; }
};

}
