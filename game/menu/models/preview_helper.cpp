/*
 * Arranges the shared preview stage for whichever screen asks, by driving the hero, mech, pet and
 * skill previews together. Each request is remembered as a callback, and the helpers that asked
 * stand in a stack whose last entry has the stage. When that one is disabled the stage is hidden,
 * and the helper before it repeats its request.
 */
#include "game/menu/models/preview_helper.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/models/preview_mech.h"
#include "game/menu/models/preview_pet.h"
#include "game/menu/models/preview_player.h"
#include "game/menu/models/preview_skill.h"
#include "game/menu/models/scenes_preview.h"
#include "game/ui/panels/show.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(PreviewHelper, Component,
         FIELDS(m_absent, m_imageAbsent) METHODS(init, initMech, InitRole, m_player, m_mech, m_pet, m_skill))

Ref<PreviewPlayer> PreviewHelper::m_player() {
    return PreviewPlayer::instance;
}
Ref<PreviewMech> PreviewHelper::m_mech() {
    return PreviewMech::instance;
}
Ref<PreviewPet> PreviewHelper::m_pet() {
    return PreviewPet::instance;
}
Ref<PreviewSkill> PreviewHelper::m_skill() {
    return PreviewSkill::instance;
}

void PreviewHelper::take(CallBack_Void show) {
    // Asking again moves a helper to the end instead of adding it twice, so one removal is enough
    // when it closes.
    std::erase(shown_, this);
    shown_.push_back(this);
    show_ = std::move(show);
}

void PreviewHelper::onDisabled() {
    // Read before the list changes. A helper further down the stack just leaves it, and the
    // picture of the one on top stays.
    const bool hadStage = shown_.empty() || shown_.back() == this;
    std::erase_if(shown_, [this](const Ref<PreviewHelper>& helper) { return !helper || helper == this; });
    if (!hadStage) return;
    ScenesPreview::Hide();
    if (shown_.empty()) return;
    // A copy, because the request calls take(), which assigns a new show_ to that helper while the
    // callback is still running.
    const CallBack_Void again = shown_.back()->show_;
    again();
}

void PreviewHelper::ShowHero(int32_t itemRole, int32_t stage, bool isWing) {
    if (itemRole == -1)
        m_player()->destroyModel();
    else
        m_player()->init(itemRole, stage, isWing);
}

void PreviewHelper::HideMech() {
    // -1 lies below the first mech's id, so this removes the model and loads none.
    m_mech()->init(-1);
    m_mech()->object().setActive(false);
}

void PreviewHelper::ShowAbsent(int32_t petID, int32_t stage) {
    show(m_absent, petID != -1);
    if (petID != -1 && m_imageAbsent)
        GameHelper::SetSpriteCustom(
            m_imageAbsent,
            GameHelper::splitByIndex(ItemManager::instance->GetItem(petID)->spriteName, stage, '|'));
}

void PreviewHelper::init(int32_t itemRole, int32_t equipID, int32_t PetID, int32_t skinPetID,
                         int32_t skillEquipment, bool isWing, bool isGold, bool isRole) {
    if (!object().isActive()) return;
    take({this,
          [=, this] { init(itemRole, equipID, PetID, skinPetID, skillEquipment, isWing, isGold, isRole); }});
    ScenesPreview::Show(isWing, false);
    // Wings are left out only if isWing is false and isRole is true.
    ShowHero(itemRole, equipID, isWing || !isRole);
    // Asked after ShowHero, which may have replaced the model.
    if (const Ref<SceneObject> hero = m_player()->m_model; hero && itemRole != -1) {
        const auto record = RoleManager::instance().getRoleAttrsByItemID(itemRole);
        hero->send("SetMaterial", isGold || (record && record->isGetExtened()));
    }
    if (PetID == -1)
        m_pet()->destroyModel();
    else
        m_pet()->init(PetID, skinPetID);
    // Has to follow the pet's init, because it looks at whether a model came of it. The picture
    // stands in for a pet that was asked for but has no model.
    ShowAbsent(PetID != -1 && !m_pet()->m_model ? PetID : -1, skinPetID);
    m_skill()->init(itemRole, PetID, skillEquipment, equipID);
    HideMech();
    ScenesPreview::instance->ShowEquipment(skillEquipment, equipID);
}

void PreviewHelper::initMech(int32_t itemID) {
    // Clears hero, pet and weapon from the stage before the mech comes.
    init(-1, 0, -1, 0, -1, false, false, false);
    // init has just stored its own empty request; this replaces it, so that getting the stage back
    // shows the mech again.
    if (object().isActive()) take({this, [=, this] { initMech(itemID); }});
    m_mech()->object().setActive(true);
    m_mech()->init(itemID);
    // Comes last, since init has already called Show with both flags off.
    ScenesPreview::Show(false, true);
}

void PreviewHelper::InitRole(int32_t itemRole) {
    if (!object().isActive()) return;
    take({this, [=, this] { InitRole(itemRole); }});
    ScenesPreview::Show(true, false);
    ShowHero(itemRole, -1, true);
    m_pet()->destroyModel();
    HideMech();
}

}
