#include "game/menu/models/ui_model_helper.h"

#include "game/core/tables/item.h"

#include "engine/base/describe.h"
#include "engine/render/texture.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE_ENUM(TypeModelShow, Default, PackageIronvale, MapPet, UIPetNext, UIPetShowCurrent, UIGameSkill,
              UIPetHideParticle, MechButton, Failure, TurnBasedEnemy, Develop)

DESCRIBE(PosInfo, void, FIELDS(pos, rotate, size))

DESCRIBE(UIModelHelper, Component,
         FIELDS(isDestroyOnDis, m_model, m_item, m_itemOld, m_modelParent, m_type, m_isMusicUpgrade,
                m_isMusicModel, rolePos, defaultRolePos, wingPos, defaultWingPos, m_imageRoleSmallLogo,
                m_objectRole, m_animationRole, equipmentPos, defaultEquipmentPos, petPos, defaultPetPos,
                mechPos, defaultMechPos, packagePos, texturePos, m_labelDescription, m_labelName,
                m_spriteItem, m_spriteGrade, m_textureBackground, m_backgroundRole, m_backgroundEquipment,
                m_backgroundPet, m_vec3Role, m_vec3Equipment, m_vec3Pet, m_isTouch, m_isStandby,
                m_rebornCount, m_isAnimation, m_isMaterialNew, isOnlyShowIdle, roleUpgradeEffect,
                roleUpgradePosInfo, itemID_test, m_isRefreshParticle, m_isIronvalePackage, m_MechRoleId,
                m_isRefresh, m_renderLayer, m_lastRoleItemID, m_isStopTreasure, objRoleUpgrade,
                m_isEquipmentComplete, m_isWing, m_roleTemp, petIdleTime)
             METHODS(PlayRoleStandBy, ShowWing, SetMaterial, SetParticalSystem, RefreshAnimation, getModel,
                     PlayRoleUpgradeAnimation, PlayRoleUpgradeEffect, PlayWingUpgrade, playUpgradeAnimation,
                     PlayPetAniamtion, PlayAnimatonCompelet, getEquipmentTime, PlaySingleOverAnimation,
                     PlayEquipmentUpgradeEffect, test_modelByItemID)
                 OVERLOAD(init, void(std::shared_ptr<Item>, bool, int32_t, bool))
                     OVERLOAD(init, void(int32_t, bool, bool, int32_t)))

}
