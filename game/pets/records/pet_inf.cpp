/*
 * Gives pets two ways to reach the game around them. The default one logs or returns empty values,
 * so pet code runs alone; the other derives from it and goes to the store, the item table and
 * KVUIInterface. What the second does not override keeps the default's answer.
 */
#include "game/pets/records/pet_inf.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"

namespace game {

DESCRIBE(PetInf, void,
         METHODS(AddCoin, AddDiamond, ShowNoticeUI, GetSkillName, GetSkillCDTime, GetShowFinger, OpenShop,
                 getWeaponId, PlaySelectPet, getWeaponIndex, isWeaponMax, PlayDanChouEnd, PlayTenChouStart,
                 showWeapon, refreshWeaponPage, UpdateBeforeWeapon))
DESCRIBE(DefaultPetInfImpl, PetInf)
DESCRIBE(PetInfImpl, DefaultPetInfImpl)

void DefaultPetInfImpl::AddCoin() {
    engine::logWarning("默认实现添加金币");
}

void DefaultPetInfImpl::AddDiamond() {
    engine::logWarning("默认实现添加钻石");
}

std::string DefaultPetInfImpl::GetSkillName(int32_t) {
    engine::logWarning("默认实现");
    return "";
}

float DefaultPetInfImpl::GetSkillCDTime(int32_t, int32_t) {
    engine::logWarning("默认实现");
    return 0;
}

void DefaultPetInfImpl::OpenShop() {
    engine::logInfo("OpenShop");
}

void PetInfImpl::AddCoin() {
    GameHelper::ShowStoreUI();
}

void PetInfImpl::AddDiamond() {
    GameHelper::ShowStoreUI();
}

// An item id below 1 gives an empty name, and ItemManager is not asked for it.
std::string PetInfImpl::GetSkillName(int32_t skillId) {
    const int32_t item = KVUIInterface::instance->mInf->getSkillItemId(skillId);
    return item < 1 ? "" : ItemManager::instance->GetItem(item)->name;
}

// Needs KVUIInterface::instance and its mInf to be set already; neither is checked here.
float PetInfImpl::GetSkillCDTime(int32_t skillId, int32_t evoLevel) {
    return KVUIInterface::instance->mInf->GetSkillCDTime(skillId, evoLevel);
}

bool PetInfImpl::GetShowFinger() {
    return DataController::instance->GetShowFingerInButton(false);
}

// Keeps the default's log line, then opens the same store as AddCoin and AddDiamond.
void PetInfImpl::OpenShop() {
    DefaultPetInfImpl::OpenShop();
    GameHelper::ShowStoreUI();
}

}
